import './choices.css'
import { type CSSProperties, type ReactNode, useRef } from 'react'

export interface ScrollListProps {
  /** Of the node that the list fills, in design pixels. */
  width: number
  height: number
  padding?: { left?: number; top?: number; right?: number; bottom?: number }
  /** Whenever it is scrolled near its end. */
  onEnd?: () => void
  /** -1 at the top, 1 at the end. */
  onPosition?: (position: number) => void
  thumbColour?: string
  trackColour?: string
  children: ReactNode
}

const nearEnd = 0.96

/** A list that is drawn up and down, with a thumb that shows where it is. */
export function ScrollList(props: ScrollListProps) {
  const { width, height, onEnd, onPosition, thumbColour, trackColour, children } = props
  const { left = 0, top = 0, right = 0, bottom = 0 } = props.padding ?? {}
  const thumb = useRef<HTMLDivElement>(null)
  const scrolled = ({ currentTarget: { scrollTop, scrollHeight, clientHeight } }: { currentTarget: HTMLElement }) => {
    const range = scrollHeight - clientHeight
    if (range <= 0) return
    const position = Math.min(1, Math.max(-1, (scrollTop / range) * 2 - 1))
    thumb.current?.style.setProperty('--position', `${position}`)
    onPosition?.(position)
    if (position > nearEnd) onEnd?.()
  }
  return (
    <div className="scroll-list" style={{ width, height }}>
      <div className="scrolled" style={{ padding: `${top}px ${right}px ${bottom}px ${left}px` }} onScroll={scrolled}>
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
