import { boolean, fallback, type InferOutput, number, object, optional, parse } from 'valibot'
import { loadCourseConfig } from '@/core/resources/loadCourseConfig'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { ensureLevelInfo, type LevelInfo, levelKey } from '@/core/study/levels'
import { postLatestCourse } from '@/core/study/studyApi'
import { reportCurrentPage } from '@/core/user/childApi'
import { UserAccount } from '@/core/user/UserAccount'
import { startCourse, startScriptActivity } from '@/lesson'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { settings } from '@/platform/settings'
import { showNotice } from '@/ui/popups/notice'
import { isLocked, lockReason } from '../levels/cardRules'
import {
  type CourseAbout,
  courseAbout,
  fetchUserCourseList,
  fetchWeakPoints,
  type MapItem,
  type MapList,
} from './mapApi'
import { arrowsOf, firstPage, lastMapLevel, type MapPage, type MapPlace, pagesOf } from './mapRules'

const placeGiven = fallback(
  object({
    /** Another level is only visited: no arrow leads out of it. */
    canBack: optional(boolean(), false),
    level: optional(number()),
    courseId: optional(number()),
    courseCursor: optional(number()),
  }),
  { canBack: false },
)

const askedAt = () => `${AppState.instance.settingKeyPrefix}homePop`

/** The courses of a level one at a time, each in the place of its story. */
export class CourseMap extends ScreenState {
  pages: MapPage[] = []
  index = 0
  levelInfos: LevelInfo[] = []
  /** What the courses are about, by their ids. */
  readonly abouts = new Map<number, CourseAbout>()
  /** A word or sentence of a finished course that the child still gets wrong. */
  readonly weakPoints = new Map<number, string>()
  /** What was tapped and is still locked, while it shakes. */
  refused?: string = undefined
  /** The side from which the last level came. */
  cameFrom: -1 | 0 | 1 = 0
  /** The child has never opened a course: it is asked once whether it wants to find its level first. */
  asksForTest = false
  private readonly given: InferOutput<typeof placeGiven>
  private turning = false

  constructor(given?: unknown) {
    super()
    this.given = parse(placeGiven, given)
  }

  override async load(): Promise<void> {
    const { level: levelId, courseId } = this.given
    const [list, infos] = await Promise.all([
      this.need(fetchUserCourseList(courseId === undefined ? { levelId } : { courseId })),
      this.own(ensureLevelInfo().catch(() => [])),
    ])
    this.levelInfos = infos
    this.take(list, this.given)
    this.asksForTest = list.latestCourseId == null && settings.getFlag(askedAt()) !== false
  }

  override start(): void {
    reportCurrentPage('/home_stage').catch(() => {})
  }

  answered(): void {
    this.asksForTest = false
    settings.set(askedAt(), false)
  }

  get page(): MapPage | undefined {
    return this.pages[this.index]
  }

  get level(): number {
    return this.page?.items[0].levelId ?? this.given.level ?? 1
  }

  get info(): LevelInfo | undefined {
    return this.levelInfos[levelKey({ levelId: this.level, isAdvanced: true }) - 1]
  }

  get arrows(): Partial<ReturnType<typeof arrowsOf>> {
    return this.given.canBack ? {} : arrowsOf(this.pages, this.index)
  }

  get avatar(): string {
    return UserAccount.instance.student.headImgUri || 'img_avatar_mr'
  }

  // From page to page

  previous(): Promise<void> {
    return this.turnTo(this.index - 1)
  }

  next(): Promise<void> {
    return this.turnTo(this.index + 1)
  }

  /** Before the first page and behind the last one other levels lie. */
  async turnTo(index: number): Promise<void> {
    if (this.turning) return
    if (this.pages[index]) {
      this.index = index
      return
    }
    const step = index < 0 ? -1 : 1
    const levelId = this.level + step
    if (this.given.canBack || levelId < 1 || levelId > lastMapLevel) return
    this.turning = true
    try {
      const list = (await this.ask(fetchUserCourseList({ levelId })))?.result
      if (!list?.courseList.length) return
      this.cameFrom = step
      this.take(list, { courseCursor: step < 0 ? -1 : 0 })
    } finally {
      this.turning = false
    }
  }

  /** What the child has done elsewhere shows here too. The page that it was at stays. */
  async reload(): Promise<void> {
    const list = (await this.ask(fetchUserCourseList({ levelId: this.level })))?.result
    if (list) this.take(list, { courseCursor: this.index })
  }

  private take({ courseList, latestCourseId }: MapList, place: MapPlace): void {
    this.pages = pagesOf(courseList)
    this.index = firstPage(this.pages, place, latestCourseId ?? undefined)
  }

  /** Each page keeps what it is about; what fails to come is asked for again with the next look at it. */
  async learnAbout(item: MapItem): Promise<void> {
    if (this.abouts.has(item.courseId)) return
    const config = await this.own(loadCourseConfig(item).catch(() => undefined))
    if (config) this.abouts.set(item.courseId, parse(courseAbout, config))
  }

  async findWeakPoint(item: MapItem): Promise<void> {
    if (item.courseStatus !== 'REVIEW_DONE') return
    const weak = (await this.ask(fetchWeakPoints(item)))?.result
    const point = weak?.weakVocabularies[0] ?? weak?.weakSentences[0]
    if (point) this.weakPoints.set(item.courseId, point)
    else this.weakPoints.delete(item.courseId)
  }

  // Into a lesson

  /** The task, the lesson itself, or what came of it. */
  async openStep(item: MapItem, step: 0 | 1 | 2): Promise<void> {
    await this.own(startCourse(item, (['taskPosting', 'nul', 'taskReview'] as const)[step]))
    await this.reload()
  }

  /** Only what went wrong in this course. */
  async openCorrection({ courseId, stuCourseId, pageNo }: MapItem): Promise<void> {
    await this.own(startScriptActivity({ kind: 'correction', courseId, stuCourseId, pageNo, reviewType: 1 }))
    await this.reload()
  }

  async openReview(item: MapItem): Promise<void> {
    if (isLocked(item)) return this.refuse(`${item.courseId}`, item)
    void postLatestCourse(item.courseId).catch(() => {})
    const activity = { courseId: item.courseId, stuCourseId: item.stuCourseId, pageNo: item.pageNo }
    await this.own(
      item.type === 'review'
        ? startScriptActivity({ kind: 'review', ...activity, reviewType: 2 })
        : startScriptActivity({ kind: 'test', ...activity }),
    )
    await this.reload()
  }

  /** It shakes; where all of it is locked the child also hears why. */
  refuse(what: string, item: MapItem): void {
    this.refused = what
    this.after(500, () => {
      this.refused = undefined
    })
    void SoundEffectPlayer.instance.playOnce('games/sfx/invalid.mp3')
    const reason = isLocked(item) ? lockReason(item) : undefined
    if (reason) this.after(350, () => showNotice(reason))
  }
}
