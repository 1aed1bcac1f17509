import type { ComponentType, ReactNode } from 'react'
import type { LayoutNode } from '../model/LayoutNode'

export interface Point {
  x: number
  y: number
}

/** One step of a guide: a message that points at a part of a layout. Its corners come once it has a place there. */
export interface GuideTipProps {
  target: string
  description: string
  type: number
  say?: string
  topLeft?: Point
  bottomRight?: Point
}

/** Views that the rooms above put into layouts: they fill this at start-up. */
export const provided: { GuideTip?: ComponentType<GuideTipProps> } = {}

const byPrefix = new Map<string, (node: LayoutNode) => ReactNode>()

/** Nodes whose names begin so are shown by `build`: "spine_otter" may be a living otter. */
export function provideNodeView(prefix: string, build: (node: LayoutNode) => ReactNode): void {
  byPrefix.set(prefix, build)
}

export function providedNodeView({ name }: LayoutNode): ((node: LayoutNode) => ReactNode) | undefined {
  if (!byPrefix.size || !name.includes('_')) return undefined
  return byPrefix.get(name.slice(0, name.indexOf('_') + 1))
}
