import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/courseItem'
import { type Band, bandOf, levelKey, serverLevel } from '@/core/study/levels'
import { asPlayed, fetchCourseList } from '@/core/study/studyApi'
import { watchReturn } from '@/platform/foreground'
import { Refusal } from '@/ui/motion/Refusal'
import { type CardKind, isLocked, lockReason } from '../course/cardRules'
import { startReviewOrTest } from '../course/startReviewOrTest'

/** The page with all courses of a level, and with tabs that lead to all other levels. */
export class CourseLevelMap extends ScreenState {
  /** The row of the level in sight. */
  level = 1
  readonly coursesByLevel = new Map<number, CourseItem[]>()
  /** True where the courses of the level couldn't be loaded. */
  missing = false
  readonly refusal = new Refusal(this)

  override async load(): Promise<void> {
    const list = await this.need(fetchCourseList())
    this.level = levelKey(list)
    this.coursesByLevel.set(this.level, list.courseList)
  }

  override start(): void {
    this.listening(watchReturn(() => this.renew()))
    this.keepUpToDate(() => this.renew())
  }

  get band(): Band {
    return bandOf(this.level)
  }

  get courses(): CourseItem[] | undefined {
    return this.coursesByLevel.get(this.level)?.map(item => asPlayed(item, lessonAtHand.detail))
  }

  async showLevel(level: number): Promise<void> {
    this.level = level
    this.missing = false
    if (!this.courses) await this.fetch()
  }

  async fetch(options?: RequestOptions): Promise<void> {
    const { level } = this
    const list = (await this.ask(fetchCourseList(serverLevel(level), options)))?.result
    if (list) this.coursesByLevel.set(level, list.courseList)
    if (level === this.level) this.missing = !this.courses
  }

  /**
   * Loads the level in sight anew, and forgets the others: what was done here, or a new day, may have opened their
   * courses as well. After a lesson the child waits for that (`isAwaited`): until then its card is the one from before.
   */
  private async renew(isAwaited = false): Promise<void> {
    for (const level of this.coursesByLevel.keys()) if (level !== this.level) this.coursesByLevel.delete(level)
    await this.fetch({ loading: isAwaited && !api.isLost, offline: 'giveUp', cache: 'whenFailed' })
  }

  async openCard(item: CourseItem, kind: CardKind): Promise<void> {
    if (isLocked(item)) return this.refusal.markInvalid(item.courseId, lockReason(item))
    await this.visit(kind === 'course' ? pushRouteByName('/course_stage', item) : startReviewOrTest(item))
  }

  /** Opens the board, on which all courses are learnt, too. */
  openBoard(): Promise<void> {
    return this.visit(pushRouteByName('/level_select'))
  }

  private async visit(page: Promise<unknown>): Promise<void> {
    const isLearnt = await this.own(page)
    await this.renew(isLearnt === true)
  }
}
