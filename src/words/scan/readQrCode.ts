import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill'
import programAddress from 'zxing-wasm/reader/zxing_reader.wasm?url'

// By default, the reader would load its program from another server.
prepareZXingModule({ overrides: { locateFile: () => programAddress } })
const detector = new BarcodeDetector({ formats: ['qr_code'] })

/** The largest width or height of a picture that is searched: a larger one only takes longer. */
const mostPixels = 1200

/** The text of the QR code in a picture; nothing where there is none, or where it isn't a picture at all. */
export async function readQrCode(picture: HTMLVideoElement | Blob): Promise<string | undefined> {
  const bitmap = await createImageBitmap(picture).catch(() => undefined)
  if (!bitmap) return undefined
  const scale = Math.min(1, mostPixels / Math.max(bitmap.width, bitmap.height))
  const canvas = new OffscreenCanvas(Math.round(bitmap.width * scale), Math.round(bitmap.height * scale))
  const context = canvas.getContext('2d', { willReadFrequently: true })
  context?.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  bitmap.close()
  const image = context?.getImageData(0, 0, canvas.width, canvas.height)
  return image && (await detector.detect(image))[0]?.rawValue
}
