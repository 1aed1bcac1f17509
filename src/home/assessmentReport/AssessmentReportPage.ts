/*
 * Loads what a course is about together with the figures of the child's speaking, and holds both
 * for the screen. Viewing, closing and going on to the plan are each noted as an event.
 */
import { parse } from 'valibot'
import { uploadAppEvent } from '@/core/net/analytics'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/courseItem'
import { studyState } from '@/core/study/studyState'
import { type CourseAbout, loadAbout } from '../course/courseAbout'
import { openSevenDays } from '../firstLesson/openSevenDays'
import { getCourseReport, type SpeechReport, speechReport } from './reportApi'

const event = (eventId: string) => ({ eventId, sourcePage: '', pageId: 'report_1_page', eventType: '' })

/** The report about the child's speaking in a course, for parents to read together with the child. */
export class AssessmentReportPage extends ScreenState {
  readonly item: CourseItem
  about?: CourseAbout
  /**
   * Parsing an empty object gives a complete report, so the rules have numbers to work with before
   * load has finished.
   */
  report: SpeechReport = parse(speechReport, {})

  constructor(item: CourseItem) {
    super()
    this.item = item
  }

  override async load(): Promise<void> {
    // Both requests run side by side. Where the report is missing, load rejects before either
    // field is set; zeros would otherwise be judged as weak speaking.
    const [about, report] = await Promise.all([
      this.own(loadAbout(this.item)),
      this.need(getCourseReport(this.item.courseId)),
    ])
    this.about = about
    this.report = report
  }

  override start(): void {
    uploadAppEvent(event('report_1_page_view'), { state: studyState.levelIndex })
  }

  leave(): void {
    uploadAppEvent(event('report_1_close'))
    popCurrentPage()
  }

  openPlan(): void {
    uploadAppEvent(event('report_1_plan'))
    void openSevenDays(this.item)
  }
}
