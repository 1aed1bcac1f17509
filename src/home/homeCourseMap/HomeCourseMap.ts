import { postAppEvent } from '@/core/events/appEvents'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { notices } from '@/core/notices'
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { warmUpDatabase } from '@/core/resources/ResourceDatabase'
import { untilRestedAtHome } from '@/core/routes/homes'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { type CourseItem, isAdventure } from '@/core/study/courseItem'
import { ensureLevelInfo, isBasicLevel, type LevelInfo, levelCount, levelKey, serverLevel } from '@/core/study/levels'
import {
  asPlayed,
  type CourseList,
  fetchCourseList,
  isLeftByPlan,
  isStudied,
  refreshStudyNewStatus,
} from '@/core/study/studyApi'
import { daysFor } from '@/core/study/studyPlan'
import { keepPlanLevel } from '@/core/study/studyPlanSummary'
import { studyState } from '@/core/study/studyState'
import { reportCurrentPage } from '@/core/user/childApi'
import { refreshUserInfo } from '@/core/user/refreshUserInfo'
import { preloadCourse } from '@/lesson'
import { watchForeground } from '@/platform/foreground'
import { Refusal } from '@/ui/motion/Refusal'
import { childFace } from '@/ui/pictures/childFace'
import { sendWhatWasLearnt } from '@/visitors'
import { type CardKind, cardKind, isCurrent, isLocked, lockReason } from '../course/cardRules'
import { celebrateLevel } from '../course/celebrateLevel'
import { startReviewOrTest } from '../course/startReviewOrTest'
import { LevelStrip } from './LevelStrip'
import { celebrateRoadsEnd, type Onward, playsToday, wayOnward } from './roadsEnd'

/** How long the page must rest before the next course is fetched unseen: a child that goes on needs the line for itself. */
const restMs = 3000

/** The home page: one level at a time, its steps in a row on the jetty. */
export class HomeCourseMap extends ScreenState {
  /** The level whose cards stand on the jetty. */
  shownLevel = 1
  /** The level whose cards are being drawn; then it becomes `shownLevel`. */
  nextLevel = 1
  coursesByLevel = new Map<number, CourseItem[]>()
  levelInfos: LevelInfo[] = []
  currentCourseIndex?: number
  pace: Pick<CourseList, 'planWeekDays' | 'planCourseNum'> = { planCourseNum: 0 }
  /** What the child can do where it has no current course, for today or for good. */
  onward?: Onward
  readonly refusal = new Refusal(this)
  readonly strip = new LevelStrip(step => void this.showLevel(this.nextLevel + step))

  /** The level in sight, where its courses are out of date: they are forgotten once the next level is in sight. */
  private outdatedLevel?: number
  private isOver = false
  /** The level of the child's current course. */
  private ownLevel = 1

  override async load(): Promise<void> {
    const [list] = await Promise.all([this.need(fetchCourseList()), this.refreshAround()])
    this.take(list, true)
    this.shownLevel = this.nextLevel
  }

  override start(): void {
    // A child that comes back to the app goes on with its own course.
    this.listening(
      watchForeground(inFront => {
        if (inFront) void this.reload(true)
      }),
    )
    postAppEvent('audio', 'playing')
    this.keepUpToDate(() => this.refresh())
    // The next start leads here again.
    reportCurrentPage('/home_stage')
    // When all has come to rest here, the database of the first lesson is opened ahead.
    this.after(2000, warmUpDatabase)
    void this.sendLessons()
    void this.findOnward()
    void this.bringNextCourse()
  }

  /** Brings the next course onto the device while the child is at home: there is no network on the school bus. */
  private async bringNextCourse(): Promise<void> {
    await this.own(untilRestedAtHome(restMs))
    const next = this.coursesOf(this.ownLevel)?.find(isCurrent)
    if (next && cardKind(next, this.ownLevel) === 'course' && !isAdventure(next)) void preloadCourse(next)
  }

  /** Sends lessons that ended on a bad line, or with the tablet: their cards get their stars now. */
  private async sendLessons(): Promise<void> {
    if (await this.own(sendWhatWasLearnt())) await this.refresh()
  }

  get courses(): CourseItem[] {
    return this.coursesOf(this.shownLevel) ?? []
  }

  coursesOf(level: number): CourseItem[] | undefined {
    return this.coursesByLevel.get(level)?.map(item => asPlayed(item, lessonAtHand.detail))
  }

  get info(): LevelInfo | undefined {
    return this.levelInfos[this.shownLevel - 1]
  }

  /** The level of the child's plan. */
  get planLevelKey(): number {
    const { planLevel, planIsAdvanced } = studyState
    return levelKey({ levelId: planLevel, isAdvanced: planIsAdvanced })
  }

  get isPlanLevel(): boolean {
    return this.shownLevel === this.planLevelKey
  }

  get finishedCourseCount(): number {
    return this.courses.filter(isStudied).length
  }

  get progress(): number {
    return this.courses.length ? this.finishedCourseCount / this.courses.length : 0
  }

  get daysToFinish(): number {
    return daysFor(this.courses.length - this.finishedCourseCount, this.pace)
  }

  get avatar(): string {
    return childFace()
  }

  /** Reloads the courses without a tap of the child: one that looks around in another level stays there. */
  private refresh(): Promise<void> {
    return this.reload(this.nextLevel === this.ownLevel)
  }

  /** Waits for a page on which the child can learn, or plan its days anew, and then renews the courses. */
  async visit(page: Promise<unknown>): Promise<void> {
    await this.own(page)
    await this.refresh()
  }

  /**
   * Loads the courses again. `toCurrent` leads back to the child's own level and course; `isAwaited` tells that the
   * child waits for that.
   */
  async reload(
    toCurrent = false,
    isAwaited = toCurrent && this.nextLevel !== this.ownLevel,
    cache: RequestOptions['cache'] = isAwaited ? 'whenSlow' : 'whenFailed',
  ): Promise<void> {
    void this.refreshAround()
    void this.sendLessons()
    const { nextLevel, strip } = this
    const { position } = strip
    const asked = toCurrent ? undefined : serverLevel(this.shownLevel)
    const reply = await this.ask(fetchCourseList(asked, { loading: isAwaited, cache }))
    if (!reply?.result) return
    const before = this.currentCourseIndex
    // A child that has gone to another level meanwhile stays there.
    const leadsBack = toCurrent && this.nextLevel === nextLevel
    // A row that the child has moved by now stays where it is.
    const isDrawn = !isAwaited && strip.position !== position
    this.take(reply.result, leadsBack)
    void this.findOnward()
    if (leadsBack && !isDrawn && this.currentCourseIndex !== before) this.scrollToCurrentStage()
  }

  /**
   * Loads the courses after a lesson. The child waits for what has come of it: until then the cards are those from
   * before, on which it would have to play once more.
   */
  private reloadAfterLesson(toCurrent: boolean): Promise<void> {
    return this.reload(toCurrent, !api.isLost, 'whenFailed')
  }

  /** Loads what is shown around the courses, such as the child's profile. The courses can be played without it. */
  private async refreshAround(): Promise<void> {
    refreshUserInfo().catch(error => {
      notices.toast('获取用户信息失败,请稍后重试！')
      throw error
    })
    void refreshStudyNewStatus()
    this.levelInfos = (await this.ask(ensureLevelInfo())) ?? []
  }

  private take(list: CourseList, reset: boolean): void {
    const level = levelKey(list)
    if (reset) {
      this.ownLevel = level
      this.nextLevel = level
    }
    // What was done in one level may have opened courses in another.
    this.outdatedLevel = [this.nextLevel, level].includes(this.shownLevel) ? undefined : this.shownLevel
    for (const other of this.coursesByLevel.keys())
      if (other !== this.nextLevel && other !== this.outdatedLevel) this.coursesByLevel.delete(other)
    this.coursesByLevel.set(level, list.courseList)
    this.pace = list
    if (level === this.ownLevel) {
      keepPlanLevel(list)
      const goesOn = list.courseList.some(course => isCurrent(course) || isLeftByPlan(course))
      this.isOver = Boolean(list.isFinishPlan) && !goesOn
    }
    if (level !== this.nextLevel) return
    this.currentCourseIndex = list.curCourseIndex ?? undefined
    studyState.levelIndex = level - 1
  }

  private async findOnward(): Promise<void> {
    const courses = this.coursesOf(this.ownLevel) ?? []
    if (!this.isOver) {
      this.onward = courses.some(isLeftByPlan) ? playsToday : undefined
      return
    }
    // A plan is for one level: it may be finished long before the last one.
    const isRoadsEnd = this.ownLevel === levelCount
    const [onward, goesOn] = await this.own(
      Promise.all([wayOnward(this.ownLevel, courses), isRoadsEnd ? celebrateRoadsEnd() : false]),
    )
    this.onward = onward
    if (goesOn) await this.goOnward()
  }

  async goOnward(): Promise<void> {
    if (this.onward) await this.visit(this.onward.open())
  }

  // Between levels

  goBack(): Promise<void> {
    return this.showLevel(this.nextLevel - 1)
  }

  goOn(): Promise<void> {
    return this.showLevel(this.nextLevel + 1)
  }

  /** Shows another level. The old one stays in sight until the new one is there, and for good where that can't be loaded. */
  private async showLevel(level: number): Promise<void> {
    try {
      if (level < 1 || level > levelCount) return
      if (!this.coursesByLevel.has(level)) {
        const reply = await this.ask(fetchCourseList(serverLevel(level), { offline: 'giveUp' }))
        if (!reply?.result) return
        this.coursesByLevel.set(level, reply.result.courseList)
      }
      this.currentCourseIndex = undefined
      this.nextLevel = level
    } finally {
      this.strip.isArmed = true
    }
  }

  /** Called once the cards of the level can be drawn: the texts around them change with them. */
  levelIsThere(level: number): void {
    if (this.outdatedLevel && this.outdatedLevel !== level) this.coursesByLevel.delete(this.outdatedLevel)
    this.outdatedLevel = undefined
    this.shownLevel = level
    studyState.levelIndex = level - 1
  }

  async backToCurrentCourse(): Promise<void> {
    this.strip.isArmed = false
    if (this.currentCourseIndex !== undefined) return this.scrollToCurrentStage(true)
    await this.reload(true, true)
    // Pulls count again, also where no answer has come.
    this.strip.isArmed = true
  }

  /** The place of the card at the left end: the one before the current course. */
  get currentCard(): number {
    return Math.max(0, (this.currentCourseIndex ?? 0) - 1)
  }

  private scrollToCurrentStage(gliding = false): void {
    // The strip is as long as its new cards only once they are drawn.
    requestAnimationFrame(() => this.strip.show(this.nextLevel, this.currentCard, gliding))
    this.after(300, () => {
      this.strip.isArmed = true
    })
  }

  /** From Starters on, the sign leads to the courses one at a time; levels that aren't the child's are only visited. */
  async openMap(): Promise<void> {
    if (isBasicLevel(this.shownLevel)) return
    const { levelId: level } = serverLevel(this.shownLevel)
    await this.own(pushRouteByName('/home_stage', { level, canBack: !this.isPlanLevel }))
    await this.reload()
  }

  // Cards

  async openCard(item: CourseItem, kind: CardKind): Promise<void> {
    if (isLocked(item)) return this.refusal.markInvalid(item.courseId, lockReason(item))
    if (kind === 'course') {
      const { info, courses } = this
      const studied = await this.own(pushRouteByName('/course_stage', item))
      if (studied === true) await this.own(celebrateLevel(info?.level ?? '', courses, item))
      // In the level of its plan the child is led to the next course; elsewhere it stays.
      if (studied === true) {
        await this.reloadAfterLesson(this.isPlanLevel)
        void this.bringNextCourse()
      } else {
        await this.sendLessons()
      }
      return
    }
    const done = await this.own(startReviewOrTest(item))
    if (done === true) await this.reloadAfterLesson(kind === 'review')
    else await this.reload()
  }
}
