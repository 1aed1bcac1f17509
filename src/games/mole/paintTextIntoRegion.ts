/*
 * The font is awaited before anything is measured, since widths taken with a substitute font would
 * lead to the wrong size; a failed load is logged and the text drawn all the same.
 */
import type { RegionPainter } from '@/media/animation/skeleton/paintRegions'
import { logFailure } from '@/platform/errors'

const largest = 110
const smallest = 10
const step = 5
const margin = 12

const fontOf = (size: number) => `700 ${size}px ResourceHanRoundedCN, sans-serif`

/** One white word in the middle of a region, smaller until it fits. */
export function paintTextIntoRegion(text: string): RegionPainter {
  return async (context, { x, y, width, height }) => {
    await document.fonts.load(fontOf(largest), text).catch(logFailure)
    context.fillStyle = 'white'
    context.textAlign = 'center'
    context.textBaseline = 'middle'
    let size = largest
    const fits = () => {
      context.font = fontOf(size)
      return context.measureText(text).width <= width - 2 * margin
    }
    // Tries 110, 105, 100 and so on down to 10, where it stops even if the text is still too wide;
    // fillText then squeezes it into the width.
    while (!fits() && size > smallest) size -= step
    context.fillText(text, x + width / 2, y + height / 2, width)
  }
}
