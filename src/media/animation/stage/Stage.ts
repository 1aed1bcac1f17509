// Imported here since the library would load this part only when the stage opens, which would stay empty until then.
import 'pixi.js/browser'
import { Application, type Container } from 'pixi.js'
import { logFailure } from '@/platform/errors'
import { everyFrame } from '@/platform/frames'
import type { PageImage } from '../skeleton/CanvasPainter'
import { sourceOf } from './FigureMesh'
import type { StageClock } from './StageClock'
import { uploadPicture } from './uploadPicture'

/** The most canvas pixels for one of the page's: more can't be seen. */
const finest = 2
const wantedResolution = () => Math.min(devicePixelRatio, finest)
/** How often a paused stage is drawn: it may be paused for long, and a picture may still arrive. */
const pausedMs = 250

/** A stage that fills an element. Nothing runs while it is out of sight. */
export class Stage {
  private endFrames: (() => void) | undefined
  /** The milliseconds since a paused stage was drawn. */
  private stoodStill = Number.POSITIVE_INFINITY
  private readonly sentPages = new WeakSet<PageImage>()
  private readonly sight = new IntersectionObserver(([entry]) => {
    this.endFrames?.()
    this.endFrames = entry?.isIntersecting ? everyFrame(this.frame) : undefined
  })

  /** `update` gets the seconds of each frame. */
  static async open(
    element: HTMLElement,
    update: (seconds: number) => void,
    clock?: Pick<StageClock, 'paused'>,
  ): Promise<Stage> {
    // The element has no size as long as parts of its page are on their way.
    if (!element.clientHeight) await untilSized(element)
    const application = new Application()
    await application.init({
      resizeTo: element,
      resolution: wantedResolution(),
      autoDensity: true,
      autoStart: false,
      backgroundAlpha: 0,
    })
    return new Stage(element, application, update, clock)
  }

  private constructor(
    element: HTMLElement,
    private readonly application: Application,
    private readonly update: (seconds: number) => void,
    private readonly clock?: Pick<StageClock, 'paused'>,
  ) {
    element.append(application.canvas)
    this.sight.observe(element)
  }

  get scene(): Container {
    return this.application.stage
  }

  get width(): number {
    return this.application.screen.width
  }

  get height(): number {
    return this.application.screen.height
  }

  /** Uploads pictures to the graphics chip before the figures are seen for the first time. */
  async send(pages: readonly PageImage[]): Promise<void> {
    for (const page of pages) {
      if (this.sentPages.has(page)) continue
      this.sentPages.add(page)
      await uploadPicture(this.application.renderer, sourceOf(page), page).catch(logFailure)
    }
  }

  dispose(): void {
    this.sight.disconnect()
    this.endFrames?.()
    this.application.destroy({ removeView: true }, { children: true })
  }

  private readonly frame = (elapsed: number): void => {
    const { renderer } = this.application
    // The resolution changes when the page, or all that the device shows, is enlarged.
    if (renderer.resolution !== wantedResolution()) renderer.resolution = wantedResolution()
    this.update(elapsed / 1000)
    if (this.clock?.paused) {
      this.stoodStill += elapsed
      if (this.stoodStill < pausedMs) return
      this.stoodStill = 0
    } else {
      this.stoodStill = Number.POSITIVE_INFINITY
    }
    this.application.render()
  }
}

function untilSized(element: HTMLElement): Promise<void> {
  return new Promise(resolve => {
    const observer = new ResizeObserver(() => {
      if (!element.clientHeight) return
      observer.disconnect()
      resolve()
    })
    observer.observe(element)
  })
}
