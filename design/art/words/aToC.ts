import {
  type Actor,
  actor,
  block,
  type Color,
  clock,
  cloud,
  colors,
  disc,
  face,
  oval,
  picture,
  place,
  type Svg,
  shape,
  stroke,
} from '..'
import {
  arrow,
  dotted,
  figures,
  greyed,
  ground,
  hands,
  leaf,
  person,
  rays,
  scene,
  speech,
  steam,
  table,
  thought,
  tick,
  toned,
} from './parts'
import type { WordCard } from './wordCard'

const around = [0, 45, 90, 135, 180, 225, 270, 315]

/** A card with a single large head. */
const portrait = (who: Actor, motion: string, moment: number, fill: Color, things: Svg) =>
  ground(fill, actor(who, 230, 700, 640, { motion, moment }) + things)

/** Puts a drawing that reaches from left, top to right, bottom into the card's middle, with air around it. */
function filled([left, top, right, bottom]: [number, number, number, number], drawing: Svg): Svg {
  const scale = Math.min(432 / (right - left), 432 / (bottom - top))
  return place(240 - ((left + right) / 2) * scale, 240 - ((top + bottom) / 2) * scale, drawing, { scale })
}

const stars = (x: number, y: number, count: number, size: number) =>
  Array.from({ length: count }, (_, index) =>
    picture('star', x + (index - (count - 1) / 2) * size * 0.95, y, size),
  ).join('')

function chefHat(x: number, y: number, wide: number): Svg {
  return place(
    x,
    y,
    shape(
      'M-52 4 V-22 Q-76 -40 -62 -66 Q-44 -88 -26 -78 Q0 -112 28 -78 Q50 -86 62 -64 Q74 -38 52 -22 V4 Z',
      colors.tan,
    ) +
      disc(-34, -46, 30, '#FFFFFF') +
      disc(34, -46, 30, '#FFFFFF') +
      disc(0, -62, 36, '#FFFFFF') +
      block({ x: -44, y: -46, width: 88, height: 50 }, '#FFFFFF', 8) +
      block({ x: -46, y: -10, width: 92, height: 18 }, '#E4D3BC', 8),
    { scale: wide / 92 },
  )
}

/** A closed box with its top and one side seen. */
function crate(x: number, y: number, width: number, height: number): Svg {
  return (
    shape(`M${x} ${y} L${x + 50} ${y - 50} H${x + width + 50} L${x + width} ${y} Z`, '#EBDCC4') +
    shape(
      `M${x + width} ${y} L${x + width + 50} ${y - 50} V${y + height - 50} L${x + width} ${y + height} Z`,
      '#B59C80',
    ) +
    block({ x, y, width, height }, '#D3BE9F') +
    block({ x: x + width / 2 - 16, y, width: 32, height }, '#BFA685')
  )
}

function waves(x: number, y: number, width: number, color: Color): Svg {
  const step = width / 4
  return stroke(`M${x} ${y} q${step / 2} -22 ${step} 0 t${step} 0 t${step} 0 t${step} 0`, color, 11)
}

/** The words from a to c. */
export const aToC: Record<string, WordCard> = {
  /** This is only the cat's face, as a whole cat looks like a dog. */
  cat: { clear: true, draw: () => picture('cat-face', 240, 240, 420) },
  count: {
    clear: false,
    draw: () =>
      ([1, 2, 3] as const)
        .map(
          (number, index) =>
            picture('red-apple', 96 + index * 144, 276, 144) + figures(number, 96 + index * 144, 404, 82.6),
        )
        .join('') +
      dotted('M96 180 Q168 100 236 178 M244 178 Q300 110 350 160', colors.orange) +
      picture('backhand-index-pointing-down', 386, 112, 150),
  },
  breakfast: {
    clear: true,
    draw: () =>
      filled(
        [29, 98, 451, 440],
        rays(240, 306, 166, 206, [190, 212, 234, 256, 284, 306, 328, 350], colors.amber, 16) +
          shape('M94 320 A146 146 0 0 1 386 320 Z', colors.yellow) +
          table(30, 320, 420, 440) +
          picture('glass-of-milk', 106, 240, 160) +
          picture('bread', 372, 252, 150) +
          oval(240, 312, 80, 16, '#E4D3BC') +
          oval(240, 304, 80, 16, '#FFFFFF') +
          oval(240, 298, 54, 13, '#FFF3D6') +
          oval(240, 288, 26, 17, colors.amber),
      ),
  },
  clothes: {
    clear: true,
    draw: () =>
      stroke('M24 60 Q240 84 456 60 M24 268 Q240 292 456 268', colors.textSoft, 8) +
      picture('t-shirt', 136, 146, 180) +
      picture('dress', 340, 158, 184) +
      picture('jeans', 140, 364, 184) +
      picture('socks', 340, 352, 160) +
      [96, 176, 316, 364].map(x => block({ x: x - 6, y: 52, width: 12, height: 36 }, colors.amber, 5)).join('') +
      [110, 170, 306, 366].map(x => block({ x: x - 6, y: 260, width: 12, height: 36 }, colors.amber, 5)).join(''),
  },
  animal: {
    clear: false,
    draw: () =>
      filled(
        [44, 48, 441, 426],
        picture('giraffe', 130, 140, 210) +
          picture('elephant', 340, 160, 210) +
          picture('turtle', 110, 360, 150) +
          picture('rooster', 246, 340, 160) +
          picture('tropical-fish', 380, 360, 140),
      ),
  },
  big: {
    clear: false,
    draw: () =>
      filled([42, 113, 449, 403], picture('elephant', 205, 230, 372) + greyed(picture('elephant', 412, 368, 84))),
  },
  cook: {
    clear: false,
    draw: () =>
      person('jim', 166, 436, 360, { pose: hands([60, -170], [262, -420], { farHand: 'fist' }) }) +
      block({ x: 30, y: 336, width: 420, height: 114 }, '#A9B8B4', 20) +
      block({ x: 30, y: 336, width: 420, height: 26 }, '#D7E0DC', 12) +
      [90, 150, 210].map(x => disc(x, 406, 15, '#6F807C')).join('') +
      picture('pot-of-food', 346, 268, 180) +
      stroke('M338 236 L262 186', colors.wood, 16) +
      stroke(
        'M330 156 q-16 -22 0 -44 t0 -44 M376 146 q-16 -22 0 -44 t0 -44 M422 156 q-16 -22 0 -44 t0 -44',
        '#D0BB9E',
        10,
      ),
  },
  card: {
    clear: false,
    draw: () =>
      place(
        240,
        240,
        block({ x: -120, y: -190, width: 290, height: 380 }, '#E9C9A0', 16) +
          block({ x: -150, y: -196, width: 290, height: 392 }, '#F2A48A', 16) +
          block({ x: -130, y: -176, width: 250, height: 352 }, '#FFF6E2', 12) +
          picture('bouquet', -5, 50, 190) +
          picture('red-heart', -5, -104, 90),
        { turn: -5 },
      ),
  },
  classmate: {
    clear: false,
    draw: () =>
      filled(
        [30, 40, 450, 470],
        block({ x: 90, y: 40, width: 300, height: 130 }, colors.wood, 16) +
          block({ x: 102, y: 52, width: 276, height: 106 }, '#3F7A5C', 8) +
          greyed(actor('jim', 140, 470, 300)) +
          actor('girl', 330, 470, 300, { motion: 'speakHappy', mirrored: true }) +
          table(30, 350, 420, 450) +
          picture('open-book', 150, 324, 80) +
          picture('open-book', 330, 324, 80),
      ),
  },
  classroom: {
    clear: true,
    draw: () =>
      scene(
        'classroom',
        1,
        0.02,
        1,
        block({ x: 210, y: 84, width: 226, height: 140 }, colors.wood, 12) +
          block({ x: 222, y: 96, width: 202, height: 116 }, '#3F7A5C', 6) +
          stroke('M250 130 H330 M250 160 H380', '#FFFFFF', 8, 0.8) +
          [60, 190, 320].map(x => table(x, 300, 104, 364, '#E0A566')).join('') +
          [40, 190, 340].map(x => table(x, 376, 120, 446, '#E0A566') + picture('open-book', x + 60, 360, 54)).join(''),
      ),
  },
  buy: {
    clear: false,
    draw: () =>
      greyed(actor('rabbit', 372, 430, 320, { mirrored: true })) +
      block({ x: 282, y: 330, width: 174, height: 116 }, '#C4854A', 14) +
      block({ x: 272, y: 316, width: 188, height: 28 }, '#D89B5C', 12) +
      picture('bread', 396, 274, 90) +
      actor('girl', 110, 440, 320, { motion: 'point', moment: 0.5 }) +
      picture('coin', 282, 272, 76),
  },
  behind: {
    clear: true,
    draw: () =>
      filled(
        [40, 94, 453, 446],
        oval(330, 396, 110, 14, '#5B2B19', 0.2) +
          place(304, 232, picture('cat', 0, 0, 340), { mirrored: true }) +
          crate(40, 256, 210, 190),
      ),
  },
  clean: {
    clear: false,
    draw: () =>
      greyed(picture('t-shirt', 116, 356, 180)) +
      [84, 130, 118, 100].map((x, index) => disc(x, 326 + index * 22, 9 + (index % 3) * 6, '#7A5A3E')).join('') +
      picture('t-shirt', 290, 200, 320) +
      picture('sparkles', 404, 84, 110) +
      picture('sparkles', 150, 96, 80) +
      picture('bubbles', 386, 384, 110),
  },
  because: {
    clear: false,
    draw: () =>
      disc(130, 190, 116, '#FFE9A8') +
      oval(130, 404, 106, 34, '#62BED2') +
      stroke('M70 380Q50 330 30 320M190 380Q206 330 226 326M130 374V310', '#62BED2', 13) +
      picture('fish', 130, 190, 180, -40) +
      arrow(236, 110, 350, 130, { bend: 26 }) +
      actor('jim', 360, 440, 280, { motion: 'sad', moment: 0.5 }) +
      oval(360, 438, 90, 14, '#62BED2', 0.7) +
      picture('droplet', 276, 240, 44) +
      picture('droplet', 446, 250, 44) +
      picture('droplet', 310, 330, 36) +
      picture('droplet', 420, 340, 36),
  },
  come: {
    clear: false,
    draw: () =>
      filled(
        [42, 30, 491, 472],
        actor('teacher', 352, 410, 310, { motion: 'speakHappy', moment: 0.5, mirrored: true }) +
          actor('jim', 96, 410, 220, { motion: 'run', moment: 0.02 }) +
          arrow(50, 440, 280, 440),
      ),
  },
  catch: {
    clear: false,
    draw: () =>
      filled(
        [32, 53, 376, 446],
        person('jim', 270, 446, 360, {
          pose: hands([-120, -220], [150, -220], { nearHand: 'open', farHand: 'open', mouth: 'wide' }),
        }) +
          dotted('M40 60 Q30 260 150 316', colors.orange, 14) +
          picture('basketball', 276, 330, 120) +
          rays(276, 330, 74, 96, [-160, -135, -45, -20], colors.amber, 10),
      ),
  },
  boring: {
    clear: false,
    draw: () =>
      filled(
        [51, 72, 440, 442],
        person('jim', 170, 440, 350, {
          motion: 'think',
          moment: 0.5,
          pose: hands(
            undefined,
            undefined,
            { eyes: 'half', mouth: 'sad', brows: 'raised' },
            { head: { angle: -9, y: 10 }, face: { x: 4, y: 14 } },
          ),
        }) +
          [320, 364, 408].map(x => disc(x, 120, 14, colors.textSoft)).join('') +
          greyed(picture('snail', 374, 376, 150)),
      ),
  },
  better: {
    clear: false,
    draw: () =>
      place(
        112,
        300,
        block({ x: -84, y: -100, width: 168, height: 190 }, '#E4D3BC', 12) +
          stroke(
            'M-40 40 Q-60 -10 -20 -20 Q30 -40 40 10 Q50 50 0 46 Z M-30 -16 L-40 -50 L-10 -24 M20 -24 L44 -44 L36 -8',
            '#A68F6C',
            8,
          ) +
          disc(-12, 8, 5, '#A68F6C') +
          disc(20, 14, 5, '#A68F6C'),
        { turn: -4 },
      ) +
      greyed(stars(112, 420, 1, 54)) +
      block({ x: 214, y: 56, width: 240, height: 290 }, colors.amber, 20) +
      block({ x: 228, y: 70, width: 212, height: 262 }, '#FFFFFF', 10) +
      picture('cat', 334, 204, 200) +
      stars(334, 402, 3, 74),
  },
  bring: {
    clear: false,
    draw: () =>
      filled(
        [-1, 103, 470, 480],
        greyed(actor('girl', 388, 420, 280, { mirrored: true })) +
          actor('moq', 130, 420, 300, { motion: 'point', moment: 0.5 }) +
          picture('birthday-cake', 268, 240, 110) +
          arrow(80, 448, 330, 448),
      ),
  },
  careful: {
    clear: false,
    draw: () =>
      filled(
        [17, 64, 452, 444],
        oval(340, 420, 112, 24, '#62BED2') +
          oval(330, 414, 56, 8, '#BFE9F0') +
          block({ x: 338, y: 180, width: 18, height: 236 }, colors.textSoft, 8) +
          picture('warning', 346, 130, 190) +
          person('girl', 130, 430, 330, {
            pose: hands(
              [-190, -250],
              [190, -270],
              { nearHand: 'open', farHand: 'open', mouth: 'small', brows: 'worried' },
              { body: { angle: -4 }, farFoot: { x: 40, y: -46, angle: -14 }, face: { x: 14, y: 16 } },
            ),
          }),
      ),
  },
  cross: {
    clear: false,
    draw: () =>
      ground(
        '#F0D9B4',
        block({ x: 104, y: 24, width: 272, height: 432 }, '#9FA39B') +
          [40, 120, 200].map(y => block({ x: 234, y, width: 12, height: 48 }, '#FFF6E0', 5)).join('') +
          [116, 170, 224, 278, 332].map(x => block({ x, y: 306, width: 32, height: 110 }, '#FFFFFF', 5)).join('') +
          actor('girl', 232, 376, 240, { motion: 'run', moment: 0.02 }) +
          arrow(50, 110, 430, 110, { bend: 30 }),
      ),
  },
  children: {
    clear: false,
    draw: () =>
      filled(
        [11, 148, 473, 446],
        actor('girl', 116, 424, 250, { motion: 'cheer', moment: 0.5 }) +
          actor('jim', 364, 424, 260, { motion: 'cheer', moment: 0.5 }) +
          actor('jim', 240, 446, 180, { motion: 'speakHappy', moment: 0.4 }),
      ),
  },
  china: {
    clear: true,
    draw: () => {
      const five = (x: number, y: number, r: number, turn: number) =>
        place(
          x,
          y,
          shape(
            Array.from({ length: 10 }, (_, index) => {
              const angle = (index * Math.PI) / 5
              const far = index % 2 ? r * 0.382 : r
              return `${index ? 'L' : 'M'}${(Math.sin(angle) * far).toFixed(2)} ${(-Math.cos(angle) * far).toFixed(2)}`
            }).join(' '),
            '#FFDE00',
          ),
          { turn },
        )
      const unit = 13
      const small = [
        [10, 2],
        [12, 4],
        [12, 7],
        [10, 9],
      ].map(([x, y]) => {
        const turn = (Math.atan2(5 - y!, 5 - x!) * 180) / Math.PI + 90
        return five(x! * unit, y! * unit, unit, turn)
      })
      return (
        block({ x: 36, y: 60, width: 18, height: 396 }, colors.wood, 9) +
        disc(45, 56, 17, colors.amber) +
        place(
          58,
          76,
          block({ x: 0, y: 0, width: 30 * unit, height: 20 * unit }, '#DE2910') +
            five(5 * unit, 5 * unit, 3 * unit, 0) +
            small.join(''),
        )
      )
    },
  },
  country: {
    clear: false,
    draw: () =>
      ground(
        '#E7DAC4',
        stroke('M24 130L160 120M24 330L130 300M372 150L456 130M352 350L456 380', '#C9B497', 7) +
          shape('M176 24L392 24L372 150L412 260L352 350L322 456H158L130 300L210 190L160 120Z', colors.sprout) +
          dotted('M176 30L160 120L210 190L130 300L158 450M392 30L372 150L412 260L352 350L322 450', colors.red, 9) +
          picture('snow-capped-mountain', 222, 330, 100) +
          picture('house', 310, 250, 90) +
          picture('deciduous-tree', 240, 410, 70) +
          block({ x: 262, y: 64, width: 12, height: 140 }, colors.woodDark, 6) +
          shape('M274 66L364 98L274 130Z', colors.red),
      ),
  },
  cheap: {
    clear: false,
    draw: () =>
      greyed(
        picture('hiking-boot', 110, 120, 160) +
          [0, 1, 2, 3, 4, 5, 6, 7]
            .map(index => picture('coin', 256 + (index % 4) * 56, index < 4 ? 148 : 90, 64))
            .join(''),
      ) +
      picture('hiking-boot', 160, 330, 250) +
      picture('coin', 376, 356, 120),
  },
  again: {
    clear: false,
    draw: () =>
      filled(
        [37, 50, 418, 438],
        picture('playground-slide', 236, 262, 230) +
          actor('monkey', 262, 232, 116, { motion: 'cheer', moment: 0.5 }) +
          stroke('M394 330 A184 184 0 1 1 400 170', colors.orange, 20) +
          stroke('M408 96 L404 180 L324 158', colors.orange, 20),
      ),
  },
  answer: {
    clear: false,
    draw: () =>
      greyed(actor('teacher', 110, 446, 250)) +
      speech(125, 82, 190, 96, 118, 166, figures('1+1', 0, 0, 56, colors.textSoft)) +
      actor('jim', 340, 446, 270, { motion: 'cheer', moment: 0.5 }) +
      speech(340, 84, 132, 112, 342, 182, figures(2, 0, 0, 72, colors.green), '#E6F3C8'),
  },
  brush: {
    clear: false,
    draw: () =>
      portrait(
        'girl',
        'cheer',
        0.16,
        '#CDE9EE',
        disc(262, 300, 22, '#FFFFFF') +
          disc(238, 312, 17, '#FFFFFF') +
          disc(286, 314, 18, '#FFFFFF') +
          picture('toothbrush', 334, 366, 190) +
          picture('bubbles', 400, 120, 90),
      ),
  },
  brave: {
    clear: false,
    draw: () =>
      picture('dragon', 320, 180, 310) +
      person('jim', 120, 450, 270, {
        pose: hands([90, -150], [230, -330], { nearHand: 'fist', farHand: 'fist', brows: 'angry' }),
        near: picture('shield', 16, 10, 120),
        far: picture('dagger', 20, -30, 110, 180),
      }),
  },
  ask: {
    clear: false,
    draw: () =>
      filled(
        [9, 17, 450, 446],
        greyed(actor('teacher', 370, 446, 320, { mirrored: true })) +
          actor('jim', 130, 446, 280, { motion: 'speak', moment: 0.4 }) +
          speech(140, 87, 140, 126, 140, 186, figures('?', 0, 0, 84), '#FFE9A8'),
      ),
  },
  bottle: {
    clear: true,
    draw: () =>
      block({ x: 204, y: 30, width: 72, height: 60 }, colors.wood, 10) +
      shape(
        'M196 76 H284 V150 Q284 176 320 206 Q344 228 344 262 V420 Q344 452 312 452 H168 Q136 452 136 420 V262 Q136 228 160 206 Q196 176 196 150 Z',
        '#8CCFC0',
      ) +
      block({ x: 188, y: 72, width: 104, height: 28 }, '#5FA99C', 12) +
      picture('spiral-shell', 196, 394, 90) +
      picture('spiral-shell', 284, 400, 78, 60) +
      picture('spiral-shell', 244, 330, 70, -30) +
      stroke('M168 270 V390', '#FFFFFF', 14, 0.6),
  },
  arrive: {
    clear: false,
    draw: () =>
      filled(
        [28, 69, 451, 448],
        picture('house', 320, 200, 300) +
          actor('moq', 230, 440, 230, { motion: 'cheer', moment: 0.5 }) +
          picture('luggage', 350, 396, 100) +
          [40, 84, 128].map((x, index) => disc(x, 436 - index * 4, 12, colors.orange)).join(''),
      ),
  },
  both: {
    clear: false,
    draw: () =>
      oval(240, 290, 212, 150, '#FFE9A8') +
      picture('running-shoe', 150, 300, 210) +
      picture('running-shoe', 340, 300, 210) +
      tick(150, 96, 96) +
      tick(334, 96, 96),
  },
  comfortable: {
    clear: false,
    draw: () =>
      filled(
        [40, 17, 440, 446],
        block({ x: 90, y: 60, width: 300, height: 340 }, '#D9694B', 70) +
          block({ x: 130, y: 96, width: 220, height: 200 }, '#F2A48A', 60) +
          actor('rabbit', 240, 440, 340, { motion: 'stand', moment: 0.45 }) +
          block({ x: 120, y: 390, width: 240, height: 56 }, '#C2553A', 14) +
          block({ x: 120, y: 310, width: 240, height: 104 }, '#6FA9C0', 34) +
          block({ x: 120, y: 310, width: 240, height: 34 }, '#A9D3DE', 17) +
          [40, 346].map(x => block({ x, y: 250, width: 94, height: 196 }, '#C2553A', 44)).join(''),
      ),
  },
  beautiful: {
    clear: false,
    draw: () =>
      filled(
        [45, 52, 420, 448],
        picture('peacock', 262, 226, 360) + greyed(picture('chicken', 90, 396, 110)) + picture('sparkles', 90, 90, 100),
      ),
  },
  change: {
    clear: false,
    draw: () =>
      filled(
        [37, 93, 437, 401],
        picture('bug', 112, 330, 170) + arrow(100, 210, 230, 120, { bend: 40 }) + picture('butterfly', 336, 230, 230),
      ),
  },
  choose: {
    clear: false,
    draw: () =>
      greyed(picture('banana', 90, 350, 140) + picture('pear', 394, 350, 140)) +
      disc(240, 330, 108, '#FFE9A8') +
      picture('red-apple', 240, 330, 160) +
      picture('backhand-index-pointing-down', 240, 116, 150),
  },
  cost: {
    clear: false,
    draw: () =>
      filled(
        [30, 102, 422, 374],
        picture('teddy-bear', 130, 240, 230) +
          stroke('M252 220 H292 M252 256 H292', colors.text, 15) +
          [0, 1, 2].map(index => picture('coin', 378, 330 - index * 92, 100)).join(''),
      ),
  },
  borrow: {
    clear: false,
    draw: () =>
      filled(
        [-24, 25, 462, 457],
        greyed(actor('girl', 380, 380, 280, { mirrored: true })) +
          actor('jim', 100, 380, 290, { motion: 'speakHappy', moment: 0.5 }) +
          picture('closed-book', 240, 250, 100) +
          arrow(340, 80, 130, 66, { bend: -50 }) +
          dotted('M130 430 H320', '#C7AE8B', 13) +
          place(350, 430, stroke('M-26 -20 L0 0 L-26 20', '#C7AE8B', 13)),
      ),
  },
  cough: {
    clear: false,
    draw: () =>
      person('jim', 170, 440, 390, {
        pose: hands(
          [96, -366],
          undefined,
          { eyes: 'closed', brows: 'worried', mouth: 'open', nearHand: 'fist' },
          { body: { angle: 9 }, head: { angle: 9, y: 14 }, farArm: { angle: -14 } },
        ),
      }) +
      cloud(352, 246, 90, '#D8C6A8', 1) +
      cloud(418, 200, 64, '#D8C6A8', 1) +
      cloud(414, 290, 56, '#D8C6A8', 1) +
      stroke('M52 120 Q28 170 44 220 M84 130 Q66 170 78 208', colors.red, 12),
  },
  bark: {
    clear: false,
    draw: () =>
      filled(
        [31, 48, 430, 430],
        picture('dog', 290, 290, 320) +
          [60, 96, 132]
            .map(r =>
              place(
                170,
                190,
                stroke(`M${-r * 0.82} ${-r * 0.57} A${r} ${r} 0 0 0 ${-r * 0.82} ${r * 0.57}`, colors.orange, 14),
              ),
            )
            .join('') +
          picture('crescent-moon', 90, 80, 90),
      ),
  },
  carry: {
    clear: false,
    draw: () =>
      filled(
        [67, 29, 384, 438],
        person('fox', 240, 446, 360, { motion: 'run', moment: 0.02, pose: hands([-130, -110], [250, -110]) }) +
          picture('package', 262, 336, 190) +
          oval(186, 352, 22, 18, '#43221c') +
          oval(340, 352, 22, 18, '#43221c'),
      ),
  },
  broken: {
    clear: true,
    draw: () => {
      const half = (turn: number, dx: number, d: string) =>
        place(240 + dx, 250, shape(d, '#6FA9C0') + place(0, 0, shape(d, '#D9EEF3'), { scale: 0.7 }), { turn })
      return filled(
        [48, 82, 454, 442],
        half(-9, -26, 'M0 -170 L-24 -90 L22 -20 L-20 60 L8 170 A170 170 0 0 1 0 -170 Z') +
          half(10, 40, 'M0 -170 L-24 -90 L22 -20 L-20 60 L8 170 A170 170 0 0 0 0 -170 Z') +
          shape('M214 410 l34 -14 l8 34 Z', '#6FA9C0') +
          shape('M266 440 l22 -24 l14 26 Z', '#6FA9C0'),
      )
    },
  },
  button: {
    clear: true,
    draw: () =>
      block({ x: 60, y: 262, width: 360, height: 150 }, colors.tan, 44) +
      block({ x: 60, y: 244, width: 360, height: 150 }, '#FBEFD4', 44) +
      shape('M130 214V286A110 46 0 0 0 350 286V214Z', '#C2334A') +
      oval(240, 214, 110, 46, colors.red) +
      oval(214, 202, 56, 16, '#F7A08F', 0.8),
  },
  busy: {
    clear: false,
    draw: () =>
      picture('octopus', 240, 240, 260) +
      picture('telephone-receiver', 78, 110, 100) +
      picture('broom', 410, 110, 120) +
      picture('cooking', 70, 260, 110) +
      picture('pencil', 414, 262, 96) +
      picture('teddy-bear', 110, 400, 100) +
      picture('alarm-clock', 366, 400, 110) +
      picture('droplet', 200, 70, 44, 20) +
      picture('droplet', 286, 70, 44, -20),
  },
  begin: {
    clear: false,
    draw: () =>
      ground(
        '#E7A06A',
        [190, 290, 390].map(y => block({ x: 24, y, width: 432, height: 8 }, '#FFF6E0')).join('') +
          block({ x: 160, y: 190, width: 22, height: 266 }, '#FFFFFF') +
          block({ x: 24, y: 24, width: 432, height: 166 }, '#BFE3EA') +
          actor('rabbit', 100, 420, 270, { motion: 'run', moment: 0.02 }) +
          block({ x: 262, y: 60, width: 12, height: 160 }, colors.woodDark, 6) +
          shape('M274 62 H390 L364 100 L390 138 H274 Z', colors.lime) +
          arrow(210, 340, 420, 340),
      ),
  },
  bake: {
    clear: false,
    draw: () =>
      filled(
        [-16, 54, 456, 446],
        actor('girl', 96, 446, 260, { motion: 'speakHappy', moment: 0.18 }) +
          chefHat(100, 196, 104) +
          block({ x: 186, y: 110, width: 270, height: 336 }, '#D9694B', 30) +
          block({ x: 186, y: 110, width: 270, height: 76 }, '#B84E33', 30) +
          [232, 282, 362, 412].map(x => disc(x, 148, 15, '#FFE9C9')).join('') +
          block({ x: 212, y: 204, width: 218, height: 196 }, '#5B2B19', 24) +
          block({ x: 224, y: 216, width: 194, height: 172 }, '#8E3B1E', 16) +
          block({ x: 224, y: 346, width: 194, height: 12 }, '#E4B98A') +
          picture('bread', 320, 290, 140) +
          stroke('M276 92 q-14 -16 0 -32 M322 92 q-14 -16 0 -32 M368 92 q-14 -16 0 -32', '#D0BB9E', 11),
      ),
  },
  close: {
    clear: false,
    draw: () =>
      block({ x: 40, y: 90, width: 250, height: 360 }, '#D0BB9E', 12) +
      block({ x: 64, y: 114, width: 202, height: 336 }, '#7D6350') +
      shape('M64 114 L196 138 V442 L64 450 Z', '#E29A52') +
      stroke('M90 164 L168 174 V266 L90 266 Z M90 300 H168 V404 L90 412 Z', '#B9743A', 8) +
      disc(180, 290, 11, colors.yellow) +
      actor('jim', 370, 450, 280, { motion: 'point', moment: 0.5, mirrored: true }) +
      arrow(70, 52, 280, 52),
  },
  clever: {
    clear: false,
    draw: () =>
      filled(
        [51, 25, 475, 446],
        actor('fox', 200, 446, 330, { motion: 'point', moment: 0.5 }) +
          picture('graduation-cap', 204, 128, 166) +
          picture('light-bulb', 384, 130, 120) +
          rays(384, 116, 68, 86, [180, 225, 270, 315, 0], colors.amber, 10),
      ),
  },
  believe: {
    clear: false,
    draw: () =>
      oval(330, 414, 116, 34, '#62BED2') +
      stroke('M236 180V400', '#B59C80', 5) +
      thought(340, 130, 230, 200, 210, picture('fish', 0, 0, 130)) +
      person('moq', 120, 450, 290, {
        pose: hands([100, -200], [200, -260], { eyes: 'happy', mouth: 'smile', farHand: 'fist' }),
        far: stroke('M-20 60L50 -110', colors.wood, 13),
      }),
  },
  captain: {
    clear: false,
    draw: () =>
      person('jim', 240, 440, 370, { pose: hands([-120, -190], [130, -190]) }) +
      shape('M150 106 Q140 36 244 30 Q350 36 340 106 Z', '#E4D3BC') +
      shape('M158 104 Q150 44 244 38 Q342 44 332 104 Z', '#FFFFFF') +
      block({ x: 158, y: 98, width: 174, height: 32 }, '#2C4A78', 8) +
      shape('M178 128 Q248 164 326 128 Z', '#1F3558') +
      picture('anchor', 246, 74, 46) +
      around.map(turn => place(240, 350, stroke('M0 0 V-92', colors.wood, 15), { turn })).join('') +
      `<circle cx="240" cy="350" r="62" fill="none" stroke="${colors.woodDark}" stroke-width="18"/>` +
      disc(240, 350, 20, colors.amber),
  },
  above: {
    clear: true,
    draw: () =>
      filled(
        [47, 53, 421, 446],
        picture('eagle', 240, 116, 200) +
          dotted('M240 226 V310', colors.orange, 13) +
          cloud(240, 446, 380, '#DCCBB0', 1),
      ),
  },
  bright: {
    clear: false,
    draw: () =>
      disc(216, 216, 134, '#FFE9A8') +
      rays(216, 216, 150, 180, [...around, 22, 67, 112, 157, 202, 247, 292, 337], colors.amber, 14) +
      picture('light-bulb', 216, 226, 200) +
      greyed(picture('light-bulb', 406, 402, 96)),
  },
  alone: {
    clear: false,
    draw: () =>
      filled(
        [24, 61, 456, 450],
        [80, 400].map(x => greyed(picture('chair', x, 300, 160))).join('') +
          actor('jim', 240, 440, 350) +
          table(24, 350, 432, 450) +
          picture('steaming-bowl', 240, 312, 96),
      ),
  },
  blanket: {
    clear: false,
    draw: () => {
      const stripes = [0, 1, 2, 3].map(index =>
        block({ x: 60, y: 250 + index * 48, width: 360, height: 18 }, '#FFF0D2'),
      )
      return filled(
        [50, 70, 430, 455],
        block({ x: 90, y: 70, width: 300, height: 150 }, '#EFE2CC', 50) +
          greyed(picture('teddy-bear', 240, 170, 220)) +
          block({ x: 60, y: 210, width: 360, height: 220 }, '#D9694B', 30) +
          stripes.join('') +
          [140, 230, 320].map(x => block({ x, y: 210, width: 20, height: 220 }, '#F7CF5E', 0, 0.7)).join('') +
          block({ x: 50, y: 200, width: 380, height: 44 }, '#F2A48A', 22) +
          Array.from({ length: 12 }, (_, index) => stroke(`M${78 + index * 29.5} 432 V450`, '#B84E33', 9)).join(''),
      )
    },
  },
  candlelight: {
    clear: false,
    draw: () =>
      ground(
        '#3B2A3A',
        disc(250, 190, 230, '#FFB347', 0.16) +
          disc(250, 190, 160, '#FFB347', 0.26) +
          disc(250, 190, 92, '#FFD98A', 0.5) +
          block({ x: 24, y: 386, width: 432, height: 80 }, '#7A4A30') +
          picture('candle', 250, 260, 270) +
          picture('open-book', 116, 370, 110),
      ),
  },
  band: {
    clear: false,
    draw: () =>
      block({ x: 24, y: 404, width: 432, height: 46 }, '#B9743A', 16) +
      block({ x: 24, y: 404, width: 432, height: 20 }, '#D89B5C', 10) +
      actor('fox', 110, 414, 220) +
      picture('guitar', 112, 342, 116) +
      actor('monkey', 374, 414, 220) +
      picture('trumpet', 384, 326, 110) +
      actor('moq', 246, 422, 240, { motion: 'drum', moment: 0.5 }) +
      picture('musical-notes', 110, 100, 110) +
      picture('musical-note', 246, 84, 90) +
      picture('musical-notes', 376, 110, 100),
  },
  concert: {
    clear: false,
    draw: () =>
      scene(
        'stage',
        1,
        0.3,
        1,
        actor('girl', 240, 392, 220, { motion: 'cheer', moment: 0.5 }) +
          picture('guitar', 110, 320, 110) +
          picture('drum', 370, 330, 110) +
          picture('musical-notes', 360, 180, 80) +
          [60, 150, 240, 330, 420]
            .map(x => disc(x, 436, 36, '#2B2036') + disc(x - 22, 404, 12, '#2B2036') + disc(x + 22, 404, 12, '#2B2036'))
            .join(''),
      ),
  },
  audience: {
    clear: false,
    draw: () => {
      const row = (y: number, who: Actor[], from: number) =>
        who
          .map((name, index) => actor(name, from + index * 134, y + 130, 196, { motion: 'cheer', moment: 0.16 }))
          .join('') +
        who
          .map(
            (_, index) =>
              block({ x: from - 54 + index * 134, y: y + 20, width: 108, height: 100 }, '#A8392A', 26) +
              block({ x: from - 54 + index * 134, y: y + 20, width: 108, height: 30 }, '#D3553E', 15),
          )
          .join('')
      return filled(
        [15, 36, 458, 440],
        row(120, ['girl', 'monkey', 'jim'], 106) + row(310, ['fox', 'rabbit', 'moq'], 106),
      )
    },
  },
  air: {
    clear: false,
    draw: () =>
      shape('M196 300L240 250L256 280Z', '#E0604F') +
      oval(330, 180, 126, 142, '#E0604F') +
      oval(330, 180, 112, 128, '#FBDCD2') +
      stroke(
        'M236 150H330Q364 150 364 122Q364 100 342 100Q326 100 326 114M232 190H420M250 230H346Q376 230 376 254Q376 274 356 274',
        '#7FC3DE',
        14,
      ) +
      person('jim', 120, 450, 270, { pose: hands(undefined, [170, -330], { mouth: 'small', farHand: 'fist' }) }),
  },
  below: {
    clear: false,
    draw: () =>
      greyed(picture('sailboat', 240, 130, 230)) +
      block({ x: 40, y: 224, width: 400, height: 14 }, '#CBB497', 7) +
      dotted('M240 260 V310', colors.orange, 13) +
      picture('tropical-fish', 240, 382, 140),
  },
  bedroom: {
    clear: false,
    draw: () => scene('bedroom', 1.05, 0.44, 0.9, ''),
  },
  bury: {
    clear: false,
    draw: () =>
      ground(
        '#CDE9EE',
        block({ x: 24, y: 270, width: 432, height: 190 }, '#A8764A') +
          block({ x: 24, y: 262, width: 432, height: 26 }, colors.sprout) +
          oval(150, 366, 96, 62, '#7A5030') +
          block({ x: 100, y: 262, width: 100, height: 90 }, '#7A5030') +
          picture('bone', 150, 380, 110) +
          picture('dog', 330, 160, 220) +
          arrow(150, 150, 150, 310),
      ),
  },
  adult: {
    clear: false,
    draw: () => filled([90, 1, 432, 446], actor('teacher', 180, 446, 360) + greyed(actor('jim', 370, 446, 210))),
  },
  ago: {
    clear: false,
    draw: () =>
      actor('jim', 366, 446, 280, { motion: 'point', moment: 0.5, mirrored: true }) +
      block({ x: 30, y: 220, width: 190, height: 200 }, '#C9B08A', 14) +
      block({ x: 46, y: 236, width: 158, height: 168 }, '#F3E7CF', 8) +
      greyed(picture('baby', 125, 320, 140)) +
      arrow(350, 110, 130, 170, { bend: -70 }) +
      clock(240, 84, 56, 10),
  },
  adventure: {
    clear: false,
    draw: () =>
      scene(
        'jungle',
        1.1,
        0.3,
        1,
        dotted('M190 430 Q280 440 330 400 T410 340', '#FFF0C0', 13) +
          stroke('M390 286 L426 322 M426 286 L390 322', colors.red, 15) +
          picture('backpack', 120, 320, 130, -8) +
          actor('moq', 186, 436, 290, { motion: 'point', moment: 0.5 }) +
          picture('world-map', 330, 290, 90) +
          picture('compass', 396, 92, 100),
      ),
  },
  collect: {
    clear: false,
    draw: () =>
      filled(
        [50, 58, 430, 450],
        picture('blackbird', 150, 150, 210) +
          picture('key', 300, 320, 90) +
          picture('ring', 210, 320, 90) +
          picture('gem-stone', 380, 322, 84) +
          picture('spoon', 130, 330, 90) +
          shape('M50 350 Q240 400 430 350 Q420 450 240 450 Q60 450 50 350 Z', colors.wood) +
          stroke('M70 376 Q240 420 410 376 M84 408 Q240 446 396 408', '#E0A566', 10) +
          picture('coin', 330, 130, 80) +
          arrow(330, 184, 330, 260),
      ),
  },
  already: {
    clear: false,
    draw: () =>
      greyed(clock(120, 84, 60, 12) + picture('bowl-with-spoon', 120, 350, 190) + steam(120, 260, 110)) +
      arrow(200, 84, 280, 84) +
      clock(360, 84, 60, 1) +
      picture('bowl-with-spoon', 360, 350, 210) +
      picture('snowflake', 360, 220, 90),
  },
  break: {
    clear: false,
    draw: () =>
      filled(
        [13, 41, 417, 485],
        picture('collision', 190, 300, 310) +
          place(
            110,
            360,
            shape('M0 0 L-20 -100 A100 100 0 0 0 -86 40 Z', '#6FA9C0') +
              shape('M-10 -14 L-22 -76 A76 76 0 0 0 -66 22 Z', '#D9EEF3'),
            { turn: -10 },
          ) +
          place(
            200,
            400,
            shape('M0 0 L-80 40 A100 100 0 0 0 70 60 Z', '#6FA9C0') +
              shape('M0 14 L-56 40 A76 76 0 0 0 50 52 Z', '#D9EEF3'),
          ) +
          place(
            270,
            340,
            shape('M0 0 L70 60 A100 100 0 0 0 60 -80 Z', '#6FA9C0') +
              shape('M14 0 L62 40 A76 76 0 0 0 54 -54 Z', '#D9EEF3'),
            { turn: 8 },
          ) +
          picture('hammer', 320, 130, 220),
      ),
  },
  balance: {
    clear: true,
    draw: () =>
      block({ x: 34, y: 330, width: 22, height: 126 }, colors.woodDark, 8) +
      block({ x: 424, y: 330, width: 22, height: 126 }, colors.woodDark, 8) +
      stroke('M44 336 Q240 380 436 336', colors.textSoft, 10) +
      actor('girl', 240, 362, 300, { motion: 'cheer', moment: 0.13 }) +
      stroke('M40 250 Q240 200 440 250', colors.red, 12),
  },
  backwards: {
    clear: false,
    draw: () =>
      filled(
        [52, 16, 437, 472],
        actor('jim', 200, 396, 340, { motion: 'run', moment: 0.02 }) +
          [320, 370, 420].map(x => oval(x, 396, 17, 9, '#C7AE8B')).join('') +
          arrow(420, 440, 60, 440),
      ),
  },
  'belong-to': {
    clear: false,
    draw: () =>
      filled(
        [-1, 68, 427, 440],
        actor('moq', 130, 440, 300, { motion: 'point', moment: 0.5 }) +
          picture('backpack', 350, 320, 220) +
          face('moq', 350, 130, 62) +
          stroke('M350 196 V230', colors.tan, 8),
      ),
  },
  corner: {
    clear: false,
    draw: () =>
      ground(
        '#F3D7B0',
        shape('M24 24 H240 V290 L24 400 Z', '#E2BF92') +
          shape('M24 400 L240 290 L456 400 V456 H24 Z', '#B98A5A') +
          stroke('M240 24 V290 L24 400 M240 290 L456 400', '#94562A', 7) +
          disc(240, 280, 110, '#FFF3C9', 0.7) +
          picture('mushroom', 240, 280, 130),
      ),
  },
  almost: {
    clear: false,
    draw: () =>
      shape('M120 70 H360 L334 430 Q332 450 312 450 H168 Q148 450 146 430 Z', '#E3F1F3') +
      shape('M130 122 H350 L328 420 Q326 436 310 436 H170 Q154 436 152 420 Z', '#45B5D6') +
      stroke('M120 70 L146 430 Q148 450 168 450 H312 Q332 450 334 430 L360 70', '#9CC6CF', 12) +
      dotted('M80 72 H400', colors.red, 10) +
      picture('droplet', 240, 50, 50),
  },
  cancel: {
    clear: false,
    draw: () =>
      leaf(240, 246, 380, 400, greyed(picture('basket', 0, 0, 210))) +
      stroke('M120 180 L360 400 M360 180 L120 400', colors.red, 26),
  },
  'corner-shop': {
    clear: false,
    draw: () =>
      filled(
        [24, 66, 456, 470],
        shape('M24 400 L240 456 L456 400 V440 L240 470 L24 440 Z', '#BFB39C') +
          shape('M240 130 L50 100 V390 L240 430 Z', '#F7D0B2') +
          shape('M240 130 L430 100 V390 L240 430 Z', '#E9B98C') +
          shape('M240 96 L40 66 V110 L240 146 Z', '#B9673F') +
          shape('M240 96 L440 66 V110 L240 146 Z', '#9C5230') +
          [0, 1, 2, 3]
            .map(index =>
              shape(`M${44 + index * 50} ${190 + index * 8} l50 8 v44 l-50 -8 Z`, index % 2 ? '#FFF4E0' : '#E2694A'),
            )
            .join('') +
          [0, 1, 2, 3]
            .map(index =>
              shape(`M${240 + index * 50} ${222 - index * 8} l50 -8 v44 l-50 8 Z`, index % 2 ? '#E2694A' : '#FFF4E0'),
            )
            .join('') +
          shape('M80 270 L160 284 V370 L80 354 Z', '#BFE0E6') +
          shape('M290 284 L350 274 V406 L290 418 Z', '#94562A') +
          picture('red-apple', 104, 344, 44) +
          picture('lemon', 140, 350, 44),
      ),
  },
  article: {
    clear: false,
    draw: () =>
      block({ x: 60, y: 40, width: 360, height: 410 }, '#E4D3BC', 16) +
      block({ x: 84, y: 64, width: 312, height: 36 }, '#BFA685', 8) +
      [0, 1, 2, 3, 4, 5, 6, 7, 8]
        .map(index => block({ x: 84, y: 124 + index * 34, width: 90, height: 14 }, '#C9B394', 6))
        .join('') +
      block({ x: 190, y: 114, width: 216, height: 320 }, colors.orange, 16) +
      block({ x: 200, y: 124, width: 196, height: 300 }, '#FFFFFF', 10) +
      picture('blackbird', 298, 200, 130) +
      [0, 1, 2, 3]
        .map(index =>
          block({ x: 222, y: 288 + index * 32, width: index === 3 ? 90 : 152, height: 14 }, colors.textSoft, 6),
        )
        .join(''),
  },
  amazing: {
    clear: false,
    draw: () =>
      filled(
        [42, 69, 442, 434],
        place(240, 340, picture('top-hat', 0, 0, 250), { turn: 180 }) +
          picture('elephant', 240, 150, 200) +
          block({ x: 118, y: 236, width: 244, height: 34 }, '#4A2A24', 17) +
          picture('sparkles', 90, 110, 110) +
          picture('sparkles', 394, 110, 110) +
          picture('star', 70, 260, 60) +
          picture('star', 410, 260, 60),
      ),
  },
  attic: {
    clear: false,
    draw: () =>
      block({ x: 90, y: 230, width: 300, height: 220 }, '#E4D3BC') +
      [0, 1].map(index => block({ x: 124 + index * 150, y: 270, width: 80, height: 80 }, '#CBB497', 8)).join('') +
      shape('M240 30 L440 230 H40 Z', colors.red) +
      shape('M240 76 L372 214 H108 Z', '#FFE3A6') +
      picture('top-hat', 196, 180, 62) +
      picture('package', 258, 178, 72) +
      picture('teddy-bear', 316, 188, 46) +
      block({ x: 40, y: 214, width: 400, height: 20 }, colors.woodDark, 8),
  },
  against: {
    clear: false,
    draw: () =>
      ground(
        '#62BED2',
        [96, 384].map(y => arrow(70, y, 410, y, { color: '#E4F6F7' })).join('') +
          waves(60, 160, 360, '#93DAE4') +
          waves(60, 330, 360, '#93DAE4') +
          picture('tropical-fish', 240, 240, 170),
      ),
  },
  ahead: {
    clear: false,
    draw: () =>
      filled(
        [24, 116, 460, 440],
        block({ x: 24, y: 320, width: 432, height: 120 }, '#BDB5A6', 20) +
          [50, 170, 290, 410].map(x => block({ x: x - 10, y: 376, width: 60, height: 12 }, '#FFF6E0', 6)).join('') +
          place(130, 270, greyed(picture('automobile', 0, 0, 190)), { mirrored: true }) +
          picture('duck', 390, 300, 120) +
          arrow(150, 130, 380, 180, { bend: 50 }),
      ),
  },
  current: {
    clear: false,
    draw: () =>
      ground(
        '#8DC06A',
        shape('M24 130 Q150 70 250 160 T456 200 V400 Q350 420 240 350 T24 330 Z', '#45A5C6') +
          arrow(60, 180, 220, 230, { bend: 20, color: '#D7F1F5' }) +
          arrow(60, 280, 230, 310, { bend: 20, color: '#D7F1F5' }) +
          arrow(330, 340, 440, 350, { color: '#D7F1F5' }) +
          picture('womans-hat', 310, 250, 130),
      ),
  },
  clockmaker: {
    clear: false,
    draw: () =>
      clock(84, 100, 58, 3, 6) +
      clock(400, 96, 56, 10, 9) +
      shape('M130 400 Q120 270 240 262 Q360 270 350 400 Z', '#5FA99C') +
      shape('M190 400 V290 Q240 330 290 290 V400 Z', '#E7C99A') +
      picture('old-man', 240, 180, 220) +
      table(24, 380, 432, 456) +
      clock(106, 324, 60, 1, 30) +
      picture('gear', 356, 350, 66) +
      picture('screwdriver', 416, 330, 90),
  },
  apart: {
    clear: false,
    draw: () =>
      filled(
        [18, 98, 462, 440],
        block({ x: 24, y: 330, width: 432, height: 110 }, '#62BED2', 30) +
          waves(160, 380, 160, '#BFE9F0') +
          [84, 396].map(x => oval(x, 336, 66, 22, '#FFFFFF') + picture('penguin', x, 256, 150)).join('') +
          arrow(220, 130, 60, 130) +
          arrow(260, 130, 420, 130),
      ),
  },
  crowd: {
    clear: false,
    draw: () => {
      const who: Actor[] = ['jim', 'fox', 'girl', 'monkey', 'teacher', 'rabbit', 'moq', 'princess']
      return filled(
        [3, 10, 464, 444],
        [0, 1, 2, 3]
          .map(row =>
            [0, 1, 2, 3, 4]
              .map(column =>
                actor(who[(row * 3 + column) % who.length]!, 70 + column * 80 + (row % 2) * 24, 220 + row * 74, 170, {
                  mirrored: column > 2,
                }),
              )
              .join(''),
          )
          .join(''),
      )
    },
  },
  courage: {
    clear: false,
    draw: () =>
      toned(picture('lion', 270, 200, 400), [214, 164, 100], [250, 222, 170]) +
      person('rabbit', 150, 450, 220, { pose: hands([-40, -130], [140, -130], { nearHand: 'fist', farHand: 'fist' }) }),
  },
  author: {
    clear: false,
    draw: () =>
      filled(
        [24, 30, 464, 470],
        actor('teacher', 130, 470, 340, { motion: 'think', moment: 0.5 }) +
          thought(330, 130, 260, 200, 190, picture('castle', -44, 0, 90) + picture('dragon', 46, 4, 90)) +
          table(24, 360, 432, 450) +
          picture('memo', 290, 320, 120) +
          picture('books', 400, 320, 90),
      ),
  },
  chapter: {
    clear: false,
    draw: () =>
      filled(
        [48, 120, 462, 447],
        block({ x: 400, y: 120, width: 62, height: 54 }, colors.red, 12) +
          block({ x: 400, y: 190, width: 52, height: 54 }, '#D0BB9E', 12) +
          block({ x: 400, y: 260, width: 52, height: 54 }, '#D0BB9E', 12) +
          picture('open-book', 232, 250, 420) +
          figures(1, 140, 216, 94.6, colors.red) +
          [0, 1, 2, 3]
            .map(index =>
              block({ x: 264, y: 164 + index * 36, width: index === 3 ? 60 : 110, height: 13 }, '#C9B394', 6),
            )
            .join(''),
      ),
  },
  character: {
    clear: false,
    draw: () =>
      filled(
        [47, 32, 445, 487],
        picture('open-book', 240, 346, 300) +
          greyed(picture('castle', 104, 170, 130) + picture('dragon', 384, 180, 140)) +
          actor('princess', 240, 356, 270, { motion: 'speakHappy', moment: 0.5 }),
      ),
  },
  bye: {
    clear: false,
    draw: () =>
      filled(
        [-8, 79, 412, 446],
        greyed(actor('girl', 70, 430, 170, { motion: 'listen', moment: 0.5 })) +
          actor('moq', 310, 446, 350, { motion: 'listen', moment: 0.5 }) +
          stroke('M142 130 Q122 164 136 200 M112 114 Q84 164 104 214', colors.orange, 11),
      ),
  },
  colour: {
    clear: true,
    draw: () =>
      filled(
        [59, 42, 421, 438],
        [colors.red, colors.orange, colors.yellow, colors.sprout, colors.gem, '#8D6BA0']
          .map((fill, index) =>
            place(240, 240, disc(0, -130, 68, fill) + oval(-20, -156, 16, 10, '#FFFFFF', 0.5), { turn: index * 60 }),
          )
          .join('') + picture('paintbrush', 240, 240, 110),
      ),
  },
  child: {
    clear: false,
    draw: () =>
      filled(
        [46, 1, 438, 446],
        greyed(actor('teacher', 136, 446, 360)) + actor('jim', 330, 446, 260, { motion: 'speakHappy', moment: 0.5 }),
      ),
  },
  bowl: {
    clear: true,
    draw: () =>
      filled(
        [40, 138, 440, 430],
        shape('M40 190 H440 Q432 350 320 400 H160 Q48 350 40 190 Z', '#45A5C6') +
          block({ x: 160, y: 390, width: 160, height: 40 }, '#2C7CAE', 14) +
          oval(240, 190, 200, 52, '#9BD9E8') +
          oval(240, 196, 176, 40, '#E6F6F8') +
          stroke('M76 270 Q240 330 404 270', '#FFFFFF', 12, 0.8),
      ),
  },
  afternoon: {
    clear: false,
    draw: () =>
      filled(
        [24, 75, 456, 440],
        dotted('M50 300 A190 190 0 0 1 430 300', '#D0BB9E', 12) +
          greyed(picture('sun', 70, 280, 70) + picture('sun', 240, 106, 70)) +
          picture('sun', 384, 178, 150) +
          block({ x: 24, y: 330, width: 432, height: 16 }, colors.sprout, 8) +
          clock(190, 330, 110, 3),
      ),
  },
  chinese: {
    clear: true,
    draw: () =>
      filled(
        [48, 44, 432, 444],
        block({ x: 48, y: 52, width: 384, height: 392 }, '#E2B4A2', 20) +
          block({ x: 48, y: 44, width: 384, height: 388 }, '#FFFFFF', 20) +
          dotted('M240 60 V416 M66 238 H414 M66 64 L414 412 M414 64 L66 412', '#EBB5A4', 6) +
          stroke('M66 62 H414 V414 H66 Z', colors.red, 9) +
          stroke('M136 160 H344 L328 286 H152 Z M240 94 V388', colors.text, 30),
      ),
  },
  art: {
    clear: false,
    draw: () =>
      filled(
        [61, 31, 445, 449],
        stroke('M150 60 L70 440 M300 60 L380 440 M225 40 V420', colors.wood, 18) +
          block({ x: 80, y: 70, width: 290, height: 230 }, '#FFFFFF', 10) +
          stroke('M80 70 H370 V300 H80 Z', colors.tan, 8) +
          picture('sunflower', 225, 186, 180) +
          block({ x: 66, y: 300, width: 318, height: 22 }, colors.woodDark, 8) +
          picture('artist-palette', 370, 370, 170),
      ),
  },
}
