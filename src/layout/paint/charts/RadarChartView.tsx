/*
 * Shows a radar chart on layered paper, with the name of each axis as an HTML text around it. The
 * view lays out the names and passes a RadarOnPaper to PaintedBox, which draws the paper, lets
 * RadarChartPainter draw the area and the line, and puts larger dots on top. Names, paper and
 * values all take their directions from radarCorners, which keeps them in line with each other.
 */
import { useMemo } from 'react'
import { textStyleForToken } from '../../model/designTextStyles'
import { PaintedBox, type Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'
import { type Radar, RadarChartPainter, radarCorners } from './RadarChartPainter'

/** The room around the chart for the names of the skills. */
const margin = 96

interface RadarChartProps extends Pick<Radar, 'axes' | 'areaColours' | 'lineColour'> {
  size: number
  /** The values from 0 to 1, one for each axis. An unknown one is nothing, which isn't 0. */
  values: readonly (number | undefined)[]
}

/** A square of paper with a radar chart, which has the names of the skills at its corners. */
export function RadarChartView({ size, axes, values, areaColours, lineColour }: RadarChartProps) {
  const rim = radarCorners({ axes, values: axes.map(() => 1) })
  // The painted box is inset by the margin, so this equals the radius that the painter works out
  // from its own size: 400 / 2 - 96 = 104.
  const radius = Math.max(0, size / 2 - margin)
  // PaintedBox repaints for each new painter object. Arrays that are created anew on every render
  // defeat this memo and repaint every time.
  const painter = useMemo(
    () => new RadarOnPaper({ axes, areaColours, lineColour, lineWidth: 12 }, values),
    [axes, values, areaColours, lineColour],
  )
  return (
    <div style={{ position: 'relative', width: size, height: size }}>
      <div style={{ position: 'absolute', inset: margin }}>
        <PaintedBox painter={painter} />
      </div>
      {axes.map((name, index) => {
        // The names lie on a circle 50 outside the rim. A name on the far right (x = 1) is moved
        // by -15% of its width, one on the far left by -85%, and one straight above is centred.
        const { x = 0, y = 0 } = rim[index] ?? {}
        return (
          <span
            key={name}
            style={{
              ...textStyleForToken('小号文字_粗', 'text/brown'),
              position: 'absolute',
              left: size / 2 + x * (radius + 50),
              top: size / 2 + y * (radius + 50),
              // The names grow away from the chart.
              translate: `${-50 + 35 * x}% -50%`,
              whiteSpace: 'nowrap',
              opacity: values.length && values[index] === undefined ? 0.4 : 1,
            }}
          >
            {name}
          </span>
        )
      })}
    </div>
  )
}

class RadarOnPaper implements Painter {
  /**
   * The largest dot has a radius of 17 and may sit on the rim.
   */
  readonly bleed = 18
  private readonly radar: Radar

  constructor(
    look: Omit<Radar, 'values'>,
    private readonly values: readonly (number | undefined)[],
  ) {
    // An unknown value must keep its place in the list: radarCorners divides the full turn by the
    // number of values, so a shorter list would turn the corners away from their axes.
    this.radar = { ...look, values: values.map(value => value ?? 0) }
  }

  paint(context: CanvasRenderingContext2D, size: Size): void {
    const { axes, values, lineColour } = this.radar
    const x = size.width / 2
    const y = size.height / 2
    const radius = Math.min(x, y)
    context.lineJoin = 'round'
    context.lineCap = 'round'
    // From the largest to the smallest, since each web covers the middle of the one before.
    for (const [part, colour] of [
      [1, '#F0DDB8'],
      [0.75, '#FBEFD4'],
      [0.5, '#F0DDB8'],
      [0.25, '#FBEFD4'],
    ] as const) {
      const web = new Path2D()
      for (const corner of radarCorners({ axes, values: axes.map(() => part) }))
        web.lineTo(x + radius * corner.x, y + radius * corner.y)
      web.closePath()
      context.fillStyle = colour
      context.strokeStyle = colour
      context.lineWidth = 16
      context.fill(web)
      context.stroke(web)
    }
    context.strokeStyle = '#E0BD88'
    context.lineWidth = 6
    context.beginPath()
    for (const corner of radarCorners({ axes, values: axes.map(() => 1) })) {
      context.moveTo(x, y)
      context.lineTo(x + radius * corner.x, y + radius * corner.y)
    }
    context.stroke()
    // Without values only the paper and its spokes appear.
    if (values.length === 0) return
    // This painter is called directly, so its own bleed plays no part; the room comes from the
    // bleed above.
    new RadarChartPainter(this.radar).paint(context, size)
    for (const [index, corner] of radarCorners(this.radar).entries()) {
      // The area runs through the middle for an unknown value, but no large dot claims a score
      // there.
      if (this.values[index] === undefined) continue
      for (const [dot, colour] of [
        [17, '#F9F3E8'],
        [11, lineColour],
      ] as const) {
        context.fillStyle = colour
        context.beginPath()
        context.arc(x + radius * corner.x, y + radius * corner.y, dot, 0, 2 * Math.PI)
        context.fill()
      }
    }
  }
}
