import { splitInTwo } from '@/core/texts'
import { showFont } from './stageFonts'

const largest = 180
const besideIt = 160
const lineHeight = 1.15
const rim = 48

/** The show letters with their shadow, rim and outline, from back to front. */
const layers = [
  { colour: 'black', stroke: rim, sink: 20, alpha: 0.588 },
  { colour: '#EFDEC1', stroke: rim, sink: 0 },
  { colour: '#5B2B19', stroke: 16, sink: 0 },
  { colour: '#FAA61F', stroke: 0, sink: 0 },
]

/** The name of a lesson, in one line or two, as large as the stage lets it be. */
export function drawShowTitle(title: string, stageWidth: number): OffscreenCanvas {
  const canvas = new OffscreenCanvas(1, 1)
  const pen = canvas.getContext('2d')
  if (!pen) return canvas
  pen.font = `${largest}px ${showFont}`
  const widest = stageWidth - besideIt * 2
  const widthOf = (lines: string[]) => Math.max(...lines.map(line => pen.measureText(line).width))
  const halves = widthOf([title]) > widest ? splitInTwo(title) : undefined
  const lines = halves ?? [title]
  const size = largest * Math.min(1, widest / widthOf(lines))
  canvas.width = Math.ceil((widthOf(lines) * size) / largest) + rim * 2
  canvas.height = Math.ceil(lines.length * size * lineHeight) + rim * 2
  // A canvas forgets everything when its size changes.
  pen.font = `${size}px ${showFont}`
  pen.textAlign = 'center'
  pen.textBaseline = 'middle'
  pen.lineJoin = 'round'
  for (const { colour, stroke, sink, alpha } of layers) {
    pen.fillStyle = colour
    pen.strokeStyle = colour
    pen.lineWidth = stroke
    for (const [index, line] of lines.entries()) {
      const x = canvas.width / 2
      const y = rim + (index + 0.5) * size * lineHeight + sink
      if (stroke) pen.strokeText(line, x, y)
      else pen.fillText(line, x, y)
    }
    if (!alpha) continue
    // The shadow is made transparent as a whole: letters that reach over each other would be darker there.
    pen.fillStyle = `rgb(0 0 0 / ${alpha})`
    pen.globalCompositeOperation = 'destination-in'
    pen.fillRect(0, 0, canvas.width, canvas.height)
    pen.globalCompositeOperation = 'source-over'
  }
  return canvas
}
