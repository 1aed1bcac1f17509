import { motions } from '../characters/motions'
import { drawPose } from '../characters/pose'
import { characters, guests } from '../characters/rig'
import { block, cropped, oval, place, type Svg } from './svg'

export type Actor = keyof typeof characters

/** The friends in the stories, by the names that the curriculum gives them. */
export const friends = {
  moq: 'moq',
  jim: 'jim',
  joe: 'monkey',
  lily: 'girl',
  dot: 'rabbit',
  rusty: 'fox',
  'miss-lin': 'teacher',
} satisfies Record<string, Actor>

const isActor = (name: string): name is Actor => name in characters

/** Who plays whom in the stories of the curriculum; "old-man" is `oldMan`. */
export const storyCast: Record<string, Actor> = {
  ...friends,
  ...Object.fromEntries(
    Object.keys(guests)
      .filter(isActor)
      .map(name => [name.replaceAll(/[A-Z]/g, letter => `-${letter.toLowerCase()}`), name]),
  ),
}

const grownUps: Actor[] = [
  ...(['teacher', 'grandpa', 'grandma', 'dad', 'shopLady', 'oldMan', 'oldWoman', 'librarian'] as const),
  ...(['doctor', 'dentist', 'policeOfficer', 'firefighter', 'guard', 'oldSailor', 'clown'] as const),
  ...(['mum', 'nurse', 'farmer', 'pilot', 'cook', 'scientist', 'detective', 'king', 'queen'] as const),
]
const littleOnes: Actor[] = ['mouse', 'frog', 'hedgehog', 'hen']

/** How tall somebody is beside a child, who has 1. */
export function tallness(name: Actor): number {
  if (grownUps.includes(name)) return 1.08
  return littleOnes.includes(name) ? 0.88 : 1
}

interface Acting {
  /** One of the characters' motions, and the moment of it that is shown, 0 to 1. */
  motion?: string
  moment?: number
  /** The mouth, in place of the motion's own: "closed", "small", "open", "wide" or "smile". */
  mouth?: string | undefined
  eyes?: string | undefined
  /** Characters look to the right unless mirrored. */
  mirrored?: boolean
}

/** A character `height` high with its feet at x, feet. */
export function actor(name: Actor, x: number, feet: number, height: number, acting: Acting = {}): Svg {
  return (
    place(x, feet, oval(0, 0, height * 0.25, height * 0.035, '#5B2B19', 0.2)) + figure(name, x, feet, height, acting)
  )
}

/** A character without its shadow. */
export function figure(
  name: Actor,
  x: number,
  feet: number,
  height: number,
  { motion = 'stand', moment = 0.35, mouth, eyes, mirrored = false }: Acting = {},
): Svg {
  const scale = height / 950
  const size = `translate(${x} ${feet}) scale(${mirrored ? -scale : scale} ${scale}) translate(-500 -1200)`
  const pose = motions[motion]?.pose(moment)
  const parts = { ...pose?.parts, ...(mouth && { mouth }), ...(eyes && { eyes }) }
  const drawing = drawPose(characters[name], { ...pose, parts })
  return `<g data-figure="${name} ${motion} ${moment}" transform="${size}">${drawing}</g>`
}

/** A figure's drawing with its eyes closed, so that it can blink; undefined where the eyes aren't open. */
export function blinking(drawing: Svg): Svg | undefined {
  const [, who = '', motion = '', moment] = /data-figure="(\w+) (\w+) ([\d.]+)"/.exec(drawing) ?? []
  const character = Object.entries(characters).find(([name]) => name === who)?.[1]
  const pose = motions[motion]?.pose(Number(moment))
  if (!character || (pose?.parts?.eyes ?? 'open') !== 'open') return undefined
  const closed = drawPose(character, { ...pose, parts: { ...pose?.parts, eyes: 'closed' } })
  return drawing.replace(drawPose(character, pose), () => closed)
}

const paws: Partial<Record<Actor, [string, string]>> = { moq: ['#6f3d2b', '#4f2a1e'], fox: ['#5a2f27', '#43221c'] }

/** A character that looks over an edge and holds on to it: over a sign, a row of cards, a dialog. Draw the edge's thing in between. */
export function peeking(
  name: Actor,
  x: number,
  edge: number,
  height: number,
  acting: Acting = {},
): { behind: Svg; paws: Svg } {
  const feet = edge + height * 0.5
  const [fur, line] = paws[name] ?? ['#6f3d2b', '#4f2a1e']
  const size = height * 0.1
  const paw = (px: number) =>
    place(
      px,
      edge - size * 0.3,
      block({ x: -size * 0.62, y: 0, width: size * 1.24, height: size }, fur, size * 0.46) +
        [-0.2, 0.2]
          .map(part => block({ x: size * part - 2.5, y: size * 0.5, width: 5, height: size * 0.34 }, line, 2.5))
          .join(''),
    )
  const window = { x: x - height * 0.42, y: edge - height, width: height * 0.84, height: height + 30 }
  return {
    behind: cropped(window, 0, figure(name, x, feet, height, acting)),
    paws: paw(x - height * 0.27) + paw(x + height * 0.25),
  }
}
