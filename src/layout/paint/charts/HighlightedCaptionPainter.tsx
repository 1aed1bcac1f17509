import type { CSSProperties } from 'react'
import { chartColours } from './chartColours'

interface HighlightedCaption {
  text: string
  style?: CSSProperties
  /** So many letters have been said; they turn green. */
  highlighted: number
  /** All of it turns red. */
  failed?: boolean
}

/** A caption that follows the voice, in the middle of its box's height. */
export function HighlightedCaptionPainter({ text, style, highlighted, failed = false }: HighlightedCaption) {
  const said = failed ? 0 : highlighted
  return (
    <div style={{ display: 'grid', alignContent: 'center', height: '100%' }}>
      <span style={{ ...style, color: failed ? chartColours.red : chartColours.brown, whiteSpace: 'pre-wrap' }}>
        <span style={{ color: chartColours.olive }}>{text.slice(0, said)}</span>
        {text.slice(said)}
      </span>
    </div>
  )
}
