import { TaskPostingType } from '@/core/enumerations'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/courseItem'
import { courseNow } from '@/core/study/studyApi'
import { preloadCourse, startCourse } from '@/lesson'
import { within } from '@/platform/clock'
import { watchReturn } from '@/platform/foreground'
import { Refusal } from '@/ui/motion/Refusal'
import { getCourseReport } from '../assessmentReport/reportApi'
import { afterFirstLesson } from '../firstLesson/afterFirstLesson'
import { type CourseAbout, findWeakPoint, loadAbout, timeoutMs } from './courseAbout'
import { reportCourseSeen } from './reportCourseSeen'
import { startCorrection } from './startReviewOrTest'

/** The page of a course: its steps, and what it is about. Closes with true where the child is a step further. */
export class LessonStageBoard extends ScreenState {
  item: CourseItem
  about?: CourseAbout
  /** The first word or sentence of the course that the child still gets wrong. */
  weak?: string
  /** Whether the child has read aloud in the lesson, so that there is a report. */
  hasReport = false
  readonly refusal = new Refusal(this)

  constructor(item: CourseItem) {
    super()
    this.item = item
  }

  /** Waits for the texts and the progress, but not for long on a slow line. */
  override async load(): Promise<void> {
    await within(timeoutMs, Promise.all([this.learnAbout(), this.refresh()]))
  }

  override start(): void {
    reportCourseSeen(this.item)
    void preloadCourse(this.item)
    this.listening(watchReturn(() => this.refresh()))
  }

  private async learnAbout(): Promise<void> {
    this.about = await this.own(loadAbout(this.item))
  }

  /** Loads the course's state again: the card that led here may be older than what the child has done since. */
  private async refresh(): Promise<void> {
    this.item = await this.own(courseNow(this.item))
    const [weak, report] = await Promise.all([
      this.ask(findWeakPoint(this.item)),
      this.ask(getCourseReport(this.item.courseId, { loading: false })),
    ])
    this.weak = weak
    this.hasReport = report?.result !== undefined
  }

  /** Opens a step of the course: the teacher's task, the lesson or the teacher's report. */
  async openStep(step: 0 | 1 | 2): Promise<void> {
    const further = await this.own(startCourse(this.item, TaskPostingType[step]))
    if (further !== true) return this.refresh()
    // The teacher's task leads on to the lesson.
    if (step < 2) await this.own(afterFirstLesson(this.item, this.take))
    // Where the child has opened another page meanwhile, that one stays open.
    this.closePage(true)
  }

  private take(item: CourseItem): void {
    this.item = item
  }

  openReport(): void {
    void pushRouteByName('/assessment_report', this.item)
  }

  async openCorrection(): Promise<void> {
    if ((await this.own(startCorrection(this.item))) === true) this.closePage(true)
    else await this.refresh()
  }
}
