import { freshOrNothing } from '@/core/net/ApiClient'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { openClassicScreens, playLesson } from '@/core/routes/openClassicScreens'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import type { UnitLesson, UnitLessonList } from '@/core/study/unitLessons'
import { lastIsland, requestLessonProgress } from '@/core/study/unitLessons'
import { isGuestUser } from '@/core/user/UserAccount'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { bindPhoneNow, runIfPhoneBound } from '@/ui/popups/bindPhone'
import { showGuideFinishPopup } from '@/visitors'
import { showCertificate } from '../course/celebrateLevel'
import { isDone } from '../island/islandRules'
import { LessonGate } from './LessonGate'
import { waitsForKey } from './shelfRules'
import { showFollowAccount } from './showFollowAccount'

/** The number of lessons in all beginners' levels. */
const lastLesson = 150
const lockFallsMs = 1100
const medalHangsMs = 600

/** The lessons of a level as books: a shelf for each unit. */
export class LevelPage extends ScreenState {
  level = 1
  units: UnitLessonList[] = []
  /** The lesson whose lock falls off now. */
  unlocked?: number
  /** The lesson whose new medal is shown; afterwards that lesson is `hung`, and the medal hangs on its book. */
  won?: number
  hung?: number
  private readonly gate = this.holding(new LessonGate())

  override async load(): Promise<void> {
    if (!studyState.counts.levelId) await this.own(refreshStudyNewStatus())
    this.level = Math.min(Math.max(studyState.counts.levelId ?? 1, 1), lastIsland)
    this.units = await this.need(requestLessonProgress(this.level))
  }

  override start(): void {
    if (this.lessons.some(lesson => waitsForKey(lesson, api.serverTime, isGuestUser())))
      void SoundEffectPlayer.instance.playEffect('music/dun.mp3')
  }

  private get lessons(): UnitLesson[] {
    return this.units.flatMap(({ lessonList }) => lessonList ?? [])
  }

  /**
   * The shelf that comes into sight first: the one with the next lesson, or with the lesson opened last where the child
   * has come to the last one.
   */
  get currentUnit(): number {
    const { lessonId: next = 0 } = studyState.counts
    const current = next && next < lastLesson ? next : (appSettings.getNumber('lessonid') ?? lastLesson)
    return Math.max(
      0,
      this.units.findIndex(({ lessonList }) => lessonList?.some(({ lessonId }) => lessonId === current)),
    )
  }

  previous(): Promise<void> {
    return this.changeLevel(this.level - 1)
  }

  following(): Promise<void> {
    return this.changeLevel(this.level + 1)
  }

  /** Shows another level; the old books stay until the new ones are there. */
  private async changeLevel(level: number): Promise<void> {
    const units = (await this.ask(requestLessonProgress(level, { offline: 'giveUp' })))?.result
    if (units) {
      this.level = level
      this.units = units
    }
  }

  /** Opens a unit. What is learnt there shows on the shelf as well. */
  async openUnit({ lessonList }: UnitLessonList): Promise<void> {
    const [first] = lessonList ?? []
    if (!first) return
    await this.own(openClassicScreens('/indexPage', { lessonId: first.lessonId }))
    await this.renew()
  }

  tapBook(lesson: UnitLesson): void {
    const { lessonId, title } = lesson
    trackAnalyticsEvent('Course_Click', { userID: AppState.instance.userId, lessonID: lessonId, name: title })
    if (serverConfig.reviewMode) void this.open(lesson)
    else if (!showGuideFinishPopup(bindPhoneNow)) runIfPhoneBound(() => this.open(lesson))
  }

  private async open(lesson: UnitLesson): Promise<void> {
    if (this.unlocked || !this.gate.admits(lesson)) return
    if (waitsForKey(lesson, api.serverTime, isGuestUser())) {
      this.unlocked = lesson.lessonId
      void SoundEffectPlayer.instance.playEffect('music/9714.mp3')
      this.after(lockFallsMs, () => this.play(lesson))
    } else {
      await this.play(lesson)
    }
  }

  private async play(lesson: UnitLesson): Promise<void> {
    await this.ask(playLesson(lesson))
    this.unlocked = undefined
    await this.renew()
    const now = this.lessons.find(({ lessonId }) => lessonId === lesson.lessonId)
    debugLog(`debugLess-LessonContentPage>>>>返回stage>>>${now?.stuLesson?.stage}`)
    if (now && isDone(now) && !isDone(lesson)) this.celebrate(now)
  }

  private async renew(): Promise<void> {
    const { level } = this
    const [reply] = await Promise.all([
      this.ask(requestLessonProgress(level, { loading: false, offline: 'giveUp', cache: 'whenFailed' })),
      this.own(refreshStudyNewStatus(freshOrNothing)),
    ])
    // The child may look at the books of another level by now.
    if (reply?.result && level === this.level) this.units = reply.result
  }

  private celebrate({ lessonId }: UnitLesson): void {
    this.won = lessonId
    void SoundEffectPlayer.instance.playEffect('music/card_right.mp3')
  }

  /**
   * Hangs the new medal on its book. After the first medal of all, parents are asked to follow the app's account; after
   * a level's last one comes the certificate.
   */
  hangMedal(): void {
    this.hung = this.won
    this.won = undefined
    if (this.hung === 1 && !serverConfig.reviewMode) this.after(medalHangsMs, showFollowAccount)
    else if (this.lessons.every(isDone)) this.after(medalHangsMs, () => showCertificate(`Level ${this.level}`))
  }
}
