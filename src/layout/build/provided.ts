import type { ComponentType } from 'react'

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
