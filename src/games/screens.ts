import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/game_stage': () => import('./setup/GameSetupScreen'),
  '/beat_words': () => import('./rhythm/BeatWordsScreen'),
  '/whackAMole_page': () => import('./mole/MiniGameScreen'),
}
