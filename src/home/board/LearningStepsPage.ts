import { parse } from 'valibot'
import { appEventsOfType } from '@/core/events/appEvents'
import { inBackground } from '@/core/net/ApiClient'
import { mayFail } from '@/core/net/mayFail'
import { mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import type { CourseItem } from '@/core/study/courseItem'
import { courseNow, fetchWeakPoints } from '@/core/study/studyApi'
import { startCourse, startScriptActivity } from '@/lesson'
import { appSettings } from '@/platform/settings'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { Refusal } from '@/ui/motion/Refusal'
import { showToast } from '@/ui/toasts/toasts'
import { launchBeatWordsGame } from '@/words'
import { lockReason, marksOf } from '../course/cardRules'
import { type BoardItem, boardItem, postCompleteGuide } from './boardApi'
import { courseOf } from './boardRules'

type Step = 'words' | 'lesson'

/** The step of the guide after which the child knows both the words and the lesson. */
const explained = 3

/** The page behind a card of the course board: first the words, then the lesson. */
export class LearningStepsPage extends ScreenState {
  readonly item: BoardItem
  wordsDone: boolean
  course: CourseItem
  /** Whether the child still gets some words or sentences of this course wrong. */
  isWeak = false
  private hasLearnt = false
  step = guideStep('learnChooseGuideStep')
  readonly refusal = new Refusal(this)

  constructor(args: unknown) {
    super()
    this.item = parse(boardItem, args)
    this.wordsDone = this.item.finishBeatWords === 'Y'
    this.course = courseOf(this.item)
  }

  override start(): void {
    void this.loadWeakPoints()
    this.listening(
      appEventsOfType('guide').listen(({ value }) => {
        if (value === 'frame_1171275663' || value === 'frame_1171275664') this.passGuide()
      }),
    )
    this.noteGuide()
  }

  /** Whether the lesson is done, by the same marks as its card on the board: a task that was only heard is no lesson. */
  get lessonDone(): boolean {
    return marksOf(this.course).done
  }

  /** The step that Moq explains now: first the words, and once they are done the lesson. */
  get guided(): Step | undefined {
    if (this.lessonDone || this.step >= explained) return undefined
    if (this.wordsDone) return 'lesson'
    return this.step === 0 ? 'words' : undefined
  }

  private passGuide(): void {
    const { guided } = this
    this.step = passGuideStep('learnChooseGuideStep')
    if (guided === 'words') void mayFail(postCompleteGuide())
    if (guided !== 'lesson') return
    while (this.step < explained) this.step = passGuideStep('learnChooseGuideStep')
  }

  /** Notes, for the statistics, that the guide has led the child to its words or its lesson. */
  private noteGuide(): void {
    if (this.guided) appSettings.set(this.guided === 'words' ? 'guide-enter-bw' : 'guide-enter-course', true)
  }

  private async loadWeakPoints(): Promise<void> {
    const weak = await this.ask(fetchWeakPoints(this.course, inBackground))
    if (weak) this.isWeak ||= weak.length > 0
  }

  async openWarmUp(): Promise<void> {
    const done = await this.own(launchBeatWordsGame({ sessionType: 'preview', courseId: this.item.courseId }))
    if (done !== true) return
    this.hasLearnt = true
    this.wordsDone = true
    this.noteGuide()
  }

  async openCoreLesson(): Promise<void> {
    const { course } = this
    if (!this.wordsDone) {
      this.refusal.markInvalid('lesson', lockReason(course))
      showToast('请先完成单词热身才能学习哦！')
      return
    }
    if ((await this.own(startCourse(course))) !== true) return
    this.hasLearnt = true
    this.course = await this.own(courseNow(course))
    await this.loadWeakPoints()
  }

  async openReview(): Promise<void> {
    const { courseId, stuCourseId, pageNo } = this.item
    await this.own(startScriptActivity({ kind: 'review', courseId, stuCourseId, pageNo, reviewType: 1 }))
  }

  /** Tells the page before whether the child has learnt something here. */
  override back(): boolean {
    this.closePage(this.hasLearnt)
    return true
  }

  /** Goes back to the board; where none lies below this page, a new one opens. */
  openLevelSelect(): void {
    if (mainRouter().stack.pages.some(({ content }) => content.name === '/level_select')) this.back()
    else void pushRouteByName('/level_select')
  }
}
