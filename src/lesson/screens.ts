import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/bubble_test': () => import('./testPages/BubbleTestScreen'),
  '/camera_screen': () => import('./camera/PhotoCaptureScreen'),
  '/learn_review': () => import('./review/WeakPointsPage'),
  '/lesson_description': () => import('./levelTest/rounds/LevelTestIntroScreen'),
  '/lesson_result': () => import('./levelTest/rounds/LevelTestRoundResultScreen'),
  '/level_test_page': () => import('./levelTest/map/LevelTestMapScreen'),
  '/teach_page': () => import('./player/LessonPlayerScreen'),
  '/coursesTest_page': () => import('./testPages/DebugStartScreen'),
  '/elasticRopeGame_page': () => import('./testPages/CurveDemoGame'),
  '/role_page': () => import('./testPages/RoleListScreen'),
  '/fps_page': () => import('./testPages/FpsOverlayScreen'),
}
