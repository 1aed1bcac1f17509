import { assetUrl, isOnDevice, ResourceCache } from '@/core/resources/ResourceCache'
import { debugLog } from '@/platform/log'
import { decodePicture, newestAddress } from './decodePicture'

/** A picture that is shown as soon as it is loaded. */
export interface CachedImageProvider {
  /** The picture as CSS can show it; unknown until `load` has ended, unless the picture comes with the app. */
  url?: string
  load(): Promise<string | undefined>
}

/** Every picture is fetched, and blurred, once; all screens then share it. */
class ImageCache {
  private readonly providers = new Map<string, CachedImageProvider>()

  /** The picture of a path. `instead` is shown where a blurred picture can't be made. */
  imageProviderFor(path: string, blur = 0, instead?: string): CachedImageProvider {
    const key = blur > 0 ? `${path}-blur-${blur.toFixed(1)}` : path
    const known = this.providers.get(key)
    if (known) return known
    const provider = blur > 0 ? loading(path, bytes => blurred(bytes, blur), instead) : plain(path)
    this.providers.set(key, provider)
    return provider
  }
}

export const LayoutImageCache = new ImageCache()

function plain(path: string): CachedImageProvider {
  if (isFetched(path)) return loading(path, async bytes => new Blob([bytes]))
  const url = assetUrl(path)
  return {
    get url() {
      return newestAddress(url)
    },
    load: async () => newestAddress(url),
  }
}

/** True for pictures of servers and lessons, which are cached on the device. */
export function isFetched(path: string): boolean {
  return path.startsWith('http') || path.startsWith('courses/') || isOnDevice(path)
}

function loading(
  path: string,
  draw: (bytes: Uint8Array<ArrayBuffer>) => Promise<Blob>,
  instead?: string,
): CachedImageProvider {
  const provider: CachedImageProvider = { load }
  let pending: Promise<string | undefined> | undefined
  function load() {
    pending ??= read().catch(error => {
      debugLog(`无法从缓存获取图片: ${path} ${error}`)
      pending = undefined
      return undefined
    })
    return pending
  }
  async function read(): Promise<string> {
    const cache = ResourceCache.instance
    const bytes = (await cache.readBytes(path)) ?? (instead && (await cache.readBytes(instead)))
    if (bytes) {
      const url = URL.createObjectURL(await draw(bytes))
      await decodePicture(url)
      provider.url = url
      return url
    }
    if (!path.startsWith('http')) throw new Error('')
    // A server may let a page show its pictures without letting it read them.
    provider.url = path
    return path
  }
  return provider
}

/** The height of a blurred picture: at a quarter of the screen's height, it is drawn in a sixteenth of the time. */
const blurredHeight = 320
const shrink = 4

/** The blurred picture, drawn once, so that no frame has to blur it again. */
async function blurred(bytes: Uint8Array<ArrayBuffer>, sigma: number): Promise<Blob> {
  const image = await createImageBitmap(new Blob([bytes]), { resizeHeight: blurredHeight, resizeQuality: 'medium' })
  const canvas = new OffscreenCanvas(image.width, image.height)
  const pen = canvas.getContext('2d')
  if (!pen) throw new Error('no canvas')
  pen.filter = `blur(${sigma / shrink}px)`
  // The edges are drawn once more around the picture: otherwise the blur would let the background through.
  const rim = 3 * sigma
  pen.drawImage(image, -rim, -rim, image.width + 2 * rim, image.height + 2 * rim)
  pen.drawImage(image, 0, 0)
  image.close()
  return canvas.convertToBlob()
}
