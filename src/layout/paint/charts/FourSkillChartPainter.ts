/*
 * Draws four scores as a diamond in its box, with axes, ticks and dots. PaintedBox hands paint the
 * size of the box; corners turns four scores into points, once with 5 throughout for the grey
 * background and once with the real scores. The calls run from the lowest layer to the highest, so
 * the axes cover the score area and the dots cover the axes.
 */
import type { Painter } from '../PaintedBox'
import type { Size } from '../PaintedCanvas'
import { chartColours } from './chartColours'

/** From 0 to 5 each. */
export interface FourSkills {
  up: number
  left: number
  down: number
  right: number
}

/** Listening, speaking, reading and writing as the four corners of a diamond. */
export class FourSkillChartPainter implements Painter {
  /**
   * A score of 5 puts the middle of its dot on the edge of the box, so the dot's radius of 10
   * needs this much room.
   */
  readonly bleed = 10

  constructor(private readonly scores: FourSkills) {}

  paint(context: CanvasRenderingContext2D, { width, height }: Size): void {
    const { up, left, down, right } = this.scores
    const x = width / 2
    const y = height / 2
    // In a box 200 high, a score of 3 upwards lies 3 * 200 / 10 = 60 above the middle, and 5
    // reaches the edge.
    const corners = (north: number, west: number, south: number, east: number): [number, number][] => [
      [x, y - (north * height) / 10],
      [x - (west * width) / 10, y],
      [x, y + (south * height) / 10],
      [x + (east * width) / 10, y],
    ]
    const fill = (points: [number, number][], colour: string) => {
      context.fillStyle = colour
      context.beginPath()
      // The first lineTo on an empty path only sets its start, and fill closes the outline by
      // itself.
      for (const point of points) context.lineTo(...point)
      context.fill()
    }
    const line = (fromX: number, fromY: number, toX: number, toY: number, lineWidth: number) => {
      context.lineWidth = lineWidth
      context.beginPath()
      context.moveTo(fromX, fromY)
      context.lineTo(toX, toY)
      context.stroke()
    }
    fill(corners(5, 5, 5, 5), 'rgb(0 0 0 / 0.2)')
    const scores = corners(up, left, down, right)
    fill(scores, chartColours.green)

    context.strokeStyle = chartColours.brown
    line(x, 0, x, height, 3)
    line(0, y, width, y, 3)
    for (let tick = 0; tick <= 10; tick++) {
      line(x, (tick * height) / 10, x + 10, (tick * height) / 10, 2)
      line((tick * width) / 10, y, (tick * width) / 10, y - 10, 2)
    }
    context.fillStyle = chartColours.brown
    for (const [dotX, dotY] of scores) {
      context.beginPath()
      context.arc(dotX, dotY, 10, 0, 2 * Math.PI)
      context.fill()
    }
  }
}
