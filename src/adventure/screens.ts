/*
 * Maps locations to functions that import their screen, so the code of a screen is requested when
 * its function is called, not when this table is read.
 */
import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  [legacyScreen('/studyReportPage')]: () => import('./report/StudyReportScreen'),
  [legacyScreen('/reportListPage')]: () => import('./report/ReportListScreen'),
  [legacyScreen('/LessonContentPage')]: () => import('./book/AdventureLessonScreen'),
  [legacyScreen('/LessonContentNewPage')]: () => import('./book/TrialLessonScreen'),
  [legacyScreen('/LessonPreviewTestPage')]: () => import('./flow/AdventureFlowScreen'),
  '/elements_call': () => import('./samples/CallSamplesScreen'),
}
