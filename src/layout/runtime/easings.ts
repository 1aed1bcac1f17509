import { debugLog } from '@/platform/log'
import type { FigmaEasing } from '../model/enumerations'

/** How far a movement has come (0 at its start, 1 at its end) at a moment between 0 and 1. It may overshoot. */
type Curve = (moment: number) => number

interface SpringParameters {
  mass: number
  stiffness: number
  damping: number
}

const linear: Curve = moment => moment

/** The timing curve that style sheets call cubic-bezier. */
function cubicBezier(x1: number, y1: number, x2: number, y2: number): Curve {
  const along = (from: number, to: number, u: number) =>
    3 * (1 - u) ** 2 * u * from + 3 * (1 - u) * u ** 2 * to + u ** 3
  return moment => {
    let low = 0
    let high = 1
    let u = moment
    // Halving always ends, also for control points outside 0 to 1; 20 steps are finer than a pixel.
    for (let step = 0; step < 20; step++) {
      if (along(x1, x2, u) < moment) low = u
      else high = u
      u = (low + high) / 2
    }
    return along(y1, y2, u)
  }
}

/**
 * A spring that starts at rest at 0 and pulls towards 1. The moment counts as seconds, however long the movement takes.
 */
export function SpringCurve({ mass, stiffness, damping }: SpringParameters): Curve {
  if (!(mass > 0)) return linear
  const discriminant = damping ** 2 - 4 * mass * stiffness
  const decay = -damping / (2 * mass)
  if (discriminant === 0) return time => 1 + (decay * time - 1) * Math.exp(decay * time)
  if (discriminant > 0) {
    const quick = decay - Math.sqrt(discriminant) / (2 * mass)
    const slow = decay + Math.sqrt(discriminant) / (2 * mass)
    const slowShare = quick / (slow - quick)
    return time => 1 - (1 + slowShare) * Math.exp(quick * time) + slowShare * Math.exp(slow * time)
  }
  const swing = Math.sqrt(-discriminant) / (2 * mass)
  return time => 1 + Math.exp(decay * time) * ((decay / swing) * Math.sin(swing * time) - Math.cos(swing * time))
}

/** A curve that goes beyond its end, and swings there once every `period`. */
function elasticOut(period: number): Curve {
  return moment => 2 ** (-10 * moment) * Math.sin(((moment - period / 4) * 2 * Math.PI) / period) + 1
}

/** A curve that falls to its end like a ball, and bounces three times. */
const bounceOut: Curve = moment => {
  const hop = (middle: number, height: number) => 7.5625 * (moment - middle) ** 2 + height
  if (moment < 1 / 2.75) return hop(0, 0)
  if (moment < 2 / 2.75) return hop(1.5 / 2.75, 0.75)
  if (moment < 2.5 / 2.75) return hop(2.25 / 2.75, 0.9375)
  return hop(2.625 / 2.75, 0.984375)
}

/** The preset curves of the design tool. */
const presets: Partial<Record<FigmaEasing, Curve>> = {
  LINEAR: linear,
  EASE_IN: cubicBezier(0.42, 0, 1, 1),
  EASE_OUT: cubicBezier(0, 0, 0.58, 1),
  EASE_IN_OUT: cubicBezier(0.445, 0.05, 0.55, 0.95),
  EASE_IN_BACK: cubicBezier(0.6, -0.28, 0.735, 0.045),
  EASE_OUT_BACK: cubicBezier(0.175, 0.885, 0.32, 1.275),
  EASE_IN_OUT_BACK: cubicBezier(0.68, -0.55, 0.265, 1.55),
  QUICK: elasticOut(0.4),
  GENTLE: cubicBezier(0.175, 0.885, 0.32, 1.275),
  BOUNCY: bounceOut,
  SLOW: cubicBezier(0.165, 0.84, 0.44, 1),
}

interface Eased {
  easing: FigmaEasing
  bezier?: { x1: number; y1: number; x2: number; y2: number }
  spring?: SpringParameters
}

/** The curve of a movement. It begins at 0 and ends at 1 exactly, so that nothing jumps when the next state takes over. */
export function resolveCurve(eased: Eased): Curve {
  const curve = curveOf(eased) ?? linear
  return moment => {
    if (moment <= 0) return 0
    return moment >= 1 ? 1 : curve(moment)
  }
}

function curveOf({ easing, bezier, spring }: Eased): Curve | undefined {
  if (easing === 'CUSTOM_CUBIC_BEZIER') return bezier && cubicBezier(bezier.x1, bezier.y1, bezier.x2, bezier.y2)
  if (easing === 'CUSTOM_SPRING') return spring && SpringCurve(spring)
  if (easing === 'UNKNOWN') debugLog(`unknown easing: FigmaEasing.${easing}`)
  return presets[easing]
}
