import { arms, bones, type Character, legs, order } from './rig'
import type { Point } from './shapes'

/** How a bone leaves its resting place: in degrees clockwise, units of the rig, and factors. */
interface Turn {
  angle?: number
  x?: number
  y?: number
  scaleX?: number
  scaleY?: number
}

interface Reach {
  /** The bone to touch, and how far beside it. */
  to: string
  x?: number
  y?: number
  /** How much of the way, from 0 to 1. */
  amount?: number
  /** The elbow's side: 1 as at rest, -1 the other one, 0 towards the viewer. */
  bend?: number
}

export interface Pose {
  bones?: Record<string, Turn>
  /** Hands that go to another bone, whatever the character's proportions. */
  reach?: Record<string, Reach>
  /** Which drawing a slot shows, such as `{ eyes: 'closed', mouth: 'open' }`. */
  parts?: Record<string, string | undefined>
}

/** As in SVG. */
export type Matrix = [a: number, b: number, c: number, d: number, e: number, f: number]

export const join = ([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
]

const carry = ([a, b, c, d, e, f]: Matrix, [x, y]: Point): Point => [a * x + c * y + e, b * x + d * y + f]

function turned([px, py]: Point, { angle = 0, x = 0, y = 0, scaleX = 1, scaleY = 1 }: Turn): Matrix {
  const cos = Math.cos((angle * Math.PI) / 180)
  const sin = Math.sin((angle * Math.PI) / 180)
  const a = cos * scaleX
  const b = sin * scaleX
  const c = -sin * scaleY
  const d = cos * scaleY
  return [a, b, c, d, px + x - a * px - c * py, py + y - b * px - d * py]
}

/** Lays a limb that rests between two points between two others; it grows only lengthwise. */
function stretched(from: Point, to: Point, newFrom: Point, newTo: Point): Matrix {
  const dx = to[0] - from[0]
  const dy = to[1] - from[1]
  const ex = newTo[0] - newFrom[0]
  const ey = newTo[1] - newFrom[1]
  const square = dx * dx + dy * dy
  const across = Math.sqrt(square / (ex * ex + ey * ey || 1))
  const a = (ex * dx + ey * dy * across) / square
  const b = (ey * dx - ex * dy * across) / square
  const c = (ex * dy - ey * dx * across) / square
  const d = (ey * dy + ex * dx * across) / square
  return [a, b, c, d, newFrom[0] - a * from[0] - c * from[1], newFrom[1] - b * from[0] - d * from[1]]
}

/**
 * Where the elbow goes when the hand is at `wrist`. The arm bends to the side given by `bend` and stretches when the way
 * is too long.
 */
function elbowFor(shoulder: Point, wrist: Point, upper: number, lower: number, bend: number): Point {
  const dx = wrist[0] - shoulder[0]
  const dy = wrist[1] - shoulder[1]
  const way = Math.max(Math.hypot(dx, dy), Math.abs(upper - lower) + 1)
  const along = way > upper + lower ? (way * upper) / (upper + lower) : (upper ** 2 - lower ** 2 + way ** 2) / (2 * way)
  const aside = bend * Math.sqrt(Math.max(upper ** 2 - along ** 2, 0))
  return [shoulder[0] + (dx * along - dy * aside) / way, shoulder[1] + (dy * along + dx * aside) / way]
}

/** Where every bone stands in a pose, as matrices from the resting drawing to the posed one. */
export function placeBones(character: Character, pose: Pose): Record<string, Matrix> {
  const placed: Record<string, Matrix> = {}
  const rest = (name: string) => character.pivots?.[name] ?? bones[name]!.pivot
  const now = (name: string) => carry(placed[name]!, rest(name))

  for (const [name, { parent }] of Object.entries(bones)) {
    const turn = pose.bones?.[name] ?? {}
    const own = turned(rest(name), { ...turn, angle: (turn.angle ?? 0) * (character.gain?.[name] ?? 1) })
    placed[name] = parent ? join(placed[parent]!, own) : own
  }

  for (const { leg, foot } of legs) placed[leg] = stretched(rest(leg), rest(foot), now(leg), now(foot))

  for (const { arm, forearm, hand, bend } of arms) {
    const reach = pose.reach?.[hand]
    if (!reach?.amount) continue
    const shoulder = rest(arm)
    const elbow = rest(forearm)
    const wrist = rest(hand)
    const [handX, handY] = now(hand)
    const [goalX, goalY] = now(reach.to)
    const goal: Point = [
      handX + (goalX + (reach.x ?? 0) - handX) * reach.amount,
      handY + (goalY + (reach.y ?? 0) - handY) * reach.amount,
    ]
    const upper = Math.hypot(elbow[0] - shoulder[0], elbow[1] - shoulder[1])
    const lower = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1])
    const newShoulder = now(arm)
    const newElbow = elbowFor(newShoulder, goal, upper, lower, bend * (reach.bend ?? 1))
    const turn =
      Math.atan2(goal[1] - newElbow[1], goal[0] - newElbow[0]) - Math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0])
    placed[arm] = stretched(shoulder, elbow, newShoulder, newElbow)
    placed[forearm] = stretched(elbow, wrist, newElbow, goal)
    const angle = (turn * 180) / Math.PI + (pose.bones?.[hand]?.angle ?? 0)
    placed[hand] = turned(wrist, { angle, x: goal[0] - wrist[0], y: goal[1] - wrist[1] })
  }
  return placed
}

/** The posed character as SVG groups, to be put into any picture. Its feet stand at (500, 1200). */
export function drawPose(character: Character, pose: Pose = {}): string {
  const placed = placeBones(character, pose)
  return order
    .map(({ slot, bone }) => {
      const drawing = drawingOf(character, slot, pose)
      const matrix = placed[bone]!.map(number => Math.round(number * 1e4) / 1e4 + 0).join(' ')
      return matrix === '1 0 0 1 0 0' ? drawing : drawing && `<g transform="matrix(${matrix})">${drawing}</g>`
    })
    .join('')
}

/** What a slot shows in a pose. */
function drawingOf({ parts, rest }: Character, slot: string, pose: Pose): string {
  const part = parts[slot] ?? ''
  if (typeof part === 'string') return part
  return part[pose.parts?.[slot] ?? rest?.[slot] ?? ''] ?? Object.values(part)[0] ?? ''
}
