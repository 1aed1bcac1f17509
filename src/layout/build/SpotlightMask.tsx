import { cssColour } from '../model/colours'
import { designColor } from '../model/designColours'
import type { Point } from './provided'

export interface SpotlightTarget {
  topLeft?: Point
  bottomRight?: Point
}

const cornerRadius = 20

/** The window that a guide leaves clear: a little larger than its target. */
export function highlightRect({ topLeft, bottomRight }: SpotlightTarget) {
  if (!topLeft || !bottomRight) return undefined
  const width = (bottomRight.x - topLeft.x) * 1.1
  const height = (bottomRight.y - topLeft.y) * 1.1
  return {
    x: (topLeft.x + bottomRight.x - width) / 2,
    y: (topLeft.y + bottomRight.y - height) / 2,
    width,
    height,
  }
}

/** Darkens everything but the target. */
export function SpotlightMask(target: SpotlightTarget) {
  const clear = highlightRect(target)
  const colour = designColor('蒙版黑色60%')
  const color = colour && cssColour(colour)
  if (!clear) return <div className="spotlight-mask" style={{ background: color }} />
  const { x, y, width, height } = clear
  return (
    <div className="spotlight-mask">
      <div
        style={{
          position: 'absolute',
          left: x,
          top: y,
          width,
          height,
          borderRadius: cornerRadius,
          boxShadow: `0 0 0 100vmax ${color}`,
        }}
      />
    </div>
  )
}
