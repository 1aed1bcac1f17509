import { actor, block, colors, place, type Svg } from '../../../design/art'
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
import { placeOf } from '../../resources/courseScenes'
import { wordDrawing } from '../../resources/wordDrawings'
import type { Adventure } from './Adventure'
import type { Talk } from './plots'

/** Signs, faces and whatever else can't stand in a meadow are shown on a card. */
const onCard =
  /face|head|woman|man$|man-|girl|boy|person|people|keycap|circle|square|triangle|hand|eye|ear$|nose|mouth|tooth$|foot$|mark$|heart|old|baby/

/** A word around its middle, `size` wide and high. */
function shown({ id, picture }: Word, x: number, y: number, size: number, turn = 0): Svg {
  const drawing = wordDrawing(id) ?? ''
  if (picture && !onCard.test(picture)) return place(x, y, place(-240, -240, drawing), { scale: size / 440, turn })
  const sheet = { x: -240, width: 480, height: 480 }
  const card =
    block({ ...sheet, y: -228 }, colors.tanLip, 60) +
    block({ ...sheet, y: -240 }, colors.paper, 60) +
    place(-204, -204, drawing, { scale: 0.85 })
  return place(x, y, card, { scale: size / 480, turn })
}

/** Jim is not alone there. */
export function friendsThere({ course }: Adventure): Svg {
  const { width, height } = frame
  return (
    atPlace(placeOf(course), width, height, 0.72) +
    actor('moq', 230, 770, 400, { motion: 'cheer', moment: 0.5 }) +
    actor('girl', 910, 770, 420, { motion: 'cheer', moment: 0.5, mirrored: true }) +
    actor('jim', width / 2, 780, 460, { motion: 'speakHappy', moment: 0.5 })
  )
}

export function moving({ course }: Adventure, word: Word): (moment: number) => Svg {
  const { width, height } = movingFrame
  return hopping(atPlace(placeOf(course), width, height, 0.68), turn => shown(word, 500, 480, 400, turn))
}

export function choice({ course }: Adventure, word: Word): Svg {
  const { width, height } = choiceFrame
  return atPlace(placeOf(course), width, height, 0.56) + shown(word, 320, 370, 370)
}

/** The place without anybody: the three words are looked for in it. */
export const placeAlone = ({ course }: Adventure): Svg => atPlace(placeOf(course), frame.width, frame.height, 0.72)

export const regionFrame = { width: 330, height: 330 }
const regionsAt = [
  [40, 110],
  [405, 300],
  [770, 110],
] as const

/** What is looked for, right one first. A name ends with its place in the picture: from the left and from the foot. */
export function regions({ card, main: [first, second, third] }: Adventure): { name: string; draw(): Svg }[] {
  const { width: size } = regionFrame
  return [third, first, second].map((word, index) => {
    const [left, bottom] = regionsAt[(index + card.number) % 3]!
    return {
      name: `${word.id}_${left}_${bottom}`,
      draw: () => glowing(shown(word, size / 2, size / 2, size * 0.72), size),
    }
  })
}

/** One of the little films about how something is said. */
export function talkOf({ course }: Adventure, { about, lines }: Talk): Film {
  const [id, count] = typeof about === 'string' ? [about, 1] : about
  const word = wordById(id)
  if (!word) throw new Error(`a talk is about "${id}", which is no word`)
  const columns = Math.min(count, count > 4 ? 4 : 2)
  const size = count === 1 ? 230 : 260 / columns
  const things = Array.from({ length: count }, (_, index) =>
    shown(
      word,
      480 + size * 1.05 * ((index % columns) - (columns - 1) / 2),
      420 - size * 1.05 * Math.floor(index / columns),
      size,
    ),
  )
  return talkFilm(placeOf(course), things.join(''), ['lily', 'moq'], lines)
}
