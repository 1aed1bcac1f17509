import { makeAutoObservable, observableRef } from 'mobx'
import { api } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { notices } from '@/core/notices'
import type { LessonStageRecord } from '@/core/resources/lessonDetail'
import type { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { logStudyTime } from '@/core/study/studyApi'
import { within } from '@/platform/clock'
import { timeInFront } from '@/platform/foreground'
import { network } from '@/platform/network'
import type { LetterReport } from '../letter/LetterReport'
import { fetchStudyReport } from '../report/reportApi'
import type { AnsweredQuestion, LessonSoFar } from '../stages/LessonSoFar'
import { testResult } from '../stages/testResult'
import { isTrialLesson } from '../trial/builtInTrialLesson'
import { trialReport } from '../trial/trialReport'
import { adventureAtHand } from './adventureAtHand'
import { isAboutLetter, starFor, withAnswer } from './adventureRules'
import { finishAdventurePart } from './finishAdventurePart'
import { isQuiz } from './partRules'
import { unfinishedQuiz } from './unfinishedQuiz'

/** The lesson that is the older level test, which is marked in points. */
const levelTestId = 30000

/** The answers of the part that the child plays, and what the server makes of them. */
export class PartRecord implements LessonSoFar {
  part?: LessonStageRecord
  quizRecords: readonly AnsweredQuestion[] = []
  report?: LetterReport
  /** True where the server can't be reached: the page doesn't wait for the letter then, which can be read later. */
  isLetterLate = false
  /** Repeats the last request that has failed, when the child taps. */
  again?: () => void
  isFinished = false
  private began = timeInFront()

  constructor(private readonly screen: Pick<ScreenState, 'own' | 'ask' | 'atRelease'>) {
    makeAutoObservable<this, 'screen'>(this, { screen: false, part: observableRef }, { autoBind: true })
  }

  get lesson() {
    const { lesson, detail } = adventureAtHand
    return { id: detail?.lessonId ?? 0, unit: lesson?.unitId ?? 0, number: lesson?.unitLessonId ?? 0 }
  }

  get isQuiz(): boolean {
    return isQuiz(this.part)
  }

  get isLevelTest(): boolean {
    return this.lesson.id === levelTestId
  }

  get right(): number {
    return this.quizRecords.filter(({ score }) => score >= 1).length
  }

  get wrong(): number {
    return this.quizRecords.length - this.right
  }

  get star(): 0 | 0.5 | 1 {
    return this.isQuiz ? starFor(this.right, this.wrong) : 1
  }

  /** False while the server's answer is awaited, on which the letter and the presents depend. */
  get nextAllowed(): boolean {
    return this.report !== undefined || this.isLetterLate || !this.part?.cfgArrayList?.some(isAboutLetter)
  }

  begin(part: LessonStageRecord): void {
    this.part = part
    this.quizRecords = []
    this.report = undefined
    this.isLetterLate = false
    this.isFinished = false
    this.began = timeInFront()
  }

  answer(question: number, right: boolean): void {
    this.quizRecords = withAnswer(this.quizRecords, question, right)
  }

  /** How well the answers of the part went, from 0 to 1. */
  private get score(): number {
    return this.isLevelTest ? testResult(this.quizRecords).score / 100 : this.star
  }

  /** Reports the part as done; only once, even where its last page is shown again. */
  finish(score = this.score): void {
    const { part: stage, quizRecords, right, wrong } = this
    if (!stage || this.isFinished) return
    this.isFinished = true
    void this.send(stage, finishAdventurePart({ stage, score, quizRecords, right, wrong }))
  }

  /** Reports the time that the child spent in the part, whether it came to its end or not. */
  leave(): void {
    const { part, lesson } = this
    const seconds = Math.floor((timeInFront() - this.began) / 1000)
    this.part = undefined
    if (part && !isTrialLesson(lesson.id))
      logStudyTime({ lessonId: lesson.id, stageId: part.stage ?? undefined, seconds })
  }

  offer(problem: string, again: () => void): void {
    notices.toast(problem)
    this.again = again
  }

  onRetryTap(): void {
    const { again } = this
    this.again = undefined
    again?.()
  }

  private async send(part: LessonStageRecord, tell: ReturnType<typeof finishAdventurePart>): Promise<void> {
    const arrival = await this.screen.own(isQuiz(part) ? this.untilHeard(tell()) : tell())
    if (arrival === 'refused') return this.offer('大冒险数据获取失败', () => void this.send(part, tell))
    if (!isQuiz(part)) return
    void unfinishedQuiz.change(() => undefined)
    if (arrival === 'kept') this.goOnWithoutLetter()
    else await this.loadLetter()
  }

  /**
   * Waits for the server, which writes the letter. A child that has had enough of that goes on, and reads its letter
   * later.
   */
  private async untilHeard(arrival: ReturnType<ReturnType<typeof finishAdventurePart>>) {
    const soon = await this.screen.own(within(gladMs, arrival))
    if (soon) return soon
    let hide = () => {}
    const left = new Promise<'kept'>(resolve => {
      hide = notices.showLoadingMask(() => resolve('kept'))
    })
    const forget = this.screen.atRelease('switches', hide)
    return Promise.race([arrival, left]).finally(() => {
      forget()
      hide()
    })
  }

  private async loadLetter(): Promise<void> {
    const { id } = this.lesson
    if (isTrialLesson(id)) {
      this.take(trialReport)
      if (AppState.instance.userId) void mayFail(api.putQuiet('/v1/stuInfo/finishExpCourse', { course: 'finish' }))
      return
    }
    const letter = (await this.screen.ask(fetchStudyReport(id, { offline: 'giveUp' })))?.result
    if (letter) this.take(letter)
    else if (network.online) this.offer('大冒险报告数据获取失败', () => void this.loadLetter())
    else this.goOnWithoutLetter()
  }

  private goOnWithoutLetter(): void {
    notices.toast('信晚一点才到，一会儿再来看吧！')
    this.isLetterLate = true
  }

  private take(letter: LetterReport): void {
    this.report = letter
  }
}

/** How long Jim is glad about the star: only after that the child sees that it waits. */
const gladMs = 3000
