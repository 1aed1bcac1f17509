import { ensureQrCameraPermission } from '@/core/permissions'
import { ScreenState } from '@/core/screens/ScreenState'
import { CameraView } from '@/media/video/CameraView'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { permissions } from '@/platform/permissions'
import { pickImageFromGallery } from '@/platform/pickImageFromGallery'
import { readQrCode } from './readQrCode'

const lookEveryMs = 200

/**
 * The page that reads a QR code, by camera or from a photo. It closes with the code's text, which is empty where a
 * photo has no code.
 */
export class QrScanPage extends ScreenState {
  readonly camera = this.holding(new CameraView())
  private isLooking = false

  override async start(): Promise<void> {
    this.every(lookEveryMs, this.look)
    const isAllowed = await this.own(ensureQrCameraPermission())
    if (isAllowed) return this.camera.open()
    this.camera.missing = true
    this.listening(watchForeground(this.lookAgain))
  }

  /** Tries the camera again when the parent comes back from the system's settings, where it may have been allowed. */
  private async lookAgain(inFront: boolean): Promise<void> {
    if (!inFront || !this.camera.missing) return
    if ((await this.own(permissions.status('camera'))) === 'granted') await this.camera.open()
  }

  async scanQrFromAlbum(): Promise<void> {
    this.camera.close()
    const photo = await this.own(pickImageFromGallery())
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
