/*
 * Ties each location to a function that imports its screen when called, so no screen's code is
 * loaded by reading this table. The plain keys are used as written, while the keys of the older
 * screens first pass through legacyScreen.
 */
import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/assessment_report': () => import('./assessmentReport/AssessmentReportScreen'),
  '/basiclevels_stage': () => import('./homeCourseMap/HomeCourseMapScreen'),
  '/course_stage': () => import('./course/CourseScreen'),
  '/level_select': () => import('./board/LevelBooksScreen'),
  '/level_stage': () => import('./courseLevelMap/CourseLevelMapScreen'),
  '/learn_choose': () => import('./board/LearningStepsScreen'),
  '/seven_day_plan': () => import('./firstLesson/SevenDaysScreen'),
  '/home_stage': () => import('./courseMap/CourseMapScreen'),
  // LevelPage opens this location with the lessonId of a unit's first lesson, which
  // ClassicLessonHome takes as its argument.
  [legacyScreen('/indexPage')]: () => import('./shelf/ClassicLessonHomeScreen'),
  [legacyScreen('/lessonsPage')]: () => import('./shelf/LevelScreen'),
  [legacyScreen('/preLogin')]: () => import('./trial/TrialScreen'),
  [legacyScreen('/entertainment')]: () => import('./island/CartoonRhymeEntryScreen'),
  [legacyScreen('/')]: () => import('./island/HomeIslandScreen'),
  [legacyScreen('parentHelper')]: () => import('./teacher/ParentsHelperScreen'),
}
