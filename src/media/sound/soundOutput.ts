import { within } from '@/platform/clock'

/** The sample rate of all output. The music is made for it: at any other rate, its loop would have a gap. */
const sampleRate = 48_000

let context: AudioContext | undefined

/** The one output for all sounds. */
export function soundOutput(): AudioContext {
  // A loudspeaker or headset that fails may close the output for good.
  if (context?.state === 'closed') context = undefined
  context ??= new AudioContext({ sampleRate, latencyHint: 'interactive' })
  return context
}

let decoder: OfflineAudioContext | undefined

/** Decodes a sound without the output: opening that takes long, so it waits for the first sound that is played. */
export function decodeSound(file: ArrayBuffer): Promise<AudioBuffer> {
  decoder ??= new OfflineAudioContext(1, 1, sampleRate)
  return decoder.decodeAudioData(file)
}

/**
 * Lets the sound out at any touch: browsers keep a page silent until it is touched, and may mute it again after a phone
 * call.
 */
export function unlockSoundOnTap(): void {
  const unlock = () => {
    const output = soundOutput()
    if (output.state !== 'running') output.resume().catch(() => {})
  }
  for (const touch of ['pointerdown', 'pointerup', 'keydown']) addEventListener(touch, unlock, true)
}

/**
 * How long a sound waits for the output, in milliseconds. The first tap must be heard too, although the browser opens
 * the output only when the finger is lifted.
 */
const timeoutMs = 400

export async function isSoundOn(): Promise<boolean> {
  const output = soundOutput()
  const resume = () => output.resume().catch(() => {})
  if (output.state !== 'running') await within(timeoutMs, resume())
  return output.state === 'running'
}
