import { ScreenState } from '@/core/screens/ScreenState'
import { FloatingWorld } from '../floating/FloatingWorld'
import { LessonStage } from '../stage/LessonStage'
import { designHeight } from '../stage/stageSize'

const lines = [
  'Hi!',
  'Can I have three apples, please?',
  'I can see three little ducks. Can you see them too?',
  'We paddled back against the current and finished last, with six people on three doors. Everybody cheered for us.',
]

/** A test page on which every tap drops a bubble; the bubbles before it float away. */
export class BubbleTestPage extends ScreenState {
  readonly stage = this.holding(new LessonStage())
  private world?: FloatingWorld
  private taps = 0

  override async start(): Promise<void> {
    await this.stage.clock.wait(0)
    this.world = await this.own(FloatingWorld.open(this.stage.clock, this.stage.width))
    this.stage.items.addChild(this.world)
  }

  /** Drops a bubble at this place, in shares of the stage's width and height. */
  drop(x: number, y: number): void {
    this.world?.letGo()
    const text = lines[this.taps % lines.length] ?? ''
    this.world?.add({ text, index: this.taps, at: { x: x * this.stage.width, y: y * designHeight } })
    this.taps++
  }
}
