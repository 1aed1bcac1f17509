import { within } from '@/platform/clock'

/** The rate of all output. The music is cut for it: at any other, its loop would have a seam. */
const sampleRate = 48_000

let made: AudioContext | undefined

/** The one output for every sound. */
export function soundOutput(): AudioContext {
  // A loudspeaker or headset that fails may end it for good.
  if (made?.state === 'closed') made = undefined
  made ??= new AudioContext({ sampleRate, latencyHint: 'interactive' })
  return made
}

let decoder: OfflineAudioContext | undefined

/** Decodes without an output: opening that holds up the page, so it waits for the first sound that is heard. */
export function decodeSound(file: ArrayBuffer): Promise<AudioBuffer> {
  decoder ??= new OfflineAudioContext(1, 1, sampleRate)
  return decoder.decodeAudioData(file)
}

/**
 * Browsers keep a page silent until it is touched, and may take the sound away again, for a phone call: any touch,
 * wherever it lands, lets the sound out.
 */
export function unlockSoundOnTap(): void {
  const unlock = () => {
    const output = soundOutput()
    if (output.state !== 'running') output.resume().catch(() => {})
  }
  for (const touch of ['pointerdown', 'pointerup', 'keydown']) addEventListener(touch, unlock, true)
}

/**
 * How long a sound waits for the output. The very first tap must sound too, although the browser opens the output only
 * when the finger is lifted.
 */
const timeoutMs = 400

export async function isSoundOn(): Promise<boolean> {
  const output = soundOutput()
  const resume = () => output.resume().catch(() => {})
  if (output.state !== 'running') await within(timeoutMs, resume())
  return output.state === 'running'
}
