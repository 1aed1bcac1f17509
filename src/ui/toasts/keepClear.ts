import { wholeWindow } from '../fields/keepInSight'

/** The distance between messages and what is around them, as a part of the height. */
const gap = 0.02

/**
 * Keeps messages off the text that somebody types: while a field has the cursor, they are at the upper edge of the part
 * above the keyboard, or below the field where that is there itself. Gives the function that ends it.
 */
export function keepClear(messages: HTMLElement): () => void {
  const move = () => {
    const field = document.activeElement
    // Messages stay where they are when the field is left, until they are gone.
    if (!field?.matches('input, textarea')) return
    const { top, bottom } = field.getBoundingClientRect()
    const room = wholeWindow().height * gap
    const edge = (visualViewport?.offsetTop ?? 0) + room
    const messagesTop = edge + messages.offsetHeight + room > top && edge < bottom ? bottom + room : edge
    messages.style.top = `${messagesTop - (messages.offsetParent?.getBoundingClientRect().top ?? 0)}px`
  }
  let frame = 0
  // The page moves first, as far as the field needs.
  const follow = () => {
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(move)
  }
  const size = new ResizeObserver(move)
  size.observe(messages)
  addEventListener('focusin', follow)
  visualViewport?.addEventListener('resize', follow)
  visualViewport?.addEventListener('scroll', follow)
  return () => {
    cancelAnimationFrame(frame)
    size.disconnect()
    removeEventListener('focusin', follow)
    visualViewport?.removeEventListener('resize', follow)
    visualViewport?.removeEventListener('scroll', follow)
    messages.style.top = ''
  }
}
