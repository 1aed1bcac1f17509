import { buttonHeight, buttonPaints, roundButton as drawnRoundButton, lip, type SignName } from '../../art'
import { box, type DrawnNode, drawn, type Filled, frame, image, text, unnamed } from '../nodes'
import type { TextStyleName } from '../tokens'

interface ButtonOptions<Name extends string, LabelName extends string> {
  name?: Name
  /** The label's name, where the code sets it. */
  labelName?: LabelName
  x?: number
  y?: number
  /** 310, 480 or 658 for the standard sizes. */
  width: number
  /** `main` is the next step: one on a screen at most. `disabled` is a cover that the code takes away. */
  kind?: keyof typeof buttonPaints
  /** A smaller text style, for a long label. */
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
): DrawnNode<Name | Filled<LabelName, 'text'>> {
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
      edged: kind === 'main',
    }),
  ])
}

/** A round button with a sign, its middle at x, y. */
export function roundButton<const Name extends string = never>(
  signName: SignName,
  x: number,
  y: number,
  { name, size = 120, kind = 'paper' }: { name?: Name; size?: number; kind?: 'paper' | 'main' } = {},
): DrawnNode<Name> {
  // The edge below makes a large button higher than wide.
  const room = size + Math.max(12, 2 * Math.ceil(size / 22))
  return frame({ name, x: x - room / 2, y: y - room / 2, width: room, height: room }, [
    drawn(
      `img_round_${signName}${kind === 'main' ? '_main' : ''}${size === 120 ? '' : `_${size}`}`,
      { x: 0, y: 0, width: room, height: room },
      drawnRoundButton(signName, room / 2, room / 2, { size, kind }),
    ),
  ])
}

/** The way back, in the upper left corner. "comp_btn_back" leaves the page by itself, "btn_back" asks the code. */
export function backButton<const Name extends 'btn_back' | 'btn_return' | 'comp_btn_back'>(
  name: Name,
): DrawnNode<Name> {
  return unnamed(image(name, { x: 35, y: 17, width: 150, height: 150 }))
}
