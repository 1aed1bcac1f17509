import { ResourceCache } from '@/core/resources/ResourceCache'
import { scaleByScreenHeight } from '@/layout/screenScaling'
import type { SkeletonPlayer } from '../SkeletonPlayer'

/** Changes to the clips of the older screens. What can't be loaded leaves its node as it is. */

export async function setVectorNodeImage(artwork: SkeletonPlayer, node: string, path: string): Promise<boolean> {
  const picture = await ResourceCache.instance.loadImage(path)
  if (!picture) return false
  artwork.showPicture(node, picture)
  return true
}

const metals = ['gold', 'silver', 'copper']
const medalStars = ['star_gold', 'star_gold_2', 'star_gold_3', 'star_gold_4']

/** The first place is 0; all after the second are copper. */
export async function applyMedalRank(artwork: SkeletonPlayer, rank: number): Promise<void> {
  const metal = metals[Math.min(rank, 2)]
  const change = (node: string, kind: string) =>
    setVectorNodeImage(artwork, node, `assets/kiv/flr/images/${kind}_${metal}.png`)
  await Promise.all([change('medal_gold', 'medal'), ...medalStars.map(node => change(node, 'star'))])
}

interface TextImage {
  text: string
  width: number
  height: number
  size?: number
  weight?: number
}

/** One white line from the left, as a picture for an image node. */
export function renderTextImage({ text, width, height, size = height, weight = 700 }: TextImage): OffscreenCanvas {
  const canvas = new OffscreenCanvas(Math.max(Math.floor(width), 1), Math.max(Math.floor(height), 1))
  const context = canvas.getContext('2d')
  if (!context) return canvas
  context.font = `${weight} ${size}px 'Chinese Marks', ResourceHanRoundedCN, sans-serif`
  context.fillStyle = 'white'
  context.textBaseline = 'middle'
  context.fillText(text, 0, height / 2, width)
  return canvas
}

interface Certificate {
  name: string
  praise: string
  picture: string
}

export async function fillCertificate(artwork: SkeletonPlayer, { name, praise, picture }: Certificate): Promise<void> {
  const tall = scaleByScreenHeight
  if (name)
    artwork.showPicture(
      'wenzi1',
      renderTextImage({ text: name, width: 8 * tall(200), height: tall(200), size: tall(160) }),
    )
  if (praise) {
    const text = `   ${praise}`
    artwork.showPicture(
      'wenzi2',
      renderTextImage({ text, width: text.length * tall(400), height: tall(400), weight: 400 }),
    )
  }
  await setVectorNodeImage(artwork, 'tihuantupian', picture || 'assets/kiv/images/L1.png')
}
