import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { childFolder } from '@/core/user/childFolder'
import { closeCamera, openCamera, takePicture } from '@/platform/camera'
import { clock } from '@/platform/clock'
import { display } from '@/platform/display'
import { files } from '@/platform/files'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'

/** The child photographs what it has written. The page closes with the photo's path, or with nothing. */
export class PhotoCapture extends ScreenState {
  /** What the camera sees. */
  view?: MediaStream = undefined
  /** There is no camera, the parent allows none, or another app has it. */
  missing = false
  photo?: { path: string; shown: string } = undefined
  private busy = false

  override start(): void {
    display.preferPortrait().catch(() => {})
    this.atRelease('switches', () => display.preferLandscape().catch(() => {}))
    this.atRelease('players', () => this.close())
    this.atRelease('players', () => this.retake())
    // Out of sight nobody may be seen, and another app may want the camera.
    this.listening(watchForeground(inFront => (inFront ? this.open() : this.close())))
    void this.open()
  }

  async open(): Promise<void> {
    this.close()
    this.missing = false
    try {
      const stream = await openCamera()
      if (this.released || this.view || document.visibilityState === 'hidden') return closeCamera(stream)
      for (const track of stream.getTracks()) track.onended = () => this.lose()
      this.view = stream
    } catch {
      this.lose()
    }
  }

  async takeAndStorePhoto(preview: HTMLVideoElement): Promise<void> {
    if (this.busy) return
    this.busy = true
    try {
      const picture = await takePicture(preview)
      const folder = childFolder('photos')
      for (const name of await files.namesIn(folder)) await files.remove(`${folder}/${name}`)
      const path = `${folder}/${clock.now()}.jpg`
      await files.write(path, picture)
      if (!this.released) this.photo = { path, shown: URL.createObjectURL(picture) }
    } catch (error) {
      debugLog(`拍照错误: ${error}`)
    }
    this.busy = false
  }

  retake(): void {
    if (this.photo) URL.revokeObjectURL(this.photo.shown)
    this.photo = undefined
  }

  leavePhotoPage(path?: string): void {
    popCurrentPage(path)
  }

  private lose(): void {
    this.close()
    this.missing = true
  }

  private close(): void {
    closeCamera(this.view)
    this.view = undefined
  }
}
