import { lastingPicture } from '@/platform/lastingPicture'
import { debugLog } from '@/platform/log'

/** Soft shapes need few pixels: an eighth of the picture costs next to nothing to blur, and nobody can tell. */
const shrink = 8

/** Gives a smaller copy of the picture, out of focus and a little darker. Where it `standsAlone`, its edges are soft, too. */
export async function blurredCopyOf(picture: ImageBitmap, standsAlone = false): Promise<ImageBitmap | undefined> {
  try {
    const width = Math.ceil(picture.width / shrink)
    const height = Math.ceil(picture.height / shrink)
    const canvas = new OffscreenCanvas(width, height)
    const context = canvas.getContext('2d', lastingPicture)
    if (!context) return undefined
    context.imageSmoothingQuality = 'high'
    // Under a place lies the sharp picture: a blurred edge alone would let the page shine through.
    if (!standsAlone) context.drawImage(picture, 0, 0, width, height)
    context.filter = 'blur(1px)'
    context.drawImage(picture, 0, 0, width, height)
    context.filter = 'none'
    // Only the picture itself becomes darker, and not what is transparent.
    context.globalCompositeOperation = 'source-atop'
    context.fillStyle = 'rgb(36 20 12 / 0.2)'
    context.fillRect(0, 0, width, height)
    return canvas.transferToImageBitmap()
  } catch (error) {
    debugLog(`创建模糊背景失败: ${error}`)
    return undefined
  }
}
