import { block, bookShelf, colors, disc, oval, picture, place, record, type Svg, shape, stroke } from '../art'
import {
  art,
  circle,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  locked,
  paperCard,
  ring,
  roundButton,
  row,
  text,
} from '../kit'
import { coverWindow } from './parts/coverWindow'
import { giftStone } from './parts/giftStone'
import { thingButton } from './parts/thingButton'

/**
 * The shadow of something beside the island's path. Each of these things has its feet 12 above the lower edge of its
 * part.
 */
const shadow = (x: number, y: number, width: number): Svg => oval(x, y, width, width / 6, colors.text, 0.22)

const post = { x: 0, y: 0, width: 220, height: 224 } as const
export const islandPost = component('islandPost', { width: post.width, height: post.height }, [
  drawn(
    'img_island_post',
    post,
    shadow(110, 204, 110) +
      block({ x: 86, y: 0, width: 48, height: 206 }, colors.woodDark, 12) +
      block({ x: 86, y: 0, width: 17, height: 200 }, colors.wood, 8),
  ),
])

const card = { width: 430, height: 492 } as const
const scene = { x: 24, y: 24, width: 382, height: 266, radius: 32 }
const star = { width: 54, height: 54 }

/** The card of a lesson; the code leans it to one side or the other. */
export const islandLesson = component('islandLesson', card, [
  paperCard(card, [
    coverWindow('img_island_cover', scene),
    locked('closed', card, { x: 391, y: 24 }),
    text('Unit1-1', { name: 'unit', x: 37, y: 334, width: 260, style: '超小号文字_粗', color: 'caramelDark' }),
    text('Hello, Moq!', { name: 'title', x: 37, y: 382, width: 372, style: '小标题_粗' }),
    row({ name: 'stars', x: 34, y: 414, height: 54, gap: 6 }, [
      image('img_star1', star),
      image('img_star2', star),
      image('img_star3', star),
      image('img_star4', star),
    ]),
    // New stars fly in here.
    frame({ name: 'new_stars', x: 34, y: 414, width: 234, height: 54 }),
    giftStone(334, 300),
  ]),
  frame({ name: 'current', ...card }, [
    ring(card, 'orange', 'orangeLip'),
    roundButton('play', 391, 474, { size: 140, kind: 'main' }),
  ]),
  frame({ name: 'done', x: 343, y: -24, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
])

/** What a finished lesson has opened: its picture book, and below it the letter that tells parents what was learnt. */
export const islandPresents = component('islandPresents', { width: 144, height: 304 }, [
  thingButton('open-book', 72, 72, { name: 'book', size: 132 }),
  thingButton('love-letter', 72, 232, { name: 'letter', size: 132 }),
  frame({ name: 'letter_new', x: 100, y: 156, width: 44, height: 44 }, [circle({ x: 22, y: 22, r: 20, fill: 'red' })]),
])

const disk = { x: 0, y: 0, width: 280, height: 490 } as const
/** The song that three lessons share. */
export const islandSong = component('islandSong', { width: disk.width, height: disk.height }, [
  frame({ name: 'song', width: disk.width, height: disk.height }, [
    drawn(
      'img_island_song',
      disk,
      shadow(130, 472, 84) +
        stroke('M130 466 V230', colors.woodDark, 30) +
        record(130, 134, 250, '#F7CF5E', 'musical-notes'),
    ),
    // This cover is shown until the song's own one is loaded.
    art(
      'img_song_label',
      { x: 62, y: 66, width: 136, height: 136 },
      disc(130, 134, 68, '#F7CF5E') + picture('musical-notes', 130, 134, 78),
      { radius: 68 },
    ),
    frame({ name: 'closed', x: 166, y: 176, width: 96, height: 96 }, [image('img_lock', { width: 96, height: 96 })]),
  ]),
])

const house = { x: 0, y: 0, width: 760, height: 850 } as const
/** The bookcase at the end of the path, with the lessons that the child has finished. */
export const islandBookcase = component('islandBookcase', { width: house.width, height: house.height }, [
  frame({ name: 'bookcase', width: house.width, height: house.height }, [
    drawn('img_island_bookcase', house, place(380, 826, bookHouse())),
    thingButton('sports-medal', 616, 680, { name: 'medals', size: 180 }),
  ]),
])

function bookHouse(): Svg {
  const roof = (y: number, fill: string) =>
    place(
      0,
      y,
      shape('M-340 -540 L-30 -740 Q0 -758 30 -740 L340 -540 Q356 -516 326 -510 H-326 Q-356 -516 -340 -540 Z', fill),
    )
  return (
    shadow(0, 0, 330) +
    block({ x: -230, y: -120, width: 50, height: 124 }, colors.woodDark, 10) +
    block({ x: 180, y: -120, width: 50, height: 124 }, colors.woodDark, 10) +
    block({ x: -280, y: -560, width: 560, height: 480 }, colors.brown, 26) +
    block({ x: -280, y: -570, width: 560, height: 476 }, colors.wood, 26) +
    block({ x: -248, y: -540, width: 496, height: 410 }, '#6B3D20', 16) +
    bookShelf(-236, -360, 472, 170, 44) +
    bookShelf(-236, -152, 472, 160, 12) +
    roof(0, '#A8432C') +
    roof(-14, '#DB6245') +
    stroke('M-250 -566 L-20 -712', '#F09A7E', 13) +
    picture('bird', 150, -714, 100)
  )
}

const board = { x: 0, y: 0, width: 300, height: 370 } as const
const arrow =
  'M-120 -330 H70 Q82 -330 90 -322 L140 -262 L90 -200 Q82 -192 70 -192 H-120 Q-136 -192 -136 -208 V-314 Q-136 -330 -120 -330 Z'

/** The signpost to the next world, with the sign of that world. */
export const islandSignpost = component('islandSignpost', { width: board.width, height: board.height }, [
  frame({ name: 'next', width: board.width, height: board.height }, [
    drawn(
      'img_island_signpost',
      board,
      place(
        146,
        350,
        shadow(0, 0, 70) +
          block({ x: -18, y: -330, width: 36, height: 334 }, colors.woodDark, 10) +
          shape(arrow, colors.brown) +
          place(0, -10, shape(arrow, colors.wood)),
      ),
    ),
    image('img_world_sign_2', { x: 68, y: 26, width: 104, height: 104 }),
  ]),
])
