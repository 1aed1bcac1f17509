import type { Actor } from '../actors'
import type { Background } from '../backgrounds'
import { picture } from '../pictures'
import { type Box, oval, place, type Svg } from '../svg'
import { canvasHeight } from '../tokens'
import { hands, person } from '../words/parts'

/** The size of a picture over two pages; nobody stands in the fold. */
export const pageSize = { width: 1728, height: 650 }

/** A thing that can be tapped: its drawing and box, and what it is, by the name of a drawing or by a word's id. */
export interface Piece {
  svg: Svg
  is: string
  box: Box
}

/** The parts of a picture, from back to front; what is only an Svg can't be tapped. */
export type Scene = (Piece | Svg)[]

export interface Story {
  /** The scene on the cover. Only its middle is seen, 1040 wide or a little more. */
  cover: () => Scene
  pages: (() => Scene)[]
}

/** One of the app's places, as high as the page. */
export function far(background: Background): Svg {
  const scale = pageSize.height / canvasHeight
  return place(0, 0, background(pageSize.width / scale), { scale })
}

const around = (x: number, y: number, width: number, height = width): Box => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
})

export const shade = (x: number, y: number, width: number): Svg => oval(x, y, width / 2, width / 15, '#3E2217', 0.2)

interface Way {
  /** Looks to the right; drawings look to the left otherwise. */
  right?: boolean
  turn?: number
  is?: string
}

/** A thing that flies, swims, hangs or is inside of something, and so has no shadow. */
export const loose = (
  name: string,
  x: number,
  y: number,
  size: number,
  { right, turn, is = name }: Way = {},
): Piece => ({
  is,
  svg: place(x, y, picture(name, 0, 0, size), { mirrored: right ?? false, turn: turn ?? 0 }),
  box: around(x, y, size),
})

/** A thing that stands on the ground. */
export function on(name: string, x: number, feet: number, size: number, way: Way = {}): Piece {
  const piece = loose(name, x, feet - size * 0.435, size, way)
  return { ...piece, svg: shade(x, feet, size * 0.86) + piece.svg }
}

type Doing = Parameters<typeof person>[4] & { is?: string }

/** The word for a person or an animal that is tapped, where it isn't the character's name. */
const called: Partial<Record<Actor, string>> = { jim: 'boy', girl: 'girl', mina: 'girl', grandmaTurtle: 'turtle' }

export const who = (name: Actor, x: number, feet: number, height: number, doing: Doing = {}): Piece => ({
  is: doing.is ?? called[name] ?? name,
  svg: person(name, x, feet, height, doing),
  box: around(x, feet - height / 2, height * 0.56, height),
})

/** Poses of the arms that show a feeling. */
export const arms = {
  up: hands([-330, -400], [330, -410], { nearHand: 'open', farHand: 'open', mouth: 'wide', brows: 'raised' }),
  ahead: hands(undefined, [350, -280], { farHand: 'open', mouth: 'open' }),
  holding: hands([90, -190], [130, -190], { mouth: 'smile' }),
} satisfies Record<string, ReturnType<typeof hands>>
