import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/assessment_report': () => import('./report/CourseReportScreen'),
  '/basiclevels_stage': () => import('./levels/BasicLevelsStage'),
  '/course_stage': () => import('./course/CourseStageScreen'),
  '/level_select': () => import('./board/LevelBooksScreen'),
  '/level_stage': () => import('./wall/CourseLevelMapScreen'),
  '/learn_choose': () => import('./board/LearningStepsScreen'),
  '/seven_day_plan': () => import('./firstLesson/SevenDaysScreen'),
  '/home_stage': () => import('./map/CourseMapScreen'),
  [legacyScreen('/indexPage')]: () => import('./shelf/UnitIndexScreen'),
  [legacyScreen('/lessonsPage')]: () => import('./shelf/LessonShelfScreen'),
  [legacyScreen('/preLogin')]: () => import('./trial/TrialEntriesScreen'),
  [legacyScreen('/entertainment')]: () => import('./island/CartoonsScreen'),
  [legacyScreen('/')]: () => import('./island/HomeIslandScreen'),
  [legacyScreen('parentHelper')]: () => import('./teacher/ParentsHelperScreen'),
}
