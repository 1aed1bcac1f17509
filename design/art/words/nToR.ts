import {
  type Actor,
  actor,
  bed,
  block,
  bookShelf,
  bush,
  type Color,
  clock,
  colors,
  cropped,
  disc,
  face,
  flower,
  oval,
  picture,
  pineTree,
  place,
  reeds,
  roundTree,
  type Svg,
  shape,
  sign,
  stroke,
  sun,
} from '..'
import { arrow, crate, dotted, figures, greyed, ground, hands, person, rain, scene, speech, thought } from './parts'
import type { WordCard } from './wordCard'

/** A drawing of the set that looks the other way. */
function turned(name: string, x: number, y: number, size: number): Svg {
  return place(x, y, picture(name, 0, 0, size), { mirrored: true })
}

const sky = '#BDE5F0'
const meadow = '#8CC35C'
const fence = (x: number, y: number, count: number) =>
  stroke(`M${x - 6} ${y + 34} h${count * 30} M${x - 6} ${y + 72} h${count * 30}`, '#C79A5E', 10) +
  Array.from({ length: count }, (_, index) =>
    shape(`M${x + index * 30} ${y + 110} V${y + 14} l10 -14 l10 14 V${y + 110} Z`, '#E3BC88'),
  ).join('')

const cup = (x: number, y: number, color: Color) =>
  `<circle cx="${x + 38}" cy="${y}" r="20" fill="none" stroke="${color}" stroke-width="12"/>` +
  shape(
    `M${x - 38} ${y - 42} H${x + 38} V${y + 20} Q${x + 38} ${y + 42} ${x + 14} ${y + 42} H${x - 14} Q${x - 38} ${y + 42} ${x - 38} ${y + 20} Z`,
    color,
  )

const bottle = (x: number, y: number, size: number) =>
  place(
    x,
    y,
    block({ x: -17, y: -100, width: 34, height: 22 }, '#3FA8DA', 6) +
      shape(
        'M-13 -80 H13 V-62 Q40 -46 40 -20 V84 Q40 100 24 100 H-24 Q-40 100 -40 84 V-20 Q-40 -46 -13 -62 Z',
        '#BFE6F2',
        0.85,
      ) +
      block({ x: -40, y: -2, width: 80, height: 44 }, '#5BB4DE') +
      stroke('M-26 -18 V-10 M-26 54 V80 M-10 88 H22', '#FFFFFF', 7, 0.9),
    { scale: size / 200 },
  )

/** The left one of two hands that hook their little fingers: a promise among children. */
function hooked(skin: Color, line: Color): Svg {
  const finger = 'M110 330 H250 Q295 330 295 285 Q295 240 250 240 H176'
  return (
    stroke(finger, line, 48) +
    stroke(finger, skin, 36) +
    block({ x: 42, y: 170, width: 100, height: 186 }, line, 42) +
    block({ x: 48, y: 176, width: 88, height: 174 }, skin, 36) +
    stroke('M88 218 H130 M88 262 H130 M88 306 H130', line, 7) +
    block({ x: 24, y: 196, width: 40, height: 134 }, colors.gemDark, 14)
  )
}

/** The words from n to r. */
export const nToR: Record<string, WordCard> = {
  on: { clear: true, draw: () => greyed(crate(110, 290, 260, 160)) + picture('cat', 240, 170, 260) },
  open: {
    clear: false,
    draw: () =>
      block({ x: 176, y: 40, width: 250, height: 412 }, colors.woodDark, 14) +
      block({ x: 198, y: 62, width: 206, height: 390 }, sky) +
      shape('M198 370 Q300 340 404 366 V452 H198 Z', meadow) +
      sun(350, 120, 24, '#FFD95A') +
      actor('rabbit', 300, 440, 230, { motion: 'speakHappy' }) +
      shape('M198 62 L62 30 V466 L198 452 Z', colors.wood) +
      shape('M178 92 L84 72 V222 L178 226 Z M178 262 L84 264 V418 L178 408 Z', colors.woodLight) +
      disc(84, 244, 12, colors.yellow),
  },
  round: {
    clear: false,
    draw: () =>
      picture('wheel', 200, 200, 350) +
      greyed(
        place(
          386,
          386,
          block({ x: -66, y: -66, width: 132, height: 132 }, '#9A846A', 6) +
            block({ x: -46, y: -46, width: 92, height: 92 }, '#E4D3BC') +
            stroke('M-46 0 H46 M0 -46 V46', '#9A846A', 9) +
            disc(0, 0, 15, '#9A846A'),
        ),
      ),
  },
  play: {
    clear: false,
    draw: () =>
      actor('jim', 130, 400, 290, { motion: 'speakHappy' }) +
      actor('moq', 350, 400, 290, { motion: 'speakHappy', mirrored: true }) +
      picture('volleyball', 240, 80, 100) +
      picture('teddy-bear', 240, 390, 120) +
      picture('yo-yo', 70, 410, 80) +
      picture('racing-car', 400, 410, 110),
  },
  name: {
    clear: true,
    draw: () =>
      actor('moq', 240, 296, 268) +
      block({ x: 70, y: 318, width: 340, height: 138 }, colors.redLip, 28) +
      block({ x: 70, y: 310, width: 340, height: 138 }, colors.red, 28) +
      block({ x: 86, y: 338, width: 308, height: 92 }, '#FFFDF7', 16) +
      stroke(
        'M146 412 V356 L172 392 L198 356 V412 M256 392 a20 20 0 1 0 -40 0 a20 20 0 1 0 40 0 M320 392 a20 20 0 1 0 -40 0 a20 20 0 1 0 40 0 V424',
        colors.text,
        12,
      ),
  },
  new: {
    clear: false,
    draw: () =>
      picture('hiking-boot', 200, 200, 330) +
      stroke('M216 100 Q250 60 300 92', colors.brown, 7) +
      turned('label', 336, 126, 120) +
      picture('sparkles', 400, 230, 100) +
      greyed(picture('hiking-boot', 380, 386, 140) + disc(350, 392, 10, '#3E2217') + disc(390, 410, 13, '#3E2217')),
  },
  'next-to': {
    clear: false,
    draw: () => greyed(crate(36, 160, 190, 190)) + picture('cat', 346, 246, 220),
  },
  park: {
    clear: false,
    draw: () => scene('park', 1.1, 0.44, 1, picture('fountain', 130, 300, 130) + turned('duck', 230, 400, 70)),
  },
  need: {
    clear: false,
    draw: () =>
      picture('wilted-flower', 130, 330, 240) +
      thought(300, 130, 291.6, 170, 270, picture('droplet', -60, 0, 110) + picture('sun', 50, 0, 120)),
  },
  pet: {
    clear: false,
    draw: () =>
      actor('girl', 240, 440, 340, { motion: 'speakHappy' }) +
      turned('dog', 95, 360, 170) +
      picture('cat', 390, 370, 150) +
      picture('red-heart', 100, 190, 70) +
      picture('red-heart', 385, 200, 60),
  },
  now: {
    clear: false,
    draw: () =>
      greyed(clock(80, 330, 56, 2) + clock(400, 330, 56, 4)) +
      clock(240, 330, 120, 3) +
      picture('backhand-index-pointing-down', 240, 105, 160),
  },
  near: {
    clear: false,
    draw: () =>
      greyed(picture('house', 88, 110, 130) + actor('jim', 410, 176, 130)) +
      dotted('M166 140H360', '#B59C80', 10) +
      picture('house', 150, 330, 230) +
      actor('jim', 330, 444, 210, { motion: 'speakHappy' }),
  },
  noise: {
    clear: false,
    draw: () =>
      picture('hear-no-evil-monkey', 150, 150, 240) +
      turned('trumpet', 340, 336, 230) +
      stroke('M240 270 l-16 -34 M232 304 l-44 -6 M282 228 l8 -36', colors.red, 16) +
      picture('drum', 110, 384, 130),
  },
  pay: {
    clear: false,
    draw: () =>
      actor('jim', 110, 420, 300, { motion: 'point' }) +
      actor('fox', 350, 420, 262, { mirrored: true }) +
      block({ x: 262, y: 330, width: 190, height: 110 }, colors.wood, 16) +
      block({ x: 254, y: 316, width: 202, height: 30 }, colors.woodLight, 12) +
      picture('coin', 252, 244, 78) +
      picture('bread', 404, 292, 74),
  },
  photo: {
    clear: true,
    draw: () =>
      place(
        240,
        240,
        block({ x: -180, y: -202, width: 360, height: 420 }, '#D9C4A3', 16) +
          block({ x: -180, y: -210, width: 360, height: 420 }, '#FFFFFF', 16) +
          cropped(
            { x: -152, y: -182, width: 304, height: 290 },
            6,
            block({ x: -160, y: -190, width: 320, height: 300 }, sky) +
              shape('M-160 40 Q0 0 160 50 V120 H-160 Z', meadow) +
              actor('jim', -62, 190, 300, { motion: 'speakHappy' }) +
              actor('moq', 74, 190, 280, { motion: 'speakHappy', mirrored: true }),
          ),
        { turn: -6 },
      ),
  },
  river: {
    clear: true,
    draw: () =>
      ground(
        sky,
        shape('M0 170 Q90 90 200 150 Q330 80 480 160 V480 H0 Z', '#A5D08C') +
          shape('M0 190 Q240 150 480 190 V480 H0 Z', meadow) +
          shape(
            'M250 172 Q330 200 240 232 Q110 280 190 340 Q270 390 110 480 H420 Q450 400 350 340 Q270 290 330 240 Q390 196 268 172 Z',
            '#45A9D4',
          ) +
          stroke('M250 220 h30 M220 286 h44 M290 362 h60 M260 430 h80', '#BFE6F2', 9) +
          roundTree(90, 270, 130) +
          pineTree(410, 260, 120) +
          picture('fish', 330, 400, 60) +
          reeds(90, 440, 90),
      ),
  },
  pick: {
    clear: false,
    draw: () =>
      roundTree(304, 450, 350) +
      [
        [240, 190],
        [300, 140],
        [370, 160],
        [310, 220],
        [390, 230],
      ]
        .map(([x = 0, y = 0]) => picture('red-apple', x, y, 50))
        .join('') +
      actor('girl', 134, 446, 260, { motion: 'cheer', moment: 0.18 }) +
      picture('red-apple', 212, 268, 56) +
      picture('basket', 236, 400, 110),
  },
  outside: {
    clear: false,
    draw: () =>
      greyed(picture('house', 140, 270, 250)) +
      sun(380, 90, 30, '#FFD95A') +
      arrow(160, 420, 254, 420) +
      actor('jim', 370, 440, 260, { motion: 'speakHappy' }),
  },
  picture: {
    clear: false,
    draw: () =>
      place(
        240,
        230,
        block({ x: -190, y: -152, width: 380, height: 320 }, '#D9C4A3', 10) +
          block({ x: -190, y: -160, width: 380, height: 320 }, '#FFFFFF', 10) +
          stroke('M-150 110 H150', '#5FBF5A', 14) +
          stroke('M-120 104 V10 H-10 V104 M-136 14 L-66 -60 L6 14', '#EB4B33', 11) +
          stroke('M-78 104 V56 H-50 V104', '#3FA8DA', 10) +
          disc(110, -90, 28, '#FFCF33') +
          stroke('M110 -140 V-132 M160 -90 H152 M60 -90 H68 M146 -126 L140 -120 M74 -126 L80 -120', '#FFCF33', 9) +
          `<circle cx="80" cy="6" r="20" fill="none" stroke="#7C6C9A" stroke-width="10"/>` +
          stroke('M80 28 V72 M50 44 H110 M80 72 L60 102 M80 72 L100 102', '#7C6C9A', 10),
        { turn: -4 },
      ) + picture('crayon', 400, 390, 120),
  },
  pull: {
    clear: true,
    draw: () =>
      greyed(crate(312, 272, 144, 144)) +
      stroke('M190 262 Q250 270 326 330', '#C79A5E', 12) +
      place(148, 414, actor('jim', 0, 0, 280, { motion: 'point' }), { turn: -14 }) +
      arrow(400, 90, 246, 90, { width: 24 }),
  },
  push: {
    clear: true,
    draw: () =>
      greyed(crate(262, 240, 180, 180)) +
      place(110, 420, actor('jim', 0, 0, 300, { motion: 'point' }), { turn: 12 }) +
      arrow(270, 120, 414, 120, { width: 24 }),
  },
  picnic: {
    clear: true,
    draw: () =>
      oval(240, 350, 216, 100, meadow) +
      shape('M110 270 H370 L440 420 H40 Z', '#FFFDF7') +
      shape(
        'M110 270 H162 L134 420 H40 Z M214 270 H266 L290 420 H210 Z M318 270 H370 L440 420 H350 Z',
        colors.red,
        0.75,
      ) +
      shape('M92 310 H388 L406 350 H74 Z', colors.red, 0.45) +
      picture('basket', 240, 210, 210) +
      picture('sandwich', 130, 350, 110) +
      picture('watermelon', 350, 350, 110) +
      picture('beverage-box', 240, 360, 100),
  },
  nothing: {
    clear: false,
    draw: () =>
      actor('jim', 130, 440, 340, { motion: 'sad' }) +
      shape('M250 270 L210 220 H300 L320 270 M440 270 L470 220 H400 L380 270', '#B98F63') +
      block({ x: 240, y: 262, width: 210, height: 180 }, '#D89B5C', 10) +
      shape('M256 276 H434 L410 340 H280 Z', '#6F4A2C') +
      picture('fly', 350, 170, 50),
  },
  race: {
    clear: false,
    draw: () =>
      ground(
        sky,
        block({ x: 0, y: 150, width: 480, height: 330 }, '#DB7A52') +
          [150, 255, 360, 452].map(y => block({ x: 0, y, width: 480, height: 8 }, '#FFF6E0')).join('') +
          Array.from({ length: 30 }, (_, index) =>
            block(
              { x: 384 + (index % 2) * 22, y: 158 + Math.floor(index / 2) * 20, width: 22, height: 20 },
              (index + Math.floor(index / 2)) % 2 ? '#3E2217' : '#FFFFFF',
            ),
          ).join('') +
          actor('rabbit', 150, 240, 150, { motion: 'run', moment: 0.2 }) +
          actor('fox', 310, 342, 180, { motion: 'run', moment: 0.6 }) +
          actor('jim', 130, 440, 180, { motion: 'run', moment: 0.4 }),
      ) + picture('chequered-flag', 380, 90, 120),
  },
  roof: {
    clear: true,
    draw: () =>
      block({ x: 96, y: 236, width: 288, height: 210 }, '#D6C8B2') +
      block({ x: 206, y: 330, width: 68, height: 116 }, '#A8937A', 8) +
      [130, 296].map(x => block({ x, y: 280, width: 56, height: 56 }, '#B8A48B', 8)).join('') +
      block({ x: 320, y: 90, width: 44, height: 90 }, '#A8937A') +
      shape(
        'M40 250 L150 96 Q156 88 166 88 H314 Q324 88 330 96 L440 250 Q444 262 430 262 H50 Q36 262 40 250 Z',
        colors.red,
      ) +
      stroke('M128 150 H352 M92 204 H388', colors.redLip, 10) +
      stroke(
        'M200 96 V146 M280 96 V146 M160 154 V200 M240 154 V200 M320 154 V200 M120 208 V256 M200 208 V256 M280 208 V256 M360 208 V256',
        colors.redLip,
        8,
      ),
  },
  neighbour: {
    clear: false,
    draw: () =>
      picture('house', 120, 140, 200) +
      turned('house-with-garden', 362, 140, 200) +
      actor('moq', 120, 440, 220, { motion: 'speak', mirrored: true }) +
      actor('fox', 362, 440, 220, { motion: 'speak' }) +
      fence(182, 334, 4),
  },
  return: {
    clear: false,
    draw: () =>
      actor('girl', 110, 440, 310, { motion: 'point' }) +
      bookShelf(304, 200, 148, 130, 3) +
      bookShelf(304, 390, 148, 130, 12) +
      picture('closed-book', 260, 262, 84) +
      arrow(180, 70, 356, 64, { bend: 47 }),
  },
  rest: {
    clear: false,
    draw: () =>
      ground(
        sky,
        block({ x: 0, y: 350, width: 480, height: 130 }, meadow) +
          roundTree(70, 430, 420) +
          roundTree(420, 430, 420) +
          place(146, 290, actor('moq', 0, 0, 230), { turn: 78 }) +
          shape('M76 246 Q240 420 414 246 Q240 350 76 246 Z', '#E2694A'),
      ),
  },
  rubbish: {
    clear: true,
    draw: () =>
      shape(
        'M150 130 Q170 150 190 146 L230 146 Q250 150 270 130 Q262 172 250 180 Q350 240 340 360 Q336 430 210 430 Q84 430 80 360 Q70 240 170 180 Q158 172 150 130 Z',
        '#5A4A5E',
      ) +
      stroke('M168 182 H252', colors.yellow, 12) +
      stroke('M130 270 Q110 310 116 350', '#8A7A8E', 12) +
      picture('banana', 360, 400, 110, 100) +
      picture('canned-food', 400, 290, 90, 70) +
      picture('bone', 90, 410, 90) +
      picture('fly', 330, 120, 50) +
      picture('fly', 90, 160, 44) +
      bottle(240, 400, 120),
  },
  plastic: {
    clear: false,
    draw: () =>
      bottle(120, 200, 330) +
      picture('cup-with-straw', 300, 130, 190) +
      picture('lotion-bottle', 390, 330, 170) +
      picture('toothbrush', 250, 360, 150),
  },
  naughty: {
    clear: false,
    draw: () =>
      block({ x: 24, y: 24, width: 432, height: 330 }, '#F1E1C4', 24) +
      block({ x: 24, y: 330, width: 432, height: 30 }, '#C79A5E', 10) +
      stroke(
        'M60 120 Q80 50 110 110 T160 110 T210 100 M330 80 q50 -40 80 10 q-10 60 -70 40 q-30 -30 10 -50 M360 200 l20 40 l20 -44 l20 40',
        '#EB4B33',
        12,
      ) +
      stroke('M60 200 q40 -40 70 0 q-20 50 -60 30', '#3FA8DA', 12) +
      actor('monkey', 230, 446, 330, { motion: 'speakHappy' }) +
      picture('crayon', 350, 290, 90),
  },
  pack: {
    clear: false,
    draw: () =>
      block({ x: 50, y: 190, width: 380, height: 130 }, '#2C7CAE', 26) +
      block({ x: 72, y: 210, width: 336, height: 110 }, '#BFE0E6', 14) +
      picture('t-shirt', 150, 270, 130) +
      picture('teddy-bear', 260, 250, 120) +
      picture('socks', 350, 270, 100) +
      block({ x: 40, y: 310, width: 400, height: 130 }, '#3FA8DA', 26) +
      stroke('M200 374 H280', '#2C7CAE', 16) +
      arrow(240, 40, 240, 134, { width: 22 }) +
      picture('shorts', 130, 100, 110) +
      picture('sunglasses', 350, 100, 110),
  },
  passport: {
    clear: true,
    draw: () =>
      place(
        280,
        230,
        block({ x: -130, y: -170, width: 280, height: 340 }, '#E4D3BC', 18) +
          block({ x: -130, y: -176, width: 272, height: 340 }, '#FFFDF7', 18),
        { turn: 10 },
      ) +
      picture('airplane', 384, 130, 90) +
      block({ x: 50, y: 60, width: 270, height: 370 }, '#7E2430', 22) +
      block({ x: 50, y: 52, width: 270, height: 370 }, '#A8323F', 22) +
      `<g fill="none" stroke="#FFCF66" stroke-width="10"><circle cx="185" cy="200" r="72"/><ellipse cx="185" cy="200" rx="32" ry="72"/></g>` +
      stroke('M113 200 H257 M126 162 H244 M126 238 H244', '#FFCF66', 9) +
      stroke('M120 100 H250 M140 330 H230 M160 360 H210', '#FFCF66', 11),
  },
  remember: {
    clear: false,
    draw: () =>
      actor('jim', 116, 450, 270, { motion: 'think' }) +
      thought(312, 134, 259.2, 190, 236, face('grandma', -44, 0, 56) + picture('bread', 56, 6, 94)),
  },
  plan: {
    clear: false,
    draw: () =>
      block({ x: 60, y: 40, width: 340, height: 410 }, '#D9C4A3', 18) +
      block({ x: 60, y: 32, width: 340, height: 410 }, '#FFFDF7', 18) +
      ['bus', 'tent', 'fishing-pole']
        .map(
          (name, index) =>
            figures(`${index + 1}`, 120, 100 + index * 134, 70) + picture(name, 270, 100 + index * 134, 110),
        )
        .join('') +
      picture('pencil', 400, 380, 130),
  },
  next: {
    clear: false,
    draw: () =>
      picture('soft-ice-cream', 410, 130, 180) +
      greyed(actor('fox', 400, 430, 170) + actor('girl', 164, 430, 170) + actor('rabbit', 66, 430, 150)) +
      actor('jim', 280, 430, 210) +
      arrow(280, 170, 334, 96, { bend: 38, width: 20 }),
  },
  ready: {
    clear: false,
    draw: () =>
      actor('moq', 164, 440, 310, { motion: 'speakHappy' }) +
      block({ x: 296, y: 70, width: 160, height: 300 }, '#D9C4A3', 16) +
      block({ x: 296, y: 62, width: 160, height: 300 }, '#FFFDF7', 16) +
      ['backpack', 'billed-cap', 'beverage-box']
        .map(
          (name, index) =>
            picture(name, 341, 116 + index * 94, 66) + sign('check', 414, 116 + index * 94, 60, colors.green),
        )
        .join(''),
  },
  practise: {
    clear: false,
    draw: () =>
      actor('jim', 236, 400, 270, { motion: 'drum', moment: 0.5 }) +
      stroke('M394 330 A184 184 0 1 1 400 170M408 96L404 180L324 158', colors.orange, 20) +
      picture('musical-notes', 330, 130, 80),
  },
  nobody: {
    clear: false,
    draw: () =>
      [90, 240, 390]
        .map(
          x =>
            `<path d="M${x - 56} 260 q0 -70 56 -70 q56 0 56 70 M${x - 40} 136 a40 42 0 1 1 80 0 a40 42 0 1 1 -80 0" fill="none" stroke="#B8A48B" stroke-width="9" stroke-dasharray="15 15" stroke-linecap="round"/>` +
            picture('chair', x, 340, 190),
        )
        .join(''),
  },
  proud: {
    clear: false,
    draw: () =>
      actor('rabbit', 140, 440, 310, { motion: 'speakHappy', moment: 0.2 }) +
      picture('carrot', 330, 250, 320, -20) +
      picture('1st-place-medal', 390, 380, 130),
  },
  real: {
    clear: false,
    draw: () =>
      picture('horse', 200, 190, 330) +
      sign('check', 390, 90, 110, colors.green) +
      greyed(picture('carousel-horse', 380, 370, 150)),
  },
  reach: {
    clear: false,
    draw: () =>
      block({ x: 250, y: 150, width: 206, height: 24 }, colors.wood, 8) +
      picture('honey-pot', 320, 100, 104) +
      greyed(picture('jar', 412, 104, 84)) +
      stroke('M190 330 L276 196', '#F0A02C', 34) +
      stroke('M276 196 L288 176', '#FFD3A6', 28) +
      actor('jim', 150, 450, 300, { motion: 'nod', moment: 0 }),
  },
  pocket: {
    clear: true,
    draw: () =>
      block({ x: 24, y: 24, width: 432, height: 432 }, '#4F7FB0', 44) +
      picture('key', 170, 150, 130, 20) +
      picture('fallen-leaf', 290, 140, 140) +
      shape('M96 170 H384 V330 L240 410 L96 330 Z', '#3A6695') +
      stroke('M116 190 H364 M116 214 H364 M116 236 V318 L240 388 L364 318 V236', '#F2B65A', 6),
  },
  rob: {
    clear: false,
    draw: () =>
      greyed(picture('bank', 130, 170, 230)) +
      actor('fox', 300, 440, 310, { motion: 'run', moment: 0.2 }) +
      place(
        333,
        206,
        shape(
          'M-70 -22 Q0 -38 70 -22 Q76 12 50 25 Q20 27 0 6 Q-20 27 -50 25 Q-76 12 -70 -22 Z M-20 0 a16 18 0 1 0 -32 0 a16 18 0 1 0 32 0 Z M52 0 a16 18 0 1 0 -32 0 a16 18 0 1 0 32 0 Z',
          '#3E2217',
        ),
        { turn: 6 },
      ) +
      picture('money-bag', 180, 340, 130) +
      stroke('M60 380 H100 M40 420 H100', '#B8A48B', 12),
  },
  own: {
    clear: false,
    draw: () =>
      (
        [
          ['jim', colors.amber],
          ['girl', '#F0708A'],
          ['rabbit', '#7C6CBA'],
        ] as [Actor, Color][]
      )
        .map(([name, color], index) => {
          const x = 96 + index * 144
          return stroke(`M${x} 210 V300`, color, 12) + face(name, x, 140, 68, color) + cup(x - 8, 360, color)
        })
        .join(''),
  },
  path: {
    clear: true,
    draw: () =>
      ground(
        sky,
        shape('M0 190 Q240 130 480 190 V480 H0 Z', meadow) +
          shape(
            'M290 190 Q380 220 280 262 Q120 310 190 360 Q240 400 150 480 H330 Q370 400 290 350 Q240 310 350 262 Q430 220 310 190 Z',
            '#F0DDB0',
          ) +
          picture('house', 300, 150, 100) +
          bush(110, 280, 100) +
          flower(80, 420, 80) +
          flower(420, 400, 80, '#FBD0B5') +
          pineTree(420, 300, 120),
      ),
  },
  quietly: {
    clear: false,
    draw: () =>
      bed(200, 446, 264, 'girl') +
      actor('moq', 146, 440, 270, { motion: 'think' }) +
      picture('muted-speaker', 340, 120, 130),
  },
  probably: {
    clear: false,
    draw: () =>
      stroke('M380 330 Q460 300 420 230 Q396 196 420 170', '#F2A45A', 24) +
      greyed(crate(250, 300, 170, 150)) +
      actor('jim', 110, 450, 270, { motion: 'think' }) +
      thought(220, 110, 226.8, 130, 210, picture('cat', 0, 0, 130)),
  },
  promise: {
    clear: false,
    draw: () =>
      hooked('#FFD3A6', '#C98555') +
      place(480, 525, hooked('#F4B98A', '#B06C40'), { turn: 180 }) +
      stroke('M252 240 H176', '#C98555', 48) +
      stroke('M258 240 H176', '#FFD3A6', 36),
  },
  press: {
    clear: false,
    draw: () =>
      block({ x: 70, y: 350, width: 340, height: 96 }, '#9A846A', 30) +
      block({ x: 70, y: 340, width: 340, height: 84 }, '#C4B299', 30) +
      oval(240, 352, 110, 36, colors.redLip) +
      oval(240, 336, 110, 36, colors.red) +
      picture('backhand-index-pointing-down', 240, 180, 270) +
      stroke('M96 300 l-30 -26 M384 300 l30 -26 M70 330 h-30 M410 330 h30', colors.orange, 12),
  },
  order: {
    clear: false,
    draw: () =>
      actor('king', 130, 450, 250) +
      speech(160, 101, 240, 130, 150, 230, picture('broom', -44, 0, 96) + place(56, -6, bang(0, 0), { scale: 0.74 })) +
      actor('guard', 336, 450, 210, { mirrored: true }) +
      picture('broom', 404, 330, 130),
  },
  object: {
    clear: false,
    draw: () =>
      [
        ['teapot', 'alarm-clock', 'key'],
        ['books', 'yo-yo', 'light-bulb'],
        ['scissors', 'basket', 'umbrella'],
      ]
        .map(
          (names, row) =>
            block({ x: 30, y: 148 + row * 146, width: 420, height: 18 }, colors.wood, 8) +
            names.map((name, index) => picture(name, 100 + index * 140, 92 + row * 146, 112)).join(''),
        )
        .join(''),
  },
  notice: {
    clear: false,
    draw: () =>
      actor('girl', 120, 440, 290, { motion: 'point' }) +
      bang(250, 90) +
      shape('M310 440 V350 Q310 290 376 290 Q442 290 442 350 V440 Z', '#5A3A28') +
      picture('mouse', 376, 390, 110),
  },
  pretend: {
    clear: false,
    draw: () =>
      actor('jim', 170, 414, 280, { motion: 'speakHappy' }) +
      block({ x: 50, y: 320, width: 250, height: 106 }, '#D89B5C', 10) +
      block({ x: 50, y: 320, width: 250, height: 22 }, '#B98F63', 8) +
      [110, 240].map(x => disc(x, 420, 34, '#FFFDF7') + disc(x, 420, 24, '#EB4B33')).join('') +
      thought(345, 120, 226.8, 230, 220, picture('racing-car', 0, -28, 150)),
  },
  postcard: {
    clear: true,
    draw: () =>
      place(
        210,
        160,
        block({ x: -170, y: -110, width: 340, height: 230 }, '#D9C4A3', 10) +
          block({ x: -170, y: -116, width: 340, height: 230 }, '#FFFFFF', 10) +
          cropped(
            { x: -154, y: -100, width: 308, height: 198 },
            4,
            block({ x: -160, y: -110, width: 320, height: 220 }, sky) +
              shape('M-160 30 H160 V110 H-160 Z', '#45A9D4') +
              sun(90, -50, 20, '#FFD95A') +
              picture('desert-island', -20, 10, 180),
          ),
        { turn: -7 },
      ) +
      place(
        270,
        330,
        block({ x: -170, y: -104, width: 340, height: 220 }, '#D9C4A3', 10) +
          block({ x: -170, y: -110, width: 340, height: 220 }, '#FFFDF7', 10) +
          stroke('M10 -84 V84', '#D0BB9E', 6) +
          stroke('M-144 -60 H-20 M-144 -24 H-20 M-144 12 H-60 M40 20 H144 M40 52 H144 M40 84 H110', '#8FA6C4', 8) +
          block({ x: 84, y: -92, width: 66, height: 80 }, '#EB4B33', 4) +
          picture('dove', 117, -52, 52),
        { turn: 5 },
      ),
  },
  record: {
    clear: false,
    draw: () =>
      block({ x: 50, y: 30, width: 56, height: 420 }, '#F2C879', 8) +
      Array.from({ length: 14 }, (_, index) =>
        stroke(`M54 ${50 + index * 29} h${index % 2 ? 16 : 30}`, colors.brown, 6),
      ).join('') +
      stroke('M120 330 H440 M120 270 H440', '#C4B299', 8) +
      actor('rabbit', 280, 440, 270, { motion: 'jump', moment: 0.52 }) +
      stroke('M120 90 H190 M370 90 H440', colors.red, 12) +
      picture('trophy', 400, 390, 110),
  },
  owner: {
    clear: false,
    draw: () =>
      greyed(picture('dog', 370, 370, 170)) +
      stroke('M200 290 Q260 380 316 366', colors.red, 8) +
      actor('girl', 140, 440, 310, { motion: 'stand' }) +
      arrow(140, 24, 140, 90, { width: 22 }),
  },
  'return-to': {
    clear: false,
    draw: () =>
      `<path d="M150 320 Q40 60 240 60 Q440 70 430 240" fill="none" stroke="#D9BE94" stroke-width="12" stroke-dasharray="2 28" stroke-linecap="round"/>` +
      arrow(430, 250, 262, 372, { bend: 75 }) +
      picture('nest-with-eggs', 140, 380, 190) +
      picture('bird', 390, 220, 130),
  },
  rubber: {
    clear: false,
    draw: () =>
      `<circle cx="136" cy="330" r="80" fill="none" stroke="#4A3A34" stroke-width="54"/><circle cx="136" cy="330" r="80" fill="none" stroke="#6B5A52" stroke-width="8" stroke-dasharray="16 14"/>` +
      picture('womans-boot', 352, 320, 220) +
      picture('balloon', 130, 110, 160) +
      block({ x: 250, y: 76, width: 90, height: 74 }, '#F08FA6', 14) +
      block({ x: 310, y: 76, width: 120, height: 74 }, '#3FA8DA', 14),
  },
  raincoat: {
    clear: true,
    draw: () =>
      rain([60, 60], [120, 150], [50, 250], [430, 70], [400, 170], [446, 260], [90, 360], [420, 370]) +
      disc(240, 176, 136, '#F2B32A') +
      actor('jim', 240, 446, 380) +
      stroke('M128 190 Q124 56 240 50 Q356 56 352 190', '#FFCF33', 40) +
      stroke('M186 310 L150 380 M294 310 L330 380', '#F2B32A', 50) +
      shape('M190 284 H290 L330 424 H150 Z', '#FFCF33') +
      stroke('M240 290 V416', '#E0A01E', 7) +
      [320, 356, 392].map(y => disc(256, y, 8, colors.brown)).join(''),
  },
  result: {
    clear: false,
    draw: () =>
      disc(120, 110, 66, '#3FA8DA') +
      sign('plus', 240, 110, 90, colors.text) +
      disc(360, 110, 66, '#FFCF33') +
      arrow(240, 190, 240, 246, { color: colors.text }) +
      disc(240, 356, 96, '#5FBF5A') +
      picture('sparkles', 370, 300, 90),
  },
  ocean: {
    clear: false,
    draw: () =>
      ground(
        sky,
        sun(380, 76, 22, '#FFD95A') +
          picture('sailboat', 130, 106, 60) +
          block({ x: 0, y: 130, width: 480, height: 350 }, '#45A9D4') +
          block({ x: 0, y: 240, width: 480, height: 240 }, '#2F8CBC') +
          block({ x: 0, y: 350, width: 480, height: 130 }, '#22709E') +
          picture('whale', 270, 250, 190) +
          picture('tropical-fish', 100, 220, 60) +
          picture('octopus', 110, 370, 90) +
          picture('fish', 390, 390, 60) +
          picture('jellyfish', 400, 190, 50),
      ),
  },
  net: {
    clear: true,
    draw: () =>
      stroke('M330 120 L446 40', colors.wood, 24) +
      picture('fish', 210, 260, 120) +
      [-130, -87, -43, 0, 43, 87, 130]
        .map(dx => stroke(`M${210 + dx} 140 Q${210 + dx * 1.25} 340 210 446`, '#4E8FA8', 7))
        .join('') +
      [
        [200, 132],
        [250, 122],
        [300, 102],
        [350, 74],
        [396, 40],
      ]
        .map(([y = 0, half = 0]) => stroke(`M${210 - half} ${y} Q210 ${y + 34} ${210 + half} ${y}`, '#4E8FA8', 7))
        .join('') +
      `<ellipse cx="210" cy="140" rx="134" ry="36" fill="none" stroke="${colors.woodDark}" stroke-width="18"/>`,
  },
  protect: {
    clear: false,
    draw: () =>
      rain([50, 60], [60, 180], [430, 50], [440, 190], [40, 300], [450, 320], [100, 36], [380, 30]) +
      picture('baby-chick', 300, 390, 100) +
      picture('baby-chick', 380, 396, 90) +
      actor('moq', 170, 440, 250, { motion: 'point' }) +
      picture('umbrella', 270, 180, 330),
  },
  rescue: {
    clear: false,
    draw: () =>
      ground(
        sky,
        actor('monkey', 350, 480, 250, { motion: 'cheer', moment: 0.18 }) +
          block({ x: 0, y: 360, width: 480, height: 120 }, '#45A9D4') +
          shape('M0 300 H190 Q220 400 180 480 H0 Z', meadow) +
          actor('jim', 100, 330, 250, { motion: 'point' }) +
          stroke('M200 190 Q240 300 290 350', '#C79A5E', 9) +
          picture('ring-buoy', 336, 372, 120),
      ),
  },
  problem: {
    clear: false,
    draw: () =>
      roundTree(312, 450, 340) +
      picture('kite', 320, 180, 130) +
      actor('jim', 116, 440, 270, { motion: 'think' }) +
      picture('red-question-mark', 116, 90, 110),
  },
  quick: {
    clear: false,
    draw: () =>
      actor('fox', 290, 400, 330, { motion: 'run', moment: 0.2 }) +
      stroke('M30 150 H130 M50 220 H120 M24 290 H110', colors.orange, 14) +
      greyed(turned('turtle', 90, 400, 120)),
  },
  polite: {
    clear: false,
    draw: () =>
      person('fox', 150, 440, 300, {
        turn: 14,
        pose: hands([70, -180], [190, -110], { eyes: 'happy', mouth: 'smile', farHand: 'fist' }),
      }) +
      picture('top-hat', 262, 370, 110, 24) +
      actor('teacher', 390, 440, 290, { motion: 'nod', moment: 0.3, mirrored: true }),
  },
  oven: {
    clear: true,
    draw: () =>
      block({ x: 60, y: 50, width: 360, height: 400 }, '#C9BBA8', 30) +
      block({ x: 60, y: 50, width: 360, height: 386 }, '#F1E6D4', 30) +
      [120, 180, 300, 360].map(x => disc(x, 96, 20, colors.text) + stroke(`M${x} 96 V84`, '#FFFDF7', 6)).join('') +
      block({ x: 90, y: 140, width: 300, height: 270 }, '#7D6350', 22) +
      block({ x: 116, y: 196, width: 248, height: 190 }, '#FFB347', 14) +
      block({ x: 116, y: 340, width: 248, height: 10 }, '#7D6350') +
      picture('bread', 240, 282, 140) +
      block({ x: 120, y: 156, width: 240, height: 20 }, '#E4D3BC', 10),
  },
  offer: {
    clear: false,
    draw: () =>
      actor('girl', 110, 440, 300, { motion: 'point' }) +
      actor('jim', 372, 440, 290, { motion: 'nod', moment: 0.3, mirrored: true }) +
      oval(256, 286, 62, 16, '#3FA8DA') +
      oval(256, 280, 62, 16, '#FFFFFF') +
      picture('cookie', 232, 254, 54) +
      picture('cookie', 280, 254, 54),
  },
  repair: {
    clear: false,
    draw: () =>
      actor('jim', 110, 440, 310, { motion: 'point' }) +
      picture('robot', 350, 300, 220) +
      picture('wrench', 246, 240, 100) +
      picture('toolbox', 230, 410, 100),
  },
  raft: {
    clear: true,
    draw: () =>
      oval(240, 390, 216, 62, '#6CCBE8') +
      stroke('M240 320 V60', colors.woodDark, 16) +
      shape('M252 66 Q400 130 390 260 H252 Z', '#FFF3DC') +
      shape('M252 66 Q400 130 390 260 H350 Q350 140 252 90 Z', '#E2694A') +
      [316, 344, 372, 400]
        .map(
          (y, index) =>
            block({ x: 62 + (index % 2) * 12, y, width: 350, height: 32 }, index % 2 ? colors.wood : '#C9834A', 16) +
            disc(80 + (index % 2) * 12, y + 16, 11, '#EFC48E'),
        )
        .join('') +
      [150, 330].map(x => block({ x, y: 310, width: 22, height: 126 }, '#F0DDB0', 10)).join(''),
  },
  root: {
    clear: true,
    draw: () =>
      roundTree(240, 250, 230, { leaf: '#CFC6AE', light: '#DDD5C0', trunk: '#B8A48B' }) +
      block({ x: 24, y: 240, width: 432, height: 216 }, '#EBD6B4', 24) +
      block({ x: 24, y: 240, width: 432, height: 16 }, '#B7C79A', 8) +
      stroke('M240 236 V420 M240 270 Q150 290 90 380 M240 270 Q330 290 390 380', colors.orangeLip, 24) +
      stroke(
        'M160 308 Q110 300 60 310 M150 316 Q160 370 150 420 M320 308 Q370 300 420 310 M330 316 Q320 370 330 420 M240 350 L200 410 M240 350 L280 410',
        colors.orangeLip,
        12,
      ),
  },
  publish: {
    clear: false,
    draw: () =>
      picture('page-facing-up', 110, 230, 180) +
      picture('pencil', 160, 320, 100) +
      arrow(200, 220, 260, 220) +
      [0, 1, 2, 3, 4, 5]
        .map(index => picture('orange-book', 324 + (index % 2) * 92, 116 + Math.floor(index / 2) * 124, 98))
        .join(''),
  },
  nice: {
    clear: false,
    draw: () =>
      actor('moq', 146, 440, 270, { motion: 'point' }) +
      picture('bouquet', 262, 296, 110) +
      actor('rabbit', 364, 440, 260, { motion: 'nod', moment: 0.3, mirrored: true }) +
      picture('red-heart', 256, 100, 90),
  },
  room: {
    clear: false,
    draw: () =>
      shape('M110 90 H370 V310 H110 Z', '#CFE3E6') +
      shape('M40 40 L110 90 V310 L40 430 Z M440 40 L370 90 V310 L440 430 Z', '#B5D2D6') +
      shape('M40 430 L110 310 H370 L440 430 Z', '#D9A871') +
      picture('window', 240, 164, 120) +
      picture('bed', 200, 320, 200) +
      picture('potted-plant', 360, 310, 120),
  },
  plate: {
    clear: true,
    draw: () =>
      oval(240, 264, 214, 150, '#C9B08C') +
      oval(240, 246, 214, 150, '#FFFFFF') +
      `<ellipse cx="240" cy="246" rx="190" ry="130" fill="none" stroke="#3FA8DA" stroke-width="16"/>` +
      oval(240, 250, 136, 88, '#E9DCC6') +
      oval(240, 256, 130, 82, '#FBF6ED'),
  },
  number: {
    clear: false,
    draw: () =>
      figures('7', 110, 130, 160, colors.red) +
      figures('3', 250, 170, 190, colors.lime) +
      figures('5', 390, 130, 150, colors.gemDark) +
      figures('28', 160, 360, 140, colors.amber) +
      figures('9', 370, 350, 170, '#7C6CBA'),
  },
  pe: {
    clear: false,
    draw: () =>
      ground(
        '#F3DDB4',
        block({ x: 0, y: 330, width: 480, height: 150 }, '#D79A5C') +
          stroke(
            'M60 60 V330 M130 60 V330 M60 100 H130 M60 150 H130 M60 200 H130 M60 250 H130 M60 300 H130',
            colors.woodDark,
            12,
          ) +
          actor('jim', 170, 440, 240, { motion: 'jump', moment: 0.4 }) +
          actor('girl', 340, 440, 240, { motion: 'jump', moment: 0.4 }) +
          picture('basketball', 80, 410, 70) +
          picture('stopwatch', 400, 90, 90),
      ),
  },
}

function bang(x: number, y: number): Svg {
  return stroke(`M${x} ${y - 50} V${y + 16}`, colors.red, 26) + disc(x, y + 56, 15, colors.red)
}
