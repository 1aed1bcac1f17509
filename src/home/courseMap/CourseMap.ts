import { TaskPostingType } from '@/core/enumerations'
import { freshOrNothing, type RequestOptions } from '@/core/net/ApiClient'
import { afterLearning, api } from '@/core/net/api'
import { waitForNetwork } from '@/core/net/waitForNetwork'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { ScreenState } from '@/core/screens/ScreenState'
import { ensureLevelInfo, type LevelInfo, levelKey } from '@/core/study/levels'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { reportCurrentPage } from '@/core/user/childApi'
import { childSettings } from '@/core/user/childSettings'
import { startCourse } from '@/lesson'
import { within } from '@/platform/clock'
import { watchReturn } from '@/platform/foreground'
import { network } from '@/platform/network'
import { Refusal } from '@/ui/motion/Refusal'
import { childFace } from '@/ui/pictures/childFace'
import { isLocked, lockReason } from '../course/cardRules'
import { celebrateLevel } from '../course/celebrateLevel'
import { type CourseAbout, findWeakPoint, loadAbout, timeoutMs } from '../course/courseAbout'
import { startCorrection, startReviewOrTest } from '../course/startReviewOrTest'
import { openLevelTest } from '../homeCourseMap/placesAround'
import { fetchUserCourseList, type MapItem, type MapList } from './mapApi'
import { arrowsOf, firstPage, lastMapLevel, type MapPage, type MapPlace, pagesOf, withReasons } from './mapRules'

/** The map with one course at a time: behind each course is the place of its story. */
export class CourseMap extends ScreenState {
  pages: MapPage[] = []
  currentIndex = 0
  levelInfos: LevelInfo[] = []
  /** The descriptions of the courses, by the courses' ids. */
  readonly abouts = new Map<number, CourseAbout>()
  /** A word or sentence that the child still gets wrong, by the id of its finished course. */
  readonly weakPoints = new Map<number, string>()
  readonly refusal = new Refusal(this)
  /** The side from which the level in sight came in. */
  switchDirection: -1 | 0 | 1 = 0
  /** Counts the changes of level and the returns to the child's own one: the map is drawn anew with each. */
  moves = 0
  /** The course that the child opened last. */
  private latestCourseId: number | undefined
  /** Whether the child is asked to find its level first: once, where it has never opened a course. */
  asksForTest = false
  private switchBusy = false

  constructor(private readonly args: PageArguments['/home_stage']) {
    super()
  }

  override async load(): Promise<void> {
    const { level: levelId, courseId } = this.args
    const [list, infos] = await Promise.all([
      this.need(fetchUserCourseList(courseId === undefined ? { levelId } : { courseId })),
      this.ask(ensureLevelInfo()),
      this.hearOfPlan(),
    ])
    this.levelInfos = infos ?? []
    this.take(list, this.args)
    this.asksForTest = list.latestCourseId == null && childSettings.getFlag('homePop') !== false
  }

  override start(): void {
    reportCurrentPage('/home_stage')
    this.keepUpToDate(() => this.reload())
    // A new day may have opened what the plan had locked until then.
    this.listening(watchReturn(() => this.reload()))
  }

  answered(): void {
    this.asksForTest = false
    childSettings.set('homePop', false)
  }

  get page(): MapPage | undefined {
    return this.pages[this.currentIndex]
  }

  get level(): number {
    return this.page?.items[0].levelId ?? this.args.level ?? 1
  }

  get info(): LevelInfo | undefined {
    return this.levelInfos[levelKey({ levelId: this.level, isAdvanced: true }) - 1]
  }

  get arrows(): Partial<ReturnType<typeof arrowsOf>> {
    return this.args.canBack ? {} : arrowsOf(this.pages, this.currentIndex)
  }

  /** Whether the child looks at another page than the one where it goes on. */
  get isAway(): boolean {
    const { latestCourseId, pages } = this
    if (this.args.canBack || latestCourseId === undefined) return false
    const isOwnLevel = pages.some(({ items }) => items.some(item => item?.courseId === latestCourseId))
    return !isOwnLevel || this.currentIndex !== firstPage(pages, {}, latestCourseId)
  }

  get avatar(): string {
    return childFace()
  }

  // From page to page

  showPreviousPage(): Promise<void> {
    return this.turnTo(this.currentIndex - 1)
  }

  showNextPage(): Promise<void> {
    return this.turnTo(this.currentIndex + 1)
  }

  /**
   * Shows another page. Before the first page and behind the last one other levels lie; where one can't be had, the
   * child can turn back.
   */
  async turnTo(index: number): Promise<void> {
    if (this.switchBusy) return
    if (this.pages[index]) {
      this.currentIndex = index
      return
    }
    const step = index < 0 ? -1 : 1
    const levelId = this.level + step
    if (this.args.canBack || levelId < 1 || levelId > lastMapLevel) return
    this.switchBusy = true
    try {
      const list = (await this.ask(fetchUserCourseList({ levelId }, { offline: 'giveUp' })))?.result
      if (!list?.courseList.length) return
      this.switchDirection = step
      this.moves++
      this.take(list, { courseCursor: step < 0 ? -1 : 0 })
    } finally {
      this.switchBusy = false
    }
  }

  /** Goes back to the page at which the map opens. */
  async goBack(): Promise<void> {
    const list = (await this.ask(fetchUserCourseList({}, { offline: 'giveUp' })))?.result
    if (!list) return
    this.switchDirection = 0
    this.moves++
    this.take(list, {})
  }

  /** Opens the page with all courses of a level. What is learnt there shows here, too. */
  async openLevels(): Promise<void> {
    const level = levelKey({ levelId: this.level, isAdvanced: true }) - 1
    await this.own(pushRouteByName('/level_stage', { stage: 0, level, courseId: this.page?.items[0].courseId }))
    await this.reload()
  }

  /** Opens the level test, where the days can be planned anew, which opens other courses. */
  async openLevelTest(): Promise<void> {
    await this.own(openLevelTest())
    await this.reload()
  }

  /**
   * Loads the courses again after the child was on another page. The page in sight stays, and shows what was learnt as
   * soon as the server has told, however late that is. After a lesson the child waits for that (`isAwaited`): until
   * then it would have to play the same step once more.
   */
  async reload(isAwaited = false): Promise<void> {
    const { level } = this
    const [reply] = await Promise.all([
      this.ask(fetchUserCourseList({ levelId: level }, isAwaited ? afterLearning() : freshOrNothing)),
      this.hearOfPlan(freshOrNothing),
    ])
    const list = reply?.result
    // The child may have turned to another level while the network was gone.
    if (list && level === this.level) this.take(list, { courseCursor: this.currentIndex })
  }

  /** Asks whether the plan has more courses for today. The map doesn't wait long for the answer. */
  private hearOfPlan(options?: RequestOptions): Promise<unknown> {
    return within(timeoutMs, this.own(refreshStudyNewStatus(options)))
  }

  private take({ courseList, latestCourseId }: MapList, place: MapPlace): void {
    this.latestCourseId = latestCourseId ?? undefined
    this.pages = pagesOf(withReasons(courseList, studyState.isFullOn(api.serverTime)))
    this.currentIndex = firstPage(this.pages, place, this.latestCourseId)
  }

  /**
   * Loads the description of a course, once. After a failure it is loaded when the network is back, or when the page is
   * seen again.
   */
  async learnAbout(item: MapItem): Promise<void> {
    if (this.abouts.has(item.courseId)) return
    let about = await this.own(loadAbout(item))
    while (!about && !network.online) {
      await this.own(waitForNetwork())
      about = await this.own(loadAbout(item))
    }
    if (about) this.abouts.set(item.courseId, about)
  }

  async findWeakPoint(item: MapItem): Promise<void> {
    const point = await this.ask(findWeakPoint(item))
    if (point) this.weakPoints.set(item.courseId, point)
    else this.weakPoints.delete(item.courseId)
  }

  // Into a lesson

  /** Opens a step of the course: the teacher's task, the lesson or the teacher's report. */
  async openStep(item: MapItem, step: 0 | 1 | 2): Promise<void> {
    const { level, pages } = this
    const before = pages.flatMap(({ items }) => items).filter(each => each !== undefined)
    const further = await this.own(startCourse(item, TaskPostingType[step]))
    if (further === true) await this.own(celebrateLevel(`Level ${level}`, before, item))
    await this.reload(further === true)
  }

  async openCorrection(item: MapItem): Promise<void> {
    await this.own(startCorrection(item))
    await this.reload()
  }

  async openClosing(item: MapItem): Promise<void> {
    if (isLocked(item)) return this.refusal.markInvalid(item.courseId, lockReason(item))
    const done = await this.own(startReviewOrTest(item))
    await this.reload(done === true)
  }
}
