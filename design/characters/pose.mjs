import { bones, limbs, order } from './rig.mjs'

/**
 * @typedef {import('./rig.mjs').Character} Character
 * @typedef {{ angle?: number, x?: number, y?: number, scaleX?: number, scaleY?: number }} Turn
 * @typedef {{ to: string, x?: number, y?: number, amount?: number, bend?: number }} Reach a bone to touch, how far beside it, how much of the way (0 to 1),
 *   and the elbow's side: 1 as at rest, -1 the other one, 0 towards the viewer
 * @typedef {{ bones?: Record<string, Turn>, reach?: Record<string, Reach>, parts?: Record<string, string | undefined> }} Pose
 *   bones: how each bone leaves its resting place (degrees clockwise, rig units, factors)
 *   reach: hands that go to another bone, whatever the character's proportions
 *   parts: which drawing a slot shows, such as { eyes: 'closed', mouth: 'open' }
 * @typedef {[number, number]} Point
 * @typedef {[number, number, number, number, number, number]} Matrix as in SVG
 */

/** @param {Matrix} a @param {Matrix} b @returns {Matrix} */
export const join = ([a, b, c, d, e, f], [g, h, i, j, k, l]) => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
]

/** @param {Matrix} matrix @param {Point} point @returns {Point} */
const carry = ([a, b, c, d, e, f], [x, y]) => [a * x + c * y + e, b * x + d * y + f]

/** @param {Point} pivot @param {Turn} turn @returns {Matrix} */
function turned([px, py], { angle = 0, x = 0, y = 0, scaleX = 1, scaleY = 1 }) {
  const cos = Math.cos((angle * Math.PI) / 180)
  const sin = Math.sin((angle * Math.PI) / 180)
  const [a, b, c, d] = [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY]
  return [a, b, c, d, px + x - a * px - c * py, py + y - b * px - d * py]
}

/** Lays a limb that rests between two points between two others; it grows only lengthwise. @param {Point} from @param {Point} to @param {Point} newFrom @param {Point} newTo @returns {Matrix} */
function stretched(from, to, newFrom, newTo) {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]]
  const [ex, ey] = [newTo[0] - newFrom[0], newTo[1] - newFrom[1]]
  const square = dx * dx + dy * dy
  const across = Math.sqrt(square / (ex * ex + ey * ey || 1))
  const a = (ex * dx + ey * dy * across) / square
  const b = (ey * dx - ex * dy * across) / square
  const c = (ex * dy - ey * dx * across) / square
  const d = (ey * dy + ex * dx * across) / square
  return [a, b, c, d, newFrom[0] - a * from[0] - c * from[1], newFrom[1] - b * from[0] - d * from[1]]
}

/** Where the elbow goes when the hand is at `wrist`. The arm bends to the side given by `bend` and stretches when the way is too long. @param {Point} shoulder @param {Point} wrist @param {number} upper @param {number} lower @param {number} bend @returns {Point} */
function elbowFor(shoulder, wrist, upper, lower, bend) {
  const [dx, dy] = [wrist[0] - shoulder[0], wrist[1] - shoulder[1]]
  const way = Math.max(Math.hypot(dx, dy), Math.abs(upper - lower) + 1)
  const along = way > upper + lower ? (way * upper) / (upper + lower) : (upper ** 2 - lower ** 2 + way ** 2) / (2 * way)
  const aside = bend * Math.sqrt(Math.max(upper ** 2 - along ** 2, 0))
  return [shoulder[0] + (dx * along - dy * aside) / way, shoulder[1] + (dy * along + dx * aside) / way]
}

/**
 * Where every bone stands in a pose, as matrices from the resting drawing to the posed one.
 * @param {Character} character
 * @param {Pose} pose
 */
export function placeBones(character, pose) {
  /** @type {Record<string, Matrix>} */
  const placed = {}
  const rest = (/** @type {string} */ name) => character.pivots?.[name] ?? bones[name].pivot
  const now = (/** @type {string} */ name) => carry(placed[name], rest(name))

  for (const [name, { parent }] of Object.entries(bones)) {
    const turn = pose.bones?.[name] ?? {}
    const own = turned(rest(name), { ...turn, angle: (turn.angle ?? 0) * (character.gain?.[name] ?? 1) })
    placed[name] = parent ? join(placed[parent], own) : own
  }

  for (const [leg, foot] of limbs.legs) placed[leg] = stretched(rest(leg), rest(foot), now(leg), now(foot))

  for (const [arm, forearm, hand] of limbs.arms) {
    const reach = pose.reach?.[hand]
    if (!reach?.amount) continue
    const [shoulder, elbow, wrist] = [rest(arm), rest(forearm), rest(hand)]
    const [handX, handY] = now(hand)
    const [goalX, goalY] = now(reach.to)
    const goal = /** @type {Point} */ ([
      handX + (goalX + (reach.x ?? 0) - handX) * reach.amount,
      handY + (goalY + (reach.y ?? 0) - handY) * reach.amount,
    ])
    const upper = Math.hypot(elbow[0] - shoulder[0], elbow[1] - shoulder[1])
    const lower = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1])
    const newShoulder = now(arm)
    const newElbow = elbowFor(newShoulder, goal, upper, lower, (hand === 'nearHand' ? 1 : -1) * (reach.bend ?? 1))
    const turn =
      Math.atan2(goal[1] - newElbow[1], goal[0] - newElbow[0]) - Math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0])
    placed[arm] = stretched(shoulder, elbow, newShoulder, newElbow)
    placed[forearm] = stretched(elbow, wrist, newElbow, goal)
    const angle = (turn * 180) / Math.PI + (pose.bones?.[hand]?.angle ?? 0)
    placed[hand] = turned(wrist, { angle, x: goal[0] - wrist[0], y: goal[1] - wrist[1] })
  }
  return placed
}

/**
 * The posed character as SVG groups, to be put into any picture. Its feet stand at (500, 1200).
 * @param {Character} character
 * @param {Pose} [pose]
 */
export function drawPose(character, pose = {}) {
  const placed = placeBones(character, pose)
  return order
    .map(({ slot, bone }) => {
      const part = character.parts[slot]
      if (!part) return ''
      const drawing =
        typeof part === 'string'
          ? part
          : (part[pose.parts?.[slot] ?? character.rest?.[slot] ?? ''] ?? Object.values(part)[0])
      const matrix = placed[bone].map(number => Math.round(number * 1e4) / 1e4 + 0).join(' ')
      return matrix === '1 0 0 1 0 0' ? drawing : drawing && `<g transform="matrix(${matrix})">${drawing}</g>`
    })
    .join('')
}
