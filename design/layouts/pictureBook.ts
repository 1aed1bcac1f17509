import { block, colors, desk, disc, picture, place, record, type Svg, sign, star } from '../art'
import {
  backdrop,
  box,
  button,
  circle,
  component,
  drawn,
  frame,
  left,
  middle,
  right,
  roundButton,
  row,
  screen,
  spare,
  standing,
  text,
} from '../kit'

const sheet = { x: 204, y: 120, width: 1800, height: 920 } as const

const covers = (color: string, under: string): Svg => {
  const { x, y, width, height } = sheet
  return (
    block({ x: x - 26, y: y - 12, width: width + 52, height: height + 50 }, '#3B1F12', 40, 0.25) +
    block({ x: x - 26, y: y - 24, width: width + 52, height: height + 54 }, under, 40) +
    block({ x: x - 26, y: y - 24, width: width + 52, height: height + 46 }, color, 40) +
    [14, 7]
      .map(deep => block({ x: x - deep, y: y + deep, width: width + 2 * deep, height: height - deep }, '#E6D2AE', 26))
      .join('')
  )
}

const around = { x: sheet.x - 30, y: sheet.y - 28, width: sheet.width + 60, height: sheet.height + 70 }

/** The speaker before the word for a thing that was tapped. */
const speaker = spare('img_thing_speaker', 60, 60, sign('speaker', 30, 30, 60, colors.caramel))

/**
 * A picture book on a desk, which is read aloud. The orange button turns the page, or is the microphone where the child
 * reads.
 */
export const pictureBook = screen('pictureBook', { background: backdrop('desk', desk), pictures: [speaker] }, [
  standing(
    'middle',
    1050,
    // This frame lets the things beside the book keep their size.
    frame({ x: 30, y: 600, width: 2148, height: 0 }),
    drawn('img_book_boards', around, covers('#3F7F9A', '#2F6178')),
    frame({ name: 'comp_book', ...sheet }),
  ),
  left(
    roundButton('close', 110, 92, { name: 'close' }),
    frame({ name: 'before', x: 35, y: 505, width: 150, height: 150 }, [roundButton('back', 75, 75)]),
  ),
  right(
    frame({ name: 'next', x: 2003, y: 485, width: 190, height: 190 }, [
      roundButton('forward', 95, 95, { size: 150, kind: 'main' }),
    ]),
    frame({ name: 'skip', x: 2023, y: 505, width: 150, height: 150 }, [roundButton('forward', 75, 75)]),
    frame({ name: 'comp_drum', x: 2020, y: 34, width: 150, height: 150 }),
  ),
  middle(
    frame({ name: 'comp_microphone', x: 954, y: 930, width: 300, height: 300 }),
    row({ name: 'buttons', x: 704, y: 1060, width: 800, height: 170, gap: 40, along: 'middle' }, [
      frame({ name: 'listen', width: 132, height: 132 }, [roundButton('speaker', 66, 66)]),
      frame({ name: 'read', width: 132, height: 132 }, [roundButton('microphone', 66, 66)]),
      frame({ name: 'speak', width: 166, height: 166 }, [
        roundButton('microphone', 83, 80, { size: 154, kind: 'main' }),
      ]),
    ]),
  ),
])

const half = { width: 900, height: 920 } as const
const disk = { x: 450, y: 400, size: 560 }

/** The left half of the last page: the whole book in the child's own voice, on a record with its picture. */
export const bookRecord = component('bookRecord', half, [
  box({ ...half, fill: '#CDE9EA' }),
  box({ y: 700, width: half.width, height: half.height - 700, fill: '#9FD4D6' }),
  drawn(
    'img_own_record',
    { x: 60, y: 40, width: 780, height: 860 },
    disc(disk.x, disk.y, disk.size * 0.64, '#FFFFFF', 0.35) +
      record(disk.x, disk.y, disk.size, '#F08A4B', 'musical-notes') +
      picture('musical-note', 130, 150, 92, -12) +
      picture('musical-notes', 760, 150, 100, 10) +
      place(170, 790, picture('duck', 0, 0, 160), { mirrored: true }) +
      picture('frog', 560, 810, 120) +
      picture('duck', 730, 790, 160),
  ),
  circle({ x: disk.x, y: disk.y, r: 122, fill: 'label' }),
  frame({ name: 'face', x: disk.x - 110, y: disk.y - 110, width: 220, height: 220 }),
  frame({ name: 'play_own', x: 550, y: 500, width: 210, height: 210 }, [
    roundButton('play', 105, 100, { size: 190, kind: 'main' }),
  ]),
  frame({ name: 'read_first', x: 550, y: 500, width: 210, height: 210 }, [
    roundButton('microphone', 105, 100, { size: 190, kind: 'main' }),
  ]),
])

const stars = [
  { x: 274, y: 214, size: 170, turn: -12 },
  { x: 450, y: 170, size: 220, turn: 0 },
  { x: 626, y: 214, size: 170, turn: 12 },
] as const

/** The right half of the last page: how well the child read, page by page. */
export const bookStars = component('bookStars', half, [
  ...stars.map(one => starAt('empty', one)),
  frame({ name: 'star_1', ...half }, [starAt('full', stars[0])]),
  frame({ name: 'star_2', ...half }, [starAt('full', stars[1])]),
  frame({ name: 'star_3', ...half }, [starAt('full', stars[2])]),
  text('Too Many Ducks', {
    name: 'title',
    x: 450,
    y: 386,
    width: 800,
    align: 'middle',
    style: '大标题_粗',
    scale: 1.2,
  }),
  roundButton('share', 800, 100, { name: 'share' }),
  frame({ name: 'dots', x: 50, y: 460, width: 800, height: 100 }),
  // On a narrow screen the book is small, so that a finger gets more room than the buttons have.
  frame({ name: 'again', x: 30, y: 630, width: 410, height: 200 }, [
    button('再读一次', { x: 5, y: 40, width: 400, kind: 'second' }),
  ]),
  frame({ name: 'next_book', x: 460, y: 630, width: 410, height: 200 }, [
    button('下一本', { x: 5, y: 40, width: 400, kind: 'second' }),
  ]),
])

function starAt(fill: 'full' | 'empty', { x, y, size, turn }: (typeof stars)[number]) {
  const room = size * 1.3
  const part = { x: x - room / 2, y: y - room / 2, width: room, height: room }
  return drawn(`img_book_star_${fill}_${x}`, part, star(x, y, size, fill, turn))
}
