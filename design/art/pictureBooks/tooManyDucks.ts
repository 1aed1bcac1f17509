import { bed } from '../interiors'
import { picture } from '../pictures'
import { place, type Svg, stroke } from '../svg'
import { person } from '../words/parts'
import { elephant } from './elephant'
import { arms, loose, on, type Piece, type Story, who } from './page'
import { bathroom, nursery, tub } from './props'

const bath = { x: 1180, feet: 560, width: 540 }

/** Ducks in the foam, the first one in front of the tap. */
const bathing = (count: number): Svg =>
  Array.from({ length: count }, (_, index) =>
    place(-200 + index * (count > 3 ? 112 : 130), -44 - (index % 2) * 8, picture('duck', 0, 0, 128), {
      mirrored: index % 2 > 0,
    }),
  ).join('')

const tubWith = (inside: Svg, is = 'bathtub'): Piece => ({
  is,
  svg: tub(bath.x, bath.feet, bath.width, inside),
  box: { x: bath.x - 270, y: bath.feet - 290, width: 540, height: 290 },
})

/** Water from the elephant's trunk, in an arch. */
const shower = (x: number, y: number): Svg =>
  [0, 1, 2, 3]
    .map(index =>
      stroke(`M${x} ${y}q${-40 - index * 26} ${-90 - index * 8} ${-70 - index * 44} ${50 + index * 6}`, '#8FD3EA', 10),
    )
    .join('') +
  [0, 1, 2, 3, 4].map(index => picture('droplet', x - 60 - index * 36, y + 70 + (index % 2) * 26, 30)).join('')

export const tooManyDucks: Story = {
  cover: () => [
    bathroom(),
    who('jim', 520, 580, 330, { pose: arms.up }),
    { ...tubWith(bathing(4)), svg: place(-180, 20, tub(bath.x, bath.feet, bath.width, bathing(4))) },
    on('duck', 640, 630, 130, { right: true }),
    on('duck', 1280, 640, 140),
  ],
  pages: [
    () => [
      bathroom(),
      who('jim', 470, 570, 330, { motion: 'point', moment: 0.5 }),
      tubWith(''),
      loose('bubbles', 1120, 190, 130),
      loose('bubbles', 1290, 120, 90),
    ],
    () => [bathroom(), who('jim', 560, 570, 330, { motion: 'speakHappy', moment: 0.5 }), tubWith(bathing(1), 'duck')],
    () => [bathroom(), who('jim', 560, 570, 330, { motion: 'cheer', moment: 0.5 }), tubWith(bathing(2), 'duck')],
    () => [
      bathroom(),
      who('jim', 420, 560, 330, { motion: 'point', moment: 0.5 }),
      tubWith(bathing(3), 'duck'),
      who('frog', 720, 610, 170, { motion: 'speakHappy', moment: 0.5 }),
    ],
    () => [
      bathroom(),
      who('jim', 470, 560, 330, { pose: arms.up }),
      tubWith(bathing(4), 'duck'),
      on('duck', 690, 620, 130, { right: true }),
      on('duck', 1560, 620, 130),
    ],
    () => [
      bathroom(),
      {
        ...tubWith(bathing(4), 'duck'),
        svg: place(-830, 0, tub(bath.x, bath.feet, 460, bathing(4))),
        box: { x: 120, y: 300, width: 460, height: 260 },
      },
      who('jim', 680, 600, 310, { pose: arms.up }),
      elephant(1310, 620, 560, { left: true }),
    ],
    () => [
      bathroom(),
      elephant(1210, 500, 440, { left: true, trunk: 'ahead' }),
      tubWith(''),
      ...[760, 1600].map((x, index) => on('duck', x, 600 + index * 20, 120, { right: index > 0 })),
      on('duck', 300, 630, 130, { right: true }),
      loose('sweat-droplets', 880, 280, 120),
      who('jim', 540, 570, 330, {
        pose: { ...arms.ahead, parts: { ...arms.ahead.parts, mouth: 'wide', brows: 'firm' } },
      }),
    ],
    () => [
      bathroom(),
      elephant(1290, 600, 500, { left: true, trunk: 'up', eyes: 'happy' }),
      {
        ...tubWith('', 'boy'),
        svg: place(
          -620,
          40,
          tub(bath.x, bath.feet, bath.width, person('jim', 0, 190, 400, { shadow: false, pose: arms.up })),
        ),
        box: { x: 290, y: 180, width: 540, height: 420 },
      },
      shower(790, 100),
      on('duck', 180, 620, 120, { right: true }),
    ],
    () => [
      nursery(true),
      bed(640, 570, 560, 'jim'),
      elephant(270, 610, 420, { eyes: 'closed' }),
      ...[1290, 1410, 1530].map(x => on('duck', x, 610, 116)),
      loose('zzz', 820, 190, 90),
    ],
  ],
}
