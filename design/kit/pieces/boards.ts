import { colors, leaves, lip, peeking, place, plank, radius, type Svg, stroke, textWidth } from '../../art'
import {
  type AnyNode,
  box,
  type DrawnNode,
  drawn,
  type Filled,
  frame,
  living,
  type NamesIn,
  type Sized,
  text,
} from '../nodes'
import type { ColorName, TextStyleName } from '../tokens'

/** The title of a page on a plank that hangs on ropes. `width` gives room for titles that the code sets. */
export function titleBoard<const Name extends string = never>(
  title: string,
  {
    name,
    middle = 1104,
    style = '大标题_粗',
    width = Math.max(420, Math.ceil((textWidth(title, style) + 200) / 60) * 60),
  }: { name?: Name; middle?: number; width?: number; style?: TextStyleName } = {},
): DrawnNode<Filled<Name, 'text'>> {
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

/** The look of a `text` that celebrates: a level, a name, a number that was won. */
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
): DrawnNode<Filled<Name, 'text'>> {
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
  { name, holdsCards, ...place }: Sized & { name?: Name; holdsCards?: boolean },
  children?: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  const { width } = place
  const height = place.height - lip
  const edge = 22
  const inner = { x: edge, width: width - 2 * edge, radius: radius.panel - 12 }
  return frame({ name, ...place }, [
    box({ width, height, radius: radius.panel + 8, fill: 'wood', lip: { height: lip, color: 'brown' } }),
    box({ x: 70, y: 7, width: width - 140, height: 7, radius: 4, fill: 'woodLight' }),
    box({ ...inner, y: edge, height: height - 2 * edge, fill: '#E6D2AE' }),
    box({ ...inner, y: edge + 8, height: height - 2 * edge - 8, fill: holdsCards ? '#EBD3A8' : 'paper' }),
    ...(children ?? []),
  ])
}

/** A sheet that can be tapped; it brings its own darker underside. */
export function paperCard<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, fill = 'paper', ...place }: Sized & { name?: Name; fill?: ColorName },
  children?: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  const { width } = place
  return frame({ name, ...place }, [
    box({ width, height: place.height - lip, radius: radius.card, fill, lip: { height: lip, color: 'tanLip' } }),
    ...(children ?? []),
  ])
}

/** The ring around a card: orange for the next step, lime for what is chosen or right. */
export function ring(
  { width, height }: Pick<Sized, 'width' | 'height'>,
  color: ColorName,
  under: ColorName,
): DrawnNode<never> {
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

/**
 * Somebody `height` high who looks over the edge of a sign, a card or a dialog, and holds on to it with both paws. The
 * thing with the edge is drawn between the two parts.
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
  // The teacher's bun needs more room above.
  const above = Math.ceil(height * (who === 'teacher' ? 0.74 : 0.68))
  const reach = Math.ceil(height * 0.1)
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
