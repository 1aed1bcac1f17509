const fastest = 15
const mostTilt = 0.3
const fastestSpin = 1.5
/** The share of its spin that a bubble keeps once it has tilted too far. */
const caught = 0.6

interface Motion {
  /** The speed, in units of the world in a second. */
  x: number
  y: number
  /** The tilt, in radians. */
  angle: number
  spin: number
}

/** Bubbles float: they never shoot away, turn over or whirl. */
export function limitMotion({ x, y, angle, spin }: Motion): Motion {
  const slower = Math.min(1, fastest / Math.hypot(x, y))
  const tilt = Math.min(Math.max(angle, -mostTilt), mostTilt)
  const turn = tilt === angle ? spin : spin * caught
  return { x: x * slower, y: y * slower, angle: tilt, spin: Math.min(Math.max(turn, -fastestSpin), fastestSpin) }
}
