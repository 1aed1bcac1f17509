import { frame, type Look, type Node, type Picture, type Side } from './nodes'

/** One layout file. */
export interface Layout<Names extends string = string> {
  file: string
  root: Node<Names>
  /** Drawn with this layout although none of its nodes shows them at first: other states, backgrounds. */
  pictures: readonly Picture[]
}

export type NodeNames<Of> = Of extends Layout<infer Names> ? Names : never

export const canvas = { width: 2208, height: 1242 }
/** As wide as the canvas gets, on a 20:9 phone. */
export const widest = 2760

/** A part of a screen that keeps its distance to one side of it, whatever the screen's shape. */
export interface Layer<Names extends string = string> {
  node: Node<Names>
}

interface ScreenOptions<Name extends string> extends Pick<Look, 'fill' | 'background'> {
  /** The root's own name, where the code speaks to it; the file's name otherwise. */
  name?: Name
  pictures?: readonly Picture[]
}

/**
 * A whole page on the canvas of 2208 x 1242, whose width follows the device from 1656 to 2760. Everything is drawn where
 * it stands on a canvas of 2208; `left`, `middle` and `right` say which way it goes when there is more or less room.
 */
export function screen<Name extends string = never, Inner extends string = never>(
  file: string,
  { name, pictures = [], ...look }: ScreenOptions<Name>,
  layers: readonly Layer<Inner>[],
): Layout<Name | Inner> {
  const root = frame<Name, Inner>(
    { ...canvas, ...look, clip: true },
    layers.map(layer => layer.node),
  )
  root.json.name = name ?? file
  // Layers hang from the upper edge, each as wide as the screen and without a height of its own, one above the other.
  Object.assign(root.json, { layoutMode: 'VERTICAL', layoutSizingHorizontal: 'FIXED', layoutSizingVertical: 'FIXED' })
  return { file, root, pictures }
}

/** A card, a row or a panel that the code puts into a screen. */
export function component<Name extends string = never, Inner extends string = never>(
  file: string,
  {
    name,
    pictures = [],
    ...look
  }: { name?: Name; width: number; height: number; pictures?: readonly Picture[] } & Look,
  children: readonly Node<Inner>[],
): Layout<Name | Inner> {
  const root = frame<Name, Inner>(look, children)
  root.json.name = name ?? file
  return { file, root, pictures }
}

export const left = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> => layer('start', nodes)
export const middle = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> => layer('middle', nodes)
export const right = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> => layer('end', nodes)

function layer<Names extends string>(side: Side, nodes: Node<Names>[]): Layer<Names> {
  const flat = { width: canvas.width, height: 0 }
  if (side === 'middle') {
    const held = frame({ ...flat, hold: 'middle' }, [frame({ ...canvas }, nodes)])
    return { node: fixed(held) }
  }
  const edge =
    side === 'start'
      ? Math.max(...nodes.map(({ json: { rect } }) => rect.x + rect.width))
      : Math.min(...nodes.map(({ json: { rect } }) => rect.x))
  const width = side === 'start' ? edge : canvas.width - edge
  const content = frame({ width, height: canvas.height }, side === 'start' ? nodes : nodes.map(moved(-edge)))
  content.json.minWidth = width
  const held = frame(flat, [content])
  Object.assign(held.json, {
    layoutMode: 'HORIZONTAL',
    primaryAxisAlignItems: side === 'start' ? 'MIN' : 'MAX',
    counterAxisAlignItems: 'MIN',
  })
  return { node: fixed(held) }
}

/**
 * Shares the width of the screen out among `cells`, whose children stand around the middle of their cell: 0 is its middle.
 * On a narrow screen what is wider than its cell gets smaller.
 */
export function spread<Names extends string>(
  y: number,
  height: number,
  cells: readonly (readonly Node<Names>[])[],
): Layer<Names> {
  const width = canvas.width / cells.length
  const held = frame(
    { width: canvas.width, height: 0 },
    cells.map(nodes => {
      const cell = frame({ width, height, hold: 'middle' }, [
        frame({ width, height: y + height }, nodes.map(moved(width / 2, y))),
      ])
      cell.json.layoutSizingHorizontal = 'FILL'
      cell.json.layoutSizingVertical = 'FIXED'
      return cell
    }),
  )
  Object.assign(held.json, { layoutMode: 'HORIZONTAL', primaryAxisAlignItems: 'MIN', counterAxisAlignItems: 'MIN' })
  return { node: fixed(held) }
}

function fixed<Names extends string>(node: Node<Names>): Node<Names> {
  Object.assign(node.json, { layoutSizingHorizontal: 'FIXED', layoutSizingVertical: 'FIXED' })
  return node
}

const moved =
  (dx: number, dy = 0) =>
  <Names extends string>(node: Node<Names>): Node<Names> => {
    const { rect } = node.json
    return { ...node, json: { ...node.json, rect: { ...rect, x: rect.x + dx, y: rect.y + dy } } }
  }
