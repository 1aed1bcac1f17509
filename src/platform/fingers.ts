/** The finger that came last; all others are ignored. */
interface Finger {
  id: number
  on: Element
  from: Place
  now: Place
  at: number
  isAlone: boolean
  /** True where the finger only came to stop a moving list: then its touch is no tap. */
  stops: boolean
  slid: number
}

interface Place {
  x: number
  y: number
}

/** The limits within which every browser takes a touch for a tap. */
const surely = { ms: 300, slid: 6 }
/** How long after its last step a list counts as moving, in milliseconds. */
const scrollingMs = 100
/** The longest touch that counts as a tap, in milliseconds: a longer one holds the tablet. */
const longestMs = 2500
/** How far a finger may slide during a tap, in pixels. */
export const longestSlide = 24

/**
 * Handles taps and scrolling for children's fingers. Browsers only accept a tap from a single finger that is quick and
 * keeps still, and only scroll for a single finger. A child holds the tablet with a thumb on the glass, presses long
 * and slides a little: all of that works, too. The browser's own reactions, such as a menu to save a picture, are left
 * to text fields.
 */
export function followFingers(): () => void {
  const ending = new AbortController()
  const { signal } = ending
  let finger: Finger | undefined
  let scrolledAt = Number.NEGATIVE_INFINITY

  const come = ({ changedTouches, touches, timeStamp: at }: TouchEvent) => {
    const touch = [...changedTouches].at(-1)
    if (!(touch?.target instanceof Element)) return
    const { identifier: id, target: on } = touch
    const from = placeOf(touch)
    const stops = at - scrolledAt < scrollingMs
    finger = { id, on, from, now: from, at, isAlone: touches.length === 1, stops, slid: 0 }
  }
  const slide = ({ changedTouches }: TouchEvent) => {
    const touch = [...changedTouches].find(({ identifier }) => identifier === finger?.id)
    if (!touch || !finger) return
    const { on, from, now, isAlone, slid } = finger
    const { x, y } = placeOf(touch)
    finger.now = { x, y }
    finger.slid = Math.max(slid, Math.hypot(x - from.x, y - from.y))
    if (!isAlone && finger.slid > longestSlide) dragList(listAround(on), now, { x, y })
  }
  const go = (event: TouchEvent) => {
    const lifted = finger
    if (!lifted || ![...event.changedTouches].some(({ identifier }) => identifier === lifted.id)) return
    finger = undefined
    const { on, from, at, isAlone, stops, slid } = lifted
    const ms = event.timeStamp - at
    if (stops || ms > longestMs || slid > longestSlide || !canBeTapped(on, from)) return
    if (isAlone && ms < surely.ms && slid < surely.slid) return
    if (on instanceof HTMLElement && isField(on)) return on.focus()
    // Prevents the browser's own tap, should it still come.
    event.preventDefault()
    on.dispatchEvent(
      new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX: from.x, clientY: from.y }),
    )
  }
  const cancel = () => {
    finger = undefined
  }
  const note = ({ timeStamp }: Event) => {
    scrolledAt = timeStamp
  }
  const keepOff = (event: Event) => {
    const on = finger?.on ?? event.target
    // A menu that is opened with a mouse is wanted.
    if (!finger && event.type === 'contextmenu') return
    if (!(on instanceof Element && isField(on))) event.preventDefault()
  }

  document.addEventListener('touchstart', come, { capture: true, passive: true, signal })
  document.addEventListener('touchmove', slide, { capture: true, passive: true, signal })
  document.addEventListener('touchend', go, { capture: true, passive: false, signal })
  document.addEventListener('touchcancel', cancel, { capture: true, signal })
  document.addEventListener('scroll', note, { capture: true, passive: true, signal })
  for (const type of ['contextmenu', 'dragstart', 'selectstart'])
    document.addEventListener(type, keepOff, { capture: true, signal })
  followMouse(signal)
  return () => ending.abort()
}

/**
 * Lets a mouse scroll lists as a finger does: browsers don't drag a list with the mouse, nor turn one sideways with its
 * wheel.
 */
function followMouse(signal: AbortSignal): void {
  let list: HTMLElement | undefined
  let at: Place = { x: 0, y: 0 }
  let isDragging = false

  const press = ({ pointerType, button, target, clientX: x, clientY: y }: PointerEvent) => {
    const isMouse = pointerType === 'mouse' && button === 0
    list = isMouse && target instanceof Element && !isField(target) ? listAround(target) : undefined
    at = { x, y }
    isDragging = false
  }
  const drag = ({ buttons, clientX: x, clientY: y }: PointerEvent) => {
    if (!list || !buttons || (!isDragging && Math.hypot(x - at.x, y - at.y) < longestSlide)) return
    // Without this, a list that snaps to its values would go back to the last one at every step.
    list.style.scrollSnapType = 'none'
    dragList(list, at, { x, y })
    at = { x, y }
    isDragging = true
  }
  const drop = () => {
    list?.style.removeProperty('scroll-snap-type')
    list = undefined
  }
  /** Swallows the click at the end of a drag. */
  const swallow = (event: MouseEvent) => {
    if (!isDragging || !event.detail) return
    event.preventDefault()
    event.stopPropagation()
  }
  const turn = ({ target, deltaY }: WheelEvent) => {
    const around = target instanceof Element ? listAround(target) : undefined
    if (around && getComputedStyle(around).overflowY === 'hidden') around.scrollBy(deltaY, 0)
  }

  document.addEventListener('pointerdown', press, { capture: true, signal })
  document.addEventListener('pointermove', drag, { capture: true, signal })
  document.addEventListener('pointerup', drop, { capture: true, signal })
  document.addEventListener('click', swallow, { capture: true, signal })
  document.addEventListener('wheel', turn, { capture: true, passive: true, signal })
}

const placeOf = ({ clientX: x, clientY: y }: Touch): Place => ({ x, y })
const isField = (element: Element) => element.matches(':read-write')

/**
 * Whether a tap still reaches this element: something may have come over it meanwhile. It gives way under the finger,
 * so its edge may be elsewhere by now.
 */
function canBeTapped(element: Element, { x, y }: Place): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect()
  const within = (at: number, from: number, to: number) => Math.min(Math.max(at, from + 1), to - 1)
  const found = document.elementFromPoint(within(x, left, right), within(y, top, bottom))
  const button = element.closest('button, label, [role=button]') ?? element
  return button.contains(found) && !button.matches(':disabled')
}

function listAround(element: Element): HTMLElement | undefined {
  for (let around: Element | null = element; around; around = around.parentElement) {
    const { overflowX, overflowY, touchAction } = getComputedStyle(around)
    if (/auto|scroll/.test(overflowX + overflowY)) return around instanceof HTMLElement ? around : undefined
    // An element that follows the finger by itself, such as a slider.
    if (touchAction === 'none') return undefined
  }
  return undefined
}

/** Scrolls a list as far as the finger has moved. Screens may be drawn smaller than they are. */
function dragList(list: HTMLElement | undefined, from: Place, to: Place): void {
  const scale = list ? list.getBoundingClientRect().width / list.offsetWidth : 1
  list?.scrollBy((from.x - to.x) / scale, (from.y - to.y) / scale)
}
