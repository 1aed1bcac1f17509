import { Container } from 'pixi.js'
import { easeOut, type StageClock } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import type { Head } from './bubbleLayout'
import type { LessonCharacter, Point } from './LessonCharacter'
import type { StageBackground } from './StageBackground'
import { usualWidth } from './stageSize'

const focusMs = 300
/** How much larger a role is drawn that speaks to the child alone, grown-ups too: whoever is taller is cut off further up. */
const nearScale = 1.45
/** On a narrow stage the role is only this much larger: so the hand with which it listens stays in sight. */
const leastScale = 1.3
/** The width of a stage on which it would keep its size; on a wider one it is drawn larger. */
const widthForOne = 1270
/** How far the near role may reach into the stage: the rest is for the child. A little less than `--asks` in "lesson.css". */
const reach = (stageWidth: number) => Math.min(Math.max(stageWidth * 0.29 + 50, 520), 720)
/** The room between the screen's edge and the near role, for the hand with which it listens. */
const handRoom = 110
const leastEdge = 160

interface View extends Point {
  scale: number
}

/** Moves and scales the place and the roles together: shows all of them, or one role near. */
export class StageCamera extends Container {
  private near?: LessonCharacter
  private stageWidth = usualWidth

  constructor(
    private readonly clock: StageClock,
    private readonly background: StageBackground,
    characters: Container,
  ) {
    super({ children: [background, characters, background.beside] })
  }

  /** Whether one role is near. */
  get focusActive(): boolean {
    return this.near !== undefined
  }

  fit(stageWidth: number): void {
    this.stageWidth = stageWidth
    this.background.fit(stageWidth)
    this.look(this.view(), 1)
  }

  /**
   * Brings one role near, to its own side of the stage and with the place behind it out of focus: the rest is for the child
   * and what it answers.
   */
  async focusOnCharacter(role: LessonCharacter): Promise<void> {
    if (this.near === role) return
    this.near = role
    this.background.softened = true
    debugLog(`scale :::: ${this.view().scale}`)
    await this.zoom(focusMs)
  }

  async resetStageView(milliseconds = 0): Promise<void> {
    this.near = undefined
    this.background.softened = false
    await this.zoom(milliseconds)
  }

  /** Where a role's head is seen now. */
  headOf({ x, top, standingHeight }: LessonCharacter): Head {
    const { scale, position } = this
    const middle = position.x + x * scale.x
    const half = (standingHeight * scale.x) / 4
    return { left: middle - half, right: middle + half, top: position.y + top * scale.y }
  }

  /** The view that the camera comes to rest at. */
  private view(): View {
    const { stageWidth, near } = this
    if (!near) return { x: 0, y: 0, scale: 1 }
    const { standingHeight, facingSign, x, feet } = near
    const scale = Math.min(Math.max(stageWidth / widthForOne, leastScale), nearScale)
    const half = (near.standingWidth * scale) / 2
    const edge = Math.max(Math.min(reach(stageWidth) - half, half + handRoom), leastEdge)
    const wantedX = (facingSign === -1 ? stageWidth - edge : edge) - x * scale
    // A bun or a hat still has room below the tip and the bubble.
    const still = Math.max(feet - standingHeight ** 3 / 500_000, 0)
    const { overhang } = this.background
    const most = overhang * scale
    const least = stageWidth - (stageWidth + overhang) * scale
    return { x: Math.min(most, Math.max(wantedX, least)), y: still * (1 - scale), scale }
  }

  private async zoom(milliseconds: number): Promise<void> {
    const from = { x: this.x, y: this.y, scale: this.scale.x }
    await this.clock.tween(milliseconds, done => this.look(from, done), easeOut)
  }

  /** Moves the view a part of the way: the stage may get another width meanwhile. */
  private look(from: View, done: number): void {
    const to = this.view()
    this.scale.set(from.scale + (to.scale - from.scale) * done)
    this.position.set(from.x + (to.x - from.x) * done, from.y + (to.y - from.y) * done)
  }
}
