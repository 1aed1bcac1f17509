import { motions } from '../../characters/motions'
import {
  type Actor,
  actor,
  awning,
  bed,
  block,
  type Color,
  clock,
  cloud,
  colors,
  cropped,
  disc,
  face,
  faded,
  figure,
  house,
  oval,
  picture,
  place,
  puzzle,
  ridge,
  ring,
  roundTree,
  type Svg,
  shape,
  sign,
  star,
  stroke,
  sun,
} from '..'
import {
  arrow,
  cross,
  dotted,
  figures,
  greyed,
  ground,
  hands,
  leaf,
  partly,
  person,
  scene,
  sparkle,
  speech,
  steam,
  table,
  thought,
  tick,
  toned,
} from './parts'
import type { WordCard } from './wordCard'

const ink = colors.text

/** The outline of a drawing, filled with one colour. */
const silhouette = (drawing: Svg, color: Color) =>
  drawing.replace(/#([0-9a-f]{6}|[0-9a-f]{3})\b/gi, color).replace(/ opacity="[^"]*"/g, '')

const sitting = { hips: { y: 34 }, nearFoot: { x: 80, y: -8, angle: -28 }, farFoot: { x: 110, y: -16, angle: -28 } }

const crate = (x: number, top: number, width: number, height: number) =>
  block({ x: x - width / 2, y: top, width, height }, colors.wood, 18) +
  [0, 1, 2]
    .map(row =>
      block(
        {
          x: x - width / 2 + 10,
          y: top + 8 + (row * (height - 10)) / 3,
          width: width - 20,
          height: (height - 10) / 3 - 8,
        },
        colors.woodLight,
        10,
      ),
    )
    .join('')

const drops = (at: [number, number][], size = 40) => at.map(([x, y]) => picture('droplet', x, y, size)).join('')
const stretched = (x: number, y: number, wide: number, tall: number, drawing: Svg) =>
  `<g transform="translate(${x} ${y}) scale(${wide} ${tall})">${drawing}</g>`
const water = (top: number, left = 24, width = 432, bottom = 456) => {
  const waves = Array.from({ length: Math.round(width / 54) }, () => 'q13.5 -16 27 0t27 0').join('')
  return shape(
    `M${left} ${top}${waves}V${bottom - 40}Q${left + width} ${bottom} ${left + width - 40} ${bottom}H${left + 40}Q${left} ${bottom} ${left} ${bottom - 40}Z`,
    '#6CCBE8',
  )
}
/** The flag of the United Kingdom, twice as wide as high. */
const britain = (x: number, y: number, width: number) => {
  const box = { x: -60, y: -30, width: 120, height: 60 }
  const saltire = 'M-60 -30L60 30M60 -30L-60 30'
  return place(
    x,
    y,
    `<clipPath id="union-saltire"><path d="M0 0H60V30ZV30H-60ZH-60V-30ZV-30H60Z"/></clipPath>` +
      cropped(
        box,
        4,
        block(box, '#2F4F96') +
          stroke(saltire, '#FFFDF7', 12) +
          `<g clip-path="url(#union-saltire)">${stroke(saltire, '#D8392B', 8)}</g>` +
          stroke('M0 -60V60M-80 0H80', '#FFFDF7', 20) +
          stroke('M0 -60V60M-80 0H80', '#D8392B', 12),
      ),
    { scale: width / 120 },
  )
}
const pencil = (x: number, y: number, long: number) =>
  place(
    x,
    y,
    block({ x: -long / 2, y: -24, width: 40, height: 48 }, '#F0597A', 12) +
      block({ x: -long / 2 + 30, y: -24, width: 20, height: 48 }, '#B59C80') +
      block({ x: -long / 2 + 50, y: -24, width: long - 110, height: 48 }, '#FAA61F') +
      block({ x: -long / 2 + 50, y: -24, width: long - 110, height: 16 }, '#FFCF33') +
      shape(`M${long / 2 - 60} -24L${long / 2} 0L${long / 2 - 60} 24Z`, '#F4D9B0') +
      shape(`M${long / 2 - 20} -8L${long / 2} 0L${long / 2 - 20} 8Z`, ink),
  )
const cube = (x: number, y: number, size: number) =>
  place(
    x,
    y,
    shape('M0 -10L10 -5V6L0 11L-10 6V-5Z', '#F7EEDF') +
      shape('M0 0L10 -5V6L0 11Z', '#E2D0B5') +
      shape('M0 -10L10 -5L0 0L-10 -5Z', '#FFFFFF') +
      stroke('M0 -10L10 -5V6L0 11L-10 6V-5Z', '#C9B393', 0.7),
    { scale: size / 20 },
  )
const glass = (x: number, y: number, size: number) =>
  place(
    x,
    y,
    shape('M-34 -50H34L26 46Q25 52 18 52H-18Q-25 52 -26 46Z', '#DDF1F5') +
      shape('M-30 -18H30L25 42Q24 47 17 47H-17Q-24 47 -25 42Z', '#45B5D6') +
      stroke('M-34 -50L-26 46Q-25 52 -18 52H18Q25 52 26 46L34 -50', '#9BCBD8', 6),
    { scale: size / 110 },
  )
/** A tool in a hand at 0, 0, which holds it by the end of its handle. */
const tool = (name: string, size: number, turn = 0) =>
  place(0, 0, place(size * 0.36, -size * 0.36, picture(name, 0, 0, size), { mirrored: true }), { turn })
const span = (x1: number, y1: number, x2: number, y2: number, color: Color = colors.orange) =>
  arrow(x1, y1, x2, y2, { color: color }) + arrow(x2, y2, x1, y1, { color: color })

const shirt = 'M-80 -200Q0 -150 80 -200L204 -120L156 -20L110 -46V200H-110V-46L-156 -20L-204 -120Z'

/** The shape `d` in stripes; each shape needs a `name` of its own. */
const striped = (name: string, x: number, y: number, scale: number, d: string, color: Color) =>
  place(
    x,
    y,
    `<clipPath id="striped-${name}"><path d="${d}"/></clipPath>${shape(d, '#FFFDF7')}<g clip-path="url(#striped-${name})">${[-4, -3, -2, -1, 0, 1, 2, 3, 4].map(at => block({ x: -210, y: (at * 44 - 11) / scale, width: 420, height: 22 / scale }, color)).join('')}</g>${stroke(d, color, 8 / scale)}`,
    { scale },
  )

/** A character in a team shirt: what it wears in yellow or pink becomes red. */
const inRed = (drawing: Svg) =>
  drawing
    .replace(/#(f5bb3a|f9c945|ef8088|ee6a52)/g, '#DE4A38')
    .replace(/#(dc9926|e3a52f|d5646f|cf5241)/g, '#B93428')
    .replace(/#(ef9643|ffd88c)/g, '#EC6652')
    .replace(/#(d1782b|efba62)/g, '#A82A20')

/** The words from s to z. */
export const sToZ: Record<string, WordCard> = {
  sing: {
    clear: true,
    draw: () =>
      actor('girl', 210, 452, 420, { motion: 'speakHappy', moment: 0.5, mouth: 'wide' }) +
      picture('microphone', 268, 292, 120, -8) +
      picture('musical-notes', 396, 120, 140, 8),
  },
  triangle: { clear: true, draw: () => shape('M240 60 L440 410 H40 Z', '#EB4B33') },
  toy: {
    clear: true,
    draw: () =>
      picture('teddy-bear', 140, 190, 190) +
      picture('robot', 330, 180, 180) +
      picture('volleyball', 236, 236, 110) +
      picture('nesting-dolls', 236, 120, 120) +
      crate(240, 262, 400, 180),
  },
  sister: {
    clear: false,
    draw: () => greyed(actor('jim', 96, 440, 230)) + actor('girl', 300, 450, 370) + picture('red-heart', 150, 130, 90),
  },
  want: {
    clear: false,
    draw: () =>
      person('girl', 130, 450, 300, {
        pose: hands([70, -290], [270, -320], { nearHand: 'open', farHand: 'open', mouth: 'open' }),
      }) + thought(332, 134, 236, 190, 200, picture('soft-ice-cream', 0, 0, 150)),
  },
  weather: {
    clear: true,
    draw: () =>
      picture('sun', 130, 130, 200) +
      picture('cloud-with-rain', 345, 130, 200) +
      picture('cloud-with-snow', 130, 345, 200) +
      picture('cloud-with-lightning', 345, 345, 200),
  },
  she: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 100, 440, 230) + actor('monkey', 385, 440, 230)) +
      actor('girl', 245, 450, 300) +
      picture('backhand-index-pointing-down', 250, 66, 84),
  },
  zoo: {
    clear: true,
    draw: () =>
      picture('giraffe', 130, 240, 230) +
      picture('elephant', 330, 290, 200) +
      picture('lion', 190, 360, 130) +
      block({ x: 24, y: 90, width: 36, height: 366 }, colors.woodDark, 10) +
      block({ x: 420, y: 90, width: 36, height: 366 }, colors.woodDark, 10) +
      block({ x: 24, y: 30, width: 432, height: 84 }, colors.wood, 26) +
      picture('paw-prints', 240, 72, 68) +
      Array.from({ length: 8 }, (_, index) =>
        block({ x: 72 + index * 44, y: 370, width: 20, height: 86 }, colors.woodLight, 8),
      ).join('') +
      block({ x: 60, y: 396, width: 360, height: 18 }, colors.wood, 8),
  },
  small: { clear: false, draw: () => greyed(picture('key', 180, 200, 330)) + picture('key', 385, 385, 110) },
  short: { clear: false, draw: () => greyed(pencil(240, 130, 424)) + pencil(128, 270, 200) + span(32, 350, 224, 350) },
  tail: {
    clear: true,
    draw: () =>
      partly('fox', ['tail', 'tailMiddle', 'tailTip'], 275, 446, 370) + arrow(60, 130, 100, 262, { bend: -30 }),
  },
  table: {
    clear: true,
    draw: () =>
      greyed(picture('chair', 84, 320, 230) + picture('chair', 396, 320, 230)) +
      table(75, 200, 330, 446) +
      greyed(picture('teapot', 180, 150, 110) + picture('cooked-rice', 300, 156, 100)),
  },
  sky: {
    clear: false,
    draw: () =>
      ground(
        '#8FD0EC',
        cloud(150, 150, 190) +
          cloud(350, 250, 150) +
          [
            [300, 110],
            [350, 90],
            [250, 200],
            [130, 260],
            [190, 290],
          ]
            .map(([x = 0, y = 0]) => stroke(`M${x - 20} ${y - 8}q10 -8 20 6q10 -14 20 -6`, ink, 6))
            .join('') +
          greyed(ridge(500, 410, { rise: 14, length: 300, fill: '#5FA53A', bottom: 500 }).svg),
      ),
  },
  under: { clear: false, draw: () => greyed(table(25, 130, 430, 440)) + picture('cat', 240, 340, 200) },
  wash: {
    clear: true,
    draw: () =>
      stroke('M110 60H250Q300 60 300 110V130', '#AE957B', 44) +
      stroke('M170 60V30M130 26H210', '#C2334A', 24) +
      stroke('M300 150V300', '#6CCBE8', 30) +
      picture('palms-up-together', 270, 350, 220) +
      [
        [170, 300, 30],
        [210, 250, 22],
        [370, 290, 34],
        [400, 230, 20],
        [340, 240, 18],
        [140, 380, 20],
        [420, 350, 24],
      ]
        .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#BFEAF2') + disc(x - r * 0.3, y - r * 0.3, r * 0.3, '#FFFFFF'))
        .join(''),
  },
  sit: {
    clear: true,
    draw: () =>
      greyed(table(70, 336, 340, 450)) + person('jim', 235, 350, 300, { shadow: false, pose: { bones: sitting } }),
  },
  why: {
    clear: false,
    draw: () =>
      actor('girl', 130, 450, 300, { motion: 'think', moment: 0.5 }) +
      thought(336, 130, 236, 190, 210, picture('rainbow', -34, 6, 104) + figures('?', 56, 0, 104, colors.red)),
  },
  work: {
    clear: false,
    draw: () =>
      person('monkey', 165, 440, 370, {
        pose: hands(undefined, [230, -360], { farHand: 'fist' }),
        far: tool('hammer', 130, 20),
      }) +
      greyed(table(285, 350, 170, 450)) +
      stroke('M376 300V350M362 300H390', '#7D6350', 10) +
      drops([
        [50, 90],
        [90, 50],
      ]),
  },
  who: {
    clear: false,
    draw: () => silhouette(actor('jim', 240, 448, 390), '#8A7059') + figures('?', 248, 180, 170, '#FFCF33'),
  },
  street: { clear: false, draw: () => scene('street', 1.05, 0.2, 1) },
  town: {
    clear: false,
    draw: () =>
      place(
        12,
        0,
        house(60, 620, 240, 330, '#F7D0B2', '#B9673F') +
          house(330, 640, 230, 260, '#E9DDBE', '#7FA58E') +
          house(600, 620, 260, 380, '#FBE3BE', '#DB8A5A'),
        { scale: 0.48 },
      ) +
      block({ x: 196, y: 70, width: 84, height: 260 }, '#F3C9A6', 6) +
      shape('M184 74L238 24L292 74Z', '#C9774A') +
      clock(238, 120, 32, 3, 0) +
      place(
        14,
        8,
        house(50, 900, 250, 220, '#DCE3C6', '#C9774A') +
          house(330, 910, 270, 250, '#FBE3BE', '#8F9C6A') +
          house(650, 900, 210, 220, '#F7D0B2', '#B9673F'),
        { scale: 0.48 },
      ) +
      roundTree(158, 448, 90) +
      roundTree(312, 448, 80),
  },
  wear: { clear: false, draw: () => partly('moqPirate', ['hat', 'wear', 'collar'], 262, 448, 370) },
  too: { clear: false, draw: () => actor('jim', 240, 450, 350) + picture('top-hat', 246, 150, 300) },
  try: {
    clear: false,
    draw: () =>
      person('jim', 120, 450, 250, { motion: 'cheer', moment: 0.3 }) +
      greyed(
        block({ x: 412, y: 40, width: 24, height: 170 }, colors.wood, 6) +
          stroke('M320 150H412', colors.red, 14) +
          stroke('M328 154L342 214H392L404 154', '#BEBEBE', 6),
      ) +
      `<g stroke-dasharray="2 20">${stroke('M200 250Q260 120 306 300', '#B59C80', 9) + stroke('M190 200Q250 20 350 70', colors.orange, 11)}</g>` +
      greyed(picture('basketball', 312, 350, 70)) +
      picture('basketball', 364, 92, 84),
  },
  together: {
    clear: false,
    draw: () =>
      (
        [
          ['moq', 134],
          ['jim', 250],
          ['girl', 376],
        ] satisfies [Actor, number][]
      )
        .map(([name, x]) => actor(name, x, 440, 280, { motion: 'cheer', moment: 0.02 }))
        .join('') +
      block({ x: 24, y: 310, width: 432, height: 74 }, colors.wood, 37) +
      block({ x: 24, y: 310, width: 432, height: 40 }, colors.woodLight, 20) +
      disc(420, 347, 30, '#E7BD85') +
      disc(420, 347, 15, colors.woodLight) +
      [
        ['#6f3d2b', 134],
        ['#ffd9b3', 250],
        ['#ffd9b3', 366],
      ]
        .map(([fur, x]) =>
          [-34, 34]
            .map(dx => block({ x: Number(x) + dx - 15, y: 298, width: 30, height: 36 }, String(fur), 14))
            .join(''),
        )
        .join(''),
  },
  stay: {
    clear: false,
    draw: () =>
      oval(350, 420, 106, 30, '#FFD98A') +
      picture('service-dog', 350, 320, 190) +
      person('jim', 120, 450, 340, { pose: hands(undefined, [250, -360], { farHand: 'open', mouth: 'open' }) }),
  },
  waiter: {
    clear: true,
    draw: () =>
      person('jim', 160, 448, 380, {
        pose: hands([40, -180], [290, -330], { farHand: 'open', nearHand: 'fist' }),
        far: place(
          40,
          -34,
          block({ x: -100, y: 0, width: 200, height: 18 }, '#AE957B', 9) +
            picture('hot-beverage', -46, -42, 88) +
            picture('shortcake', 48, -42, 88),
        ),
      }) + shape('M166 262L132 242V284ZM166 262L200 242V284Z', '#3E2217'),
  },
  'would-like': {
    clear: false,
    draw: () =>
      greyed(actor('fox', 376, 420, 210, { mirrored: true }) + table(296, 336, 160, 450)) +
      person('girl', 142, 450, 280, { motion: 'speak', moment: 0.5 }) +
      speech(290, 92, 170, 124, 210, 262, picture('shortcake', 0, 0, 110)),
  },
  wait: {
    clear: false,
    draw: () =>
      stroke('M390 130V448', '#7D6350', 20) +
      block({ x: 320, y: 30, width: 136, height: 130 }, '#3FA8DA', 24) +
      picture('bus', 388, 94, 104) +
      actor('jim', 200, 448, 300, { motion: 'think', moment: 0.5 }) +
      picture('hourglass-not-done', 80, 110, 120),
  },
  slow: {
    clear: false,
    draw: () =>
      greyed(picture('racing-car', 350, 120, 190) + stroke('M60 90H210M100 130H230', '#000000', 12)) +
      picture('snail', 160, 330, 270),
  },
  'spring-festival': {
    clear: true,
    draw: () =>
      picture('red-paper-lantern', 110, 140, 220) +
      picture('red-paper-lantern', 370, 140, 220) +
      stroke('M240 30V90', '#C2334A', 8) +
      [0, 1, 2, 3, 4]
        .map(index =>
          [-1, 1]
            .map(side =>
              place(
                240 + side * 26,
                110 + index * 62,
                block({ x: -16, y: -26, width: 32, height: 52 }, colors.red, 8) +
                  block({ x: -16, y: -26, width: 32, height: 12 }, '#FFCF33', 5),
                { turn: side * -24 },
              ),
            )
            .join(''),
        )
        .join('') +
      picture('collision', 240, 410, 100) +
      picture('dumpling', 110, 350, 130) +
      picture('tangerine', 370, 350, 120),
  },
  visit: {
    clear: false,
    draw: () =>
      greyed(place(200, 400, house(0, 0, 420, 400, '#FBE3BE', '#DB8A5A'), { scale: 0.58 })) +
      block({ x: 262, y: 226, width: 120, height: 174 }, colors.woodDark, 12) +
      actor('teacher', 322, 400, 130, { motion: 'speakHappy', moment: 0.4 }) +
      person('jim', 110, 450, 250, { motion: 'point', far: picture('bouquet', 0, -10, 100) }),
  },
  'the-uk': {
    clear: true,
    draw: () => stroke('M44 40V448', colors.woodDark, 18) + britain(254, 140, 404) + actor('guard', 330, 452, 220),
  },
  speak: {
    clear: false,
    draw: () =>
      actor('jim', 240, 450, 290, { motion: 'speak', moment: 0.42 }) +
      speech(104, 84, 150, 120, 160, 240, figures('A', 0, 0, 90, colors.gemDark)) +
      speech(376, 84, 150, 120, 326, 240, stroke('M-32 -20H32V14H-32ZM0 -42V44', colors.red, 14)),
  },
  warm: {
    clear: false,
    draw: () =>
      picture('fire', 366, 350, 180) +
      person('moq', 175, 448, 380, {
        pose: hands([70, -250], [260, -240], { eyes: 'happy', nearHand: 'open', farHand: 'open' }),
      }),
  },
  say: {
    clear: false,
    draw: () =>
      person('moq', 155, 450, 320, { motion: 'speak', moment: 0.42 }) +
      speech(335, 110, 220, 160, 236, 246, picture('cat-face', 0, 0, 130)),
  },
  story: {
    clear: false,
    draw: () =>
      picture('open-book', 240, 340, 270) +
      picture('castle', 240, 170, 190) +
      picture('dragon', 96, 150, 130) +
      picture('star', 380, 80, 70) +
      actor('princess', 386, 262, 120),
  },
  sell: {
    clear: false,
    draw: () =>
      person('fox', 150, 410, 250, { motion: 'point', far: picture('red-apple', 10, -10, 74) }) +
      greyed(actor('girl', 392, 450, 230, { mirrored: true })) +
      crate(150, 350, 240, 100) +
      [70, 120, 170, 220].map(x => picture('red-apple', x, 340, 54)).join('') +
      picture('coin', 300, 376, 60) +
      place(32, 24, awning(414, 0, ['#E2694A', '#FFF4E0']), { scale: 0.5 }),
  },
  upstairs: {
    clear: true,
    draw: () =>
      shape('M24 150L240 24L456 150Z', colors.red) +
      block({ x: 50, y: 146, width: 380, height: 150 }, '#FFE0A8') +
      greyed(block({ x: 50, y: 296, width: 380, height: 160 }, '#FBE3BE')) +
      block({ x: 40, y: 288, width: 400, height: 16 }, colors.woodDark, 4) +
      greyed(picture('couch-and-lamp', 330, 390, 120)) +
      actor('jim', 320, 288, 130, { motion: 'dance', moment: 0.15 }) +
      stroke('M90 452V420H130V388H170V356H210V324H246V296', colors.woodDark, 12) +
      arrow(90, 380, 180, 240, { bend: -20 }),
  },
  tell: {
    clear: false,
    draw: () =>
      actor('teacher', 160, 448, 320, { motion: 'speak', moment: 0.42 }) +
      actor('rabbit', 390, 448, 180, { motion: 'listen', moment: 0.5, mirrored: true }) +
      speech(346, 92, 204, 120, 226, 200, picture('castle', -46, 0, 92) + picture('dragon', 52, 4, 82)),
  },
  tall: {
    clear: false,
    draw: () => actor('teacher', 200, 448, 336) + greyed(actor('jim', 370, 448, 170)) + arrow(70, 440, 70, 40),
  },
  thin: {
    clear: false,
    draw: () =>
      greyed(stretched(145, 290, 1.2, 1, picture('cat', 0, 0, 210))) +
      stretched(380, 270, 0.6, 1.15, picture('cat', 0, 0, 240)),
  },
  shout: {
    clear: false,
    draw: () =>
      person('fox', 180, 448, 330, {
        pose: hands([-60, -420], [240, -400], { mouth: 'wide', eyes: 'closed', nearHand: 'open', farHand: 'open' }),
      }) + stroke('M330 200L440 130M344 250H452M330 300L440 370', colors.red, 24),
  },
  'want-to': {
    clear: false,
    draw: () =>
      person('jim', 120, 450, 270, { motion: 'think', moment: 0.5 }) +
      thought(315, 140, 280, 170, 230, person('jim', 0, 92, 140, { motion: 'fly', shadow: false })),
  },
  tonight: {
    clear: false,
    draw: () =>
      ground(
        '#39486F',
        picture('full-moon', 330, 130, 150) +
          sparkle(80, 90, 40) +
          sparkle(190, 70, 28) +
          sparkle(420, 250, 30) +
          sparkle(70, 230, 26),
      ) + leaf(200, 320, 200, 210, figures(15, 0, 0, 96)),
  },
  sorry: {
    clear: false,
    draw: () =>
      person('jim', 160, 446, 376, {
        motion: 'sad',
        moment: 0.5,
        pose: hands([60, -170], [100, -170], { nearHand: 'fist' }),
      }) +
      place(330, 386, cropped({ x: -90, y: -90, width: 88, height: 180 }, 0, picture('amphora', 0, 0, 170)), {
        turn: -50,
      }) +
      place(380, 386, cropped({ x: 2, y: -90, width: 88, height: 180 }, 0, picture('amphora', 0, 0, 170)), {
        turn: 40,
      }),
  },
  sand: {
    clear: false,
    draw: () =>
      shape('M30 430Q90 400 150 270Q220 110 290 250Q360 400 450 430Q456 456 430 456H50Q24 456 30 430Z', '#EFC987') +
      Array.from({ length: 90 }, (_, index) => {
        const x = 80 + ((index * 67) % 320)
        return disc(x, 446 - ((index * 41) % Math.max(14, 240 - Math.abs(x - 220) * 1.75)), 4, '#C99A50')
      }).join('') +
      picture('bucket', 386, 390, 120, 14),
  },
  take: {
    clear: false,
    draw: () =>
      greyed(picture('basket', 370, 370, 160)) +
      person('jim', 140, 450, 360, { motion: 'point', far: picture('red-apple', 14, -10, 100) }) +
      arrow(400, 290, 346, 226, { bend: 34 }),
  },
  stamp: {
    clear: true,
    draw: () =>
      place(
        240,
        240,
        [
          ['#CFB48A', 21],
          ['#FFFDF7', 15],
        ]
          .map(([paper, r]) =>
            Array.from({ length: 10 }, (_, index) =>
              [-1, 1]
                .map(
                  side =>
                    disc(-162 + index * 36, side * 184, Number(r), String(paper)) +
                    disc(side * 162, -162 + index * 36, Number(r), String(paper)),
                )
                .join(''),
            ).join(''),
          )
          .join('') +
          block({ x: -164, y: -186, width: 328, height: 372 }, '#FFFDF7') +
          block({ x: -134, y: -156, width: 268, height: 312 }, '#8FD0EC', 8) +
          picture('spouting-whale', 0, -10, 210) +
          figures(5, 100, 118, 50, '#FFFDF7'),
        { turn: -6 },
      ),
  },
  wet: {
    clear: true,
    draw: () =>
      oval(240, 430, 200, 30, '#6CCBE8') +
      person('jim', 240, 430, 380, { motion: 'sad', moment: 0.5 }) +
      drops(
        [
          [90, 130],
          [70, 250],
          [120, 330],
          [370, 110],
          [410, 220],
          [370, 320],
          [180, 60],
          [300, 50],
          [200, 300],
          [280, 340],
        ],
        44,
      ),
  },
  strange: { clear: false, draw: () => picture('butterfly', 240, 220, 420) + picture('elephant', 240, 310, 270) },
  team: {
    clear: false,
    draw: () =>
      inRed(
        actor('monkey', 124, 420, 250, { motion: 'stand' }) +
          actor('girl', 246, 420, 250) +
          actor('jim', 370, 420, 250),
      ) +
      picture('soccer-ball', 246, 400, 110) +
      picture('trophy', 246, 74, 96),
  },
  win: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 90, 430, 210, { motion: 'run', moment: 0.3 })) +
      person('rabbit', 260, 450, 310, { motion: 'cheer', moment: 0.22 }) +
      stroke('M140 300Q260 350 430 270', colors.red, 22) +
      picture('chequered-flag', 400, 100, 120),
  },
  tie: {
    clear: false,
    draw: () =>
      water(380, 250, 206) +
      greyed(picture('sailboat', 365, 300, 180)) +
      stroke('M238 270Q300 300 330 350', '#E0962F', 14) +
      block({ x: 196, y: 200, width: 60, height: 250 }, colors.wood, 14) +
      stroke('M190 262H262M190 284H262M190 306H262', '#E0962F', 18) +
      stroke('M200 290Q150 320 134 300', '#E0962F', 14) +
      person('jim', 96, 448, 290, { motion: 'point', moment: 0.5 }),
  },
  than: {
    clear: false,
    draw: () =>
      picture('elephant', 130, 230, 220) +
      stroke('M244 170L320 230L244 290', colors.red, 30) +
      picture('mouse', 400, 290, 90),
  },
  top: {
    clear: false,
    draw: () =>
      greyed(shape('M30 440L210 120Q240 80 270 120L450 440Q456 456 430 456H50Q24 456 30 440Z', '#9A7B5F')) +
      shape('M164 202L210 120Q240 80 270 120L316 202L280 184L240 214L200 184Z', colors.orange) +
      picture('triangular-flag', 262, 62, 80) +
      arrow(90, 60, 180, 110, { bend: 20 }),
  },
  worse: {
    clear: false,
    draw: () =>
      greyed(picture('cloud-with-rain', 110, 110, 170)) +
      arrow(60, 220, 130, 330, { bend: -30 }) +
      picture('cloud-with-lightning-and-rain', 310, 320, 280) +
      picture('tornado', 350, 100, 130),
  },
  sugar: {
    clear: false,
    draw: () =>
      oval(230, 386, 206, 44, '#3FA8DA') +
      oval(230, 376, 200, 40, '#8FD0EC') +
      [
        [140, 336],
        [230, 336],
        [320, 336],
        [185, 256],
        [275, 256],
        [230, 176],
      ]
        .map(([x = 0, y = 0]) => cube(x, y, 100))
        .join('') +
      picture('ant', 410, 430, 70) +
      cube(416, 390, 40),
  },
  sweet: {
    clear: false,
    draw: () =>
      picture('candy', 130, 130, 170) +
      picture('lollipop', 350, 140, 190) +
      person('girl', 240, 460, 250, { pose: { parts: { eyes: 'happy', mouth: 'smile' } } }),
  },
  spicy: {
    clear: false,
    draw: () =>
      person('jim', 160, 450, 380, { pose: hands([-60, -160], undefined, { mouth: 'wide', eyes: 'closed' }) }) +
      picture('fire', 300, 210, 150, 80) +
      picture('hot-pepper', 370, 370, 160),
  },
  shelf: {
    clear: true,
    draw: () =>
      greyed(
        picture('books', 120, 130, 130) +
          picture('potted-plant', 330, 120, 150) +
          picture('teapot', 150, 318, 110) +
          picture('teddy-bear', 330, 310, 130),
      ) +
      [200, 380]
        .map(
          y =>
            block({ x: 24, y, width: 432, height: 34 }, colors.woodDark, 8) +
            block({ x: 24, y, width: 432, height: 22 }, colors.woodLight, 8) +
            shape(`M70 ${y + 34}h22v40zM388 ${y + 34}h22v40z`, colors.woodDark),
        )
        .join(''),
  },
  whisper: {
    clear: false,
    draw: () =>
      person('jim', 330, 450, 310, {
        pose: hands(undefined, undefined, { mouth: 'closed', brows: 'raised' }, { head: { angle: -8 } }),
      }) +
      person('girl', 130, 450, 310, {
        pose: hands([150, -390], undefined, { mouth: 'small', nearHand: 'open' }, { head: { angle: 6 } }),
      }) +
      speech(232, 76, 104, 60, 206, 190, [-26, 0, 26].map(x => disc(x, 0, 6, '#B59C80')).join('')),
  },
  should: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 350, 450, 240)) +
      picture('cloud-with-rain', 370, 90, 140) +
      person('teacher', 110, 448, 320, { motion: 'point', far: picture('closed-umbrella', 10, 0, 120) }),
  },
  'stomach-ache': {
    clear: true,
    draw: () =>
      person('jim', 240, 450, 410, { motion: 'sad', moment: 0.5, pose: hands([20, -120], [80, -120]) }) +
      stroke('M90 330l30 20l-20 20l36 22M390 330l-30 20l20 20l-36 22', colors.red, 14),
  },
  'turn-off': {
    clear: false,
    draw: () =>
      picture('light-bulb', 120, 130, 160) +
      arrow(210, 130, 280, 130) +
      toned(picture('light-bulb', 370, 130, 160), [70, 62, 70], [150, 140, 140]) +
      block({ x: 170, y: 260, width: 140, height: 190 }, '#FFFDF7', 24) +
      block({ x: 200, y: 290, width: 80, height: 130 }, '#E4D3BC', 14) +
      block({ x: 200, y: 350, width: 80, height: 70 }, colors.red, 14) +
      picture('backhand-index-pointing-left', 350, 385, 130),
  },
  save: {
    clear: false,
    draw: () =>
      block({ x: 290, y: 336, width: 166, height: 120 }, '#E0BD88', 40) +
      greyed(actor('jim', 150, 440, 260, { motion: 'cheer', moment: 0.4 })) +
      picture('ring-buoy', 150, 340, 180) +
      water(366, 24, 324) +
      person('moq', 360, 344, 220, { mirrored: true, motion: 'point' }) +
      stroke('M224 330Q260 300 276 250', '#E0962F', 10),
  },
  use: {
    clear: false,
    draw: () =>
      person('monkey', 160, 450, 340, {
        pose: hands(undefined, [250, -360], { farHand: 'fist' }),
        far: stroke('M-30 50L100 -130', colors.woodDark, 16),
      }) + picture('banana', 380, 100, 130),
  },
  towel: {
    clear: true,
    draw: () =>
      stroke('M40 70H440', '#AE957B', 20) +
      disc(40, 70, 20, '#7D6350') +
      disc(440, 70, 20, '#7D6350') +
      block({ x: 110, y: 56, width: 260, height: 360 }, '#6CCBE8', 18) +
      [110, 150, 330, 370].map(y => block({ x: 110, y, width: 260, height: 18 }, '#FFFDF7')).join('') +
      Array.from({ length: 13 }, (_, index) => stroke(`M${120 + index * 20} 416v24`, '#3FA8DA', 8)).join(''),
  },
  trip: {
    clear: false,
    draw: () =>
      greyed(picture('snow-capped-mountain', 340, 130, 210)) +
      stroke('M30 420H450', '#B59C80', 16) +
      picture('luggage', 170, 244, 100) +
      picture('backpack', 246, 256, 76) +
      picture('automobile', 190, 340, 260) +
      arrow(360, 340, 446, 340),
  },
  'swimming-pool': {
    clear: true,
    draw: () =>
      block({ x: 24, y: 100, width: 432, height: 340 }, '#E4D3BC', 60) +
      block({ x: 50, y: 126, width: 380, height: 288 }, '#6CCBE8', 40) +
      [222, 318].map(y => `<g stroke-dasharray="1 26">${stroke(`M70 ${y}H410`, colors.red, 14)}</g>`).join('') +
      figure('jim', 190, 330, 150, { motion: 'cheer', moment: 0.5 }) +
      stroke('M340 170V70Q340 44 364 44M400 170V70Q400 44 424 44M340 110H400M340 144H400', '#7D6350', 12),
  },
  wrong: {
    clear: false,
    draw: () =>
      figures(1, 90, 180, 130, ink) +
      sign('plus', 170, 180, 90, ink) +
      figures(1, 250, 180, 130, ink) +
      stroke('M306 162H356M306 198H356', ink, 16) +
      figures(3, 410, 180, 130, colors.red) +
      cross(240, 360, 150),
  },
  secret: {
    clear: false,
    draw: () =>
      person('rabbit', 160, 448, 338, { pose: hands([66, -430], undefined, { nearHand: 'point', mouth: 'closed' }) }) +
      picture('locked-with-key', 370, 350, 160),
  },
  steal: {
    clear: false,
    draw: () =>
      greyed(actor('girl', 350, 448, 290)) +
      picture('purse', 250, 300, 110) +
      person('monkey', 130, 448, 280, { motion: 'run', moment: 0.3 }),
  },
  somebody: {
    clear: false,
    draw: () => greyed(picture('door', 240, 240, 432)) + silhouette(actor('jim', 240, 430, 300), '#5A4A5E'),
  },
  so: {
    clear: false,
    draw: () =>
      picture('cloud-with-rain', 120, 150, 190) +
      arrow(110, 280, 190, 340, { bend: -30 }) +
      person('girl', 300, 450, 270, {
        pose: hands(undefined, [230, -330], { farHand: 'fist' }),
        far: picture('umbrella', -14, -76, 220),
      }),
  },
  true: {
    clear: false,
    draw: () =>
      actor('moq', 150, 450, 280, { motion: 'speak', moment: 0.42 }) +
      speech(160, 82, 180, 110, 230, 262, picture('whale', 0, 0, 96)) +
      picture('whale', 366, 350, 180) +
      tick(366, 180, 110),
  },
  winner: {
    clear: false,
    draw: () =>
      greyed(
        actor('jim', 90, 380, 180) +
          actor('fox', 390, 400, 180) +
          block({ x: 24, y: 380, width: 140, height: 76 }, '#E0BD88', 10) +
          block({ x: 316, y: 400, width: 140, height: 56 }, '#E0BD88', 10),
      ) +
      block({ x: 160, y: 330, width: 160, height: 126 }, colors.amber, 10) +
      figures(1, 240, 393, 80, '#FFFDF7') +
      actor('moq', 240, 330, 270, { motion: 'cheer', moment: 0.2 }) +
      picture('1st-place-medal', 244, 250, 80),
  },
  suddenly: {
    clear: false,
    draw: () =>
      picture('collision', 320, 180, 280) +
      actor('rabbit', 320, 330, 200, { motion: 'cheer', moment: 0.25 }) +
      crate(320, 300, 210, 150) +
      person('jim', 110, 450, 240, {
        pose: hands([-260, -430], [250, -430], { mouth: 'open', brows: 'raised', nearHand: 'open', farHand: 'open' }),
      }),
  },
  step: {
    clear: true,
    draw: () =>
      greyed(shape('M40 456V376H140V296H340V216H440V456Z', colors.wood)) +
      block({ x: 236, y: 210, width: 110, height: 92 }, colors.orange, 8) +
      greyed(shape('M340 140H440V456H340Z', colors.wood)) +
      picture('running-shoe', 286, 160, 110),
  },
  thank: {
    clear: false,
    draw: () =>
      person('girl', 150, 450, 350, {
        motion: 'nod',
        moment: 0.3,
        pose: hands([80, -170], [210, -170]),
        far: picture('wrapped-gift', -10, 0, 120),
      }) + speech(370, 96, 160, 130, 250, 216, picture('red-heart', 0, 0, 100)),
  },
  while: {
    clear: false,
    draw: () =>
      person('jim', 160, 450, 300, { motion: 'listen', moment: 0.5, near: picture('mobile-phone', 6, -6, 80, 14) }) +
      picture('cat', 370, 350, 190) +
      picture('fish', 310, 415, 90) +
      clock(350, 100, 74, 3, 0),
  },
  witness: {
    clear: false,
    draw: () =>
      greyed(person('fox', 350, 450, 230, { motion: 'run', near: picture('money-bag', 0, 0, 90) })) +
      block({ x: 30, y: 40, width: 210, height: 230 }, colors.woodLight, 20) +
      cropped(
        { x: 48, y: 58, width: 174, height: 194 },
        10,
        block({ x: 48, y: 58, width: 174, height: 194 }, '#C4E8EF') + actor('girl', 130, 330, 240),
      ) +
      `<g stroke-dasharray="2 20">${stroke('M190 170L310 270', colors.red, 10)}</g>`,
  },
  shadow: {
    clear: true,
    draw: () =>
      sun(396, 96, 28, '#FFCF33') +
      `<g transform="translate(320 436) skewX(62) scale(1 0.36)">${silhouette(person('jim', 0, 0, 330, { shadow: false }), '#6B5646')}</g>` +
      greyed(person('jim', 320, 440, 310, { shadow: false })),
  },
  through: {
    clear: true,
    draw: () =>
      greyed(stroke('M250 60A70 180 0 0 1 250 420', colors.wood, 30)) +
      arrow(40, 240, 440, 240, { width: 20 }) +
      picture('basketball', 250, 240, 130) +
      greyed(stroke('M250 60A70 180 0 0 0 250 420', colors.wood, 30)),
  },
  share: {
    clear: false,
    draw: () =>
      person('girl', 110, 450, 300, {
        motion: 'point',
        moment: 0.5,
        far: place(10, -20, cropped({ x: -70, y: -70, width: 70, height: 140 }, 0, picture('cookie', 0, 0, 130)), {
          turn: -10,
        }),
      }) +
      person('jim', 370, 450, 300, {
        motion: 'point',
        moment: 0.5,
        mirrored: true,
        far: place(-10, -20, cropped({ x: 0, y: -70, width: 70, height: 140 }, 0, picture('cookie', 0, 0, 130)), {
          turn: 10,
        }),
      }),
  },
  slide: {
    clear: true,
    draw: () =>
      shape('M24 210L456 410V430Q456 456 430 456H50Q24 456 24 430Z', '#CFE8F2') +
      stroke('M30 212L450 407', '#FFFFFF', 16) +
      place(
        230,
        312,
        person('jim', 0, 0, 260, {
          shadow: false,
          motion: 'cheer',
          moment: 0.5,
          pose: { bones: { ...motions.cheer?.pose(0.5).bones, ...sitting } },
        }),
        { turn: 24 },
      ) +
      stroke('M40 150L110 182M70 90L140 122', '#8FD0EC', 14),
  },
  slowly: {
    clear: false,
    draw: () =>
      faded(0.25, picture('turtle', 90, 300, 130)) +
      faded(0.5, picture('turtle', 170, 300, 150)) +
      picture('turtle', 300, 290, 230) +
      clock(110, 110, 70, 2, 0) +
      `<g stroke-dasharray="2 22">${stroke('M40 400H440', '#B59C80', 12)}</g>`,
  },
  voice: {
    clear: false,
    draw: () =>
      partly('jim', ['mouth'], 160, 448, 380, { parts: { mouth: 'wide' } }) +
      stroke('M270 200Q300 230 270 260M320 170Q370 230 320 290M370 140Q440 230 370 320', colors.orange, 20),
  },
  without: {
    clear: false,
    draw: () =>
      `<g stroke-dasharray="4 24">${stroke('M60 440V200L240 50L420 200V440Z', '#B59C80', 12)}</g>` +
      picture('door', 240, 330, 230),
  },
  will: {
    clear: false,
    draw: () =>
      greyed(picture('cloud-with-rain', 116, 130, 150) + leaf(116, 340, 150, 170, figures(15, 0, 0, 72))) +
      arrow(200, 130, 250, 130) +
      picture('sun', 350, 130, 190) +
      leaf(350, 346, 190, 206, figures(16, 0, 0, 90)),
  },
  still: {
    clear: false,
    draw: () =>
      clock(120, 90, 60, 1, 0) +
      clock(360, 90, 60, 2, 0) +
      arrow(200, 90, 280, 90) +
      [120, 360].map(x => picture('bowl-with-spoon', x, 350, 190) + steam(x, 260, 110)).join(''),
  },
  tidy: {
    clear: false,
    draw: () =>
      person('girl', 120, 450, 340, { motion: 'point', far: picture('teddy-bear', 10, 0, 100) }) +
      picture('volleyball', 320, 300, 80) +
      picture('robot', 390, 290, 100) +
      crate(350, 320, 200, 130),
  },
  understand: {
    clear: false,
    draw: () =>
      greyed(actor('girl', 116, 450, 230)) +
      speech(116, 90, 150, 110, 180, 288, picture('cat-face', 0, 0, 90)) +
      actor('jim', 350, 450, 260, { motion: 'nod', moment: 0.3 }) +
      thought(356, 100, 180, 350, 190, picture('cat-face', 0, 0, 80)),
  },
  view: {
    clear: false,
    draw: () =>
      scene(
        'river',
        1.3,
        0.3,
        0.3,
        block({ x: 24, y: 380, width: 432, height: 24 }, colors.wood) +
          Array.from({ length: 8 }, (_, index) =>
            block({ x: 40 + index * 56, y: 390, width: 18, height: 80 }, colors.woodDark),
          ).join('') +
          picture('telescope', 340, 340, 130),
      ),
  },
  yet: {
    clear: false,
    draw: () =>
      picture('nest-with-eggs', 240, 350, 230) +
      thought(300, 120, 220, 260, 290, picture('baby-chick', 0, 0, 110)) +
      picture('hourglass-not-done', 90, 130, 120),
  },
  since: {
    clear: false,
    draw: () =>
      [0, 1, 2, 3]
        .map(
          day =>
            picture('cloud-with-rain', 78 + day * 108, 150, 100) +
            (day
              ? greyed(leaf(78 + day * 108, 270, 90, 100, figures(day + 1, 0, 0, 44)))
              : leaf(78, 270, 96, 110, figures(1, 0, 0, 50))),
        )
        .join('') +
      arrow(78, 380, 430, 380) +
      disc(78, 380, 20, colors.red),
  },
  valuable: {
    clear: false,
    draw: () =>
      block({ x: 110, y: 340, width: 260, height: 110 }, '#C2334A', 20) +
      oval(240, 344, 120, 22, '#E86A7C') +
      picture('teapot', 240, 250, 190) +
      stroke('M116 344V180Q116 50 240 50Q364 50 364 180V344', '#9BD4E4', 12) +
      sparkle(170, 140, 50) +
      sparkle(320, 170, 40) +
      sparkle(410, 90, 46) +
      sparkle(70, 110, 46),
  },
  smell: {
    clear: true,
    draw: () =>
      actor('girl', 150, 450, 350, { motion: 'nod', moment: 0.3 }) +
      picture('pie', 360, 370, 190) +
      stroke('M320 280q-22 -24 0 -48t0 -48M370 270q-22 -24 0 -48t0 -48M420 280q-22 -24 0 -48t0 -48', '#E8A26B', 14),
  },
  silver: {
    clear: false,
    draw: () =>
      toned(
        picture('trophy', 150, 160, 250) +
          picture('fork-and-knife', 360, 180, 230) +
          picture('ring', 180, 370, 150) +
          picture('bell', 350, 380, 140),
        [104, 116, 136],
        [246, 249, 252],
      ) +
      sparkle(270, 60, 60, '#9FB2C6') +
      sparkle(60, 320, 50, '#9FB2C6'),
  },
  striped: {
    clear: true,
    draw: () =>
      striped('shirt', 150, 160, 0.6, shirt, '#EB4B33') +
      striped('ball', 375, 130, 1, 'M-80 0A80 80 0 1 1 80 0A80 80 0 1 1 -80 0Z', '#3FA8DA') +
      striped('cup', 350, 350, 1, 'M-70 -80H70L56 80Q54 90 44 90H-44Q-54 90 -56 80Z', '#4E9622') +
      striped('fish', 130, 370, 1, 'M-100 0Q-40 -80 40 -10L90 -50V50L40 10Q-40 80 -100 0Z', '#FAA61F'),
  },
  wooden: {
    clear: false,
    draw: () =>
      toned(picture('duck', 250, 190, 320), [122, 72, 34], [232, 180, 122]) +
      stroke('M110 340H370', colors.woodDark, 24) +
      [150, 330]
        .map(x => disc(x, 396, 50, colors.woodDark) + disc(x, 396, 36, '#C4854A') + disc(x, 396, 12, '#E7BD85'))
        .join('') +
      stroke('M210 230q40 20 90 0M220 260q40 20 80 0', colors.woodDark, 6) +
      stroke('M110 340Q60 340 40 400', '#DE391C', 8),
  },
  same: {
    clear: false,
    draw: () =>
      picture('umbrella', 115, 240, 180) +
      picture('umbrella', 365, 240, 180) +
      stroke('M216 220H264M216 256H264', colors.red, 18),
  },
  soft: {
    clear: false,
    draw: () =>
      shape(
        'M50 300Q30 250 80 250Q160 262 190 300Q240 360 290 300Q320 262 400 250Q450 250 430 300Q450 360 430 410Q440 450 390 440Q240 420 90 440Q40 450 50 410Q30 360 50 300Z',
        '#F9C9D2',
      ) +
      picture('backhand-index-pointing-down', 240, 200, 230) +
      picture('feather', 400, 150, 100),
  },
  useful: {
    clear: false,
    draw: () =>
      [
        [-1.5, 'kitchen-knife'],
        [-0.5, 'scissors'],
        [0.5, 'screwdriver'],
        [1.5, 'spoon'],
      ]
        .map(([at, name]) => picture(String(name), 240 + Number(at) * 92, 220, 140))
        .join('') +
      block({ x: 40, y: 270, width: 400, height: 140 }, colors.red, 70) +
      block({ x: 40, y: 270, width: 400, height: 60 }, '#F0735A', 30) +
      sign('plus', 240, 340, 90, '#FFFDF7'),
  },
  spoonful: {
    clear: false,
    draw: () =>
      greyed(picture('honey-pot', 350, 350, 180)) +
      stroke('M40 330L200 190', '#AE957B', 26) +
      oval(270, 150, 110, 50, '#CBB497') +
      shape('M170 140Q180 60 270 60Q360 60 370 140Q330 172 270 172Q210 172 170 140Z', '#FAA61F') +
      stroke('M270 172V230', '#FAA61F', 16),
  },
  spread: {
    clear: false,
    draw: () =>
      stroke(
        'M110 240L240 130M110 240L240 350M240 130L390 70M240 130L390 190M240 350L390 300M240 350L390 410',
        colors.orange,
        10,
      ) +
      face('moq', 100, 240, 74) +
      face('jim', 240, 130, 54) +
      face('girl', 240, 350, 54) +
      face('fox', 396, 76, 44) +
      face('rabbit', 396, 188, 44) +
      face('monkey', 396, 300, 44) +
      face('teacher', 396, 410, 44),
  },
  smoke: {
    clear: true,
    draw: () =>
      greyed(
        place(50, 450, house(0, 0, 500, 220, '#FBE3BE', '#DB8A5A'), { scale: 0.6 }) +
          block({ x: 240, y: 216, width: 50, height: 80 }, '#B9673F'),
      ) +
      cloud(276, 220, 90, '#8C97A6', 1) +
      cloud(310, 168, 130, '#9FAAB8', 1) +
      cloud(350, 116, 180, '#B4BDC8', 1),
  },
  solve: {
    clear: false,
    draw: () =>
      puzzle({
        x: 24,
        y: 140,
        width: 310,
        height: 310,
        columns: 2,
        rows: 2,
        found: 3,
        drawing: block({ x: 0, y: 0, width: 310, height: 310 }, '#8FD0EC') + picture('sailboat', 155, 155, 260),
      }) +
      picture('puzzle-piece', 390, 90, 120) +
      arrow(370, 170, 280, 220, { bend: 20 }),
  },
  sailor: {
    clear: false,
    draw: () =>
      person('jim', 200, 450, 340) +
      `<ellipse cx="208" cy="94" rx="108" ry="36" fill="#DCEAF3" stroke="#9FB2C6" stroke-width="6"/>` +
      block({ x: 126, y: 98, width: 164, height: 40 }, '#3D5FA0', 14) +
      shape('M152 290L202 352L252 290L236 280H168Z', '#3D5FA0') +
      picture('anchor', 380, 350, 150),
  },
  shore: {
    clear: false,
    draw: () =>
      ground(
        '#4FB4DA',
        shape('M24 330Q130 270 240 320T456 250V456H24Z', '#FFFFFF') +
          shape('M24 356Q130 296 240 346T456 276V456H24Z', '#EFC987') +
          picture('sailboat', 340, 130, 110) +
          picture('spiral-shell', 330, 390, 70) +
          picture('crab', 150, 400, 80),
      ),
  },
  wonder: {
    clear: false,
    draw: () =>
      actor('moq', 140, 450, 290, { motion: 'think', moment: 0.5 }) +
      thought(
        342,
        130,
        226,
        216,
        196,
        picture('fish', -36, 20, 90) + picture('speech-balloon', 44, -26, 76) + figures('?', 46, -28, 36, colors.red),
      ),
  },
  safely: {
    clear: false,
    draw: () =>
      shape(
        'M80 200Q100 50 240 50Q380 50 400 200Q360 170 320 200Q280 170 240 200Q200 170 160 200Q120 170 80 200Z',
        colors.red,
      ) +
      stroke('M84 200L220 320M396 200L260 320M180 195L232 310M300 195L248 310', '#7D6350', 5) +
      picture('egg', 240, 340, 110) +
      shape('M100 400Q240 370 380 400Q400 440 380 450Q240 440 100 450Q80 440 100 400Z', '#F9C9D2') +
      tick(400, 340, 80),
  },
  yourself: {
    clear: false,
    draw: () =>
      person('girl', 140, 450, 360, { motion: 'point', moment: 0.5 }) +
      block({ x: 270, y: 60, width: 190, height: 390 }, colors.wood, 90) +
      cropped(
        { x: 288, y: 78, width: 154, height: 354 },
        76,
        block({ x: 288, y: 78, width: 154, height: 354 }, '#CFEAF1') + actor('girl', 366, 440, 320, { mirrored: true }),
      ),
  },
  trick: {
    clear: false,
    draw: () =>
      picture('rabbit-face', 220, 130, 200) +
      place(220, 330, picture('top-hat', 0, 0, 270), { turn: 180 }) +
      picture('magic-wand', 390, 200, 140) +
      sparkle(70, 120, 50) +
      sparkle(370, 70, 40),
  },
  sign: {
    clear: true,
    draw: () =>
      block({ x: 226, y: 280, width: 28, height: 176 }, '#7D6350', 8) +
      `<path d="M240 50L420 330H60Z" fill="#FFCF33" stroke="#DE391C" stroke-width="34" stroke-linejoin="round"/>` +
      silhouette(picture('duck', 240, 240, 140), '#5B2B19'),
  },
  teach: {
    clear: false,
    draw: () =>
      block({ x: 190, y: 30, width: 266, height: 180 }, colors.woodDark, 16) +
      block({ x: 204, y: 44, width: 238, height: 152 }, '#3F7A62', 8) +
      figures(1, 280, 120, 76, '#FFFDF7') +
      figures(2, 340, 120, 76, '#FFFDF7') +
      figures(3, 400, 120, 76, '#FFFDF7') +
      actor('teacher', 110, 448, 335, { motion: 'point', moment: 0.5 }) +
      greyed(actor('jim', 270, 450, 160, { mirrored: true }) + actor('girl', 390, 450, 160, { mirrored: true })),
  },
  whole: {
    clear: false,
    draw: () =>
      disc(200, 200, 170, '#D3892F') +
      disc(200, 200, 146, '#FFD35C') +
      [
        [140, 140],
        [240, 130],
        [280, 220],
        [200, 210],
        [130, 250],
        [220, 290],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 26, '#DE4A2C'))
        .join('') +
      stroke('M200 50V350M70 125L330 275M330 125L70 275', '#D3892F', 5) +
      greyed(picture('pizza', 390, 390, 130)),
  },
  wish: {
    clear: false,
    draw: () =>
      ground(
        '#39486F',
        sparkle(90, 90, 34) +
          sparkle(200, 60, 24) +
          sparkle(420, 250, 26) +
          stroke('M350 120L440 50M366 140L446 90M334 104L410 40', '#FFE98A', 8, 0.7) +
          star(326, 146, 90),
      ) + person('girl', 170, 450, 310, { pose: hands([90, -210], [110, -210], { eyes: 'closed' }) }),
  },
  'wind-up': {
    clear: false,
    draw: () =>
      picture('mouse', 260, 330, 240) +
      stroke('M250 230V170', '#AE957B', 18) +
      [212, 288].map(x => ring(x, 150, 24, 22, 1, '#FAA61F')).join('') +
      arrow(130, 130, 370, 130, { bend: 160 }),
  },
  until: {
    clear: false,
    draw: () =>
      bed(24, 300, 220, 'jim') +
      picture('alarm-clock', 350, 190, 190) +
      stroke('M50 350H330', colors.orange, 30) +
      stroke('M350 300V400', colors.red, 26) +
      dotted('M392 350H450', '#B59C80', 12),
  },
  sink: {
    clear: false,
    draw: () =>
      place(250, 210, picture('ship', 0, 0, 290), { turn: 42 }) +
      faded(0.8, water(270)) +
      arrow(90, 300, 90, 420) +
      [
        [330, 360, 16],
        [370, 320, 12],
        [300, 410, 10],
      ]
        .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#FFFFFF', 0.8))
        .join(''),
  },
  surface: {
    clear: false,
    draw: () =>
      greyed(water(270)) +
      stroke(`M38 270${'q13.5 -16 27 0t27 0'.repeat(7)}q13.5 -16 27 0`, colors.orange, 22) +
      picture('fish', 240, 190, 170, -50) +
      drops([
        [130, 220],
        [160, 150],
        [340, 220],
        [316, 140],
      ]),
  },
  tiny: {
    clear: false,
    draw: () =>
      picture('backhand-index-pointing-up', 240, 310, 300) +
      picture('sailboat', 222, 136, 60) +
      stroke('M140 70L176 100M304 70L268 100M222 36V76', colors.orange, 10),
  },
  warn: {
    clear: false,
    draw: () =>
      picture('warning', 270, 90, 130) +
      person('moq', 140, 450, 290, {
        pose: hands([-200, -430], [260, -350], { mouth: 'wide', farHand: 'open', nearHand: 'open' }),
      }) +
      oval(290, 440, 56, 16, '#3E2217') +
      greyed(actor('jim', 400, 450, 230, { motion: 'run', moment: 0.3, mirrored: true })),
  },
  woman: {
    clear: false,
    draw: () => greyed(actor('girl', 90, 448, 170) + actor('jim', 390, 448, 170)) + actor('teacher', 240, 448, 338),
  },
  we: {
    clear: false,
    draw: () =>
      `<ellipse cx="240" cy="250" rx="212" ry="204" fill="#FFF0CF" stroke="${colors.orange}" stroke-width="14"/>` +
      actor('girl', 130, 400, 250) +
      actor('fox', 350, 400, 250, { mirrored: true }) +
      person('jim', 240, 430, 280, { pose: hands([40, -200], undefined, { nearHand: 'open' }) }),
  },
  they: {
    clear: false,
    draw: () =>
      `<ellipse cx="300" cy="190" rx="156" ry="150" fill="#FFF0CF" stroke="${colors.orange}" stroke-width="14"/>` +
      actor('girl', 250, 300, 210) +
      actor('fox', 350, 300, 210, { mirrored: true }) +
      greyed(actor('jim', 90, 456, 260, { motion: 'point', moment: 0.5 })),
  },
  your: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 100, 450, 320, { motion: 'point', moment: 0.5 })) +
      greyed(actor('girl', 370, 450, 320, { mirrored: true })) +
      picture('frog', 310, 320, 110),
  },
  trousers: {
    clear: false,
    draw: () =>
      shape(
        'M130 40H350L392 436Q392 450 376 450H290Q276 450 274 436L240 190L206 436Q204 450 190 450H104Q88 450 88 436Z',
        '#8A6A3E',
      ) +
      block({ x: 126, y: 36, width: 228, height: 40 }, '#5B3A1E', 10) +
      block({ x: 216, y: 32, width: 48, height: 48 }, '#FFCF33', 8) +
      stroke('M240 90V180M150 100Q160 140 130 150M330 100Q320 140 350 150', '#6B4F2C', 8),
  },
  skirt: {
    clear: true,
    draw: () =>
      shape('M150 70H330L440 390Q240 450 40 390Z', '#E8588F') +
      stroke('M190 100L140 406M240 100V416M290 100L340 406', '#B83F6E', 10) +
      block({ x: 142, y: 56, width: 196, height: 44 }, '#B83F6E', 14),
  },
  thirsty: {
    clear: false,
    draw: () =>
      picture('sun', 84, 84, 120) +
      person('jim', 140, 450, 320, { motion: 'sad', moment: 0.5, pose: { parts: { mouth: 'open' } } }) +
      thought(340, 140, 220, 200, 220, glass(0, 0, 120)) +
      drops([
        [44, 260],
        [236, 220],
      ]),
  },
  see: {
    clear: false,
    draw: () =>
      greyed(roundTree(312, 440, 340)) +
      picture('cat', 320, 200, 120) +
      picture('eyes', 100, 210, 150) +
      `<g stroke-dasharray="2 20">${stroke('M184 206H256', colors.red, 11)}</g>`,
  },
  show: {
    clear: false,
    draw: () =>
      greyed(actor('fox', 370, 448, 230, { mirrored: true })) +
      person('jim', 140, 450, 330, {
        pose: hands([130, -230], [290, -260]),
        far: picture('framed-picture', -10, -10, 140),
      }),
  },
  there: {
    clear: false,
    draw: () =>
      actor('moq', 146, 450, 290, { motion: 'point', moment: 0.5 }) +
      arrow(256, 260, 380, 180, { bend: 40 }) +
      picture('duck', 400, 110, 90) +
      oval(400, 156, 50, 8, '#B59C80', 0.5),
  },
  time: { clear: false, draw: () => clock(190, 190, 160, 10, 10) + picture('hourglass-not-done', 370, 360, 170) },
  what: { clear: false, draw: () => picture('top-hat', 240, 310, 300) + figures('?', 240, 100, 150, colors.red) },
  where: {
    clear: false,
    draw: () =>
      oval(240, 430, 130, 24, '#E0BD88') +
      sign('here', 240, 230, 470, colors.red) +
      disc(240, 185, 92, '#FFFDF7') +
      figures('?', 238, 188, 130, colors.red),
  },
  very: {
    clear: false,
    draw: () =>
      greyed(picture('balloon', 80, 350, 90) + picture('balloon', 180, 320, 150)) + picture('balloon', 340, 220, 350),
  },
  'second-n': {
    clear: false,
    draw: () =>
      block({ x: 210, y: 24, width: 60, height: 60 }, '#7D6350', 14) +
      disc(240, 264, 190, '#7D6350') +
      disc(240, 264, 164, '#FFFDF7') +
      Array.from({ length: 60 }, (_, index) =>
        place(240, 264, stroke('M0 -150V-136', index % 5 ? '#CDB48C' : '#7D6350', 6), { turn: index * 6 }),
      ).join('') +
      shape('M240 264L240 114A150 150 0 0 1 271 117Z', colors.orange) +
      stroke('M240 264L272 116', colors.red, 10) +
      disc(240, 264, 18, colors.red),
  },
}
