import { ResourceCache } from '@/core/resources/ResourceCache'
import { childFolder } from '@/core/user/childFolder'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { paintMarkedPhoto } from '@/ui/pictures/regionMarks'
import type { CheckedPaper } from './WordLwView'

/** The width of a kept photo, in which a child's hand can be read. */
const mostWide = 1200

/** Keeps the paper with its ticks, in the place of the last one. Gives its path, or nothing where that doesn't work. */
export async function keepPaper({ photo, found: regions }: CheckedPaper): Promise<string | undefined> {
  try {
    const mark = await ResourceCache.instance.loadImage('assets/x/images/right.png')
    const scale = Math.min(1, mostWide / photo.width)
    const canvas = new OffscreenCanvas(Math.round(photo.width * scale), Math.round(photo.height * scale))
    const pen = canvas.getContext('2d')
    if (!pen) return undefined
    paintMarkedPhoto(pen, { photo, mark, regions }, canvas)
    const path = childFolder('processed_image_lw.png')
    await files.write(path, await canvas.convertToBlob())
    debugLog(`Image saved to: ${path}`)
    return path
  } catch (error) {
    debugLog(`Error saving image: ${error}`)
    return undefined
  }
}
