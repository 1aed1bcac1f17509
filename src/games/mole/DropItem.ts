import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { Prop } from './props'
import { holeSize, type Point, type WhackHole } from './yard'

export const dropSize = 96
const speed = 200
const rise = 50
/** For how many seconds a prop can be picked up. */
const lasts = 3
/** After how many seconds it begins to blink. */
const blinks = 2

/**
 * A prop that a mole has left behind. It falls into a hole, where the next mole finds it, or lies on the grass for a
 * moment.
 */
export class DropItem {
  state: 'falling' | 'lies' | 'gone' = 'falling'
  at: Point
  private lain = 0

  /** Drops a prop where the mole was hit; it falls in an arc to one side. */
  static dropNear(prop: Prop, from: Point, hole?: WhackHole): DropItem {
    const side = clock.random() > 0.5 ? 1 : -1
    const x = from.x + ((clock.random() * holeSize.width) / 2 + 40) * side
    const tip = x + (dropSize / 2) * side
    const sinks = hole !== undefined && Math.abs(tip - hole.x) < holeSize.width / 2
    debugLog(`原始掉落位置 ::: ${x} 掉落方向 :::${side}`)
    debugLog(`掉落位置 :::${tip}`)
    if (hole) debugLog(`洞口区域 ::: ${hole.x - holeSize.width / 2} <-> ${hole.x + holeSize.width / 2}`)
    if (sinks) {
      debugLog('掉进洞中 :::')
      hole.waiting = prop
    }
    return new DropItem(prop, from, { x, y: sinks ? hole.y + 20 : from.y }, sinks)
  }

  private constructor(
    readonly prop: Prop,
    private readonly from: Point,
    private readonly to: Point,
    private readonly sinks: boolean,
  ) {
    this.at = from
  }

  get blinking(): boolean {
    return this.lain > blinks
  }

  update(milliseconds: number): void {
    const seconds = milliseconds / 1000
    if (this.state === 'lies') {
      this.lain += seconds
      if (this.lain > lasts) this.state = 'gone'
    }
    if (this.state !== 'falling') return
    const { from, to } = this
    const way = to.x - from.x
    const done = Math.min(1, Math.abs(this.at.x - from.x) / Math.abs(way) + (speed * seconds) / Math.abs(way))
    this.at = { x: from.x + way * done, y: from.y + (to.y - from.y) * done - rise * 4 * done * (1 - done) }
    if (done === 1) this.state = this.sinks ? 'gone' : 'lies'
  }
}
