import type { Colour } from '../model/colours'
import type { LayoutTransform, LayoutVector } from '../model/LayoutNode'
import type { Bounds } from './nodeShapes'

/** The colours of a gradient, and the place of each, from 0 to 1. */
export interface GradientValue {
  colours: readonly Colour[]
  stops: readonly number[]
}

export interface ShadowValue {
  colour: Colour
  offset: LayoutVector
  radius: number
  spread: number
}

/** The values that an animation gives a node at this moment. They win over the node's own values. */
export interface NodeOverrides {
  position?: LayoutVector
  size?: LayoutVector
  /** The rotation in radians. */
  rotation?: number
  opacity?: number
  fontSize?: number
  strokeWeight?: number
  viewBox?: Bounds
  transform?: LayoutTransform
  /** Each value has the place of its fill, stroke or effect in the node's own list; most places are empty. */
  fills?: (Colour | GradientValue | undefined)[]
  strokes?: (Colour | undefined)[]
  /** A number is the radius of a blur. */
  effects?: (ShadowValue | number | undefined)[]
}

export function opacityOf(node: { opacity: number }, overrides: NodeOverrides | undefined): number {
  return Math.min(1, Math.max(0, overrides?.opacity ?? node.opacity))
}
