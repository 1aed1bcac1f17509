import { type Box, lip, type PictureName, picture, radius, type SignName, type Svg, textWidth } from '../../art'
import { type AnyNode, box, type DrawnNode, drawn, type Filled, frame, type NamesIn, type Sized, text } from '../nodes'
import type { ColorName, TextStyleName } from '../tokens'
import { paperCard, ring } from './boards'
import { cornerMark, signPicture } from './marks'

/** A field to write in: sunk into the paper, so that nobody takes it for a button. */
export function field<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, sign: signName, ...place }: Sized & { name?: Name; sign?: SignName },
  children?: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  const { width, height } = place
  return frame({ name, ...place }, [
    box({ width, height, radius: radius.picture, fill: 'tan' }),
    box({ x: 7, y: 7, width: width - 14, height: height - 14, radius: radius.picture - 6, fill: '#EFDDBD' }),
    box({ x: 7, y: 16, width: width - 14, height: height - 23, radius: radius.picture - 8, fill: '#FFFDF7' }),
    ...(signName ? [signPicture(signName, 66, height / 2 + 3, 64, 'caramel')] : []),
    ...(children ?? []),
  ])
}

function keyFace({ width, height }: Sized, fill: ColorName, under: ColorName, light: ColorName) {
  const r = Math.min(40, height / 2)
  return [
    box({ width, height: height - lip, radius: r, fill, lip: { height: lip, color: under } }),
    box({ x: r, y: 9, width: width - 2 * r, height: 9, radius: 5, fill: light }),
  ]
}

/** The face of what is chosen, which is lime; orange is for the next step. */
export const chosenFace = (size: Sized) => keyFace(size, 'lime', 'greenLip', '#A5CF4A')

interface ToggleFace<Chosen extends string, Label extends string> {
  width: number
  height: number
  chosen?: Chosen
  labelName?: Label
  style?: TextStyleName
  /** The picture before the label, for those who can't read it. */
  thing?: PictureName
  /** The room that stays free on both sides of the label. */
  margin?: number
}

/** The inside of a `toggle`, for a component that is a toggle as a whole. */
export function toggleFace<const Chosen extends string = never, const Label extends string = never>(
  label: string,
  { width, height, chosen, labelName, style = '大标题_粗', thing, margin = 12 }: ToggleFace<Chosen, Label>,
): readonly DrawnNode<Chosen | Filled<Label, 'text'>>[] {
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
      width: width - 2 * margin,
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
): DrawnNode<Name | Chosen | Filled<Label, 'text'>> {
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
): DrawnNode<Name | Chosen> {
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

interface OptionCardOptions<Name extends string, Chosen extends string> extends Sized {
  name: Name
  /** The look of a chosen card, which the code hides and shows. */
  chosen: Chosen
  label: string
  lines?: 1 | 2
  /** The drawing around 0, 0, where people stand: the middle of the foot of the card's window. */
  drawing: Svg
}

/** One of a few things to choose about oneself: a picture first, a word or two below. */
export function optionCard<const Name extends string, const Chosen extends string>(
  { name, chosen, label, lines = 1, drawing, ...place }: OptionCardOptions<Name, Chosen>,
  more: readonly DrawnNode<never>[] = [],
): DrawnNode<Name | Chosen> {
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
