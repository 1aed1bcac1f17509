import { Container } from 'pixi.js'
import { cardPath } from '@/core/resources/courseAssets'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { pictureInRegion, type RegionPainter } from '@/media/animation'
import { rhythmPartner, type SkeletonSprite, type StageClock, stageFigure } from '@/media/animation/stage'
import { type CardSize, captionPainter, cardPainter, chooseSkin } from './cardTexts'

interface CardContent {
  /** The English text and its Chinese translation, which stands below. */
  texts?: readonly string[]
  /** The word in the texts that is marked with a colour. */
  marked?: string
  /** The picture that fills the card in place of a text. */
  picture?: string
  /** The picture beside the partner; `caption` is a Chinese text in its place. */
  above?: string
  caption?: string
}

const cardPicture = async (name: string) => ResourceCache.instance.loadImage(cardPath(name))

/** The rhythm partner with the cards: one card after the other, and a picture above it. */
export class WordCard extends Container {
  private size: CardSize | '' = ''
  private aboveShown = false

  static async create(clock: StageClock, partner?: string): Promise<WordCard> {
    const [figure, above] = await Promise.all([
      rhythmPartner(clock, partner),
      stageFigure(clock, 'image_above', { anchor: { x: 0.5, y: 1 }, scale: 1.15 }),
    ])
    return new WordCard(figure, above)
  }

  private constructor(
    private readonly figure: SkeletonSprite,
    private readonly above: SkeletonSprite,
  ) {
    super({ children: [figure, above] })
    above.visible = false
  }

  /**
   * Plays an action of the friend. Done at its end, or when another takes its place; one that the friend lacks is left
   * out.
   */
  play(action: string, loop = false): Promise<void> {
    return this.figure.playAnimation(this.size ? `${this.size}/${action}` : action, loop)
  }

  /** Exchanges the card: the old one falls, the partner dances, and the new one comes. */
  async change({ texts = [], marked, picture, above = '', caption = '' }: CardContent): Promise<void> {
    await this.drop()
    const size = picture ? 'card_s' : chooseSkin(texts)
    const [drawing] = await Promise.all([
      picture ? cardPicture(picture) : undefined,
      this.showImageAbove(above, caption),
    ])
    const painter: RegionPainter = drawing ? pictureInRegion(drawing) : cardPainter(texts, marked)
    await this.figure.repaintRegions({ [size]: painter })
    drawing?.close()
    this.size = size
    await this.play('draw_card')
  }

  /** Takes the card away while nothing is asked. */
  async putAway(): Promise<void> {
    await Promise.all([this.drop(), this.showImageAbove('', '')])
  }

  private async drop(): Promise<void> {
    if (this.size) await this.play('lost_card')
    this.size = ''
    void this.play('2-3', true)
  }

  private async showImageAbove(picture: string, caption: string): Promise<void> {
    const { above, figure } = this
    if (this.aboveShown) await above.playAnimation('out')
    const drawing = picture ? await cardPicture(picture) : undefined
    // A picture that can't be had leaves no empty board.
    this.aboveShown = Boolean(drawing || caption)
    above.visible = this.aboveShown
    if (!this.aboveShown) return
    await above.repaintRegions({ region: drawing ? pictureInRegion(drawing) : captionPainter(caption) })
    drawing?.close()
    const bone = figure.bonePosition('A')
    if (bone) above.position.copyFrom(this.toLocal(bone, figure))
    await above.playAnimation('in')
    void above.playAnimation('play', true)
  }
}
