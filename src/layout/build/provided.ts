import type { ComponentType } from 'react'

export interface Point {
  x: number
  y: number
}

/** A step of a guide: a message that points at a part of a layout. The corners are missing until that part has a place. */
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
