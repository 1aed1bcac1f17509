import './fields.css'
import { type ChangeEvent, type InputHTMLAttributes, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { caretIn } from './caretIn'
import { keepInSight } from './keepInSight'

interface TextFieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange' | 'value'> {
  value: string
  /** The label for screen readers. */
  label: string
  /**
   * Called with each change. While `composing` is true, the keyboard still puts a word together, and calls again once
   * that is whole.
   */
  onChange: (text: string, composing: boolean) => void
  /** True while the parent writes in this field. The screen may set it, and hears of changes. */
  focused: boolean
  onFocused: (focused: boolean) => void
  /** Called when the keyboard's enter key is pressed. */
  onEnter?: () => unknown
}

interface Typed {
  text: string
  caret: number
  /** True while the keyboard puts letters together to a word: it would begin anew if the field changed under it. */
  composing: boolean
}

/** A real text field in the place that a layout leaves for one. The screen may change the text as it is written. */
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
    let isWanted = true
    const write = () => {
      if (isWanted) element.focus({ preventScroll: true })
    }
    write()
    // No text can be written before the page has come in.
    void untilPagesAreThere().then(write)
    const release = keepInSight(element)
    return () => {
      isWanted = false
      release()
    }
  }, [focused])
  const [typed, setTyped] = useState<Typed>()
  const type = ({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
    const composing = nativeEvent instanceof InputEvent && nativeEvent.isComposing
    setTyped({ text: target.value, caret: target.selectionStart ?? target.value.length, composing })
    onChange(target.value, composing)
  }
  useLayoutEffect(() => {
    if (!typed || typed.composing || !field.current || field.current.value === typed.text) return
    const caret = caretIn(field.current.value, typed.text, typed.caret)
    field.current.setSelectionRange(caret, caret)
  }, [typed])
  return (
    <input
      {...input}
      ref={field}
      className={`text-field ${className}`}
      aria-label={label}
      value={typed?.composing ? typed.text : value}
      onChange={type}
      onCompositionEnd={({ currentTarget }) => {
        setTyped(last => last && { ...last, composing: false })
        // Where the screen has ended the writing, its text may have changed by now, such as to a name that was chosen.
        if (focused) onChange(currentTarget.value, false)
      }}
      onKeyDown={event => {
        if (event.key === 'Enter' && !event.nativeEvent.isComposing) onEnter?.()
      }}
      onFocus={() => onFocused(true)}
      onBlur={() => onFocused(false)}
    />
  )
}
