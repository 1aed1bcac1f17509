import { AppState } from '@/core/startup/AppState'
import type { AudioPlayer } from './AudioPlayer'
import { SoundEffectPlayer } from './SoundEffectPlayer'

let last: AudioPlayer | undefined
let asked = 0

/** One voice at a time, at the speed that the child has chosen: the next one cuts the last one off. */
export async function playVoiceClip(path: string): Promise<void> {
  last?.dispose()
  const call = ++asked
  const clip = await SoundEffectPlayer.instance.playEffect(path, { autoPlay: false })
  if (call !== asked) return clip?.dispose()
  if (!clip) return
  last = clip
  clip.speed = AppState.instance.globalSpeed
  await clip.play()
}
