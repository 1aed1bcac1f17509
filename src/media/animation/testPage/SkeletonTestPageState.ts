/*
 * Keeps what the figure test page shows and changes. Loading fills the entries from the asset
 * manifest, and opening the scene supplies the stage; showing an entry needs both. The sprite made
 * there is the one that the animation, skin and scale methods then work on, and without a sprite
 * they leave the stage untouched.
 */
import { array, parse, record, string } from 'valibot'
import { notices } from '@/core/notices'
import { ScreenState } from '@/core/screens/ScreenState'
import { debugLog } from '@/platform/log'
import { SkeletonSprite } from '../stage/SkeletonSprite'
import { Stage } from '../stage/Stage'
import type { Film } from './FilmStrips'

/** The share of the screen's height that a figure has at first. */
const firstHeight = 0.7
const scaleStep = 0.05

/** A test page for figures: shows any figure of the app, with its animations, in any size. */
export class SkeletonTestPageState extends ScreenState {
  constructor(readonly args: Film | undefined) {
    super()
  }

  entries: { name: string }[] = []
  selectedEntry = 0
  animationNames: string[] = []
  selectedAnimation = 0
  shownFigure = ''
  private ready = true
  private stage?: Stage
  private sprite?: SkeletonSprite

  override async load(): Promise<void> {
    const manifest = await this.own(fetch('/assets/AssetManifest.json').then(reply => reply.json()))
    const paths = Object.keys(parse(record(string(), array(string())), manifest))
    // Each atlas stands for one figure, named by its path without the ending: "assets/a/b.atlas"
    // becomes "assets/a/b".
    this.entries = paths
      .filter(path => path.endsWith('.atlas'))
      .map(path => ({ name: path.slice(0, -'.atlas'.length) }))
  }

  async openScene(element: HTMLElement): Promise<void> {
    // The callback looks up the sprite at each update, so a figure exchanged later moves without a
    // new stage.
    this.stage = this.holding(await Stage.open(element, seconds => this.sprite?.update(seconds)))
  }

  chooseEntry(index: number): void {
    this.selectedEntry = index
  }

  chooseAnimation(index: number): void {
    this.selectedAnimation = index
    void this.sprite?.playAnimation(this.animationNames[index] ?? '', true)
  }

  async showEntry(): Promise<void> {
    const name = this.entries[this.selectedEntry]?.name
    if (!this.ready || !this.stage || !name) return
    // Further calls return early until this one has finished, so two loads can't both add a
    // sprite.
    this.ready = false
    this.sprite?.removeAndDispose()
    this.sprite = undefined
    const { width, height, scene } = this.stage
    try {
      const position = { x: width * 0.6, y: height * 0.87 }
      const sprite = await SkeletonSprite.create(name, { anchor: { x: 0.5, y: 1 }, position })
      // The page may have closed during the load; this sprite isn't on the scene yet, so it is
      // disposed of here.
      if (this.released) return sprite.removeAndDispose()
      // On a stage 600 high, a figure 1000 high gives 0.42, which rounds to 0.4. A box without
      // height gives 0.7, and very tall figures stop at one step.
      const fitting = (height * firstHeight) / (sprite.box.height || height)
      sprite.scale.set(Math.max(Math.round(fitting / scaleStep) * scaleStep, scaleStep))
      this.sprite = scene.addChild(sprite)
      this.setAnimationNames([...sprite.asset.data.animations.keys()])
      this.shownFigure = name
    } catch (error) {
      debugLog(`${name}: ${error}`)
      notices.toast(`${name}: ${error}`)
    }
    this.ready = true
  }

  setAnimationNames(names: string[]): void {
    this.animationNames = names
    this.selectedAnimation = 0
  }

  wear(skin: string): void {
    this.sprite?.setSkin(skin)
  }

  grow(): void {
    this.changeScale(scaleStep)
  }

  shrink(): void {
    this.changeScale(-scaleStep)
  }

  private changeScale(by: number): void {
    if (!this.sprite) return
    const { scale } = this.sprite
    scale.set(hundredths(scale.x + by), hundredths(scale.y + by))
    notices.toast(`当前缩放 x:${scale.x} y:${scale.y}`)
  }
}

/**
 * Removes the remainders of floating-point sums: 0.1 + 0.05 gives 0.15000000000000002, and this
 * makes it 0.15.
 */
const hundredths = (value: number) => Math.round(value * 100) / 100
