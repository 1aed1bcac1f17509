import { actor, appIcon, block, colors, disc, face, faded, oval, picture, roundButton, type Svg, stroke } from './art'
import type { Picture } from './kit'

export const older = (name: string, width: number, height: number, svg: Svg): Picture => ({
  path: `assets/kiv/images/${name}.png`,
  width,
  height,
  svg,
})

/** A light that fades outwards; the app colours it. */
const glow = [60, 46, 34, 22].map((radius, ring) => disc(64, 64, radius, '#FFFFFF', 0.14 + ring * 0.24)).join('')

const bubble =
  disc(64, 64, 58, '#FFFFFF', 0.22) +
  `<circle cx="64" cy="64" r="55" fill="none" stroke="#FFFFFF" stroke-width="6" opacity="0.6"/>` +
  stroke('M30 58 A38 38 0 0 1 58 30', '#FFFFFF', 10, 0.9)

/** Pieces of fog. None reaches the edge, which would be seen as a line that drifts across the display. */
const fog = [
  [264, 380, 260, 60],
  [520, 300, 330, 74],
  [820, 400, 280, 62],
  [380, 470, 300, 54],
  [760, 210, 220, 48],
]
  .map(([x = 0, y = 0, rx = 0, ry = 0]) => oval(x, y, rx, ry, '#FFFFFF', 0.16))
  .join('')

/** The back of a card with a wrong answer, with the fox on it. */
function foxBack(width: number, height: number): Svg {
  const x = width / 2
  const y = height / 2
  const radius = Math.min(width, height) * 0.36
  const spots = [-0.4, -0.135, 0.135, 0.4].flatMap(across => [-0.41, 0.41].map(down => [across, down] as const))
  const sides = [-0.42, 0.42].flatMap(across => [-0.2, 0, 0.2].map(down => [across, down] as const))
  const round = 'fox-back'
  return (
    block({ x: 0, y: 0, width, height }, '#E9A13B') +
    [...spots, ...sides].map(([across, down]) => disc(x + across * width, y + down * height, 11, '#F7B36A')).join('') +
    disc(x, y, radius, '#FCE5B8') +
    `<clipPath id="${round}"><circle cx="${x}" cy="${y}" r="${radius}"/></clipPath>` +
    `<g clip-path="url(#${round})">${actor('fox', x, y + radius * 2, radius * 2.7)}</g>`
  )
}

/** The cover that a child rubs away. */
const scratchCover =
  block({ x: 0, y: 0, width: 366, height: 438 }, '#D8CBB4') +
  faded(
    0.28,
    [-1, 0, 1]
      .flatMap(row =>
        [-1, 0, 1].map(column =>
          picture('paw-prints', 183 + column * 118 + row * 12, 219 + row * 140, 62, column * 14),
        ),
      )
      .join(''),
  ) +
  stroke('M40 26 H200', '#EFE6D4', 12)

/** The teacher who helps parents, as a button. */
const service = face('teacher', 97, 88, 86) + roundButton('chat', 158, 150, { size: 66 })

/** A drawing on a disc that can be tapped. */
const menuPicture = (drawing: Svg) => disc(120, 128, 84, colors.tanLip) + disc(120, 116, 84, '#FCE5B8') + drawing

/** The pictures of the older screens, by their own paths. */
export const olderPictures: readonly Picture[] = [
  older('AppStore-1024', 512, 512, appIcon()),
  older('baby_info/up_step', 150, 150, roundButton('back', 75, 75, { size: 136 })),
  older('baby_info/next_step', 150, 150, roundButton('forward', 75, 75, { size: 136, kind: 'main' })),
  older(
    'complete',
    120,
    120,
    disc(60, 60, 58, '#FFFFFF') + disc(60, 60, 49, colors.lime) + stroke('M40 62 L54 76 L81 45', '#FFFFFF', 13),
  ),
  older('ic_class_mate', 240, 240, menuPicture(face('jim', 90, 112, 46) + face('rabbit', 154, 122, 46))),
  older('ic_knowledge', 240, 240, menuPicture(picture('television', 120, 116, 108))),
  older('ic_world_card', 240, 240, menuPicture(picture('joker', 120, 116, 108))),
  older('ic_new_mesg', 84, 80, disc(42, 42, 25, '#A92A14') + disc(42, 38, 25, colors.red) + disc(34, 30, 7, '#F08A78')),
  older('ic_consult', 193, 193, service),
  older('ic_consult_and_close', 193, 193, service + roundButton('close', 27, 27, { size: 52 })),
  older('bg_fox_head_l', 556, 542, foxBack(556, 542)),
  older('bg_fox_card', 366, 438, foxBack(366, 438)),
  older('L1', 440, 440, block({ x: 0, y: 0, width: 440, height: 440 }, '#FFDD94') + actor('moq', 220, 424, 380)),
  older('scratch_cover', 366, 438, scratchCover),
  older('home/dot', 128, 128, glow),
  older('home/bubble', 128, 128, bubble),
  older('home/fog', 1104, 621, fog),
]
