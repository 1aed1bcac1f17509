import type { Box, Svg } from '../../art'

/**
 * A character or effect as it is drawn here: pictures on bones, and functions that say how it moves. All coordinates are
 * those of its drawing, which grows downwards; the build turns it into the files that the app reads.
 */
export interface Figure {
  /** The path of the figure's files, without an extension. */
  path: string
  /** The point of the drawing where the figure stands. */
  origin: Point
  /** The part of the drawing that fills a view. */
  frame: Box
  /** Pixels of the atlas for one unit of the drawing. */
  detail: number
  /** The bones, parents before their children. */
  bones: Record<string, Bone>
  /** The slots, from back to front. */
  slots: Slot[]
  skins: Record<string, Skin>
  animations: Record<string, Clip>
}

export type Point = readonly [x: number, y: number]

export interface Bone {
  parent?: string
  pivot: Point
}

export interface Slot {
  name: string
  bone: string
  /** The drawing that the slot shows unless a pose says otherwise: by default the first one, and none for an empty text. */
  rest?: string
  blend?: 'additive' | 'multiply' | 'screen'
}

/** A drawing, a place left empty for what the app paints there, or a plain colour over a box of any size. */
export type Drawing = Svg | { blank: Box } | { plain: string; box: Box }

/** A drawing for each slot, or several to choose from. */
export type Skin = Record<string, Drawing | Record<string, Drawing>>

/** How a bone leaves its resting place: moved, turned clockwise in degrees, and grown. */
export interface Turn {
  x?: number
  y?: number
  angle?: number
  scaleX?: number
  scaleY?: number
  shear?: number
}

export interface FigurePose {
  bones?: Record<string, Turn>
  /** The drawing that each slot shows; '' for none. */
  parts?: Record<string, string | undefined>
  /** How clearly each slot is seen, from 0 to 1. */
  alpha?: Record<string, number>
}

export interface Clip {
  seconds: number
  /** The pose at `t`, which goes from 0 to 1. */
  pose: (t: number) => FigurePose
  /** Events at moments from 0 to 1; "mp3:right" plays a sound. */
  events?: [number, string][]
}

/** The choices of a slot by the names that the file has for them. */
export function choicesOf(slot: string, drawn: Drawing | Record<string, Drawing>): Record<string, Drawing> {
  if (isDrawing(drawn)) return { [slot]: drawn }
  return Object.fromEntries(Object.entries(drawn).map(([choice, drawing]) => [`${slot}/${choice}`, drawing]))
}

export function isDrawing(drawn: Drawing | Record<string, Drawing>): drawn is Drawing {
  return (
    typeof drawn === 'string' ||
    'plain' in drawn ||
    ('blank' in drawn && typeof drawn.blank === 'object' && 'x' in drawn.blank)
  )
}
