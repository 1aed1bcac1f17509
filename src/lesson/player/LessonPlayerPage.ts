import { reaction } from 'mobx'
import type { InferOutput } from 'valibot'
import type { TaskPostingType } from '@/core/enumerations'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { notices } from '@/core/notices'
import { ResourceCache } from '@/core/resources/ResourceCache'
import type { teachPageArguments } from '@/core/routes/routeArguments'
import { ScreenState } from '@/core/screens/ScreenState'
import { type LessonConfig, loadLessonConfig } from '@/core/script/lessonConfig'
import { loadWordMatching } from '@/core/script/lessonWords'
import { scriptPath } from '@/core/script/prepareLessonScript'
import { readLessonScript } from '@/core/script/readLessonScript'
import type { ScriptItem } from '@/core/script/scriptItems'
import { openMicrophone, speechStats } from '@/media/speech'
import { keepScreenAwake } from '@/platform/display'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { PickedWords } from '@/words'
import { filesFor, lessonFrom } from '../Lesson'
import { noteTooHard } from '../levelTest/settleLevelTest'
import { endScript, goOnFrom, reviewTask, runTaskFlow, SavePointKeeper } from '../settlement'
import { doneShare, itemsOfRound } from '../settlement/rounds'
import { LessonStage } from '../stage'
import { introduceTask } from '../story/introduceTask'
import { ComingFiles } from './ComingFiles'
import { defaultBackground } from './defaultBackground'
import { fetchCourseConfig } from './fetchCourseConfig'
import { findTestPoint } from './findTestPoint'
import { progressKindOf, progressOf, warnsOfErrors, wrongShare } from './lessonProgress'
import { Play, type ScriptRound } from './Play'
import { playItem } from './playItem'
import { sceneAt, setScene } from './setScene'

type Hold = 'pause' | 'question' | 'away' | 'covered'

/** A lesson from its first item to its settlement, and every way to stop in between. */
export class LessonPlayerPage extends ScreenState {
  readonly stage = this.holding(new LessonStage())
  readonly play: Play
  readonly words: PickedWords
  private readonly savePoint: SavePointKeeper
  private readonly files: ComingFiles
  /** The item at which the lesson was left: the child is asked whether to go on there. */
  startIndex?: number
  exitDialogVisible = false
  tooHard = false
  /** True until the first place is on the stage: so long the page that led here stays in sight. */
  isEmpty = true
  /** The scene at which a developer lets the lesson begin; scenes count from 1. */
  private readonly startScene: number
  private readonly taskMode: TaskPostingType
  private errorTipShown = false
  private readonly holds: Hold[] = []

  constructor(args: InferOutput<typeof teachPageArguments>) {
    super()
    const lesson = lessonFrom(args)
    this.taskMode = args.taskMode
    this.play = new Play(
      this.stage,
      lesson,
      (_, item) => this.playWhole(item),
      round => this.itemBegins(round),
      this.signal,
    )
    this.files = this.holding(new ComingFiles(filesFor(args), () => this.askToLeave()))
    this.words = new PickedWords(lesson.courseId)
    if (lesson.unit?.module === 'COURSE_LISTEN') this.play.readingMode = 'listen'
    this.startScene = args.param?.startScene ?? 0
    this.savePoint = this.holding(new SavePointKeeper(this.play))
  }

  override async start(): Promise<void> {
    const { lesson } = this.play
    const { level, name } = lesson
    debugLog('TeachPage onLoad')
    this.listening(watchForeground(inFront => this.hold('away', !inFront)))
    this.listening(
      reaction(
        () => this.play.covered,
        covered => this.hold('covered', covered),
      ),
    )
    this.listening(openMicrophone())
    this.atRelease('switches', keepScreenAwake())
    // Words that were picked in a lesson which is left before its end are kept for later.
    this.atRelease('services', () => this.words.close())
    void this.stage.load(level, name)
    void this.own(this.stage.furnished).then(this.open)
    void this.files.bringAll()
    const [file, config] = await this.own(
      Promise.all([this.fetchScript(), name ? loadLessonConfig(lesson) : undefined]),
    )
    const script = readLessonScript(file)
    if (!script?.items.length) {
      notices.toast(`加载脚本失败请重试！  ${name ? scriptPath(level, name) : ''}`)
      return this.exitLesson(false)
    }
    this.play.items = script.items
    lesson.title = config?.title_en ?? script.courseTitle ?? ''
    if (config) {
      void this.readTestPoints(config)
      void this.words.load(level, name)
    } else {
      this.play.dubbing = lesson.script.dialogue_assess === true
    }
    debugLog('TeachPage onLoaded')
    await this.begin()
  }

  private open(): void {
    this.isEmpty = false
  }

  /** How much of the lesson was done when it was left, from 0 to 1. */
  get leftAt(): number {
    const { items, counters } = this.play
    return doneShare(items, counters.roundIndex, this.startIndex ?? 0)
  }

  get paused(): boolean {
    return this.holds.includes('pause')
  }

  /** While a play pauses, its bubbles are there for the child to pick words. */
  togglePause(): void {
    const { bubbles } = this.stage
    this.hold('pause', !this.paused)
    this.words.offer(this.paused && this.play.lesson.kind === 'dialogue' ? bubbles.saidLines : [])
    bubbles.visible = !this.words.lines.length
  }

  override back(): boolean {
    const { result } = this.play.overlays
    if (this.words.listed) this.words.close()
    else if (result) result.onBack()
    else if (!this.exitDialogVisible) this.askToLeave()
    return true
  }

  askToLeave(): void {
    this.exitDialogVisible = true
    this.hold('question', true)
  }

  stay(): void {
    this.exitDialogVisible = false
    this.tooHard = false
    this.hold('question', false)
  }

  leave(): void {
    const { lesson } = this.play
    if (lesson.kind === 'dialogue' && appSettings.getFlag('guide-enter-course')) {
      trackAnalyticsEvent('core_course_first_mid_exit_click')
      appSettings.remove('guide-enter-course')
    }
    this.exitLesson()
  }

  /** Ends a test that is too hard for the child. */
  endTest(): void {
    noteTooHard(this.play)
    this.exitLesson(false)
  }

  exitLesson(result?: boolean | number): void {
    this.closePage(this.play.exitResultOverride || result)
  }

  replay(): void {
    this.startIndex = undefined
    this.play.counters.reset()
    speechStats.reset()
    void this.runScripts()
  }

  /** Goes on with the item at which the lesson was left. */
  async resumeFromSavePoint(): Promise<void> {
    const from = this.startIndex ?? 0
    this.startIndex = undefined
    await this.runScripts(from)
  }

  private async goOnAt(from: number): Promise<void> {
    await setScene(this.play, this.round, from)
    await this.runScripts(from)
  }

  /** Finds out what the questions of a published lesson are about, where they don't say so. */
  private async readTestPoints({ vocab_dialog, sentence_dialog }: LessonConfig): Promise<void> {
    const { courseId, isStory } = this.play.lesson
    const forms = await this.own(loadWordMatching())
    const know = (words: readonly string[], sentence?: string) => {
      this.play.testPointIn = texts => findTestPoint(texts, words, forms, sentence)
    }
    know(vocab_dialog?.new_vocab ?? [], sentence_dialog?.sentence)
    // The lesson's own file names only the words that the teacher shows.
    const taught = isStory ? undefined : (await this.own(fetchCourseConfig(courseId)))?.result
    if (taught?.newVocab.length) know(taught.newVocab, taught.sentencePatterns[0] ?? sentence_dialog?.sentence)
  }

  private fetchScript(): Promise<unknown> {
    const { level, name, script } = this.play.lesson
    if (!name) return Promise.resolve(script)
    return ResourceCache.instance.findJson(scriptPath(level, name))
  }

  private async begin(): Promise<void> {
    const { play, savePoint, taskMode, perform: run } = this
    speechStats.reset()
    if (taskMode === 'taskReview') return this.exitLesson(await reviewTask(play, { run, savePoint }))
    if (taskMode === 'taskPosting') await runTaskFlow(play)
    else if (this.startScene > 0) return this.goOnAt(sceneAt(play.items, this.startScene))
    const found = taskMode === 'taskPosting' ? undefined : await this.own(savePoint.find())
    const left = goOnFrom(play, found)
    if (found && left !== undefined) {
      speechStats.goOnFrom(found.speech)
      // The stage shows the child where it was, before it is asked whether to go on.
      await setScene(play, this.round, left)
      this.startIndex = left
      debugLog('TeachGameUI:continueOrReplay')
      return
    }
    if (play.lesson.isStory) await introduceTask(play)
    await this.runScripts()
  }

  private async runScripts(from = 0): Promise<void> {
    const { play, savePoint, perform } = this
    await perform(from)
    const result = await endScript(play, { run: perform, savePoint })
    if (this.words.picked.length) {
      this.hold('question', true)
      await this.words.list()
      this.words.forget()
    }
    this.exitLesson(result)
  }

  /** Plays the current round, from the item at `from`, in the place that belongs to this kind of lesson. */
  private async perform(from = 0): Promise<void> {
    const { stage, play } = this
    const { kind, unit } = play.lesson
    const background = this.round[0]?.type === 'scene' ? undefined : defaultBackground(kind)
    if (background && !from) await stage.setBackground(background)
    play.ui.progressKind = progressKindOf(kind)
    play.ui.pauseVisible = kind !== 'levelTest' && unit?.module !== 'WORD_LEARNING'
    await play.runScriptList(this.round, from)
    // The progress also counts the last item.
    if (kind === 'dialogue') play.ui.setProgress(1, 1)
  }

  /** Plays an item once its files are there: on a slow line, nobody speaks without a voice. */
  private async playWhole(item: ScriptItem): Promise<number | undefined> {
    await this.stage.clock.during(this.files.untilHere(item, this.play.currentSpeakerName || 'moq'))
    return playItem(this.play, item)
  }

  private get round() {
    const { lesson, items, counters } = this.play
    return itemsOfRound(lesson.kind, items, counters.roundIndex)
  }

  private itemBegins(round: ScriptRound): void {
    const { ui, lesson, counters, taskMode } = this.play
    // A round that begins with a line has no scene whose place must come first.
    if (round.items[round.position]?.type !== 'scene') this.open()
    if (taskMode !== 'nul') return
    this.savePoint.saveProgress()
    const { done, total } = progressOf(lesson.kind, round, counters, this.play.items.length)
    ui.setProgress(done, total)
    if (lesson.kind !== 'levelTest') return
    const wrong = wrongShare(counters, total)
    ui.wrongText = `错误率: ${wrong}%`
    if (this.errorTipShown || !warnsOfErrors(wrong)) return
    this.errorTipShown = true
    this.tooHard = true
    this.hold('question', true)
  }

  /** Stops the stage for a reason, or takes the reason back. The play goes on once no reason is left. */
  private hold(reason: Hold, holds: boolean): void {
    const at = this.holds.indexOf(reason)
    if (holds && at < 0) this.holds.push(reason)
    if (!holds && at >= 0) this.holds.splice(at, 1)
    if (this.holds.length) this.stage.pause()
    else this.stage.resume()
  }
}
