import { reportUncaught } from './errors'

/** Called once a frame with the milliseconds since the last one. */
export type FrameStep = (elapsed: number) => void

/** A gap longer than this (a hidden tab, a busy device) counts as this, so that nothing jumps. */
const longestStep = 100

const steps: (FrameStep | undefined)[] = []
let wanted = 0
let request = 0
let last: number | undefined

/** One frame loop for all that moves; it stands still while nobody wants frames. Gives the function that ends it. */
export function everyFrame(step: FrameStep): () => void {
  steps.push(step)
  wanted++
  if (!request) request = requestAnimationFrame(frame)
  let ended = false
  return () => {
    if (ended) return
    ended = true
    wanted--
    // The place stays until the frame is over: others are being called by their place.
    steps[steps.indexOf(step)] = undefined
    if (wanted === 0) rest()
  }
}

/** How many things ask for frames: none, when every screen that moved has been left. */
export function framesWanted(): number {
  return wanted
}

function frame(now: number): void {
  const elapsed = last === undefined ? 0 : Math.min(now - last, longestStep)
  last = now
  request = requestAnimationFrame(frame)
  const present = steps.length
  for (let index = 0; index < present; index++) {
    try {
      steps[index]?.(elapsed)
    } catch (error) {
      reportUncaught(error)
    }
  }
  let kept = 0
  for (const step of steps) if (step) steps[kept++] = step
  steps.length = kept
}

function rest(): void {
  cancelAnimationFrame(request)
  request = 0
  last = undefined
}
