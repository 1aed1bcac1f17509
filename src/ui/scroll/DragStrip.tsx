import './scroll.css'
import {
  type FocusEvent,
  type PointerEvent,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { StripMotion } from './StripMotion'

export interface DragStripProps {
  children: ReactNode
  /** Where it is, how far past its ends, and how much of it is in sight. Lengths are design pixels, as in the layout around it. */
  onMove?: (position: number, past: number, view: number) => void
  onStop?: () => void
  /** The finger has left the strip, which may still move. */
  onLetGo?: () => void
  /** To move the strip from outside; given once. */
  onReady?: (motion: StripMotion) => void
}

/** So far a finger may stray in a tap. */
const tapSlack = 8

/** A row that is drawn sideways, past its ends too. */
export function DragStrip({ children, onMove, onStop, onLetGo, onReady }: DragStripProps) {
  const window = useRef<HTMLDivElement>(null)
  const row = useRef<HTMLDivElement>(null)
  const heard = useRef({ onMove, onStop })
  heard.current = { onMove, onStop }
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
  const finger = useRef<{ id: number; x: number; at: number; scale: number; strayed: number; dragging: boolean }>(null)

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

  const down = (event: PointerEvent<HTMLDivElement>) => {
    if (finger.current || event.button > 0) return
    const element = event.currentTarget
    const scale = element.getBoundingClientRect().width / element.offsetWidth || 1
    finger.current = { id: event.pointerId, x: event.clientX, at: event.timeStamp, scale, strayed: 0, dragging: false }
    motion.grab()
  }

  const move = (event: PointerEvent<HTMLDivElement>) => {
    const held = finger.current
    if (held?.id !== event.pointerId) return
    const way = (held.x - event.clientX) / held.scale
    if (!held.dragging) {
      held.strayed = Math.abs(event.clientX - held.x)
      if (held.strayed < tapSlack) return
      held.dragging = true
      // From here on the finger belongs to the strip: no card is pressed.
      event.currentTarget.setPointerCapture(event.pointerId)
    }
    motion.drag(way, event.timeStamp - held.at)
    held.x = event.clientX
    held.at = event.timeStamp
  }

  const up = (event: PointerEvent<HTMLDivElement>) => {
    const held = finger.current
    if (held?.id !== event.pointerId) return
    finger.current = null
    if (held.dragging) swallowClick(event.currentTarget)
    motion.letGo(event.timeStamp - held.at)
    onLetGo?.()
  }

  /** Brings what the keyboard or a screen reader has reached into sight. */
  const focus = ({ target }: FocusEvent<HTMLDivElement>) => {
    if (finger.current || !row.current || !target.matches(':focus-visible')) return
    const scale = row.current.getBoundingClientRect().width / row.current.offsetWidth || 1
    const left = (target.getBoundingClientRect().left - row.current.getBoundingClientRect().left) / scale
    void motion.glideTo(left - motion.view / 3)
  }

  return (
    <div
      ref={window}
      className="drag-strip"
      onPointerDown={down}
      onPointerMove={move}
      onPointerUp={up}
      onPointerCancel={up}
      onWheel={event => motion.jumpTo(motion.position + event.deltaX + event.deltaY)}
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

/** The end of a drag is no tap on what lies under the finger. */
function swallowClick(element: HTMLElement): void {
  const swallow = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  element.addEventListener('click', swallow, { capture: true, once: true })
  setTimeout(() => element.removeEventListener('click', swallow, { capture: true }))
}
