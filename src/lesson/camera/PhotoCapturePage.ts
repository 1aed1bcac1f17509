/*
 * Opens the camera, takes one photo at a time, stores it in the child's folder and keeps an object
 * URL to show it by. Leaving closes the page with the path it is given, or with none.
 */
import { notices } from '@/core/notices'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { childFolder } from '@/core/user/childFolder'
import { CameraView } from '@/media/video/CameraView'
import { takePicture } from '@/platform/camera'
import { clock } from '@/platform/clock'
import { files } from '@/platform/files'
import { debugLog } from '@/platform/log'
import { holdUpright } from '@/ui/upright/holdUpright'

/** The child photographs what it has written. The page closes with the photo's path, or with nothing. */
export class PhotoCapturePage extends ScreenState {
  readonly camera = this.holding(new CameraView())
  photo?: { path: string; address: string }
  private busy = false

  override start(): void {
    holdUpright(this)
    // An object URL holds its picture in memory until it is revoked, so the last one goes with the
    // page.
    this.atRelease('players', () => this.retake())
    void this.camera.open()
  }

  async takeAndStorePhoto(): Promise<void> {
    if (this.busy) return
    this.busy = true
    try {
      const picture = await takePicture(this.camera.element)
      const folder = childFolder('photos')
      // Earlier photos go only once the new picture has been taken; a failed capture leaves them.
      for (const name of await files.namesIn(folder)) await files.remove(`${folder}/${name}`)
      const path = `${folder}/${clock.now()}.jpg`
      await files.write(path, picture)
      // After release nobody would revoke a new URL.
      if (!this.released) this.photo = { path, address: URL.createObjectURL(picture) }
    } catch (error) {
      debugLog(`拍照错误: ${error}`)
      notices.toast('图片无法解码!')
    }
    this.busy = false
  }

  retake(): void {
    if (this.photo) URL.revokeObjectURL(this.photo.address)
    this.photo = undefined
  }

  leavePhotoPage(path?: string): void {
    popCurrentPage(path)
  }
}
