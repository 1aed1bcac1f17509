import { makeAutoObservable, observableRef } from 'mobx'
import type { TaskPostingType } from '@/core/enumerations'
import type { ScriptItem } from '@/core/script/scriptItems'
import { reportUncaught } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import type { Listening } from '@/ui/microphone/Listening'
import type { WordLwView } from '../dictation/WordLwView'
import type { Lesson } from '../Lesson'
import { LessonOverlays } from '../settlement/LessonOverlays'
import type { LessonCharacter, LessonStage } from '../stage'
import { pairAt } from '../stage/castOfScene'
import type { AssessView } from './AssessView'
import { LessonCounters } from './LessonCounters'
import type { AssessListView, ReadingMode } from './readAloudList/AssessListView'
import type { SelectView } from './SelectView'
import { TeachGameUi } from './TeachGameUi'

/** A list of items that is being played. */
export interface ScriptRound {
  readonly items: readonly ScriptItem[]
  /** The item that plays now. */
  position: number
}

/** Plays one item to its end, and says how many seconds later the next one may begin. */
export type ItemPlayer = (play: Play, item: ScriptItem) => Promise<number | undefined>

/** Seconds between two items, at the least. */
const pauseBetween = 0.5

/**
 * A lesson while it is played: its items one after the other, and what they share. Every wait runs on the stage's clock, so
 * that a pause holds the play wherever it is, and nothing goes on once the lesson is left.
 */
export class Play {
  readonly ui = new TeachGameUi()
  readonly overlays = new LessonOverlays()
  readonly counters: LessonCounters
  /** The items of the whole lesson. */
  items: readonly ScriptItem[] = []
  /** The round of the whole lesson. While questions inside an item are asked, `running` is their own round. */
  currentRound?: ScriptRound
  running?: ScriptRound
  /** The teacher's task before the lesson or her report after it, while that is played: its answers aren't counted. */
  taskMode: TaskPostingType = 'nul'
  /** True once a step of the course is done: the page that opened the lesson is told so, however the lesson is left. */
  exitResultOverride = false
  /** Whether the child also speaks the lines of the other roles. */
  dubbing = false
  /** What the child does with a list of lines to read aloud. */
  readingMode: ReadingMode = 'follow'
  /** Whether the child's own recordings are heard in place of the voices. */
  voiceReplay = false
  /** The role that spoke last, by the name in the script. */
  currentSpeakerName = ''
  /** The role that spoke last in the scene, while another one asks the child from near by. */
  private speakerThere?: string
  /** The kind of a group of questions, while these are asked. */
  currentQuestionTypeId?: number
  sceneCount = 0
  /** True while another page lies over the lesson, which stands still until that page closes. */
  covered = false

  // The views that lie over the stage; undefined while they aren't shown.
  listening?: Listening
  assessView?: AssessView
  selectView?: SelectView
  readAloudList?: AssessListView
  dictation?: WordLwView
  /** The path of the child's checked dictation, a photo with ticks. */
  capturedImagePath?: string

  /** Finds the word or sentence that a question without a "test_point" asks for, from the question's texts. */
  testPointIn: (texts: readonly (string | undefined)[]) => string | undefined = () => undefined

  constructor(
    readonly stage: LessonStage,
    readonly lesson: Lesson,
    private readonly playItem: ItemPlayer,
    /** Called when an item of the lesson itself begins. */
    private readonly onItem: (round: ScriptRound) => void,
    /** Aborts when the page closes. */
    readonly signal: AbortSignal,
  ) {
    this.counters = new LessonCounters(lesson.courseId)
    makeAutoObservable<this, 'playItem' | 'onItem'>(this, {
      stage: false,
      lesson: false,
      playItem: false,
      onItem: false,
      signal: false,
      counters: false,
      items: false,
      currentRound: observableRef,
      running: observableRef,
    })
  }

  /** Plays a list from the item at `start` to its end. */
  async runScriptList(items: readonly ScriptItem[], start = 0): Promise<void> {
    this.currentSpeakerName = start ? pairAt(items, start).lastSpeaker : ''
    this.speakerThere = undefined
    this.currentRound = { items, position: start - 1 }
    await this.runRound(this.currentRound)
  }

  /** Plays the items inside an item, such as what follows an answer. */
  async runNested(items: readonly ScriptItem[]): Promise<void> {
    const around = this.running
    await this.runRound({ items, position: -1 })
    this.running = around
  }

  /** A test asks each thing once, and explains nothing. */
  get isTest(): boolean {
    return this.lesson.kind === 'test' || this.lesson.kind === 'levelTest'
  }

  get nextItemIsQuestion(): boolean {
    const { items, position } = this.running ?? { items: [], position: 0 }
    const next = items[position + 1]?.type
    return next === 'assess' || next === 'select'
  }

  cover(covered: boolean): void {
    this.covered = covered
  }

  recordAnswer(...answer: Parameters<LessonCounters['recordSkillAnswers']>): void {
    if (this.taskMode === 'nul') this.counters.recordSkillAnswers(...answer)
  }

  /** Brings a role near to the child, alone on the stage, in the place of whoever spoke last. */
  async bringNear(name?: string): Promise<LessonCharacter | undefined> {
    const { stage } = this
    stage.bubbles.removeAllItems()
    stage.characters.recordCharacterStates()
    const speaker =
      name || this.currentSpeakerName || stage.characters.loaded.find(role => role.onStage)?.roleName || 'moq'
    this.speakerThere ??= this.currentSpeakerName
    if (stage.characters.comesBack(speaker)) this.speakerThere = speaker
    await stage.characters.putSpeakerOnStage(speaker, this.currentSpeakerName)
    this.currentSpeakerName = speaker.toLowerCase()
    const role = await stage.clock.during(stage.characters.get(speaker))
    if (role) await stage.camera.focusOnCharacter(role)
    return role
  }

  /** Lets the bubbles hang below the tip. */
  makeRoomFor(tip: string): void {
    this.stage.coverTop(tip !== '' || this.ui.progressKind === 'line')
  }

  /** The role that has asked listens to the child. */
  listen(): void {
    void this.stage.characters.find(this.currentSpeakerName)?.react('listen')
  }

  /**
   * The role that has asked is glad with the child, or thinks along. In a test nothing shows whether the answer was
   * right.
   */
  respond(isRight: boolean): void {
    if (!this.isTest) void this.stage.characters.find(this.currentSpeakerName)?.react(isRight ? 'cheer' : 'think')
  }

  /** Lets everybody stand as before, unless the next question keeps the stage near. */
  async stepBack(): Promise<void> {
    const { stage, ui } = this
    stage.bubbles.removeAllItems()
    if (this.nextItemIsQuestion) return
    const { speakerThere = '' } = this
    this.speakerThere = undefined
    const isPlay = this.lesson.kind === 'dialogue' || this.currentQuestionTypeId !== undefined
    if (!isPlay) return stage.characters.clearCharacterStates()
    if (this.taskMode === 'nul') void stage.camera.resetStageView(150)
    stage.characters.restoreCharacterStates()
    // A role that comes in now faces one of the scene, and not the one that asked.
    this.currentSpeakerName = speakerThere
    ui.pauseVisible = this.taskMode === 'nul'
  }

  private async runRound(round: ScriptRound): Promise<void> {
    const { clock } = this.stage
    for (round.position++; round.position < round.items.length; round.position++) {
      await clock.running()
      const item = round.items[round.position]
      if (!item) continue
      this.running = round
      if (round === this.currentRound) this.onItem(round)
      debugLog(`创建模块 ::: ${item.type} ${JSON.stringify(item)}`)
      let delay: number | undefined
      try {
        delay = await this.playItem(this, item)
      } catch (error) {
        // One item that can't be played doesn't end the lesson.
        reportUncaught(error)
      }
      // A thing that somebody puts on belongs to the next line, which follows without a pause.
      if (item.type !== 'wear') await clock.wait(Math.max(delay ?? 0, pauseBetween) * 1000)
    }
  }
}
