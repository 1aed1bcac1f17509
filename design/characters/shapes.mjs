/** Small drawing kit: every function returns SVG text. Coordinates are those of the rig (see rig.mjs). */

const short = (/** @type {number} */ number) => String(Math.round(number * 10) / 10)

/** @param {string} d @param {string} fill */
export const shape = (d, fill) => `<path fill="${fill}" d="${d}"/>`

/** @param {string} d @param {string} stroke @param {number} width @param {'round' | 'butt'} [ends] */
export const line = (d, stroke, width, ends = 'round') =>
  `<path fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="${ends}" stroke-linejoin="round" d="${d}"/>`

/** @param {number} x @param {number} y @param {number} rx @param {number} ry @param {string} fill @param {number} [angle] */
export const oval = (x, y, rx, ry, fill, angle = 0) =>
  `<ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(rx)}" ry="${short(ry)}" fill="${fill}"${angle ? ` transform="rotate(${angle} ${short(x)} ${short(y)})"` : ''}/>`

/** @typedef {[number, number, number]} Joint x, y and half the thickness there */

/**
 * One piece of a bending limb or tail: from joint `piece` to the next one, along a smooth line through all joints.
 * Its ends are round, so that neighbours can turn against each other without a gap.
 * @param {Joint[]} joints
 * @param {number} piece
 * @param {string} fill
 */
export function tube(joints, piece, fill) {
  const joint = (/** @type {number} */ i) => joints[Math.min(Math.max(i, 0), joints.length - 1)]
  const [before, from, to, after] = [joint(piece - 1), joint(piece), joint(piece + 1), joint(piece + 2)]

  /** A Hermite spline: its value and slope at t, for x, y or the thickness. */
  const spline = (/** @type {number} */ axis, /** @type {number} */ t) => {
    const [p, q, m, n] = [from[axis], to[axis], (to[axis] - before[axis]) / 2, (after[axis] - from[axis]) / 2]
    const [a, b] = [2 * p - 2 * q + m + n, 3 * q - 3 * p - 2 * m - n]
    return [a * t ** 3 + b * t ** 2 + m * t + p, 3 * a * t ** 2 + 2 * b * t + m]
  }
  /** Where the outline touches the circle at t: a little behind the widest point when the limb grows thicker. */
  const edge = (/** @type {number} */ t, /** @type {number} */ side) => {
    const [[x, dx], [y, dy], [r, dr]] = [spline(0, t), spline(1, t), spline(2, t)]
    const length = Math.hypot(dx, dy)
    const back = dr / length
    const aside = side * Math.sqrt(1 - back * back)
    return [x + (r * (aside * dy - back * dx)) / length, y - (r * (aside * dx + back * dy)) / length]
  }
  const steps = 3
  const outline = (/** @type {number} */ side) => {
    let d = ''
    for (let i = 0; i < steps; i++) {
      const [t, next] = (side > 0 ? [i, i + 1] : [steps - i, steps - i - 1]).map(step => step / steps)
      const handle = (/** @type {number} */ u, /** @type {number} */ towards) => {
        const [at, near] = [edge(u, side), edge(u + (towards - u) / 1000, side)]
        return at.map((value, axis) => value + ((near[axis] - value) * 1000) / 3)
      }
      d += `C${[...handle(t, next), ...handle(next, t), ...edge(next, side)].map(short).join(' ')}`
    }
    return d
  }
  const cap = (/** @type {number} */ t, /** @type {number} */ side) => {
    const [r, dr] = spline(2, t)
    const large = dr * side < 0 ? 1 : 0
    return `A${short(r)} ${short(r)} 0 ${large} 1 ${edge(t, side).map(short).join(' ')}`
  }
  return shape(`M${edge(0, 1).map(short).join(' ')}${outline(1)}${cap(1, -1)}${outline(-1)}${cap(0, 1)}Z`, fill)
}

/** Draws something made around (0, 0) at its place. @param {number} x @param {number} y @param {number} angle @param {string} svg @param {number} [flip] -1 mirrors it */
export const at = (x, y, angle, svg, flip = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${angle})${flip < 0 ? ' scale(-1 1)' : ''}">${svg}</g>`
