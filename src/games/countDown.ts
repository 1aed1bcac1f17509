import type { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { debugLog } from '@/platform/log'

interface Counting {
  audio: GameAudioPlayer
  /** Resolves when the next number is due. */
  step(): Promise<void>
  /** Called with 3, 2, 1, and with 0 when the game begins. */
  show(count: number): void
}

export async function countDown({ audio, step, show }: Counting): Promise<void> {
  for (let count = 3; count > 0; count--) {
    show(count)
    debugLog(`countDown ::: ${count}`)
    audio.playSfx('games/sfx/sfx_daojishi.mp3')
    await step()
  }
  show(0)
  audio.playSfx('games/sfx/sfx_game_start.mp3')
  await step()
}
