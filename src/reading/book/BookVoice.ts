import { untilPagesAreThere } from '@/core/screens/arrivals'
import { AppState } from '@/core/startup/AppState'
import { AudioPlayer } from '@/media/sound/AudioPlayer'
import { logFailure } from '@/platform/errors'

/** How often `follow` is called with the second that is heard. */
const followMs = 40

/** Says one thing at a time from the files of a book: the next one cuts the last one off. */
export class BookVoice {
  private readonly player = new AudioPlayer()
  private said = 0

  /** Says a sound. False where it was cut off; one that can't be had counts as said. */
  async say(sound: string, follow?: (second: number) => void, speed = AppState.instance.globalSpeed): Promise<boolean> {
    const { player } = this
    const said = ++this.said
    player.speed = speed
    const found = await player.load(sound).catch(logFailure)
    // The voice waits for the book, which a slow tablet still draws.
    await untilPagesAreThere()
    if (!found || said !== this.said) return said === this.said
    const following =
      follow && setInterval(() => said === this.said && follow(player.heardAt(performance.now())), followMs)
    await player.play()
    clearInterval(following)
    return said === this.said
  }

  stop(): void {
    this.said++
    this.player.stop()
  }

  dispose(): void {
    this.said++
    this.player.dispose()
  }
}
