import {
  type Actor,
  actor,
  block,
  type Color,
  clock,
  cloud,
  colors,
  cropped,
  disc,
  faded,
  flower,
  grass,
  oval,
  picture,
  pineTree,
  place,
  roundTree,
  type Svg,
  scatter,
  shape,
  sign,
  star,
  stroke,
  sun,
} from '..'
import {
  arrow,
  dotted,
  figures,
  frame,
  greyed,
  ground,
  hands,
  leaf,
  person,
  scene,
  sparkle,
  speech,
  thought,
  tick,
  toned,
} from './parts'
import type { WordCard } from './wordCard'

/** Lines behind something quick, `length` long to the right of x. */
const rush = (x: number, y: number, length: number, gap = 30, color: Color = '#8FC4D6'): Svg =>
  [0, 1, 2]
    .map(index => stroke(`M${x + (index % 2) * 26} ${y + (index - 1) * gap}h${length - (index % 2) * 40}`, color, 11))
    .join('')

const heart = (x: number, y: number, size: number) => picture('red-heart', x, y, size)

const shade = (x: number, y: number, width: number): Svg => oval(x, y, width / 2, width / 16, '#5B2B19', 0.16)

/** An open carton; `inside` looks out of it. */
const carton = (x: number, y: number, width: number, inside: Svg = ''): Svg =>
  place(
    x,
    y,
    shape('M-90 -70L-60 -104H60L90 -70Z', '#7E4C25') +
      inside +
      shape('M-90 -70L-60 -104L-96 -126L-128 -88Z', '#D89B5C') +
      shape('M90 -70L60 -104L96 -126L128 -88Z', '#D89B5C') +
      block({ x: -90, y: -72, width: 180, height: 112 }, '#C98A4B', 8) +
      shape('M-90 -72H90L106 -38H-106Z', '#E0AC70'),
    { scale: width / 250 },
  )

/** A sum on a board, and the face of the child before it. */
const board = (sum: string, eyes: string, mouth: string): Svg =>
  block({ x: 30, y: 36, width: 420, height: 190 }, colors.woodDark, 22) +
  block({ x: 46, y: 52, width: 388, height: 158 }, '#3F6B5A', 10) +
  figures(sum, 240, 131, sum.length > 5 ? 62 : 82, '#FFFDF7') +
  shade(240, 450, 170) +
  doing('girl', 240, 450, 240, { look: { eyes, mouth, brows: mouth === 'sad' ? 'worried' : 'calm' } })

type Point = [x: number, y: number]

interface Doing {
  /** Where in the card the hands are. */
  near?: Point
  far?: Point
  /** Which eyes, brows, mouth and hands the character shows. */
  look?: Record<string, string>
  turn?: number
  mirrored?: boolean
}

/** A character whose hands are where the card needs them; its feet stand at x, feet. */
function doing(name: Actor, x: number, feet: number, height: number, of: Doing): Svg {
  const { near, far, look, turn = 0, mirrored = false } = of
  const cos = Math.cos((turn * Math.PI) / 180)
  const sin = Math.sin((turn * Math.PI) / 180)
  const reach = (hand: string, at?: Point) => {
    if (!at) return {}
    const dx = ((at[0] - x) * 950) / height
    const dy = ((at[1] - feet) * 950) / height
    return { [hand]: { to: 'root', x: (dx * cos + dy * sin) * (mirrored ? -1 : 1), y: dy * cos - dx * sin, amount: 1 } }
  }
  const pose = { reach: { ...reach('nearHand', near), ...reach('farHand', far) }, parts: look }
  return person(name, x, feet, height, { pose, turn, mirrored, shadow: false })
}

/** The words from d to g. */
export const dToG: Record<string, WordCard> = {
  dog: { clear: true, draw: () => picture('dog-face', 240, 240, 430) },
  goodbye: {
    clear: false,
    draw: () =>
      doing('fox', 352, 176, 138, { near: [296, 76], look: { nearHand: 'open', mouth: 'smile' } }) +
      shape('M262 136H440L414 198Q410 208 398 208H306Q294 208 288 198Z', '#C4854A') +
      stroke('M262 214q15 -16 30 0t30 0t30 0t30 0t30 0t30 0M300 240q15 -16 30 0t30 0t30 0t30 0', '#5FB9CE', 13) +
      shade(200, 450, 200) +
      doing('moq', 196, 450, 270, { near: [96, 262], look: { nearHand: 'open', mouth: 'smile' } }) +
      stroke('M52 212q-18 24 -8 52M272 36q-14 14 -14 34', colors.amber, 11),
  },
  farm: {
    clear: true,
    draw: () =>
      scene(
        'farm',
        1.4,
        0.56,
        0.5,
        picture('cow', 130, 350, 170) + picture('pig', 330, 390, 120) + picture('chicken', 236, 410, 80),
      ),
  },
  fly: {
    clear: true,
    draw: () =>
      ground(
        '#A9DDEC',
        cloud(110, 120, 150) +
          cloud(240, 430, 300) +
          picture('dove', 396, 110, 100) +
          actor('moq', 216, 390, 290, { motion: 'fly' }),
      ),
  },
  friend: {
    clear: false,
    draw: () =>
      heart(240, 76, 92) +
      shade(240, 446, 360) +
      doing('jim', 150, 446, 300, { far: [240, 356], look: { mouth: 'smile', eyes: 'happy' } }) +
      doing('moq', 334, 446, 290, { far: [240, 356], look: { mouth: 'smile', eyes: 'happy' }, mirrored: true }),
  },
  eat: {
    clear: true,
    draw: () =>
      shade(220, 450, 250) +
      doing('jim', 210, 450, 385, { far: [300, 252], near: [238, 262], look: { mouth: 'wide', nearHand: 'fist' } }) +
      picture('sandwich', 306, 214, 150),
  },
  food: {
    clear: true,
    draw: () =>
      oval(240, 342, 214, 96, '#4E8FA0') +
      oval(240, 330, 214, 96, '#8CC7D6') +
      oval(240, 330, 172, 72, '#FFFDF7') +
      picture('bread', 140, 190, 150) +
      picture('cheese-wedge', 262, 140, 130) +
      picture('red-apple', 366, 214, 116) +
      picture('carrot', 112, 318, 120) +
      picture('poultry-leg', 236, 262, 150) +
      picture('fried-shrimp', 352, 326, 110) +
      picture('egg', 226, 366, 84),
  },
  dark: {
    clear: false,
    draw: () =>
      toned(scene('home', 1.2, 0.24, 0.7), [18, 16, 34], [64, 62, 96]) +
      [130, 186, 318, 360]
        .map((x, index) => {
          const [y, r] = index < 2 ? [300, 22] : [372, 15]
          return oval(x, y, r, r * 1.2, '#FFF7DC') + oval(x + 3, y, r * 0.5, r * 0.8, '#241C30')
        })
        .join(''),
  },
  find: {
    clear: false,
    draw: () =>
      [84, 150, 330, 396].map((x, index) => grass(x, 440, 100 + (index % 2) * 24, '#8DB56A')).join('') +
      stroke('M318 330L404 416', colors.wood, 40) +
      disc(226, 226, 164, colors.woodDark) +
      disc(226, 220, 164, colors.wood) +
      disc(226, 220, 134, '#DDF1F2') +
      cropped({ x: 92, y: 86, width: 268, height: 268 }, 134, grass(150, 362, 130) + grass(300, 362, 130)) +
      picture('key', 226, 220, 170) +
      sparkle(132, 150, 50) +
      sparkle(314, 290, 44) +
      sparkle(316, 156, 30),
  },
  draw: {
    clear: false,
    draw: () =>
      place(
        210,
        250,
        block({ x: -170, y: -170, width: 340, height: 350 }, '#E0BD88', 18) +
          block({ x: -170, y: -180, width: 340, height: 350 }, '#FFFDF7', 18) +
          stroke(
            'M-90 -20Q-90 -80 -20 -80Q60 -80 60 -10Q60 70 -20 70Q-90 70 -90 -20M-84 -54L-92 -116L-44 -76M14 -76L56 -116L56 -44',
            '#5A9BE0',
            13,
          ) +
          stroke('M-48 -20v10M14 -20v10M-26 18q10 12 20 0M-60 26l-60 -4M-60 42l-54 14M30 26l66 -10', '#5A9BE0', 11),
        { turn: -5 },
      ) + picture('pencil', 378, 186, 160),
  },
  'get-up': {
    clear: true,
    draw: () =>
      block({ x: 34, y: 200, width: 40, height: 246 }, colors.woodDark, 16) +
      block({ x: 60, y: 266, width: 130, height: 80 }, '#FFFFFF', 34) +
      block({ x: 44, y: 340, width: 400, height: 70 }, '#F1E0C2', 16) +
      cropped(
        { x: 0, y: 0, width: 480, height: 380 },
        0,
        doing('jim', 200, 480, 380, {
          near: [88, 200],
          far: [312, 200],
          look: { mouth: 'wide', eyes: 'happy', nearHand: 'fist', farHand: 'fist' },
        }),
      ) +
      block({ x: 130, y: 346, width: 310, height: 88 }, '#6FA9C0', 34) +
      block({ x: 130, y: 346, width: 310, height: 34 }, '#A9D3DE', 17) +
      block({ x: 420, y: 300, width: 32, height: 146 }, colors.woodDark, 14) +
      picture('alarm-clock', 384, 110, 120) +
      stroke('M312 90q-12 20 -4 42M456 86q10 22 0 44', colors.red, 9),
  },
  day: {
    clear: false,
    draw: () =>
      cropped(
        { x: 32, y: 32, width: 416, height: 416 },
        208,
        block(frame, '#8F8070') +
          picture('crescent-moon', 378, 322, 84) +
          shape('M24 24H456L24 456Z', '#A9DDEC') +
          shape('M24 330Q120 280 200 310L24 470Z', '#8CC65A') +
          sun(180, 170, 64, '#FFD24A') +
          cloud(290, 110, 100),
      ),
  },
  desk: {
    clear: false,
    draw: () =>
      block({ x: 58, y: 262, width: 26, height: 184 }, colors.woodDark, 8) +
      block({ x: 276, y: 262, width: 148, height: 184 }, colors.wood, 10) +
      [284, 338, 392]
        .map(
          y =>
            block({ x: 290, y, width: 120, height: 44 }, colors.woodLight, 8) + disc(350, y + 22, 7, colors.woodDark),
        )
        .join('') +
      block({ x: 34, y: 236, width: 412, height: 36 }, colors.woodDark, 12) +
      block({ x: 34, y: 230, width: 412, height: 32 }, colors.woodLight, 12) +
      picture('books', 130, 178, 120) +
      picture('pencil', 236, 206, 60) +
      stroke('M370 226V170L330 110', '#4E8FA0', 13) +
      oval(370, 228, 44, 10, '#4E8FA0') +
      shape('M286 130L342 74L360 124Q346 156 312 158Z', '#5FA99C'),
  },
  fruit: {
    clear: true,
    draw: () =>
      picture('pineapple', 230, 150, 220) +
      picture('banana', 352, 190, 180) +
      picture('grapes', 110, 230, 170) +
      picture('pear', 356, 330, 150) +
      picture('red-apple', 230, 310, 170) +
      picture('strawberry', 112, 370, 120) +
      picture('cherries', 290, 402, 100),
  },
  face: {
    clear: false,
    draw: () => {
      const girl = doing('girl', 236, 690, 620, { look: { mouth: 'smile' } })
      return (
        cropped({ x: 24, y: 24, width: 432, height: 400 }, 56, faded(0.28, girl)) +
        cropped({ x: 106, y: 166, width: 274, height: 200 }, 100, girl)
      )
    },
  },
  dirty: {
    clear: true,
    draw: () =>
      oval(240, 436, 200, 26, '#8A5E3B') +
      doing('jim', 240, 442, 380, {
        near: [106, 300],
        far: [374, 300],
        look: { nearHand: 'open', farHand: 'open', mouth: 'sad', brows: 'worried' },
      }) +
      [
        [150, 214, 17],
        [312, 150, 13],
        [196, 300, 24],
        [232, 330, 13],
        [282, 356, 26],
        [240, 376, 12],
        [106, 322, 17],
        [376, 320, 17],
        [206, 432, 18],
        [300, 282, 12],
        [180, 100, 15],
        [150, 284, 10],
      ]
        .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#8A5E3B') + disc(x + r, y + r * 0.7, r * 0.5, '#8A5E3B'))
        .join(''),
  },
  early: {
    clear: false,
    draw: () =>
      ground(
        '#F6C9A0',
        block({ x: 24, y: 24, width: 432, height: 150 }, '#C9B7C4') +
          sun(150, 330, 76, '#FFC23A') +
          shape('M24 330Q150 290 260 330T456 320V456H24Z', '#7FA55C'),
      ) +
      picture('rooster', 130, 300, 180) +
      clock(340, 150, 92, 5),
  },
  dinner: {
    clear: false,
    draw: () =>
      block({ x: 130, y: 28, width: 220, height: 176 }, colors.woodDark, 24) +
      block({ x: 144, y: 42, width: 192, height: 148 }, '#2F3F6B', 12) +
      picture('crescent-moon', 266, 104, 80) +
      [
        [176, 70],
        [196, 140],
        [214, 92],
        [310, 160],
      ]
        .map(([x = 0, y = 0]) => sparkle(x, y, 20, '#FFE98A'))
        .join('') +
      block({ x: 74, y: 330, width: 30, height: 120 }, colors.woodDark, 8) +
      block({ x: 376, y: 330, width: 30, height: 120 }, colors.woodDark, 8) +
      shape('M30 318H450V360Q380 392 310 362Q240 392 170 362Q100 392 30 360Z', '#E2694A') +
      oval(240, 318, 210, 26, '#F08A6A') +
      picture('pot-of-food', 240, 256, 140) +
      picture('cooked-rice', 106, 282, 92) +
      picture('cooked-rice', 374, 282, 92),
  },
  give: {
    clear: false,
    draw: () =>
      shade(146, 446, 170) +
      shade(374, 446, 160) +
      doing('girl', 374, 446, 280, {
        near: [302, 334],
        far: [304, 326],
        look: { mouth: 'smile', farHand: 'open' },
        mirrored: true,
      }) +
      doing('moq', 148, 446, 280, { far: [226, 330], look: { mouth: 'smile', farHand: 'open' } }) +
      picture('wrapped-gift', 262, 290, 104),
  },
  fall: {
    clear: true,
    draw: () =>
      shape('M330 448Q346 396 380 392Q418 396 434 448L396 420L382 450L368 420Z', '#FFD24A') +
      doing('jim', 370, 320, 330, {
        near: [196, 400],
        far: [216, 170],
        look: { mouth: 'wide', brows: 'worried', nearHand: 'open', farHand: 'open' },
        turn: -68,
      }) +
      stroke('M300 80Q380 90 420 170M330 40Q430 60 456 160', '#8FC4D6', 11),
  },
  go: {
    clear: false,
    draw: () =>
      picture('house', 96, 110, 140) +
      shade(190, 440, 180) +
      actor('moq', 196, 440, 280, { motion: 'run', moment: 0.25 }) +
      arrow(316, 320, 440, 320, { width: 26 }),
  },
  fun: {
    clear: false,
    draw: () =>
      oval(240, 416, 212, 38, '#8A5E3B') +
      oval(240, 410, 168, 24, '#A1714A') +
      doing('moq', 138, 380, 270, {
        near: [60, 210],
        far: [222, 206],
        look: { mouth: 'wide', eyes: 'happy', nearHand: 'open', farHand: 'open' },
      }) +
      doing('girl', 344, 360, 270, {
        near: [262, 190],
        far: [424, 190],
        look: { mouth: 'wide', eyes: 'happy', nearHand: 'open', farHand: 'open' },
      }) +
      [
        [40, 350],
        [70, 300],
        [240, 340],
        [216, 290],
        [270, 290],
        [420, 300],
        [446, 350],
        [240, 240],
      ]
        .map(([x = 0, y = 0], index) => oval(x, y, 10 + (index % 3) * 4, 14 + (index % 3) * 5, '#8A5E3B'))
        .join(''),
  },
  forest: {
    clear: true,
    draw: () =>
      scene('forest', 1.15, 0.2, 0.75, pineTree(110, 420, 250) + pineTree(360, 440, 290) + roundTree(240, 400, 180)),
  },
  fast: {
    clear: false,
    draw: () =>
      picture('racing-car', 210, 250, 370) +
      rush(330, 260, 120, 44) +
      rush(400, 390, 50, 30) +
      greyed(picture('snail', 380, 110, 140)),
  },
  favourite: {
    clear: false,
    draw: () =>
      greyed(picture('robot', 84, 390, 110) + picture('soccer-ball', 400, 400, 96) + picture('yo-yo', 392, 296, 74)) +
      shade(230, 450, 230) +
      doing('girl', 230, 450, 370, { near: [210, 300], far: [296, 310], look: { eyes: 'happy', mouth: 'smile' } }) +
      picture('teddy-bear', 258, 332, 150) +
      heart(90, 120, 84) +
      heart(390, 90, 70) +
      heart(416, 180, 44),
  },
  expensive: {
    clear: false,
    draw: () => {
      const coins = (x: number, count: number) =>
        Array.from({ length: count }, (_, index) =>
          oval(x, 430 - index * 20, 44, 17, index % 2 ? '#F2B632' : '#D8951C'),
        ).join('')
      return (
        picture('crown', 172, 118, 210) +
        coins(76, 9) +
        coins(172, 11) +
        coins(268, 9) +
        greyed(picture('red-apple', 396, 354, 110) + coins(396, 1))
      )
    },
  },
  different: {
    clear: false,
    draw: () =>
      [0, 1, 2, 3, 4, 5, 6, 7, 8]
        .map(index => {
          const x = 96 + (index % 3) * 144
          const y = 96 + Math.floor(index / 3) * 144
          return index === 4
            ? place(x, y, picture('tropical-fish', 0, 0, 136), { mirrored: true })
            : greyed(picture('fish', x, y, 112))
        })
        .join(''),
  },
  field: {
    clear: false,
    draw: () =>
      ground(
        '#B7E0EA',
        cloud(150, 100, 120) +
          shape('M24 190Q140 150 260 180T456 170V456H24Z', '#A5CF63') +
          [-4, -3, -2, -1, 0, 1, 2, 3, 4]
            .map(row => stroke(`M${240 + row * 34} 196L${240 + row * 130} 470`, '#E3B84A', 30))
            .join('') +
          roundTree(400, 184, 80),
      ) + picture('rabbit', 170, 370, 110),
  },
  floor: {
    clear: false,
    draw: () =>
      ground(
        '#EFE4D2',
        block({ x: 24, y: 236, width: 432, height: 50 }, '#DCCBB2') +
          greyed(picture('couch-and-lamp', 320, 210, 200)) +
          block({ x: 24, y: 286, width: 432, height: 170 }, '#D89B5C') +
          [-3, -2, -1, 0, 1, 2, 3]
            .map(seam => stroke(`M${240 + seam * 74} 286L${240 + seam * 130} 460`, '#94562A', 6))
            .join('') +
          block({ x: 24, y: 280, width: 432, height: 14 }, '#94562A'),
      ) + arrow(110, 90, 110, 340, { width: 24 }),
  },
  dear: {
    clear: false,
    draw: () =>
      place(
        240,
        240,
        block({ x: -170, y: -190, width: 340, height: 400 }, '#E0BD88', 18) +
          block({ x: -170, y: -200, width: 340, height: 400 }, '#FFFDF7', 18) +
          heart(-100, -130, 90) +
          disc(14, -130, 50, '#2F3F6B') +
          picture('crescent-moon', 14, -130, 70) +
          [-30, 20, 70, 120]
            .map((y, index) =>
              stroke(`M-130 ${y}q16 -16 32 0t32 0t32 0t32 0t32 0${index < 3 ? 't32 0t32 0t32 0' : ''}`, '#AE957B', 9),
            )
            .join(''),
        { turn: -4 },
      ) + picture('pen', 386, 386, 120),
  },
  follow: {
    clear: false,
    draw: () =>
      stroke('M34 430H446', '#C9B08A', 12) +
      actor('moq', 132, 426, 270, { motion: 'run', moment: 0.25, mirrored: true }) +
      [262, 336, 410].map((x, index) => picture('baby-chick', x, 382 - (index % 2) * 10, 92)).join(''),
  },
  everywhere: {
    clear: false,
    draw: () => {
      const next = scatter(31)
      const bits = Array.from({ length: 64 }, (_, index) =>
        sparkle(
          30 + (index % 8) * 54 + next() * 42,
          30 + Math.floor(index / 8) * 54 + next() * 42,
          26 + next() * 24,
          ['#F0597A', '#FFB320', '#3FA8DA', '#8D6BA0', '#5FBF5A'][index % 5],
        ),
      )
      return (
        greyed(scene('bedroom', 1.15, 0.24, 0.8)) +
        actor('moq', 220, 430, 270, { motion: 'sad', moment: 0 }) +
        bits.join('')
      )
    },
  },
  dry: {
    clear: false,
    draw: () =>
      ground(
        '#FBE3B0',
        sun(360, 110, 54, '#FFC23A') +
          shape('M24 240Q240 214 456 240V456H24Z', '#D9A866') +
          stroke(
            'M24 300L96 320L130 260L110 236M96 320L120 396L60 456M120 396L216 372L250 300L216 236M250 300L340 322L380 262L366 236M340 322L346 400L280 456M216 372L280 456M346 400L456 380M380 262L456 300',
            '#9C6B3F',
            9,
          ),
      ) + picture('wilted-flower', 170, 250, 170),
  },
  deep: {
    clear: false,
    draw: () =>
      ground(
        '#DDF1F2',
        block({ x: 24, y: 110, width: 432, height: 346 }, '#6CC3D8') +
          block({ x: 24, y: 230, width: 432, height: 226 }, '#3A8FB7') +
          block({ x: 24, y: 340, width: 432, height: 116 }, '#245F8A') +
          shape('M24 150H130Q170 160 176 260Q180 410 240 430H456V456H24Z', '#E0BD88') +
          picture('duck', 86, 96, 90) +
          picture('octopus', 390, 392, 80),
      ) + arrow(300, 124, 300, 408, { color: '#FFFDF7' }),
  },
  delicious: {
    clear: false,
    draw: () =>
      doing('moq', 240, 440, 340, {
        near: [158, 232],
        far: [322, 232],
        look: { eyes: 'happy', mouth: 'wide' },
      }) +
      block({ x: 40, y: 398, width: 400, height: 52 }, '#5FA99C', 18) +
      oval(240, 398, 110, 17, '#F3C48E') +
      picture('cupcake', 240, 342, 126) +
      heart(70, 150, 70) +
      heart(410, 130, 70),
  },
  exercise: {
    clear: false,
    draw: () =>
      (['rabbit', 'jim', 'moq'] as const)
        .map((name, index) => {
          const x = 104 + index * 136
          const feet = index === 1 ? 448 : 390
          const height = index === 1 ? 280 : 230
          return (
            shade(x, feet, 120) +
            doing(name, x, feet, height, {
              near: [x - height * 0.3, feet - height * 0.62],
              far: [x + height * 0.3, feet - height * 0.62],
              look: { mouth: 'smile', nearHand: 'fist', farHand: 'fist' },
            })
          )
        })
        .join(''),
  },
  feed: {
    clear: false,
    draw: () =>
      shade(110, 446, 180) +
      doing('girl', 112, 446, 300, { far: [196, 310], look: { mouth: 'smile' } }) +
      picture('horse', 350, 330, 240) +
      picture('carrot', 220, 300, 84, -90),
  },
  'every-day': {
    clear: false,
    draw: () =>
      leaf(
        240,
        246,
        432,
        400,
        Array.from({ length: 7 }, (_, index) => {
          const [x, y] = index < 4 ? [index * 100 - 150, -72] : [(index - 4) * 100 - 100, 62]
          return (
            block({ x: x - 44, y: y - 56, width: 88, height: 118 }, '#F3E3C6', 12) +
            picture('sun', x, y - 14, 62) +
            sign('check', x, y + 36, 44, colors.green)
          )
        }).join(''),
      ),
  },
  forget: {
    clear: false,
    draw: () =>
      shade(160, 450, 190) +
      doing('jim', 160, 450, 320, { near: [104, 260], look: { mouth: 'sad', brows: 'worried', nearHand: 'open' } }) +
      thought(340, 120, 230, 250, 196, picture('red-question-mark', 0, -2, 110)) +
      picture('backpack', 390, 386, 130),
  },

  fix: {
    clear: false,
    draw: () =>
      picture('bicycle', 310, 320, 280) +
      shade(140, 446, 180) +
      doing('moq', 150, 446, 290, { far: [236, 330], look: { mouth: 'closed', farHand: 'fist' } }) +
      picture('wrench', 246, 316, 104, 90) +
      picture('toolbox', 380, 110, 120),
  },
  easy: {
    clear: false,
    draw: () => board('1+1=2', 'happy', 'wide'),
  },
  difficult: {
    clear: false,
    draw: () => board('68×574=', 'sad', 'sad') + picture('sweat-droplets', 390, 270, 84),
  },
  grow: {
    clear: true,
    draw: () =>
      block({ x: 30, y: 410, width: 420, height: 36 }, '#8A5E3B', 18) +
      picture('seedling', 84, 374, 90) +
      picture('herb', 200, 340, 150, -30) +
      picture('sunflower', 364, 264, 310) +
      arrow(60, 260, 230, 90, { bend: 40 }),
  },
  ground: {
    clear: false,
    draw: () =>
      greyed(roundTree(150, 290, 230) + flower(330, 290, 110) + flower(400, 290, 90)) +
      block({ x: 24, y: 280, width: 432, height: 170 }, '#A1714A', 30) +
      block({ x: 24, y: 280, width: 432, height: 52 }, '#7FB84E', 26) +
      [
        [90, 390],
        [190, 410],
        [300, 374],
        [390, 404],
      ]
        .map(([x = 0, y = 0]) => oval(x, y, 22, 14, '#C79A6E'))
        .join('') +
      arrow(264, 110, 264, 262, { width: 22 }),
  },
  dig: {
    clear: true,
    draw: () =>
      oval(330, 424, 110, 26, '#5A3A26') +
      shape('M24 444Q40 350 90 350Q140 350 160 444Z', '#A1714A') +
      doing('moq', 200, 430, 330, {
        near: [306, 322],
        far: [302, 264],
        look: { nearHand: 'fist', farHand: 'fist', mouth: 'smile' },
      }) +
      stroke('M298 236L338 372', colors.wood, 17) +
      stroke('M274 243L322 229', colors.wood, 17) +
      shape('M308 368L370 352L386 414Q376 440 348 440Z', '#8C9AA0') +
      [
        [400, 330],
        [430, 290],
        [384, 286],
        [426, 360],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 11, '#A1714A'))
        .join(''),
  },
  guest: {
    clear: false,
    draw: () =>
      block({ x: 54, y: 60, width: 190, height: 386 }, colors.woodDark, 16) +
      block({ x: 70, y: 76, width: 158, height: 370 }, '#FFE6B0', 8) +
      shape('M70 76L26 108V446H70Z', '#5FA99C') +
      doing('girl', 150, 444, 270, {
        near: [84, 320],
        far: [226, 320],
        look: { mouth: 'wide', nearHand: 'open', farHand: 'open' },
      }) +
      shade(350, 446, 170) +
      doing('monkey', 346, 446, 270, { near: [288, 340], look: { mouth: 'smile' }, mirrored: true }) +
      picture('bouquet', 282, 326, 96),
  },
  everybody: {
    clear: false,
    draw: () =>
      (
        [
          ['teacher', 96, 330, 240],
          ['fox', 240, 320, 230],
          ['princess', 384, 330, 220],
          ['girl', 84, 448, 210],
          ['rabbit', 192, 448, 200],
          ['jim', 296, 448, 210],
          ['moq', 402, 448, 200],
        ] as [Actor, number, number, number][]
      )
        .map(([name, x, feet, height]) => actor(name, x, feet, height, { motion: 'stand', moment: 0 }))
        .join(''),
  },
  empty: {
    clear: false,
    draw: () =>
      carton(186, 380, 310) +
      greyed(carton(374, 170, 150, picture('red-apple', -34, -116, 90) + picture('banana', 36, -116, 100))),
  },
  finish: {
    clear: false,
    draw: () =>
      block({ x: 40, y: 60, width: 22, height: 390 }, colors.wood, 10) +
      block({ x: 418, y: 60, width: 22, height: 390 }, colors.wood, 10) +
      Array.from({ length: 24 }, (_, index) =>
        block(
          { x: 40 + (index % 12) * 33.4, y: 50 + Math.floor(index / 12) * 33, width: 34, height: 33 },
          (index + Math.floor(index / 12)) % 2 ? '#3E2217' : '#E9DCC6',
        ),
      ).join('') +
      actor('rabbit', 240, 440, 290, { motion: 'cheer', moment: 0.5 }) +
      stroke('M52 330Q140 300 216 340M264 340Q340 300 428 330', colors.red, 20),
  },
  foolish: {
    clear: false,
    draw: () =>
      block({ x: 48, y: 60, width: 76, height: 390 }, '#8A5A34', 20) +
      oval(150, 84, 126, 56, '#5FA53A') +
      oval(110, 70, 70, 36, '#86BF55') +
      shape('M100 330H440Q452 344 440 356L100 376Z', '#9C6A3F') +
      doing('monkey', 350, 346, 240, {
        near: [296, 262],
        far: [286, 266],
        look: { mouth: 'smile', eyes: 'happy' },
        mirrored: true,
      }) +
      picture('carpentry-saw', 226, 306, 150, -90),
  },
  gate: {
    clear: true,
    draw: () =>
      greyed(
        [24, 62, 380, 418].map(x => block({ x, y: 230, width: 28, height: 210 }, '#E0C9A0', 12)).join('') +
          [24, 380].map(x => block({ x, y: 280, width: 76, height: 20 }, '#E0C9A0')).join('') +
          [24, 380].map(x => block({ x, y: 380, width: 76, height: 20 }, '#E0C9A0')).join(''),
      ) +
      [100, 336]
        .map(
          x =>
            block({ x, y: 130, width: 44, height: 320 }, '#B0714A', 8) +
            block({ x: x - 8, y: 112, width: 60, height: 26 }, '#8E4A2B', 8) +
            disc(x + 22, 96, 20, '#8E4A2B'),
        )
        .join('') +
      [0, 1, 2, 3, 4, 5]
        .map(index =>
          block(
            {
              x: 150 + index * 31,
              y: 190 - (index < 3 ? index : 5 - index) * 18,
              width: 21,
              height: 240 + (index < 3 ? index : 5 - index) * 18,
            },
            colors.green,
            10,
          ),
        )
        .join('') +
      block({ x: 146, y: 240, width: 188, height: 20 }, colors.greenLip, 8) +
      block({ x: 146, y: 370, width: 188, height: 20 }, colors.greenLip, 8) +
      disc(230, 310, 9, colors.yellow) +
      disc(252, 310, 9, colors.yellow),
  },
  gold: {
    clear: true,
    draw: () =>
      [
        [130, 400],
        [350, 400],
        [240, 300],
      ]
        .map(([x = 0, y = 0]) =>
          place(
            x,
            y,
            shape('M-76 -60H76L104 44H-104Z', '#F2B632') +
              shape('M-76 -60H76L64 -36H-64Z', '#FFE07A') +
              shape('M-104 44L-76 -60L-64 -36L-84 44Z', '#D8951C'),
          ),
        )
        .join('') +
      sparkle(110, 200, 80) +
      sparkle(370, 190, 100) +
      sparkle(240, 130, 70),
  },
  feel: {
    clear: false,
    draw: () =>
      shade(160, 450, 200) +
      doing('jim', 160, 450, 340, {
        near: [270, 330],
        far: [282, 290],
        look: { mouth: 'small', nearHand: 'open', farHand: 'open' },
      }) +
      block({ x: 66, y: 168, width: 200, height: 44 }, colors.red, 18) +
      picture('ewe', 356, 340, 210),
  },
  float: {
    clear: false,
    draw: () =>
      block({ x: 40, y: 170, width: 400, height: 270 }, '#BFE3EE', 40) +
      picture('red-apple', 160, 180, 150) +
      picture('duck', 320, 150, 150) +
      block({ x: 40, y: 196, width: 400, height: 244 }, '#5FB9CE', 40, 0.6) +
      greyed(picture('rock', 170, 396, 90) + picture('key', 320, 400, 70)) +
      stroke('M40 120V400Q40 440 80 440H400Q440 440 440 400V120', '#94B8C4', 14),
  },
  'give-back': {
    clear: false,
    draw: () =>
      shade(140, 446, 160) +
      shade(372, 446, 160) +
      doing('jim', 372, 446, 260, {
        near: [304, 346],
        far: [304, 340],
        look: { mouth: 'smile', farHand: 'open' },
        mirrored: true,
      }) +
      doing('fox', 140, 446, 260, { far: [218, 346], look: { mouth: 'smile', farHand: 'open' } }) +
      picture('soccer-ball', 260, 330, 86) +
      greyed(arrow(374, 150, 144, 150, { bend: -60, color: '#8A5226', width: 13 })) +
      arrow(144, 100, 374, 100, { bend: 68, width: 20 }),
  },
  describe: {
    clear: false,
    draw: () =>
      speech(130, 114, 200, 160, 140, 262, picture('elephant', 0, 0, 130)) +
      thought(362, 110, 190, 350, 220, greyed(picture('elephant', 0, -4, 104))) +
      actor('girl', 120, 450, 230, { motion: 'speak', moment: 0.5 }) +
      actor('jim', 360, 450, 230, { motion: 'think', moment: 0.5, mirrored: true }),
  },
  fridge: {
    clear: true,
    draw: () =>
      block({ x: 130, y: 30, width: 220, height: 420 }, '#7FB9C9', 26) +
      block({ x: 148, y: 48, width: 184, height: 384 }, '#EAF6F7', 14) +
      [160, 262, 356].map(y => block({ x: 148, y, width: 184, height: 10 }, '#9CCAD6')).join('') +
      picture('glass-of-milk', 190, 116, 84) +
      picture('cheese-wedge', 272, 120, 76) +
      picture('egg', 186, 226, 60) +
      picture('red-apple', 240, 222, 66) +
      picture('grapes', 300, 224, 64) +
      picture('fish', 240, 314, 90) +
      picture('carrot', 196, 394, 64) +
      picture('broccoli', 282, 394, 64) +
      shape('M346 34L440 70Q452 76 452 90V420Q452 434 440 438L346 448Z', '#A9D8E4') +
      block({ x: 424, y: 200, width: 14, height: 100 }, '#4E8FA0', 7),
  },
  enough: {
    clear: false,
    draw: () =>
      (['girl', 'jim', 'rabbit'] as const)
        .map((name, index) => {
          const x = 92 + index * 148
          return (
            person(name, x, 440, 250, { pose: hands([60, -180], [110, -180], { mouth: 'smile', eyes: 'happy' }) }) +
            picture('cupcake', x + 10, 374, 84)
          )
        })
        .join('') + tick(240, 90, 110),
  },
  freezing: {
    clear: false,
    draw: () =>
      block({ x: 24, y: 400, width: 432, height: 50 }, '#DDEFF6', 25) +
      toned(
        doing('jim', 220, 430, 340, {
          near: [236, 330],
          far: [206, 330],
          look: { mouth: 'sad', brows: 'worried', nearHand: 'fist' },
        }),
        [40, 70, 120],
        [226, 244, 255],
      ) +
      stroke('M70 230q-14 14 0 28t0 28M376 230q14 14 0 28t0 28', '#5FA9D0', 10) +
      shape(
        'M60 24H420L400 92L380 40L352 120L326 44L300 86L270 40L240 110L214 40L184 80L158 42L130 118L106 40L84 84Z',
        '#9CD3EC',
      ) +
      picture('snowflake', 420, 180, 70) +
      picture('snowflake', 54, 170, 60) +
      picture('snowflake', 410, 350, 56),
  },
  future: {
    clear: false,
    draw: () =>
      ground(
        '#C9C4EA',
        [
          [40, 200, 70],
          [130, 280, 60],
          [210, 170, 74],
          [310, 250, 64],
          [390, 190, 70],
        ]
          .map(
            ([x = 0, y = 0, width = 0], index) =>
              block({ x, y, width, height: 300 }, ['#8FB7D9', '#A9A0D6'][index % 2] ?? '', width / 2) +
              [0, 1, 2, 3]
                .map(row => block({ x: x + 16, y: y + 50 + row * 44, width: width - 32, height: 16 }, '#FFF3C9', 8))
                .join(''),
          )
          .join(''),
      ) +
      shape('M140 254Q140 110 240 110Q340 110 340 254Z', '#DDF7FA') +
      picture('cat-face', 240, 196, 116) +
      stroke('M168 190Q180 140 220 132', '#FFFFFF', 10) +
      shape('M70 250H410Q400 320 330 320H150Q80 320 70 250Z', colors.orange) +
      [150, 240, 330].map(x => oval(x, 334, 26, 12, '#FFE07A') + oval(x, 356, 16, 8, '#FFE07A', 0.6)).join('') +
      picture('robot', 110, 400, 90),
  },
  everything: {
    clear: false,
    draw: () =>
      'red-apple automobile duck mantelpiece-clock socks teddy-bear banana house guitar fish umbrella chair globe-showing-asia-australia '
        .concat(
          'ice-cream key books soccer-ball potted-plant elephant hammer carrot airplane cat-face hot-beverage drum',
        )
        .split(' ')
        .map((name, index) => picture(name, 68 + (index % 5) * 86, 68 + Math.floor(index / 5) * 86, 78))
        .join(''),
  },
  far: {
    clear: false,
    draw: () =>
      ground(
        '#B7E0EA',
        shape('M24 180Q150 120 300 150T456 140V456H24Z', '#BFE0A0') +
          shape('M24 260Q200 200 456 250V456H24Z', '#9CCB6C') +
          shape(
            'M150 460Q330 360 250 280Q210 230 330 200Q356 190 340 156H350Q372 196 346 212Q260 240 310 290Q400 370 330 460Z',
            '#F3E0B4',
          ),
      ) +
      picture('house', 346, 134, 46) +
      actor('moq', 130, 444, 250, { motion: 'point', moment: 0.5 }),
  },
  forecast: {
    clear: false,
    draw: () =>
      block({ x: 130, y: 40, width: 326, height: 250 }, '#5A4A3E', 24) +
      block({ x: 146, y: 56, width: 294, height: 218 }, '#A9DDEC', 12) +
      shape('M190 230Q170 150 240 130Q300 60 370 110Q430 130 410 200Q380 260 300 240Q230 262 190 230Z', '#9CCB6C') +
      picture('sun', 246, 116, 76) +
      picture('cloud-with-rain', 380, 130, 84) +
      picture('cloud-with-snow', 336, 212, 78) +
      actor('teacher', 110, 450, 310, { motion: 'point', moment: 0.5 }),
  },
  degree: {
    clear: false,
    draw: () =>
      picture('thermometer', 90, 240, 300, 45) +
      greyed(figures('25', 272, 260, 207)) +
      `<circle cx="408" cy="156" r="26" fill="none" stroke="${colors.red}" stroke-width="20"/>`,
  },
  exactly: {
    clear: false,
    draw: () =>
      block({ x: 60, y: 270, width: 360, height: 176 }, colors.woodDark, 36) +
      block({ x: 60, y: 258, width: 360, height: 176 }, colors.woodLight, 36) +
      star(240, 350, 150, 'empty') +
      star(240, 116, 150) +
      dotted('M176 150V300M304 150V300'),
  },
  guess: {
    clear: false,
    draw: () =>
      actor('moq', 240, 340, 290, { motion: 'think', moment: 0.5 }) +
      block({ x: 30, y: 404, width: 420, height: 40 }, colors.woodLight, 16) +
      [100, 240, 380]
        .map(
          x =>
            shape(`M${x - 42} 290H${x + 42}L${x + 58} 408H${x - 58}Z`, colors.red) +
            block({ x: x - 62, y: 396, width: 124, height: 18 }, colors.redLip, 9),
        )
        .join('') +
      picture('red-question-mark', 390, 130, 130) +
      picture('red-question-mark', 90, 130, 90),
  },
  disappear: {
    clear: false,
    draw: () =>
      [1, 0.45, 0.14]
        .map((see, index) => faded(see, doing('rabbit', 96 + index * 144, 400, 270, { look: { mouth: 'smile' } })))
        .join('') +
      sparkle(330, 80, 50) +
      sparkle(440, 130, 60) +
      sparkle(420, 420, 40) +
      sparkle(300, 430, 30),
  },
  ever: {
    clear: false,
    draw: () =>
      speech(
        300,
        146,
        300,
        230,
        176,
        300,
        roundTree(-20, 100, 190) +
          actor('girl', 24, 104, 120, { mirrored: true }) +
          figures('?', 100, -36, 100, colors.red),
      ) + actor('moq', 120, 450, 250, { motion: 'speak', moment: 0.5 }),
  },
  fresh: {
    clear: false,
    draw: () =>
      picture('red-apple', 190, 230, 300) +
      [
        [120, 250],
        [200, 310],
        [270, 230],
        [170, 180],
      ]
        .map(([x = 0, y = 0]) => picture('droplet', x, y, 40))
        .join('') +
      sparkle(60, 90, 60) +
      sparkle(330, 90, 80) +
      greyed(picture('red-apple', 390, 380, 130)) +
      disc(372, 384, 13, '#7D6350') +
      disc(408, 404, 9, '#7D6350') +
      picture('worm', 420, 350, 56),
  },
  enjoy: {
    clear: false,
    draw: () =>
      cropped(
        { x: 0, y: 0, width: 480, height: 340 },
        0,
        doing('moq', 240, 470, 330, {
          near: [120, 290],
          far: [352, 290],
          look: { eyes: 'happy', mouth: 'smile' },
        }),
      ) +
      [70, 130, 350, 410].map((x, index) => disc(x, 306 - (index % 2) * 8, 30, '#FFFFFF')).join('') +
      block({ x: 50, y: 320, width: 380, height: 116 }, '#7FB9C9', 54) +
      block({ x: 36, y: 306, width: 408, height: 36 }, '#A9D8E4', 18) +
      picture('duck', 384, 276, 74) +
      picture('musical-notes', 90, 110, 90) +
      picture('bubbles', 400, 110, 100),
  },
  drop: {
    clear: false,
    draw: () =>
      shade(170, 450, 220) +
      doing('jim', 170, 450, 350, {
        near: [216, 300],
        far: [276, 262],
        look: { mouth: 'small', brows: 'raised', farHand: 'open', nearHand: 'open' },
      }) +
      picture('birthday-cake', 366, 380, 140, 32) +
      stroke('M322 220V280M366 200V276M410 220V290', '#8FC4D6', 11),
  },
  decide: {
    clear: false,
    draw: () =>
      ground(
        '#9CCB6C',
        shape('M160 456Q170 330 24 250V170Q200 220 240 300Q280 220 456 170V250Q310 330 320 456Z', '#F3E0B4'),
      ) +
      picture('castle', 100, 120, 130) +
      picture('camping', 380, 120, 130) +
      actor('jim', 240, 440, 220, { motion: 'think', moment: 0.5 }) +
      picture('red-question-mark', 240, 140, 90),
  },
  free: {
    clear: false,
    draw: () =>
      stroke(
        'M60 440V250Q60 150 160 150Q260 150 260 250V440M100 440V190M140 440V154M180 440V154M220 440V190',
        '#B59C80',
        12,
      ) +
      block({ x: 44, y: 430, width: 232, height: 24 }, '#94694C', 12) +
      stroke('M160 150V110', '#B59C80', 12) +
      stroke('M260 260L330 230V420L260 440', '#B59C80', 12) +
      toned(picture('dove', 360, 120, 170), [30, 90, 150], [110, 190, 226]) +
      [
        [196, 300],
        [240, 280],
        [276, 246],
        [302, 206],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 7, '#6CB6CC'))
        .join(''),
  },
  gallery: {
    clear: false,
    draw: () => {
      const hung = (x: number, y: number, width: number, height: number, ground: Color, thing: string) =>
        block({ x: x - 12, y: y - 12, width: width + 24, height: height + 24 }, '#C98A2B', 8) +
        block({ x, y, width, height }, ground, 4) +
        picture(thing, x + width / 2, y + height / 2, Math.min(width, height) * 0.86)
      return (
        ground('#F3E1C8', block({ x: 24, y: 350, width: 432, height: 110 }, '#CFA273')) +
        hung(60, 70, 100, 130, '#BFE3EA', 'sunflower') +
        hung(196, 70, 110, 90, '#F9D2CB', 'cat-face') +
        hung(342, 70, 80, 130, '#CFE8C2', 'parrot') +
        hung(196, 196, 110, 80, '#FFE6B0', 'snow-capped-mountain') +
        actor('girl', 130, 440, 200, { motion: 'point', moment: 0.5 }) +
        actor('moq', 360, 440, 190, { mirrored: true })
      )
    },
  },
  expect: {
    clear: false,
    draw: () =>
      shade(150, 450, 200) +
      doing('jim', 150, 450, 280, { far: [236, 330], look: { mouth: 'smile', farHand: 'fist' } }) +
      picture('closed-umbrella', 260, 330, 130) +
      thought(330, 120, 260, 220, 230, picture('cloud-with-rain', 0, 0, 140)) +
      picture('sun', 70, 90, 110),
  },
  fact: {
    clear: false,
    draw: () =>
      picture('open-book', 220, 270, 410) +
      picture('globe-showing-asia-australia', 136, 236, 130) +
      tick(306, 230, 96) +
      picture('magnifying-glass-tilted-left', 370, 370, 170),
  },
  fierce: {
    clear: false,
    draw: () =>
      picture('tiger-face', 210, 210, 360) +
      shape('M130 260Q210 230 290 260Q300 350 210 356Q120 350 130 260Z', '#7C2431') +
      shape('M146 258L160 302L178 252ZM242 252L260 302L274 258Z', '#FFFDF7') +
      shape('M166 348L178 312L192 354ZM228 354L242 312L254 348Z', '#FFFDF7') +
      stroke('M110 130L180 160M310 130L240 160', '#3E2217', 18) +
      greyed(picture('cat-face', 400, 400, 100)),
  },
  dust: {
    clear: false,
    draw: () => {
      const next = scatter(17)
      return (
        greyed(picture('broom', 130, 170, 280)) +
        [
          [90, 400, 50],
          [160, 370, 62],
          [240, 390, 56],
          [310, 410, 40],
          [200, 420, 44],
        ]
          .map(([x = 0, y = 0, r = 0], index) => disc(x, y - 10, r, index % 2 ? '#A38A6C' : '#B59C80'))
          .join('') +
        Array.from({ length: 44 }, () =>
          disc(150 + next() * 290, 200 + next() * 200, 3 + next() * 8, '#A38A6C', 0.85),
        ).join('') +
        doing('jim', 390, 220, 200, { near: [356, 160], look: { eyes: 'closed', brows: 'worried', mouth: 'wide' } })
      )
    },
  },
  gently: {
    clear: false,
    draw: () =>
      shade(150, 450, 200) +
      doing('girl', 150, 450, 330, { far: [290, 330], look: { eyes: 'happy', mouth: 'closed', farHand: 'open' } }) +
      picture('cat', 350, 370, 180) +
      heart(360, 200, 60),
  },
  'give-up': {
    clear: false,
    draw: () =>
      shade(180, 450, 240) +
      stroke('M320 430V70', colors.wood, 14) +
      shape('M326 70Q370 50 400 74T456 70V180Q420 190 396 176T326 180Z', '#FFFFFF') +
      stroke('M326 70Q370 50 400 74T456 70V180Q420 190 396 176T326 180Z', '#D0BB9E', 7) +
      doing('fox', 180, 450, 340, {
        far: [312, 330],
        look: { eyes: 'sad', brows: 'worried', mouth: 'sad', farHand: 'fist' },
      }),
  },
  gentle: {
    clear: false,
    draw: () =>
      picture('bear', 240, 270, 350) +
      picture('baby-chick', 250, 84, 110) +
      picture('butterfly', 90, 110, 90, -20) +
      flower(68, 452, 130, '#F0859A') +
      flower(412, 452, 130, '#F0859A'),
  },
  firefly: {
    clear: true,
    draw: () =>
      ground(
        '#23305A',
        disc(290, 320, 150, '#FFE86B', 0.16) +
          disc(290, 320, 105, '#FFE86B', 0.28) +
          [
            [80, 80],
            [380, 90],
            [110, 380],
            [420, 210],
          ]
            .map(([x = 0, y = 0]) => sparkle(x, y, 22, '#FFE98A'))
            .join('') +
          place(
            240,
            250,
            oval(-60, -60, 40, 96, '#DDEFF6', 0.85) +
              oval(60, -60, 40, 96, '#DDEFF6', 0.85) +
              oval(0, 90, 46, 66, '#FFE33A') +
              oval(0, 0, 46, 74, '#7A4A35') +
              stroke('M-40 26H40M-44 0H44', '#5A2F27', 10) +
              disc(0, -90, 44, '#E2694A') +
              disc(-16, -96, 9, '#3E2217') +
              disc(16, -96, 9, '#3E2217') +
              stroke('M-14 -74Q0 -62 14 -74M-20 -128Q-30 -160 -52 -160M20 -128Q30 -160 52 -160', '#3E2217', 7),
            { turn: -24 },
          ),
      ),
  },
  ending: {
    clear: false,
    draw: () => {
      const panel = (x: number, y: number, size: number, ground: Color, content: Svg) =>
        block({ x, y, width: size, height: size }, '#94694C', 14) +
        block({ x: x + 8, y: y + 8, width: size - 16, height: size - 16 }, ground, 8) +
        content
      return (
        greyed(
          panel(30, 30, 120, '#CDE6EE', picture('castle', 90, 90, 84)) +
            panel(178, 30, 120, '#F9D2CB', picture('dragon-face', 238, 90, 84)) +
            panel(326, 30, 120, '#CFE8C2', picture('crossed-swords', 386, 90, 84)),
        ) +
        panel(
          110,
          190,
          260,
          '#FFE6B0',
          actor('prince', 190, 430, 160) + actor('princess', 290, 430, 160, { mirrored: true }) + heart(240, 236, 56),
        )
      )
    },
  },
  grateful: {
    clear: false,
    draw: () =>
      shade(210, 450, 220) +
      doing('rabbit', 210, 450, 330, {
        near: [200, 340],
        far: [226, 340],
        look: { eyes: 'happy', mouth: 'smile', nearHand: 'open' },
      }) +
      heart(330, 120, 90) +
      picture('wrapped-gift', 380, 390, 110),
  },
  forever: {
    clear: false,
    draw: () =>
      (['baby', 'jim', 'dad', 'oldMan'] as const)
        .map((name, index) => {
          const x = 78 + index * 108
          return actor(name, x, 250, [120, 150, 200, 200][index] ?? 0) + picture('teddy-bear', x, 330, 84)
        })
        .join('') + arrow(40, 410, 440, 410),
  },
  grey: { clear: true, draw: () => disc(240, 240, 208, '#9A9A9A') },
  funny: {
    clear: false,
    draw: () =>
      picture('duck', 200, 290, 300) +
      picture('top-hat', 136, 112, 110, -8) +
      picture('glasses', 140, 200, 84) +
      doing('girl', 400, 450, 230, { mirrored: true, look: { eyes: 'happy', mouth: 'wide' } }),
  },
  grass: {
    clear: true,
    draw: () =>
      [146, 240, 330].map((x, index) => grass(x, 400, 210 + (index % 2) * 60, '#8DC65A')).join('') +
      [120, 200, 280, 360]
        .map((x, index) => grass(x, 440, 170 + (index % 2) * 20, index % 2 ? '#4F8F24' : '#6FAE3D'))
        .join('') +
      block({ x: 40, y: 424, width: 400, height: 26 }, '#4F8F24', 13),
  },
  'go-home': {
    clear: false,
    draw: () =>
      picture('house', 330, 160, 250) +
      shape('M60 450Q200 430 286 276H360Q350 440 240 450Z', '#F0D9A4') +
      shade(130, 440, 150) +
      actor('jim', 126, 440, 240, { motion: 'run', moment: 0.25 }) +
      arrow(240, 410, 318, 310, { bend: 28 }),
  },
  fat: {
    clear: false,
    draw: () => {
      const cat = (wide: number) =>
        stroke(`M${wide * 0.8} 120Q${wide + 50} 100 ${wide + 30} 30`, '#D98A2E', 22) +
        oval(0, 60, wide, 110, '#F2A541') +
        oval(0, 84, wide * 0.62, 78, '#FFE3B0') +
        oval(-wide * 0.5, 164, 30, 18, '#D98A2E') +
        oval(wide * 0.5, 164, 30, 18, '#D98A2E') +
        picture('cat-face', 0, -80, 150)
      return place(184, 264, cat(156)) + greyed(place(404, 352, cat(36), { scale: 0.5 }))
    },
  },
  great: {
    clear: false,
    draw: () =>
      [0, 30, 60, 90, 120, 150, 180, 210, 240, 270, 300, 330]
        .map(turn => place(240, 240, shape('M-16 -150L0 -212L16 -150Z', colors.amber), { turn }))
        .join('') +
      disc(240, 240, 140, '#FFE98A') +
      picture('thumbs-up', 240, 236, 200),
  },
  english: {
    clear: true,
    draw: () =>
      block({ x: 78, y: 40, width: 330, height: 410 }, '#1F5A80', 24) +
      block({ x: 78, y: 30, width: 330, height: 410 }, '#2C7CAE', 24) +
      block({ x: 78, y: 30, width: 44, height: 410 }, '#1F5A80', 20) +
      block({ x: 146, y: 110, width: 238, height: 170 }, '#FFFDF7', 14) +
      figures('ABC', 265, 195, 85.1, colors.red),
  },
  driver: {
    clear: true,
    draw: () =>
      [80, 340].map(x => block({ x, y: 390, width: 60, height: 60 }, '#4A3A30', 16)).join('') +
      block({ x: 50, y: 30, width: 380, height: 390 }, '#F5A81F', 50) +
      block({ x: 78, y: 60, width: 324, height: 220 }, '#CDE9EE', 30) +
      cropped(
        { x: 78, y: 60, width: 324, height: 220 },
        30,
        doing('jim', 240, 430, 310, { near: [182, 262], far: [298, 262], look: { mouth: 'smile' } }) +
          shape('M150 152Q150 84 240 84Q330 84 330 152Z', '#2C7CAE') +
          block({ x: 140, y: 142, width: 214, height: 22 }, '#1F5A80', 11) +
          `<circle cx="240" cy="322" r="76" fill="none" stroke="#3E2217" stroke-width="18"/>`,
      ) +
      [110, 370].map(x => disc(x, 340, 28, '#FFF3C9')).join('') +
      block({ x: 170, y: 322, width: 140, height: 14 }, '#C97F10', 7) +
      block({ x: 170, y: 348, width: 140, height: 14 }, '#C97F10', 7),
  },
}
