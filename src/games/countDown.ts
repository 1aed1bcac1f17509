import type { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { debugLog } from '@/platform/log'

interface Counting {
  audio: GameAudioPlayer
  /** Done when the next one is due. */
  step(): Promise<void>
  /** 3, 2, 1, and 0 when it begins. */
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
