import {
  type AnyNode,
  column,
  type DrawnNode,
  frame,
  type Look,
  type NamesIn,
  type Picture,
  row,
  type Side,
  unnamed,
} from './nodes'
import { canvas, narrowest } from './tokens'

/** The margin that stays free at every side of the screen. */
const edge = 48
/** The height at which the buttons in the corners end. */
const corner = 168

export interface Size {
  width: number
  height: number
}

/** One layout file. `Names` are the names of all its nodes, each with its kind. */
export interface Layout<
  File extends string = string,
  Names extends string = string,
  Part extends Size | undefined = Size | undefined,
> {
  file: File
  root: DrawnNode<Names>
  /** The size of a card, a row or a panel; a screen is as large as the display. */
  size: Part
  /** Pictures that are drawn with this layout although no node shows them at first: the code puts them in later. */
  pictures: readonly Picture[]
}

/** A part of a screen that keeps its distance to one side of it, whatever the screen's shape. */
export interface Layer<Names extends string> {
  node: DrawnNode<Names>
}
type NamesOn<One> = One extends Layer<infer Names> ? Names : never

interface RootOptions<Name extends string> {
  /** The root's name for the code; without it, the file's name. */
  name?: Name
  pictures?: readonly Picture[]
}

/**
 * A whole page on the canvas of 2208 x 1242, whose width follows the device from 1656 to 2760. Everything is drawn where
 * it stands on a canvas of 2208; `left`, `middle` and `right` say which way it goes when there is more or less room.
 */
export function screen<
  const File extends string,
  const Layers extends readonly ({ node: AnyNode } | false | undefined)[],
  const Name extends string = File,
>(
  file: File,
  { name, pictures = [], ...look }: RootOptions<Name> & Pick<Look, 'fill' | 'background'>,
  layers: Layers,
): Layout<File, Name | NamesOn<Layers[number]>, undefined> {
  const stage = frame(
    canvas,
    layers.flatMap(layer => (layer ? [layer.node] : [])),
  )
  // A group as wide as the screen is laid out anew by itself, and its children may overlap.
  stage.json.type = 'GROUP'
  stage.json.layoutSizingHorizontal = 'FILL'
  stage.json.layoutSizingVertical = 'FIXED'
  const root = column({ ...canvas, ...look, across: 'start', clip: true }, [unnamed(stage)])
  root.json.name = name ?? file
  return { file, root, size: undefined, pictures }
}

/** A card, a row or a panel that the code puts into a screen. */
export function component<
  const File extends string,
  const Part extends Size,
  const Inner extends readonly AnyNode[],
  const Name extends string = File,
>(
  file: File,
  { name, pictures = [], ...look }: RootOptions<Name> & Part & Look,
  children: Inner,
): Layout<File, Name | NamesIn<Inner>, Pick<Part, 'width' | 'height'>> {
  const root = frame(look, children)
  root.json.name = name ?? file
  return { file, root, size: { width: look.width, height: look.height }, pictures }
}

export const left = <const Nodes extends readonly AnyNode[]>(...nodes: Nodes): Layer<NamesIn<Nodes>> =>
  rail('start', [hung(0, nodes)])
export const middle = <const Nodes extends readonly AnyNode[]>(...nodes: Nodes): Layer<NamesIn<Nodes>> =>
  rail('middle', [hung(canvas.width / 2, nodes)])
export const right = <const Nodes extends readonly AnyNode[]>(...nodes: Nodes): Layer<NamesIn<Nodes>> =>
  rail('end', [hung(canvas.width, nodes)])

/** Things on the ground at `feet`. On a narrow screen they are up to a quarter smaller, and still stand on it. */
export function standing<const Nodes extends readonly AnyNode[]>(
  side: Side,
  feet: number,
  ...nodes: Nodes
): Layer<NamesIn<Nodes>> {
  const { from, to } = reach(nodes)
  const half = Math.max(canvas.width / 2 - from, to - canvas.width / 2)
  const start = { start: 0, middle: canvas.width / 2 - half, end: from }[side]
  const end = { start: to, middle: canvas.width / 2 + half, end: canvas.width }[side]
  return onGround(feet, rail(side, [shrinking(end - start, feet, hung(start, nodes))]))
}

/**
 * The same in the middle of the screen, for a group with nothing beside it: a narrow screen only makes it as small as
 * it must be, to fit below the buttons in the corners.
 */
export function alone<const Nodes extends readonly AnyNode[]>(feet: number, ...nodes: Nodes): Layer<NamesIn<Nodes>> {
  const { from, to } = reach(nodes)
  const top = Math.min(...nodes.map(({ json }) => json.rect.y))
  const half = Math.max(canvas.width / 2 - from, to - canvas.width / 2)
  const group = shrinking(2 * half, feet, hung(canvas.width / 2 - half, nodes))
  group.json.minWidth = Math.min(2 * half * Math.min(1, (feet - corner) / (feet - top)), narrowest - 2 * edge)
  return onGround(feet, rail('middle', [group]))
}

/**
 * People on the ground at `feet` who have the whole screen but for `taken` on its right; 0 is the middle of that room.
 * They are as small as it makes them.
 */
export function leftOf<const Nodes extends readonly AnyNode[]>(
  taken: number,
  feet: number,
  ...nodes: Nodes
): Layer<NamesIn<Nodes>> {
  const { from, to } = reach(nodes)
  const width = 2 * Math.max(-from, to)
  const company = shrinking(width, feet, hung(-width / 2, nodes))
  company.json.minWidth = Math.min(width, narrowest - taken)
  const room = onGround(0, rail('middle', [company], canvas.width - taken)).node
  room.json.layoutSizingHorizontal = 'FILL'
  return onGround(feet, rail('start', [room, spacer(taken)]))
}

function reach(nodes: readonly AnyNode[]) {
  return {
    from: Math.min(...nodes.map(({ json: { rect } }) => rect.x)),
    to: Math.max(...nodes.map(({ json: { rect } }) => rect.x + rect.width)),
  }
}

/** A group with a fixed ratio, which is scaled as a whole, words and all. */
function shrinking(width: number, height: number, held: DrawnNode<never>): DrawnNode<never> {
  const node = row({ width, height, across: 'start' }, [held])
  node.json.targetAspectRatio = { x: width, y: height }
  return node
}

/** Puts a rail on the ground, so that everything on it stands there. */
function onGround(feet: number, layer: Layer<never>, side: 'MIN' | 'MAX' = 'MAX'): Layer<never> {
  layer.node.json.rect.y = feet
  layer.node.json.counterAxisAlignItems = side
  return layer
}

/** The room beside something that takes `taken` on the left; 0 is its middle. */
export function beside<const Nodes extends readonly AnyNode[]>(taken: number, ...nodes: Nodes): Layer<NamesIn<Nodes>> {
  return rail('start', [spacer(taken), filling(canvas.width - taken, nodes)])
}

/** The room beside something that takes `taken` on the right; 0 is its middle. */
export function before<const Nodes extends readonly AnyNode[]>(taken: number, ...nodes: Nodes): Layer<NamesIn<Nodes>> {
  return rail('start', [filling(canvas.width - taken, nodes), spacer(taken)])
}

/** A node that takes all of the screen's width but for `before` on its left and `after` on its right. */
export function between<const Names extends string>(
  { y, before, after }: { y: number; before: number; after: number },
  node: DrawnNode<Names>,
): Layer<Names> {
  return onGround(y, rail('start', [spacer(before), stretching(unnamed(node)), spacer(after)]), 'MIN')
}

function spacer(width: number): DrawnNode<never> {
  const node = frame({ width, height: 0 })
  node.json.layoutSizingHorizontal = 'FIXED'
  node.json.layoutSizingVertical = 'FIXED'
  return node
}

/** Shares the width of the screen, less `margin` at both sides, out among cells. In each, 0 is the cell's middle. */
export function spread<const Cells extends readonly (readonly AnyNode[])[]>(
  cells: Cells,
  margin = 40,
): Layer<NamesIn<Cells[number]>> {
  const width = (canvas.width - 2 * margin) / cells.length
  const layer = rail(
    'start',
    cells.map(nodes => filling(width, nodes)),
  )
  layer.node.json.paddingLeft = margin
  layer.node.json.paddingRight = margin
  return layer
}

type Part = AnyNode | readonly AnyNode[] | number
type PartsNames<Parts extends readonly Part[]> = NamesOf<Exclude<Parts[number], number>>
type NamesOf<One> = One extends readonly AnyNode[] ? NamesIn<One> : One extends AnyNode ? NamesIn<[One]> : never

/**
 * Shares out the width of the screen in the same portions as on the canvas. A part is a node that stretches, nodes in
 * the middle of an equal share of the rest, or a gap.
 */
export function portions<const Parts extends readonly Part[]>(y: number, ...parts: Parts): Layer<PartsNames<Parts>> {
  let free = canvas.width
  let cells = 0
  for (const part of parts) {
    if (typeof part === 'number') free -= part
    else if ('json' in part) free -= part.json.rect.width
    else cells++
  }
  const share = free / Math.max(1, cells)
  const nodes = parts.map(part => {
    if (typeof part === 'number') return stretching(frame({ width: part, height: 0 }))
    return 'json' in part ? stretching(unnamed(part)) : filling(share, part)
  })
  return onGround(y, rail('start', nodes), 'MIN')
}

/** Lets a node get narrower and wider with the screen. In a row it stands beside `stiff` ones. */
export function stretching<const Names extends string>({ json, ...node }: DrawnNode<Names>): DrawnNode<Names> {
  return { ...node, json: { ...json, layoutSizingHorizontal: 'FILL', layoutSizingVertical: 'FIXED', layoutGrow: 1 } }
}

/** A sheet of paper in a wooden frame, both of which stretch. Use it in `between` or `portions`. */
export function widePanel<const Names extends string, const Name extends string = never>(
  place: Size & { name?: Name },
  paper: DrawnNode<Names>,
): DrawnNode<Names | Name> {
  const look = { padding: 22, fill: 'wood', radius: 72, lip: { height: 14, color: 'brown' } } as const
  return row({ ...place, ...look }, [stretching(paper)])
}

/** Lets a node in a row keep its width, whatever the room. */
export function stiff<const Names extends string>({ json, ...node }: DrawnNode<Names>): DrawnNode<Names> {
  return {
    ...node,
    json: { ...json, layoutSizingHorizontal: 'FIXED', layoutSizingVertical: 'FIXED', minWidth: json.rect.width },
  }
}

/** Places that the code fills from one side of the screen to the other, and which are as wide as it is. */
export function wide<const Nodes extends readonly AnyNode[]>(...nodes: Nodes): Layer<NamesIn<Nodes>> {
  const node = unnamed(frame({ width: canvas.width, height: 0 }, nodes))
  node.json.layoutSizingHorizontal = 'FILL'
  node.json.layoutSizingVertical = 'FIXED'
  return { node }
}

/** A row as wide as the screen and without a height, so that it covers no other layer. */
function rail(along: Side, held: readonly DrawnNode<never>[], width: number = canvas.width): Layer<never> {
  return { node: row({ width, height: 0, along, across: 'start' }, held) }
}

function filling(width: number, nodes: readonly AnyNode[]): DrawnNode<never> {
  const { node } = rail('middle', [hung(0, nodes)], width)
  node.json.layoutSizingHorizontal = 'FILL'
  return node
}

/** A point on a rail, which is at `x` on the canvas; the nodes around it move with it. */
function hung(x: number, nodes: readonly AnyNode[]): DrawnNode<never> {
  const moved = nodes.map(node => {
    const { rect } = node.json
    return { ...node, json: { ...node.json, rect: { ...rect, x: rect.x - x } } }
  })
  return unnamed(frame({ width: 0, height: 0 }, moved))
}
