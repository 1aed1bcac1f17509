import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/continuousLearningDetails': () => import('./ChallengeCalendarScreen'),
}
