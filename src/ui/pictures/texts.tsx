import './texts.css'
import type { CSSProperties } from 'react'

interface OutlinedTextProps {
  text: string
  style: CSSProperties
  /** The rim is half as wide, since the letters cover its inner half. */
  outlineWidth?: number
  outlineColour: string
}

/** Readable on any picture. */
export function OutlinedText({ text, style, outlineWidth = 2, outlineColour }: OutlinedTextProps) {
  const outline = { '--outline': `${outlineWidth}px ${outlineColour}` }
  return (
    <span className="outlined-text" data-text={text} style={{ ...style, ...outline }}>
      <span>{text}</span>
    </span>
  )
}

/** One line in show letters. */
export function ShadowTitleText({ text }: { text: string }) {
  return <span className="show-title">{text}</span>
}
