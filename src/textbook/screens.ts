import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/book_moudles': () => import('./unitContent/UnitContentScreen'),
  '/book_stage': () => import('./bookSelection/BookSelectionScreen'),
  '/learns_stage': () => import('./learnStageHome/LearnStageHomeScreen'),
  '/choose_books': () => import('./bookChoice/BookChoiceScreen'),
  '/choose_bookversion': () => import('./bookChoice/SeriesChoiceScreen'),
  '/choose_publisher': () => import('./bookChoice/PublisherChoiceScreen'),
  '/choose_units': () => import('./bookChoice/ChildsUnitScreen'),
  '/multi_select': () => import('./syncHome/MultiSelectScreen'),
  '/open_units': () => import('./syncHome/TextbookSyncHomeScreen'),
  '/units_stage': () => import('./unitChoice/UnitChoiceScreen'),
}
