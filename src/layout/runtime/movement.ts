import { debugLog } from '@/platform/log'
import type { NodeOverrides } from '../paint/NodeOverrides'
import type { FigmaTransition } from './componentFile'
import { resolveCurve } from './easings'
import { buildPropertyAnimation, type PropertyAnimation } from './propertyAnimations'

/** The way from one state to another: everything that changes, on one curve. */
export interface Movement {
  /** The animated values of each node, by its name. */
  overrides: ReadonlyMap<string, NodeOverrides>
  /** Sets all values to how they are at a moment from 0 to 1. */
  setTo(moment: number): void
}

export function movementOf(transition: FigmaTransition): Movement {
  const { from, to, duration, easing, changes } = transition
  debugLog(`initAnimation: ${from} to: ${to} duration: ${duration} easing: FigmaEasing.${easing}`)
  const curve = resolveCurve(transition)
  const overrides = new Map<string, NodeOverrides>()
  const animations: { values: NodeOverrides; animate: PropertyAnimation }[] = []
  for (const { path, properties } of changes) {
    const values = overrides.get(path) ?? {}
    overrides.set(path, values)
    for (const property of properties) {
      const animate = buildPropertyAnimation(property)
      if (animate) animations.push({ values, animate })
    }
  }
  return {
    overrides,
    setTo(moment) {
      const part = curve(moment)
      // The animations run in the order of the file: of two changes to one property, the later one wins.
      for (const { values, animate } of animations) animate(values, part)
    },
  }
}
