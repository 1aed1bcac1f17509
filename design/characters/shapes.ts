/** Small drawing kit: every function returns SVG text. Coordinates are those of the rig (see rig.ts). */

const short = (number: number) => String(Math.round(number * 10) / 10)

export const shape = (d: string, fill: string) => `<path fill="${fill}" d="${d}"/>`

export const line = (d: string, stroke: string, width: number, ends: 'round' | 'butt' = 'round') =>
  `<path fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="${ends}" stroke-linejoin="round" d="${d}"/>`

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, angle = 0) =>
  `<ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(rx)}" ry="${short(ry)}" fill="${fill}"${angle ? ` transform="rotate(${angle} ${short(x)} ${short(y)})"` : ''}/>`

/** Circles, each with its middle and its radius. */
export const dots = (fill: string, places: Joint[]) => places.map(([x, y, r]) => oval(x, y, r, r, fill)).join('')

/** A place, and half the thickness there. */
export type Joint = [x: number, y: number, radius: number]

export type Point = [x: number, y: number]

/**
 * One piece of a bending limb or tail: from joint `piece` to the next one, along a smooth line through all joints.
 * Its ends are round, so that neighbours can turn against each other without a gap.
 */
export function tube(joints: Joint[], piece: number, fill: string) {
  const joint = (i: number) => joints[Math.min(Math.max(i, 0), joints.length - 1)]!
  const before = joint(piece - 1)
  const from = joint(piece)
  const to = joint(piece + 1)
  const after = joint(piece + 2)

  /** A Hermite spline: its value and slope at t, for x, y or the thickness. */
  const spline = (axis: 0 | 1 | 2, t: number): [value: number, slope: number] => {
    const p = from[axis]
    const q = to[axis]
    const m = (q - before[axis]) / 2
    const n = (after[axis] - p) / 2
    const a = 2 * p - 2 * q + m + n
    const b = 3 * q - 3 * p - 2 * m - n
    return [a * t ** 3 + b * t ** 2 + m * t + p, 3 * a * t ** 2 + 2 * b * t + m]
  }
  /** Where the outline touches the circle at t: a little behind the widest point when the limb grows thicker. */
  const edge = (t: number, side: number): Point => {
    const [x, dx] = spline(0, t)
    const [y, dy] = spline(1, t)
    const [r, dr] = spline(2, t)
    const length = Math.hypot(dx, dy)
    const back = dr / length
    const aside = side * Math.sqrt(1 - back * back)
    return [x + (r * (aside * dy - back * dx)) / length, y - (r * (aside * dx + back * dy)) / length]
  }
  const steps = 3
  const outline = (side: number) => {
    let d = ''
    for (let i = 0; i < steps; i++) {
      const t = (side > 0 ? i : steps - i) / steps
      const next = (side > 0 ? i + 1 : steps - i - 1) / steps
      const handle = (u: number, towards: number): Point => {
        const [x, y] = edge(u, side)
        const [nearX, nearY] = edge(u + (towards - u) / 1000, side)
        return [x + ((nearX - x) * 1000) / 3, y + ((nearY - y) * 1000) / 3]
      }
      d += `C${[...handle(t, next), ...handle(next, t), ...edge(next, side)].map(short).join(' ')}`
    }
    return d
  }
  const cap = (t: number, side: number) => {
    const [r, dr] = spline(2, t)
    const large = dr * side < 0 ? 1 : 0
    return `A${short(r)} ${short(r)} 0 ${large} 1 ${edge(t, side).map(short).join(' ')}`
  }
  return shape(`M${edge(0, 1).map(short).join(' ')}${outline(1)}${cap(1, -1)}${outline(-1)}${cap(0, 1)}Z`, fill)
}

/** Draws something made around (0, 0) at its place; where `flip` is -1, it is mirrored. */
export const at = (x: number, y: number, angle: number, svg: string, flip = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${angle})${flip < 0 ? ' scale(-1 1)' : ''}">${svg}</g>`
