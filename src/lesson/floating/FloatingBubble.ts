import { Container } from 'pixi.js'
import type { Body, World } from 'planck'
import type { StageClock } from '@/media/animation/stage'
import { debugLog, print } from '@/platform/log'
import { BubbleText } from '../stage/BubbleText'
import { bubbleBody, bubbleColours } from '../stage/bubbleBody'
import { layOutBubble } from '../stage/bubbleLayout'
import type { Point } from '../stage/LessonCharacter'
import { limitMotion } from './limitMotion'

/** The force upwards, six times that of gravity. */
const lift = 58.8
/** A bubble bursts above this part of the screen's height. */
const burstsAt = 0.6
const burstMs = 200

export interface FloatingOptions {
  text: string
  /** The place of the answer among the others. */
  index: number
  /** The middle of the bubble's lower edge, in design pixels. */
  at: Point
  onTap?: (index: number) => void
  onLeave?: (bubble: FloatingBubble) => void
}

interface Surroundings {
  engine: typeof import('planck')
  world: World
  clock: StageClock
  stageWidth: number
  zoom: number
}

/** A bubble with one answer. */
export class FloatingBubble extends Container {
  tapEnabled = true
  private readonly body: Body
  private readonly options: FloatingOptions & Surroundings
  private bursting = false

  constructor(options: FloatingOptions & Surroundings) {
    super()
    this.options = options
    const { text, at, engine, world, stageWidth, zoom } = options
    const layout = layOutBubble({ text }, { head: at }, stageWidth)
    const { x, y, width, height } = layout
    const letters = new BubbleText(layout)
    letters.show([{ until: text.length, colour: bubbleColours.toCome }])
    this.addChild(bubbleBody(layout), letters)
    this.pivot.set(x + width / 2, y + height / 2)

    const top = at.y - height
    if (top < 0) print(`超出屏幕 ${-top}`)
    const middle = { x: at.x / zoom, y: (Math.max(top, 0) + height / 2) / zoom }
    this.body = world.createBody({
      type: 'dynamic',
      position: middle,
      active: false,
      allowSleep: false,
      linearDamping: 0.6,
      angularDamping: 100,
    })
    const shape = new engine.Box(width / zoom / 2, height / zoom / 2)
    this.body.createFixture({ shape, density: 0.8, friction: 0.3, restitution: 0.1 })
    this.eventMode = 'static'
    this.on('pointertap', () => this.tapped())
    this.place()
  }

  tapped(): void {
    const { text, index, onTap } = this.options
    debugLog(`气泡被点击 ::: ${text}  ${index}`)
    if (this.tapEnabled && !this.bursting) onTap?.(index)
  }

  /** Lets the bubble float, and make way for others. */
  letGo(): void {
    this.body.setActive(true)
  }

  /** Called before every step of the world. */
  limitMotion(): void {
    const { body } = this
    if (!body.isActive()) return
    const { x, y } = body.getLinearVelocity()
    const limited = limitMotion({ x, y, angle: body.getAngle(), spin: body.getAngularVelocity() })
    body.setLinearVelocity(limited)
    body.setAngle(limited.angle)
    body.setAngularVelocity(limited.spin)
    body.applyForceToCenter({ x: 0, y: -lift * body.getMass() })
  }

  /**
   * Draws the bubble where the world has moved it, until it is high enough or gone to the side. One that is pushed down
   * rests there.
   */
  follow(stageHeight: number): void {
    if (!this.body.isActive() || this.bursting) return
    this.place()
    const { x, y, width, height } = this
    const lowest = stageHeight - height / 2
    if (y > lowest) {
      this.body.setTransform({ x: x / this.options.zoom, y: lowest / this.options.zoom }, this.rotation)
      this.body.setActive(false)
      this.place()
    } else if (y < burstsAt * stageHeight || x + width / 2 < 0 || x - width / 2 > this.options.stageWidth) {
      void this.burst()
    }
  }

  override destroy(): void {
    if (this.destroyed) return
    this.options.world.destroyBody(this.body)
    super.destroy({ children: true })
  }

  private async burst(): Promise<void> {
    this.bursting = true
    const grow = (done: number) => {
      if (this.destroyed) return
      this.scale.set(1 + done * 0.3)
      this.alpha = 1 - done
    }
    await this.options.clock.tween(burstMs, grow)
    if (this.destroyed) return
    this.options.onLeave?.(this)
    this.destroy()
  }

  private place(): void {
    const { x, y } = this.body.getPosition()
    this.position.set(x * this.options.zoom, y * this.options.zoom)
    this.rotation = this.body.getAngle()
  }
}
