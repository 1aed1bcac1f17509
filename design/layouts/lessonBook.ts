import { type Box, block, bookCovers, type Color, covers, desk, picture, place } from '../art'
import {
  art,
  backButton,
  backdrop,
  box,
  circle,
  component,
  type DrawnNode,
  drawn,
  frame,
  image,
  left,
  middle,
  paperCard,
  right,
  ring,
  roundButton,
  type Size,
  screen,
  text,
  titleBoard,
} from '../kit'
import { partPictures } from './parts/adventureParts'

/** A lesson as an open book: what it is about on the left page, its parts on the right one. */
const book = { x: 324, y: 206, width: 1560, height: 926 }

function openBook(name: 'green' | 'red', color: Color, fold: number): DrawnNode<never> {
  return drawn(
    `img_lesson_book_${name}`,
    { x: book.x - 44, y: book.y - 40, width: book.width + 88, height: book.height + 90 },
    bookCovers(1104, book.y + book.height / 2, book.width, book.height, color) +
      block(book, '#F2E0BC', 22) +
      [40, 24, 10]
        .map(wide => block({ x: fold - wide, y: book.y, width: wide * 2, height: book.height }, '#8A5226', 0, 0.06))
        .join(''),
  )
}

const table = backdrop('desk', desk)
const about = { x: book.x + 36, y: book.y + 40, width: 452 }
const lessonFold = about.x + about.width + 44
const part = { width: 452, height: 404 } as const
const partAt = (column: 0 | 1, row: 0 | 1) => ({
  x: lessonFold + 50 + column * (part.width + 42),
  y: book.y + 44 + row * (part.height + 30),
  ...part,
})

const scene = { x: 20, y: 20, width: part.width - 40, height: 272 }

export const lessonBook = screen(
  'lessonBook',
  { background: table, pictures: partPictures('scene', scene.width, scene.height) },
  [
    middle(
      openBook('green', '#7FAE5A', lessonFold),
      art('img_lesson_cover', { ...about, height: 339 }, place(about.x, about.y, covers.kite(about.width, 339)), {
        radius: 40,
      }),
      frame({ x: about.x + about.width / 2 - 140, y: about.y - 26, width: 280, height: 78 }, [
        box({ width: 280, height: 68, radius: 30, fill: 'brown', lip: { height: 8, color: 'text' } }),
        text('Episode4', {
          name: 'episode',
          x: 140,
          y: 33,
          width: 250,
          align: 'middle',
          style: '小标题_粗',
          color: 'label',
        }),
      ]),
      frame({ name: 'words', x: about.x - 18, y: about.y + 345, width: about.width + 36, height: 540 }),
      frame({ name: 'part1', ...partAt(0, 0) }),
      frame({ name: 'part2', ...partAt(1, 0) }),
      frame({ name: 'part3', ...partAt(0, 1) }),
      frame({ name: 'part4', ...partAt(1, 1) }),
      titleBoard('Cat, Dog, Duck', { name: 'title', width: 840 }),
    ),
    left(backButton('btn_back')),
    right(
      frame({ name: 'consult', x: 1985, y: 1046, width: 193, height: 193 }),
      frame({ x: 2032, y: 26, width: 132, height: 132, opacity: 0.55 }, [roundButton('letter', 66, 66)]),
      roundButton('letter', 2098, 92, { name: 'report' }),
      frame({ name: 'report_new', x: 2134, y: 26, width: 36, height: 36, hidden: true }, [
        circle({ x: 18, y: 18, r: 18, fill: 'red' }),
      ]),
    ),
  ],
)

const half = { x: book.x + 44, y: book.y + 44, width: 680 }

/** The book of the trial lesson, whose parts are one below the other. */
export const trialBook = screen('trialBook', { background: table }, [
  middle(
    openBook('red', '#DB6245', book.x + book.width / 2),
    art('img_trial_cover', { ...half, height: 510 }, place(half.x, half.y, covers.fair(half.width, 510)), {
      radius: 40,
    }),
    frame({ name: 'cover', ...half, height: 510 }),
    text('Cards', { x: half.x + 6, y: half.y + 562, style: '中标题_粗' }),
    frame({ name: 'words', x: half.x - 20, y: half.y + 590, width: half.width + 42, height: 280 }),
    frame({ name: 'parts', x: book.x + book.width / 2 + 40, y: book.y + 44, width: 690, height: 848 }),
    titleBoard('What Is It?', { name: 'title', width: 840 }),
  ),
  left(backButton('btn_back')),
])

const word = { width: 214, height: 236 } as const
const shown = { x: 14, y: 14, width: 186, height: 136, radius: 32 }
/** A word that is spoken when it is tapped. */
export const lessonWord = component('lessonWord', word, [
  paperCard(word, [
    box({ ...shown, fill: '#FBEFD4' }),
    art('img_lesson_word', { x: 43, y: 18, width: 128, height: 128 }, picture('cat', 107, 82, 120)),
    text('cat', { name: 'word', x: 107, y: 184, width: 190, align: 'middle', style: '小标题_粗' }),
  ]),
])

const badge = { width: 116, height: 116 }
/** How well a part went, as a ring around its star. */
const result = (x: number, y: number) =>
  frame({ name: 'result', x, y, ...badge }, [
    box({ ...badge, radius: 58, fill: 'paper', lip: { height: 8, color: 'tanLip' } }),
    frame({ name: 'ring', x: 10, y: 10, width: 96, height: 96 }),
    image('img_star1', { x: 28, y: 26, width: 60, height: 60 }),
  ])

/** The cover of a locked part: it looks pale, with a lock on it. */
const locked = (card: Size, lock: Box) =>
  frame({ name: 'locked', ...card }, [
    box({ ...card, height: card.height - 14, radius: 48, fill: '#EBD9B8', opacity: 0.62 }),
    image('img_lock', lock),
  ])

export const lessonPart = component('lessonPart', part, [
  paperCard(part, [
    image('img_scene_story', { ...scene, radius: 34 }),
    text('神奇大冒险', { name: 'title', x: 36, y: 340, width: 290, style: '中标题_粗' }),
    locked(part, { x: 156, y: 86, width: 140, height: 140 }),
  ]),
  frame({ name: 'current', ...part }, [
    ring(part, 'orange', 'orangeLip'),
    roundButton('play', 372, 318, { size: 146, kind: 'main' }),
  ]),
  result(322, 268),
])

const line = { width: 690, height: 194 } as const
export const trialPart = component('trialPart', line, [
  paperCard(line, [
    image('img_part_story', { x: 18, y: 18, width: 164, height: 144, radius: 30 }),
    text('Warm up', { name: 'title', x: 230, y: 62, width: 300, style: '中标题_粗' }),
    text('热身', { name: 'chinese', x: 230, y: 120, width: 300, style: '小号文字', color: 'textSoft' }),
    locked(line, { x: 546, y: 38, width: 104, height: 104 }),
  ]),
  frame({ name: 'current', ...line }, [
    ring(line, 'orange', 'orangeLip'),
    roundButton('play', 598, 90, { size: 146, kind: 'main' }),
  ]),
  result(540, 32),
])
