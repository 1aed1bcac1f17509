import type { StageConfig } from '@/core/resources/lessonDetail'
import { assetUrl } from '@/core/resources/ResourceCache'
import { ScreenState } from '@/core/screens/ScreenState'
import { decodePicture } from '@/layout'
import { playStory, preloadStory } from '@/lesson'
import { SkeletonPlayer } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { loadSound } from '@/media/sound/soundFiles'
import { openMicrophone, speechStats } from '@/media/speech'
import { wait } from '@/platform/clock'
import { keepScreenAwake } from '@/platform/display'
import { logFailure } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { ClassicImagePaths } from '../ClassicImagePaths'
import { Call } from '../call/Call'
import { isAssessableContentType, isReading } from '../call/callRules'
import { sound } from '../stages/useQuestion'
import { builtInTrialLesson } from '../trial/builtInTrialLesson'
import { adventureAtHand, type StagePageResult } from './adventureAtHand'
import { isAboutLetter, type Place, pageOfLast, placeAfter } from './adventureRules'
import { PartRecord } from './PartRecord'
import { isStory, partLook } from './partRules'
import { unfinishedQuiz } from './unfinishedQuiz'

/**
 * The place of Jim's telephone. It rings in the middle of the table, and may wait there for Jim. It stands aside while
 * he shows something, comes back to the middle, and grows until it fills the screen.
 */
type TelephonePlace = 'away' | 'rings' | 'waits' | 'middle' | 'aside' | 'grown'

const ringsMs = 3500
const movesMs = 1000
const growsMs = 2000
/** How long before the end of a film the telephone grows: the next part begins while Jim says his last word. */
const growsBeforeEndMs = 2400
const lastLookMs = 2000
/** The number of pages in a row that can't be played, after which the part ends. */
const mostLost = 3

/**
 * The page on which Jim calls and leads through an adventure, part after part. The story in its middle has a page of
 * its own.
 */
export class AdventureFlow extends ScreenState {
  place: Place
  telephone: TelephonePlace = 'away'
  /** The question that is open: whether the child wants to leave, or to go on with an unfinished quiz. */
  asks?: 'leave' | 'goOn'
  readonly record = new PartRecord(this)
  readonly call = new Call(this.record, {
    next: () => this.next(),
    lost: () => this.lose(),
    answered: right => this.answer(right),
  })
  private wasAnswered = false
  private lostPages = 0
  private callOff = () => {}
  /** The voice that reads a question to the child: it stops as soon as the child has answered. */
  private readonly question = new OneVoice()

  constructor({ stage }: { stage: number }) {
    super()
    this.place = { part: stage, page: -1 }
  }

  get pages(): StageConfig[] {
    const { part, lesson } = this.record
    const pages = part?.cfgArrayList ?? []
    // Answers are told apart by the numbers of their pages.
    return pages.map((page, index) => ({
      ...page,
      stage: page.stage || index + 1,
      lessonId: page.lessonId ?? lesson.id,
    }))
  }

  get page(): StageConfig | undefined {
    return this.pages[this.place.page]
  }

  get questions(): StageConfig[] {
    return this.pages.filter(({ type }) => isAssessableContentType(type))
  }

  /** For each question of the quiz, whether the answer was right. The mark of an answer comes with the next question. */
  get marks(): boolean[] {
    return this.record.quizRecords.filter(({ stage }) => stage !== this.page?.stage).map(({ score }) => score >= 1)
  }

  /** False where the progress of the quiz is hidden, since the child reads aloud. */
  get showsTrack(): boolean {
    const { record, page, call } = this
    const isAsked = record.isQuiz && !record.isLevelTest && page !== undefined && isAssessableContentType(page.type)
    return isAsked && !(isReading(page.type) && call.hasAsked)
  }

  get isCalling(): boolean {
    return this.telephone === 'rings' || this.telephone === 'waits'
  }

  get greets(): boolean {
    return this.page?.type === 'greeting'
  }

  get backVisible(): boolean {
    if (this.record.again) return true
    return !this.isCalling && !this.greets && this.telephone !== 'grown'
  }

  override async load(): Promise<void> {
    const star = this.holding(new SkeletonPlayer('assets/kiv/flr/get_star'))
    const pictures = Object.values(ClassicImagePaths).map(path => decodePicture(assetUrl(path)))
    // The sound is loaded first, so that the child sees and hears the telephone ring at once.
    const ring = loadSound('assets/x/music/phone_call.mp3').catch(logFailure)
    await Promise.all([star.loaded, ring, ...pictures])
  }

  override start(): void {
    // By its address alone, the page opens the lesson that comes with the app.
    adventureAtHand.detail ??= builtInTrialLesson
    SoundEffectPlayer.instance.pauseMusic()
    this.atRelease('services', () => SoundEffectPlayer.instance.resume())
    this.listening(openMicrophone())
    this.atRelease('switches', keepScreenAwake())
    this.atRelease('players', () => this.call.dispose())
    this.atRelease('players', () => this.question.stop())
    this.atRelease('log', () => this.record.leave())
    void this.startStage(this.place.part)
  }

  override back(): boolean {
    if (this.asks === 'leave') this.stay()
    else this.requestQuit()
    return true
  }

  requestQuit(): void {
    if (this.telephone === 'rings' || this.greets) return
    if (!this.page) {
      this.finish()
      return
    }
    this.callOff()
    this.call.rest()
    void this.question.say('music/jim0008.mp3')
    this.asks = 'leave'
  }

  /** Closes the question and goes on. */
  stay(): void {
    this.answered()
    if (this.wasAnswered) this.nextPage()
    else this.enterCurrentPage()
  }

  finish(): void {
    const { lesson: model, progress: stuLesson, giftStonehls, addMagicCount } = adventureAtHand
    this.closePage(model && ({ model, giftStonehls, addMagicCount, stuLesson } satisfies StagePageResult))
  }

  resumeSavedQuiz(): void {
    this.answered()
    this.place.page = pageOfLast(this.record.quizRecords, this.pages)
    this.nextPage()
  }

  beginQuiz(): void {
    this.answered()
    this.record.quizRecords = []
    void unfinishedQuiz.change(() => undefined)
    sound('u2e1_begin')
    this.nextPage()
  }

  private answered(): void {
    this.asks = undefined
    this.question.stop()
  }

  private async startStage(index: number): Promise<void> {
    const part = adventureAtHand.detail?.lessonStages[index]
    this.record.leave()
    this.place = { part: index, page: -1 }
    if (!part) {
      this.after(lastLookMs, this.finish)
      return
    }
    this.record.begin(part)
    if (isStory(part)) return this.tellStory()
    speechStats.reset()
    const rings = this.pages[0]?.type === 'greeting'
    this.telephone = rings ? 'rings' : 'aside'
    const [plays] = await this.own(Promise.all([this.openFilm(), rings && this.ring()]))
    if (!plays) return this.offerAgain()
    const following = adventureAtHand.detail?.lessonStages[index + 1]
    if (isStory(following)) void preloadStory()
    if (!this.record.isQuiz) return this.nextPage()
    if (await this.own(this.findUnfinished())) {
      void this.question.say('music/jim_hint.mp3')
      this.asks = 'goOn'
    } else {
      this.beginQuiz()
    }
  }

  private async ring(): Promise<void> {
    sound('phone_call')
    await this.own(wait(ringsMs))
    this.telephone = 'waits'
  }

  private openFilm(): Promise<boolean> {
    return this.pages.length ? this.call.openPart(partLook(this.record.part?.stageType).film) : Promise.resolve(false)
  }

  private async tellStory(): Promise<void> {
    // Jim's next film opens during the story, so that he is there as soon as it is over.
    const following = adventureAtHand.detail?.lessonStages[this.place.part + 1]
    if (following) void this.call.openPart(partLook(following.stageType).film)
    const score = await this.own(playStory())
    this.telephone = 'away'
    if (score === undefined) return this.finish()
    this.record.finish(score)
    await this.startStage(this.place.part + 1)
  }

  private async findUnfinished(): Promise<boolean> {
    const left = await unfinishedQuiz.read()
    const goesOn = this.isToDo && left?.lessonId === this.record.lesson.id && pageOfLast(left.answers, this.pages) >= 0
    if (goesOn) this.record.quizRecords = left.answers
    return goesOn
  }

  /**
   * Whether the parts still have to be played. A child that plays a finished lesson again has nothing to lose, and a
   * level test always begins anew.
   */
  private get isToDo(): boolean {
    const { stage, sumStage } = adventureAtHand.detail ?? {}
    return (stage ?? 0) < (sumStage ?? 0) && !this.record.isLevelTest
  }

  private enterCurrentPage(): void {
    const { page } = this
    if (!page) return
    debugLog(`debugLess-Lesson>>>>>新的开始>>>${page.id} ${page.type}`)
    this.wasAnswered = false
    if (this.greets) this.telephone = 'middle'
    if (page.type === 'lesson_end') this.record.finish()
    if (page.type === 'transfer') this.stepIn(page)
    else void this.call.enterPage(page)
    const following = this.pages[this.place.page + 1]
    if (following) this.call.host.seek(following)
  }

  private next(): void {
    this.lostPages = 0
    this.leavePage()
  }

  private lose(): void {
    this.lostPages++
    if (this.lostPages < mostLost) {
      this.leavePage()
    } else {
      this.callOff()
      this.call.rest()
      this.offerAgain()
    }
  }

  /** Offers the part once more; the answers of this try don't count. */
  private offerAgain(): void {
    const { part } = this.place
    this.place.page = -1
    this.lostPages = 0
    this.record.offer('大冒险资源获取失败', () => void this.startStage(part))
  }

  private leavePage(): void {
    const { page } = this
    // The telephone grows, and leads on by itself.
    if (!page || page.type === 'transfer') return
    if (page.type === 'greeting') {
      this.telephone = 'aside'
      this.soon(movesMs, this.nextPage)
    } else {
      this.nextPage()
    }
  }

  private nextPage(): void {
    const { part, page } = placeAfter(this.place, this.pages)
    if (part !== this.place.part) {
      this.endPart()
      return
    }
    this.place.page = page
    const { isLetterLate, report } = this.record
    if (isLetterLate && !report && this.page && isAboutLetter(this.page)) this.nextPage()
    else this.enterCurrentPage()
  }

  private answer(right: boolean): void {
    const { record, page } = this
    if (!page) return
    this.wasAnswered = true
    record.answer(page.stage, right)
    const { quizRecords, lesson } = record
    if (record.isQuiz && this.isToDo)
      void unfinishedQuiz.change(() => ({ lessonId: lesson.id, answers: [...quizRecords] }))
  }

  private stepIn(page: StageConfig): void {
    this.telephone = 'middle'
    this.call.host.clear()
    this.soon(movesMs, () => {
      this.soon(Math.max(0, this.call.lengthOf(page.startVideo) - growsBeforeEndMs), () => {
        this.telephone = 'grown'
        this.soon(growsMs, this.goThrough)
      })
      // Where Jim's film lacks this clip too, the page is skipped, which calls off the timer above.
      void this.call.enterPage(page)
    })
  }

  /** Ends the part after Jim's last word, which may come late on a slow tablet. */
  private goThrough(): void {
    const late = (this.call.film?.player.left ?? 0) - (growsBeforeEndMs - growsMs)
    if (late > 0) this.soon(late, this.goThrough)
    else this.endPart()
  }

  /** Ends a part that was played to its end: it counts, even where no page has reported that. */
  private endPart(): void {
    this.record.finish()
    void this.startStage(this.place.part + 1)
  }

  /** Runs the action later. Only one action waits at a time; a question to the child cancels it. */
  private soon(milliseconds: number, action: () => void): void {
    this.callOff = this.after(milliseconds, action)
  }
}
