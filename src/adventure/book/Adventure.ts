import { makeAutoObservable, reaction } from 'mobx'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { mayFail } from '@/core/net/mayFail'
import { notices } from '@/core/notices'
import { LessonResourceStore } from '@/core/resources/LessonResourceStore'
import type { LessonDetail, LessonStageRecord } from '@/core/resources/lessonDetail'
import { generateNameVoicesOnce } from '@/core/resources/nameVoices'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import { mainRouter } from '@/core/routes/mainRouter'
import { legacyScreen, preloadScreen } from '@/core/routes/screenRegister'
import type { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { logStudyTime, postLatestCourse, refreshStudyNewStatus } from '@/core/study/studyApi'
import type { UnitLesson } from '@/core/study/unitLessons'
import { fetchPopupComment } from '@/core/user/childApi'
import { isReadyToPlay } from '@/core/user/isReadyToPlay'
import { playStory } from '@/lesson'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { speechStats } from '@/media/speech'
import { timeInFront } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { askShareReward } from '@/social'
import { adventureAtHand, type StagePageResult } from '../flow/adventureAtHand'
import { finishAdventurePart } from '../flow/finishAdventurePart'
import { isLessonComplete, isReward, isStory } from '../flow/partRules'
import { builtInTrialLesson, isTrialLesson } from '../trial/builtInTrialLesson'
import { showReward } from './showReward'

const stagePage = '/LessonPreviewTestPage'

/**
 * A lesson of four parts, for the pages that show it: starts a part, and knows the progress when the child comes back
 * from it.
 */
export class Adventure {
  /** The lesson, once it is loaded. It changes with each part that the child finishes. */
  detail?: LessonDetail
  nameVoiceGuardMs = 0
  private isPlaying = false

  constructor(
    private readonly screen: ScreenState,
    private readonly lesson: UnitLesson,
  ) {
    const held = { screen: false, lesson: false } as const
    makeAutoObservable<Adventure, 'screen' | 'lesson'>(this, held, { autoBind: true, deep: false })
    screen.listening(reaction(() => adventureAtHand.detail, this.see))
  }

  private see(detail: LessonDetail | undefined): void {
    if (detail && detail.lessonId === this.lesson.lessonId) this.detail = detail
  }

  /** The number of finished parts. */
  get reached(): number {
    return this.detail?.stage ?? 0
  }

  get isLessonComplete(): boolean {
    return this.detail !== undefined && isLessonComplete(this.detail)
  }

  /** Loads the lesson. False where that fails: the child has been told. */
  async load(): Promise<boolean> {
    const { lessonId } = this.lesson
    const isTrial = isTrialLesson(lessonId)
    const detail = await this.screen.own(
      isTrial
        ? LessonResourceStore.instance.loadLesson(lessonId, 'Preload', builtInTrialLesson)
        : LessonResourceStore.instance.loadLesson(lessonId, 'InTime'),
    )
    if (!detail) notices.toast(isTrial ? '大冒险数据获取失败' : '大冒险资源获取失败，请重试~', { duration: 3000 })
    else this.lay(detail)
    return detail !== undefined
  }

  /** Loads the lesson in the background, while the child still looks at the page. */
  async loadAhead(): Promise<void> {
    const detail = await this.screen.own(LessonResourceStore.instance.loadLesson(this.lesson.lessonId, 'Preload'))
    if (!detail || this.detail) return
    // What was loaded may be older than the part that the child has played since.
    const { detail: atHand } = adventureAtHand
    const isFurther = atHand?.lessonId === this.lesson.lessonId && (atHand.stage ?? 0) > (detail.stage ?? 0)
    this.lay(isFurther ? atHand : detail)
  }

  /** Sets the adventure at hand, which the pages of the parts play. */
  private lay(detail: LessonDetail): void {
    adventureAtHand.lesson = this.lesson
    adventureAtHand.detail = detail
    // The setter of `progress` also writes the results into each part.
    if (detail.stuLesson) adventureAtHand.progress = detail.stuLesson
    this.see(adventureAtHand.detail)
  }

  /**
   * Plays a part. Done when the child is back; true where it may have got further. Each part leads on to the next. A
   * second tap while a part opens is ignored.
   */
  async play(index: number): Promise<boolean> {
    if (this.isPlaying) return false
    this.isPlaying = true
    return this.playFrom(index).finally(this.ended)
  }

  private async playFrom(index: number): Promise<boolean> {
    const part = await this.prepared(index)
    if (!part) return false
    adventureAtHand.giftStonehls = 0
    adventureAtHand.addMagicCount = 0
    const wasWhole = this.isLessonComplete
    if (isStory(part) && !(await this.tellStory(part))) return false
    await this.openPages(isStory(part) ? index + 1 : index, wasWhole)
    return true
  }

  private ended(): void {
    this.isPlaying = false
  }

  /**
   * Makes sure that the child has a name and the microphone, and that the lesson is loaded. The trial lesson asks
   * nobody for a name.
   */
  private async prepared(index: number): Promise<LessonStageRecord | undefined> {
    preloadScreen(legacyScreen(stagePage))
    const isForEverybody = isTrialLesson(this.lesson.lessonId)
    if (!(await this.screen.own(isReadyToPlay({ isForEverybody })))) return undefined
    // A story is a second download, after that of the lesson.
    if (!this.detail && isStory({ stageType: index + 1 })) notices.expectDownloads(2)
    if (!this.detail && !(await this.load())) return undefined
    if (this.detail) this.lay(this.detail)
    void mayFail(generateNameVoicesOnce(this))
    if (!isForEverybody) postLatestCourse(this.lesson.lessonId)
    speechStats.reset()
    return this.detail?.lessonStages[index]
  }

  /** Plays the story. True once it was played to its end: a story that the child leaves doesn't count. */
  private async tellStory(part: LessonStageRecord): Promise<boolean> {
    const { lessonId, title } = this.lesson
    const began = timeInFront()
    // The music stays off: Jim already speaks when the page of the story closes, which would bring it back.
    SoundEffectPlayer.instance.pauseMusic()
    const share = await this.screen.own(playStory())
    trackAnalyticsEvent('Adventure_Quit', { userID: AppState.instance.userId, lessonID: lessonId, name: title })
    if (share === undefined) {
      SoundEffectPlayer.instance.resume()
      return false
    }
    const seconds = Math.floor((timeInFront() - began) / 1000)
    void mayFail(finishAdventurePart({ stage: part, score: share })())
    if (!isTrialLesson(lessonId)) logStudyTime({ lessonId, stageId: part.stageType ?? 0, seconds })
    return true
  }

  private async openPages(index: number, wasWhole: boolean): Promise<void> {
    if (index >= (this.detail?.sumStage ?? 4)) return
    const page = `${stagePage}?stage=${index}` as const
    const result = await this.screen.own(legacyNavigate<StagePageResult>(mainRouter().stack, page))
    // The trial lesson isn't counted.
    if (isTrialLesson(this.lesson.lessonId)) return
    void refreshStudyNewStatus()
    void mayFail(askShareReward(this.lesson.lessonId))
    const reward = { gems: result?.giftStonehls ?? 0, experience: result?.addMagicCount ?? 0 }
    if (isReward(reward)) await this.screen.own(showReward(reward))
    else if (this.isLessonComplete && !wasWhole) debugLog('学完4各环节')
    if (isReward(reward) || (this.isLessonComplete && !wasWhole)) void mayFail(fetchPopupComment())
    // The next adventure is loaded while nobody plays.
    if (this.isLessonComplete) void LessonResourceStore.instance.loadLesson(this.lesson.lessonId + 1, 'Preload')
  }
}
