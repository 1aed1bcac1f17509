import type { SkillType } from '@/core/enumerations'
import { notices } from '@/core/notices'
import type { StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { SkillCounts } from '../SkillCounts'
import { Asker } from './Asker'
import { DropItem, dropSize } from './DropItem'
import type { GameJson, RoundConfig } from './gameJson'
import { chooseDrop, type Prop } from './props'
import type { QuestionItem } from './questions'
import { type CardState, type Meadow, WhackCard } from './WhackCard'
import { WhackHud } from './WhackHud'
import { moleSize, oneOf, type Point, without, Yard } from './yard'

const fewestHoles = 6
const mostHoles = 9
const fewestMoles = 3
const mostMoles = 6
const points = 10
const breathMs = 300
const lastSeconds = 15

const comingAndGoing: readonly CardState[] = ['dodge', 'respawn', 'spawn']

/** The prop that falls from a mole when another one flies into it, by the mole's state. */
const leftBehind: Partial<Record<CardState, string>> = {
  dizziness: 'explode',
  protect: 'protect',
  freeze: 'freeze',
  lightning: 'lightning',
}

/** The view of a round: its picture and its sound. */
export interface RoundView {
  sound(name: string): void
  say(text: string): void
  /** Resolves when the hammer is ready again. */
  strike(at: Point, hits: boolean): Promise<void>
  /** Resolves when the number has reached its board. */
  fly(what: 'points' | 'combo', amount: number, from: Point): Promise<void>
  boom(at: Point): void
  hasPicture(name: string): boolean
  /** Called when the child's answers have changed. */
  answered(): void
}

interface Answer {
  testPoint: string
  skillType: SkillType
  courseId: number
  correct: number
  wrong: number
}

/**
 * One round of the game: moles come up with pieces of a text, and the child has to hit the one with the piece that is
 * missing.
 */
export class WhackGame implements Meadow {
  readonly yard = new Yard()
  readonly boards = new WhackHud()
  readonly skillCounts = new SkillCounts()
  moles: readonly WhackCard[] = []
  drops: readonly DropItem[] = []
  answers: Answer[] = []
  score = 0
  bestCombo = 0
  words = 0
  private combo = 0
  private level = 0
  private readonly asker: Asker
  /** True once the question can be seen and heard: blows before that don't count. */
  private isAsked = false
  private striking = false
  private over = false
  private elapsed = 0
  private endOfBreath = () => {}
  private endFrames = () => {}

  constructor(
    private readonly game: GameJson,
    private readonly config: RoundConfig,
    private readonly table: readonly Prop[],
    private readonly view: RoundView,
    private readonly clock: StageClock,
    private readonly courseId: number,
    private readonly ended: () => void,
  ) {
    this.asker = new Asker(game, config, () => this.killAll())
    this.boards.seconds = config.time_limit
    this.yard.setHoles(fewestHoles)
  }

  get current(): QuestionItem | undefined {
    return this.asker.current
  }

  start(): void {
    this.endFrames = this.clock.everyFrame(milliseconds => this.update(milliseconds))
    this.nextQuestion()
  }

  /** Ends the round: no blow counts any more. */
  finish(): void {
    if (this.over) return
    this.over = true
    this.endFrames()
    this.endOfBreath()
    this.ended()
  }

  // Blows

  /** Handles a tap: on a prop that lies about, on a mole, or on the grass. */
  onTap(at: Point): void {
    if (this.over) return
    this.yard.tapped(at)
    const drop = this.drops.find(
      ({ state, at: { x, y } }) => state === 'lies' && Math.hypot(x - at.x, y - at.y) < dropSize,
    )
    if (drop) {
      this.pickUp(drop)
      return
    }
    if (this.striking) return
    debugLog(`attack ::: ${at.x}, ${at.y}`)
    this.striking = true
    const mole = this.moleAt(at)
    void this.view.strike(at, mole !== undefined).then(() => {
      this.striking = false
      if (mole) this.land(mole, at)
    })
  }

  /** The mole under the finger; of several, the one in front. Dead moles can't be hit. */
  private moleAt({ x, y }: Point): WhackCard | undefined {
    const { width, height } = moleSize
    return this.moles
      .filter(mole => {
        const { feet, hole } = mole
        const ground = hole ? Math.min(feet.y, hole.y + 40) : feet.y
        return mole.alive && Math.abs(x - feet.x) < width / 2 + 16 && y < ground && y > feet.y - height - 16
      })
      .sort((one, other) => other.feet.y - one.feet.y)[0]
  }

  private land(mole: WhackCard, at: Point): void {
    const { current } = this
    if (this.over || !this.isAsked || !current || !mole.alive) return
    if (mole.state === 'spawn' || mole.state === 'respawn' || mole.state === 'fly') return
    if (!current.fits(mole.piece)) {
      this.wrongHit()
      return
    }
    const step = mole.onHit()
    this.rightHit(mole, Math.trunc(mole.scoreRatio * points), step)
    if (!mole.alive) this.carriedBack(mole, at)
  }

  private rightHit(mole: WhackCard, worth: number, step: number): void {
    this.sound('sfx_hit_correct.mp3')
    // A quick child hits the right mole while another one still comes up: that counts twice.
    const isQuick = this.moles.some(({ state }) => state === 'spawn')
    if (isQuick) debugLog('抢答 :::')
    const won = isQuick ? worth * 2 : worth
    this.score += won
    this.combo += step
    this.bestCombo = Math.max(this.bestCombo, this.combo)
    debugLog(`score ::: ${this.score}  combo ::: ${this.combo}`)
    if (step && this.combo % 3 === 0) this.setHoleLevel(this.level + 1)
    const { x, y } = mole.feet
    const from = { x, y: y - moleSize.height }
    if (won) void this.view.fly('points', won, from).then(() => this.showScore())
    if (step) void this.view.fly('combo', step, from).then(() => this.showCombo())
  }

  /** Called when the mole with the wanted piece is dead: the piece goes back into the text. */
  private carriedBack(mole: WhackCard, at: Point): void {
    const { current } = this
    if (!current) return
    const prop = this.game.game_config.enable_items ? chooseDrop(this.table) : undefined
    if (prop) this.drop(prop, at, mole)
    current.fillIn()
    this.words++
    this.countAnswer(current, true)
    this.nextQuestion()
  }

  private wrongHit(): void {
    const { current } = this
    if (!current) return
    this.countAnswer(current, false)
    this.sound('sfx_hit_wrong.mp3')
    this.combo = 0
    this.showCombo()
    this.killAll()
    this.asker.giveUp()
    this.setHoleLevel(0)
    this.nextQuestion()
  }

  private countAnswer({ entry }: QuestionItem, right: boolean): void {
    const { courseId } = this
    for (const skillType of this.asker.skills) {
      this.skillCounts.countSkill(skillType, right)
      const found = this.answers.find(answer => answer.testPoint === entry.text && answer.skillType === skillType)
      const answer = found ?? { testPoint: entry.text, skillType, courseId, correct: 0, wrong: 0 }
      if (!found) this.answers.push(answer)
      if (right) answer.correct++
      else answer.wrong++
    }
    this.view.answered()
  }

  // Questions

  private nextQuestion(): void {
    if (this.over) return
    if (!this.asker.goOn()) {
      this.finish()
      return
    }
    this.isAsked = false
    this.endOfBreath()
    this.endOfBreath = this.clock.after(breathMs, () => this.ask())
  }

  private ask(): void {
    const { current } = this
    if (!current) return
    this.isAsked = true
    this.sound('sfx_question.mp3')
    this.boards.prompt = this.asker.promptFor(current, name => this.view.hasPicture(name))
    this.spawnCards()
    if (this.boards.prompt.voice) this.playFlashcardSound()
  }

  /** Lets moles come up until there are as many as the level asks for; one of them has what is wanted. */
  private spawnCards(): void {
    if (!this.current || !this.isAsked) return
    const up = this.moles.filter(({ alive }) => alive)
    const missing = Math.min(this.level + fewestMoles, mostMoles) - up.length
    const pieces = this.asker.dealOptions(
      Math.max(0, missing),
      up.map(({ piece }) => piece),
    )
    debugLog(`正确答案 ：：： ${this.current.entry.text}`)
    debugLog(`添加选项 ：：： ${pieces.map(({ text }) => text)}`)
    if (!pieces.length && !up.length) notices.toast('卡片数据为空！')
    for (const piece of pieces) {
      const hole = this.yard.randomVacantHole()
      if (!hole) {
        piece.dealt = false
        continue
      }
      const mole = new WhackCard(piece, this)
      this.moles = [...this.moles, mole]
      mole.comeOutOf(hole)
    }
  }

  /** The flags that tell which boards the game shows. */
  get flags(): GameJson['game_config'] {
    return this.game.game_config
  }

  get showsPictures(): boolean {
    return this.asker.showsPictures
  }

  playFlashcardSound = (): void => {
    if (this.current) this.view.say(this.current.entry.text)
  }

  private killAll(): void {
    for (const mole of this.moles) mole.setState('die')
  }

  private setHoleLevel(level: number): void {
    this.level = level
    this.yard.setHoles(Math.min(level + fewestHoles, mostHoles), { onNew: () => this.sound('sfx_dhole_appear.mp3') })
  }

  // Props

  private drop(prop: Prop, from: Point, { hole }: WhackCard): void {
    this.sound('sfx_item_drop.mp3')
    this.drops = [...this.drops, DropItem.dropNear(prop, from, hole)]
  }

  private pickUp(drop: DropItem): void {
    this.drops = without(this.drops, drop)
    this.boards.hold(drop.prop)
  }

  /** Uses a prop. "fly" makes one mole fly away; all others act on every mole that is up. */
  spend(type: string): void {
    const heldProp = this.boards.props.find(({ prop }) => prop.type === type)
    if (!heldProp || this.over) return
    const up = this.moles.filter(({ alive, hole }) => alive && hole)
    const one = oneOf(up)
    if (type === 'fly' && !one) return
    debugLog(`使用道具 ::: ${heldProp.prop.name}`)
    for (const mole of type === 'fly' && one ? [one] : up) mole.applyConfig(heldProp.prop)
    this.boards.spend(heldProp.prop)
  }

  // What moles ask of the game

  /** One mole ducks at a time, and only where the child is quick: others have to read first. */
  get restless(): boolean {
    return this.level > 0 && !this.moles.some(({ state }) => comingAndGoing.includes(state))
  }

  stateConfig(type: string): Prop | undefined {
    return this.table.find(each => each.type === type)
  }

  sound(name: string): void {
    this.view.sound(name)
  }

  boom(at: Point): void {
    this.view.boom(at)
  }

  bumped(mole: WhackCard): void {
    this.rightHit(mole, mole.collisionScore, 1)
  }

  /**
   * A mole that flies has knocked this one out, for the child: that brings twice the points, and what the mole wore or
   * suffered from falls down.
   */
  flownInto(mole: WhackCard): void {
    if (mole.state === 'spawn' || !mole.alive) return
    this.rightHit(mole, 2 * Math.trunc(mole.scoreRatio * points), 0)
    const type = leftBehind[mole.state]
    const prop = type && this.stateConfig(type)
    if (prop) this.drop(prop, mole.feet, mole)
    if (!this.isAsked || !this.current?.fits(mole.piece)) return
    const at = mole.feet
    mole.setState('die')
    this.carriedBack(mole, at)
  }

  // Time

  private update(milliseconds: number): void {
    this.elapsed += milliseconds
    const seconds = Math.max(0, Math.floor(this.config.time_limit - this.elapsed / 1000))
    if (seconds !== this.boards.seconds) this.showTime(seconds)
    if (seconds < 1) {
      this.finish()
      return
    }
    this.yard.pass(milliseconds)
    for (const mole of this.moles) mole.update(milliseconds)
    for (const drop of this.drops) drop.update(milliseconds)
    if (this.drops.some(({ state }) => state === 'gone'))
      this.drops = this.drops.filter(({ state }) => state !== 'gone')
    const left = this.moles.filter(({ gone }) => gone)
    if (!left.length) return
    this.moles = this.moles.filter(({ gone }) => !gone)
    for (const { piece } of left) piece.dealt = false
    this.spawnCards()
  }

  private showTime(seconds: number): void {
    if (seconds === lastSeconds - 1) this.sound('sfx_final_countdown.mp3')
    this.boards.seconds = seconds
  }

  private showScore(): void {
    if (this.score > this.boards.points) this.sound('sfx_score_popup.mp3')
    this.boards.points = this.score
  }

  private showCombo(): void {
    if (this.combo > this.boards.combo) this.sound('sfx_combo_reward.mp3')
    this.boards.combo = this.combo
  }
}
