import { ResourceCache } from '@/core/resources/ResourceCache'

/** Any picture as PNG, which every other app accepts. */
export async function loadPng(path: string): Promise<Blob | undefined> {
  const image = await ResourceCache.instance.loadImage(path)
  if (!image) return undefined
  const canvas = new OffscreenCanvas(image.width, image.height)
  canvas.getContext('2d')?.drawImage(image, 0, 0)
  image.close()
  return canvas.convertToBlob({ type: 'image/png' })
}
