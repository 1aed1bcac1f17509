import { when } from 'mobx'
import { mainRouter } from '@/core/routes/mainRouter'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { deviceVoice } from '@/platform/deviceVoice'
import type { AudioPlayer } from './AudioPlayer'
import { SoundEffectPlayer } from './SoundEffectPlayer'
import { sentenceIn } from './spokenGuidance'

/**
 * A voice that speaks to the child outside of a stage. Only one of all these voices is heard at a time: the next clip
 * cuts the last one off, and so does another page. Nobody speaks before its page is seen.
 */
export class OneVoice {
  private static speaks?: OneVoice
  private last?: Pick<AudioPlayer, 'dispose'>
  private callCount = 0

  /** Says a clip. False when it was cut off before its end; a clip that isn't there counts as said. */
  async say(path: string, speed = 1): Promise<boolean> {
    OneVoice.speaks?.stop()
    OneVoice.speaks = this
    const call = ++this.callCount
    // The voice waits for this moment, since a page may speak just before it comes to the front.
    await Promise.resolve()
    const { stack } = mainRouter()
    const page = stack.front
    const unwatch = when(
      () => stack.front !== page,
      () => {
        if (call === this.callCount) this.stop()
      },
    )
    const [clip, sentence] = await Promise.all([
      SoundEffectPlayer.instance.playEffect(path, { autoPlay: false }),
      sentenceIn(path),
    ])
    await untilPagesAreThere()
    const isSaid = sentence && call === this.callCount && (await this.speak(sentence))
    if (clip && !isSaid && call === this.callCount) {
      this.last = clip
      clip.speed = speed
      await clip.play()
    }
    unwatch()
    clip?.dispose()
    return call === this.callCount
  }

  /** Says the sentence that belongs to a hummed clip, where the device knows Mandarin: a small child can't read it. */
  private speak(sentence: string): Promise<boolean> {
    this.last = { dispose: () => deviceVoice.stop() }
    return deviceVoice.speak(sentence)
  }

  stop(): void {
    this.callCount++
    this.last?.dispose()
    this.last = undefined
  }
}
