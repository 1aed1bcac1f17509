import type { Box } from '../../art'
import { type Motion, motions } from '../../characters/motions'
import { join, type Matrix, type Pose, placeBones } from '../../characters/pose'
import { bones, type Character, characters, order } from '../../characters/rig'
import type { Bone, Clip, Drawing, Figure, FigurePose, Skin, Slot, Turn } from './figure'

export type Actor = keyof typeof characters
const cast: Record<Actor, Character> = characters

/** The name of what a character has in a slot while it rests: a witch has her broom beside her, others have nothing. */
const usual = 'usual'

interface Cast {
  path: string
  /** How many pixels of the atlas one unit of the rig has; the rig is 1000 wide. */
  detail?: number
  /** The actor for each skin. The first one is the default, and the others use its joints. */
  skins: Record<string, Actor>
  animations: Record<string, Clip>
  /** Things around the character, which are the same for every skin. */
  things?: Thing[]
  bones?: Record<string, Bone>
  frame?: Box
}

interface Thing extends Slot {
  /** The slot of the rig behind which the thing is drawn; without one, it is in front of everything. */
  behind?: string
  drawn: Drawing | Record<string, Drawing>
}

/** A figure of one or more characters on the common rig. */
export function characterFigure({ path, detail = 0.5, skins, animations, things = [], ...more }: Cast): Figure {
  const actors = Object.values(skins)
  const [lead] = actors
  if (!lead) throw new Error('nobody plays in this figure')
  const groups = slotGroups(actors)
  const thingsBehind = (slot?: string) => things.filter(({ behind }) => behind === slot)
  return {
    path,
    detail,
    origin: [500, 1200],
    frame: more.frame ?? { x: 60, y: 170, width: 880, height: 1040 },
    bones: {
      ...Object.fromEntries(
        Object.entries(bones).map(([name, bone]) => [
          name,
          { ...bone, pivot: cast[lead].pivots?.[name] ?? bone.pivot },
        ]),
      ),
      ...more.bones,
    },
    slots: [
      ...groups.flatMap(([{ slot, bone }]) => [...thingsBehind(slot), { name: slot, bone }]),
      ...thingsBehind(),
    ].map(({ name, bone, rest, blend }: Slot) => ({ name, bone, rest, blend })),
    skins: {
      default: { ...dressed(lead, groups), ...Object.fromEntries(things.map(({ name, drawn }) => [name, drawn])) },
      ...Object.fromEntries(Object.entries(skins).map(([name, actor]) => [name, dressed(actor, groups)])),
    },
    animations,
  }
}

type Layer = (typeof order)[number]

/**
 * Groups neighbouring slots on one bone that never change into one picture each, so that there is less to draw in every
 * frame.
 */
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

/** An animation of a character from a function for its pose; `things` tells what happens around it. */
export function acting(
  actor: Actor,
  seconds: number,
  pose: (t: number) => Pose,
  things?: (t: number) => FigurePose,
): Clip {
  return {
    seconds,
    pose: t => {
      const posed = pose(t)
      const around = things?.(t) ?? {}
      return {
        bones: { ...turnsOf(actor, placeBones(cast[actor], posed)), ...around.bones },
        parts: { ...posed.parts, ...around.parts },
        alpha: around.alpha ?? {},
      }
    },
  }
}

/** One of the characters' motions, or a part of it, as this character does it. */
export function acted(actor: Actor, motion: string, from = 0, to = 1): Clip {
  const { seconds, pose } = motionOf(motion)
  return acting(actor, seconds * (to - from), t => pose(from + (to - from) * t))
}

export function motionOf(name: string): Motion {
  const motion = motions[name]
  if (!motion) throw new Error(`no motion is called ${name}`)
  return motion
}

/** The pose of a gesture in the part that can be repeated, at `t` from 0 to 1. */
export function loopOf(motion: string, t: number): Pose {
  const { loop: [from, to] = [0, 1], pose } = motionOf(motion)
  return pose(from + (to - from) * t)
}

/** A gesture as three clips `name_1` to `name_3`: its beginning, the part that can be repeated, and its end. */
export function inThreeParts(
  name: string,
  actor: Actor,
  motion: string,
  posed: (pose: Pose, part: 0 | 1 | 2, t: number) => Pose = pose => pose,
  things?: (t: number) => FigurePose,
): Record<string, Clip> {
  const { seconds, loop = [0, 1], pose } = motionOf(motion)
  const cuts = [0, ...loop, 1]
  return Object.fromEntries(
    ([0, 1, 2] as const).map(part => {
      const [from = 0, to = 1] = cuts.slice(part)
      return [
        `${name}_${part + 1}`,
        acting(actor, seconds * (to - from), t => posed(pose(from + (to - from) * t), part, t), things),
      ]
    }),
  )
}

/** Two poses as one: their movements add up, and the second one's parts are shown. */
export function together(one: Pose, other: Pose): Pose {
  const names = new Set([...Object.keys(one.bones ?? {}), ...Object.keys(other.bones ?? {})])
  return {
    bones: Object.fromEntries(
      [...names].map(name => {
        const a = one.bones?.[name] ?? {}
        const b = other.bones?.[name] ?? {}
        return [
          name,
          {
            x: (a.x ?? 0) + (b.x ?? 0),
            y: (a.y ?? 0) + (b.y ?? 0),
            angle: (a.angle ?? 0) + (b.angle ?? 0),
            scaleX: (a.scaleX ?? 1) * (b.scaleX ?? 1),
            scaleY: (a.scaleY ?? 1) * (b.scaleY ?? 1),
          },
        ]
      }),
    ),
    reach: { ...one.reach, ...other.reach },
    parts: { ...one.parts, ...other.parts },
  }
}

/** Only some parts of a pose, such as the head and the mouth of somebody who speaks while holding on to something. */
export function only({ bones: moved = {}, parts = {} }: Pose, names: string[]): Pose {
  const chosen = <T>(all: Record<string, T>) =>
    Object.fromEntries(Object.entries(all).filter(([name]) => names.includes(name)))
  return { bones: chosen(moved), parts: chosen(parts) }
}

/** Turns the rig's places of all bones into what a skeleton needs: how each bone has left its place on its parent. */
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
          x: e - restX!,
          y: f - restY!,
          angle,
          scaleX: Math.hypot(a, b),
          scaleY: flipped * Math.hypot(c, d),
          shear: nearest(degrees(d * flipped, c * flipped) - 90 - angle),
        },
      ]
    }),
  )
}

const degrees = (y: number, x: number) => (Math.atan2(y, x) * 180) / Math.PI
const nearest = (angle: number) => angle - Math.round(angle / 360) * 360

function inverse([a, b, c, d, e, f]: Matrix): Matrix {
  const size = a * d - b * c
  return [d / size, -b / size, -c / size, a / size, (c * f - d * e) / size, (b * e - a * f) / size]
}
