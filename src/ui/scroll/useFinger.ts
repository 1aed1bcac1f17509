import { type PointerEvent, useRef } from 'react'
import type { StripMotion } from './StripMotion'

/** How far a finger may move in a tap. */
const tapSlack = 8

interface Finger {
  id: number
  x: number
  at: number
  /** How large the strip is on the screen in relation to its own size. */
  scale: number
  dragging: boolean
  /** True where the touch came to stop the strip, not to tap a card. */
  stops: boolean
}

/** Lets one finger move a strip: put the result on the strip's element. `letGo` is called when the finger leaves it. */
export function useFinger(motion: StripMotion, letGo?: () => void) {
  const finger = useRef<Finger>(null)

  const down = (event: PointerEvent<HTMLDivElement>) => {
    // A thumb that only holds the tablet doesn't keep the next finger from moving the strip.
    if (finger.current?.dragging || event.button > 0) return
    const element = event.currentTarget
    const scale = element.getBoundingClientRect().width / element.offsetWidth || 1
    const { pointerId: id, clientX: x, timeStamp: at } = event
    finger.current = { id, x, at, scale, dragging: false, stops: motion.grab() }
  }

  const move = (event: PointerEvent<HTMLDivElement>) => {
    const held = finger.current
    if (held?.id !== event.pointerId) return
    // The release of a mouse over something else isn't reported here.
    if (!event.buttons) return up(event)
    const way = (held.x - event.clientX) / held.scale
    if (!held.dragging) {
      if (Math.abs(event.clientX - held.x) < tapSlack) return
      held.dragging = true
      // From here on the finger moves the strip, and presses no card.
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
    if (held.dragging || held.stops) swallowClick(event.currentTarget)
    motion.letGo(event.timeStamp - held.at)
    letGo?.()
  }

  return {
    isDown: () => finger.current !== null,
    onPointerDown: down,
    onPointerMove: move,
    onPointerUp: up,
    onPointerCancel: up,
  }
}

/** Ignores the click at the end of a drag, so that nothing under the finger is tapped. */
export function swallowClick(element: HTMLElement): void {
  const swallow = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  element.addEventListener('click', swallow, { capture: true, once: true })
  // A touch's click comes a little later than its end.
  setTimeout(() => element.removeEventListener('click', swallow, { capture: true }), 100)
}
