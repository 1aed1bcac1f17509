import { reportUncaught } from './errors'

/** Called once a frame with the milliseconds since the last one. */
export type FrameStep = (elapsed: number) => void

/**
 * A gap longer than this (a hidden tab, a device that hangs) counts as this, so that nothing jumps. The frames of a cheap
 * tablet are shorter: there figures and games keep up with voices and music.
 */
const longestStep = 250

/** Thirty frames a second, a little less exactly: frames come a little early or late. */
const calmMs = 1000 / 30 - 1000 / 120

const steps: (FrameStep | undefined)[] = []
let stepsWanted = 0
let paintings = new Set<() => void>()
let request = 0
let last: number | undefined
let sinceCalm = 0
let isCalm = true

/** One frame loop for all that moves; it stands still while nobody wants frames. Gives the function that ends it. */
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
 * Paints once all steps of a frame have run: in this frame if it is asked for by one of them, otherwise in the next.
 * Asking again before then changes nothing. Gives the function that calls it off.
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
 * True in every second frame: thirty times a second, for what moves by itself as long as the child looks at it. All of
 * it moves in the same frames: those between them cost nothing, and the battery lasts longer.
 */
export const isCalmFrame = (): boolean => isCalm

/** How many things ask for frames: none, when every screen that moved has been left. */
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
  let kept = 0
  for (const step of steps) if (step) steps[kept++] = step
  steps.length = kept

  if (paintings.size > 0) {
    const due = paintings
    paintings = new Set()
    for (const paint of due) guarded(paint, elapsed)
  }
  rest()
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
