import { type Actor, actor, tallness } from './actors'
import { picture } from './pictures'
import { type Place, places } from './places'
import { view } from './scenes'
import { type Box, block, oval, place, type Svg } from './svg'
import { colors } from './tokens'

export interface CourseScene {
  place: Place
  people: Actor[]
  /** What the course is about, from the picture set, the most telling first. */
  things: string[]
  /** The course's turn, which changes sides and motions, so that neighbours on the strip look different. */
  turn: number
}

/** How large a place is drawn, and which part of its height is seen: 0 the sky, 1 the ground. */
const near: Partial<Record<Place, [zoom: number, foot: number]>> = {
  sea: [1, 1],
  snow: [1.35, 0.8],
  space: [1.05, 1],
  zoo: [1.3, 0.9],
  station: [1.1, 0.7],
  shop: [1.1, 0.8],
  castle: [1.15, 0.8],
}

const inTheSky =
  /^(sun|full-moon|star|glowing-star|cloud|rainbow|kite|balloon|helicopter|airplane|snowflake|comet|hot-air|bird|bat|owl|butterfly|honeybee|rocket)/

/** Things that are shown on a card, as they can't stand in a meadow: faces, parts of the body, numbers and signs. */
export const onCard =
  /face|head|woman|man$|man-|girl|boy|person|people|worker|keycap|circle|square|triangle|button|arrow|hand|biceps|eye|^ear$|nose|mouth|tongue|tooth$|foot$|leg$|clock$|calendar|points|mark$|sun-|map|minus|plus|sign|heart|old|baby|family|teacher|artist$|scientist|detective|farmer|cook$|pilot|officer|fighter|prince|zzz|symbols/

/** Things that aren't drawn once more, as the people or the place show them already. */
const thereAlready = /^(otter|full-moon|convenience-store)$/

const motions = ['speakHappy', 'speak', 'cheer', 'point', 'think']

/** The picture of a course: who speaks in it, where, and about what. */
export function courseCover({ place: where, people, things, turn }: CourseScene, width: number, height: number): Svg {
  const [zoom, foot] = near[where] ?? [1.25, 0.85]
  const mirrored = turn % 2 === 1
  const x = (part: number) => width * (mirrored ? 1 - part : part)
  const fresh = things.filter(name => !thereAlready.test(name))
  const thing = fresh.find(name => !onCard.test(name)) ?? fresh[0]
  const company = people.slice(0, thing ? 2 : 3)
  const spots = company.length > 1 ? [0.2, 0.5, 0.8] : [0.32]
  const figures = company.map((name, index) =>
    actor(name, x(spots[index] ?? 0.3), height * (0.96 + index * 0.015), height * 0.6 * tallness(name), {
      motion: motions[(turn + index * 2) % motions.length],
      mirrored: mirrored !== index > 0,
    }),
  )
  return (
    view(places[where], height, zoom, 0.5 - width / (2 * 2208 * (height / 1242) * zoom), foot) +
    (thing ? aboutThis(thing, x(company.length > 1 ? 0.81 : 0.7), height).svg : '') +
    figures.join('')
  )
}

/** The thing that a picture is about, between those who speak of it, and the place that it takes. */
export function aboutThis(thing: string, x: number, height: number): { svg: Svg; box: Box } {
  const size = height * 0.4
  const box = (y: number) => ({ x: x - size / 2, y, width: size, height: size })
  if (inTheSky.test(thing)) return { svg: picture(thing, x, height * 0.26, height * 0.38), box: box(height * 0.06) }
  const ground = height * 0.94
  const shadow = oval(x, ground, size * 0.4, size * 0.06, colors.text, 0.2)
  if (!onCard.test(thing))
    return { svg: shadow + picture(thing, x, ground - size * 0.46, size), box: box(ground - size) }
  const card =
    block({ x: -size * 0.42, y: -size, width: size * 0.84, height: size }, colors.tanLip, 14) +
    block({ x: -size * 0.42, y: -size - 6, width: size * 0.84, height: size }, colors.paper, 14) +
    picture(thing, 0, -size * 0.52, size * 0.66)
  return { svg: shadow + place(x, ground, card, { turn: 4 }), box: box(ground - size) }
}
