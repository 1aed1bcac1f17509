import { Children, type ReactNode } from 'react'
import { cssColour, withAlpha } from '../model/colours'
import type { LayoutEffect, LayoutNode, LayoutPaint } from '../model/LayoutNode'
import { isVisibleInnerShadow, layerBlur } from './decoration'
import { gradientFromPaint, vectorGradientRadius } from './gradients'
import { nodeTap } from './nodeTap'
import { placement, sized } from './placement'
import { styleClass } from './styleClass'

interface Outline {
  /** SVG path data of all that the node fills and strokes. */
  data: string
  rule: 'evenodd' | 'nonzero'
}

/** A drawing of the design tool. */
export function buildVector(node: LayoutNode): ReactNode {
  const geometry = [...node.fillGeometry, ...node.strokeGeometry]
  const outline: Outline = {
    data: geometry.map(({ path }) => path).join(' '),
    rule: geometry.at(-1)?.windingRule === 'EVENODD' ? 'evenodd' : 'nonzero',
  }
  const tap = nodeTap(node)
  const css = `${placement(node)}${sized(node)}overflow:${node.clipsContent ? 'clip' : 'visible'};${layerBlur(node)}`
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: a decoration, or a button with a label of its own
    <svg aria-hidden={!tap} {...tap} data-node={node.name} className={`${styleClass(css)} ${tap?.className ?? ''}`}>
      {outline.data &&
        Children.toArray([
          ...[node.fills, node.strokes].flatMap(upToPicture).map(paint => painted(node, paint, outline)),
          ...node.effects.filter(isVisibleInnerShadow).map(shadow => innerShadow(node, shadow, outline)),
        ])}
    </svg>
  )
}

/** A picture covers what would follow; nobody gives pictures to these drawings. */
function upToPicture(paints: readonly LayoutPaint[]): LayoutPaint[] {
  const shown = paints.filter(paint => paint.visible)
  const picture = shown.findIndex(paint => paint.type === 'IMAGE')
  return picture < 0 ? shown : shown.slice(0, picture)
}

function painted({ width, height }: LayoutNode, paint: LayoutPaint, { data, rule }: Outline): ReactNode {
  const gradient = gradientFromPaint(paint, width, height, vectorGradientRadius)
  if (!gradient) return <path d={data} fillRule={rule} fill={cssColour(withAlpha(paint.color, paint.opacity))} />
  return (
    <foreignObject width={width} height={height} style={{ clipPath: `path(${rule},"${data}")` }}>
      <div style={{ height: '100%', background: gradient }} />
    </foreignObject>
  )
}

/** What lies around the outline throws its shadow into it. */
function innerShadow({ width, height }: LayoutNode, shadow: LayoutEffect, { data, rule }: Outline): ReactNode {
  const { radius, spread, offset, color } = shadow
  const far = radius + Math.abs(spread) + 100
  const around = `M${-far} ${-far}H${width + far}V${height + far}H${-far}Z`
  const shrunk = `scale(${Math.max(0, 1 - (2 * spread) / width)},${Math.max(0, 1 - (2 * spread) / height)})`
  return (
    <g style={{ clipPath: `path(${rule},"${data}")` }}>
      <path
        d={`${around} ${data}`}
        fillRule="evenodd"
        fill={cssColour(color)}
        style={{
          filter: `blur(${radius / 2}px)`,
          transformOrigin: `${width / 2}px ${height / 2}px`,
          transform: `translate(${offset.x}px,${offset.y}px) ${spread ? shrunk : ''}`,
        }}
      />
    </g>
  )
}
