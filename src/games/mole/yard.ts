import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { Prop } from './props'
import type { WhackCard } from './WhackCard'

export interface Point {
  x: number
  y: number
}

export const yardHeight = 1242
const columns = 3
const rows = 3
/** The area of the holes: below the boards, and beside the props. */
const area = { left: 0.1, width: 0.8, top: 372, rowHeight: 290, middle: 226 }

export const holeSize = { width: 360, height: 104 }
export const moleSize = { width: 230, height: 318 }
/** How long no mole comes up where the child has tapped, in milliseconds, since it may tap again. */
const fingerMs = 1000

/** A hole, which may hold one mole, and the prop that the next one finds there. */
export class WhackHole {
  mole?: WhackCard
  waiting?: Prop
  /** How many more milliseconds no mole comes up here. */
  rests = 0

  constructor(
    private readonly yard: Yard,
    readonly column: number,
    readonly row: number,
  ) {}

  get x(): number {
    return this.yard.width * (area.left + (area.width * (this.column + 0.5)) / columns)
  }

  get y(): number {
    return area.top + area.rowHeight * this.row + area.middle
  }
}

/** A meadow with nine places for holes, in design pixels. */
export class Yard {
  width = 2208
  holes: WhackHole[] = []

  /** Sets the number of holes, at random places. */
  setHoles(count: number, { onNew }: { onNew?: () => void } = {}): void {
    while (this.holes.length > count) this.holes = without(this.holes, oneOf(this.holes))
    while (this.holes.length < count) {
      const place = oneOf(this.freePlaces())
      if (!place) return
      debugLog('创建洞口:::')
      debugLog(`随机位置 ：：：： ${place.join(' ')}`)
      const hole = new WhackHole(this, ...place)
      debugLog(`洞口位置 ：：： ${hole.x} ${hole.y}`)
      this.holes = [...this.holes, hole]
      onNew?.()
    }
  }

  /** A free hole, if possible none under a finger that still taps: it means the mole before. */
  randomVacantHole(): WhackHole | undefined {
    const vacant = this.holes.filter(({ mole }) => !mole)
    debugLog(vacant.length ? `空洞数量：：：${vacant.length}` : '没有可用的空洞:::')
    return oneOf(vacant.filter(({ rests }) => !rests)) ?? oneOf(vacant)
  }

  tapped({ x, y }: Point): void {
    const { width, height } = moleSize
    for (const hole of this.holes)
      if (Math.abs(x - hole.x) < width && y < hole.y + holeSize.height && y > hole.y - height) hole.rests = fingerMs
  }

  pass(milliseconds: number): void {
    for (const hole of this.holes) hole.rests = Math.max(0, hole.rests - milliseconds)
  }

  private freePlaces(): [column: number, row: number][] {
    const free: [column: number, row: number][] = []
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        const isTaken = this.holes.some(hole => hole.column === column && hole.row === row)
        if (!isTaken) free.push([column, row])
      }
    }
    return free
  }
}

export const oneOf = <T>(items: readonly T[]): T | undefined => items[Math.floor(clock.random() * items.length)]

export const without = <T>(items: readonly T[], one: T | undefined): T[] => items.filter(item => item !== one)
