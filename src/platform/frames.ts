import { reportUncaught } from './errors'

/** A function that is called once a frame, with the milliseconds since the last frame. */
type FrameStep = (elapsed: number) => void

/**
 * The longest time that a step is told, in milliseconds. After a longer gap, such as in a hidden tab, figures would
 * jump. On a cheap tablet the gaps are shorter, and figures keep up with voices and music.
 */
const longestStep = 250

/** The shortest time between two calm frames: thirty a second, or a little less, since frames come a little early or late. */
const calmMs = 1000 / 30 - 1000 / 120

const steps: (FrameStep | undefined)[] = []
let stepsWanted = 0
let paintings = new Set<() => void>()
let request = 0
let last: number | undefined
let sinceCalm = 0
let isCalm = true

/**
 * Calls the step in each frame. All steps share one loop, which stops when there are none. Gives the function that ends
 * it.
 */
export function everyFrame(step: FrameStep): () => void {
  steps.push(step)
  stepsWanted++
  awake()
  let ended = false
  return () => {
    if (ended) return
    ended = true
    stepsWanted--
    // The place in the list stays until the frame is over, since the other steps are called by their places.
    steps[steps.indexOf(step)] = undefined
    rest()
  }
}

/**
 * Calls `paint` once all steps of a frame have run: of this frame where a step asks for it, otherwise of the next one.
 * Asking again before that changes nothing. Gives the function that cancels it.
 */
export function paintSoon(paint: () => void): () => void {
  paintings.add(paint)
  awake()
  return () => {
    if (paintings.delete(paint)) rest()
  }
}

/** Resolves with the next frame: for long work that is spread over several frames, so that none of them is late. */
export function nextFrame(): Promise<unknown> {
  return new Promise(requestAnimationFrame)
}

/**
 * True in every second frame, which is thirty times a second: for movements that only decorate. All of them take place
 * in the same frames, so that the frames between cost nothing and the battery lasts longer.
 */
export const isCalmFrame = (): boolean => isCalm

/** How many steps are registered; 0 once every screen with a movement has been left. */
export function framesWanted(): number {
  return stepsWanted + paintings.size
}

function frame(now: number): void {
  const elapsed = last === undefined ? 0 : Math.min(now - last, longestStep)
  sinceCalm += elapsed
  isCalm = last === undefined || sinceCalm >= calmMs
  if (isCalm) sinceCalm = 0
  last = now
  request = requestAnimationFrame(frame)
  const present = steps.length
  for (let index = 0; index < present; index++) guarded(steps[index], elapsed)
  closeGaps()

  if (paintings.size > 0) {
    const due = paintings
    paintings = new Set()
    for (const paint of due) guarded(paint, elapsed)
  }
  rest()
}

/** Removes the places of ended steps, in the same list: a new one in each frame would cost time. */
function closeGaps(): void {
  let kept = 0
  for (const step of steps) {
    if (!step) continue
    steps[kept] = step
    kept++
  }
  steps.length = kept
}

function guarded(step: FrameStep | undefined, elapsed: number): void {
  try {
    step?.(elapsed)
  } catch (error) {
    reportUncaught(error)
  }
}

function awake(): void {
  if (!request) request = requestAnimationFrame(frame)
}

function rest(): void {
  if (framesWanted() > 0) return
  cancelAnimationFrame(request)
  request = 0
  last = undefined
}
