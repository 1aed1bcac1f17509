import './press.css'
import { longestSlide } from '@/platform/fingers'
import { somethingMoves } from '@/platform/moving'

/** What gives under the finger. What is bare shows its answer elsewhere, and bouncing buttons have their own. */
const givesWay = '.press, button:not(.bare, .bounce), .check-box'

/**
 * Whatever has a tap gives in the frame in which it is touched. Browsers wait with ":active" until they know that the
 * finger doesn't want to scroll, which a child takes for a button that doesn't work.
 */
export function answerFinger(): () => void {
  const ending = new AbortController()
  const on = (types: string, hear: (event: Event) => void) => {
    for (const type of types.split(' '))
      document.addEventListener(type, hear, { capture: true, passive: true, signal: ending.signal })
  }
  let touched: EventTarget | null = null
  let pressed: Element | null = null
  let from = { x: 0, y: 0 }
  const lift = () => {
    pressed?.removeAttribute('data-pressed')
    pressed = null
  }
  on('pointerdown', event => {
    lift()
    if (event instanceof PointerEvent) from = event
    touched = event.target
    pressed = touched instanceof Element ? touched.closest(givesWay) : null
    if (pressed?.matches(':disabled, [aria-disabled="true"]')) pressed = null
    pressed?.setAttribute('data-pressed', '')
  })
  on('pointerup pointercancel', lift)
  // A list that takes the finger for itself: nothing is being pressed any more.
  on('gotpointercapture', ({ target }) => target !== touched && lift())

  on('pointermove', event => {
    if (!(event instanceof PointerEvent) || !event.buttons) return
    somethingMoves()
    if (Math.hypot(event.x - from.x, event.y - from.y) > longestSlide) lift()
  })
  on('scroll wheel', () => somethingMoves())
  return () => ending.abort()
}
