import { when } from 'mobx'
import { mainRouter } from '@/core/routes/mainRouter'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { deviceVoice } from '@/platform/deviceVoice'
import type { AudioPlayer } from './AudioPlayer'
import { SoundEffectPlayer } from './SoundEffectPlayer'
import { sentenceIn } from './spokenGuidance'

/**
 * Whoever speaks to the child outside of a stage. One of them is heard at a time, and says one thing: the next clip cuts the
 * last one off, and so does another page. Nobody speaks before its page is seen.
 */
export class OneVoice {
  private static speaks?: OneVoice
  private last?: Pick<AudioPlayer, 'dispose'>
  private asked = 0

  /** False when it was cut off before its end; a clip that isn't there has nothing to say. */
  async say(path: string, speed = 1): Promise<boolean> {
    OneVoice.speaks?.stop()
    OneVoice.speaks = this
    const call = ++this.asked
    // Who greets the child on the first of the older screens does so just before that one is in front.
    await Promise.resolve()
    const { stack } = mainRouter()
    const page = stack.front
    const unwatch = when(
      () => stack.front !== page,
      () => call === this.asked && this.stop(),
    )
    const [clip, sentence] = await Promise.all([
      SoundEffectPlayer.instance.playEffect(path, { autoPlay: false }),
      sentenceIn(path),
    ])
    await untilPagesAreThere()
    const isSaid = sentence && call === this.asked && (await this.speak(sentence))
    if (clip && !isSaid && call === this.asked) {
      this.last = clip
      clip.speed = speed
      await clip.play()
    }
    unwatch()
    clip?.dispose()
    return call === this.asked
  }

  /** A small child can't read what Moq hums: where the device knows Mandarin, he says it. */
  private speak(sentence: string): Promise<boolean> {
    this.last = { dispose: () => deviceVoice.stop() }
    return deviceVoice.speak(sentence)
  }

  stop(): void {
    this.asked++
    this.last?.dispose()
    this.last = undefined
  }
}
