import { wait } from '@/platform/clock'

/** Music is cut for this rate: at any other, its loop would have a seam. */
const sampleRate = 48_000

let made: AudioContext | undefined

/** The one way out for every sound. */
export function soundOutput(): AudioContext {
  made ??= new AudioContext({ sampleRate, latencyHint: 'interactive' })
  return made
}

const touches = ['pointerdown', 'pointerup', 'keydown'] as const

/** Browsers keep a page silent until it is touched: the first touch, wherever it lands, lets the sound out. */
export function unlockSoundOnFirstTap(): void {
  const unlock = () => {
    soundOutput().resume().then(forget, forget)
  }
  const forget = () => {
    for (const touch of touches) removeEventListener(touch, unlock, true)
  }
  for (const touch of touches) addEventListener(touch, unlock, true)
}

/** The very first tap sounds too, although the browser lets sound out only when the finger is lifted. */
const patience = 400

export async function isSoundOn(): Promise<boolean> {
  const output = soundOutput()
  if (output.state !== 'running') await Promise.race([output.resume().catch(() => {}), wait(patience)])
  return output.state === 'running'
}
