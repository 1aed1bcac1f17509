import { column, frame, type Look, type Node, type Picture, row, type Side } from './nodes'

/** One layout file. */
export interface Layout<Names extends string = string> {
  file: string
  root: Node<Names>
  /** Drawn with this layout although none of its nodes shows them at first: other states, backgrounds. */
  pictures: readonly Picture[]
}

export type NodeNames<Of> = Of extends Layout<infer Names> ? Names : never

export const canvas = { width: 2208, height: 1242 }
/** The canvas on a 4:3 tablet and on a 20:9 phone. */
export const narrowest = 1656
export const widest = 2760
/** Where the near bank of the home page's river lies, on the widest canvas. */
export const riverbank = { x: (canvas.width - widest) / 2, y: 420, width: widest, height: 822 }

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
  layers: readonly (Layer<Inner> | false | undefined)[],
): Layout<Name | Inner> {
  const stage = frame<never, Inner>(
    canvas,
    layers.flatMap(layer => (layer ? [layer.node] : [])),
  )
  // What lies in a group as wide as the screen is laid out anew by itself, and may lie one above the other.
  Object.assign(stage.json, { type: 'GROUP', layoutSizingHorizontal: 'FILL', layoutSizingVertical: 'FIXED' })
  const root = column<Name, Inner>({ ...canvas, ...look, across: 'start', clip: true }, [stage])
  root.json.name = name ?? file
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

export const left = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> => rail('start', [hung(0, nodes)])
export const middle = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> =>
  rail('middle', [hung(canvas.width / 2, nodes)])
export const right = <Names extends string>(...nodes: Node<Names>[]): Layer<Names> =>
  rail('end', [hung(canvas.width, nodes)])

/** Things on the ground at `feet`: on a narrow screen they are up to a quarter smaller, and still stand on it. */
export function standing<Names extends string>(side: Side, feet: number, ...nodes: Node<Names>[]): Layer<Names> {
  const { from, to } = reach(nodes)
  const half = Math.max(canvas.width / 2 - from, to - canvas.width / 2)
  const start = { start: 0, middle: canvas.width / 2 - half, end: from }[side]
  const end = { start: to, middle: canvas.width / 2 + half, end: canvas.width }[side]
  return onGround(feet, rail(side, [shrinking(end - start, feet, hung(start, nodes))]))
}

/**
 * People on the ground at `feet` who have the screen to themselves but for `taken` on its right: 0 is their middle. They are
 * as small as that room makes them.
 */
export function leftOf<Names extends string>(taken: number, feet: number, ...nodes: Node<Names>[]): Layer<Names> {
  const { from, to } = reach(nodes)
  const width = 2 * Math.max(-from, to)
  const company = shrinking(width, feet, hung(-width / 2, nodes))
  company.json.minWidth = Math.min(width, narrowest - taken)
  const room = onGround(0, rail('middle', [company], canvas.width - taken)).node
  room.json.layoutSizingHorizontal = 'FILL'
  return onGround(feet, rail('start', [room, spacer(taken)]))
}

function reach(nodes: readonly Node[]) {
  return {
    from: Math.min(...nodes.map(({ json: { rect } }) => rect.x)),
    to: Math.max(...nodes.map(({ json: { rect } }) => rect.x + rect.width)),
  }
}

/** What has a fixed ratio is scaled as a whole, words and all. */
function shrinking<Names extends string>(width: number, height: number, held: Node<Names>): Node<Names> {
  const node = row({ width, height, across: 'start' }, [held])
  node.json.targetAspectRatio = { x: width, y: height }
  return node
}

/** The rail lies on the ground, and what it holds stands on it. */
function onGround<Names extends string>(feet: number, layer: Layer<Names>): Layer<Names> {
  layer.node.json.rect.y = feet
  layer.node.json.counterAxisAlignItems = 'MAX'
  return layer
}

/** What is left of the screen beside something `taken` wide on the left: 0 is its middle. */
export function beside<Names extends string>(taken: number, ...nodes: Node<Names>[]): Layer<Names> {
  return rail('start', [spacer(taken), filling(canvas.width - taken, nodes)])
}

function spacer(width: number): Node<never> {
  const node = frame({ width, height: 0 })
  Object.assign(node.json, { layoutSizingHorizontal: 'FIXED', layoutSizingVertical: 'FIXED' })
  return node
}

/** Shares the width of the screen, less `margin` at both sides, out among cells. In each, 0 is the cell's middle. */
export function spread<Names extends string>(cells: readonly (readonly Node<Names>[])[], margin = 40): Layer<Names> {
  const width = (canvas.width - 2 * margin) / cells.length
  const layer = rail(
    'start',
    cells.map(nodes => filling(width, nodes)),
  )
  Object.assign(layer.node.json, { paddingLeft: margin, paddingRight: margin })
  return layer
}

/** For places that the code fills from one side of the screen to the other: they are as wide as it is. */
export function wide<Names extends string>(...nodes: Node<Names>[]): Layer<Names> {
  const node = frame({ width: canvas.width, height: 0 }, nodes)
  Object.assign(node.json, { layoutSizingHorizontal: 'FILL', layoutSizingVertical: 'FIXED' })
  return { node }
}

/** As wide as the screen and without a height, so that it covers no other layer. */
function rail<Names extends string>(
  along: Side,
  held: readonly Node<Names>[],
  width: number = canvas.width,
): Layer<Names> {
  return { node: row({ width, height: 0, along, across: 'start' }, held) }
}

function filling<Names extends string>(width: number, nodes: readonly Node<Names>[]): Node<Names> {
  const { node } = rail('middle', [hung(0, nodes)], width)
  node.json.layoutSizingHorizontal = 'FILL'
  return node
}

/** A point on a rail, which on the canvas stands at `x`; the nodes around it go with it. */
function hung<Names extends string>(x: number, nodes: readonly Node<Names>[]): Node<Names> {
  const moved = nodes.map(node => {
    const { rect } = node.json
    return { ...node, json: { ...node.json, rect: { ...rect, x: rect.x - x } } }
  })
  return frame({ width: 0, height: 0 }, moved)
}
