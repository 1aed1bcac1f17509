import './scroll.css'
import { type ReactNode, useLayoutEffect, useRef } from 'react'

export interface ScrollListProps {
  children: ReactNode
  /** Sideways instead of up and down. */
  across?: boolean
  /** Around what is scrolled, as in CSS. */
  padding?: string
  /** Leads there, in design pixels, whenever it is given anew. */
  from?: { at: number }
  /** Where the window onto the list is, and how long it is, in design pixels: at first, and whenever that changes. */
  onMove?: (position: number, view: number) => void
  /** The child has drawn at it. */
  onPull?: () => void
  thumbColour?: string
  trackColour?: string
}

/** Fills its place, and lets the finger scroll what is longer; a thumb shows where it is. */
export function ScrollList({
  children,
  across,
  padding,
  from,
  onMove,
  onPull,
  thumbColour,
  trackColour,
}: ScrollListProps) {
  const window = useRef<HTMLDivElement>(null)
  const thumb = useRef<HTMLDivElement>(null)
  const heard = useRef(onMove)
  heard.current = onMove
  useLayoutEffect(() => {
    const { current } = window
    if (!current) return
    const tell = () => {
      const [position, view] = across
        ? [current.scrollLeft, current.clientWidth]
        : [current.scrollTop, current.clientHeight]
      heard.current?.(position, view)
      const range = (across ? current.scrollWidth : current.scrollHeight) - view
      if (range > 0) thumb.current?.style.setProperty('--scrolled', `${Math.min(1, Math.max(0, position / range))}`)
    }
    tell()
    const observer = new ResizeObserver(tell)
    observer.observe(current)
    current.addEventListener('scroll', tell, { passive: true })
    return () => {
      observer.disconnect()
      current.removeEventListener('scroll', tell)
    }
  }, [across])
  useLayoutEffect(() => {
    if (from) window.current?.scrollTo(across ? { left: from.at } : { top: from.at })
  }, [from, across])
  return (
    <div className="scroll-list">
      <div
        ref={window}
        className={`scrolled ${across ? 'across' : ''}`}
        style={{ padding }}
        onScroll={onPull}
        // A list that is drawn beyond its end doesn't scroll, but the finger still moves.
        onTouchMove={onPull}
        onWheel={onPull}
      >
        {children}
      </div>
      {thumbColour && (
        <div className="track" style={{ background: trackColour }}>
          <div ref={thumb} style={{ background: thumbColour }} />
        </div>
      )}
    </div>
  )
}
