import { fileExtensionOf } from '@/core/resources/ResourceCache'
import { everyFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'
import { readFile } from '../readFile'

export interface AnimatedImageOptions {
  /** How often the picture plays; undefined for ever. */
  loops?: number | undefined
  /** The number of the only frame to show, from 1. */
  frame?: number | undefined
  /** Whether the picture shows its first frame and waits for `play`. */
  paused?: boolean | undefined
  onFinished?: (() => void) | undefined
}

const frameMs = Math.round(1000 / 24)

/** Plays an animated picture frame by frame, so that it can be counted, stopped and started again. */
export class AnimatedImagePlayer {
  /** Called with each frame; set by the view, which draws it. */
  onFrame: ((frame: ImageBitmap) => void) | undefined
  playing = false
  private decoder: ImageDecoder | undefined
  private frameCount = 0
  private decoded = 0
  private index = 0
  private loopsLeft: number | undefined
  private waited = 0
  private decoding = false
  private endFrames: (() => void) | undefined
  /** The number of starts: frames that were decoded for an earlier one are dropped. */
  private run = 0

  constructor(
    readonly path: string,
    private readonly options: AnimatedImageOptions = {},
  ) {
    void this.start(options.loops, !options.paused && options.frame === undefined)
  }

  play(): void {
    if (this.playing || !this.frameCount) return
    this.playing = true
    this.index = 0
    this.waited = frameMs
    this.endFrames = everyFrame(elapsed => {
      this.waited += elapsed
      // The player waits for a frame that isn't decoded yet, so that none is left out.
      if (this.waited < frameMs || this.decoding) return
      this.waited = Math.min(this.waited - frameMs, frameMs)
      this.step()
    })
  }

  /** Plays from the beginning; the file is read again. */
  replay(loops = this.options.loops): Promise<void> {
    return this.start(loops, true)
  }

  replayOnce(): Promise<void> {
    return this.start(1, true)
  }

  /** Goes back to the first frame, and stays there. */
  stop(): Promise<void> {
    return this.start(this.options.loops, false)
  }

  dispose(): void {
    this.run++
    this.rest()
    this.decoder?.close()
    this.decoder = undefined
    this.onFrame = undefined
  }

  private async start(loops: number | undefined, playing: boolean): Promise<void> {
    const run = ++this.run
    this.rest()
    try {
      const bytes = await readFile(this.path)
      if (run === this.run) await this.open(bytes)
      if (run !== this.run) return
      this.loopsLeft = loops
      this.decoded = (this.options.frame ?? 1) - 1
      if (!playing || this.frameCount === 1) await this.showNext()
      if (run !== this.run || !playing) return
      if (this.frameCount === 1) this.options.onFinished?.()
      else this.play()
    } catch (error) {
      debugLog(`${this.path}: ${error}`)
      // A picture that can't be shown counts as finished, so that nobody waits for its end.
      if (run === this.run && playing) this.options.onFinished?.()
    }
  }

  /**
   * Opens the picture. Where the browser can't take it apart, or the page isn't safe enough for that, a single frame is
   * shown.
   */
  private async open(bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    this.decoder?.close()
    this.decoder = undefined
    this.frameCount = 1
    if (!('ImageDecoder' in globalThis)) {
      this.show(await createImageBitmap(new Blob([bytes])))
      return
    }
    const decoder = new ImageDecoder({ data: bytes, type: `image/${fileExtensionOf(this.path)}` })
    this.decoder = decoder
    // Even for a file that is whole, the decoder may still have to count the frames.
    await Promise.all([decoder.completed, decoder.tracks.ready])
    this.frameCount = decoder.tracks.selectedTrack?.frameCount ?? 1
  }

  private step(): void {
    if (this.index === this.frameCount - 1) {
      if (this.loopsLeft !== undefined && --this.loopsLeft <= 0) {
        this.rest()
        this.options.onFinished?.()
        return
      }
      this.index = 0
    }
    this.index++
    this.showNext().catch(error => debugLog(`${this.path}: ${error}`))
  }

  private async showNext(): Promise<void> {
    const { decoder, run } = this
    if (!decoder) return
    this.decoding = true
    try {
      const { image } = await decoder.decode({ frameIndex: this.decoded++ % this.frameCount })
      // An `ImageBitmap`, since older browsers draw the decoder's own frames black where they are transparent.
      const picture = await createImageBitmap(image)
      image.close()
      if (run === this.run) this.show(picture)
      else picture.close()
    } finally {
      this.decoding = false
    }
  }

  private show(picture: ImageBitmap): void {
    this.onFrame?.(picture)
    picture.close()
  }

  private rest(): void {
    this.playing = false
    this.endFrames?.()
    this.endFrames = undefined
  }
}
