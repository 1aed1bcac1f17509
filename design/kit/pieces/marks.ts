import { type Box, colors, checkMark as drawnCheckMark, lip, place, radius, type SignName, sign } from '../../art'
import { bar, box, circle, type DrawnNode, drawn, type Filled, frame, image, type Sized, unnamed } from '../nodes'
import type { ColorName } from '../tokens'

/** A sign by itself; round buttons and fields have theirs already. */
export function signPicture(name: SignName, x: number, y: number, size: number, color: ColorName): DrawnNode<never> {
  const part = { x: 0, y: 0, width: size, height: size }
  const paint = color in colors ? colors[color as keyof typeof colors] : color
  const half = size / 2
  // The picture is the same wherever the sign is.
  return frame({ ...part, x: x - half, y: y - half }, [
    drawn(
      `img_sign_${name}_${color.replace('#', '').toLowerCase()}_${size}`,
      part,
      sign(name, half, half, size, paint),
    ),
  ])
}

/** A round mark that lies on the corner of a card. */
export function cornerMark(signName: 'check' | 'close', x: number, y: number): DrawnNode<never> {
  return frame({ x: x - 48, y: y - 48, width: 96, height: 96 }, [
    circle({ x: 48, y: 48, r: 48, fill: 'label', shadow: { y: 6, color: 'tanLip' } }),
    circle({ x: 48, y: 48, r: 38, fill: signName === 'check' ? 'lime' : 'red' }),
    signPicture(signName, 48, 48, 62, 'label'),
  ])
}

/**
 * Over a card that waits for its turn: everything can be seen and read, only paler, and a lock hangs where the check will
 * be. What lies above it keeps its colour.
 */
export function locked<const Name extends string>(
  name: Name,
  { width, height }: Pick<Sized, 'width' | 'height'>,
  { x = width - 52, y = 40, hidden }: { x?: number; y?: number; hidden?: boolean } = {},
): DrawnNode<Name> {
  return frame({ name, width, height, hidden }, [
    box({
      width,
      height: height - lip,
      radius: radius.card,
      fill: '#EBD9B8',
      opacity: 0.36,
      lip: { height: lip, color: '#CDB48C' },
    }),
    frame({ x: x - 48, y: y - 48, width: 96, height: 96 }, [
      circle({ x: 48, y: 48, r: 48, fill: 'label', shadow: { y: 6, color: 'tanLip' } }),
      unnamed(image('img_lock', { x: 14, y: 10, width: 68, height: 68 })),
    ]),
  ])
}

/** A place for a check mark; `checked` is the part that the code hides and shows. */
export function checkMark<const Checked extends string>(checked: Checked, size = 60): DrawnNode<Checked> {
  const part = { x: 0, y: 0, width: size, height: size }
  const mark = (isChecked: boolean) =>
    drawn(
      `img_mark_${isChecked ? 'checked' : 'empty'}_${size}`,
      part,
      place(0, 0, drawnCheckMark('rect', 'brown', isChecked), { scale: size / 72 }),
    )
  return frame(part, [mark(false), frame({ name: checked, ...part }, [mark(true)])])
}

/** A progress bar; the code sets how much is done, from 0 to 1. */
export function progressBar<const Name extends string>(
  name: Name,
  { x, y, width, height }: Box,
  done = 0.4,
  fill: ColorName = 'lime',
): DrawnNode<Filled<Name, 'progress'>> {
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
