import { Graphics } from 'pixi.js'
import { SkeletonCharacter, type SkeletonSprite, type StageClock } from '@/media/animation/stage'
import { nextFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'

/** Far enough to be out of sight, in the figure's own units: a mirrored one is off on the other side. */
const offStage = -2000
const slideMs = 250

export interface Point {
  x: number
  y: number
}

/** One role of a lesson: it comes and goes, turns, acts and speaks. Its place is where its feet stand. */
export class LessonCharacter extends SkeletonCharacter {
  onStage = false
  /** 0 on the left, 1 on the right; -1 off stage. */
  slot = -1
  /** How it feels: its way of speaking. */
  actionState = 'normal'
  private readonly shadow = new Graphics().ellipse(0, 0, 150, 22).fill({ color: '#5B2B19', alpha: 0.22 })
  private moves = 0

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

  /** 1 looks to the right, -1 to the left. */
  faceTowards(direction: number): void {
    const { scale } = this.sprite
    scale.x = Math.abs(scale.x) * (direction >= 1 ? 1 : -1)
  }

  get facingSign(): 1 | -1 {
    return this.sprite.scale.x < 0 ? -1 : 1
  }

  /** Drawn once out of sight: what it needs on the graphics chip is there before it comes in. */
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
    await this.clock.tween(animate ? slideMs : 0, done => move === this.moves && this.moveTo(offStage * (1 - done)))
  }

  leaveStage(): void {
    debugLog(`角色下台 ::: ${this.roleName}`)
    this.moves++
    this.onStage = false
    this.visible = false
    this.slot = -1
    this.moveTo(offStage)
  }

  /** An empty name means "normal". */
  setActionState(name: string): void {
    this.actionState = name || 'normal'
  }

  /** Opens its mouth, and goes on speaking until it does something else. */
  async speak(): Promise<void> {
    const speaking = this.speaking
    await this.playAction(`${speaking}1_1`)
    void this.playAction(`${speaking}1_2`, true)
  }

  /** Closes its mouth and goes back to what it usually does. */
  async endSpeaking(usual = 'stand'): Promise<void> {
    await this.playAction(`${this.speaking}1_3`)
    void this.playAction(usual, true)
  }

  /** On the stage, from the feet up. */
  get standingHeight(): number {
    return this.sprite.box.height * Math.abs(this.sprite.scale.y)
  }

  private get speaking(): string {
    const own = `speak_${this.actionState}`
    return this.sprite.hasAnimation(`${this.skin}/${own}1_1`) ? own : 'speak'
  }

  private moveTo(x: number): void {
    this.sprite.x = this.shadow.x = x * this.sprite.scale.x
  }
}
