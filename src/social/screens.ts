/*
 * Maps each location to a function that imports its screen, so this table itself loads none of
 * them; the import starts when the function is called. The ranking modules hand over their screen
 * as the default export, so that export must stay.
 */
import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/rank_stage': () => import('./ranking/WeeklyRankScreen'),
  '/rank_info': () => import('./ranking/RankInfoScreen'),
  '/school_name': () => import('./classes/SchoolSearchScreen'),
  '/grade_select': () => import('./classes/GradeSelectScreen'),
  '/classes_select': () => import('./classes/ClassNumberScreen'),
  '/username_select': () => import('./classes/StudentNameScreen'),
  '/join_classes': () => import('./classes/MyClassScreen'),
  '/class_rank': () => import('./classes/ClassRankScreen'),
  '/fix_name': () => import('./classes/ClassNameChangeScreen'),
  '/stars_rank': () => import('./ranking/WeekScoreRankScreen'),
  // These two keys are what `legacyScreen` returns for the path.
  [legacyScreen('/classmateRankPage')]: () => import('./olderRankings/ClassmateRankScreen'),
  [legacyScreen('/rankPage')]: () => import('./olderRankings/MedalRankScreen'),
}
