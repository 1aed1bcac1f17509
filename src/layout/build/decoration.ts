import { debugLog } from '@/platform/log'
import { cssColour, withAlpha } from '../model/colours'
import { designColorByName } from '../model/designColours'
import type { LayoutEffect, LayoutNode, LayoutPaint } from '../model/LayoutNode'
import { gradientFromPaint } from './gradients'

const isVisibleSolidFill = (paint: LayoutPaint) => paint.visible && paint.type === 'SOLID'
const isVisibleGradientFill = (paint: LayoutPaint) => paint.visible && paint.type.startsWith('GRADIENT_')
export const isVisibleDropShadow = (effect: LayoutEffect) => effect.visible && effect.type === 'DROP_SHADOW'
export const isVisibleInnerShadow = (effect: LayoutEffect) => effect.visible && effect.type === 'INNER_SHADOW'

export function fillStyleName(node: LayoutNode): string | undefined {
  if (node.fillName !== undefined) return node.fillName
  return typeof node.styles?.fill === 'string' ? node.styles.fill : undefined
}

/** Fill, corners, border and shadows of a node's box, as CSS; empty where it has none of them. */
export function buildDecoration(node: LayoutNode): string {
  const styleName = fillStyleName(node)
  if (styleName === '蒙版黑色60%') return 'background:rgba(0,0,0,.7);'
  const background = buildBackground(node, styleName)
  const radius = cssRadius(node)
  const shadows = [...borderShadows(node), ...node.effects.filter(isVisibleDropShadow).map(dropShadow)]
  return (
    (background ? `background:${background};` : '') +
    (radius ? `border-radius:${radius};` : '') +
    (shadows.length ? `box-shadow:${shadows.join()};` : '')
  )
}

function buildBackground(node: LayoutNode, styleName: string | undefined): string | undefined {
  const gradient = node.fills.find(isVisibleGradientFill)
  if (gradient) {
    try {
      const css = gradientFromPaint(gradient, node.width, node.height)
      if (css) return css
    } catch (error) {
      debugLog(`Build gradient error: ${error}`)
    }
  }
  if (styleName?.startsWith('bgcolor/')) return undefined
  const solid = node.fills.find(isVisibleSolidFill)
  const colour = designColorByName(styleName) ?? (solid && withAlpha(solid.color, solid.opacity)) ?? node.fillColor
  return colour && colour.alpha > 0 ? cssColour(colour) : undefined
}

export function cssRadius({ cornerRadius, cornerRadii }: LayoutNode): string | undefined {
  if (cornerRadius !== undefined) return cornerRadius ? `${cornerRadius}px` : undefined
  return cornerRadii?.some(Boolean) ? cornerRadii.map(radius => `${radius}px`).join(' ') : undefined
}

/** A border as shadows without blur: they follow the corners and take no room. */
function borderShadows({ strokes, strokeWeight, strokeAlign }: LayoutNode): string[] {
  const stroke = strokes.find(paint => paint.visible)
  if (!stroke || strokeWeight <= 0) return []
  const colour = cssColour(stroke.color)
  // All of a border that is aligned inside (-1), half of one on the edge (0), nothing of one outside (1).
  const inside = (strokeWeight * (1 - strokeAlign)) / 2
  const outside = strokeWeight - inside
  const shadows: string[] = []
  if (inside > 0) shadows.push(`inset 0 0 0 ${inside}px ${colour}`)
  if (outside > 0) shadows.push(`0 0 0 ${outside}px ${colour}`)
  return shadows
}

function boxShadowFromEffect({ offset, radius, spread, color }: LayoutEffect): string {
  return `${offset.x}px ${offset.y}px ${radius}px ${spread}px ${cssColour(color)}`
}

/** True for the darker underside of something that can be tapped, which a press pushes in. */
export const isUnderside = ({ visible, type, offset, radius, spread }: LayoutEffect) =>
  visible && type === 'DROP_SHADOW' && !offset.x && offset.y === 14 && !radius && !spread

function dropShadow(effect: LayoutEffect): string {
  const { offset, color } = effect
  return isUnderside(effect)
    ? `0 calc(${offset.y}px - var(--pushed, 0px)) 0 ${cssColour(color)}`
    : boxShadowFromEffect(effect)
}

/** The inner shadows of a node, which are drawn on a layer above its content, as they fall on that, too. */
export function innerShadows({ effects }: LayoutNode): string | undefined {
  const shadows = effects.filter(isVisibleInnerShadow)
  return shadows.length
    ? `box-shadow:${shadows.map(shadow => `inset ${boxShadowFromEffect(shadow)}`).join()};`
    : undefined
}

/** The blurs of a node: several add up, each on the result of the one before. */
export function layerBlur({ effects }: LayoutNode): string {
  const blurs = effects.filter(effect => effect.visible && effect.type === 'LAYER_BLUR')
  return blurs.length ? `filter:${blurs.map(({ radius }) => `blur(${radius}px)`).join(' ')};` : ''
}
