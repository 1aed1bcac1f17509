import { type Renderer, type TextureSource, WebGLRenderer } from 'pixi.js'
import { nextFrame } from '@/platform/frames'
import type { PageImage } from '../skeleton/CanvasPainter'

const pixelsAtOnce = 150_000

/**
 * Uploads a picture to the graphics chip before it is drawn, strip by strip, one in each frame: as a whole it would
 * delay the frame in which it is first seen.
 */
export async function uploadPicture(renderer: Renderer, source: TextureSource, picture: PageImage): Promise<void> {
  if (!(renderer instanceof WebGLRenderer)) return
  const { gl, texture } = renderer
  const whole = source.uploadMethodId
  // Without an upload method, the chip only makes room for the picture.
  source.uploadMethodId = ''
  texture.initSource(source)
  source.uploadMethodId = whole
  const { width, height } = picture
  const rows = Math.ceil(pixelsAtOnce / width)
  for (let top = 0; top < height; top += rows) {
    const strip = await createImageBitmap(picture, 0, top, width, Math.min(rows, height - top))
    await nextFrame()
    // The source and the renderer may be gone by now.
    if (source.destroyed || !renderer.gl) return strip.close()
    texture.bindSource(source)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, gl.RGBA, gl.UNSIGNED_BYTE, strip)
    strip.close()
  }
}
