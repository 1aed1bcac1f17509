import { makeAutoObservable, observableRef } from 'mobx'
import { closeCamera, openCamera } from '@/platform/camera'
import { isInFront, watchForeground } from '@/platform/foreground'

/**
 * What the camera sees, from `open` on. It closes while the app is out of sight: nobody may be seen then, and another
 * app may want the camera.
 */
export class CameraView {
  readonly element = document.createElement('video')
  /** True where there is no camera, the parent allows none, or another app has it. */
  missing = false
  private stream?: MediaStream = undefined
  private isWanted = false
  private unwatch = () => {}

  constructor() {
    makeAutoObservable<this, 'unwatch'>(this, { element: observableRef, unwatch: false }, { autoBind: true })
    Object.assign(this.element, { autoplay: true, muted: true, playsInline: true })
  }

  async open(): Promise<void> {
    this.close()
    this.isWanted = true
    this.unwatch = watchForeground(inFront => (inFront ? this.open() : this.stop()))
    this.missing = false
    try {
      const stream = await openCamera()
      if (!this.isWanted || this.stream || !isInFront()) return closeCamera(stream)
      for (const track of stream.getTracks()) track.onended = this.lose
      this.show(stream)
    } catch {
      this.lose()
    }
  }

  close(): void {
    this.isWanted = false
    this.unwatch()
    this.stop()
  }

  dispose(): void {
    this.close()
  }

  private lose(): void {
    this.stop()
    this.missing = true
  }

  private stop(): void {
    closeCamera(this.stream)
    this.show(undefined)
  }

  private show(stream: MediaStream | undefined): void {
    this.stream = stream
    this.element.srcObject = stream ?? null
  }
}
