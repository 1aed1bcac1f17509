import './press.css'
import { longestSlide } from '@/platform/fingers'
import { somethingMoves } from '@/platform/moving'

/**
 * The elements that give way under the finger. Those with the class "bare" show the press elsewhere, and bouncing
 * buttons have their own.
 */
const givesWay = '.press, button:not(.bare, .bounce), .check-box'

/**
 * Lets everything that can be tapped give way in the frame in which it is touched. Browsers wait with ":active" until
 * they know that the finger doesn't want to scroll, which a child takes for a broken button.
 */
export function answerFinger(): () => void {
  const ending = new AbortController()
  const on = (types: string, hear: (event: Event) => void) => {
    for (const type of types.split(' '))
      document.addEventListener(type, hear, { capture: true, passive: true, signal: ending.signal })
  }
  /** The finger that came last, as the thumb that holds the tablet never keeps quite still. */
  let finger: PointerEvent | undefined
  const isItsOwn = (event: Event): event is PointerEvent =>
    event instanceof PointerEvent && event.pointerId === finger?.pointerId
  let pressed: Element | null = null
  const lift = () => {
    pressed?.removeAttribute('data-pressed')
    pressed = null
  }
  on('pointerdown', event => {
    lift()
    if (event instanceof PointerEvent) finger = event
    pressed = event.target instanceof Element ? event.target.closest(givesWay) : null
    if (pressed?.matches(':disabled, [aria-disabled="true"]')) pressed = null
    pressed?.setAttribute('data-pressed', '')
  })
  on('pointerup pointercancel', event => {
    if (isItsOwn(event)) lift()
  })
  // A list has taken the finger over: nothing is pressed any more.
  on('gotpointercapture', event => {
    if (isItsOwn(event) && event.target !== finger?.target) lift()
  })

  on('pointermove', event => {
    if (!finger || !isItsOwn(event) || !event.buttons) return
    somethingMoves()
    if (Math.hypot(event.x - finger.x, event.y - finger.y) > longestSlide) lift()
  })
  on('scroll wheel', () => somethingMoves())
  return () => ending.abort()
}
