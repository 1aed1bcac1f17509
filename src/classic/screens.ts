/*
 * Maps each location to a function that imports its screen, so a screen's code is loaded only when
 * that function is called. The keys wrapped in `legacyScreen` get their final form there; the last
 * one is used as written.
 */
import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  [legacyScreen('/studyReportPage')]: () => import('./report/StudyReportScreen'),
  [legacyScreen('/reportListPage')]: () => import('./report/ReportListScreen'),
  [legacyScreen('/LessonContentPage')]: () => import('./ways/LessonBookScreen'),
  [legacyScreen('/LessonContentNewPage')]: () => import('./ways/TrialBookScreen'),
  [legacyScreen('/LessonPreviewTestPage')]: () => import('./adventure/AdventureFlowScreen'),
  '/elements_call': () => import('./samples/CallSamplesScreen'),
}
