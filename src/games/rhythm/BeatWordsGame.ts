import { notices } from '@/core/notices'
import { popCurrentPage, pushRouteByName } from '@/core/routes/mainRouter'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { AnimatedImagePlayer } from '@/media/animation'
import { StageClock } from '@/media/animation/stage'
import { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { openMicrophone, stopSpeechEvaluation } from '@/media/speech'
import { wait, within } from '@/platform/clock'
import { keepScreenAwake } from '@/platform/display'
import { reportUncaught } from '@/platform/errors'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { appSettings } from '@/platform/settings'
import { vibrateDevice } from '@/platform/vibration'
import type { GameSubject, Round } from '@/words'
import { countDown } from '../countDown'
import { type GameSettlement, settleGame } from '../settleGame'
import { beatMs, isOnBeat, msToNextBeat } from './beat'
import { GuidedRhythmPractice } from './GuidedRhythmPractice'
import type { GameItem } from './gameItems'
import { playGameItem } from './playGameItem'
import { type Praise, RhythmScene } from './RhythmScene'
import { RhythmScore } from './RhythmScore'
import { RoundReports } from './RoundReports'
import { Turn } from './Turn'

type BeatWordsMode = 'normal' | 'rhythm'
type BeatWordState = GameItem['type'] | 'countDown' | 'guide' | 'gameOver'

export interface BeatWordOption {
  /** The choice's number on the screen, from 0, which never changes. */
  index: number
  text: string
  mark?: Praise
  /** How often the choice was hit. */
  hits?: number
}

/** A choice, or the microphone, at the moment in which it was touched. */
export interface ChoiceTouch {
  index: number
  time: number
  at: { x: number; y: number }
}

interface SpeakingTurn {
  listening: boolean
  loudness: number
  /** True where the microphone was touched on the beat. */
  onBeat?: boolean
}

interface GameResult {
  title: string
  settlement: GameSettlement
  left?: { label: string; act(): void }
  right: { label: string; act(): void }
}

interface GameArguments extends GameSubject {
  data: Round
  music: string
  totalTime: number
  /** The textbook unit that the game belongs to, and the game's place on the unit's way. */
  unitId?: number
  moduleIndex?: number
  totalModuleCount?: number
}

const breakAfterMs = 180_000
const restMs = 30_000
/**
 * How long the game waits for its music, and for the server's answer to a report, in milliseconds. Questions that come
 * later are added to the next game.
 */
const timeoutMs = 4000

/** The rhythm game: words are taught, judged and asked to music, and an answer on the beat lights the lanterns. */
export class BeatWordsGame extends ScreenState {
  readonly clock = this.holding(new StageClock())
  readonly audio = this.holding(new GameAudioPlayer(this.clock))
  readonly scene = this.holding(new RhythmScene(this.clock))
  /** The stars that fly over the whole stage for a perfect hit. */
  readonly burst = this.holding(new AnimatedImagePlayer('assets/x/images/eff-1.webp', { paused: true }))
  readonly score = new RhythmScore()
  phase: BeatWordState = 'guide'
  mode: BeatWordsMode = 'normal'
  choosingMode = false
  /** The mode that the child has just chosen. */
  pickedMode?: BeatWordsMode
  /** The number of the countdown: 3, 2, 1. */
  count = 0
  /** The drums to hit, or the answers that the child can give about a word. */
  choices: BeatWordOption[] = []
  speaking?: SpeakingTurn
  analysing = false
  asksToLeave = false
  result?: GameResult
  practice?: GuidedRhythmPractice

  private readonly reports: RoundReports
  private turn?: { end(): void }
  private touched?: (touch: ChoiceTouch) => void
  /** Resolves once the music plays, or couldn't be loaded. */
  private music = Promise.resolve()
  private playTimeMs = 0
  private roundMs = 0
  private left = false

  constructor(readonly args: GameArguments) {
    super()
    this.reports = new RoundReports(args, args.data)
  }

  override async start(): Promise<void> {
    this.atRelease('switches', keepScreenAwake())
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    this.atRelease('services', () => this.endUnseen())
    this.listening(watchForeground(inFront => (inFront ? this.resume() : this.sleep())))
    this.listening(this.clock.everyFrame(this.tick))
    this.listening(openMicrophone())
    this.music = this.audio.playBgm(this.args.music, 0)
    const files = this.holding(this.reports.files)
    void untilPagesAreThere().then(() => files.preload(this.reports.items))
    const stored = appSettings.getText('bw-model')
    if (stored) await this.setMode(stored === 'rhythm' ? 'rhythm' : 'normal')
    else this.choosingMode = true
  }

  // The way through the game

  private async play(): Promise<void> {
    const { items } = this.reports
    while (this.phase !== 'gameOver') {
      const item = items[0]
      if (!item) return this.gameEnd('completed')
      debugLog(`next ::: ${item.type} ${item.uuid}`)
      this.phase = item.type
      const done = await this.playTurn(item)
      if (!done) {
        await this.practice?.over
        continue
      }
      items.shift()
      const report = this.reports.requestNextRound()
      // Words that were wrong may come back with the server's answer, so the game waits for it before it ends.
      if (!items.length) await this.clock.during(this.busyWith(within(timeoutMs, report)))
    }
  }

  /** Plays an item. False where it was interrupted: it is then played from its beginning. */
  private playTurn(item: GameItem): Promise<boolean> {
    const turn = new Turn(this.clock)
    return new Promise(resolve => {
      this.turn = {
        end: () => {
          turn.end()
          this.clearTurn()
          resolve(false)
        },
      }
      playGameItem(this, turn, item, this.reports)
        .catch(error => {
          // The game goes on without an item that can't be played.
          reportUncaught(error)
          this.clearTurn()
        })
        .then(() => resolve(true))
    })
  }

  /** Interrupts the current item with everything that it waits for. */
  interrupt(): void {
    const { turn } = this
    this.turn = undefined
    turn?.end()
  }

  private clearTurn(): void {
    this.audio.stopAll()
    if (this.speaking?.listening) {
      stopSpeechEvaluation()
      this.applyModeVolume(1)
    }
    this.touched = undefined
    this.choices = []
    this.speaking = undefined
    this.analysing = false
  }

  private async countDown(): Promise<void> {
    this.phase = 'countDown'
    // The countdown follows the beat: a slow tablet must have drawn the page and loaded the music first.
    await this.clock.during(untilPagesAreThere())
    if (this.mode === 'rhythm') await this.clock.during(within(timeoutMs, this.music))
    await this.nextBeat()
    await countDown({ audio: this.audio, step: this.nextBeat, show: this.showCount })
  }

  /** Waits for the next beat of the music, which goes on while a slow tablet draws. */
  private nextBeat(): Promise<void> {
    const next = this.msToNextBeat(performance.now())
    return this.clock.during(wait(next < beatMs / 2 ? next + beatMs : next))
  }

  private showCount(count: number): void {
    this.count = count
  }

  private readonly tick = (milliseconds: number): void => {
    if (this.phase === 'guide' || this.phase === 'countDown' || this.phase === 'gameOver' || this.practice) return
    this.playTimeMs += milliseconds
    this.roundMs += milliseconds
    const { totalTime } = this.args
    if (totalTime > 0 && this.playTimeMs > totalTime) {
      void this.gameEnd('completed')
      return
    }
    if (this.roundMs > breakAfterMs && this.hasBreaks)
      void this.gameEnd(totalTime > 0 && totalTime - this.playTimeMs < restMs ? 'completed' : 'stage')
  }

  private get hasBreaks(): boolean {
    const { sessionType } = this.args
    return sessionType === 'word_pack_learning' || sessionType === 'review'
  }

  /**
   * The share of the way to the next break that is done, from 0 to 1; undefined where the game ends only with the last
   * word.
   */
  get wayDone(): number | undefined {
    const { totalTime } = this.args
    const toBreak = this.hasBreaks ? this.roundMs / breakAfterMs : 0
    const toEnd = totalTime > 0 ? this.playTimeMs / totalTime : 0
    return this.hasBreaks || totalTime > 0 ? Math.floor(100 * Math.max(toBreak, toEnd)) / 100 : undefined
  }

  // The beat

  msToNextBeat(time: number, interval = beatMs): number {
    const delay = appSettings.getNumber('bw-delay') ?? 0
    return msToNextBeat(this.audio.bgmHeardAt(time) * 1000 - delay, interval)
  }

  isOnBeat(time: number): boolean {
    return this.mode === 'rhythm' && isOnBeat(this.msToNextBeat(time), this.score.rhythmLevel)
  }

  /** Sets the volume of the music. It always plays, as the game's clock, but is heard in the rhythm mode alone. */
  applyModeVolume(part: number): void {
    const full = Math.min(1, AppState.instance.globalVolume * 2)
    this.audio.bgmVolume = this.mode === 'rhythm' ? part * full : 0
  }

  // What the child does

  /** Shows the choices, and gives the child's first touch. */
  waitForTouch(choices?: BeatWordOption[]): Promise<ChoiceTouch> {
    if (choices) this.choices = choices
    return new Promise(resolve => {
      this.touched = resolve
    })
  }

  touch(touch: ChoiceTouch): void {
    const { touched } = this
    if (!touched) return
    this.touched = undefined
    debugLog(`节奏点 ：：： ${Math.round(this.msToNextBeat(touch.time))}`)
    touched(touch)
  }

  /** Shows above a touched choice how well it was hit. */
  praise({ index, at }: ChoiceTouch, how: Praise): void {
    const choice = this.choices.find(each => each.index === index)
    if (choice) {
      choice.mark = how
      choice.hits = (choice.hits ?? 0) + 1
    }
    if (how === 'perfect') {
      vibrateDevice(200)
      void this.burst.replayOnce()
    }
    void this.scene.playFeedback(how, at)
    const sound = how === 'miss' ? 'deng' : how
    this.clock.after(300, () => this.audio.playSfx(`games/sfx/${sound}.mp3`))
  }

  clearChoices(): void {
    this.choices = []
  }

  speak(turn: SpeakingTurn | undefined): void {
    this.speaking = turn
  }

  hear(loudness: number): void {
    if (this.speaking) this.speaking.loudness = loudness
  }

  analyse(analysing: boolean): void {
    this.analysing = analysing
    if (analysing) this.choices = []
  }

  openModes(): void {
    this.pickedMode = undefined
    this.choosingMode = true
  }

  /** Shows the choice for a moment before the game goes on with it. */
  async pickMode(mode: BeatWordsMode): Promise<void> {
    const first = !this.pickedMode
    this.pickedMode = mode
    if (!first) return
    await this.clock.wait(500)
    await this.setMode(this.pickedMode)
  }

  async setMode(mode: BeatWordsMode): Promise<void> {
    this.choosingMode = false
    if (this.analysing) {
      notices.toast('请等待错题解析完成后切换！')
      return
    }
    this.mode = mode
    appSettings.set('bw-model', mode)
    this.applyModeVolume(1)
    if (mode === 'rhythm' && (appSettings.getFlag('first-bw') ?? true)) await this.startGuide()
    if (this.phase !== 'guide') return
    await this.countDown()
    await this.play()
  }

  /** Plays the practice; afterwards the item that was interrupted is asked anew. */
  async startGuide(): Promise<void> {
    if (this.practice) return
    const practice = new GuidedRhythmPractice(this)
    this.practice = practice
    this.interrupt()
    await practice.run()
    this.clearTurn()
    this.practice = undefined
  }

  // Breaks and the end

  pauseGame(): void {
    this.asksToLeave = true
    this.clock.pause()
  }

  resumeGame(): void {
    this.asksToLeave = false
    this.clock.resume()
  }

  override back(): boolean {
    if (this.result) (this.result.left ?? this.result.right).act()
    else if (this.choosingMode) this.leaveModes()
    else if (!this.asksToLeave) this.pauseGame()
    return true
  }

  /** Leaves the choice of modes. Before the first word, there is no game to go on with. */
  private leaveModes(): void {
    if (this.phase === 'guide') void this.gameEnd('user_quit')
    else this.choosingMode = false
  }

  /** Leaves the practice for the game, or the game for its result. */
  quit(): void {
    this.resumeGame()
    if (this.practice) this.practice.quit()
    else void this.gameEnd('user_quit')
  }

  async gameEnd(reason: 'completed' | 'stage' | 'user_quit'): Promise<void> {
    if (this.phase === 'gameOver') return
    this.phase = 'gameOver'
    debugLog('game over')
    this.interrupt()
    this.applyModeVolume(0)
    const completed = reason === 'completed'
    if (!this.score.words) return this.leave(completed)
    void this.reports.requestNextRound({ last: true })
    const { courseId, sessionType, packId, ...step } = this.args
    // A step of a textbook unit can't be done in part: it is begun anew another time.
    if (!completed && step.moduleIndex !== undefined) return this.leave(false)
    const warmedUp = sessionType === 'preview' && completed ? courseId : undefined
    const played = { ...step, ...this.score, courseId: warmedUp, completed }
    const { settlement, heard } = await this.own(settleGame(played, this.signal))
    await this.busyWith(heard())
    const leave = { label: '退出', act: () => this.leave(completed) }
    if (reason === 'stage') {
      const right = { label: '继续', act: this.continueAfterRound }
      this.result = { title: '本轮结束，继续加油!', settlement, left: leave, right }
    } else if (packId) {
      const right = { label: '查看学习记录', act: () => this.showRecord(completed) }
      this.result = { title: '游戏结束', settlement, left: leave, right }
    } else {
      this.result = { title: '游戏结束', settlement, right: leave }
    }
  }

  private continueAfterRound(): void {
    this.result = undefined
    this.applyModeVolume(1)
    this.score.resetRoundCounters()
    this.roundMs = 0
    this.phase = 'guide'
    void this.play()
  }

  private async showRecord(completed: boolean): Promise<void> {
    await pushRouteByName('/record_stage', this.args.packId)
    this.leave(completed)
  }

  /** Saves the result where the page closes in the middle of a game, as with a sign-in that ends elsewhere. */
  private endUnseen(): void {
    this.left = true
    void this.gameEnd('user_quit')
  }

  leave(completed: boolean): void {
    if (this.left) return
    this.left = true
    popCurrentPage(completed)
  }

  /** Called when the app goes to the background: the answers are sent now, since the tablet may end the app there. */
  private sleep(): void {
    this.clock.pause()
    void this.reports.requestNextRound({ now: true })
  }

  private resume(): void {
    if (!this.asksToLeave) this.clock.resume()
  }
}
