import { Container, Rectangle } from 'pixi.js'
import { debugLog } from '@/platform/log'
import { playEventSound } from '../playEventSound'
import { AnimationState } from '../skeleton/AnimationState'
import type { PageImage } from '../skeleton/CanvasPainter'
import { loadSkeleton, type SkeletonAsset } from '../skeleton/loadSkeleton'
import { nothingPainted, paintRegions, type RegionPainter } from '../skeleton/paintRegions'
import { Skeleton } from '../skeleton/Skeleton'
import type { Box } from '../skeleton/SkeletonData'
import { FigureMesh, forgetPage, type Worn } from './FigureMesh'

/** Figures take a new pose thirty times a second at most, however often the stage is drawn. */
const spriteUpdateInterval = 1 / 30

export interface SpritePlace {
  /** The point of the figure that stands at its position: 0.5, 1 is the middle of its foot. */
  anchor?: { x: number; y: number }
  scale?: number | { x: number; y: number }
  position?: { x: number; y: number }
  skin?: string | undefined
}

/** A figure on a stage. The stage calls `update` for every frame that it shows. */
export class SkeletonSprite extends Container {
  /** The bounds of the figure in its first pose. They never change, whatever is played or worn later. */
  readonly box: Box
  readonly animationState: AnimationState
  private readonly skeleton: Skeleton
  private readonly mesh: FigureMesh
  private painted = nothingPainted
  private worn: readonly Worn[] = []
  private waiting = 0
  private disposed = false

  /** Loads the figure. Fails where a file is missing or broken. */
  static async create(files: string, place?: SpritePlace): Promise<SkeletonSprite> {
    const { asset, release } = loadSkeleton(files)
    return new SkeletonSprite(await asset, release, place)
  }

  private constructor(
    readonly asset: SkeletonAsset,
    private readonly release: () => void,
    { anchor = { x: 0.5, y: 0.5 }, scale = 1, position = { x: 0, y: 0 }, skin }: SpritePlace = {},
  ) {
    super()
    this.skeleton = new Skeleton(asset.data)
    this.animationState = new AnimationState(this.skeleton)
    this.animationState.onEvent = event => playEventSound(event.name)
    if (skin) this.setSkin(skin)
    this.animationState.pose()
    this.box = this.skeleton.bounds() ?? { x: Number.NaN, y: Number.NaN, width: 0, height: 0 }
    const { x, y, width, height } = this.box
    this.mesh = this.addChild(new FigureMesh(asset.data))
    this.mesh.position.set(-x || 0, -y || 0)
    this.hitArea = new Rectangle(0, 0, width, height)
    this.pivot.set(anchor.x * width, anchor.y * height)
    if (typeof scale === 'number') this.scale.set(scale)
    else this.scale.set(scale.x, scale.y)
    this.position.set(position.x, position.y)
  }

  /** Plays an animation. Done at its end, or when another one takes its place; at once where it repeats or is unknown. */
  async playAnimation(name: string, loop = false): Promise<void> {
    if (this.disposed) return
    debugLog(`playAnimation ::: ${name}`)
    if (!this.hasAnimation(name)) return
    this.animationState.timeScale = 1
    const end = this.animationState.play(name, loop)
    if (!loop) await end
  }

  hasAnimation(name: string): boolean {
    return !this.disposed && this.asset.data.animations.has(name)
  }

  /** Puts on a skin; an unknown one changes nothing. */
  setSkin(name: string): void {
    if (!this.disposed && this.asset.data.skins.has(name)) this.skeleton.wear([name])
  }

  /** Where a bone is now, in this sprite's own coordinates. */
  bonePosition(name: string): { x: number; y: number } | undefined {
    const at = this.skeleton.positionOf(name)
    return at && { x: at.x - this.box.x, y: at.y - this.box.y }
  }

  /** The pictures from which the figure is drawn now. */
  get pages(): readonly PageImage[] {
    return this.mesh.pages
  }

  /** Called by the stage with the seconds since the last frame. */
  update(seconds: number): void {
    if (this.disposed) return
    this.waiting += seconds
    // A little less than the interval, since two frames of a sixtieth may sum up to less in binary.
    if (this.waiting < spriteUpdateInterval - 1e-4) return
    const passed = this.waiting
    this.waiting = 0
    try {
      // The time also passes where a picture is missing: a caller may wait for the end of an animation.
      this.animationState.advance(passed)
      this.mesh.visible = this.asset.pages[0] !== undefined && Number.isFinite(this.box.x + this.box.y)
      if (!this.mesh.visible) return
      this.animationState.pose()
      this.mesh.fill(this.skeleton, this.asset.pages, this.painted, this.worn)
    } catch (error) {
      debugLog(`SpineComponent update error: ${error}`)
      this.mesh.visible = false
    }
  }

  /**
   * Paints into regions of this sprite; others made from the same files keep theirs. Each call starts from what was loaded, so
   * all regions that are to carry something must be named.
   */
  async repaintRegions(painters: Readonly<Record<string, RegionPainter>>): Promise<void> {
    const painted = await paintRegions(this.asset, painters)
    if (this.disposed) return
    const before = this.painted
    this.painted = painted
    this.mesh.fill(this.skeleton, this.asset.pages, painted, this.worn)
    for (const page of before.values()) forgetPage(page)
  }

  /** Sets all things that the figure has on or holds. Their pictures belong to the figure from now on. */
  wear(things: readonly Worn[]): void {
    const gone = this.worn.filter(({ picture }) => !things.some(other => other.picture === picture))
    this.worn = things
    if (this.disposed) return
    this.mesh.fill(this.skeleton, this.asset.pages, this.painted, things)
    takeOff(gone)
  }

  removeAndDispose(): void {
    this.removeFromParent()
    this.destroy()
  }

  override destroy(): void {
    if (this.disposed) return
    this.disposed = true
    this.animationState.end()
    super.destroy({ children: true })
    for (const page of this.painted.values()) forgetPage(page)
    takeOff(this.worn)
    this.release()
  }
}

function takeOff(things: readonly Worn[]): void {
  for (const { picture } of things) {
    forgetPage(picture)
    picture.close()
  }
}
