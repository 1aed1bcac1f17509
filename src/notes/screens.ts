import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/studyNotes': () => import('./StudyNotesScreen'),
}
