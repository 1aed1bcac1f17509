import { friends, storyCast, tallness } from '../../art'
import type { Pose } from '../../characters/pose'
import { type Character, characters } from '../../characters/rig'
import { type Actor, acted, characterFigure, inThreeParts, together } from '../kit/character'
import type { Clip, Figure } from '../kit/figure'

/**
 * The roles that come with the app: the friends, the teacher who explains the task, and the child. All others come with
 * their lesson.
 */
const troupe: Record<string, Actor> = { ...friends, davodi: 'teacher', player: 'child' }
const everybody = new Map(Object.entries({ ...storyCast, ...troupe }))

const actions = ['stand', 'jump', 'nod', 'think', 'cheer', 'sad', 'point', 'listen', 'surprised', 'look']
/** The movements that only these roles have, as the others only come to talk. */
const moreOfTheTroupe = ['run', 'dance', 'drum']

/** The movements of a single role: one with headphones can listen to what is read aloud. */
const ownActions: Record<string, string[]> = { dot: ['tuneIn'] }

/** How many times faster some movements are than elsewhere, since the next line waits for them. */
const hurry: Record<string, number> = { think: 2.2, sad: 2, cheer: 1.5 }

function briefly(actor: Actor, action: string): Clip {
  const clip = acted(actor, action)
  return { ...clip, seconds: clip.seconds / (hurry[action] ?? 1) }
}

/**
 * All animations of a role. Their names begin with a folder for the skin; "normal" is the one that the app uses by
 * default.
 */
function repertoire(actor: Actor, known: string[]): Record<string, Clip> {
  const { parts }: Character = characters[actor]
  const speaking = parts.nearArm ? undefined : hopping
  return {
    ...Object.fromEntries(known.map(action => [`normal/${action}`, briefly(actor, action)])),
    ...inThreeParts('normal/speak1', actor, 'speak', speaking),
    'normal/stand_angry': acted(actor, 'sulk'),
    'normal/stand_sad': acted(actor, 'mope'),
    'normal/stand_sleepy': acted(actor, 'doze'),
    ...inThreeParts('normal/speak_sad1', actor, 'speak', (pose, ...at) =>
      together(speaking?.(pose, ...at) ?? pose, downcast),
    ),
    ...inThreeParts('normal/speak_sleepy1', actor, 'speak', pose => together(pose, drowsy)),
    ...inThreeParts('normal/speak_happy1', actor, 'speakHappy', speaking),
  }
}

const downcast: Pose = {
  bones: { head: { angle: 5, y: 12 }, face: { y: 16 } },
  parts: { eyes: 'sad', brows: 'worried' },
}

/** The pose of somebody who is too tired to hop. */
const drowsy: Pose = {
  bones: { head: { angle: 6, y: 8 }, face: { y: 12 } },
  parts: { eyes: 'half' },
}

/** The animations of somebody who hangs on an umbrella, and speaks there, too. */
const inTheWind = (actor: Actor) => ({
  'normal/stand_flying': acted(actor, 'sail'),
  ...inThreeParts('normal/speak_flying1', actor, 'sail', (pose, _, t) =>
    together(pose, { parts: { mouth: t % 0.2 < 0.1 ? 'wide' : 'small' } }),
  ),
})
const flyers = ['moq', 'rusty']

/** The movement of a speaker without arms: it hops on the spot, four times in a round. */
function hopping(pose: Pose, part: 0 | 1 | 2, t: number): Pose {
  return part === 1 ? together(pose, { bones: { root: { y: -44 * Math.abs(Math.sin(4 * Math.PI * t)) } } }) : pose
}

function role(name: string, actor: Actor): Figure {
  return characterFigure({
    path: `assets/x/courses/roles/${name}/${name}`,
    detail: 0.55,
    skins: { [name]: actor },
    animations: {
      ...repertoire(actor, [...actions, ...(name in troupe ? moreOfTheTroupe : []), ...(ownActions[name] ?? [])]),
      ...(flyers.includes(name) && inTheWind(actor)),
    },
  })
}

export const roles: Figure[] = [
  ...Object.entries(troupe).map(([name, actor]) => role(name, actor)),
  // The parrot plays in the trial lesson, which needs no network.
  role('parrot', 'parrot'),
]

export function roleNamed(name: string): Figure | undefined {
  const actor = everybody.get(name)
  return actor && role(name, actor)
}

/** The scale of a child on the stage, which makes it about 600 high, and leaves room above it for four lines. */
const childZoom = 0.47
/** The most that grown-ups may be taller than a child, so that there is room for their lines as well. */
const tallest = 1.08

/** The table of all roles, with the folder of each one's files, and its size on the stage. */
export function roleTable() {
  return Object.fromEntries(
    [...everybody].map(([name, actor]) => {
      const zoom = (childZoom * Math.min(tallness(actor), tallest)).toFixed(2)
      return [name, { name, resdir: name, zoom, skin: '' }]
    }),
  )
}
