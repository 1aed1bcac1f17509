import type { Character } from '../rig'
import { at, line, oval, type Point, shape } from '../shapes'
import { arms, belongings, bothHands, brows, eyes, type joints, legs, mouths } from './common'
import { ears, face, head, nose, shoes, skin, skinLines, skinShade } from './people'

/** Grown-ups: longer limbs, and the common head made smaller and set higher. */

const size = 0.82
const chinX = 500
const chinY = 514

const onHead = (x: number, y: number): Point => [chinX + (x - 505) * size, chinY + (y - 712) * size]

/** A drawing for a child's head, made to fit a grown-up's. */
const small = (svg: string) => svg && `<g transform="translate(${onHead(0, 0).join(' ')}) scale(${size})">${svg}</g>`
const allSmall = (drawings: Record<string, string>) =>
  Object.fromEntries(Object.entries(drawings).map(([name, svg]) => [name, small(svg)]))

const limbs: typeof joints = {
  nearArm: [
    [392, 592, 40],
    [344, 702, 35],
    [326, 812, 29],
  ],
  farArm: [
    [604, 586, 38],
    [652, 694, 33],
    [674, 800, 27],
  ],
  nearLeg: [
    [448, 900, 50],
    [438, 1150, 38],
  ],
  farLeg: [
    [564, 900, 48],
    [572, 1150, 36],
  ],
}

const pivots: Record<string, Point> = {
  hips: [500, 900],
  body: [500, 890],
  head: [500, 504],
  face: onHead(530, 530),
  eyes: onHead(525, 490),
  brows: onHead(525, 410),
  mouth: onHead(545, 600),
  hearing: onHead(217, 560),
  nearEar: onHead(275, 510),
  farEar: onHead(735, 510),
  nearArm: [392, 592],
  nearForearm: [344, 702],
  nearHand: [326, 812],
  farArm: [604, 586],
  farForearm: [652, 694],
  farHand: [674, 800],
  nearLeg: [448, 900],
  nearFoot: [438, 1150],
  farLeg: [564, 900],
  farFoot: [572, 1150],
}

const brown = '#7f4a33'
const brownShade = '#623726'
const brownSole = '#4b281c'
const brownLaces = '#a56b4c'

/** The colours of a piece of clothing: lit, and in the shade. */
type Cloth = [lit: string, shade: string]

interface GrownUpLook {
  sleeves: Cloth
  trousers?: Cloth
  shoes?: Parameters<typeof shoes>
  brow: string
  lash?: boolean
  gloves?: Cloth
  /** What the slots of the rig show besides. */
  onBody: Record<string, string>
  /** The same, drawn for a child's head. */
  onHead: Record<string, string>
}

export function grownUp({
  sleeves,
  trousers,
  shoes: worn,
  brow,
  lash = false,
  gloves,
  onBody,
  onHead: headParts,
}: GrownUpLook): Character {
  const { nearFoot, farFoot } = shoes(...(worn ?? [brown, brownShade, brownSole, brownLaces]))
  const { head: around = '', face: onFace = '', nose: underNose = '', ...others } = headParts
  const hand = gloves ?? [skin, skinShade]
  return {
    pivots,
    parts: {
      ...arms(...sleeves, limbs),
      ...bothHands(...hand, gloves ? gloves[1] : skinLines, undefined, limbs),
      ...legs(...(trousers ?? [skin, skinShade]), limbs),
      ...belongings,
      nearFoot: at(78, 180, 0, `<g transform="scale(.85)">${nearFoot}</g>`),
      farFoot: at(68, 180, 0, `<g transform="scale(.85)">${farFoot}</g>`),
      ...onBody,
      ...allSmall({ ...ears, head: head + around, face: face + onFace, nose: nose + underNose, ...others }),
      eyes: allSmall(eyes({ lid: skin, near: [420, 502], far: [631, 502], lash })),
      brows: allSmall(brows(brow, { near: [412, 412], far: [644, 412] })),
      mouth: allSmall(mouths(540, 612, { snout: false, size: 1.1 })),
    },
  }
}

/** A shirt or jumper down to the hips, and the seat of the trousers below it. */
export const shirt = ([fill, shade]: Cloth, trousers?: Cloth) =>
  (trousers ? shape('M398 880L614 880L612 950Q506 984 400 950Z', trousers[1]) : '') +
  shape(
    'M500 440C586 446 632 510 642 620C648 720 652 820 650 906C590 936 410 936 350 906C348 820 352 720 358 620C368 510 414 446 500 440Z',
    fill,
  ) +
  shape(
    'M642 620C648 720 652 820 650 906C622 920 590 926 556 928C616 850 636 720 618 548C632 574 640 596 642 620Z',
    shade,
  )

/** A skirt from the waist. */
export const skirt = ([fill, shade]: Cloth) =>
  shape(
    'M364 806C440 826 566 826 638 804C660 880 690 960 702 1026C596 1060 404 1060 300 1028C314 960 344 880 364 806Z',
    fill,
  ) + shape('M638 804C660 880 690 960 702 1026C656 1040 606 1048 552 1051C616 980 640 900 638 804Z', shade)

/** An open coat or cardigan down to `to`. */
export const coat = ([fill, shade]: Cloth, to = 868) =>
  shape(
    `M460 440C400 448 358 520 350 620C344 710 ${342 - (to - 868) * 0.12} 800 ${344 - (to - 868) * 0.2} ${to}C378 ${to + 18} 420 ${to + 22} 452 ${to + 18}C440 780 440 620 482 500Z`,
    fill,
  ) +
  shape(
    `M540 440C602 448 642 520 650 620C656 710 ${658 + (to - 868) * 0.12} 800 ${658 + (to - 868) * 0.2} ${to - 4}C634 ${to + 12} 606 ${to + 18} 580 ${to + 16}C600 780 592 620 534 500Z`,
    shade,
  )

export const buttons = (heights: number[], fill = '#ffedd6', x = 428) =>
  heights.map(y => oval(x, y, 9, 9, fill)).join('')

/** Hair of a man: short, parted at the side. */
export const shortHair = (fill: string, shade: string, light: string) =>
  shape(
    'M258 520C214 370 300 224 500 216C700 212 790 350 748 520C736 490 732 450 722 420C690 400 640 392 600 350C540 400 420 420 322 400C296 430 286 480 258 520Z',
    fill,
  ) +
  shape(
    'M676 262C756 320 778 420 748 520C736 490 732 450 722 420C704 408 680 400 656 388C696 366 704 314 676 262Z',
    shade,
  ) +
  line('M322 326C354 284 400 262 450 256', light, 18)
