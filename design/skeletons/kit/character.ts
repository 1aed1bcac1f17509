import type { Svg } from '../../art'
import { type Motion, motions } from '../../characters/motions.mjs'
import { placeBones } from '../../characters/pose.mjs'
import { bones, type Character, characters, order } from '../../characters/rig.mjs'
import type { Clip, Figure, FigurePose, Skin, Slot, Turn } from './figure'

export type Actor = keyof typeof characters
type Matrix = readonly [number, number, number, number, number, number]
const cast: Record<Actor, Character> = characters

/** The choice that a character's own habits fill: a witch rests with her broom beside her, others with nothing. */
const usual = 'usual'

interface Cast {
  path: Figure['path']
  detail: number
  /** Who wears which skin. The first one lends the others its joints, and is the default. */
  skins: Record<string, Actor | Skin>
  animations: Record<string, Clip>
  /** Things around the character, on its bones or their own. */
  slots?: { behind?: Slot[]; before?: Slot[] }
  more?: Partial<Pick<Figure, 'bones' | 'frame'>>
}

/** A figure on the common rig. */
export function characterFigure({ path, detail, skins, animations }: Cast): Figure {
  const names = Object.values(skins).filter(skin => typeof skin === 'string')
  const [lead] = names
  if (!lead) throw new Error('nobody plays in this figure')
  const groups = slotGroups(names)
  return {
    path,
    detail,
    origin: [500, 1200],
    frame: { x: 60, y: 170, width: 880, height: 1040 },
    bones: Object.fromEntries(
      Object.entries(bones).map(([name, bone]) => [name, { ...bone, pivot: cast[lead].pivots?.[name] ?? bone.pivot }]),
    ),
    slots: groups.map(([{ slot, bone }]) => ({ name: slot, bone })),
    skins: Object.fromEntries(
      Object.entries({ default: lead, ...skins }).map(([name, actor]) => [
        name,
        typeof actor === 'string' ? dressed(actor, groups) : actor,
      ]),
    ),
    animations,
  }
}

type Layer = (typeof order)[number]

/** Neighbours on one bone that never change are one picture: less to draw on every frame. */
function slotGroups(actors: Actor[]): [Layer, ...Layer[]][] {
  const groups: [Layer, ...Layer[]][] = []
  const changes = ({ slot }: Layer) => actors.some(name => typeof cast[name].parts[slot] === 'object')
  for (const layer of order) {
    if (!actors.some(name => cast[name].parts[layer.slot])) continue
    const last = groups.at(-1)
    if (last && last[0].bone === layer.bone && !changes(last[0]) && !changes(layer)) last.push(layer)
    else groups.push([layer])
  }
  return groups
}

function dressed(name: Actor, groups: [Layer, ...Layer[]][]): Skin {
  const { parts, rest } = cast[name]
  return Object.fromEntries(
    groups.map(([first, ...others]) => {
      const part = parts[first.slot] ?? ''
      if (typeof part === 'object') {
        const habit = part[rest?.[first.slot] ?? ''] ?? Object.values(part)[0] ?? ''
        return [first.slot, { [usual]: habit, ...part }]
      }
      const drawing = [first, ...others].map(({ slot }) => parts[slot] ?? '').join('')
      return [first.slot, drawing]
    }),
  )
}

/** One of the characters' motions, or a part of it, as this character does it. */
export function acted(actor: Actor, motion: string, from = 0, to = 1): Clip {
  const { seconds, pose } = motionOf(motion)
  return {
    seconds: seconds * (to - from),
    pose: t => {
      const posed = pose(from + (to - from) * t)
      return { bones: turnsOf(actor, placeBones(cast[actor], posed)), parts: posed.parts ?? {} }
    },
  }
}

/** A gesture as three clips: how it begins, the part that can go on and on, how it ends. */
export function inThreeParts(actor: Actor, motion: string): [Clip, Clip, Clip] {
  const [start, end] = motionOf(motion).loop ?? [0, 1]
  return [acted(actor, motion, 0, start), acted(actor, motion, start, end), acted(actor, motion, end, 1)]
}

function motionOf(name: string): Motion {
  const motion = motions[name]
  if (!motion) throw new Error(`no motion is called ${name}`)
  return motion
}

/** The rig says where each bone stands in the picture; a skeleton wants to know how it left its place on its parent. */
function turnsOf(actor: Actor, placed: Record<string, Matrix>): NonNullable<FigurePose['bones']> {
  const pivot = (name: string) => cast[actor].pivots?.[name] ?? bones[name]!.pivot
  const stands = (name: string) => join(placed[name]!, [1, 0, 0, 1, pivot(name)[0], pivot(name)[1]])
  return Object.fromEntries(
    Object.entries(bones).map(([name, { parent }]): [string, Turn] => {
      const own = stands(name)
      const [a, b, c, d, e, f] = parent ? join(inverse(stands(parent)), own) : own
      const [restX, restY] = parent ? [0, 1].map(axis => pivot(name)[axis]! - pivot(parent)[axis]!) : pivot(name)
      const angle = degrees(b, a)
      const flipped = a * d - b * c < 0 ? -1 : 1
      return [
        name,
        {
          ...{ x: e - restX!, y: f - restY!, angle },
          ...{ scaleX: Math.hypot(a, b), scaleY: flipped * Math.hypot(c, d) },
          shear: nearest(degrees(d * flipped, c * flipped) - 90 - angle),
        },
      ]
    }),
  )
}

const degrees = (y: number, x: number) => (Math.atan2(y, x) * 180) / Math.PI
const nearest = (angle: number) => angle - Math.round(angle / 360) * 360

function join([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix {
  return [a * g + c * h, b * g + d * h, a * i + c * j, b * i + d * j, a * k + c * l + e, b * k + d * l + f]
}

function inverse([a, b, c, d, e, f]: Matrix): Matrix {
  const size = a * d - b * c
  return [d / size, -b / size, -c / size, a / size, (c * f - d * e) / size, (b * e - a * f) / size]
}

export type { Svg }
