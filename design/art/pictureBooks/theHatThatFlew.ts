import { farm, meadow } from '../backgrounds'
import { picture } from '../pictures'
import { cloud, ripples, roundTree, sky, sun } from '../scenery'
import { block, place, type Svg, shape } from '../svg'
import { arms, far, loose, on, type Piece, type Scene, type Story, who } from './page'
import { wind } from './props'

/** The hat on the boy's head, its peak on the side to which he looks. */
const capOn = (x: number, y: number, size: number, turn = 0, right = true): Piece =>
  loose('billed-cap', x, y, size, { right, turn, is: 'hat' })

const boy = (x: number, feet: number, height: number, doing: Parameters<typeof who>[4] = {}): Piece =>
  who('jim', x, feet, height, doing)

/** Waves in front of something that floats. */
const swell = (y: number, fill: string): Svg =>
  shape(`M-40 ${y}${Array.from({ length: 16 }, () => 'q58 -34 116 0').join('')}V660H-40Z`, fill)

const open = (): Svg =>
  far(
    width =>
      sky(width, '#9EDCF0', '#FFF4DA', 'openSea') +
      sun(width * 0.16, 220, 84) +
      cloud(width * 0.34, 230, 300) +
      cloud(width * 0.86, 200, 260) +
      block({ x: 0, y: 560, width, height: 700 }, '#48A8C3') +
      ripples(width, 600, 760, '#93DBE4'),
  )

const tree = { x: 1220, feet: 600 }
/** The hat in the branches, with two birds in it. */
const nest = (x: number, y: number, size: number, awake = false): Piece => ({
  is: 'bird',
  svg:
    place(x - size * 0.2, y - size * 0.3, picture('bird', 0, 0, size * 0.56)) +
    place(x + size * 0.2, y - size * 0.3, picture('bird', 0, 0, size * 0.56), { mirrored: true }) +
    place(x, y, picture('billed-cap', 0, 0, size, 180)) +
    (awake ? '' : picture('zzz', x + size * 0.62, y - size * 0.72, size * 0.4)),
  box: { x: x - size / 2, y: y - size * 0.6, width: size, height: size },
})

const underTheTree = (...more: Scene): Scene => [
  far(meadow),
  roundTree(tree.x, tree.feet, 660),
  nest(tree.x, 190, 170, true),
  ...more,
]

export const theHatThatFlew: Story = {
  cover: () => [
    far(meadow),
    wind(560, 170, 340),
    capOn(1010, 170, 230, -18),
    boy(640, 610, 380, { pose: arms.up }),
    place(1240, 330, picture('leaf-fluttering-in-wind', 0, 0, 110)),
  ],
  pages: [
    () => [far(meadow), boy(560, 600, 440, { motion: 'speakHappy', moment: 0.5 }), capOn(566, 172, 250)],
    () => [
      far(meadow),
      wind(700, 120, 330),
      capOn(1200, 130, 180, -24),
      place(1370, 250, picture('leaf-fluttering-in-wind', 0, 0, 90)),
      boy(560, 600, 370, { pose: arms.up }),
    ],
    () => [
      far(farm),
      on('cow', 560, 590, 420, { right: true }),
      capOn(712, 236, 170, 8),
      who('hen', 1230, 590, 210, { mirrored: true, motion: 'cheer', moment: 0.5 }),
    ],
    () => [
      far(farm),
      wind(780, 110, 330),
      capOn(1260, 120, 170, -20),
      on('cow', 520, 590, 400, { right: true }),
      place(1440, 260, picture('leaf-fluttering-in-wind', 0, 0, 90)),
    ],
    () => [
      far(meadow),
      on('ewe', 560, 590, 400, { right: true, is: 'sheep' }),
      capOn(690, 232, 96, 6),
      on('ewe', 1250, 580, 260, { is: 'sheep' }),
    ],
    () => [
      open(),
      swell(390, '#3F9CB8'),
      loose('crab', 1130, 316, 210),
      place(1130, 430, picture('billed-cap', 0, 0, 330, 180)),
      swell(490, '#3790AE'),
      loose('fish', 480, 440, 110, { right: true }),
      swell(560, '#2F83A1'),
      loose('tropical-fish', 640, 600, 100, { is: 'fish' }),
    ],
    () => [far(meadow), roundTree(560, 640, 780), nest(560, 292, 270), on('rabbit', 1230, 590, 150)],
    () =>
      underTheTree(
        who('girl', 1000, 600, 300, { mirrored: true, motion: 'point', moment: 0.5 }),
        boy(560, 600, 310, { motion: 'think', moment: 0.5 }),
      ),
    () =>
      underTheTree(
        who('girl', 480, 600, 300, { motion: 'speakHappy', moment: 0.5 }),
        boy(680, 600, 310, { motion: 'point', moment: 0.5 }),
        loose('red-heart', 960, 130, 70, { is: 'heart' }),
      ),
  ],
}
