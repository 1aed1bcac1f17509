import './scroll.css'
import { type CSSProperties, type ReactNode, type UIEvent, useRef } from 'react'

export interface ScrollListProps {
  children: ReactNode
  /** Sideways instead of up and down. */
  across?: boolean
  /** Around what is scrolled, as in CSS. */
  padding?: string
  /** Whenever it is scrolled near its end. */
  onEnd?: () => void
  /** -1 at the beginning, 1 at the end. */
  onPosition?: (position: number) => void
  /** How far, in design pixels. */
  onScroll?: (scrolled: number) => void
  thumbColour?: string
  trackColour?: string
}

const nearEnd = 0.96

/** Fills its place, and lets the finger scroll what is longer; a thumb shows where it is. */
export function ScrollList({ children, across, padding, thumbColour, trackColour, ...heard }: ScrollListProps) {
  const thumb = useRef<HTMLDivElement>(null)
  const heardScroll = ({ currentTarget: window }: UIEvent<HTMLElement>) => {
    const scrolled = across ? window.scrollLeft : window.scrollTop
    heard.onScroll?.(scrolled)
    const range = across ? window.scrollWidth - window.clientWidth : window.scrollHeight - window.clientHeight
    if (range <= 0) return
    const position = Math.min(1, Math.max(-1, (scrolled / range) * 2 - 1))
    thumb.current?.style.setProperty('--position', `${position}`)
    heard.onPosition?.(position)
    if (position > nearEnd) heard.onEnd?.()
  }
  return (
    <div className="scroll-list">
      <div
        className={`scrolled ${across ? 'across' : ''}`}
        style={{ padding }}
        onScroll={heardScroll}
        onWheel={({ currentTarget, deltaY }) => across && currentTarget.scrollBy(deltaY, 0)}
      >
        {children}
      </div>
      {thumbColour && (
        <div className="track" style={{ background: trackColour }}>
          <div ref={thumb} style={{ background: thumbColour } as CSSProperties} />
        </div>
      )}
    </div>
  )
}
