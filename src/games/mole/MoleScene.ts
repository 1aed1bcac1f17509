import { Container, Sprite, Text, Texture } from 'pixi.js'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { easeOut, Stage, type StageClock, stageFigure, WhackHammer } from '@/media/animation/stage'
import { debugLog } from '@/platform/log'
import { type DropItem, dropSize } from './DropItem'
import { MoleFigure } from './MoleFigure'
import type { WhackGame } from './WhackGame'
import { type Point, type WhackHole, yardHeight } from './yard'

const folder = 'assets/x/games/whack_a_mole'
const numbers = { points: '#F67E15', combo: '#FF2ED9' }
/** The middle of each board, measured from the right edge. */
const boards = { points: { x: 230, y: 92 }, combo: { x: 200, y: 210 } }
const flightMs = 700
const restMs = 400

/** The meadow as the child sees it: the holes, the moles and the hammer. */
export class MoleScene {
  round?: WhackGame
  private readonly meadow = new Container({ sortableChildren: true })
  private readonly above = new Container()
  private readonly scene = new Container({ children: [this.meadow, this.above] })
  private readonly holes = new Map<WhackHole, Container[]>()
  private readonly drops = new Map<DropItem, Sprite>()
  private readonly textures = new Map<string, Texture>()
  private readonly pictures = new Map<string, ImageBitmap>()
  private figures: MoleFigure[] = []
  private hammer?: WhackHammer
  private stage?: Stage
  private gone = false
  private moles = 0
  private putAway = () => {}

  constructor(private readonly clock: StageClock) {}

  async open(element: HTMLElement): Promise<void> {
    const stage = await Stage.open(
      element,
      seconds => {
        this.fit()
        this.clock.advance(seconds * 1000)
        this.follow()
      },
      this.clock,
    )
    if (this.gone) return stage.dispose()
    this.stage = stage
    stage.scene.addChild(this.scene)
  }

  /** Loads all that a round shows before it begins. */
  async prepare(icons: readonly string[], most: number): Promise<void> {
    const [hammer, figures] = await Promise.all([
      WhackHammer.create(this.clock),
      Promise.all(Array.from({ length: most }, () => MoleFigure.create(this.clock))),
      Promise.all(['hole-1', 'hole-2', ...icons].map(name => this.loadTexture(name))),
    ])
    if (this.gone) return
    // The effects of props must come at once: one figure of each keeps its files loaded.
    for (const name of ['frozen', 'boom']) {
      void stageFigure(this.clock, name).then(figure => {
        figure.visible = false
        this.above.addChild(figure)
      })
    }
    this.hammer = this.above.addChild(hammer)
    hammer.visible = false
    for (const figure of figures) this.figures.push(this.meadow.addChild(figure))
  }

  /** The pictures that moles carry. Where one is missing they carry its word. */
  async loadPictures(paths: ReadonlyMap<string, string>): Promise<void> {
    const load = async ([name, path]: [string, string]) => {
      const picture = await ResourceCache.instance.loadImage(path)
      if (picture) this.pictures.set(name, picture)
    }
    await Promise.all([...paths].filter(([name]) => !this.pictures.has(name)).map(load))
  }

  hasPicture(name: string): boolean {
    return this.pictures.has(name)
  }

  /** Turns a place on the screen into a place on the meadow. */
  placeOf(x: number, y: number): Point {
    const scale = this.scene.scale.x
    return { x: x / scale, y: y / scale }
  }

  async strike(at: Point, hits: boolean): Promise<void> {
    const { hammer } = this
    if (!hammer) return
    this.putAway()
    hammer.visible = true
    hammer.position.copyFrom(at)
    await this.clock.during(hammer.strike(hits))
    // The hammer rests for a moment, and then goes, so that it hides no card for long.
    this.putAway = this.clock.after(restMs, () => {
      hammer.visible = false
    })
  }

  async fly(what: keyof typeof numbers, amount: number, from: Point): Promise<void> {
    const text = new Text({
      text: `+${amount}`,
      anchor: 0.5,
      style: {
        fontFamily: '"Lilita One", sans-serif',
        fontSize: 84,
        fill: numbers[what],
        stroke: { color: '#FFFFFF', width: 14, join: 'round' },
      },
    })
    this.above.addChild(text)
    const to = { x: this.width - boards[what].x, y: boards[what].y }
    debugLog(`屏幕坐标: (${to.x}, ${to.y})`)
    const start = what === 'combo' ? from.y + 90 : from.y
    await this.clock.tween(
      flightMs,
      done => {
        // The number stands still for the first half, to be read, and then flies to its board.
        const way = Math.max(0, (done - 0.5) * 2) ** 2
        text.position.set(from.x + (to.x - from.x) * way, start - 60 * Math.min(1, done * 2) + (to.y - start) * way)
        text.scale.set(Math.min(1, 0.4 + done * 3) * (1 - way * 0.5))
      },
      easeOut,
    )
    text.destroy()
  }

  async boom(at: Point): Promise<void> {
    const boom = await stageFigure(this.clock, 'boom', {
      scale: 0.45,
      skin: 'boom',
      position: { x: at.x, y: at.y - 150 },
    })
    this.above.addChild(boom)
    await boom.playAnimation('boom')
    boom.destroy()
  }

  dispose(): void {
    this.gone = true
    this.scene.destroy({ children: true })
    this.stage?.dispose()
    for (const texture of this.textures.values()) texture.destroy(true)
    for (const picture of this.pictures.values()) picture.close()
  }

  private get width(): number {
    return this.stage ? this.stage.width / this.scene.scale.x : 2208
  }

  private fit(): void {
    if (!this.stage) return
    this.scene.scale.set(this.stage.height / yardHeight)
    if (this.round) this.round.yard.width = this.width
  }

  private async loadTexture(name: string): Promise<void> {
    const picture = await ResourceCache.instance.loadImage(`${folder}/${name}.png`)
    if (picture) this.textures.set(name, Texture.from(picture))
  }

  /** Draws the current state of the round. */
  private follow(): void {
    const { round } = this
    if (!round) return
    this.followHoles(round.yard.holes)
    for (const figure of this.figures) if (figure.mole && !round.moles.includes(figure.mole)) figure.forget()
    for (const mole of round.moles) {
      if (this.figures.some(figure => figure.mole === mole)) continue
      const free = this.figures.find(figure => !figure.mole)
      const picture = round.showsPictures ? this.pictures.get(mole.piece.image) : undefined
      void free?.show(mole, this.moles, picture)
      this.moles++
    }
    for (const figure of this.figures) figure.follow()
    this.followDrops(round.drops)
  }

  private followHoles(holes: readonly WhackHole[]): void {
    for (const [hole, sprites] of this.holes) {
      if (holes.includes(hole)) continue
      for (const sprite of sprites) sprite.destroy()
      this.holes.delete(hole)
    }
    for (const hole of holes) {
      const sprites = this.holes.get(hole) ?? this.dig(hole)
      for (const sprite of sprites) sprite.position.set(hole.x, hole.y)
    }
  }

  private dig(hole: WhackHole): Container[] {
    const sprites = ['hole-1', 'hole-2'].map((name, index) => {
      const sprite = new Sprite({ texture: this.textures.get(name), anchor: { x: 0.5, y: 66 / 150 } })
      sprite.zIndex = hole.y + index * 2
      return this.meadow.addChild(sprite)
    })
    this.holes.set(hole, sprites)
    void this.clock.tween(250, done => {
      for (const sprite of sprites) if (!sprite.destroyed) sprite.scale.set(done)
    })
    return sprites
  }

  private followDrops(drops: readonly DropItem[]): void {
    for (const [drop, sprite] of this.drops) {
      if (drops.includes(drop)) continue
      sprite.destroy()
      this.drops.delete(drop)
    }
    for (const drop of drops) {
      const sprite =
        this.drops.get(drop) ??
        this.above.addChild(new Sprite({ texture: this.textures.get(drop.prop.icon), anchor: 0.5 }))
      this.drops.set(drop, sprite)
      sprite.scale.set(dropSize / Math.max(1, sprite.texture.width))
      sprite.position.copyFrom(drop.at)
      sprite.alpha = drop.blinking ? 0.6 + 0.4 * Math.sin(this.clock.now / 64) : 1
    }
  }
}
