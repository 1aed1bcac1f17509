import { meadow } from '../backgrounds'
import { picture } from '../pictures'
import { house, places } from '../places'
import { roundTree } from '../scenery'
import { block, place, type Svg, shape, stroke } from '../svg'
import { speech, thought } from '../words/parts'
import { elephant } from './elephant'
import { arms, far, loose, on, type Scene, type Story, who } from './page'

const street = (): Svg => far(places.street)

/** Grandma's house, its middle at x. */
const cottage = (x: number, feet: number, size: number): Svg =>
  place(
    x,
    feet,
    house(-200, 0, 400, 250, '#FBE3BE', '#DB8A5A') + block({ x: -38, y: -130, width: 76, height: 130 }, '#94562A', 14),
    { scale: size / 400 },
  )

const way = (): Svg =>
  far(meadow) + shape('M-20 660Q500 540 900 520T1560 420L1590 430Q1300 520 940 570T420 660Z', '#F0DDB0')

/** Those who have got on so far, from the neck to the tail. */
const riders = (x: number, back: number, count: number): Scene =>
  [
    on('bird', x + 110, back + 4, 84, { right: true }),
    who('mouse', x + 30, back + 4, 120, { shadow: false }),
    who('rabbit', x - 50, back + 8, 140, { shadow: false }),
    who('frog', x - 130, back + 14, 116, { shadow: false, motion: 'cheer', moment: 0.5 }),
  ].slice(0, count)

const ouch = (x: number, y: number): Svg =>
  stroke(`M${x} ${y}l-46 -34M${x + 20} ${y - 20}l-22 -52M${x - 10} ${y + 26}l-56 2`, '#E0503F', 12)

export const elephantWantsARide: Story = {
  cover: () => [street(), elephant(820, 600, 440, { eyes: 'happy', trunk: 'ahead' }), ...riders(780, 196, 4)],
  pages: [
    () => [
      way(),
      cottage(1560, 430, 150),
      elephant(500, 610, 430, { eyes: 'happy' }),
      on('wrapped-gift', 800, 616, 110, { is: 'present' }),
    ],
    () => [
      street(),
      elephant(470, 610, 440),
      on('bicycle', 1150, 610, 260, { is: 'bike' }),
      who('jim', 1370, 610, 300, { mirrored: true, pose: arms.up }),
    ],
    () => [street(), on('bus', 1250, 620, 540), elephant(640, 620, 430, { trunk: 'ahead', eyes: 'sad' })],
    () => [street(), on('taxi', 1180, 630, 360), elephant(1160, 410, 360, { sits: true }), ouch(960, 470)],
    () => [
      far(meadow),
      roundTree(640, 590, 660),
      elephant(560, 610, 380, { sits: true, eyes: 'sad' }),
      loose('droplet', 716, 374, 36, { is: 'water' }),
    ],
    () => [
      far(meadow),
      roundTree(300, 590, 640),
      elephant(520, 610, 410),
      loose('bird', 1120, 250, 150),
      speech(1260, 120, 170, 120, 1150, 190, picture('red-question-mark', 0, 0, 80)),
    ],
    () => [
      far(meadow),
      elephant(420, 610, 400, { eyes: 'sad' }),
      thought(1060, 170, 420, 640, 260, cottage(0, 74, 130)),
      on('bird', 1280, 600, 130),
    ],
    () => [
      far(meadow),
      elephant(620, 610, 440, { eyes: 'happy' }),
      ...riders(600, 212, 1),
      loose('red-heart', 1000, 170, 90, { is: 'heart' }),
    ],
    () => [street(), elephant(1180, 610, 420, { eyes: 'happy', trunk: 'ahead' }), ...riders(1140, 226, 4)],
    () => [
      far(meadow),
      cottage(1560, 560, 330),
      elephant(480, 610, 390, { eyes: 'happy', trunk: 'up' }),
      ...riders(440, 254, 4),
      elephant(1230, 610, 360, { left: true, eyes: 'happy', trunk: 'ahead', glasses: true }),
      loose('red-heart', 870, 120, 90, { is: 'heart' }),
    ],
  ],
}
