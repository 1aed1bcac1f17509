import { debugLog } from '@/platform/log'
import { embeddedFonts } from './embeddedFonts'
import { sendPicture } from './sendPicture'

/** The most pixels for each design pixel: sharp on other phones, and still small enough to send. */
const finest = 1.25
const widest = 1080

/** A view as a PNG picture. */
export async function captureImagePng(view: HTMLElement): Promise<Blob> {
  const [{ domToBlob }, cssText] = await Promise.all([import('modern-screenshot'), embeddedFonts(view)])
  // The view's own size, however large the display shows it.
  const { offsetWidth: width, offsetHeight: height } = view
  const scale = Math.min(finest, widest / width)
  const picture = await domToBlob(view, { scale, width, height, type: 'image/png', font: { cssText } })
  debugLog(`lengthInBytes ::: ${picture.size / 1024} KB`)
  return picture
}

/** Sends a picture of a view to friends in the chat app. */
export async function captureWidgetAsPng(view: HTMLElement, to: 'chat' | 'moments'): Promise<boolean> {
  return sendPicture(await captureImagePng(view), to)
}
