import { bubble, type Svg, textWidth } from '../../art'
import {
  type AnyNode,
  backButton,
  box,
  drawn,
  frame,
  left,
  leftOf,
  panel,
  right,
  roundButton,
  screen,
  text,
  titlePlank,
} from '../../kit'

const margin = 90
const width = 1000

/** The room inside the form: from 90 to 910, with its middle at 500. */
export const inner = { x: 90, width: 820, middle: 500 } as const

interface FormOptions {
  title: string
  height: number
  /** Who stands on the left of the form, drawn around 0, 1120, where their feet are; up to 900 wide and 1040 high. */
  company: Svg
  /** The text of the bubble above them. */
  says?: string
  back?: boolean
}

/** A form of the account: all of them are on the right side of the same meadow. */
export function accountForm<const File extends string, const Fields extends readonly AnyNode[]>(
  file: File,
  { title, height, company, says, back = false }: FormOptions,
  fields: Fields,
) {
  const place = { x: 2208 - margin - width, y: 190 + (950 - height) / 2, width, height }
  return screen(file, { background: 'meadow' }, [
    leftOf(
      width + margin,
      1120,
      drawn(`img_company_${file.toLowerCase()}`, { x: -490, y: 90, width: 1040, height: 1080 }, company),
      ...(says ? [saying(says)] : []),
    ),
    right(panel(place, fields), titlePlank(title, { middle: place.x + width / 2, y: place.y })),
    back && left(backButton('btn_back')),
  ])
}

/** A speech bubble with one line, above whoever stands in the middle. */
function saying(words: string) {
  const width = Math.ceil(textWidth(words, '大标题_粗') + 140)
  const size = { width, height: 270 }
  const drawing = bubble({ x: 8, y: 8, width: width - 16, height: 150 }, { x: width * 0.36, y: 214 })
  // The bubble keeps clear of the back button.
  return frame({ x: Math.max(-width / 2 - 40, -350), y: 60, ...size }, [
    drawn(`img_bubble_${width}`, { x: 0, y: 0, ...size }, drawing),
    text(words, { x: width / 2, y: 82, width: width - 60, align: 'middle', style: '大标题_粗' }),
  ])
}

/** Another way to sign in: a round button with its name below. */
export function wayIn<const Name extends string>(
  name: Name,
  sign: 'phone' | 'chat' | 'scan' | 'person',
  label: string,
  x: number,
) {
  return frame({ name, x: x - 90, y: 0, width: 180, height: 190 }, [
    roundButton(sign, 90, 68),
    text(label, { x: 90, y: 164, width: 180, align: 'middle', style: '超小号文字_粗', color: 'textSoft' }),
  ])
}

export const line = (y: number) => box({ x: inner.x, y, width: inner.width, height: 6, radius: 3, fill: '#EBD7B4' })
