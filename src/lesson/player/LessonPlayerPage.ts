import type { InferOutput } from 'valibot'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { popCurrentPage } from '@/core/routes/mainRouter'
import type { teachPageArguments } from '@/core/routes/routeArguments'
import { ScreenState } from '@/core/screens/ScreenState'
import { openMicrophone } from '@/media/speech'
import { watchForeground } from '@/platform/foreground'
import { settings } from '@/platform/settings'
import { lessonState } from '../lessonState'
import { scriptPath } from '../preparation/prepareLessonScript'
import { readLessonScript } from '../script/readLessonScript'
import type { ScriptItem } from '../script/scriptItems'
import { LessonStage } from '../stage'
import { progressOf, warnsOfErrors, wrongShare } from './lessonProgress'
import { Play, type ScriptRound } from './Play'
import { playItem } from './playItem'
import { setScene } from './setScene'

type Hold = 'pause' | 'question' | 'away'

/** Where lessons without a scene of their own are played. */
const places = {
  review: 'review',
  textbook: 'review',
  correction: 'review',
  test: 'test',
  levelTest: 'test',
  scriptTest: 'word',
  dialogue: undefined,
} as const

/** A lesson from its first item to its settlement, and every way to stop in between. */
export class LessonPlayerPage extends ScreenState {
  readonly stage = this.holding(new LessonStage())
  readonly play: Play
  /** How far the lesson was when it was left: the child is asked whether to go on there. */
  left?: number = undefined
  leaving = false
  tooHard = false
  private items: ScriptItem[] = []
  private warned = false
  private readonly holds: Hold[] = []

  constructor(given: InferOutput<typeof teachPageArguments>) {
    super()
    const { learnType: kind = 'dialogue', courseID: courseId, courseLevel: level, courseFileID: name } = given
    const lesson = { kind, courseId, level, name, title: '' }
    this.play = new Play(this.stage, lesson, playItem, round => this.itemBegins(round), this.signal)
    if (given.bookSyncType === 'COURSE_LISTEN') this.play.readingMode = 'listen'
  }

  override async start(): Promise<void> {
    const { level, name } = this.play.lesson
    this.listening(watchForeground(inFront => this.hold('away', !inFront)))
    this.listening(openMicrophone())
    void this.stage.load(level, name)
    const script = readLessonScript(await this.own(this.fetchScript()))
    if (!script?.items.length) {
      notices.toast(`加载脚本失败请重试！  ${name ? scriptPath(level, name) : ''}`)
      return this.exitLesson(false)
    }
    this.items = script.items
    this.play.lesson.title = script.courseTitle ?? ''
    await this.begin()
  }

  /** Which part of the lesson that was. */
  get leftAt(): number {
    return (this.left ?? 0) / Math.max(1, this.items.length)
  }

  get paused(): boolean {
    return this.holds.includes('pause')
  }

  togglePause(): void {
    this.hold('pause', !this.paused)
  }

  override back(): boolean {
    if (!this.leaving) this.askToLeave()
    return true
  }

  askToLeave(): void {
    this.leaving = true
    this.hold('question', true)
  }

  stay(): void {
    this.leaving = this.tooHard = false
    this.hold('question', false)
  }

  leave(): void {
    const { lesson } = this.play
    if (lesson.kind === 'dialogue' && settings.getFlag('guide-enter-course')) {
      trackAnalyticsEvent('core_course_first_mid_exit_click')
      settings.remove('guide-enter-course')
    }
    this.exitLesson()
  }

  exitLesson(result?: boolean | number): void {
    popCurrentPage(result)
  }

  replay(): void {
    this.left = undefined
    void this.run(0)
  }

  /** Sets the stage as it was, and goes on with the item that was interrupted. */
  async resume(): Promise<void> {
    const place = this.left ?? 0
    this.left = undefined
    await setScene(this.play, this.items, place)
    await this.run(place)
  }

  private fetchScript(): Promise<unknown> {
    const { level, name } = this.play.lesson
    if (!name) return Promise.resolve(lessonState.script)
    return ResourceCache.instance.loadJson(scriptPath(level, name)).catch(() => undefined)
  }

  private async begin(): Promise<void> {
    const { stage, play } = this
    const place = places[play.lesson.kind]
    if (place) await stage.setBackground(`courses/scenes/${place}.webp`)
    await this.run(0)
  }

  private async run(from: number): Promise<void> {
    const { play } = this
    const { kind } = play.lesson
    play.ui.progressKind = kind === 'dialogue' ? 'circular' : kind === 'levelTest' ? 'line' : 'text'
    play.ui.pauseVisible = kind !== 'levelTest'
    await play.runScriptList(this.items, from)
    this.exitLesson(true)
  }

  private itemBegins(round: ScriptRound): void {
    const { ui, lesson, counters } = this.play
    const { done, total } = progressOf(lesson.kind, round, counters, this.items.length)
    ui.setProgress(done, total)
    if (lesson.kind !== 'levelTest') return
    const wrong = wrongShare(done, total, counters)
    ui.wrongText = `错误率: ${wrong}%`
    if (this.warned || !warnsOfErrors(wrong)) return
    this.warned = this.tooHard = true
    this.hold('question', true)
  }

  /** Several reasons to stand still can come together: the play goes on when the last one has gone. */
  private hold(reason: Hold, holds: boolean): void {
    const at = this.holds.indexOf(reason)
    if (holds && at < 0) this.holds.push(reason)
    if (!holds && at >= 0) this.holds.splice(at, 1)
    if (this.holds.length) this.stage.pause()
    else this.stage.resume()
  }
}
