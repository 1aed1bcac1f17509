import { newId } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { formOutbox } from '@/core/net/Outbox'
import { notices } from '@/core/notices'
import { type CourseAssets, cacheCourseAssets, cardPath, cardSoundPath } from '@/core/resources/courseAssets'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { StageClock } from '@/media/animation/stage'
import { GameAudioPlayer } from '@/media/sound/GameAudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { within } from '@/platform/clock'
import { keepScreenAwake } from '@/platform/display'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { countDown } from '../countDown'
import { type GameSettlement, settleGame } from '../settleGame'
import { entriesOf, fetchGameJson, type GameJson, type RoundConfig } from './gameJson'
import { MoleScene } from './MoleScene'
import { loadWhackPropsTable, type Prop } from './props'
import { type RoundView, WhackGame } from './WhackGame'

const announceMs = 2000
/** How long the game waits for its files, in milliseconds: it begins without those that are late. */
const timeoutMs = 8000
/** The most moles on the meadow at once, those included that are leaving. */
const mostFigures = 12

interface RoundResult {
  isLast: boolean
  settlement: GameSettlement
  goOn(): void
}

/** The page with the moles' games at the end of a unit, one round after the other. */
export class MiniGamePage extends ScreenState {
  readonly clock = this.holding(new StageClock())
  readonly audio = this.holding(new GameAudioPlayer(this.clock))
  readonly scene = this.holding(new MoleScene(this.clock))
  phase: 'entry' | 'countDown' | 'play' | 'over' = 'entry'
  /** The kind of the current game; undefined before the first one. */
  gameName?: RoundConfig['game_type']
  count = 0
  asksToLeave = false
  round?: WhackGame
  result?: RoundResult
  private props: Prop[] = []
  /** The name under which the answers of a round are noted until they are sent. */
  private draft = newId()
  private left = false

  constructor(private readonly args: { courseId: number; stuCourseId?: number | null }) {
    super()
  }

  override async start(): Promise<void> {
    this.atRelease('switches', keepScreenAwake())
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    this.atRelease('services', () => this.endUnseen())
    this.listening(watchForeground(inFront => (inFront ? this.resume() : this.clock.pause())))
    const game = (await this.ask(fetchGameJson(this.args.courseId)))?.result
    if (!game) return this.giveUp()
    // The files of a figure can be missing, too.
    await this.play(game).catch(error => {
      this.giveUp()
      throw error
    })
  }

  /** Tells the child that the game can't be played, and closes the page: nothing on its first picture leads away. */
  private giveUp(): void {
    notices.toast('获取游戏数据失败！')
    this.leave()
  }

  private async play(game: GameJson): Promise<void> {
    const { length } = game.game_sequence
    for (const [index, config] of game.game_sequence.entries()) {
      this.reportProgress(index + 1, length + 1)
      this.announce(config)
      await Promise.all([this.clock.during(this.prepare(game, config)), this.clock.wait(announceMs)])
      if (!entriesOf(game, config).length) {
        notices.toast('卡片数据为空！')
        continue
      }
      const round = await this.playRound(game, config)
      await this.showResult(round, index === length - 1)
    }
    this.leave()
  }

  private announce({ game_type }: RoundConfig): void {
    this.phase = 'entry'
    this.gameName = game_type
  }

  private async prepare(game: GameJson, config: RoundConfig): Promise<void> {
    const entries = entriesOf(game, config)
    debugLog(`卡片数据 ::::::::: ${entries.map(({ text }) => text)}`)
    if (!entries.length) {
      debugLog('数据为空！')
      return
    }
    const assets: CourseAssets = new Map(entries.map(({ text }) => [`${text}-mp3`, cardSoundPath(text)]))
    const images = entries.map(({ image }) => image).filter(Boolean)
    const pictures = new Map(images.map(image => [image, cardPath(image)]))
    const first = !this.round
    if (first) this.props = await loadWhackPropsTable()
    const icons = this.props.map(({ icon }) => icon).filter(Boolean)
    const files = Promise.all([cacheCourseAssets(assets), this.scene.loadPictures(pictures)])
    await Promise.all([first && this.scene.prepare(icons, mostFigures), within(timeoutMs, files)])
  }

  private async playRound(game: GameJson, config: RoundConfig): Promise<WhackGame> {
    const { clock, audio, scene } = this
    const view: RoundView = {
      sound: name => void audio.playSfx(`games/sfx/${name}`),
      say: text => void audio.say(cardSoundPath(text)),
      strike: (at, hits) => scene.strike(at, hits),
      fly: (what, amount, from) => scene.fly(what, amount, from),
      boom: at => void scene.boom(at),
      hasPicture: name => scene.hasPicture(name),
      answered: () => void formOutbox.draft(this.draft, this.deedOf(round)),
    }
    let end = () => {}
    const over = new Promise<void>(resolve => {
      end = resolve
    })
    const round = new WhackGame(game, config, this.props, view, clock, this.args.courseId, () => end())
    scene.round = round
    this.enter('countDown', round)
    await countDown({ audio, step: () => clock.wait(800), show: this.showCount })
    this.enter('play', round)
    round.start()
    await over
    return round
  }

  private enter(phase: MiniGamePage['phase'], round: WhackGame): void {
    this.phase = phase
    this.round = round
  }

  private showCount(count: number): void {
    this.count = count
  }

  // The end

  private async showResult(round: WhackGame, isLast: boolean): Promise<void> {
    this.enter('over', round)
    const { settlement, heard } = await this.own(this.settle(round, true))
    await this.busyWith(heard())
    await new Promise<void>(resolve => this.offer({ isLast, settlement }, resolve))
  }

  private offer(result: Omit<RoundResult, 'goOn'>, goOn: () => void): void {
    this.result = {
      ...result,
      goOn: () => {
        this.closeResult()
        goOn()
      },
    }
  }

  private closeResult(): void {
    this.result = undefined
  }

  /** Sends the result of a round. Words that were hit wrong come back in the correction. */
  private settle(round: WhackGame, completed: boolean) {
    const { score, bestCombo, words, skillCounts } = round
    const settlement = settleGame({ points: score, bestCombo, words, skillCounts, completed }, this.signal)
    void formOutbox.keep({ ...this.deedOf(round), draft: this.draft, insists: true })
    this.draft = newId()
    return settlement
  }

  private deedOf({ answers }: WhackGame) {
    const body = { pageNo: 0, answerTOList: answers, courserId: this.args.courseId }
    return { path: '/v1/question/answer', body, json: true }
  }

  private reportProgress(roundIndex: number, rounds: number): void {
    const { courseId, stuCourseId } = this.args
    const progressBar = (roundIndex / rounds) * 50 + 50
    const report = { stuCourseId, courseId, isGame: true, progressBar, progressJson: { roundIndex } }
    void mayFail(formApi.postQuiet('/v1/userCourse/updateProgress', report, { json: true }))
  }

  // Breaks

  askToLeave(): void {
    if (this.result) return
    this.asksToLeave = true
    this.clock.pause()
  }

  stay(): void {
    this.asksToLeave = false
    this.clock.resume()
  }

  /** Ends the game. What the child has hit counts all the same. */
  quit(): void {
    const { round, phase } = this
    if (round?.answers.length && phase === 'play') void this.settle(round, false)
    this.leave()
  }

  /** Saves the result where the page closes in the middle of a game, as with a sign-in that ends elsewhere. */
  private endUnseen(): void {
    if (this.left) return
    this.left = true
    this.quit()
  }

  override back(): boolean {
    if (this.result) this.result.goOn()
    else if (!this.asksToLeave) this.askToLeave()
    return true
  }

  private leave(): void {
    if (this.left) return
    this.left = true
    popCurrentPage()
  }

  private resume(): void {
    if (!this.asksToLeave) this.clock.resume()
  }
}
