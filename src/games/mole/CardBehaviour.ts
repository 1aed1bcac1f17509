import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { Prop } from './props'
import type { Meadow, WhackCard } from './WhackCard'
import { holeSize, moleSize, oneOf, type Point, type WhackHole, yardHeight } from './yard'

const speeds = { walk: 1, run: 3, fly: 50 }
type Way = keyof typeof speeds

/** The edges of the meadow, in the order in which a mole goes to them. */
const edges = ['top', 'right', 'bottom', 'left'] as const
type Edge = (typeof edges)[number]

const meadowTop = 430
const beyond = 500
const stepMs = 1000 / 60
const jumpMs = 500
/** The distance at which a mole's feet touch those of another mole, or a hole. */
const reach = { mole: { x: moleSize.width / 2, y: 24 }, hole: { x: holeSize.width * 0.45, y: 30 } }

/** The way of one mole over the meadow, from one edge to the next, with everything that it runs into. */
export class CardBehaviour {
  private target?: Point
  private edge: Edge = 'top'
  private progress = 0
  private leaves = false
  private seconds: number
  private waiting = 0
  private jump?: { from: Point; to: Point; passed: number }
  private touching: readonly (WhackCard | WhackHole)[] = []
  /** The hole that the mole has come out of: it doesn't fall back into that one. */
  private readonly home?: WhackHole

  static makeBehaviour(mole: WhackCard, { type, duration }: Prop, meadow: Meadow): CardBehaviour | undefined {
    return type === 'walk' || type === 'run' || type === 'fly'
      ? new CardBehaviour(type, mole, duration, meadow)
      : undefined
  }

  private constructor(
    private readonly way: Way,
    private readonly mole: WhackCard,
    duration: number,
    private readonly meadow: Meadow,
  ) {
    this.seconds = duration
    this.home = mole.hole
  }

  /** Sends the mole off. False where it can't go: only a dizzy mole walks, and only one that stands still runs or flies. */
  begin(): boolean {
    const { mole, way } = this
    if (mole.state !== (way === 'walk' ? 'dizziness' : 'idle')) return false
    const go = () => {
      if (mole.journey !== this) return
      this.touching = this.touched()
      mole.setState(way)
      this.head()
    }
    if (mole.hole) mole.climbOut(go)
    else go()
    return true
  }

  update(milliseconds: number): void {
    if (this.jump) {
      this.jumpOn(this.jump, milliseconds)
      return
    }
    // A mole that still climbs out of its hole has no target yet.
    if (!this.target) return
    this.waiting += milliseconds
    while (this.waiting >= stepMs && this.mole.journey === this && this.target && !this.jump) {
      this.waiting -= stepMs
      this.step(stepMs / 1000)
    }
  }

  private step(seconds: number): void {
    this.seconds -= seconds
    if (this.seconds <= 0 && !this.leaves) {
      if (this.way === 'fly') {
        this.land()
        return
      }
      this.head({ away: true })
    }
    const { mole, target } = this
    if (!target) return
    const { x, y } = mole.at
    const distance = Math.hypot(target.x - x, target.y - y)
    this.progress = Math.min(1, this.progress + (speeds[this.way] * seconds) / Math.max(distance, 0.01))
    mole.at = { x: x + (target.x - x) * this.progress, y: y + (target.y - y) * this.progress }
    this.bump()
    if (this.progress < 1 || mole.journey !== this) return
    // A mole that leaves dies, so that its words come back with another one.
    if (this.leaves) mole.setState('die')
    else this.head()
  }

  private head({ away = false } = {}): void {
    const { meadow } = this
    const edge = oneOf(edges.filter(other => other !== this.edge && !(away && other === 'top'))) ?? 'left'
    const width = meadow.yard.width - moleSize.width
    const height = yardHeight - meadowTop
    const along = clock.random()
    const off = away ? beyond : 0
    const across = { x: moleSize.width / 2 + along * width, y: meadowTop + along * height }
    const targets: Record<Edge, Point> = {
      top: { x: across.x, y: meadowTop },
      right: { x: moleSize.width / 2 + width + off, y: across.y },
      bottom: { x: across.x, y: yardHeight + off },
      left: { x: moleSize.width / 2 - off, y: across.y },
    }
    this.target = targets[edge]
    debugLog(`getNewTarget ::: ${this.target.x} ${this.mole.at.x}`)
    this.edge = edge
    this.leaves = away
    this.progress = 0
  }

  private touched(): (WhackCard | WhackHole)[] {
    const { mole, meadow } = this
    const near = (other: Point, { x, y }: Point) =>
      Math.abs(other.x - mole.at.x) < x && Math.abs(other.y - mole.at.y) < y
    return [
      ...meadow.moles.filter(other => other !== mole && other.alive && !other.hole && near(other.at, reach.mole)),
      ...meadow.yard.holes.filter(hole => hole !== this.home && near(hole, reach.hole)),
    ]
  }

  private bump(): void {
    const before = this.touching
    this.touching = this.touched()
    for (const other of this.touching) {
      if (this.mole.journey !== this) return
      if (!before.includes(other)) this.onCollisionStart(other)
    }
  }

  private onCollisionStart(other: WhackCard | WhackHole): void {
    const { mole, meadow, way, target } = this
    const isHole = 'row' in other
    const somebody = isHole ? other.mole : other
    if (way === 'fly') {
      if (somebody) meadow.flownInto(somebody)
    } else if (way === 'run') {
      if (!somebody && isHole) {
        mole.applyConfig(meadow.stateConfig('handStand'), other)
        return
      }
      for (const one of [mole, somebody]) {
        if (!one?.alive) continue
        one.applyConfig(meadow.stateConfig('dizziness'))
        meadow.bumped(one)
      }
    } else if (isHole && target) {
      debugLog('跳过洞口：：：')
      const { x, y } = mole.at
      const far = holeSize.width / Math.max(1, Math.hypot(target.x - x, target.y - y))
      this.jump = { from: mole.at, to: { x: x + (target.x - x) * far, y: y + (target.y - y) * far }, passed: 0 }
      mole.setState('jump')
    }
  }

  private jumpOn(jump: NonNullable<CardBehaviour['jump']>, milliseconds: number): void {
    jump.passed = Math.min(jumpMs, jump.passed + milliseconds)
    const { from, to, passed } = jump
    const part = passed / jumpMs
    this.mole.at = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }
    if (passed < jumpMs) return
    this.jump = undefined
    this.touching = this.touched()
    this.mole.setState('walk')
  }

  /** Ends a flight in a free hole, or on somebody's head. */
  private land(): void {
    const { mole, meadow } = this
    mole.journey = undefined
    mole.setState('idle')
    for (const other of this.touched()) {
      const somebody = 'row' in other ? other.mole : other
      if (somebody) for (const one of [mole, somebody]) one.applyConfig(meadow.stateConfig('dizziness'))
      else if ('row' in other) mole.moveInto(other)
      return
    }
  }
}
