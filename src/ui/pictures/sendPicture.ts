import { chatApp } from '@/platform/chatApp'

const part = 0.8
const quality = 0.75

/** Sends a picture to friends in the chat app, small enough for a slow line. */
export async function sendPicture(picture: Blob, to: 'chat' | 'moments'): Promise<boolean> {
  const image = await createImageBitmap(picture)
  const smaller = (length: number) => Math.max(1, Math.floor(length * part))
  const width = smaller(image.width)
  const height = smaller(image.height)
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')?.drawImage(image, 0, 0, width, height)
  image.close()
  return chatApp.sharePicture(await canvas.convertToBlob({ type: 'image/webp', quality }), to)
}
