import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/book_stage': () => import('./textbook/finder/BookFinderScreen'),
  '/learns_stage': () => import('./textbook/unit/UnitHomeScreen'),
  '/units_stage': () => import('./textbook/units/UnitChoiceScreen'),
  '/LearnStart_stage': () => import('./start/LearnStartScreen'),
  '/continuousLearningDetails': () => import('./challenge/ChallengeScreen'),
  '/studyNotes': () => import('./notes/StudyNotesScreen'),
  '/StudyPlanFirst_stage': () => import('./plan/PlanLevelScreen'),
  '/StudyPlanPay_stage': () => import('./plan/PlanResultScreen'),
  '/StudyPlanScond_stage': () => import('./plan/PlanDaysScreen'),
  '/StudyPlanThird_stage': () => import('./plan/PlanSignsScreen'),
}
