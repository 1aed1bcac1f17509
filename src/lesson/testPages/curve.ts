import type { Point } from '../stage/LessonCharacter'

/** The rope: its two ends, and the point that the finger pulls it towards. */
export interface Curve {
  start: Point
  end: Point
  pull: Point
}

/** The point of the rope at this share of its length, from 0 to 1. */
function pointOn({ start, end, pull }: Curve, part: number): Point {
  const rest = 1 - part
  const along = (from: number, by: number, to: number) =>
    from * rest ** 2 * (1 + 2 * part) + by * 3 * part ** 2 * rest + to * part ** 3
  return { x: along(start.x, pull.x, end.x), y: along(start.y, pull.y, end.y) }
}

/** The point where the rope hangs lowest: at one of its ends, or between them. */
export function findLowestPoint(curve: Curve): Point {
  const { start, end, pull } = curve
  const slope = 2 * start.y + end.y - 3 * pull.y
  const turn = (2 * (start.y - pull.y)) / slope
  const parts = Math.abs(slope) > 1e-6 && turn >= 0 && turn <= 1 ? [0, 1, turn] : [0, 1]
  return parts.map(part => pointOn(curve, part)).reduce((lowest, point) => (point.y > lowest.y ? point : lowest))
}

/** How far the rope is pulled away from the straight line between its ends; below 0 where it is pulled upwards. */
export function measureBend({ start, end, pull }: Curve): number {
  const across = end.x - start.x
  const down = end.y - start.y
  const middle = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 }
  return ((pull.y - middle.y) * across - (pull.x - middle.x) * down) / Math.hypot(across, down)
}
