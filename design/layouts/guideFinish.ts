import {
  actor,
  block,
  boat,
  cloud,
  colors,
  cropped,
  place,
  ridge,
  ripples,
  type Svg,
  shape,
  sky,
  star,
  sun,
} from '../art'
import { button, drawn, middle, panel, screen } from '../kit'

const box = { x: 404, y: 108, width: 1400, height: 812 } as const
const window = { x: 36, y: 36, width: 1328, height: 726 } as const
const stars = { x: 790, y: 10, width: 628, height: 230 } as const

/** The end of what a guest can see without a name: a boat leaves, and one place in it is still free. */
export const guideFinish = screen('guideFinish', { fill: 'mask' }, [
  middle(
    panel(box, [
      drawn('img_free_place', window, place(window.x, window.y, cropped({ ...window, x: 0, y: 0 }, 44, farewell()))),
    ]),
    drawn(
      'img_finish_stars',
      stars,
      [-1, 0, 1].map(at => star(1104 + at * 190, box.y + (at ? 16 : -4), at ? 150 : 190, 'full', at * 10)).join(''),
    ),
    button('一起出发', { name: 'comeAlong', x: 775, y: 900, width: 658 }),
    button('再逛逛', { name: 'lookAround', x: 949, y: 1062, width: 310, kind: 'second' }),
  ),
])

function farewell(): Svg {
  const { width } = window
  const crew =
    actor('fox', -222, 10, 320, { motion: 'cheer', moment: 0.5 }) +
    actor('moqPirate', -52, 14, 400, { motion: 'nod', moment: 0 }) +
    freePlace(138, 10) +
    actor('rabbit', 292, 10, 320, { motion: 'cheer', moment: 0.5, mirrored: true })
  return (
    place(0, -120, sky(width, '#A6DCEE', '#FFF0CE', 'farewell')) +
    sun(width * 0.76, 190, 74) +
    cloud(190, 210, 280) +
    cloud(width - 170, 330, 240) +
    ridge(width, 420, { rise: 34, length: 700, shift: 120, fill: '#BCDFD8', bottom: 470 }).svg +
    block({ x: 0, y: 450, width, height: 500 }, '#62BED2') +
    ripples(width, 500, 780, '#93DAE4', 19) +
    boat(width / 2, 670, 1.3, crew)
  )
}

/** The free place in the boat. */
function freePlace(x: number, y: number): Svg {
  const line =
    'M-62 0 V-84 Q-62 -140 -26 -152 Q-84 -176 -80 -232 Q-74 -300 0 -302 Q74 -300 80 -232 Q84 -176 26 -152 Q62 -140 62 -84 V0'
  return place(
    x,
    y,
    shape(`${line} Z`, colors.label, 0.6) +
      `<path d="${line}" fill="none" stroke="#FFFFFF" stroke-width="11" stroke-linecap="round" stroke-dasharray="26 24"/>` +
      star(0, -226, 96),
  )
}
