import { at, type Joint, line, oval, type Point, shape, tube } from '../shapes'

/** What all characters share: eyes, mouths, hands, limbs. */

const ink = '#3b2119'

interface EyesLook {
  /** The colour of the skin above the eyes. */
  lid: string
  near?: Point
  far?: Point
  glow?: string
  lash?: boolean
}

/** Both eyes around the middle of the face. The near one is a little larger. */
export function eyes({ lid, near = [415, 490], far = [634, 490], glow = '#75412c', lash = false }: EyesLook) {
  /** One drawing for each eye, made around its middle; `out` is -1 where the outer corner lies to the left. */
  const both = (eye: (out: number) => string) =>
    `<g transform="translate(${near.join(' ')})">${eye(-1)}</g><g transform="translate(${far.join(' ')}) scale(.94)">${eye(1)}</g>`
  const lashes = (out: number) => (lash ? line(`M${out * 33} -24l${out * 18} -12`, ink, 9) : '')
  const ball =
    oval(0, 0, 38, 49, ink) +
    shape('M-27 17Q0 31 27 17Q20 41 0 41Q-20 41 -27 17Z', glow) +
    oval(10, -17, 14, 16, '#fff') +
    oval(-14, 13, 6.5, 7, '#fff')
  const arc = (bend: number) => line(`M-36 ${8 - bend / 3}Q0 ${8 + bend} 36 ${8 - bend / 3}`, ink, 13)
  return {
    open: both(out => lashes(out) + ball),
    half: both(out => lashes(out) + oval(0, 8, 39, 25, ink) + oval(11, 0, 12, 9, '#fff') + oval(-14, 15, 6, 5, '#fff')),
    closed: both(() => arc(26)),
    happy: both(() => arc(-44)),
    sad: both(
      out =>
        ball +
        shape(`M-44 -54H44V${out > 0 ? -4 : -40}Q0 -34 -44 ${out > 0 ? -40 : -4}Z`, lid) +
        line(`M${out * 40} -6Q${out * 8} -34 ${-out * 28} -36`, ink, 9),
    ),
  }
}

export function brows(colour: string, { near = [405, 412], far = [648, 412] }: { near?: Point; far?: Point } = {}) {
  const pair = (tilt: number, lift: number) =>
    line(
      `M${near[0] - 28} ${near[1] + 8 + tilt - lift}Q${near[0]} ${near[1] - 12 - lift} ${near[0] + 28} ${near[1] + 2 - tilt - lift}` +
        `M${far[0] - 26} ${far[1] + 2 - tilt - lift}Q${far[0]} ${far[1] - 12 - lift} ${far[0] + 26} ${far[1] + 8 + tilt - lift}`,
      colour,
      14,
    )
  return { calm: pair(0, 0), raised: pair(2, 20), worried: pair(14, 4), firm: pair(-12, -8) }
}

/** Mouths around (x, y), the middle of the upper lip; a `snout` has an animal's lip with two curves. */
export function mouths(x: number, y: number, { snout = true, size = 1 }: { snout?: boolean; size?: number } = {}) {
  const lip = (w: number, dip: number) =>
    snout
      ? `M${-w} ${-dip * 0.4}Q${-w * 0.9} ${dip} ${-w * 0.45} ${dip}Q${-w * 0.06} ${dip} 0 ${-4}Q${w * 0.06} ${dip} ${w * 0.45} ${dip}Q${w * 0.9} ${dip} ${w} ${-dip * 0.4}`
      : `M${-w} ${-dip * 0.3}Q0 ${dip * 1.7} ${w} ${-dip * 0.3}`
  const hole = (w: number, top: number, depth: number, tongue = true) => {
    const dip = w * 0.24
    const upper = snout
      ? `M${-w} ${top}Q${-w * 0.5} ${top + dip} 0 ${top}Q${w * 0.5} ${top + dip} ${w} ${top}`
      : `M${-w} ${top}Q0 ${top + 10} ${w} ${top}`
    return (
      shape(
        `${upper}C${w} ${top + depth * 0.66} ${w * 0.6} ${top + depth} 0 ${top + depth}C${-w * 0.6} ${top + depth} ${-w} ${top + depth * 0.66} ${-w} ${top}Z`,
        '#7c2431',
      ) +
      (tongue
        ? shape(
            `M${-w * 0.62} ${top + depth * 0.78}Q${-w * 0.3} ${top + depth * 0.5} 0 ${top + depth * 0.62}Q${w * 0.3} ${top + depth * 0.5} ${w * 0.62} ${top + depth * 0.78}Q${w * 0.35} ${top + depth} 0 ${top + depth}Q${-w * 0.35} ${top + depth} ${-w * 0.62} ${top + depth * 0.78}Z`,
            '#f0737a',
          )
        : '')
    )
  }
  const put = (svg: string) => `<g transform="translate(${x} ${y}) scale(${size})">${svg}</g>`
  return {
    closed: put(line(lip(44, 18), ink, 9)),
    small: put(hole(26, 2, 36, false)),
    open: put(hole(42, 0, 64)),
    wide: put(hole(62, -4, 86)),
    smile: put(hole(60, -4, 56)),
    sad: put(line('M-34 30Q0 -8 34 30', ink, 11)),
  }
}

/**
 * A hand made around its wrist, hanging down. At rest one sees its back, thumb to the right; open, its palm, where a paw
 * has soft `pads`.
 */
function hands(fill: string, lines: string, pads?: string) {
  const finger = (x: number, y: number, tipX: number, tipY: number, r = 20) =>
    tube(
      [
        [x, y, r],
        [tipX, tipY, r - 2],
      ],
      0,
      fill,
    )
  const back = shape('M-36 -6C-50 24 -46 62 -22 76C-4 86 22 82 34 62C44 44 42 14 34 -8Z', fill)
  return {
    rest: finger(20, 16, 42, 42, 16) + back + line('M-16 56Q-15 66 -10 72M8 56Q8 66 10 72', lines, 7),
    open:
      finger(-24, 26, -62, 22, 18) +
      finger(-20, 42, -36, 78) +
      finger(3, 46, 5, 91, 21) +
      finger(24, 38, 43, 70) +
      oval(1, 26, 43, 41, fill) +
      (pads
        ? oval(2, 32, 23, 19, pads) +
          oval(-34, 73, 9, 10, pads, 24) +
          oval(5, 84, 10, 11, pads) +
          oval(40, 65, 9, 10, pads, -28)
        : line('M-18 34Q0 50 20 36', lines, 6)),
    fist: finger(22, 22, 40, 40, 17) + back + line('M-18 50Q-17 62 -12 68M6 52Q6 64 9 70', lines, 7),
    point:
      finger(-16, 36, -22, 116, 18) +
      finger(-18, 14, -56, 34, 16) +
      back +
      line('M4 48Q4 62 8 70M24 42Q25 52 23 60', lines, 7),
  }
}

const place = (drawings: Record<string, string>, x: number, y: number, angle: number, flip?: number) =>
  Object.fromEntries(Object.entries(drawings).map(([name, svg]) => [name, at(x, y, angle, svg, flip)]))

type Arm = [shoulder: Joint, elbow: Joint, wrist: Joint]
type Leg = [hip: Joint, ankle: Joint]

interface Limbs {
  nearArm: Arm
  farArm: Arm
  nearLeg: Leg
  farLeg: Leg
}

/** The common joints of arms and legs. */
export const joints: Limbs = {
  nearArm: [
    [378, 790, 43],
    [326, 878, 39],
    [306, 972, 33],
  ],
  farArm: [
    [606, 782, 42],
    [668, 874, 37],
    [696, 968, 31],
  ],
  nearLeg: [
    [430, 1036, 70],
    [424, 1140, 46],
  ],
  farLeg: [
    [577, 1036, 68],
    [586, 1140, 44],
  ],
}

/**
 * Arms and legs in one colour. The near ones are lit from the left: the shaded drawing lies behind, and a thinner lit one
 * over it.
 */
export const armsAndLegs = (fill: string, shade: string) => ({ ...arms(fill, shade), ...legs(fill, shade) })

/** The lit drawing leaves the shade free on the right, but not where the limb grows out of the body. */
const lit = (limb: Arm | Leg) => limb.map(([x, y, r], i): Joint => (i ? [x - 5, y - 4, r - 6] : [x, y, r]))

const hidden = ([[x, y, r], ...rest]: Arm | Leg): Joint[] => [[x, y, r - 3], ...rest]

export const arms = (fill: string, shade: string, { nearArm, farArm }: Limbs = joints) => ({
  nearArmShade: tube(hidden(nearArm), 0, shade),
  nearForearmShade: tube(nearArm, 1, shade),
  nearArm: tube(lit(nearArm), 0, fill),
  nearForearm: tube(lit(nearArm), 1, fill),
  farArm: tube(farArm, 0, shade),
  farForearm: tube(farArm, 1, shade),
})

export const legs = (fill: string, shade: string, { nearLeg, farLeg }: Limbs = joints) => ({
  nearLeg: tube(hidden(nearLeg), 0, shade) + tube(lit(nearLeg), 0, fill),
  farLeg: tube(farLeg, 0, shade),
})

export function bothHands(near: string, far: string, lines: string, pads?: string, { nearArm, farArm } = joints) {
  const [nearX, nearY] = nearArm[2]
  const [farX, farY] = farArm[2]
  return {
    nearHand: place(hands(near, lines, pads), nearX - 2, nearY + 12, 8),
    farHand: place(hands(far, lines, pads), farX + 2, farY + 12, -10, -1),
  }
}

const pointOf = ([x, y]: Joint): Point => [x, y]

/** Where arms bend that aren't the common ones. */
export const armPivots = ({ nearArm, farArm }: Limbs): Record<string, Point> => ({
  nearArm: pointOf(nearArm[0]),
  nearForearm: pointOf(nearArm[1]),
  nearHand: pointOf(nearArm[2]),
  farArm: pointOf(farArm[0]),
  farForearm: pointOf(farArm[1]),
  farHand: pointOf(farArm[2]),
})

/** The joints of a tail; the first three are those at which it bends. */
export type Tail = [tail: Joint, middle: Joint, tip: Joint, ...end: Joint[]]

/** Where a tail bends. */
export const tailPivots = ([tail, middle, tip]: Tail): Record<string, Point> => ({
  tail: pointOf(tail),
  tailMiddle: pointOf(middle),
  tailTip: pointOf(tip),
})

/** Bare feet. */
export const feet = (near: string, far: string, toes: string) => ({
  nearFoot:
    shape(
      'M350 1172C350 1136 382 1118 424 1118C468 1118 494 1140 494 1172C494 1192 484 1200 464 1200L382 1200C360 1200 350 1192 350 1172Z',
      near,
    ) + line('M396 1180V1192M430 1180V1192', toes, 7),
  farFoot:
    shape(
      'M526 1172C526 1138 554 1120 594 1120C638 1120 666 1140 666 1172C666 1192 656 1200 636 1200L556 1200C536 1200 526 1192 526 1172Z',
      far,
    ) + line('M588 1180V1192M620 1180V1192', toes, 7),
})

/** A furry body with a pale belly, each in its colour and its shade. */
export const torso = ({ fur, fold, belly, bellyShade }: Record<'fur' | 'fold' | 'belly' | 'bellyShade', string>) =>
  shape(
    'M500 650C610 655 652 745 664 860C682 990 668 1096 505 1096C345 1096 324 990 340 860C354 745 400 655 500 650Z',
    fur,
  ) +
  shape('M664 860C682 990 668 1096 505 1096C600 1070 650 990 648 800C656 820 661 840 664 860Z', fold) +
  shape(
    'M525 680C605 690 640 790 642 885C644 990 610 1058 525 1060C440 1058 402 990 405 885C410 790 450 690 525 680Z',
    belly,
  ) +
  shape('M642 885C644 990 610 1058 525 1060C590 1022 628 965 642 885Z', bellyShade) +
  shape('M452 716C490 742 570 742 606 712L560 670L490 670Z', bellyShade)

/** A broom that stands upright, its bristles around (0, 0). */
const broom =
  line('M4 -10L14 -400', '#c98f4e', 20) +
  shape('M-26 -54C-48 -24 -66 12 -74 52C-32 68 20 70 62 56C56 14 40 -24 20 -52Z', '#f0c36a') +
  line('M-18 -18L-34 44M-2 -18L-4 50M14 -18L28 46', '#d69f45', 8) +
  shape('M-28 -62C-12 -72 10 -70 26 -60L28 -36C10 -28 -14 -30 -32 -38Z', '#c4483f')

/** An open umbrella, held at (0, 0). */
const umbrella =
  line('M0 46V-520', '#c98f4e', 16) +
  line('M0 46Q0 78 28 76Q50 74 50 50', '#c98f4e', 16) +
  shape(
    'M-270 -420C-262 -580 -140 -664 0 -664C140 -664 262 -580 270 -420C240 -458 200 -458 180 -426C140 -462 110 -462 90 -428C60 -462 -60 -462 -90 -428C-110 -462 -140 -462 -180 -426C-200 -458 -240 -458 -270 -420Z',
    '#9a6cc4',
  ) +
  shape('M0 -664C140 -664 262 -580 270 -420C240 -458 200 -458 180 -426C176 -520 110 -620 0 -664Z', '#7d52a6') +
  shape('M0 -664C-110 -620 -176 -520 -180 -426C-140 -462 -110 -462 -90 -428C-90 -520 -60 -610 0 -664Z', '#b78ad8') +
  line('M0 -664V-690', '#c98f4e', 14)

/** What the near hand can hold, drawn at the common wrist. */
const held = {
  nothing: '',
  stick: at(306, 1016, 62, line('M-50 0H140', '#dba057', 16) + oval(150, 0, 22, 18, '#f7d39b')),
  umbrella: at(306, 1016, 226, umbrella),
}

/** What stands beside the character, the near hand upon it. */
const beside = {
  nothing: '',
  broom: at(316, 1140, 0, broom),
}

/** What hangs in front of the belly. */
const carried = {
  nothing: '',
  drum:
    line('M420 740L432 930M632 740L640 930', '#b5463f', 18) +
    shape('M404 930L668 930L654 1052C610 1082 460 1082 418 1052Z', '#e5604d') +
    shape('M668 930L654 1052C630 1070 590 1074 560 1075C610 1040 630 990 632 930Z', '#c54a3d') +
    line('M410 966L452 1066L494 974L536 1074L578 974L620 1066L662 966', '#ffe3b0', 9) +
    oval(536, 932, 136, 40, '#f7c04a') +
    oval(536, 926, 124, 32, '#fff3dc'),
}

/** What can be ridden, between the legs. */
const ridden = {
  nothing: '',
  broom: at(214, 1092, 82, `<g transform="scale(1.3 1.45)">${broom}</g>`),
}

/** What every character can have with it. */
export const belongings = { beside, held, carried, ridden }

export const cheeks = (y = 592, colour = '#f9a98c') => oval(346, y, 40, 26, colour) + oval(694, y - 6, 32, 24, colour)

/** The shadow on the ground of a character that floats. */
export const shadow = oval(500, 1186, 210, 20, '#5B2B1926')
