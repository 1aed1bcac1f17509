import { ensureQrCameraPermission } from '@/core/permissions'
import { ScreenState } from '@/core/screens/ScreenState'
import { CameraView } from '@/media/video/CameraView'
import { debugLog } from '@/platform/log'
import { pickPhoto } from '@/platform/pickPhoto'
import { readQrCode } from '@/ui/qr/readQrCode'

const lookEveryMs = 200

/** Reads a code, by camera or from a picture. The page closes with its text, which is empty where a picture has none. */
export class QrScanPage extends ScreenState {
  readonly camera = this.holding(new CameraView())
  private isLooking = false

  override async start(): Promise<void> {
    this.every(lookEveryMs, this.look)
    const isAllowed = await this.own(ensureQrCameraPermission())
    if (isAllowed) await this.camera.open()
    else this.camera.missing = true
  }

  async scanQrFromAlbum(): Promise<void> {
    this.camera.close()
    const photo = await this.own(pickPhoto())
    if (photo) this.closePage((await this.read(photo)) ?? '')
    else await this.camera.open()
  }

  private async look(): Promise<void> {
    const { element } = this.camera
    if (this.isLooking || !element.srcObject || element.readyState < HTMLMediaElement.HAVE_CURRENT_DATA) return
    this.isLooking = true
    const text = await this.read(element)
    this.isLooking = false
    if (text) this.closePage(text)
  }

  private async read(picture: HTMLVideoElement | Blob): Promise<string | undefined> {
    try {
      return await this.own(readQrCode(picture))
    } catch (error) {
      debugLog(`scan: ${error}`)
      return undefined
    }
  }
}
