import { untilPagesAreThere } from '@/core/screens/arrivals'
import { AppState } from '@/core/startup/AppState'
import { AudioPlayer } from '@/media/sound/AudioPlayer'
import { logFailure } from '@/platform/errors'

/** How often `follow` is called with the second that is heard, in milliseconds. */
const followMs = 40

/** Plays the sounds of a book, one at a time: the next one cuts the last one off. */
export class BookVoice {
  private readonly player = new AudioPlayer()
  private callCount = 0

  /** Plays a sound. False where it was cut off; a sound that can't be loaded counts as played. */
  async say(sound: string, follow?: (second: number) => void, speed = AppState.instance.globalSpeed): Promise<boolean> {
    const { player } = this
    const call = ++this.callCount
    player.speed = speed
    const found = await player.load(sound).catch(logFailure)
    // The voice waits until the book's page can be seen.
    await untilPagesAreThere()
    if (!found || call !== this.callCount) return call === this.callCount
    const following =
      follow &&
      setInterval(() => {
        if (call === this.callCount) follow(player.heardAt(performance.now()))
      }, followMs)
    await player.play()
    clearInterval(following)
    return call === this.callCount
  }

  stop(): void {
    this.callCount++
    this.player.stop()
  }

  dispose(): void {
    this.callCount++
    this.player.dispose()
  }
}
