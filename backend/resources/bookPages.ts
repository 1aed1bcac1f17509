import {
  aboutThis,
  actor,
  type Box,
  block,
  canvasHeight,
  place,
  places,
  type Svg,
  storyCast,
  tallness,
} from '../../design/art'
import { pageSize, type Scene } from '../../design/art/pictureBooks'
import { type Course, characters, type Line, type Word, wordById, words } from '../content'
import { placeOf } from './courseScenes'

export interface Thing extends Box {
  /** What is heard when the thing is tapped. */
  name: string
}

export interface DrawnPage {
  svg: Svg
  things: Thing[]
}

const motions: Record<string, string> = {
  happy: 'speakHappy',
  excited: 'cheer',
  surprised: 'cheer',
  thinking: 'think',
  dancing: 'dance',
  drumming: 'drum',
  running: 'run',
}

/**
 * A course's page: two friends who speak, one on each half, and between them what they speak about; nobody stands in
 * the fold.
 */
export function coursePage(course: Course, lines: Line[]): DrawnPage {
  const { width, height } = pageSize
  const cast = [...new Set([...lines, ...course.dialogue].map(line => line.speaker))]
    .filter(speaker => speaker in storyCast)
    .slice(0, 2)
  const hasGrownUp = cast.some(speaker => tallness(storyCast[speaker] ?? 'moq') > 1)
  // Small enough that nobody's head is cut off, also where a grown-up hops.
  const size = height * (hasGrownUp ? 0.64 : 0.78)
  const people = cast.map((speaker, index) => {
    const line = lines.find(one => one.speaker === speaker)
    const who = storyCast[speaker] ?? 'moq'
    const tall = size * tallness(who)
    const x = width * (index ? 0.83 : 0.17)
    const feet = height * 0.95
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

type DrawnWord = Word & { picture: string }
const drawnWords = words.filter((word): word is DrawnWord => word.picture !== null)
/** Words with a drawing that is no thing to put into a picture. */
const noThings =
  /^(i|me|my|you|he|she|it|we|they|a|yes|no|hello|hi|goodbye|look|here|there|this|that|now|thank you|please|stop|sorry)$/

/** The drawn words that a text names; first those that the course teaches. */
function namedIn(text: string, taught: string[]): DrawnWord[] {
  const spokenText = ` ${text.toLowerCase().replaceAll(/[^a-z'-]+/g, ' ')} `
  const named = drawnWords.filter(
    ({ en }) =>
      !noThings.test(en.toLowerCase()) &&
      ['', 's', 'es'].some(end => spokenText.includes(` ${en.toLowerCase()}${end} `)),
  )
  const rank = ({ id, en }: Word) => (taught.includes(id) ? 100 : 0) + en.length
  return named.sort((one, other) => rank(other) - rank(one))
}

/** A page of the picture books' own stories. */
export function scenePage(scene: Scene): DrawnPage {
  return {
    svg: scene.map(part => (typeof part === 'string' ? part : part.svg)).join(''),
    things: scene.flatMap(part => {
      const word = typeof part !== 'string' && (wordById(part.is) ?? drawnWords.find(one => one.picture === part.is))
      return word ? [{ name: word.en, ...part.box }] : []
    }),
  }
}

export const pageCover = ({ svg }: DrawnPage, width: number, height: number): Svg => {
  const scale = height / pageSize.height
  return (
    block({ x: 0, y: 0, width, height }, '#FFF6E2') + place((width - pageSize.width * scale) / 2, 0, svg, { scale })
  )
}
