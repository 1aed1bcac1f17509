import './scroll.css'
import { type FocusEvent, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StripMotion } from './StripMotion'
import { turnsByWheel } from './turnsByWheel'
import { useFinger } from './useFinger'

export interface DragStripProps {
  children: ReactNode
  /** Where it is, how far past its ends, and how much of it is in sight. Lengths are design pixels, as in the layout around it. */
  onMove?: (position: number, past: number, view: number) => void
  onStop?: () => void
  /** The finger has left the strip, which may still move. */
  onLetGo?: () => void
  /** Where it holds pages, a mouse wheel or a touchpad turns one at a time, and leaves none half in sight. */
  onWheelTurn?: (step: 1 | -1) => void
  /** To move the strip from outside; given once. */
  onReady?: (motion: StripMotion) => void
}

/** A row that is drawn sideways, past its ends too. */
export function DragStrip({ children, onMove, onStop, onLetGo, onWheelTurn, onReady }: DragStripProps) {
  const window = useRef<HTMLDivElement>(null)
  const row = useRef<HTMLDivElement>(null)
  const heard = useRef({ onMove, onStop, onWheelTurn })
  heard.current = { onMove, onStop, onWheelTurn }
  const [motion] = useState(
    () =>
      new StripMotion({
        moved(position) {
          if (row.current) row.current.style.transform = `translate3d(${-position}px, 0, 0)`
          const past = position < 0 ? position : Math.max(0, position - motion.end)
          heard.current.onMove?.(position, past, motion.view)
        },
        stopped: () => heard.current.onStop?.(),
      }),
  )

  const [turn] = useState(() => turnsByWheel(step => heard.current.onWheelTurn?.(step)))

  const measure = useCallback(() => {
    if (window.current && row.current) motion.measure(row.current.offsetWidth, window.current.offsetWidth)
  }, [motion])
  useLayoutEffect(() => {
    const observer = new ResizeObserver(measure)
    if (window.current) observer.observe(window.current)
    if (row.current) observer.observe(row.current)
    return () => observer.disconnect()
  }, [measure])
  // Whoever puts in other cards may lead to one of them before the observer is told.
  useLayoutEffect(measure)

  useEffect(() => {
    onReady?.(motion)
    return () => motion.dispose()
  }, [motion, onReady])

  const { isDown, ...hand } = useFinger(motion, onLetGo)

  /** Brings what the keyboard or a screen reader has reached into sight. */
  const focus = ({ target }: FocusEvent<HTMLDivElement>) => {
    if (isDown() || !row.current || !target.matches(':focus-visible')) return
    const scale = row.current.getBoundingClientRect().width / row.current.offsetWidth || 1
    const left = (target.getBoundingClientRect().left - row.current.getBoundingClientRect().left) / scale
    void motion.glideTo(left - motion.view / 3)
  }

  return (
    <div
      ref={window}
      className="drag-strip"
      {...hand}
      onWheel={event => (onWheelTurn ? turn(event) : motion.jumpTo(motion.position + event.deltaX + event.deltaY))}
      onFocus={focus}
      onScroll={({ currentTarget }) => {
        // Browsers scroll to what gets the focus, also where scrolling is hidden.
        currentTarget.scrollLeft = 0
      }}
    >
      <div ref={row} className="drag-strip-row">
        {children}
      </div>
    </div>
  )
}
