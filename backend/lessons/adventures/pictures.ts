import { actor, block, colors, disc, onCard, place, type Svg, tallness } from '../../../design/art'
import type { Film } from '../../../design/films/film'
import {
  atPlace,
  choiceFrame,
  frame,
  glowing,
  hopping,
  movingFrame,
  talkFilm,
} from '../../../design/films/lessonPictures'
import { type Word, wordById } from '../../content'
import { placeOf, sceneOf } from '../../resources/courseScenes'
import { wordDrawing } from '../../resources/wordDrawings'
import type { Adventure } from './Adventure'
import type { Talk } from './plots'

/** Whether a word is shown on a card. The otter is Moq himself, in a portrait. */
const isOnCard = ({ picture }: Word) => !picture || picture === 'otter' || onCard.test(picture)

/** A light disc behind a thing, so that it stands out from the colours of the place. */
const light = (x: number, y: number, size: number) => disc(x, y, size * 0.52, colors.paper, 0.55)

const thing = ({ id }: Word, x: number, y: number, size: number) =>
  place(x - size / 2, y - size / 2, wordDrawing(id) ?? '', { scale: size / 480 })

/** A word's drawing around the point x, y, `size` wide and high. */
function drawingOf(word: Word, x: number, y: number, size: number): Svg {
  if (!isOnCard(word)) return light(x, y, size) + thing(word, x, y, size * 0.84)
  const sheet = { x: x - size / 2, width: size, height: size }
  return (
    block({ ...sheet, y: y - size * 0.475 }, colors.tanLip, size / 8) +
    block({ ...sheet, y: y - size / 2 }, colors.paper, size / 8) +
    thing(word, x, y, size * 0.85)
  )
}

/** As many of a thing as `count` says, around the point x, y, to be counted. */
function several(word: Word, count: number, x: number, y: number, size: number): Svg {
  if (count === 1) return drawingOf(word, x, y, size)
  const columns = count > 4 ? Math.ceil(count / 2) : 2
  const rows = Math.ceil(count / columns)
  const each = (size * (columns > 2 ? 0.94 : 0.76)) / columns
  const things = Array.from({ length: count }, (_, index) => {
    const row = Math.floor(index / columns)
    const inRow = Math.min(columns, count - row * columns)
    const thingX = x + each * ((index % columns) - (inRow - 1) / 2)
    const thingY = y + each * 1.1 * (row - (rows - 1) / 2)
    return isOnCard(word) ? drawingOf(word, thingX, thingY, each * 0.92) : thing(word, thingX, thingY, each * 0.96)
  })
  return (isOnCard(word) ? '' : light(x, y, size)) + things.join('')
}

/** The drawing of a lesson's word; for a number, as many things. */
function shownIn({ counts }: Adventure, word: Word, x: number, y: number, size: number): Svg {
  const count = Number(/^keycap-(\d+)$/.exec(word.picture ?? '')?.[1] ?? 0)
  return counts && count ? several(knownWord(counts), count, x, y, size) : drawingOf(word, x, y, size)
}

/** The friends who are with Jim in the place of his call. */
export function friendsThere({ course }: Adventure): Svg {
  const { width, height } = frame
  const [one = 'moq', other = 'girl'] = sceneOf(course).people.filter(who => who !== 'jim')
  return (
    atPlace(placeOf(course), width, height, 0.72) +
    actor(one, 230, 770, 410 * tallness(one), { motion: 'cheer', moment: 0.5 }) +
    actor(other === one ? 'girl' : other, 910, 770, 410 * tallness(other), {
      motion: 'cheer',
      moment: 0.5,
      mirrored: true,
    }) +
    actor('jim', width / 2, 780, 460, { motion: 'speakHappy', moment: 0.5 })
  )
}

export function moving(adventure: Adventure, word: Word): (moment: number) => Svg {
  const { width, height } = movingFrame
  const thing = shownIn(adventure, word, 0, 0, 430)
  return hopping(atPlace(placeOf(adventure.course), width, height, 0.68), turn => place(500, 470, thing, { turn }))
}

export function choice(adventure: Adventure, word: Word): Svg {
  const { width, height } = choiceFrame
  return atPlace(placeOf(adventure.course), width, height, 0.56) + shownIn(adventure, word, 320, 330, 440)
}

/** The place without anybody, in which the child looks for the three words. */
export const placeAlone = ({ course }: Adventure): Svg => atPlace(placeOf(course), frame.width, frame.height, 0.72)

export const regionFrame = { width: 330, height: 330 }
const regionsAt = [
  [40, 110],
  [405, 300],
  [770, 110],
] as const

/**
 * The things to look for in the place, the right one first. A name ends with the thing's distances from the picture's
 * left edge and foot.
 */
export function regions(adventure: Adventure): { name: string; draw(): Svg }[] {
  const { width: size } = regionFrame
  const { card, main } = adventure
  const [first, second, third] = main
  return [third, first, second].map((word, index) => {
    const [left, bottom] = regionsAt[(index + card.number) % 3]!
    return {
      name: `${word.id}_${left}_${bottom}`,
      draw: () => glowing(shownIn(adventure, word, size / 2, size / 2, size * 0.72), size),
    }
  })
}

/** The film of a little talk with one of the sentence patterns. */
export function talkOf({ course, cast = ['lily', 'moq'] }: Adventure, { about, lines }: Talk): Film {
  const x = 480
  const y = 300
  const size = 310
  const [id, more] = typeof about === 'string' ? ([about, 1] as const) : about
  const between =
    typeof more === 'number'
      ? several(knownWord(id), more, x, y, size)
      : light(x, y, size) + thing(knownWord(more), x, y + 50, 190) + thing(knownWord(id), x, y - 62, 96)
  return talkFilm(placeOf(course), between, cast, lines)
}

function knownWord(id: string): Word {
  const word = wordById(id)
  if (!word) throw new Error(`"${id}" is no word`)
  return word
}
