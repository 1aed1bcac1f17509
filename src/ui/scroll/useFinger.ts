import { type PointerEvent, useRef } from 'react'
import type { StripMotion } from './StripMotion'

/** So far a finger may stray in a tap. */
const tapSlack = 8

interface Finger {
  id: number
  x: number
  at: number
  /** How large the strip is drawn on the screen: it may be smaller than it is. */
  scale: number
  dragging: boolean
  /** The finger came to stop the strip, not to tap a card. */
  stops: boolean
}

/** Draws a strip with one finger: give its element what this gives. `letGo` is told when the finger leaves it. */
export function useFinger(motion: StripMotion, letGo?: () => void) {
  const finger = useRef<Finger>(null)

  const down = (event: PointerEvent<HTMLDivElement>) => {
    // A thumb that only holds the tablet leaves the strip to the next finger.
    if (finger.current?.dragging || event.button > 0) return
    const element = event.currentTarget
    const scale = element.getBoundingClientRect().width / element.offsetWidth || 1
    const { pointerId: id, clientX: x, timeStamp: at } = event
    finger.current = { id, x, at, scale, dragging: false, stops: motion.grab() }
  }

  const move = (event: PointerEvent<HTMLDivElement>) => {
    const held = finger.current
    if (held?.id !== event.pointerId) return
    // A mouse that was let go over something else tells nobody here.
    if (!event.buttons) return up(event)
    const way = (held.x - event.clientX) / held.scale
    if (!held.dragging) {
      if (Math.abs(event.clientX - held.x) < tapSlack) return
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

/** The end of a drag is no tap on what lies under the finger. */
export function swallowClick(element: HTMLElement): void {
  const swallow = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  element.addEventListener('click', swallow, { capture: true, once: true })
  // A touch's click comes a little later than its end.
  setTimeout(() => element.removeEventListener('click', swallow, { capture: true }), 100)
}
