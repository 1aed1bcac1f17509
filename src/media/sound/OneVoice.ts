import { untilPagesAreThere } from '@/core/screens/arrivals'
import type { AudioPlayer } from './AudioPlayer'
import { SoundEffectPlayer } from './SoundEffectPlayer'

/** Says one thing at a time: the next clip cuts the last one off. Nobody speaks before its page is seen. */
export class OneVoice {
  private last?: AudioPlayer
  private asked = 0

  /** False when it was cut off before its end; a clip that isn't there has nothing to say. */
  async say(path: string, speed = 1): Promise<boolean> {
    this.stop()
    const call = ++this.asked
    const clip = await SoundEffectPlayer.instance.playEffect(path, { autoPlay: false })
    await untilPagesAreThere()
    if (call !== this.asked) {
      clip?.dispose()
      return false
    }
    if (!clip) return true
    this.last = clip
    clip.speed = speed
    await clip.play()
    return call === this.asked
  }

  stop(): void {
    this.asked++
    this.last?.dispose()
    this.last = undefined
  }
}
