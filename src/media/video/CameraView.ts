import { makeAutoObservable, observableRef } from 'mobx'
import { closeCamera, openCamera } from '@/platform/camera'
import { isInFront, watchForeground } from '@/platform/foreground'

/**
 * The camera's picture, from `open` on. The camera is closed while the app is out of sight: nobody may be filmed then,
 * and another app may need it.
 */
export class CameraView {
  readonly element = document.createElement('video')
  /** True where there is no camera, the parent doesn't allow it, or another app uses it. */
  missing = false
  private stream?: MediaStream
  private isWanted = false
  private unwatch = () => {}

  constructor() {
    makeAutoObservable<this, 'unwatch'>(this, { element: observableRef, unwatch: false }, { autoBind: true })
    this.element.autoplay = true
    this.element.muted = true
    this.element.playsInline = true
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
