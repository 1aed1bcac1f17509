import { Container } from 'pixi.js'
import type { World } from 'planck'
import type { StageClock } from '@/media/animation/stage'
import { designHeight } from '../stage/stageSize'
import { FloatingBubble, type FloatingOptions } from './FloatingBubble'

/** The world is this wide, whatever the screen. */
const worldWidth = 10
const gravity = 9.8
const step = 1 / 60

type Engine = typeof import('planck')

/**
 * Answers that stand in the air until they are let go: then they float up, push each other aside and burst. The engine
 * for it is fetched when the first such world opens.
 */
export class FloatingWorld extends Container {
  readonly bubbles: FloatingBubble[] = []
  private readonly world: World
  private readonly endFrames: () => void
  private waiting = 0

  static async open(clock: StageClock, stageWidth: number): Promise<FloatingWorld> {
    return new FloatingWorld(await import('planck'), clock, stageWidth)
  }

  private constructor(
    private readonly engine: Engine,
    private readonly clock: StageClock,
    private readonly stageWidth: number,
  ) {
    super()
    this.world = new engine.World({ gravity: { x: 0, y: gravity } })
    this.endFrames = clock.everyFrame(milliseconds => this.advance(milliseconds / 1000))
  }

  /** Design pixels for one unit of the world. */
  get zoom(): number {
    return this.stageWidth / worldWidth
  }

  /** A bubble stands still until it is let go. */
  add(options: FloatingOptions): FloatingBubble {
    const { engine, world, clock, stageWidth, zoom } = this
    const bubble = new FloatingBubble({ ...options, engine, world, clock, stageWidth, zoom })
    bubble.once('destroyed', () => this.bubbles.splice(this.bubbles.indexOf(bubble), 1))
    this.bubbles.push(bubble)
    return this.addChild(bubble)
  }

  letGo(): void {
    for (const bubble of this.bubbles) bubble.letGo()
  }

  override destroy(): void {
    if (this.destroyed) return
    this.endFrames()
    super.destroy({ children: true })
  }

  private advance(seconds: number): void {
    this.waiting += seconds
    for (; this.waiting >= step; this.waiting -= step) {
      for (const bubble of this.bubbles) bubble.limitMotion()
      this.world.step(step)
    }
    for (const bubble of [...this.bubbles]) bubble.follow(designHeight)
  }
}
