import type { Life } from '../../src/layout/model/enumerations'
import { type Box, round, type Svg, textWidth } from '../art'
import { type Backdrop, backdrops } from './pictures'
import { type ColorName, colorJson, fillJson, type TextStyleName, textStyles } from './tokens'

/** A node as it stands in a layout file. */
export interface NodeJson {
  rect: Box
  children?: NodeJson[]
  [key: string]: unknown
}

/** A picture that the build draws to a file under `public/assets`. */
export interface Picture {
  path: string
  width: number
  height: number
  svg: Svg
  /** The quality of a WebP file, 1 to 100. */
  quality?: number
  /** True where the figures may breathe and blink. A picture that the code exchanges has to stay a single one. */
  mayLive?: boolean
}

/** What the code can set in a node besides a tap, a colour or a view of its own: "title: text". */
export type Kind = 'text' | 'picture' | 'progress'
export type Filled<Name extends string, By extends Kind> = `${Name}: ${By}`

export interface AnyNode {
  json: NodeJson
  pictures: readonly Picture[]
}

/** A part of a screen. `Names` are the names of all nodes in it, each with its kind: the code can bind no others. */
export interface DrawnNode<Names extends string> extends AnyNode {
  /** This only exists as a type. */
  names?: Names
}

type NamesOf<One> = One extends DrawnNode<infer Names> ? Names : never
export type NamesIn<Nodes extends readonly AnyNode[]> = NamesOf<Nodes[number]>

export type Side = 'start' | 'middle' | 'end'

interface Shadow {
  x?: number
  y: number
  blur?: number
  spread?: number
  color: ColorName
  opacity?: number
}

export interface Look {
  fill?: ColorName
  /** A picture behind everything in the box, cut to cover it. */
  background?: keyof typeof backdrops | Backdrop
  radius?: number
  border?: { width: number; color: ColorName }
  /** The darker underside of something that can be tapped. */
  lip?: { height: number; color: ColorName }
  shadow?: Shadow
  opacity?: number
  clip?: boolean
}

interface Placed {
  x?: number
  y?: number
}

export interface Sized extends Placed {
  width: number
  height: number
}

interface Named<Name extends string> {
  name?: Name
  /** Hidden until the code shows the node. */
  hidden?: boolean
}

/** Children stand where they are put, in the coordinates of the frame; `hold` says to which side they keep their distance. */
export function frame<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  { name, hold = 'start', ...options }: Named<Name> & Sized & Look & { hold?: Side },
  children?: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  const held = node('FRAME', name, options, children)
  if (hold === 'middle') held.json.constraints = { horizontal: 'CENTER', vertical: 'TOP' }
  if (hold === 'end') held.json.constraints = { horizontal: 'RIGHT', vertical: 'TOP' }
  return held
}

interface Line extends Placed {
  /** The size; without a width, a row is as wide as its children, and without a height, a column as high. */
  width?: number
  height?: number
  gap?: number
  padding?: number | [vertical: number, horizontal: number]
  /** Where the children are along the line. */
  along?: Side | 'apart'
  /** Where the children are across the line. */
  across?: Side
}

/** A row of children, side by side. A hidden one leaves no gap. */
export function row<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  options: Named<Name> & Line & Look,
  children: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  return line('HORIZONTAL', options, children)
}

/** A column of children, one below the other. A hidden one leaves no gap. */
export function column<const Name extends string = never, const Inner extends readonly AnyNode[] = []>(
  options: Named<Name> & Line & Look,
  children: Inner,
): DrawnNode<Name | NamesIn<Inner>> {
  return line('VERTICAL', options, children)
}

const alignments = { start: 'MIN', middle: 'CENTER', end: 'MAX', apart: 'SPACE_BETWEEN' }

function line(
  layoutMode: 'HORIZONTAL' | 'VERTICAL',
  {
    name,
    width,
    height,
    gap = 0,
    padding = 0,
    along = 'start',
    across = 'middle',
    ...look
  }: Named<string> & Line & Look,
  children: readonly AnyNode[],
): DrawnNode<never> {
  const [vertical, horizontal] = typeof padding === 'number' ? [padding, padding] : padding
  const shown = children.filter(child => child.json.visible !== false)
  const widths = shown.map(child => child.json.rect.width)
  const heights = shown.map(child => child.json.rect.height)
  const sum = (lengths: number[]) =>
    lengths.reduce((all, length) => all + length, gap * Math.max(0, lengths.length - 1))
  const flat = layoutMode === 'HORIZONTAL'
  const size = {
    width: width ?? 2 * horizontal + (flat ? sum(widths) : Math.max(0, ...widths)),
    height: height ?? 2 * vertical + (flat ? Math.max(0, ...heights) : sum(heights)),
  }
  const made = node('FRAME', name, { ...look, ...size }, children, {
    layoutMode,
    layoutSizingHorizontal: width === undefined ? 'HUG' : 'FIXED',
    layoutSizingVertical: height === undefined ? 'HUG' : 'FIXED',
    primaryAxisAlignItems: alignments[along],
    counterAxisAlignItems: alignments[across],
  })
  if (gap) made.json.itemSpacing = gap
  if (horizontal) {
    made.json.paddingLeft = horizontal
    made.json.paddingRight = horizontal
  }
  if (vertical) {
    made.json.paddingTop = vertical
    made.json.paddingBottom = vertical
  }
  return made
}

/** A plain surface. */
export function box<const Name extends string = never>({
  name,
  ...options
}: Named<Name> & Sized & Look): DrawnNode<Name> {
  return node('RECTANGLE', name, options)
}

/** A bar that shows progress: the code sets which part of the frame around it is filled. */
export function bar<const Name extends string>(
  options: { name: Name } & Sized & Look,
): DrawnNode<Filled<Name, 'progress'>> {
  return unnamed(box(options))
}

export function circle<const Name extends string = never>({
  name,
  x,
  y,
  r,
  ...look
}: Named<Name> & { x: number; y: number; r: number } & Look): DrawnNode<Name> {
  return node('ELLIPSE', name, { ...look, x: x - r, y: y - r, width: 2 * r, height: 2 * r })
}

interface TextLook extends Placed {
  hidden?: boolean
  style: TextStyleName
  color?: ColorName
  /** The start, the middle or the end of the line, as `align` says. */
  x?: number
  /** The middle of the text's height. */
  y?: number
  align?: Side
  lines?: number
  /** Enlarges the few big words of a screen. */
  scale?: number
  /** The hard shadow below letters on wood and on buttons. */
  shadow?: ColorName
  /** True where the shadow runs all around the letters, as they are pale on their ground. */
  edged?: boolean
  /** A thick rim around letters that stand on a picture. */
  rim?: ColorName
  /** In a row: takes only as much width as the text needs. */
  hug?: boolean
  /** In a column: the height follows the text, and `lines` is only the most. */
  grows?: boolean
  /** The show font, for English names of scenes and levels. */
  family?: 'Lilita One'
}

interface FixedWords {
  name?: undefined
  width?: number
}

interface ChangingWords<Name extends string> {
  name?: Name
  /** The width for the longest text that the code may set. What is much longer ends with "…". */
  width: number
}

type TextOptions<Name extends string> = TextLook & (FixedWords | ChangingWords<Name>)

/** A text. It stays live text, so that it can be read aloud, translated or changed. */
export function text<const Name extends string = never>(
  characters: string,
  options: TextOptions<Name>,
): DrawnNode<Filled<Name, 'text'>> {
  const { name, hidden, style, color = 'text', x = 0, y, align = 'start', lines = 1, scale = 1, hug = false } = options
  const { shadow } = options
  const { size, weight, line } = textStyles[style]
  const fontSize = size * scale
  const height = Math.ceil(fontSize * line * lines)
  const width = options.width ?? Math.ceil(textWidth(characters, style, scale) * 1.06 + 8)
  const left = { start: x, middle: x - width / 2, end: x - width }[align]
  const own = scale !== 1 || options.family
  const json: NodeJson = {
    type: 'TEXT',
    name,
    rect: rect({ x: left, y: y === undefined ? 0 : y - height / 2, width, height }),
    characters,
    ...fillJson(color, own ? undefined : style),
    style: {
      fontFamily: options.family ?? 'ResourceHanRoundedCN',
      fontSize: round(fontSize),
      fontWeight: weight,
      lineHeightPx: round(fontSize * line),
      textAlignHorizontal: { start: 'LEFT', middle: 'CENTER', end: 'RIGHT' }[align],
      textAlignVertical: 'CENTER',
    },
    layoutSizingHorizontal: hug ? 'HUG' : 'FIXED',
    layoutSizingVertical: options.grows ? 'HUG' : 'FIXED',
  }
  if (hidden) json.visible = false
  if (shadow) {
    const below = Math.max(2, fontSize / 24)
    const sides: Pick<Shadow, 'x' | 'y'>[] = [{ y: below }]
    if (options.edged) sides.push({ y: -below }, { x: below, y: 0 }, { x: -below, y: 0 })
    json.effects = sides.map(side => shadowJson({ ...side, color: shadow }))
  }
  if (options.rim) {
    json.strokes = [{ type: 'SOLID', color: colorJson(options.rim) }]
    // The engine draws the rim three times as thick as the stroke.
    json.strokeWeight = round((fontSize * 0.28) / 3)
  }
  return { json, pictures: [] }
}

/** The names by which the layout engine knows pictures. */
export type PictureNodeName = `img_${string}` | `btn_${string}` | `comp_image_${string}` | `comp_btn_back${string}`

/** A picture that is drawn elsewhere: in another layout or in `pictures.ts`. */
export function image<const Name extends PictureNodeName>(
  name: Name,
  options: Sized & Pick<Look, 'opacity' | 'radius'> & { hidden?: boolean },
): DrawnNode<Filled<Name, 'picture'>> {
  return node('RECTANGLE', name, options)
}

/**
 * Draws a picture and shows it. The drawing has the coordinates of the frame around it, so a screen can be drawn in one
 * piece; `part` is what the picture holds of it.
 */
export function art<const Name extends PictureNodeName>(
  name: Name,
  part: Box,
  drawing: Svg,
  look: Pick<Look, 'opacity' | 'radius'> & { hidden?: boolean } = {},
): DrawnNode<Filled<Name, 'picture'>> {
  // The layout engine asks for pictures in small letters.
  const file = name.replace(/^comp_/, '').toLowerCase()
  const picture = { path: `assets/x/images/figmas/${file}.png`, ...pictureOf(part, drawing) }
  return { ...node('RECTANGLE', name, { ...look, ...part }), pictures: [picture] }
}

/** A picture that belongs to a shared piece, and that the code never changes. */
export function drawn(name: PictureNodeName, part: Box, drawing: Svg): DrawnNode<never> {
  const { json, pictures } = art(name, part, drawing)
  return { json, pictures: pictures.map(picture => ({ ...picture, mayLive: true })) }
}

/** The node without its names, for a caller who names it. */
export function unnamed({ json, pictures }: AnyNode): DrawnNode<never> {
  return { json, pictures }
}

/** Lets a node move by itself while the child doesn't move anything. */
export function living<const Names extends string>(life: Life, { json, ...node }: DrawnNode<Names>): DrawnNode<Names> {
  return { ...node, json: { ...json, life } }
}

/** The part of a drawing that a picture shows. */
export function pictureOf({ x, y, width, height }: Box, drawing: Svg): Omit<Picture, 'path'> {
  return { width, height, svg: x || y ? `<g transform="translate(${round(-x)} ${round(-y)})">${drawing}</g>` : drawing }
}

function node(
  type: 'FRAME' | 'RECTANGLE' | 'ELLIPSE',
  name: string | undefined,
  { x = 0, y = 0, width, height, hidden, ...look }: Sized & Look & { hidden?: boolean },
  children: readonly AnyNode[] = [],
  more: Record<string, unknown> = {},
): DrawnNode<never> {
  const json: NodeJson = { type, name, rect: rect({ x, y, width, height }), ...lookJson(look), ...more }
  const pictures = children.flatMap(child => child.pictures)
  const behind = typeof look.background === 'string' ? backdrops[look.background] : look.background
  if (behind) {
    // "bg1" is shown as it is, "bg" out of focus.
    json.styles = { fill: behind.fill ?? `bg1/${behind.name}` }
    pictures.unshift(behind.picture)
  }
  if (hidden) json.visible = false
  if (children.length) json.children = children.map(child => child.json)
  return { json, pictures }
}

function lookJson({ fill, radius, border, lip, shadow, opacity, clip }: Look): Record<string, unknown> {
  const json = fill ? fillJson(fill) : {}
  if (radius) json.cornerRadius = radius
  if (border) {
    json.strokes = [{ type: 'SOLID', color: colorJson(border.color) }]
    json.strokeWeight = border.width
    json.strokeAlign = 'INSIDE'
  }
  const effects = []
  if (lip) effects.push(shadowJson({ y: lip.height, color: lip.color }))
  if (shadow) effects.push(shadowJson(shadow))
  if (effects.length) json.effects = effects
  if (opacity !== undefined) json.opacity = opacity
  if (clip) json.clipsContent = true
  return json
}

function shadowJson({ x = 0, y, blur, spread, color, opacity = 1 }: Shadow): Record<string, unknown> {
  return {
    type: 'DROP_SHADOW',
    color: colorJson(color, opacity),
    offset: { x: round(x), y: round(y) },
    radius: blur,
    spread,
  }
}

function rect({ x, y, width, height }: Box): Box {
  return { x: round(x), y: round(y), width: round(width), height: round(height) }
}
