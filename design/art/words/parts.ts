import { motions } from '../../characters/motions'
import { drawPose, type Pose, placeBones } from '../../characters/pose'
import { bones, type Character, characters } from '../../characters/rig'
import {
  type Actor,
  block,
  type Color,
  colors,
  cropped,
  disc,
  oval,
  type Place,
  place,
  places,
  type Svg,
  shape,
  sign,
  stroke,
  view,
} from '..'

const paper = '#FFFDF7'

type Tone = [red: number, green: number, blue: number]

/** The drawing in shades between two tones. */
export function toned(drawing: Svg, dark: Tone, bright: Tone): Svg {
  return drawing.replace(/#([0-9a-f]{6}|[0-9a-f]{3})\b/gi, (_, hex: string) => {
    const parts = hex.length === 3 ? [...hex].map(digit => digit + digit) : (hex.match(/../g) ?? [])
    const [red = 0, green = 0, blue = 0] = parts.map(part => Number.parseInt(part, 16) / 255)
    const light = red * 0.3 + green * 0.59 + blue * 0.11
    const mixed = dark.map((from, index) => Math.round(from + ((bright[index] ?? 0) - from) * light))
    return `#${mixed.map(part => part.toString(16).padStart(2, '0')).join('')}`
  })
}

/** A drawing in grey, for what a card needs beside the thing that is meant. */
export const greyed = (drawing: Svg): Svg => toned(drawing, [146, 126, 104], [244, 234, 218])

export const dotted = (way: string, color: Color = colors.orange, width = 13): Svg =>
  stroke(way, color, width).replace('/>', ` stroke-dasharray="1 ${width * 2}"/>`)

/** An arrow that may swing out to its left (`bend` above 0) or right. */
export function arrow(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  { bend = 0, color = colors.orange as Color, width = 18 } = {},
): Svg {
  const long = Math.hypot(x2 - x1, y2 - y1)
  const cx = (x1 + x2) / 2 + ((y2 - y1) / long) * bend
  const cy = (y1 + y2) / 2 - ((x2 - x1) / long) * bend
  const turn = (Math.atan2(y2 - cy, x2 - cx) * 180) / Math.PI
  const barb = width * 1.5
  return (
    stroke(`M${x1} ${y1}Q${cx.toFixed(1)} ${cy.toFixed(1)} ${x2} ${y2}`, color, width) +
    place(x2, y2, stroke(`M${-barb} ${-barb}L0 0L${-barb} ${barb}`, color, width), { turn })
  )
}

/** Figures and signs as strokes in a box of 60 x 100, so that no font is needed. */
const glyphs: Record<string, string> = {
  0: 'M30 8C12 8 8 30 8 50S12 92 30 92S52 70 52 50S48 8 30 8Z',
  1: 'M16 27L35 8V92',
  2: 'M10 30C10 15 20 8 31 8S51 17 51 30C51 50 10 68 10 92H53',
  3: 'M11 22C14 12 22 8 31 8C43 8 50 16 50 27S40 47 27 47C42 47 52 55 52 69S42 92 30 92C19 92 11 87 8 76',
  4: 'M41 92V8L8 66H55',
  5: 'M49 8H16L12 46C18 40 24 38 31 38C44 38 52 49 52 64S43 92 30 92C19 92 11 87 8 78',
  6: 'M47 15C42 10 37 8 32 8C15 8 8 30 8 58C8 80 16 92 30 92S52 82 52 66S44 42 31 42C19 42 10 50 8 60',
  7: 'M8 8H52L24 92',
  8: 'M30 8C18 8 11 16 11 27S20 46 30 46S49 39 49 27S42 8 30 8ZM30 46C17 46 8 55 8 69S17 92 30 92S52 83 52 69S43 46 30 46Z',
  9: 'M13 85C18 90 23 92 28 92C45 92 52 70 52 42C52 20 44 8 30 8S8 18 8 34S16 58 29 58C41 58 50 50 52 40',
  '+': 'M30 30V74M8 52H52',
  '×': 'M13 35L47 69M47 35L13 69',
  '=': 'M8 40H52M8 66H52',
  ':': 'M30 34V35M30 68V69',
  '?': 'M9 28C9 15 18 8 30 8S52 16 52 30C52 48 30 46 30 66M30 91V92',
  A: 'M4 92L30 8L56 92M14 64H46',
  B: 'M10 8V92H32Q54 92 54 70Q54 48 32 48H10M32 48Q49 48 49 28Q49 8 32 8H10',
  C: 'M53 22Q44 8 31 8Q8 10 8 50Q8 90 31 92Q44 92 53 78',
}

/** Figures and signs `height` high, with their middle at x, y. */
export function figures(
  value: number | string,
  x: number,
  y: number,
  height: number,
  color: Color = colors.orange,
): Svg {
  const signs = [...String(value)]
  return place(
    x - (signs.length * 72 * height) / 200,
    y - height / 2,
    signs.map((glyph, index) => place(index * 72 + 6, 0, stroke(glyphs[glyph] ?? '', color, 17))).join(''),
    { scale: height / 100 },
  )
}

/** What somebody whose head is at headX, headY thinks; `content` lies around the cloud's middle. */
export function thought(x: number, y: number, width: number, headX: number, headY: number, content: Svg): Svg {
  const puffs = Array.from({ length: 10 }, (_, index) => {
    const turn = (index / 10) * 2 * Math.PI
    return [x + Math.cos(turn) * width * 0.33, y + Math.sin(turn) * width * 0.23, width * 0.17]
  })
  const drops = [0.66, 0.88].map((part, index) => [x + (headX - x) * part, y + (headY - y) * part, 15 - index * 6])
  const all = (fill: Color, more: number) =>
    oval(x, y, width * 0.38, width * 0.28, fill) +
    [...puffs, ...drops].map(([px = 0, py = 0, r = 0]) => disc(px, py, r + more, fill)).join('')
  return all(colors.tan, 6) + all(paper, 0) + place(x, y, content)
}

/** What somebody says, in a bubble around x, y whose tail ends at the mouth; `content` lies around its middle. */
export function speech(
  x: number,
  y: number,
  width: number,
  height: number,
  mouthX: number,
  mouthY: number,
  content: Svg,
  fill = paper,
): Svg {
  const [dx, dy] = Math.abs(mouthX - x) > Math.abs(mouthY - y) ? [0, 22] : [22, 0]
  const tail = `M${x - dx} ${y - dy}L${mouthX} ${mouthY}L${x + dx} ${y + dy}Z`
  const all = (color: Color, more: number) =>
    shape(tail, color) +
    stroke(tail, color, 2 + more * 2) +
    block(
      { x: x - width / 2 - more, y: y - height / 2 - more, width: width + more * 2, height: height + more * 2 },
      color,
      40,
    )
  return all(colors.tan, 6) + all(fill, 0) + place(x, y, content)
}

/** A leaf of a calendar around x, y; `content` lies around the middle of its paper. */
export function leaf(x: number, y: number, width: number, height: number, content: Svg, head: Color = colors.red): Svg {
  const left = -width / 2
  const top = -height / 2
  const r = width * 0.09
  const band = height * 0.2
  const ring = (part: number) =>
    stroke(`M${left + part * width} ${top - height * 0.05}V${top + height * 0.07}`, colors.text, width * 0.04)
  return place(
    x,
    y,
    block({ x: left, y: top + 8, width, height }, colors.tan, r) +
      block({ x: left, y: top, width, height }, paper, r) +
      shape(
        `M${left} ${top + band}V${top + r}Q${left} ${top} ${left + r} ${top}H${-left - r}Q${-left} ${top} ${-left} ${top + r}V${top + band}Z`,
        head,
      ) +
      ring(0.25) +
      ring(0.75) +
      place(0, band / 2, content),
  )
}

export const tick = (x: number, y: number, size: number): Svg =>
  disc(x, y, size / 2, colors.green) + sign('check', x, y, size * 0.8, paper)

export const cross = (x: number, y: number, size: number): Svg =>
  disc(x, y, size / 2, colors.red) + sign('close', x, y, size * 0.75, paper)

export const sparkle = (x: number, y: number, size: number, color: Color = colors.amber): Svg =>
  place(x, y, shape('M0 -50Q8 -8 50 0Q8 8 0 50Q-8 8 -50 0Q-8 -8 0 -50Z', color), { scale: size / 100 })

export const rain = (...points: [number, number][]): Svg =>
  stroke(points.map(([x, y]) => `M${x} ${y}l-10 34`).join(''), '#6CCBE8', 10)

export const steam = (x: number, y: number, size: number): Svg =>
  [-0.3, 0, 0.3]
    .map(dx =>
      stroke(
        `M${x + dx * size} ${y}q${size * 0.14} ${-size * 0.15} 0 ${-size * 0.3}t0 ${-size * 0.3}`,
        '#C9B8A2',
        size * 0.08,
      ),
    )
    .join('')

/** A wooden box, drawn from its left upper corner. */
export const crate = (x: number, y: number, width: number, height: number): Svg =>
  block({ x, y, width, height }, colors.wood, 12) +
  block({ x: x + 18, y: y + 18, width: width - 36, height: height - 36 }, colors.woodLight, 6) +
  stroke(`M${x + 26} ${y + height - 26}L${x + width - 26} ${y + 26}`, colors.wood, 16)

/** The square that a card fills where its word needs a place. */
export const frame = { x: 24, y: 24, width: 432, height: 432 }
const framed = (content: Svg): Svg => cropped(frame, 48, content)
export const ground = (fill: Color, content: Svg): Svg => framed(block(frame, fill) + content)

/** Part of one of the app's places, and who or what is there. */
export const scene = (where: Place, zoom: number, from: number, foot: number, content: Svg = ''): Svg =>
  framed(place(24, 24, view(places[where], 432, zoom, from, foot)) + content)

/** A pose whose hands go to points of the body; 0, 0 is at the hips. */
export const hands = (
  near?: [number, number],
  far?: [number, number],
  parts: Pose['parts'] = {},
  more: Pose['bones'] = {},
): Pose => ({
  bones: more,
  reach: {
    ...(near && { nearHand: { to: 'body', x: near[0], y: near[1], amount: 1 } }),
    ...(far && { farHand: { to: 'body', x: far[0], y: far[1], amount: 1 } }),
  },
  parts,
})

interface Doing {
  motion?: string
  moment?: number
  /** What the pose has besides the motion, or in its place. */
  pose?: Pose
  mirrored?: boolean
  turn?: number
  /** What is in the near hand, drawn around 0, 0. */
  near?: Svg
  far?: Svg
  /** False for a character who flies or slides, and so has no shadow below. */
  shadow?: boolean
}

/** A character in a pose of its own, with things in its hands. */
export function person(name: Actor, x: number, feet: number, height: number, doing: Doing = {}): Svg {
  const { mirrored = false, turn = 0, near = '', far = '', shadow = true } = doing
  const character: Character = characters[name]
  const base = motions[doing.motion ?? 'stand']?.pose(doing.moment ?? 0.35) ?? {}
  const pose: Pose = {
    bones: { ...base.bones, ...doing.pose?.bones },
    reach: { ...base.reach, ...doing.pose?.reach },
    parts: { ...base.parts, ...doing.pose?.parts },
  }
  const scale = height / 950
  const placed = placeBones(character, pose)
  const held = (bone: 'nearHand' | 'farHand', thing: Svg) => {
    if (!thing) return ''
    const [px, py] = character.pivots?.[bone] ?? bones[bone]?.pivot ?? [0, 0]
    const [a, b, c, d, e, f] = placed[bone] ?? [1, 0, 0, 1, 0, 0]
    const hx = a * px + c * (py + 38) + e
    const hy = b * px + d * (py + 38) + f
    return place(x + (hx - 500) * (mirrored ? -scale : scale), feet + (hy - 1200) * scale, thing)
  }
  return (
    (shadow ? oval(x, feet, height * 0.25, height * 0.035, '#5B2B19', 0.2) : '') +
    place(x, feet, place(-500, -1200, drawPose(character, pose)), { scale, turn, mirrored }) +
    held('farHand', far) +
    held('nearHand', near)
  )
}

/** A child with a finger at its lips. The finger has an edge, as it would not be seen on the skin. */
export function hushing(name: 'jim' | 'girl', x: number, feet: number, height: number, doing: Doing = {}): Svg {
  const pose: Pose = {
    reach: { nearHand: { to: 'mouth', x: 20, y: 200, amount: 1 } },
    parts: { mouth: 'small', brows: 'raised', ...doing.pose?.parts },
  }
  const hand = (skin: Color, more: number) =>
    stroke('M536 752V616', skin, 34 + more) +
    [
      [570, 730, 20],
      [598, 738, 19],
      [622, 752, 17],
    ]
      .map(([px = 0, py = 0, r = 0]) => disc(px, py, r + more / 2, skin))
      .join('') +
    oval(576, 766, 54 + more / 2, 34 + more / 2, skin)
  const drawn =
    hand('#DD9870', 12) + hand('#FFD6B0', 0) + stroke('M584 744V756M610 752V764M536 790L580 778', '#DD9870', 7)
  return (
    person(name, x, feet, height, { ...doing, pose }) +
    place(x, feet, place(-500, -1200, drawn), { scale: height / 950, mirrored: doing.mirrored ?? false })
  )
}

/** A character of which only some parts have their colours. */
export function partly(name: Actor, slots: string[], x: number, feet: number, height: number, pose?: Pose): Svg {
  const character: Character = characters[name]
  const without = (part: string | Record<string, string>) =>
    typeof part === 'string'
      ? greyed(part)
      : Object.fromEntries(Object.entries(part).map(([key, drawing]) => [key, greyed(drawing)]))
  const parts = Object.fromEntries(
    Object.entries(character.parts).map(([slot, part]) => [slot, slots.includes(slot) ? part : without(part)]),
  )
  return place(x, feet, place(-500, -1200, drawPose({ ...character, parts }, pose)), { scale: height / 950 })
}

/** Lines that fly away from a point: noise, light, a knock. */
export function rays(
  x: number,
  y: number,
  from: number,
  to: number,
  angles: number[],
  color: Color = colors.orange,
  width = 12,
): Svg {
  return angles.map(turn => place(x, y, stroke(`M${from} 0 H${to}`, color, width), { turn })).join('')
}

/** A table from the front; its top's upper side is at y. */
export function table(x: number, y: number, width: number, feet: number, wood: Color = '#C4854A'): Svg {
  return (
    block({ x: x + 16, y, width: 20, height: feet - y }, colors.woodDark, 8) +
    block({ x: x + width - 36, y, width: 20, height: feet - y }, colors.woodDark, 8) +
    block({ x, y, width, height: 30 }, wood, 12)
  )
}
