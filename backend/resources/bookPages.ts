import {
  aboutThis,
  actor,
  type Box,
  block,
  canvasHeight,
  lessonScenes,
  meadow,
  picture,
  place,
  places,
  riverside,
  room,
  type Svg,
  storyCast,
  tallness,
} from '../../design/art'
import { type Course, characters, type Drawing, type Line, type Word, wordById, words } from '../content'
import { placeOf } from './courseScenes'

/** Two pages show one picture together. */
export const pageSize = { width: 1728, height: 650 }

export interface Thing extends Box {
  /** What it says when it is tapped. */
  name: string
}

export interface DrawnPage {
  svg: Svg
  things: Thing[]
}

const motions: Record<string, string> = { happy: 'speakHappy', excited: 'cheer', surprised: 'cheer', thinking: 'think' }

/** Two who speak, each on a page of its own, and what they speak about; nobody stands in the fold. */
export function coursePage(course: Course, lines: Line[]): DrawnPage {
  const { width, height } = pageSize
  const cast = [...new Set([...lines, ...course.dialogue].map(line => line.speaker))]
    .filter(speaker => speaker in storyCast)
    .slice(0, 2)
  const people = cast.map((speaker, index) => {
    const line = lines.find(one => one.speaker === speaker)
    const who = storyCast[speaker] ?? 'moq'
    const tall = height * 0.78 * tallness(who)
    const [x, feet] = [width * (index ? 0.83 : 0.17), height * 0.95]
    const motion = line ? (motions[line.mood] ?? 'speak') : 'stand'
    return {
      name: characters.find(({ id }) => id === speaker)?.name ?? speaker,
      svg: actor(who, x, feet, tall, { motion, mirrored: index > 0 }),
      box: { x: x - tall * 0.25, y: feet - tall, width: tall * 0.5, height: tall },
    }
  })
  const named = namedIn(lines.map(line => line.en).join(' '), course.wordIds).slice(0, 2)
  const things = named.map(({ en, picture }, index) => ({
    name: en,
    ...aboutThis(picture, width * (index ? 0.63 : 0.37), height),
  }))
  const scale = (height / canvasHeight) * 1.15
  return {
    svg:
      place(0, height - canvasHeight * scale, places[placeOf(course)](width / scale), { scale }) +
      [...people, ...things].map(({ svg }) => svg).join(''),
    things: [...people, ...things].map(({ name, box }) => ({ name, ...box })),
  }
}

const around = (x: number, y: number, size: number): Box => ({
  x: x - size / 2,
  y: y - size / 2,
  width: size,
  height: size,
})
const middleOf = ({ x, y, width, height }: Box): [number, number] => [x + width / 2, y + height / 2]

type DrawnWord = Word & { picture: string }
const drawnWords = words.filter((word): word is DrawnWord => word.picture !== null)
/** Nothing that could stand in a picture. */
const noThings =
  /^(i|me|my|you|he|she|it|we|they|a|yes|no|hello|hi|goodbye|look|here|there|this|that|now|thank you|please|stop|sorry)$/

/** What the course teaches comes first. */
function namedIn(text: string, taught: string[]): DrawnWord[] {
  const said = ` ${text.toLowerCase().replaceAll(/[^a-z'-]+/g, ' ')} `
  const named = drawnWords.filter(
    ({ en }) =>
      !noThings.test(en.toLowerCase()) && ['', 's', 'es'].some(end => said.includes(` ${en.toLowerCase()}${end} `)),
  )
  const rank = ({ id, en }: Word) => (taught.includes(id) ? 100 : 0) + en.length
  return named.sort((one, other) => rank(other) - rank(one))
}

/** The picture books' own scenes were drawn on pages of 16 : 9. */
const drawnRatio = 16 / 9

const grounds: Record<string, (width: number) => Svg> = {
  meadow,
  road: lessonScenes.street,
  bathroom: width => room(width, 900, { wall: '#FBE7D0', panel: '#F2D3B3', boards: '#9FD4D6' }),
  bedroom: width => room(width, 940, { wall: '#3D4C7C', panel: '#55456B', boards: '#7A5F7D' }),
  // Only its left half, which has no moon: the stories bring their own.
  night: width => places.night(2 * width),
  sea: places.sea,
  lake: width => riverside(width, 'summer', 700),
  snow: width => riverside(width, 'winter', 1160),
  beach: places.beach,
}

/** Things that touch stay together; what is left of the page lies between them. */
export function scenePage({ backdrop, drawings }: { backdrop: string; drawings: Drawing[] }): DrawnPage {
  const { width, height } = pageSize
  const scale = height / canvasHeight
  const shift = shiftsOf(drawings)
  const placed = drawings.map((thing, index) => {
    const x = width / 2 + (((thing.x - 50) / 100) * drawnRatio * height + shift[index]!)
    return { ...thing, ...around(x, (thing.y / 100) * height, (thing.size / 100) * height) }
  })
  return {
    svg:
      place(0, 0, (grounds[backdrop] ?? meadow)(width / scale), { scale }) +
      placed
        .map(({ picture: name, flip, ...box }) => {
          const [x, y] = middleOf(box)
          return place(x, y, picture(name, 0, 0, box.height), { mirrored: flip })
        })
        .join(''),
    things: placed.flatMap(({ picture: name, x, y, width: wide, height: high }) => {
      const word = wordById(name) ?? drawnWords.find(one => one.picture === name)
      return word ? [{ name: word.en, x, y, width: wide, height: high }] : []
    }),
  }
}

/** How far each drawing goes aside on the wider page. */
function shiftsOf(drawings: Drawing[]): number[] {
  const { width, height } = pageSize
  const spans = drawings.map(({ x, size }) => {
    const half = (size * 0.4) / drawnRatio
    return { from: x - half, to: x + half }
  })
  const groups: { from: number; to: number }[] = []
  for (const span of spans.toSorted((one, other) => one.from - other.from)) {
    const last = groups.at(-1)
    if (last && span.from < last.to) last.to = Math.max(last.to, span.to)
    else groups.push({ ...span })
  }
  const spare = width - drawnRatio * height
  return spans.map(span => {
    const group = groups.find(one => span.from >= one.from && span.to <= one.to) ?? span
    return ((group.from + group.to) / 2 / 100 - 0.5) * spare
  })
}

export const pageCover = ({ svg }: DrawnPage, width: number, height: number): Svg => {
  const scale = height / pageSize.height
  return (
    block({ x: 0, y: 0, width, height }, '#FFF6E2') + place((width - pageSize.width * scale) / 2, 0, svg, { scale })
  )
}
