import './fields.css'
import { type TextareaHTMLAttributes, useEffect, useRef } from 'react'
import { keepInSight } from './keepInSight'

interface TextAreaProps extends Omit<TextareaHTMLAttributes<HTMLTextAreaElement>, 'onChange' | 'value'> {
  value: string
  /** The label for screen readers. */
  label: string
  onChange: (text: string) => void
}

/** A text field with several lines. */
export function TextArea({ value, label, onChange, ...area }: TextAreaProps) {
  const release = useRef(() => {})
  // A page that closes under the finger tells of no blur.
  useEffect(() => () => release.current(), [])
  return (
    <textarea
      {...area}
      className="text-field text-area"
      aria-label={label}
      value={value}
      onChange={event => onChange(event.target.value)}
      onFocus={({ currentTarget }) => {
        release.current = keepInSight(currentTarget)
      }}
      onBlur={() => release.current()}
    />
  )
}
