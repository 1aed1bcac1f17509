import './scroll.css'
import { type FocusEvent, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useLatest } from '@/core/screens/useLatest'
import { StripMotion } from './StripMotion'
import { turnsByWheel } from './turnsByWheel'
import { useFinger } from './useFinger'

interface DragStripProps {
  children: ReactNode
  /**
   * Called with the strip's position, how far it is past its ends, and how much of it is in sight, in design pixels of
   * the layout around it.
   */
  onMove?: (position: number, past: number, view: number) => void
  onStop?: () => void
  /** Called when the finger has left the strip, which may still move. */
  onLetGo?: () => void
  /** For a strip with pages: called when a mouse wheel or a touchpad turns one, so that none stays half in sight. */
  onWheelTurn?: (step: 1 | -1) => void
  /** Called once, with an object that moves the strip from outside. */
  onReady?: (motion: StripMotion) => void
}

/** A row that the finger moves sideways, also past its ends. */
export function DragStrip({ children, onMove, onStop, onLetGo, onWheelTurn, onReady }: DragStripProps) {
  const strip = useRef<HTMLDivElement>(null)
  const row = useRef<HTMLDivElement>(null)
  const latest = useLatest({ onMove, onStop, onWheelTurn })
  const [motion] = useState(
    () =>
      new StripMotion({
        moved(position) {
          if (row.current) row.current.style.transform = `translate3d(${-position}px, 0, 0)`
          const past = position < 0 ? position : Math.max(0, position - motion.end)
          latest.current.onMove?.(position, past, motion.view)
        },
        stopped: () => latest.current.onStop?.(),
      }),
  )

  const [turn] = useState(() => turnsByWheel(step => latest.current.onWheelTurn?.(step)))

  const measure = useCallback(() => {
    if (strip.current && row.current) motion.measure(row.current.offsetWidth, strip.current.offsetWidth)
  }, [motion])
  useLayoutEffect(() => {
    const observer = new ResizeObserver(measure)
    if (strip.current) observer.observe(strip.current)
    if (row.current) observer.observe(row.current)
    return () => observer.disconnect()
  }, [measure])
  // The cards may have changed, and the caller may move to one of them before the observer reports that.
  useLayoutEffect(measure)

  useEffect(() => {
    onReady?.(motion)
    return () => motion.dispose()
  }, [motion, onReady])

  const { isDown, ...hand } = useFinger(motion, onLetGo)

  /** Brings a card into sight that the keyboard or a screen reader has reached. */
  const focus = ({ target }: FocusEvent<HTMLDivElement>) => {
    if (isDown() || !row.current || !target.matches(':focus-visible')) return
    const scale = row.current.getBoundingClientRect().width / row.current.offsetWidth || 1
    const left = (target.getBoundingClientRect().left - row.current.getBoundingClientRect().left) / scale
    void motion.glideTo(left - motion.view / 3)
  }

  return (
    <div
      ref={strip}
      className="drag-strip"
      {...hand}
      onWheel={event => (onWheelTurn ? turn(event) : motion.jumpTo(motion.position + event.deltaX + event.deltaY))}
      onFocus={focus}
      onScroll={({ currentTarget }) => {
        // Browsers scroll to a focused element even where scrolling is hidden.
        currentTarget.scrollLeft = 0
      }}
    >
      <div ref={row} className="drag-strip-row">
        {children}
      </div>
    </div>
  )
}
