import {
  type Box,
  buttonHeight,
  buttonPaints,
  colors,
  checkMark as drawnCheckMark,
  roundButton as drawnRoundButton,
  leaves,
  lip,
  type PictureName,
  peeking,
  picture,
  place,
  plank,
  radius,
  type SignName,
  type Svg,
  sign,
  stroke,
  textWidth,
} from '../art'
import {
  type AnyNode,
  bar,
  box,
  circle,
  drawn,
  type Filled,
  frame,
  image,
  living,
  type NamesIn,
  type Node,
  type Sized,
  text,
  unnamed,
} from './nodes'
import type { ColorName, TextStyleName } from './tokens'

export interface ButtonOptions<Name extends string, LabelName extends string> {
  name?: Name
  /** Where the code sets the label. */
  labelName?: LabelName
  x?: number
  y?: number
  /** 310, 480 or 658 for the standard sizes. */
  width: number
  /** `main` is the next step: one on a screen at most. `disabled` is a cover that the code takes away. */
  kind?: keyof typeof buttonPaints
  /** Smaller letters, for a long label. */
  style?: TextStyleName
  hidden?: boolean
}

export function button<const Name extends string = never, const LabelName extends string = never>(
  label: string,
  {
    name,
    labelName,
    x,
    y,
    width,
    kind = 'main',
    style = width < 400 ? '小标题_粗' : '中标题_粗',
    hidden,
  }: ButtonOptions<Name, LabelName>,
): Node<Name | Filled<LabelName, 'text'>> {
  const paint = buttonPaints[kind]
  const height = buttonHeight(width)
  const face = height - lip
  return frame({ name, x, y, width, height, hidden }, [
    box({ width, height: face, radius: 52, fill: paint.face, lip: { height: lip, color: paint.under } }),
    box({ x: 34, y: 9, width: width - 68, height: 14, radius: 7, fill: paint.light }),
    text(label, {
      name: labelName,
      x: width / 2,
      y: face / 2 - 1,
      width: width - 40,
      align: 'middle',
      style,
      color: paint.label,
      shadow: paint.shadow,
    }),
  ])
}

/** A round button with a sign, its middle at x, y. */
export function roundButton<const Name extends string = never>(
  signName: SignName,
  x: number,
  y: number,
  { name, size = 120, kind = 'paper' }: { name?: Name; size?: number; kind?: 'paper' | 'main' } = {},
): Node<Name> {
  const half = size / 2
  const room = size + 12
  return frame({ name, x: x - room / 2, y: y - room / 2, width: room, height: room }, [
    drawn(
      `img_round_${signName}${kind === 'main' ? '_main' : ''}${size === 120 ? '' : `_${size}`}`,
      { x: 0, y: 0, width: room, height: room },
      drawnRoundButton(signName, half + 6, half + 6, { size, kind }),
    ),
  ])
}

/** The way back, in the upper left corner. "comp_btn_back" leaves the page by itself, "btn_back" asks the code. */
export function backButton<const Name extends 'btn_back' | 'btn_return' | 'comp_btn_back'>(name: Name): Node<Name> {
  return unnamed(image(name, { x: 35, y: 17, width: 150, height: 150 }))
}

/** The title of a page on a plank that hangs on ropes. `width` gives room for titles that the code sets. */
export function titleBoard<const Name extends string = never>(
  title: string,
  {
    name,
    middle = 1104,
    style = '大标题_粗',
    width = Math.max(420, Math.ceil((textWidth(title, style) + 200) / 60) * 60),
  }: { name?: Name; middle?: number; width?: number; style?: TextStyleName } = {},
): Node<Filled<Name, 'text'>> {
  const x = middle - width / 2
  const rope = (at: number) => stroke(`M${at} -10 V50`, '#A9773F', 14) + stroke(`M${at - 3} -10 V50`, colors.tan, 6)
  const drawing = rope(90) + rope(width - 90) + plank({ x: 0, y: 36, width, height: 120 }) + leaves(22, 54, 78, -34)
  return frame({ x: x - 60, width: width + 120, height: 160 }, [
    drawn(
      `img_board_${width}`,
      { x: 0, y: 0, width: width + 120, height: 160 },
      `<g transform="translate(60 0)">${drawing}</g>`,
    ),
    text(title, {
      name,
      x: width / 2 + 60,
      y: 88,
      width: width - 110,
      align: 'middle',
      style,
      color: 'label',
      shadow: 'brown',
    }),
  ])
}

/** For a `text` that celebrates: a level, a name, a number that was won. */
export const showLetters = { family: 'Lilita One', style: '大标题_粗', color: 'amber', rim: 'brown' } as const

/** The title of a dialog, on a plank over its upper edge; `middle` and `y` are the plank's middle. */
export function titlePlank<const Name extends string = never>(
  title: string,
  {
    name,
    middle,
    y,
    width = 480,
    style = '大标题_粗',
  }: { name?: Name; middle: number; y: number; width?: number; style?: TextStyleName },
): Node<Filled<Name, 'text'>> {
  const size = { width, height: 124 }
  return frame({ x: middle - width / 2, y: y - 62, ...size }, [
    drawn(`img_plank_${width}`, { x: 0, y: 0, ...size }, plank({ x: 0, y: 0, ...size })),
    text(title, {
      name,
      x: width / 2,
      y: 54,
      width: width - 100,
      align: 'middle',
      style,
      color: 'label',
      shadow: 'brown',
    }),
  ])
}

/** A sheet of paper in a wooden frame: what a dialog, a result or a form stands on. */
export function panel<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, ...place }: Sized & { name?: Name },
  children?: Inner,
): Node<Name | NamesIn<Inner>> {
  const { width } = place
  const height = place.height - lip
  const edge = 22
  const inner = { x: edge, width: width - 2 * edge, radius: radius.panel - 12 }
  return frame({ name, ...place }, [
    box({ width, height, radius: radius.panel + 8, fill: 'wood', lip: { height: lip, color: 'brown' } }),
    box({ x: 70, y: 7, width: width - 140, height: 7, radius: 4, fill: 'woodLight' }),
    box({ ...inner, y: edge, height: height - 2 * edge, fill: '#E6D2AE' }),
    box({ ...inner, y: edge + 8, height: height - 2 * edge - 8, fill: 'paper' }),
    ...(children ?? []),
  ])
}

/** A sheet that can be tapped; it brings its own darker underside. */
export function paperCard<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, fill = 'paper', ...place }: Sized & { name?: Name; fill?: ColorName },
  children?: Inner,
): Node<Name | NamesIn<Inner>> {
  const { width } = place
  return frame({ name, ...place }, [
    box({ width, height: place.height - lip, radius: radius.card, fill, lip: { height: lip, color: 'tanLip' } }),
    ...(children ?? []),
  ])
}

/** A place to write in: sunk into the paper, so that nobody takes it for a button. */
export function field<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, sign: signName, ...place }: Sized & { name?: Name; sign?: SignName },
  children?: Inner,
): Node<Name | NamesIn<Inner>> {
  const { width, height } = place
  return frame({ name, ...place }, [
    box({ width, height, radius: radius.picture, fill: 'tan' }),
    box({ x: 7, y: 7, width: width - 14, height: height - 14, radius: radius.picture - 6, fill: '#EFDDBD' }),
    box({ x: 7, y: 16, width: width - 14, height: height - 23, radius: radius.picture - 8, fill: '#FFFDF7' }),
    ...(signName ? [signPicture(signName, 66, height / 2 + 3, 64, 'caramel')] : []),
    ...(children ?? []),
  ])
}

/** A sign by itself; round buttons and fields bring theirs. */
export function signPicture(name: SignName, x: number, y: number, size: number, color: ColorName): Node<never> {
  const part = { x: 0, y: 0, width: size, height: size }
  const paint = color in colors ? colors[color as keyof typeof colors] : color
  const half = size / 2
  // The same picture wherever it stands.
  return frame({ ...part, x: x - half, y: y - half }, [
    drawn(
      `img_sign_${name}_${color.replace('#', '').toLowerCase()}_${size}`,
      part,
      sign(name, half, half, size, paint),
    ),
  ])
}

/** From 0 to 1; the code says how much is done. */
export function progressBar<const Name extends string>(
  name: Name,
  { x, y, width, height }: Box,
  done = 0.4,
  fill: ColorName = 'lime',
): Node<Filled<Name, 'progress'>> {
  const r = height / 2
  const edge = 5
  const inner = { width: width - 2 * edge, height: height - 2 * edge }
  return frame({ x, y, width, height }, [
    box({ width, height, radius: r, fill: '#DDBF90' }),
    frame({ x: edge, y: edge, ...inner, radius: r - edge, fill: '#EBD7B4', clip: true }, [
      bar({ name, width: inner.width * done, height: inner.height, radius: r - edge, fill }),
    ]),
  ])
}

/** A round mark that lies on the corner of a card. */
export function cornerMark(signName: 'check' | 'close', x: number, y: number): Node<never> {
  return frame({ x: x - 48, y: y - 48, width: 96, height: 96 }, [
    circle({ x: 48, y: 48, r: 48, fill: 'label', shadow: { y: 6, color: 'tanLip' } }),
    circle({ x: 48, y: 48, r: 38, fill: signName === 'check' ? 'lime' : 'red' }),
    signPicture(signName, 48, 48, 62, 'label'),
  ])
}

/**
 * Somebody `height` high looks over an edge and holds on to it with both paws: over a sign, a card, a dialog. What has the
 * edge lies between the two.
 */
export function overEdge<const Name extends string = never>(
  who: 'moq' | 'fox' | 'teacher',
  x: number,
  edge: number,
  height: number,
  motion = 'nod',
  name?: Name,
) {
  const { behind, paws } = peeking(who, 0, 0, height, { motion, moment: 0 })
  const half = Math.ceil(height * 0.42)
  const [above, reach] = [Math.ceil(height * 0.68), Math.ceil(height * 0.1)]
  const hung = (name: string, from: number, size: number, drawing: Svg) => {
    const part = { x: 0, y: 0, width: 2 * half, height: size }
    return {
      part: { ...part, x: x - half, y: edge + from },
      picture: drawn(`img_${who}_${name}_${height}`, part, place(half, -from, drawing)),
    }
  }
  const head = hung(`over_edge_${motion.toLowerCase()}`, -above, above + 30, behind)
  const hands = hung('paws', -reach, 2 * reach, paws)
  return {
    behind: frame({ name, ...head.part }, [living('peeks', head.picture)]),
    paws: frame({ name: name && (`${name}_paws` as const), ...hands.part }, [hands.picture]),
  }
}

/** A place for a check mark; `checked` is the part that the code hides and shows. */
export function checkMark<const Checked extends string>(checked: Checked, size = 60): Node<Checked> {
  const part = { x: 0, y: 0, width: size, height: size }
  const mark = (isChecked: boolean) =>
    drawn(
      `img_mark_${isChecked ? 'checked' : 'empty'}_${size}`,
      part,
      place(0, 0, drawnCheckMark('rect', 'brown', isChecked), { scale: size / 72 }),
    )
  return frame(part, [mark(false), frame({ name: checked, ...part }, [mark(true)])])
}

function keyFace({ width, height }: Sized, fill: ColorName, under: ColorName, light: ColorName) {
  const r = Math.min(40, height / 2)
  return [
    box({ width, height: height - lip, radius: r, fill, lip: { height: lip, color: under } }),
    box({ x: r, y: 9, width: width - 2 * r, height: 9, radius: 5, fill: light }),
  ]
}

/** What is chosen is lime; orange stays free for the next step. */
export const chosenFace = (size: Sized) => keyFace(size, 'lime', 'greenLip', '#A5CF4A')

interface ToggleFace<Chosen extends string, Label extends string> {
  width: number
  height: number
  chosen?: Chosen
  labelName?: Label
  style?: TextStyleName
  /** Stands before the label, for those who can't read it. */
  thing?: PictureName
}

/** The inside of a `toggle`, for a component that is one as a whole. */
export function toggleFace<const Chosen extends string = never, const Label extends string = never>(
  label: string,
  { width, height, chosen, labelName, style = '大标题_粗', thing }: ToggleFace<Chosen, Label>,
): readonly Node<Chosen | Filled<Label, 'text'>>[] {
  const size = { width, height }
  const middle = (height - lip) / 2
  const shown = thing && { x: (width - textWidth(label, style) - 92) / 2, y: middle - 36, width: 72, height: 72 }
  return [
    ...keyFace(size, '#FCE5B8', 'tanLip', '#FFF6E2'),
    ...(chosen ? [frame({ name: chosen, width, height }, chosenFace(size))] : []),
    ...(shown
      ? [drawn(`img_choice_${thing.replaceAll('-', '_')}`, shown, picture(thing, shown.x + 36, shown.y + 36, 72))]
      : []),
    text(label, {
      name: labelName,
      x: width / 2 + (thing ? 46 : 0),
      y: middle,
      width: width - 24,
      align: 'middle',
      style,
    }),
  ]
}

/** One of several words to choose; `chosen` is the part that the code hides and shows. Without it, a key to press. */
export function toggle<
  const Name extends string,
  const Chosen extends string = never,
  const Label extends string = never,
>(
  label: string,
  { name, x, y, ...face }: { name: Name; x?: number; y?: number } & ToggleFace<Chosen, Label>,
): Node<Name | Chosen | Filled<Label, 'text'>> {
  return frame({ name, x, y, width: face.width, height: face.height }, toggleFace(label, face))
}

interface Tab<Name extends string, Chosen extends string> {
  label: string
  name: Name
  chosen: Chosen
}

/** Tabs in a tray that is sunk into the wood; `chosen` is what the code shows of one of them. */
export function tabRow<const Name extends string, const Chosen extends string>(
  { x, y, width, height }: Box,
  tabs: readonly Tab<Name, Chosen>[],
): Node<Name | Chosen> {
  const inner = 12
  const step = (width - 2 * inner) / tabs.length
  return frame({ x, y, width, height }, [
    box({ width, height, radius: 44, fill: '#8A4F26' }),
    box({ y: 8, width, height: height - 8, radius: 42, fill: '#F0DDB8' }),
    ...tabs.map(({ label, name, chosen }, index) => {
      const size = { width: step, height: height - 24 }
      return frame({ name, x: inner + index * step, y: 16, ...size }, [
        frame({ name: chosen, ...size }, chosenFace(size)),
        text(label, { x: step / 2, y: (size.height - lip) / 2, width: step - 24, align: 'middle', style: '小标题_粗' }),
      ])
    }),
  ])
}

export interface OptionCardOptions<Name extends string, Chosen extends string> extends Sized {
  name: Name
  /** The look of a chosen card, which the code hides and shows. */
  chosen: Chosen
  label: string
  lines?: 1 | 2
  /** Around 0, 0, where people stand: the middle of the foot of the card's window. */
  drawing: Svg
}

/** One of a few things to choose about oneself: a picture first, a word or two below. */
export function optionCard<const Name extends string, const Chosen extends string>(
  { name, chosen, label, lines = 1, drawing, ...place }: OptionCardOptions<Name, Chosen>,
  more: readonly Node<never>[] = [],
): Node<Name | Chosen> {
  const { width, height } = place
  const labelHeight = lines === 1 ? 100 : 132
  const window = { x: 22, y: 22, width: width - 44, height: height - lip - 34 - labelHeight }
  return paperCard({ name, ...place }, [
    box({ ...window, radius: radius.picture, fill: '#FBEFD4' }),
    frame({ name: chosen, width, height }, [
      ring({ width, height }, 'lime', 'greenLip'),
      box({ ...window, radius: radius.picture, fill: '#E4F0C4' }),
      cornerMark('check', width - 26, 20),
    ]),
    drawn(
      `img_option_${name}`,
      window,
      `<g transform="translate(${width / 2} ${window.y + window.height - 26})">${drawing}</g>`,
    ),
    ...more,
    text(label, {
      x: width / 2,
      y: window.y + window.height + labelHeight / 2 + 4,
      width: width - 28,
      lines,
      align: 'middle',
      style: lines === 1 ? '中标题_粗' : '小标题_粗',
    }),
  ])
}

/** Around a card: orange for the next step, lime for what is chosen or right. */
export function ring(
  { width, height }: Pick<Sized, 'width' | 'height'>,
  color: ColorName,
  under: ColorName,
): Node<never> {
  return box({
    x: -12,
    y: -12,
    width: width + 24,
    height: height - lip + 24,
    radius: radius.card + 12,
    border: { width: 12, color },
    lip: { height: lip, color: under },
  })
}
