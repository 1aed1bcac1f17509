import './fields.css'
import { type InputHTMLAttributes, useEffect, useRef } from 'react'
import { keepInSight } from './keepInSight'

interface TextFieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange' | 'value'> {
  value: string
  /** What a screen reader says. */
  label: string
  onChange: (text: string) => void
  /** Whether it is written in: the screen may say so, and is told where the parent does. */
  focused: boolean
  onFocused: (focused: boolean) => void
  /** The keyboard's own way on. */
  onEnter?: () => unknown
}

/** A real field for the place that a layout leaves for one. */
export function TextField({
  value,
  label,
  onChange,
  focused,
  onFocused,
  onEnter,
  className = '',
  ...input
}: TextFieldProps) {
  const field = useRef<HTMLInputElement>(null)
  useEffect(() => {
    const element = field.current
    if (!element) return
    if (!focused) return element.blur()
    element.focus({ preventScroll: true })
    return keepInSight(element)
  }, [focused])
  return (
    <input
      {...input}
      ref={field}
      className={`text-field ${className}`}
      aria-label={label}
      value={value}
      onChange={event => onChange(event.target.value)}
      onKeyDown={event => event.key === 'Enter' && !event.nativeEvent.isComposing && onEnter?.()}
      onFocus={() => onFocused(true)}
      onBlur={() => onFocused(false)}
    />
  )
}
