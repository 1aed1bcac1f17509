import { ResourceCache } from '@/core/resources/ResourceCache'
import { logFailure } from '@/platform/errors'
import type { SkeletonPlayer } from '../SkeletonPlayer'

/**
 * Exchanges a picture in a clip of the older screens. Where it can't be loaded, the old picture stays, and this gives
 * false.
 */
export async function setVectorNodeImage(artwork: SkeletonPlayer, node: string, path: string): Promise<boolean> {
  const picture = await ResourceCache.instance.loadImage(path)
  if (!picture) return false
  artwork.showPicture(node, picture)
  return true
}

const metals = ['gold', 'silver', 'copper']
const medalStars = ['star_gold', 'star_gold_2', 'star_gold_3', 'star_gold_4']

/** Colours a clip for a rank from 0: gold, silver, and copper for all others. */
export async function applyRank(artwork: SkeletonPlayer, rank: number): Promise<void> {
  const metal = metals[Math.min(rank, 2)]
  const change = (node: string, kind: string) =>
    setVectorNodeImage(artwork, node, `assets/kiv/flr/images/${kind}_${metal}.png`)
  await Promise.all([change('medal_gold', 'medal'), ...medalStars.map(node => change(node, 'star'))])
}

interface TextImage {
  text: string
  /** The greatest width of the picture, which ends with the text. */
  width: number
  height: number
  size?: number
  weight?: number
}

/** Draws a line of white text, as a picture for a clip. */
async function renderTextImage(image: TextImage): Promise<OffscreenCanvas> {
  const { text, width, height, size = height, weight = 700 } = image
  const font = `${weight} ${size}px "Chinese Marks", ResourceHanRoundedCN, sans-serif`
  await document.fonts.load(font, text).catch(logFailure)
  const canvas = new OffscreenCanvas(1, Math.floor(height))
  const context = canvas.getContext('2d')
  if (!context) return canvas
  context.font = font
  canvas.width = Math.max(1, Math.floor(Math.min(width, context.measureText(text).width)))
  // A canvas whose size has changed has lost its settings.
  context.font = font
  context.fillStyle = 'white'
  context.textBaseline = 'middle'
  context.fillText(text, 0, height / 2, width)
  return canvas
}

/** The texts on a card; empty ones are left out. */
interface CardData {
  /** The first line, such as the child's name. */
  first: string
  /** The second line: what the child has done. */
  second: string
  /** The path of a picture of the app, or its address on a server. */
  picture: string
}

/** The height of the texts in pixels: enough for a large tablet. */
const height = 160

export async function fillCertificateAnimation(card: CardData, artwork: SkeletonPlayer): Promise<void> {
  const { first, second, picture } = card
  const write = async (node: string, image: Pick<TextImage, 'text' | 'width' | 'size' | 'weight'>) =>
    artwork.showPicture(node, await renderTextImage({ height, ...image }))
  const text = `   ${second}`
  await Promise.all([
    first && write('wenzi1', { text: first, width: 8 * height, size: 0.8 * height }),
    second && write('wenzi2', { text, width: text.length * height, weight: 400 }),
    setVectorNodeImage(artwork, 'tihuantupian', picture || 'assets/kiv/images/L1.png'),
  ])
}
