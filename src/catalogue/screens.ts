import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/book_moudles': () => import('./textbook/content/UnitContentsScreen'),
  '/book_stage': () => import('./textbook/finder/BookSelectionScreen'),
  '/learns_stage': () => import('./textbook/unit/UnitHomeScreen'),
  '/choose_books': () => import('./textbook/road/BookScreen'),
  '/choose_bookversion': () => import('./textbook/road/SeriesScreen'),
  '/choose_publisher': () => import('./textbook/road/PublisherScreen'),
  '/choose_units': () => import('./textbook/road/ChildsUnitScreen'),
  '/multi_select': () => import('./textbook/set/MultiSelectScreen'),
  '/open_units': () => import('./textbook/set/TextbookSyncScreen'),
  '/units_stage': () => import('./textbook/units/UnitChoiceScreen'),
  '/LearnStart_stage': () => import('./start/LearnStartScreen'),
  '/continuousLearningDetails': () => import('./challenge/ChallengeScreen'),
  '/studyNotes': () => import('./notes/StudyNotesScreen'),
  '/StudyPlanFirst_stage': () => import('./plan/PlanLevelScreen'),
  '/StudyPlanPay_stage': () => import('./plan/PlanResultScreen'),
  '/StudyPlanScond_stage': () => import('./plan/PlanDaysScreen'),
  '/StudyPlanThird_stage': () => import('./plan/PlanSignsScreen'),
}
