import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { CardBehaviour } from './CardBehaviour'
import type { Prop } from './props'
import type { AnswerPiece } from './questions'
import type { Point, WhackHole, Yard } from './yard'

/** The states of a mole; each has its animation, in this order. */
export type CardState =
  | 'spawn'
  | 'respawn'
  | 'idle'
  | 'die'
  | 'dodge'
  | 'hidden'
  | 'protect'
  | 'dizziness'
  | 'fly'
  | 'freeze'
  | 'walk'
  | 'run'
  | 'jump'
  | 'lightning'
  | 'handStand'
  | 'explode'

/** The parts of the game that a mole uses. */
export interface Meadow {
  yard: Yard
  moles: readonly WhackCard[]
  /** True where a mole that has looked out for long may duck, to come up elsewhere. */
  restless: boolean
  /** The prop of this type; undefined where the table of props lacks it. */
  stateConfig(type: string): Prop | undefined
  sound(name: string): void
  boom(at: Point): void
  /** Called when two moles have run into each other, or one into a hole. */
  bumped(mole: WhackCard): void
  /** Called when a flying mole has knocked this one out. */
  flownInto(mole: WhackCard): void
}

/** How far a mole's feet are below the middle of its hole. */
const feetInHole = 60
/** How far it sinks to be out of sight. */
const depth = 300
const riseMs = 300
const sinkMs = 200

interface Glide {
  from: number
  to: number
  ms: number
  passed: number
  then: () => void
}

/** A mole with the piece of a text that it carries, from its coming to its going. */
export class WhackCard {
  state: CardState = 'hidden'
  /** The mole's current animation; the number changes with each start. */
  pose = { name: 'stand2', loops: true, number: 0 }
  hole?: WhackHole
  /** The mole's place on the meadow while it is outside of a hole. */
  at: Point = { x: 0, y: 0 }
  /** The visible share of the mole, from 0 to 1. */
  risen = 0
  upsideDown = false
  /** True once the mole has gone for good. */
  gone = false
  journey?: CardBehaviour
  private wear = ''
  private effect?: Prop
  private seconds = 0
  /** For how many more seconds the mole looks out. */
  private patience = 0
  private blows = 0
  private glide?: Glide

  constructor(
    readonly piece: AnswerPiece,
    private readonly meadow: Meadow,
  ) {}

  get feet(): Point {
    const { hole } = this
    return hole ? { x: hole.x, y: hole.y + feetInHole + (1 - this.risen) * depth } : this.at
  }

  get alive(): boolean {
    return this.state !== 'die'
  }

  get scoreRatio(): number {
    return this.effect?.score_ratio ?? 1
  }

  get collisionScore(): number {
    return this.effect?.collision_score ?? 0
  }

  comeOutOf(hole: WhackHole): void {
    this.moveInto(hole)
    this.risen = 0
    this.setState('spawn')
  }

  /** Applies the effect of a prop to the mole, or the effect of running into something. */
  applyConfig(effect: Prop | undefined, hole?: WhackHole): void {
    if (!effect || !this.alive) return
    this.effect = effect
    this.seconds = effect.duration
    this.journey = undefined
    const journey = CardBehaviour.makeBehaviour(this, effect, this.meadow)
    if (journey) {
      this.journey = journey
      if (!journey.begin()) this.journey = undefined
      return
    }
    this.upsideDown = false
    const state = states.find(name => name === effect.type)
    if (state === 'handStand' && hole) this.moveInto(hole)
    if (state) this.setState(state)
  }

  /** Handles a right blow. Gives the points that it adds to the combo; afterwards the mole may be dead. */
  onHit(): number {
    debugLog('被击中 ：：：')
    switch (this.state) {
      case 'dizziness':
      case 'walk':
      case 'run':
      case 'handStand':
      case 'freeze':
        return 0
      case 'protect':
      case 'lightning':
        this.blows++
        if (this.blows >= (this.effect?.attack ?? 2)) this.setState('die')
        else if (this.state === 'protect') this.play(`behit_${this.wear}${this.blows}`, false)
        return 0
      default:
        this.setState('die')
        return 1
    }
  }

  setState(state: CardState): void {
    if (state === this.state || !this.alive) return
    this.state = state
    const { meadow } = this
    switch (state) {
      case 'spawn':
        meadow.sound('sfx_card_appear.mp3')
        this.slide(1, riseMs, () => {
          if (this.state === 'spawn') this.settle()
        })
        break
      case 'respawn':
        this.slide(0, sinkMs, () => {
          debugLog('移动完成！')
          const hole = meadow.yard.randomVacantHole()
          if (hole) this.moveInto(hole)
          this.setState('spawn')
        })
        break
      case 'idle':
        this.patience = 3 + Math.floor(clock.random() * 4)
        this.play(this.wear ? `stand_${this.wear}` : 'stand2')
        break
      case 'die':
        this.journey = undefined
        this.wear = ''
        this.slide(0, sinkMs, () => this.leave())
        break
      case 'dodge':
        this.slide(0.6, riseMs, () => {
          if (this.state === 'dodge') this.setState('respawn')
        })
        break
      case 'protect':
        this.wear = 'hat'
        this.blows = 0
        this.play('stand_hat')
        break
      case 'dizziness':
        this.play('dizzy')
        break
      case 'fly':
        this.play('shoot_fire')
        break
      case 'freeze':
        meadow.sound('sfx_freeze.wav')
        this.play('stand1')
        break
      case 'walk':
      case 'run':
        this.play(`${state}${1 + Math.floor(clock.random() * 3)}`)
        break
      case 'jump':
        this.play('jump', false)
        break
      case 'lightning':
        this.blows = 0
        meadow.sound('sfx_card_electric_current.mp3')
        this.play('electric_shock')
        break
      case 'handStand':
        this.upsideDown = true
        this.risen = 1
        this.play('stand2')
        break
      case 'explode':
        meadow.sound('sfx_bomb_explode.mp3')
        meadow.boom(this.feet)
        this.applyConfig(meadow.stateConfig('dizziness'))
        break
    }
  }

  update(milliseconds: number): void {
    this.slideOn(milliseconds)
    this.journey?.update(milliseconds)
    if (this.state === 'idle' && this.hole) this.lookOut(milliseconds / 1000)
    if (!this.seconds) return
    this.seconds = Math.max(0, this.seconds - milliseconds / 1000)
    if (!this.seconds) this.wearOff()
  }

  /** Brings the mole out of its hole and onto the meadow. */
  climbOut(then: () => void): void {
    this.slide(1.3, riseMs, () => {
      this.at = this.feet
      this.moveInto(undefined)
      this.risen = 1
      then()
    })
  }

  private lookOut(seconds: number): void {
    this.patience -= seconds
    // A mole that wears something, or is on its way, stays.
    if (this.patience <= 0 && !this.journey && !this.upsideDown && this.risen === 1 && this.meadow.restless)
      this.setState('dodge')
  }

  private wearOff(): void {
    switch (this.state) {
      case 'lightning':
      case 'protect':
      case 'freeze':
        this.wear = ''
        this.setState('idle')
        break
      case 'dizziness':
        if (this.hole) this.setState('idle')
        else this.applyConfig(this.meadow.stateConfig('walk'))
        break
      case 'handStand':
        this.setState('idle')
        this.slide(0, sinkMs, () => {
          this.upsideDown = false
          this.slide(1, sinkMs)
        })
        break
    }
  }

  /** Called when the mole has come up: a prop that lay in its hole now acts on it. */
  private settle(): void {
    this.setState('idle')
    const { hole } = this
    const found = hole?.waiting
    if (!hole || !found) return
    hole.waiting = undefined
    this.applyConfig(found)
  }

  /** Frees the hole before the mole is forgotten. */
  private leave(): void {
    debugLog('移动完成！')
    this.moveInto(undefined)
    this.gone = true
  }

  moveInto(hole: WhackHole | undefined): void {
    if (this.hole?.mole === this) this.hole.mole = undefined
    this.hole = hole
    if (hole) hole.mole = this
  }

  private play(name: string, loops = true): void {
    this.pose = { name, loops, number: this.pose.number + 1 }
  }

  private slide(to: number, ms: number, then: () => void = () => {}): void {
    this.glide = { from: this.risen, to, ms, passed: 0, then }
  }

  private slideOn(milliseconds: number): void {
    const { glide } = this
    if (!glide) return
    glide.passed = Math.min(glide.ms, glide.passed + milliseconds)
    this.risen = glide.from + ((glide.to - glide.from) * glide.passed) / glide.ms
    if (glide.passed < glide.ms) return
    this.glide = undefined
    glide.then()
  }
}

/** The states that a prop can cause; the other ones come by themselves. */
const states = ['respawn', 'dodge', 'protect', 'dizziness', 'freeze', 'lightning', 'handStand', 'explode'] as const
