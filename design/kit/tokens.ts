import { canvasHeight, colors, type TextStyleName } from '../art'

export { type TextStyleName, textStyles } from '../art'

export const canvas = { width: 2208, height: canvasHeight }
/** The canvas on a 4:3 tablet and on a 20:9 phone. */
export const narrowest = 1656
export const widest = 2760

/** The colours that have a name in the app's own table; a colour theme can exchange them there. */
export const tokens = {
  orange: '按钮色',
  brown: '11辅助色',
  text: 'text/brown',
  label: 'qswz&qipao',
  paper: 'card/brown',
  cream: '10辅助色',
  tan: '9辅助色',
  caramel: '6辅助色',
  amber: '3辅助色',
  yellow: '4辅助色',
  red: '1辅助色',
  green: '7辅助色',
  sprout: '8辅助色',
  lime: '13辅助色',
} as const satisfies Partial<Record<keyof typeof colors, string>>

/** The colour over a page while a dialog or something else is on top. */
const masks = {
  mask: { token: '蒙板黑色50%', opacity: 0.5 },
  darkMask: { token: '蒙版黑色60%', opacity: 0.7 },
} as const

export type ColorName = keyof typeof colors | keyof typeof masks | `#${string}`

const isMask = (name: ColorName): name is keyof typeof masks => name in masks
const isToken = (name: ColorName): name is keyof typeof tokens => name in tokens
const isNamed = (name: ColorName): name is keyof typeof colors => name in colors

export function colorJson(name: ColorName, opacity = 1): { r: number; g: number; b: number; a: number } {
  if (isMask(name)) return { r: 0, g: 0, b: 0, a: masks[name].opacity }
  const hex = Number.parseInt((isNamed(name) ? colors[name] : name).slice(1), 16)
  const part = (shift: number) => Number((((hex >> shift) & 255) / 255).toFixed(4))
  return { r: part(16), g: part(8), b: part(0), a: opacity }
}

/**
 * A fill as the design tool writes it: the colour, and the name that it has in the app's table. A text also has the name
 * of its style.
 */
export function fillJson(name: ColorName, text?: TextStyleName): Record<string, unknown> {
  const color = colorJson(name)
  const opacity = color.a === 1 ? undefined : color.a
  const fills = [{ type: 'SOLID', color, opacity }]
  const fill = tokenOf(name)
  return fill || text ? { fills, styles: { fill, text } } : { fills }
}

function tokenOf(name: ColorName): string | undefined {
  if (isMask(name)) return masks[name].token
  return isToken(name) ? tokens[name] : undefined
}
