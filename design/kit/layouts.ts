import { frame, type Look, type Node, type Picture } from './nodes'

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

export const left = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> => rail('MIN', [hung(0, nodes)])
export const middle = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> =>
  rail('CENTER', [hung(canvas.width / 2, nodes)])
export const right = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> =>
  rail('MAX', [hung(canvas.width, nodes)])

/** For places that the code fills from one side of the screen to the other: they are as wide as it is. */
export function wide<Names extends string>(...nodes: Node<Names>[]): Layer<Names> {
  const filling = frame({ width: canvas.width, height: 0 }, nodes)
  filling.json.layoutSizingHorizontal = 'FILL'
  filling.json.layoutSizingVertical = 'FIXED'
  return rail('MIN', [filling])
}

/** Shares the width of the screen, less `margin` at both sides, out among cells. In each, 0 is the cell's middle. */
export function spread<Names extends string>(cells: readonly (readonly Node<Names>[])[], margin = 40): Layer<Names> {
  const width = (canvas.width - 2 * margin) / cells.length
  const layer = rail(
    'MIN',
    cells.map(nodes => {
      const cell = rail('CENTER', [hung(0, nodes)], width).node
      cell.json.layoutSizingHorizontal = 'FILL'
      return cell
    }),
  )
  Object.assign(layer.node.json, { paddingLeft: margin, paddingRight: margin })
  return layer
}

/** As wide as the screen and without a height, so that it lies over no other layer. */
function rail<Names extends string>(
  along: 'MIN' | 'CENTER' | 'MAX',
  held: readonly Node<Names>[],
  width: number = canvas.width,
): Layer<Names> {
  const node = frame({ width, height: 0 }, held)
  Object.assign(node.json, {
    layoutMode: 'HORIZONTAL',
    layoutSizingVertical: 'FIXED',
    primaryAxisAlignItems: along,
    counterAxisAlignItems: 'MIN',
  })
  return { node }
}

/** A point on a rail, which on the canvas stands at `x`; the nodes around it go with it. */
function hung<Names extends string>(x: number, nodes: readonly Node<Names>[]): Node<Names> {
  const moved = nodes.map(node => {
    const { rect } = node.json
    return { ...node, json: { ...node.json, rect: { ...rect, x: rect.x - x } } }
  })
  return frame({ width: 0, height: 0 }, moved)
}
