import { actor, colors, disc, picture, place, plank, sign, stroke, worlds, worldWidth } from '../art'
import {
  art,
  canvas,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  right,
  roundButton,
  screen,
  spare,
  text,
  wide,
} from '../kit'
import { childPicture } from './parts/childPicture'
import { islandsButton } from './parts/islandsButton'
import { thingButton } from './parts/thingButton'

const height = 1242
const bar = { x: 624, y: 1078, width: 960, height: 140 }

/** The island for beginners, where Moq runs along a path from lesson to lesson. */
export const homekiv = screen('Homekiv', { fill: '#A4DBEF' }, [
  wide(frame({ name: 'path', width: canvas.width, height })),
  middle(
    drawn('img_island_bar', bar, plank(bar)),
    frame({ name: 'games', x: bar.x, y: bar.y - 62, width: bar.width, height: 180 }, [
      ...(
        [
          ['to_books', 'books'],
          ['to_cards', 'joker'],
          ['to_songs', 'musical-notes'],
          ['to_game', 'video-game'],
          ['to_radio', 'radio'],
        ] as const
      ).map(([name, thing], index) => thingButton(thing, 130 + index * 175, 84, { name, size: 140 })),
    ]),
    frame({ name: 'worlds', x: 894, y: 0, width: 420, height: 250 }),
  ),
  left(childPicture('my_btn'), islandsButton(), thingButton('trophy', 392, 92, { name: 'rank_btn' })),
  right(
    thingButton('woman-teacher', 1690, 92, { name: 'add_teacher' }),
    roundButton('here', 1826, 92, { name: 'go_current_btn' }),
    thingButton('party-popper', 1962, 92, { name: 'exchange_btn' }),
    roundButton('gear', 2098, 92, { name: 'setting_btn' }),
  ),
])

const lands = worlds.map(({ draw }, index) => {
  const name = `island_${index + 1}`
  return { name, picture: { path: `assets/x/images/bg/${name}.webp`, width: worldWidth, height, svg: draw() } }
})

/** The land behind the path. It moves slower than the path, and is wider than any screen. */
export const islandWorld = component(
  'islandWorld',
  { width: worldWidth, height, background: lands[0], pictures: lands.map(({ picture }) => picture) },
  [],
)

const whole = { x: 0, y: 0, width: 420, height: 250 } as const
const pull = { x: 160, y: 120, width: 100, height: 130 }
const pullRing = (turn: number) =>
  stroke('M210 130 V176', '#A9773F', 14) +
  disc(210, 196, 40, colors.tanLip) +
  disc(210, 188, 40, '#FCE5B8') +
  place(210, 188, sign('forward', 0, 0, 56, colors.brown), { turn })

/** The board with the current world; a tap shows all five. */
export const islandLevel = component(
  'islandLevel',
  {
    width: whole.width,
    height: whole.height,
    // The last sign stands for what comes after the island.
    pictures: [...worlds.map(({ sign: thing }) => thing), 'graduation-cap'].map((thing, index) =>
      spare(`img_world_sign_${index + 1}`, 104, 104, picture(thing, 52, 52, 84)),
    ),
  },
  [
    art('img_level_closed', pull, pullRing(90)),
    art('img_level_open', pull, pullRing(-90)),
    drawn('img_level_plank', whole, plank({ x: 0, y: 32, width: 420, height: 116 })),
    image('img_world_sign_1', { x: 46, y: 32, width: 104, height: 104 }),
    text('Level 1', {
      name: 'level',
      x: 256,
      y: 82,
      width: 240,
      align: 'middle',
      style: '大标题_粗',
      color: 'label',
      shadow: 'brown',
    }),
  ],
)

const board = { x: 0, y: 0, width: 1460, height: 396 } as const
const rope = (x: number) => stroke(`M${x} -20 V40`, '#A9773F', 14) + stroke(`M${x - 3} -20 V40`, colors.tan, 6)

/** The board with all five worlds; the current one is lime. */
export const islandLevels = component('islandLevels', { width: board.width, height: 396 }, [
  drawn('img_worlds_board', board, rope(580) + rope(880) + plank({ ...board, y: 14, height: 372 })),
  ...([1, 2, 3, 4, 5] as const).map(level => worldWindow(level)),
])

function worldWindow<const Level extends 1 | 2 | 3 | 4 | 5>(level: Level) {
  const r = 118
  const apart = 276
  const size = { width: 2 * r + 32, height: 2 * r + 110 }
  const x = size.width / 2
  const y = r + 14
  const { draw, sight, costume, flies } = worlds[level - 1]!
  const scale = 0.27
  const ring = (face: string, under: string) =>
    `<circle cx="${x}" cy="${y + 12}" r="${r + 7}" fill="none" stroke="${under}" stroke-width="14"/>` +
    `<circle cx="${x}" cy="${y}" r="${r + 7}" fill="none" stroke="${face}" stroke-width="14"/>` +
    disc(x, y + r + 30, 44, under) +
    disc(x, y + r + 24, 44, face)
  const view =
    `<clipPath id="world-${level}"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath><g clip-path="url(#world-${level})">` +
    place(x - sight * scale, y + r - 1080 * scale, draw(), { scale }) +
    actor(costume, x, y + r - (flies ? 22 : 10), 170, { motion: flies ? 'fly' : 'speakHappy', moment: 0.4 }) +
    '</g>'
  const part = { x: 0, y: 0, ...size }
  const number = (color: 'label' | 'text') =>
    text(`${level}`, { x, y: y + r + 24, align: 'middle', style: '中标题_粗', color })
  return frame({ name: `world_${level}`, x: 730 + (level - 3) * apart - x, y: 26, ...size }, [
    art(`img_world_window_${level}`, part, view),
    drawn('img_world_ring', part, ring('#FCE5B8', colors.tanLip)),
    number('text'),
    frame({ name: `chosen_${level}`, ...size }, [
      drawn('img_world_chosen', part, ring(colors.lime, colors.greenLip)),
      number('label'),
    ]),
  ])
}
