import type { ReactNode } from 'react'
import { cssColour, withAlpha } from '../model/colours'
import type { LayoutNode } from '../model/LayoutNode'
import { layerBlur } from './decoration'
import { placement } from './placement'

export function buildVector(node: LayoutNode, tap: Record<string, unknown> | undefined): ReactNode {
  const geometry = [...node.fillGeometry, ...node.strokeGeometry]
  const path = geometry.map(entry => entry.path).join(' ')
  const rule = geometry.at(-1)?.windingRule === 'EVENODD' ? 'evenodd' : undefined
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: a decoration, or a button with a label of its own
    <svg
      aria-hidden={!tap}
      {...tap}
      data-node={node.name}
      style={{ ...placement(node), overflow: node.clipsContent ? 'hidden' : 'visible', filter: layerBlur(node) }}
      width={node.width}
      height={node.height}
    >
      {[...node.fills, ...node.strokes].map(
        (paint, index) =>
          paint.visible && (
            // biome-ignore lint/suspicious/noArrayIndexKey: the paints of a node never change places
            <path key={index} d={path} fillRule={rule} fill={cssColour(withAlpha(paint.color, paint.opacity))} />
          ),
      )}
    </svg>
  )
}
