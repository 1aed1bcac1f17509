import { chatApp } from '@/platform/chatApp'
import { debugLog } from '@/platform/log'

/** Pictures a point: sharp on other phones, and still small enough to send. */
const scale = 1.6

/** A view as a picture. */
export async function captureImagePng(view: HTMLElement): Promise<Blob> {
  const { domToBlob } = await import('modern-screenshot')
  const picture = await domToBlob(view, { scale, type: 'image/png' })
  debugLog(`lengthInBytes ::: ${picture.size / 1024} KB`)
  return picture
}

/** Sends a picture of a view to friends in the chat app. */
export async function captureWidgetAsPng(view: HTMLElement, to: 'chat' | 'moments'): Promise<boolean> {
  return chatApp.sharePicture(await captureImagePng(view), to)
}
