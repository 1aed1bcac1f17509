import { svgPathBbox } from 'svg-path-bbox'
import { icons } from '../art/pictureSet'
import { type AnyNode, type ColorName, colorJson, fillJson, frame, type NodeJson } from '../kit'

/** How something stands in one state. What differs between two states is animated on the way. */
interface Pose {
  /** Where the middle of the part is. */
  x: number
  y: number
  width: number
  height: number
  scale?: number
  /** The angle in degrees, clockwise. */
  turn?: number
  opacity?: number
}

/** A named part that moves; what is in it moves along. */
export function part(
  name: string,
  { x, y, width, height, scale = 1, turn = 0, opacity }: Pose,
  inner: AnyNode[],
): AnyNode {
  const whole = frame({ x: x - width / 2, y: y - height / 2, width, height, opacity }, inner)
  const cos = Math.cos((turn * Math.PI) / 180) * scale
  const sin = Math.sin((turn * Math.PI) / 180) * scale
  whole.json.name = name
  whole.json.relativeTransform = [
    [cos, -sin, x - (cos * width) / 2 + (sin * height) / 2],
    [sin, cos, y - (sin * width) / 2 - (cos * height) / 2],
  ].map(row => row.map(value => Number(value.toFixed(4))))
  return whole
}

/** A shape of its own, as path data. */
export function shape(path: string, fill: ColorName): AnyNode {
  return { pictures: [], json: { ...vector(path), ...fillJson(fill) } }
}

/** A drawing of the picture set that stays sharp at every size, its middle at x, y. */
export function drawing(name: string, x: number, y: number, size: number): AnyNode {
  const body = icons[name]?.body ?? ''
  const shapes = [...body.matchAll(/<path fill="(#\w+)" d="([^"]+)"/g)].map(([, fill = '', path = '']): AnyNode => {
    const full = fill.length === 4 ? fill.replace(/\w/g, '$&$&') : fill
    return {
      pictures: [],
      json: { ...vector(path), fills: [{ type: 'SOLID', color: colorJson(full as `#${string}`) }] },
    }
  })
  const whole = frame({ x: x - size / 2, y: y - size / 2, width: 32, height: 32 }, shapes)
  whole.json.relativeTransform = [
    [size / 32, 0, x - size / 2],
    [0, size / 32, y - size / 2],
  ]
  return whole
}

function vector(path: string): NodeJson {
  const [left, top, right, bottom] = svgPathBbox(path)
  return {
    type: 'VECTOR',
    // The path is in the coordinates of its surroundings.
    rect: { x: 0, y: 0, width: right - Math.min(0, left), height: bottom - Math.min(0, top) },
    fillGeometry: [{ path, windingRule: 'NONZERO' }],
  }
}

/** A place for a picture that the code sets. */
export function pictureFrame(
  name: string,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
): AnyNode {
  const rect = { x, y, width, height }
  const fills = [{ type: 'IMAGE', scaleMode: 'FILL' }]
  return { pictures: [], json: { type: 'RECTANGLE', name, rect, cornerRadius: radius, fills } }
}

/** Another component as a part of this one. */
export function nested(component: string, x: number, y: number, width: number, height: number): AnyNode {
  const name = component.replaceAll('-', '_')
  return { pictures: [], json: { type: 'INSTANCE', name, fileName: component, rect: { x, y, width, height } } }
}

interface Transition<State extends string> {
  from: State
  to: State
  on: 'ON_CLICK' | 'MOUSE_DOWN' | 'MOUSE_UP' | 'AFTER_TIMEOUT'
  after?: number
  lasts: number
  easing?:
    | 'LINEAR'
    | 'EASE_IN'
    | 'EASE_OUT'
    | 'EASE_IN_OUT'
    | 'EASE_IN_BACK'
    | 'EASE_OUT_BACK'
    | 'GENTLE'
    | 'BOUNCY'
    | 'SLOW'
}

/** A component file: its states in order, and the ways between them. */
export function animatedComponent<State extends string>(
  { width, height }: { width: number; height: number },
  states: Record<State, AnyNode[]>,
  transitions: Transition<State>[] = [],
): object {
  const trees = Object.entries<AnyNode[]>(states).map(([state, nodes]) => ({
    type: 'COMPONENT',
    name: `State=${state}`,
    rect: { x: 0, y: 0, width, height },
    children: nodes.map(node => node.json),
  }))
  const treeOf = (state: State): NodeJson => trees[Object.keys(states).indexOf(state)]!
  return {
    version: '1',
    variantOptions: Object.keys(states),
    states: Object.fromEntries(trees.entries()),
    transitions: transitions.map(({ from, to, on, after = 0, lasts, easing = 'EASE_OUT' }) => ({
      from,
      to,
      trigger: on,
      delayMs: after,
      durationMs: lasts,
      easing,
      changes: changesBetween(treeOf(from), treeOf(to)),
    })),
  }
}

/** The changes of all parts with the same name, from one state to the next. */
function changesBetween(from: NodeJson, to: NodeJson): object[] {
  const after = new Map(namedNodes(to).map(node => [node.name, node]))
  return namedNodes(from).flatMap(before => {
    const now = after.get(before.name)
    const properties = now ? differences(before, now) : []
    return properties.length ? [{ path: before.name, properties }] : []
  })
}

function namedNodes(node: NodeJson): NodeJson[] {
  return (node.children ?? []).flatMap(child => [...(child.name ? [child] : []), ...namedNodes(child)])
}

const animated: Record<string, (node: NodeJson) => unknown> = {
  transform: node => node.relativeTransform,
  opacity: node => node.opacity ?? 1,
  size: ({ type, rect }) => (type === 'RECTANGLE' || type === 'ELLIPSE' ? [rect.width, rect.height] : undefined),
  fills: ({ fills }) => (Array.isArray(fills) ? fills.map(animatedFill) : undefined),
}

function differences(before: NodeJson, now: NodeJson): object[] {
  return Object.entries(animated).flatMap(([name, read]) => {
    const from = read(before)
    const to = read(now)
    return JSON.stringify(from) === JSON.stringify(to) ? [] : [{ name, from, to }]
  })
}

/** Animated colours are written as "#AARRGGBB". */
function animatedFill({
  type,
  color,
}: {
  type: string
  color?: { r: number; g: number; b: number; a: number }
}): object {
  if (!color) return { type }
  const part = (value: number) =>
    Math.round(value * 255)
      .toString(16)
      .padStart(2, '0')
  return { type, color: `#${part(color.a)}${part(color.r)}${part(color.g)}${part(color.b)}` }
}
