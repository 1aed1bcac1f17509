import { type Box, colors, checkMark as drawnCheckMark, place, type SignName, sign } from '../../art'
import { bar, box, circle, drawn, type Filled, frame, type Node } from '../nodes'
import type { ColorName } from '../tokens'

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

/** A round mark that lies on the corner of a card. */
export function cornerMark(signName: 'check' | 'close', x: number, y: number): Node<never> {
  return frame({ x: x - 48, y: y - 48, width: 96, height: 96 }, [
    circle({ x: 48, y: 48, r: 48, fill: 'label', shadow: { y: 6, color: 'tanLip' } }),
    circle({ x: 48, y: 48, r: 38, fill: signName === 'check' ? 'lime' : 'red' }),
    signPicture(signName, 48, 48, 62, 'label'),
  ])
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
