import { Graphics, Sprite } from 'pixi.js'
import { SkeletonCharacter, type SkeletonSprite, type StageClock, type Worn } from '@/media/animation/stage'
import { nextFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'
import { textureOf } from './textureOf'
import { hatHeight, stood, umbrellaHeight, type WearingPlace, wearingPlaces } from './wearing'

/** The distance at which a figure is out of sight, in its own units: a mirrored one is off on the other side. */
const offStage = -2000
const slideMs = 250
/**
 * How long a role stands still before it moves by itself; on the other side a little longer, so that they don't all
 * move at once.
 */
const restMs = { least: 3000, perSlot: 1300 }

export interface Point {
  x: number
  y: number
}

/** One role of a lesson: it comes and goes, turns, acts and speaks. Its place is where its feet stand. */
export class LessonCharacter extends SkeletonCharacter {
  onStage = false
  /** The role's place: 0 on the left, 1 on the right; -1 off stage. */
  slot = -1
  /** The role's mood: its way of speaking, and of standing there. */
  actionState = 'normal'
  private readonly shadow = new Graphics().ellipse(0, 0, 150, 22).fill({ color: '#5B2B19', alpha: 0.22 })
  private moves = 0
  /** The action that was asked for last; `actionCount` counts all of them. */
  private currentAction = ''
  private actionCount = 0
  private reacts = false
  private restedMs = 0
  private habit = 0
  private readonly worn = new Map<WearingPlace, Worn[]>()
  /** The thing that the role stands on. */
  private under: Sprite | undefined

  constructor(
    name: string,
    sprite: SkeletonSprite,
    private readonly clock: StageClock,
  ) {
    super(name, sprite)
    this.addChildAt(this.shadow, 0)
    this.leaveStage()
  }

  setSlot(point: Point, slot: number, middle: number): void {
    this.slot = slot
    this.position.set(point.x, point.y)
    this.faceTowards(point.x < middle ? 1 : -1)
  }

  /** Turns the role: 1 looks to the right, -1 to the left. */
  faceTowards(direction: number): void {
    const { scale } = this.sprite
    scale.x = Math.abs(scale.x) * (direction >= 1 ? 1 : -1)
  }

  get facingSign(): 1 | -1 {
    return this.sprite.scale.x < 0 ? -1 : 1
  }

  /** Draws the role once out of sight, so that its pictures are on the graphics chip before it comes in. */
  async rehearse(): Promise<void> {
    this.visible = true
    await nextFrame()
    await nextFrame()
    if (!this.destroyed) this.visible = this.onStage
  }

  /** Slides in from its own side, or stands there at once. */
  async enterStage(animate = true): Promise<void> {
    debugLog(`角色上台 ::: ${this.roleName}`)
    this.onStage = true
    this.visible = true
    const move = ++this.moves
    await this.clock.tween(animate ? slideMs : 0, done => {
      if (move === this.moves) this.moveTo(offStage * (1 - done))
    })
  }

  leaveStage(): void {
    debugLog(`角色下台 ::: ${this.roleName}`)
    this.moves++
    this.onStage = false
    this.visible = false
    this.slot = -1
    this.moveTo(offStage)
  }

  /** Sets the mood; an empty name means "normal". */
  setActionState(name: string): void {
    const rests = this.currentAction === this.usual
    this.actionState = name || 'normal'
    if (rests && this.currentAction !== this.usual) void this.playAction(this.usual, true)
  }

  /** The action that the role repeats while nothing happens. */
  private get usual(): string {
    const own = `stand_${this.actionState}`
    const hasOwn = this.actionState !== 'normal' && this.sprite.hasAnimation(`${this.skin}/${own}`)
    return hasOwn ? own : 'stand'
  }

  override playAction(action: string, loop = false): Promise<void> {
    this.currentAction = action
    this.actionCount++
    this.reacts = false
    this.restedMs = 0
    return super.playAction(action, loop)
  }

  /** Opens the role's mouth, and lets it speak until it does something else. */
  speak(): Promise<void> {
    return this.playInTurn(`${this.speaking}1_1`, `${this.speaking}1_2`)
  }

  /**
   * Puts a thing on the role, in place of what it has there. Gives a function that sets the thing's size, from 0 to 1;
   * where everybody sees it, it begins at 0.
   */
  wear(on: WearingPlace, picture?: ImageBitmap): (part: number) => void {
    if (on === 'feet') return this.standOn(picture)
    const sizes = wearingPlaces[on].map(({ size }) => size)
    const things = picture ? wearingPlaces[on].map(place => ({ ...place, picture })) : []
    const grow = (part: number) => {
      for (const [index, thing] of things.entries()) thing.size = (sizes[index] ?? 0) * part
    }
    if (this.onStage) grow(0)
    this.worn.set(on, things)
    this.sprite.wear([...this.worn.values()].flat())
    return grow
  }

  private standOn(picture?: ImageBitmap): (part: number) => void {
    this.under?.destroy({ texture: true, textureSource: true })
    this.under = undefined
    this.sprite.y = 0
    if (!picture) return () => {}
    const thing = new Sprite({ texture: textureOf(picture), anchor: { x: 0.5, y: 1 - stood.edge }, x: this.sprite.x })
    this.under = this.addChildAt(thing, 1)
    const size = stood.size * Math.abs(this.sprite.scale.y)
    const grow = (part: number) => {
      // The size springs, and may be below 0 for a moment.
      thing.scale.set((size * part) / thing.texture.width)
      this.sprite.y = -size * stood.below * part
    }
    grow(this.onStage ? 0 : 1)
    return grow
  }

  /** Closes the role's mouth and lets it rest. A role that reacts already has closed it. */
  async endSpeaking(usual = this.usual): Promise<void> {
    if (!this.reacts) await this.playInTurn(`${this.speaking}1_3`, usual)
  }

  /** Shows a reaction, and then rests, unless the role is asked to do something else meanwhile. */
  react(action: string): Promise<void> {
    // A reaction wakes a role that was falling asleep.
    if (this.actionState === 'sleepy') this.actionState = 'normal'
    const reaction = this.playInTurn(action, this.usual)
    this.reacts = true
    return reaction
  }

  /** A role that has stood still for some seconds does one of these habits, in turn. */
  passTime(milliseconds: number, habits: readonly string[]): void {
    if (this.currentAction !== 'stand') return
    this.restedMs += milliseconds
    if (this.restedMs < restMs.least + restMs.perSlot * this.slot) return
    const habit = habits[this.habit % habits.length] ?? 'stand'
    this.habit++
    void this.react(habit)
  }

  get speaks(): boolean {
    return /^speak.*_[12]$/.test(this.currentAction)
  }

  /** The height of the figure on the stage, from the feet up. */
  get standingHeight(): number {
    return this.sprite.box.height * Math.abs(this.sprite.scale.y)
  }

  /** The height of the role's feet on the stage: above the role's place where it stands on a thing. */
  get feet(): number {
    return this.y + this.sprite.y
  }

  /** The upper edge of the role, with its hat or umbrella. */
  get top(): number {
    const hat = this.worn.get('head')?.length ? hatHeight : 0
    const above = this.actionState === 'flying' ? umbrellaHeight : hat
    return this.feet - this.standingHeight - above * Math.abs(this.sprite.scale.y)
  }

  /** The width of the figure, with its tail and its whiskers. */
  get standingWidth(): number {
    return this.sprite.box.width * Math.abs(this.sprite.scale.x)
  }

  private get speaking(): string {
    const own = `speak_${this.actionState}`
    return this.sprite.hasAnimation(`${this.skin}/${own}1_1`) ? own : 'speak'
  }

  /** Plays one action, and then another on and on, unless something else was asked for meanwhile. */
  private async playInTurn(first: string, then: string): Promise<void> {
    const played = this.playAction(first)
    const { actionCount } = this
    await played
    if (actionCount === this.actionCount) void this.playAction(then, true)
  }

  private moveTo(x: number): void {
    const place = x * this.sprite.scale.x
    this.sprite.x = place
    this.shadow.x = place
    if (this.under) this.under.x = place
  }
}
