interface Point {
  x: number
  y: number
}

/** How many points there are to each side, of which the rubbed ones are counted. */
const fineness = 100
/** How far a finger rubs around its middle. */
export const brushRadius = 30

/** Counts how much of a cover has been rubbed away. */
export class ScratchCoverage {
  private readonly covered: boolean[] = Array(fineness * fineness).fill(true)
  private left = fineness * fineness
  private last?: Point

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** The rubbed part, from 0 to 100. */
  get progress(): number {
    return (1 - this.left / (fineness * fineness)) * 100
  }

  /** Rubs at a point, and on the way from the point before while the finger is down: so a quick finger leaves no gaps. */
  rub(point: Point): void {
    const { last = point } = this
    this.last = point
    const way = Math.hypot(point.x - last.x, point.y - last.y)
    const steps = Math.max(1, Math.ceil(way / (brushRadius / 2)))
    for (let step = 1; step <= steps; step++) {
      const share = step / steps
      this.uncover({ x: last.x + (point.x - last.x) * share, y: last.y + (point.y - last.y) * share })
    }
  }

  lift(): void {
    this.last = undefined
  }

  private uncover({ x, y }: Point): void {
    const column = this.width / fineness
    const row = this.height / fineness
    const from = (middle: number, step: number) => Math.max(0, Math.floor((middle - brushRadius) / step))
    const to = (middle: number, step: number) => Math.min(fineness - 1, Math.ceil((middle + brushRadius) / step))
    for (let i = from(x, column); i <= to(x, column); i++) {
      for (let j = from(y, row); j <= to(y, row); j++) {
        const index = i * fineness + j
        if (!this.covered[index] || Math.round(Math.hypot(i * column - x, j * row - y)) > brushRadius) continue
        this.covered[index] = false
        this.left--
      }
    }
  }
}
