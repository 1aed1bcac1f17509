import { reportUncaught } from '@/platform/errors'
import { everyFrame, isCalmFrame } from '@/platform/frames'
import { debugLog } from '@/platform/log'
import { doesSomethingMove } from '@/platform/moving'
import { playEventSound } from './playEventSound'
import { AnimationState, type PlayOptions } from './skeleton/AnimationState'
import { type AtlasDescription, parseAtlasText } from './skeleton/atlasDescription'
import { boundsOfAnimation } from './skeleton/boundsOfAnimation'
import { CanvasPainter, type PageImage } from './skeleton/CanvasPainter'
import { inPlaceOf } from './skeleton/inPlaceOf'
import { loadSkeleton, type SkeletonAsset } from './skeleton/loadSkeleton'
import { nothingPainted, paintRegions, type RegionPainter } from './skeleton/paintRegions'
import { Skeleton } from './skeleton/Skeleton'
import type { Attachment, Box } from './skeleton/SkeletonData'

export interface SkeletonOptions {
  /**
   * The figure's skin, or a list of skins that are worn together. Where a single skin is missing, nothing is shown;
   * missing ones of a list are left out.
   */
  skin?: string | readonly string[]
  /**
   * The animation that plays as soon as the figure is loaded; of several, one plays after the other, and the last one
   * repeats.
   */
  animation?: string | readonly string[]
  /** Whether a single `animation` repeats; true by default. */
  loop?: boolean
  /** The speed of all animations: 1 is the speed in the file. */
  timeScale?: number
  /** Whether the figure's repeated animations stop while something large moves on the screen. */
  isOrnament?: boolean
  /** Called with the name of each event in an animation. Sounds are played here, and not reported. */
  onEvent?: (name: string) => void
}

/** A place on the screen where a figure is drawn. */
export interface FigureView {
  readonly seen: boolean
  /** Called once the figure is loaded, or takes up another space than before. */
  place(): void
  draw(): void
}

/**
 * A figure or an effect on a screen: it loads and plays, whether or not a `SkeletonCharacterView` shows it yet. A
 * screen state makes it with `this.holding(new SkeletonPlayer(…))`, and the screen draws `<SkeletonCharacterView
 * player={…} />`.
 */
export class SkeletonPlayer {
  /** Resolves with true once the figure is loaded, or with false where that fails; it never rejects. */
  readonly loaded: Promise<boolean>
  private figure: { asset: SkeletonAsset; skeleton: Skeleton; state: AnimationState } | undefined
  private pages: readonly (PageImage | undefined)[] = []
  private painted = nothingPainted
  private readonly painter = new CanvasPainter()
  private readonly views = new Set<FigureView>()
  private endFrames: (() => void) | undefined
  private readonly release: () => void
  private gone = false

  constructor(
    readonly files: string,
    private readonly options: SkeletonOptions = {},
  ) {
    const { asset, release } = loadSkeleton(files)
    this.release = release
    this.loaded = asset.then(
      found => this.begin(found),
      error => {
        debugLog(`骨骼动画加载失败: ${files}, 错误: ${error}`)
        return false
      },
    )
  }

  /**
   * Plays an animation once, or over and over, as soon as the figure is there. Gives true when it has come to its end (of
   * the first round when it repeats), false when something else took its place or the figure doesn't have it.
   */
  async play(name: string, loop = false, options?: PlayOptions): Promise<boolean> {
    if (!this.figure && !(await this.loaded)) return false
    if (!this.figure) return false
    const end = this.figure.state.play(name, loop, options)
    this.changed()
    return end
  }

  /** Plays the animations one after the other; the last one repeats until something else is played. */
  async playInTurn(...names: string[]): Promise<void> {
    for (const name of names.slice(0, -1)) {
      const end = this.play(name)
      if (!(await end) && this.has(name)) return
    }
    await this.play(names.at(-1) ?? '', true)
  }

  has(animation: string): boolean {
    return this.figure?.asset.data.animations.has(animation) ?? false
  }

  /** The names of the animations, in the order of the file; none before the figure is there. */
  get animations(): string[] {
    return [...(this.figure?.asset.data.animations.keys() ?? [])]
  }

  get skins(): string[] {
    return [...(this.figure?.asset.data.skins.keys() ?? [])]
  }

  /** The name of the animation that plays on a track now. */
  playing(track = 0): string | undefined {
    return this.figure?.state.playing(track)
  }

  set timeScale(scale: number) {
    this.options.timeScale = scale
    if (this.figure) this.figure.state.timeScale = scale
    this.changed()
  }

  /** Puts on these skins, worn together; unknown ones change nothing. */
  wear(...skins: string[]): void {
    this.options.skin = skins
    this.figure?.skeleton.wear(skins)
    this.changed()
  }

  /** Puts a picture in the place of what a slot shows, as large as fits there. */
  showPicture(slot: string, picture: PageImage): void {
    this.change(slot, replaced => {
      // Pictures lie behind the pages of the atlas, each on a page of its own.
      const own = replaced.region && replaced.region.page >= (this.figure?.asset.pages.length ?? 0)
      const page = own ? (replaced.region?.page ?? 0) : this.pages.length
      this.pages = this.pages.toSpliced(page, 1, picture)
      this.painter.forgetPictures()
      return inPlaceOf(replaced, picture, page)
    })
  }

  /** Colours what a slot shows: its own colours are multiplied by red, green and blue from 0 to 1. */
  tint(slot: string, [red, green, blue]: readonly [number, number, number]): void {
    this.change(slot, shown => ({ ...shown, colour: [red, green, blue, shown.colour[3]] }))
  }

  /** Where the figure stands within its view, in its own units. */
  moveTo(x: number, y: number): void {
    if (!this.figure) return
    this.figure.skeleton.x = x
    this.figure.skeleton.y = y
    this.changed()
  }

  /** Where a bone is now, in the figure's units. */
  bonePosition(bone: string): { x: number; y: number } | undefined {
    return this.figure?.skeleton.positionOf(bone)
  }

  /** The bounds of the figure in the course of an animation, or at rest. */
  boundsOf(animation?: string): Box | undefined {
    return this.figure && boundsOfAnimation(this.figure.asset.data, animation, this.wornSkins)
  }

  /** The frame in which the figure was drawn. */
  get frame(): Box | undefined {
    return this.figure?.asset.data.frame
  }

  /**
   * How many pixels the figure's pictures have for one of its units; texts and photos that were painted in may have any
   * number.
   */
  get detail(): number {
    const { atlas, pages = [] } = this.figure?.asset ?? {}
    const isOwn = this.painted === nothingPainted && this.pages.length === pages.length
    return isOwn ? Math.max(...(atlas?.pages.map(({ scale }) => scale) ?? [])) : Number.POSITIVE_INFINITY
  }

  /** Paints texts and pictures into regions of this figure; others made from the same files keep theirs. */
  async paintRegions(painters: Readonly<Record<string, RegionPainter>>): Promise<void> {
    if (!(await this.loaded) || !this.figure) return
    this.painted = await paintRegions(this.figure.asset, painters)
    this.changed()
  }

  /** The figure at rest in another skin, as large as fits into a square: for choosing among skins. */
  thumbnail(skin: string, size = 200): OffscreenCanvas | undefined {
    if (!this.figure) return undefined
    const skeleton = new Skeleton(this.figure.asset.data)
    skeleton.wear([skin])
    const box = skeleton.bounds()
    const canvas = new OffscreenCanvas(size, size)
    const context = canvas.getContext('2d')
    if (!box || !context) return undefined
    const scale = size / Math.max(box.width, box.height)
    const x = size / 2 - (box.x + box.width / 2) * scale
    const y = size / 2 - (box.y + box.height / 2) * scale
    new CanvasPainter().paint(context, skeleton, this.pages, scale, x, y)
    return canvas
  }

  /** Sizes and places of everything in the atlas, as its file tells them. */
  get atlasDescription(): AtlasDescription | undefined {
    return this.figure && parseAtlasText(this.figure.asset.atlasText)
  }

  show(view: FigureView): () => void {
    this.views.add(view)
    if (this.figure) view.place()
    this.changed()
    return () => {
      this.views.delete(view)
    }
  }

  /** Called when the view has come into sight, or the figure has changed while nothing was playing. */
  changed(): void {
    if (this.gone || !this.figure) return
    this.endFrames ??= everyFrame(this.step)
  }

  paint(context: CanvasRenderingContext2D, scale: number, x: number, y: number): void {
    if (this.figure) this.painter.paint(context, this.figure.skeleton, this.pages, scale, x, y, this.painted)
  }

  /** Moves the figure on by milliseconds; views leave it to the shared frame loop. */
  advance(elapsed: number): void {
    this.figure?.state.advance(elapsed / 1000)
    this.figure?.state.pose()
  }

  dispose(): void {
    if (this.gone) return
    this.gone = true
    this.endFrames?.()
    this.figure?.state.end()
    this.release()
  }

  private change(name: string, make: (shown: Attachment) => Attachment | null | undefined): void {
    const { skeleton } = this.figure ?? {}
    const slot = skeleton?.data.slots.findIndex(each => each.name === name) ?? -1
    if (!skeleton || slot < 0) return
    const shown = skeleton.attachmentOf(slot) ?? skeleton.firstChoiceOf(slot)
    if (shown) skeleton.give(slot, make(shown))
    this.changed()
  }

  private get wornSkins(): readonly string[] {
    const { skin = [] } = this.options
    return typeof skin === 'string' ? [skin] : skin
  }

  private begin(asset: SkeletonAsset): boolean {
    const { skin, animation, loop = true, timeScale = 1 } = this.options
    if (this.gone) return false
    const missing = this.wornSkins.find(name => !asset.data.skins.has(name))
    if (missing && typeof skin === 'string') {
      debugLog(`找不到皮肤: ${missing}`)
      return false
    }
    if (missing) debugLog(`[SpineContainer] 找不到皮肤: ${missing}，跳过setSkin`)
    const skeleton = new Skeleton(asset.data)
    skeleton.wear(this.wornSkins)
    const state = new AnimationState(skeleton)
    state.timeScale = timeScale
    state.onEvent = event => {
      if (!playEventSound(event.name)) this.options.onEvent?.(event.name)
    }
    this.figure = { asset, skeleton, state }
    this.pages = asset.pages
    if (typeof animation === 'string') void this.play(animation, loop)
    else if (animation) this.playInTurn(...animation).catch(reportUncaught)
    for (const view of this.views) view.place()
    this.changed()
    return true
  }

  /** The milliseconds since the figure was drawn last; `skipped` counts the frames. */
  private left = 0
  private skipped = 0

  /**
   * Moves the figure on by one frame. A figure that is out of sight only moves while a caller waits for the end of its
   * animation.
   */
  private readonly step = (elapsed: number): void => {
    const { state } = this.figure ?? {}
    const isAwaited = state?.awaited ?? false
    const rests = doesSomethingMove() && this.options.isOrnament && !isAwaited
    if (rests || this.skipsFrame(isAwaited)) {
      this.skipped++
      this.left = rests ? 0 : this.left + elapsed
      return
    }
    this.advance(elapsed + this.left)
    this.left = 0
    this.skipped = 0
    let seen = false
    for (const view of this.views) {
      if (!view.seen) continue
      view.draw()
      seen = true
    }
    const goesOn = seen ? state?.resting === false : state?.awaited
    if (goesOn) return
    this.endFrames?.()
    this.endFrames = undefined
  }

  private skipsFrame(isAwaited: boolean): boolean {
    // While something large moves, twenty frames a second are enough for a figure.
    if (doesSomethingMove()) return this.skipped < 2
    return !isAwaited && !isCalmFrame()
  }
}
