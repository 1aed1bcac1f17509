import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'

export interface Radar {
  axes: readonly string[]
  /** The values from 0 to 1, one for each axis. */
  values: readonly number[]
  /** The colours of the area from the middle outwards; without any, it has a pale shade of the line's colour. */
  areaColours: readonly string[]
  lineColour: string
  lineWidth?: number
}

/** A radar chart of skills, with a corner for each, the first straight up. */
export class RadarChartPainter implements Painter {
  readonly bleed = 4

  constructor(private readonly radar: Radar) {}

  paint(context: CanvasRenderingContext2D, size: Size): void {
    const { areaColours, lineColour, lineWidth = 2 } = this.radar
    const x = size.width / 2
    const y = size.height / 2
    const radius = Math.min(x, y)
    const corners = radarCorners(this.radar).map(corner => ({ x: x + radius * corner.x, y: y + radius * corner.y }))
    const web = new Path2D()
    for (const corner of corners) web.lineTo(corner.x, corner.y)
    web.closePath()

    if (areaColours.length > 0) {
      const shade = context.createRadialGradient(x, y, 0, x, y, radius)
      for (const [index, colour] of areaColours.entries())
        shade.addColorStop(index / Math.max(1, areaColours.length - 1), colour)
      context.fillStyle = shade
      context.fill(web)
    } else {
      context.globalAlpha = 0.3
      context.fillStyle = lineColour
      context.fill(web)
      context.globalAlpha = 1
    }
    context.fillStyle = lineColour
    for (const corner of corners) {
      context.beginPath()
      context.arc(corner.x, corner.y, 4, 0, 2 * Math.PI)
      context.fill()
    }
    context.strokeStyle = lineColour
    context.lineWidth = lineWidth
    context.lineJoin = 'round'
    context.stroke(web)
  }
}

/** The corners around the middle, which is 0; the edge is 1 away. */
export function radarCorners({ axes, values }: Pick<Radar, 'axes' | 'values'>): { x: number; y: number }[] {
  return axes.map((_, index) => {
    const angle = (index * 2 * Math.PI) / Math.max(1, values.length) - Math.PI / 2
    const value = Math.min(1, Math.max(0, values[index] ?? 0))
    return { x: value * Math.cos(angle), y: value * Math.sin(angle) }
  })
}
