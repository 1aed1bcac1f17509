import { motions } from '../../characters/motions'
import {
  type Actor,
  actor,
  awning,
  block,
  type Color,
  clock,
  colors,
  cropped,
  disc,
  grass,
  oval,
  picture,
  pineTree,
  place,
  places,
  reeds,
  ring,
  roundTree,
  type Svg,
  shape,
  stroke,
  view,
} from '..'
import {
  arrow,
  crate,
  dotted,
  figures,
  greyed,
  ground,
  hands,
  partly,
  person,
  rain,
  rays,
  scene,
  speech,
  thought,
  tick,
  toned,
} from './parts'
import type { WordCard } from './wordCard'

/** The colours of things that are only there for the one that is meant. */
const pale = '#CBB497'
const paler = '#E6D5BC'

const steel = (drawing: Svg) => toned(drawing, [62, 84, 104], [236, 244, 248])

const shadow = (x: number, y: number, height: number) => oval(x, y, height * 0.25, height * 0.035, '#5B2B19', 0.2)

/** Sound waves that leave x, y to the right. */
function waves(x: number, y: number, r: number, color: Color = colors.orange, width = 13): Svg {
  return [0.5, 0.95, 1.4]
    .map(part => r * part)
    .map(size =>
      stroke(
        `M${x + size * 0.7} ${y - size * 0.7} A${size} ${size} 0 0 1 ${x + size * 0.7} ${y + size * 0.7}`,
        color,
        width,
      ),
    )
    .join('')
}

const crossed = (x: number, y: number, r: number) =>
  stroke(`M${x - r} ${y - r} L${x + r} ${y + r} M${x + r} ${y - r} L${x - r} ${y + r}`, colors.red, r * 0.3)

const question = (x: number, y: number, size: number, turn = 0) => picture('red-question-mark', x, y, size, turn)

/** A light that goes on over somebody's head. */
const bulb = (x: number, y: number, size: number) =>
  picture('light-bulb', x, y, size) +
  rays(x, y - size * 0.1, size * 0.62, size * 0.86, [160, 197, 233, 270, 307, 343, 380], colors.amber)

/** A sheet of paper with an edge, so that it is seen on the card's paper. */
const sheet = (x: number, y: number, width: number, height: number, corner: number) =>
  block({ x: x - 5, y: y - 3, width: width + 10, height: height + 16 }, colors.tan, corner + 4) +
  block({ x, y, width, height }, '#FFFDF7', corner)

/** Part of a clock's face, from one minute to another. */
function slice(x: number, y: number, r: number, from: number, to: number, fill: Color): Svg {
  const at = (minute: number) =>
    `${(x + r * Math.sin((minute * Math.PI) / 30)).toFixed(1)} ${(y - r * Math.cos((minute * Math.PI) / 30)).toFixed(1)}`
  return shape(`M${x} ${y} L${at(from)} A${r} ${r} 0 0 1 ${at(to)} Z`, fill)
}

/** A box whose front hides the lower half of what is in it. */
const box = (x: number, y: number, wide: number, tall: number, things: Svg) =>
  block({ x: x - wide / 2, y: y - tall, width: wide, height: tall * 0.5 }, '#A98D69', 8) +
  things +
  block({ x: x - wide / 2 - 8, y: y - tall * 0.62, width: wide + 16, height: tall * 0.62 }, pale, 14) +
  block({ x: x - wide / 2 - 8, y: y - tall * 0.62, width: wide + 16, height: 18 }, paler, 9)

const door = (x: number, y: number, wide: number, tall: number) =>
  block({ x: x - wide / 2 - 16, y: y - tall - 16, width: wide + 32, height: tall + 16 }, colors.woodDark, 16) +
  block({ x: x - wide / 2, y: y - tall, width: wide, height: tall }, colors.woodLight, 8) +
  [0.92, 0.46]
    .map(part =>
      block({ x: x - wide * 0.34, y: y - tall * part, width: wide * 0.68, height: tall * 0.36 }, colors.wood, 10),
    )
    .join('') +
  disc(x + wide * 0.4, y - tall * 0.5, wide * 0.05, colors.yellow)

const table = (y: number) =>
  block({ x: 64, y: y + 20, width: 352, height: 430 - y }, colors.wood, 10) +
  block({ x: 30, y, width: 420, height: 40 }, colors.woodLight, 16)

/** A machine in which old socks go in at the top, and something else comes out. */
const machine = (x: number, y: number, size: number) =>
  place(
    x,
    y,
    shape('M-160 -256 H-40 L-72 -190 H-128 Z', '#D0BB9E') +
      [-150, 100].map(foot => block({ x: foot, y: -24, width: 50, height: 24 }, colors.text, 8)).join('') +
      block({ x: -170, y: -192, width: 340, height: 172 }, '#3FA8DA', 30) +
      block({ x: -170, y: -192, width: 340, height: 40 }, '#6CCBE8', 20) +
      picture('gear', -86, -90, 110) +
      picture('gear', -4, -70, 74, 20) +
      ['#EB4B33', '#FFCF33', '#5FBF5A'].map((fill, index) => disc(60 + index * 36, -126, 12, fill)).join('') +
      block({ x: 48, y: -98, width: 100, height: 58 }, '#2C7CAE', 12) +
      stroke('M92 -192 V-226', colors.text, 14) +
      disc(92, -240, 20, colors.red),
    { scale: size / 340 },
  )

/** A jumper, 400 wide and 360 high around 0, 0. */
const jumper = (fill: Color, line: Color, on: Svg) =>
  shape(
    'M-70 -170 L-130 -150 L-200 60 L-140 84 L-104 -10 V170 H104 V-10 L140 84 L200 60 L130 -150 L70 -170 Q0 -110 -70 -170 Z',
    fill,
  ) +
  stroke('M-70 -170 Q0 -110 70 -170', line, 18) +
  stroke('M-104 166 H104 M-196 62 L-142 82 M196 62 L142 82', line, 14) +
  on

/** A market stall, 200 wide, whose feet stand at x, y. */
const stall = (x: number, y: number, stripes: [Color, Color], goods: string[]) =>
  place(
    x,
    y,
    block({ x: -92, y: -210, width: 10, height: 210 }, colors.woodDark) +
      block({ x: 82, y: -210, width: 10, height: 210 }, colors.woodDark) +
      goods.map((name, index) => picture(name, -60 + index * 40, -98, 56)).join('') +
      block({ x: -100, y: -80, width: 200, height: 80 }, colors.wood, 8) +
      block({ x: -100, y: -80, width: 200, height: 16 }, colors.woodLight, 8) +
      place(-105, -250, awning(552, 0, stripes), { scale: 0.3 }),
  )

const headParts = ['backHair', 'farEar', 'nearEar', 'head', 'face', 'eyes', 'mouth', 'nose', 'brows', 'glasses', 'hair']

/** Two friends with their things; one points out what is his or hers. */
const owner = (who: Actor, thing: string, other: Actor, otherThing: string) =>
  greyed(actor(other, 390, 450, 220) + picture(otherThing, 302, 418, 70)) +
  actor(who, 130, 450, 340) +
  dotted('M200 270 Q270 250 310 190') +
  picture(thing, 350, 110, 160)

/** The words from h to m. */
export const hToM: Record<string, WordCard> = {
  leaf: { clear: true, draw: () => picture('maple-leaf', 240, 240, 420) },
  hi: {
    clear: false,
    draw: () =>
      actor('moq', 200, 450, 350, { motion: 'speak', moment: 0.5 }) +
      speech(364, 110, 170, 150, 280, 250, picture('waving-hand', 0, 0, 116)),
  },
  like: {
    clear: false,
    draw: () =>
      actor('girl', 170, 450, 330, { motion: 'cheer', moment: 0.5 }) +
      picture('strawberry', 374, 350, 170) +
      picture('red-heart', 386, 190, 110) +
      picture('red-heart', 320, 90, 64, -14),
  },
  look: {
    clear: false,
    draw: () =>
      actor('jim', 130, 450, 320, { motion: 'point', moment: 0.5 }) +
      place(130, 76, picture('eyes', 0, 0, 120), { mirrored: true }) +
      dotted('M206 90 L300 150') +
      picture('butterfly', 374, 210, 160),
  },
  little: {
    clear: false,
    draw: () =>
      greyed(picture('elephant', 180, 200, 340)) +
      picture('baby-chick', 370, 390, 110) +
      rays(370, 390, 66, 92, [200, 235, 270, 305, 340]),
  },
  jump: {
    clear: true,
    draw: () =>
      arrow(90, 430, 130, 250, { bend: 24 }) +
      arrow(360, 250, 400, 430, { bend: 24 }) +
      shadow(240, 444, 300) +
      crate(195, 356, 90, 90) +
      person('jim', 240, 400, 268, { shadow: false, pose: motions.jump?.pose(0.52) ?? {} }),
  },
  he: {
    clear: false,
    draw: () =>
      greyed(actor('girl', 366, 450, 260)) +
      actor('jim', 150, 450, 300) +
      picture('backhand-index-pointing-down', 150, 76, 100),
  },
  long: {
    clear: true,
    draw: () =>
      arrow(240, 120, 440, 120) +
      arrow(240, 120, 40, 120) +
      block({ x: 30, y: 176, width: 420, height: 84 }, colors.orangeLip, 24) +
      block({ x: 30, y: 168, width: 420, height: 84 }, colors.amber, 24) +
      block({ x: 30, y: 318, width: 130, height: 84 }, pale, 24) +
      block({ x: 30, y: 310, width: 130, height: 84 }, paler, 24),
  },
  in: { clear: false, draw: () => box(240, 440, 350, 340, picture('soccer-ball', 240, 170, 230)) },
  make: {
    clear: false,
    draw: () =>
      actor('girl', 240, 420, 370, { motion: 'nod', moment: 0.3 }) +
      table(340) +
      shape('M150 320 L240 226 L330 320 Z', '#6CCBE8') +
      shape('M240 226 L330 320 H240 Z', '#3FA8DA') +
      shape('M124 344 L146 308 H334 L356 344 Z', '#8ADCE8') +
      picture('scissors', 404, 308, 86) +
      picture('crayon', 76, 310, 76),
  },
  his: { clear: false, draw: () => owner('jim', 'backpack', 'girl', 'handbag') },
  head: { clear: false, draw: () => partly('jim', headParts, 240, 450, 394) },
  hair: { clear: true, draw: () => partly('girl', ['backHair', 'hair'], 240, 450, 386) },
  'look-for': {
    clear: false,
    draw: () =>
      actor('fox', 160, 450, 300, { motion: 'point', moment: 0.5 }) +
      picture('magnifying-glass-tilted-left', 360, 330, 180) +
      thought(336, 118, 229, 236, 212, picture('key', 0, 0, 110)),
  },
  late: {
    clear: false,
    draw: () =>
      clock(366, 116, 92, 8, 12, slice(366, 116, 79, 0, 12, '#FFB59A')) +
      place(372, 350, picture('bus', 0, 0, 180), { mirrored: true }) +
      stroke('M270 320 H240 M270 355 H226 M270 390 H240', pale, 10) +
      actor('rabbit', 120, 450, 280, { motion: 'run', moment: 0.1 }),
  },
  hobby: {
    clear: false,
    draw: () =>
      actor('jim', 240, 410, 260, { motion: 'cheer', moment: 0.5 }) +
      picture('guitar', 94, 110, 140) +
      picture('artist-palette', 386, 110, 140) +
      picture('soccer-ball', 94, 380, 130) +
      picture('kite', 386, 376, 140) +
      picture('red-heart', 240, 80, 90),
  },
  kitchen: {
    clear: true,
    draw: () =>
      scene(
        'kitchen',
        1.25,
        0.275,
        0.75,
        block({ x: 330, y: 120, width: 110, height: 270 }, '#FFFDF7', 16) +
          stroke('M334 212 H436 M350 166 V190 M350 234 V266', colors.tan, 8) +
          block({ x: 24, y: 252, width: 190, height: 14 }, colors.text, 7) +
          picture('cooking', 156, 210, 100) +
          actor('moq', 236, 446, 170, { motion: 'cheer', moment: 0.5 }),
      ),
  },
  listen: {
    clear: false,
    draw: () =>
      actor('fox', 300, 450, 350, { motion: 'listen', moment: 0.5 }) +
      picture('musical-notes', 96, 110, 140) +
      picture('musical-note', 80, 260, 90),
  },
  help: {
    clear: false,
    draw: () =>
      actor('moq', 138, 450, 260, { motion: 'point', moment: 0.5 }) +
      actor('jim', 384, 450, 260, { motion: 'point', moment: 0.5, mirrored: true }) +
      crate(190, 260, 140, 140) +
      picture('red-heart', 260, 120, 110),
  },
  kick: {
    clear: true,
    draw: () =>
      person('jim', 176, 446, 340, {
        pose: {
          bones: {
            body: { angle: -10 },
            farFoot: { x: 190, y: -150, angle: -42 },
            nearArm: { angle: 50 },
            farArm: { angle: -60 },
          },
          parts: { mouth: 'open' },
        },
      }) +
      rays(318, 358, 40, 56, [-70, -33, 3, 40]) +
      picture('canned-food', 400, 210, 110, 30),
  },
  library: {
    clear: true,
    draw: () => scene('library', 1, 0.2, 1, actor('girl', 240, 446, 190, { motion: 'nod' })),
  },
  hurt: {
    clear: false,
    draw: () =>
      actor('jim', 180, 450, 390, { motion: 'sad', moment: 0.5 }) +
      picture('collision', 232, 414, 100) +
      picture('adhesive-bandage', 386, 350, 140),
  },
  menu: {
    clear: true,
    draw: () =>
      block({ x: 74, y: 40, width: 332, height: 412 }, colors.redLip, 26) +
      block({ x: 74, y: 28, width: 332, height: 412 }, colors.red, 26) +
      block({ x: 96, y: 50, width: 288, height: 368 }, '#FFFDF7', 12) +
      ['steaming-bowl', 'dumpling', 'pizza']
        .map(
          (name, index) =>
            picture(name, 164, 116 + index * 118, 108) +
            block({ x: 232, y: 112 + index * 118, width: 66, height: 14 }, paler, 7) +
            picture('coin', 340, 118 + index * 118, 54),
        )
        .join(''),
  },
  hear: {
    clear: false,
    draw: () => picture('bell', 84, 250, 120) + waves(120, 250, 110) + picture('ear', 350, 250, 280),
  },
  holiday: {
    clear: false,
    draw: () =>
      scene(
        'beach',
        1,
        0.43,
        1,
        actor('moq', 150, 440, 240, { motion: 'cheer', moment: 0.5 }) + picture('luggage', 396, 390, 110),
      ),
  },
  live: {
    clear: false,
    draw: () =>
      shape('M36 230 L240 40 L444 230 Z', colors.red) +
      block({ x: 80, y: 210, width: 320, height: 240 }, '#FBE3BE', 10) +
      cropped(
        { x: 140, y: 236, width: 200, height: 214 },
        20,
        block({ x: 140, y: 236, width: 200, height: 214 }, '#8A5A34') + actor('moq', 250, 470, 240),
      ) +
      picture('red-heart', 240, 150, 80),
  },
  market: {
    clear: false,
    draw: () =>
      ground(
        '#BDE4EE',
        block({ x: 24, y: 270, width: 432, height: 186 }, '#F0D3A2') +
          stall(134, 300, ['#E2694A', '#FFF4E0'], ['fish', 'shrimp', 'fish', 'crab']) +
          stall(346, 300, ['#5FA99C', '#FFF4E0'], ['tulip', 'sunflower', 'rose', 'tulip']) +
          picture('red-apple', 384, 352, 50) +
          picture('green-apple', 344, 352, 50) +
          picture('tangerine', 424, 352, 50) +
          block({ x: 316, y: 366, width: 136, height: 60 }, colors.wood, 10) +
          actor('fox', 150, 440, 190, { motion: 'point', moment: 0.5 }) +
          picture('basket', 236, 410, 70),
      ),
  },
  'last-night': {
    clear: false,
    draw: () =>
      cropped({ x: 24, y: 24, width: 280, height: 340 }, 40, place(24, 24, view(places.night, 340, 1.1, 0.55))) +
      cropped(
        { x: 320, y: 290, width: 136, height: 166 },
        30,
        block({ x: 320, y: 290, width: 136, height: 166 }, '#D8EEF2') +
          picture('sun', 388, 354, 80) +
          block({ x: 320, y: 414, width: 136, height: 60 }, '#B5D79A'),
      ) +
      arrow(390, 266, 326, 144, { bend: -40 }),
  },
  know: {
    clear: false,
    draw: () =>
      actor('jim', 130, 450, 300, { motion: 'point', moment: 0.5 }) +
      thought(
        320,
        140,
        290,
        210,
        230,
        picture('house', 70, -34, 96) + dotted('M-90 60Q-20 60 -40 10T40 20', colors.orange, 10) + tick(-70, -44, 54),
      ),
  },
  move: {
    clear: false,
    draw: () =>
      greyed(picture('couch-and-lamp', 130, 320, 220)) +
      picture('couch-and-lamp', 340, 320, 230) +
      arrow(90, 130, 390, 130, { width: 24 }),
  },
  hide: {
    clear: false,
    draw: () =>
      actor('moq', 330, 446, 300) +
      [0, 1, 2, 3]
        .map(index => disc(252 + index * 48, 350 - (index % 2) * 22, 58, index % 2 ? '#86BF55' : '#5FA53A'))
        .join('') +
      block({ x: 194, y: 350, width: 262, height: 100 }, '#5FA53A', 30) +
      actor('jim', 104, 450, 240, { motion: 'think', moment: 0.5, mirrored: true }) +
      question(104, 130, 100),
  },
  leave: {
    clear: false,
    draw: () =>
      block({ x: 30, y: 50, width: 190, height: 400 }, colors.woodDark, 14) +
      block({ x: 48, y: 68, width: 154, height: 382 }, '#F9D9A0') +
      shape('M48 68 L112 104 V450 H48 Z', colors.woodLight) +
      actor('jim', 310, 450, 300, { motion: 'run', moment: 0.1 }) +
      picture('luggage', 206, 400, 100) +
      arrow(290, 90, 430, 90, { width: 20 }),
  },
  minute: {
    clear: false,
    draw: () =>
      block({ x: 30, y: 122, width: 420, height: 260 }, colors.woodDark, 50) +
      block({ x: 30, y: 106, width: 420, height: 260 }, colors.wood, 50) +
      block({ x: 58, y: 134, width: 364, height: 204 }, colors.text, 30) +
      figures(7, 116, 236, 120, '#B98F63') +
      disc(180, 210, 9, '#B98F63') +
      disc(180, 262, 9, '#B98F63') +
      figures(0, 250, 236, 120, colors.yellow) +
      figures(1, 350, 236, 120, colors.yellow) +
      arrow(222, 82, 384, 82, { bend: 44 }),
  },
  lose: {
    clear: false,
    draw: () =>
      actor('jim', 310, 450, 360, { motion: 'run', moment: 0.1 }) +
      picture('old-key', 90, 390, 120) +
      dotted('M230 310 Q120 240 96 320'),
  },
  match: {
    clear: false,
    draw: () =>
      ground(
        '#BDE4EE',
        block({ x: 24, y: 220, width: 432, height: 236 }, '#86BF55') +
          block({ x: 140, y: 50, width: 200, height: 100 }, colors.text, 20) +
          figures(2, 190, 100, 62, colors.yellow) +
          disc(240, 86, 6, colors.yellow) +
          disc(240, 114, 6, colors.yellow) +
          figures(1, 290, 100, 62, colors.yellow) +
          stroke('M240 220 V456', '#FFFDF7', 8) +
          actor('jim', 130, 420, 220, { motion: 'run', moment: 0.1 }) +
          actor('monkey', 350, 420, 220, { motion: 'run', moment: 0.6, mirrored: true }) +
          picture('soccer-ball', 240, 400, 70),
      ),
  },
  heavy: {
    clear: true,
    draw: () =>
      shape('M240 330 L290 446 H190 Z', pale) +
      stroke('M40 430 L440 238', colors.wood, 22) +
      place(
        152,
        364,
        stroke('M-40 -150 V-182 Q-40 -218 0 -218 Q40 -218 40 -182 V-150', colors.text, 22) +
          shape('M-66 -156 H66 L98 0 H-98 Z', colors.text) +
          shape('M-54 -142 H-20 L-42 -14 H-80 Z', '#8A6650'),
        { turn: -25.6 },
      ) +
      greyed(picture('feather', 396, 170, 130)),
  },
  high: {
    clear: false,
    draw: () =>
      block({ x: 230, y: 150, width: 220, height: 24 }, colors.wood, 8) +
      picture('honey-pot', 340, 92, 120) +
      actor('moq', 130, 450, 190, { motion: 'cheer', moment: 0.5 }) +
      arrow(340, 440, 340, 200, { width: 20 }),
  },
  lake: {
    clear: true,
    draw: () =>
      ground(
        '#BDE4EE',
        block({ x: 24, y: 210, width: 432, height: 246 }, '#8CC152') +
          shape('M24 210 Q130 120 240 190 Q350 110 456 210 Z', '#9FC7A4') +
          [50, 100, 150, 330, 380, 430].map((x, index) => pineTree(x, 230 + (index % 2) * 14, 110)).join('') +
          oval(240, 340, 204, 96, '#EBD9A0') +
          oval(240, 338, 190, 84, '#5BB8D8') +
          stroke('M140 320 H210 M250 376 H330 M280 300 H330 M170 360 H200', '#BFE8F2', 8) +
          reeds(400, 420, 90) +
          grass(80, 444, 34),
      ),
  },
  mix: {
    clear: false,
    draw: () =>
      disc(150, 110, 84, '#3FA8DA') +
      disc(330, 110, 84, colors.yellow) +
      arrow(176, 204, 206, 260, { color: pale, width: 14 }) +
      arrow(304, 204, 274, 260, { color: pale, width: 14 }) +
      shape('M54 322 Q64 454 240 454 Q416 454 426 322 Z', pale) +
      oval(240, 322, 186, 52, paler) +
      oval(240, 324, 164, 38, '#5FBF5A') +
      stroke('M140 322 Q190 296 240 322 Q290 348 340 322', '#3FA8DA', 12) +
      stroke('M170 338 Q220 312 270 338', colors.yellow, 10),
  },
  important: {
    clear: false,
    draw: () =>
      greyed(
        [60, 330]
          .map(x => sheet(x, 250, 96, 150, 10) + block({ x: x + 14, y: 290, width: 60, height: 12 }, pale, 6))
          .join(''),
      ) +
      block({ x: 100, y: 40, width: 280, height: 380 }, colors.red, 26) +
      block({ x: 118, y: 58, width: 244, height: 344 }, '#FFF3C9', 14) +
      picture('red-exclamation-mark', 240, 190, 210) +
      [326, 360].map(y => block({ x: 150, y, width: 180, height: 16 }, colors.textSoft, 8)).join('') +
      picture('star', 380, 60, 110) +
      disc(240, 44, 16, colors.gem),
  },
  must: {
    clear: false,
    draw: () =>
      block({ x: 370, y: 250, width: 20, height: 170 }, colors.text, 6) +
      block({ x: 330, y: 40, width: 100, height: 240 }, colors.text, 30) +
      ['#EB4B33', '#7D6350', '#7D6350'].map((fill, index) => disc(380, 90 + index * 70, 30, fill)).join('') +
      rays(380, 90, 62, 87, [150, 180, 210], colors.red) +
      block({ x: 24, y: 400, width: 432, height: 50 }, '#9FA39B', 16) +
      block({ x: 310, y: 400, width: 18, height: 50 }, '#FFFDF7') +
      place(160, 316, picture('automobile', 0, 0, 250), { mirrored: true }),
  },
  healthy: {
    clear: false,
    draw: () =>
      actor('jim', 240, 450, 360, { motion: 'cheer', moment: 0.5 }) +
      picture('red-apple', 80, 390, 110) +
      picture('carrot', 400, 390, 110) +
      picture('flexed-biceps', 80, 90, 110) +
      picture('green-heart', 400, 90, 96),
  },
  'have-to': {
    clear: false,
    draw: () =>
      actor('jim', 140, 450, 320, { motion: 'sad', moment: 0.5 }) +
      picture('books', 360, 364, 180) +
      thought(326, 126, 241.9, 200, 210, picture('soccer-ball', 0, 0, 100) + crossed(0, 0, 54)),
  },
  invite: {
    clear: false,
    draw: () =>
      actor('moq', 130, 450, 250, { motion: 'point', moment: 0.5 }) +
      actor('rabbit', 390, 450, 260, { motion: 'nod', moment: 0.3, mirrored: true }) +
      picture('love-letter', 272, 340, 96) +
      speech(170, 96, 190, 140, 160, 196, picture('birthday-cake', 0, -2, 116)),
  },
  inside: {
    clear: false,
    draw: () =>
      rain([60, 50], [140, 40], [350, 40], [430, 70], [50, 200], [440, 210], [110, 130], [380, 150]) +
      shape('M240 60 L450 446 H30 Z', pale) +
      shape('M240 150 L380 446 H100 Z', '#FFE3A0') +
      actor('moq', 250, 440, 210),
  },
  loud: {
    clear: false,
    draw: () => picture('loudspeaker', 130, 240, 230) + waves(210, 240, 150, colors.red, 26),
  },
  idea: {
    clear: false,
    draw: () => actor('moq', 250, 450, 250, { motion: 'speakHappy', moment: 0.5 }) + bulb(240, 136, 112),
  },
  land: {
    clear: false,
    draw: () => dotted('M40 60 Q130 70 180 150') + picture('airplane-arrival', 280, 290, 340),
  },
  lie: {
    clear: false,
    draw: () =>
      actor('jim', 180, 450, 390, { motion: 'stand' }) +
      stroke('M211 190 L396 164', '#F2B48C', 25) +
      picture('herb', 412, 126, 70),
  },
  kind: {
    clear: false,
    draw: () =>
      rain([60, 50], [140, 40], [440, 50], [50, 150], [450, 180]) +
      actor('rabbit', 340, 450, 240, { motion: 'nod' }) +
      actor('moq', 150, 450, 280, { motion: 'point', moment: 0.5 }) +
      picture('umbrella', 310, 150, 230) +
      picture('red-heart', 130, 110, 80),
  },
  last: {
    clear: false,
    draw: () =>
      [0, 1, 2]
        .map(index => greyed(place(226 + index * 88, 330, picture('duck', 0, 0, 110), { mirrored: true })))
        .join('') +
      place(100, 316, picture('duck', 0, 0, 160), { mirrored: true }) +
      picture('backhand-index-pointing-down', 108, 150, 120),
  },
  middle: {
    clear: false,
    draw: () =>
      [90, 390].map(x => greyed(picture('balloon', x, 310, 210))).join('') +
      picture('balloon', 240, 310, 240) +
      arrow(240, 40, 240, 150, { width: 22 }),
  },
  lonely: {
    clear: false,
    draw: () =>
      greyed(actor('jim', 300, 206, 160, { motion: 'dance' }) + actor('girl', 384, 206, 160, { motion: 'dance' })) +
      actor('rabbit', 180, 450, 300, { motion: 'sad', moment: 0.5, mirrored: true }),
  },
  large: { clear: false, draw: () => picture('elephant', 224, 210, 400) + greyed(picture('mouse', 404, 400, 90)) },
  hope: {
    clear: false,
    draw: () =>
      actor('girl', 140, 450, 320, { motion: 'think', moment: 0.5 }) +
      picture('crossed-fingers', 360, 370, 140) +
      thought(326, 126, 250.6, 210, 210, picture('snowman', 0, 0, 130)),
  },
  midnight: { clear: false, draw: () => scene('night', 1, 0.42, 1, clock(190, 310, 124, 0, 0)) },
  happen: {
    clear: false,
    draw: () =>
      actor('moq', 146, 450, 270, { motion: 'speakHappy', moment: 0.5 }) +
      stroke('M306 260 Q270 210 290 160 M354 250 V140 M404 260 Q434 220 420 180', pale, 9) +
      picture('tropical-fish', 276, 106, 96, -30) +
      picture('top-hat', 354, 76, 90) +
      picture('socks', 420, 130, 84, 20) +
      picture('pot-of-food', 354, 360, 200),
  },
  melt: {
    clear: false,
    draw: () =>
      picture('sun', 380, 104, 150) +
      oval(250, 410, 200, 36, '#8ADCE8') +
      picture('ice', 110, 330, 180) +
      picture('ice', 280, 370, 100) +
      picture('droplet', 390, 380, 56) +
      arrow(110, 190, 280, 190),
  },
  jungle: {
    clear: false,
    draw: () =>
      scene(
        'jungle',
        1,
        0,
        1,
        picture('tiger', 300, 380, 140) + picture('parrot', 380, 130, 90) + picture('monkey', 110, 370, 110),
      ),
  },
  hill: {
    clear: false,
    draw: () =>
      ground(
        '#BDE4EE',
        block({ x: 24, y: 400, width: 432, height: 56 }, '#A5D07A') +
          oval(240, 440, 200, 260, '#7ABA53') +
          stroke('M230 456 Q330 380 230 320 Q180 280 240 190', '#F0DDB0', 20) +
          roundTree(300, 220, 120) +
          actor('jim', 220, 190, 100),
      ),
  },
  knock: {
    clear: false,
    draw: () =>
      door(320, 450, 230, 380) +
      picture('right-facing-fist', 130, 250, 190) +
      rays(222, 250, 44, 62, [-80, -40, 0, 40, 80]),
  },
  lost: {
    clear: false,
    draw: () =>
      scene(
        'forest',
        1,
        0.22,
        1,
        actor('moq', 250, 430, 260, { motion: 'sad', moment: 0.5 }) +
          question(110, 170, 100, -14) +
          question(370, 140, 110, 12),
      ),
  },
  hit: {
    clear: false,
    draw: () =>
      block({ x: 40, y: 370, width: 400, height: 80 }, colors.wood, 14) +
      stroke('M150 290 V380', '#8F9AA5', 20) +
      stroke('M122 284 H178', '#8F9AA5', 18) +
      picture('hammer', 250, 190, 280, -50) +
      rays(150, 280, 60, 84, [110, 140, 170, 200], colors.red),
  },
  machine: {
    clear: true,
    draw: () =>
      picture('socks', 94, 76, 96) +
      arrow(94, 134, 94, 168, { width: 12 }) +
      machine(194, 446, 320) +
      picture('womans-hat', 410, 380, 116),
  },
  maybe: {
    clear: false,
    draw: () =>
      actor('moq', 250, 450, 280, { motion: 'think', moment: 0.5 }) +
      picture('sun', 94, 100, 140) +
      picture('cloud-with-rain', 386, 100, 140) +
      question(240, 90, 110),
  },
  metal: {
    clear: false,
    draw: () =>
      steel(
        picture('spoon', 130, 130, 200) +
          picture('nut-and-bolt', 350, 130, 200) +
          picture('gear', 130, 350, 200) +
          picture('chains', 350, 350, 200),
      ) + picture('sparkles', 240, 240, 80),
  },
  'inside-out': {
    clear: false,
    draw: () =>
      greyed(place(110, 120, jumper('#5A9BE0', '#4A78CC', picture('star', 0, 30, 130)), { scale: 0.42 })) +
      arrow(216, 90, 318, 138, { bend: 34 }) +
      place(
        270,
        310,
        jumper(
          '#9CC4EC',
          '#7FAEDC',
          `<path d="M-92 -8 V150 M92 -8 V150 M-118 -140 L-92 -8 M118 -140 L92 -8" fill="none" stroke="#FFFDF7" stroke-width="8" stroke-dasharray="16 12"/>` +
            block({ x: -30, y: -130, width: 60, height: 46 }, '#FFFDF7', 6) +
            stroke('M-14 -114 H14 M-14 -100 H6', colors.red, 6),
        ),
        { scale: 0.8 },
      ),
  },
  might: {
    clear: false,
    draw: () =>
      picture('egg', 130, 340, 220) +
      thought(310, 140, 293.8, 170, 260, picture('dragon-face', 0, 0, 140)) +
      question(370, 370, 130),
  },
  'hot-air-balloon': {
    clear: true,
    draw: () =>
      stroke('M170 300 L206 380 M310 300 L274 380', colors.woodDark, 7) +
      shape(
        'M240 26 C120 26 66 120 76 190 C86 250 150 290 180 320 H300 C330 290 394 250 404 190 C414 120 360 26 240 26 Z',
        colors.red,
      ) +
      shape(
        'M240 26 C180 26 150 120 156 190 C160 250 196 290 210 320 H270 C284 290 320 250 324 190 C330 120 300 26 240 26 Z',
        colors.yellow,
      ) +
      shape(
        'M240 26 C216 26 204 120 206 190 C208 250 226 290 230 320 H250 C254 290 272 250 274 190 C276 120 264 26 240 26 Z',
        '#FFFDF7',
      ) +
      block({ x: 196, y: 376, width: 88, height: 74 }, colors.wood, 14) +
      block({ x: 190, y: 370, width: 100, height: 18 }, colors.woodLight, 9),
  },
  hour: {
    clear: false,
    draw: () =>
      clock(
        240,
        240,
        210,
        1,
        0,
        ring(240, 240, 124, 24, 0.92, colors.orange) + arrow(176, 136, 214, 120, { bend: 4, width: 24 }),
      ),
  },
  metre: {
    clear: false,
    draw: () =>
      actor('moq', 156, 450, 310) +
      block({ x: 290, y: 116, width: 70, height: 334 }, colors.amber, 10) +
      Array.from({ length: 11 }, (_, index) =>
        stroke(`M290 ${132 + index * 30} h${index % 5 ? 22 : 40}`, colors.text, 7),
      ).join('') +
      arrow(406, 280, 406, 440) +
      arrow(406, 280, 406, 126) +
      figures(1, 304, 66, 76, colors.text) +
      stroke(
        'M348 98 V56 M348 70 Q354 54 368 56 Q380 58 380 74 V98 M380 74 Q386 54 400 56 Q412 58 412 74 V98',
        colors.text,
        11,
      ),
  },
  missing: {
    clear: false,
    draw: () =>
      [0, 1, 2, 3, 4, 5]
        .map(index => [100 + (index % 3) * 140, 160 + Math.floor(index / 3) * 170, index] as const)
        .map(([x, y, index]) =>
          index === 4
            ? `<circle cx="${x}" cy="${y}" r="58" fill="none" stroke="${colors.red}" stroke-width="10" stroke-dasharray="20 16"/>` +
              question(x, y, 80)
            : picture('cupcake', x, y, 140),
        )
        .join(''),
  },
  'heard-of': {
    clear: false,
    draw: () =>
      actor('fox', 364, 450, 250, { motion: 'listen', moment: 0.5 }) +
      actor('jim', 130, 450, 240, { motion: 'speak', moment: 0.5 }) +
      speech(170, 100, 240, 150, 160, 206, picture('dragon', 0, 0, 136)),
  },
  memory: {
    clear: false,
    draw: () =>
      actor('grandma', 120, 450, 280) +
      thought(
        292,
        152,
        311,
        184,
        290,
        toned(picture('sailboat', -50, 0, 130) + actor('girl', 54, 64, 120), [120, 66, 24], [255, 226, 170]),
      ),
  },
  'made-of': {
    clear: false,
    draw: () =>
      picture('wood', 116, 260, 210) + arrow(206, 250, 274, 250, { width: 20 }) + picture('chair', 366, 230, 250),
  },
  hard: {
    clear: false,
    draw: () =>
      picture('rock', 200, 320, 300) +
      picture('hammer', 340, 130, 190, 10) +
      rays(240, 200, 50, 70, [190, 220, 250, 280, 310]),
  },
  invent: {
    clear: false,
    draw: () =>
      machine(326, 450, 250) + actor('moq', 130, 450, 230, { motion: 'point', moment: 0.5 }) + bulb(140, 130, 110),
  },
  if: {
    clear: false,
    draw: () =>
      picture('cloud-with-rain', 110, 140, 170) +
      question(200, 60, 80) +
      arrow(214, 150, 280, 150) +
      picture('umbrella', 370, 140, 170) +
      picture('sun', 110, 350, 160) +
      question(200, 270, 80) +
      arrow(214, 360, 280, 360) +
      picture('kite', 370, 350, 160),
  },
  luckily: {
    clear: false,
    draw: () =>
      actor('jim', 160, 450, 290, { motion: 'cheer', moment: 0.5 }) +
      stroke('M340 50 V210 M386 90 V210 M430 50 V210', pale, 10) +
      picture('potted-plant', 386, 310, 160, 24) +
      rays(380, 360, 62, 87, [30, 70, 110, 150], colors.red) +
      picture('four-leaf-clover', 160, 80, 100),
  },
  instead: {
    clear: false,
    draw: () =>
      greyed(picture('bread', 120, 310, 190)) +
      crossed(120, 310, 74) +
      arrow(130, 180, 336, 160, { bend: 100 }) +
      picture('birthday-cake', 350, 300, 210),
  },
  hurry: {
    clear: false,
    draw: () =>
      actor('girl', 300, 450, 350, { motion: 'run', moment: 0.1 }) +
      stroke('M50 250 H160 M34 316 H140 M50 382 H160', colors.orange, 15) +
      picture('alarm-clock', 100, 110, 150),
  },
  lazy: {
    clear: false,
    draw: () =>
      block({ x: 40, y: 90, width: 26, height: 360 }, colors.woodDark, 10) +
      block({ x: 414, y: 90, width: 26, height: 360 }, colors.woodDark, 10) +
      person('moq', 380, 300, 300, { shadow: false, pose: { parts: { eyes: 'closed', mouth: 'smile' } }, turn: -80 }) +
      shape('M53 210 Q240 360 427 210 Q400 410 240 410 Q80 410 53 210 Z', '#E9A13B') +
      picture('zzz', 200, 90, 110),
  },
  lighthouse: {
    clear: true,
    draw: () =>
      ground(
        '#2E4A7A',
        block({ x: 24, y: 370, width: 432, height: 86 }, '#2C7CAE') +
          shape('M240 120 L24 50 V200 Z M240 120 L456 50 V200 Z', '#FFE98A', 0.75) +
          shape('M196 170 H284 L306 400 H174 Z', '#FFFDF7') +
          shape('M191 222 H289 L294 272 H186 Z M181 324 H299 L304 374 H176 Z', colors.red) +
          block({ x: 180, y: 156, width: 120, height: 20 }, colors.text, 8) +
          block({ x: 204, y: 88, width: 72, height: 70 }, colors.yellow, 6) +
          shape('M194 92 Q240 30 286 92 Z', colors.red) +
          shape('M100 420 Q150 370 240 384 Q340 370 390 420 Z', '#7D6350') +
          block({ x: 24, y: 414, width: 432, height: 60 }, '#3FA8DA'),
      ),
  },
  journey: {
    clear: false,
    draw: () =>
      ground(
        '#CFE3B0',
        dotted('M150 400 Q270 420 220 310 Q180 220 290 220 Q390 220 374 170', colors.red) +
          picture('house-with-garden', 100, 360, 120) +
          picture('snow-capped-mountain', 120, 140, 170) +
          picture('castle', 370, 110, 140) +
          picture('backpack', 350, 350, 130),
      ),
  },
  mystery: {
    clear: false,
    draw: () =>
      picture('footprints', 110, 370, 150, 40) +
      crate(215, 230, 210, 210) +
      question(320, 130, 190) +
      picture('magnifying-glass-tilted-left', 120, 160, 180),
  },
  impossible: {
    clear: false,
    draw: () => picture('elephant', 230, 160, 330) + picture('mouse', 210, 376, 150) + crossed(390, 384, 54),
  },
  journalist: {
    clear: false,
    draw: () =>
      person('teacher', 220, 450, 350, {
        pose: {
          ...hands(undefined, [300, -330]),
          parts: { mouth: 'open', farHand: 'fist' },
        },
      }) +
      picture('microphone', 372, 184, 120) +
      picture('camera', 390, 390, 120) +
      picture('spiral-notepad', 84, 270, 130),
  },
  interview: {
    clear: false,
    draw: () =>
      actor('girl', 104, 450, 260, { motion: 'point', moment: 0.5 }) +
      actor('fox', 346, 450, 250, { motion: 'speak', moment: 0.5, mirrored: true }) +
      picture('microphone', 238, 298, 90) +
      speech(114, 84, 150, 110, 110, 168, question(0, 0, 84)) +
      speech(346, 84, 190, 110, 346, 168, [-50, 0, 50].map(x => disc(x, 0, 13, colors.brown)).join('')),
  },
  headline: {
    clear: false,
    draw: () =>
      sheet(50, 32, 380, 408, 16) +
      block({ x: 78, y: 62, width: 324, height: 46 }, colors.red, 8) +
      block({ x: 78, y: 122, width: 230, height: 46 }, colors.red, 8) +
      greyed(picture('cow', 150, 260, 140)) +
      [0, 1, 2, 3, 4].map(index => block({ x: 246, y: 204 + index * 28, width: 156, height: 12 }, paler, 6)).join('') +
      [0, 1, 2].map(index => block({ x: 78, y: 350 + index * 28, width: 324, height: 12 }, paler, 6)).join(''),
  },
  knight: {
    clear: true,
    draw: () =>
      shape('M240 100 Q270 16 380 44 Q330 70 326 130 Q290 96 240 110 Z', colors.red) +
      steel(shape('M100 450 Q100 290 240 290 Q380 290 380 450 Z', '#A0A0A0')) +
      steel(shape('M150 270 V190 Q150 86 240 86 Q330 86 330 190 V270 Q330 314 240 314 Q150 314 150 270 Z', '#D0D0D0')) +
      block({ x: 168, y: 178, width: 144, height: 36 }, colors.text, 12) +
      steel(stroke('M240 214 V300 M200 240 V274 M280 240 V274', '#707070', 9)) +
      picture('shield', 124, 366, 190) +
      steel(shape('M374 330 V170 L392 140 L410 170 V330 Z', '#F0F0F0')) +
      stroke('M350 336 H434', colors.amber, 18) +
      stroke('M392 340 V410', colors.woodDark, 20),
  },
  language: {
    clear: false,
    draw: () =>
      actor('jim', 130, 450, 210, { motion: 'speak', moment: 0.5 }) +
      actor('girl', 350, 450, 210, { motion: 'speak', moment: 0.5, mirrored: true }) +
      speech(130, 110, 190, 160, 130, 220, figures('A', 0, 0, 116, colors.red)) +
      speech(
        350,
        110,
        190,
        160,
        350,
        220,
        stroke('M0 -60V-44M-56 -28H56M32 -26Q14 26 -52 52M-32 -26Q-14 26 52 52', colors.text, 15),
        '#FFE98A',
      ),
  },
  learn: {
    clear: false,
    draw: () =>
      actor('jim', 130, 430, 290, { motion: 'nod', moment: 0.3 }) +
      table(360) +
      picture('open-book', 150, 350, 130) +
      thought(
        318,
        140,
        276.5,
        200,
        236,
        picture('globe-showing-asia-australia', -50, 0, 94) + picture('abacus', 52, 0, 94),
      ),
  },
  moment: {
    clear: false,
    draw: () =>
      actor('moq', 210, 450, 380, { motion: 'stand' }) +
      picture('butterfly', 250, 210, 70) +
      picture('stopwatch', 390, 110, 130),
  },
  mistake: {
    clear: false,
    draw: () =>
      sheet(34, 50, 412, 380, 24) +
      figures(1, 82, 170, 96, colors.text) +
      stroke('M124 170 H160 M142 152 V188', colors.text, 12) +
      figures(1, 196, 170, 96, colors.text) +
      stroke('M238 158 H274 M238 182 H274', colors.text, 12) +
      figures(3, 360, 170, 96, colors.red) +
      `<circle cx="360" cy="170" r="70" fill="none" stroke="${colors.red}" stroke-width="13"/>` +
      crossed(240, 336, 54),
  },
  my: {
    clear: false,
    draw: () =>
      person('moq', 220, 450, 380, {
        pose: { ...hands([60, -250], [170, -130]), parts: { eyes: 'happy', mouth: 'smile' } },
      }) + picture('teddy-bear', 346, 350, 190),
  },
  jacket: {
    clear: false,
    draw: () =>
      shape(
        'M150 70 L60 130 Q24 260 34 386 L110 396 L130 230 V446 H350 V230 L370 396 L446 386 Q456 260 420 130 L330 70 Z',
        '#3FA8DA',
      ) +
      shape('M150 70 Q240 30 330 70 L300 130 H180 Z', '#2C7CAE') +
      stroke('M130 230 L140 170 M350 230 L340 170 M160 320 L190 364 M320 320 L290 364', '#2C7CAE', 12) +
      block({ x: 130, y: 404, width: 220, height: 46 }, '#2C7CAE', 10) +
      stroke('M38 376 L108 384 M442 376 L372 384', '#2C7CAE', 22) +
      stroke('M240 130 V440', colors.yellow, 12),
  },
  have: {
    clear: false,
    draw: () =>
      shadow(170, 450, 360) +
      stroke('M292 300 Q320 250 350 190', colors.text, 6) +
      person('girl', 170, 450, 360, {
        shadow: false,
        pose: {
          ...hands(undefined, [320, -250]),
          parts: { farHand: 'fist', mouth: 'smile' },
        },
      }) +
      oval(360, 110, 74, 84, colors.red) +
      oval(336, 80, 18, 26, '#FFFDF7', 0.5),
  },
  'living-room': {
    clear: true,
    draw: () =>
      scene(
        'home',
        1.1,
        0.24,
        0.9,
        block({ x: 150, y: 384, width: 190, height: 20 }, colors.wood, 10) +
          stroke('M180 400 V440 M310 400 V440', colors.woodDark, 14) +
          picture('teapot', 220, 354, 70) +
          picture('teacup-without-handle', 290, 364, 44) +
          picture('framed-picture', 90, 120, 84),
      ),
  },
  home: {
    clear: false,
    draw: () => picture('house-with-garden', 230, 250, 410) + picture('red-heart', 390, 90, 110),
  },
  here: {
    clear: false,
    draw: () =>
      oval(240, 410, 200, 40, '#CFE3B0') +
      actor('moq', 250, 420, 240) +
      arrow(240, 40, 240, 160, { color: colors.red, width: 30 }),
  },
  'in-front-of': {
    clear: true,
    draw: () => greyed(picture('oncoming-bus', 240, 210, 420)) + actor('moq', 250, 450, 250),
  },
  her: { clear: false, draw: () => owner('girl', 'handbag', 'jim', 'backpack') },
  how: {
    clear: false,
    draw: () =>
      shape('M40 170 H150 V330 H40 Z', '#8ADCE8') +
      shape('M150 170 L110 170 L150 210 Z', '#3FA8DA') +
      question(230, 130, 150) +
      arrow(180, 260, 270, 260) +
      shape('M310 250 L370 180 L430 250 Z', '#6CCBE8') +
      shape('M290 250 L370 290 L450 250 L420 330 H320 Z', '#3FA8DA'),
  },
  lucky: {
    clear: false,
    draw: () =>
      actor('moq', 170, 450, 320, { motion: 'cheer', moment: 0.5 }) +
      picture('four-leaf-clover', 360, 160, 200) +
      picture('sparkles', 400, 340, 90),
  },
  lesson: {
    clear: false,
    draw: () =>
      sheet(40, 36, 400, 400, 30) +
      [
        'abacus',
        'musical-notes',
        'soccer-ball',
        'artist-palette',
        'open-book',
        'globe-showing-asia-australia',
        'soccer-ball',
        'abacus',
        'test-tube',
      ]
        .map((name, index) => {
          const x = 110 + (index % 3) * 130
          const y = 106 + Math.floor(index / 3) * 130
          const cell = block({ x: x - 58, y: y - 58, width: 116, height: 116 }, '#F3E3C6', 14) + picture(name, x, y, 80)
          return index === 4 ? '' : greyed(cell)
        })
        .join('') +
      block({ x: 158, y: 154, width: 164, height: 164 }, colors.orange, 26) +
      block({ x: 172, y: 168, width: 136, height: 136 }, '#FFF6DC', 16) +
      picture('open-book', 240, 236, 120),
  },
}
