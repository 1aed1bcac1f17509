import './scroll.css'
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react'

export interface ScrollListProps {
  children: ReactNode
  /** True where the list scrolls sideways. */
  across?: boolean
  /** The room around the content, as in CSS. */
  padding?: string
  /** Scrolls to this place in design pixels, whenever the object is a new one. */
  from?: { at: number }
  /** Called with the position and the length of the visible part in design pixels: at first, and after each change. */
  onMove?: (position: number, view: number) => void
  /** Called when the child has pulled at the list. */
  onPull?: () => void
  thumbColour?: string
  trackColour?: string
}

/** A list that fills its place and can be scrolled; a thumb shows where it is. */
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
  const list = useRef<HTMLDivElement>(null)
  const thumb = useRef<HTMLDivElement>(null)
  const moved = useEffectEvent((position: number, view: number) => onMove?.(position, view))
  useLayoutEffect(() => {
    const { current } = list
    if (!current) return
    const tell = () => {
      const [position, view] = across
        ? [current.scrollLeft, current.clientWidth]
        : [current.scrollTop, current.clientHeight]
      moved(position, view)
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
    if (from) list.current?.scrollTo(across ? { left: from.at } : { top: from.at })
  }, [from, across])
  return (
    <div className="scroll-list">
      <div
        ref={list}
        className={`scrolled ${across ? 'across' : ''}`}
        style={{ padding }}
        onScroll={onPull}
        // A list that is pulled beyond its end doesn't scroll, but the finger still moves.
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
