import { lastingPicture } from '@/platform/lastingPicture'
import type { AtlasRegion } from './atlas'
import type { SkeletonAsset } from './loadSkeleton'
import type { Box } from './SkeletonData'

/** Paints a region of an atlas; `box` is the area to fill. */
export type RegionPainter = (context: OffscreenCanvasRenderingContext2D, box: Box) => void | Promise<void>

/** What a figure shows in place of regions of its atlas. */
type PaintedRegions = ReadonlyMap<AtlasRegion, OffscreenCanvas>

/** How much finer regions are painted than the atlas: letters must stay sharp on a dense screen. */
const detail = 2

export const nothingPainted: PaintedRegions = new Map()

/**
 * Gives newly painted regions, each on a small page of its own, so that a word on a card doesn't need a copy of the
 * whole atlas. Painting starts from the loaded pictures, so each call has to name all regions that are to be painted.
 * Regions that the atlas lacks are left out.
 */
export async function paintRegions(
  { atlas, pages }: SkeletonAsset,
  painters: Readonly<Record<string, RegionPainter>>,
): Promise<PaintedRegions> {
  const painted = new Map<AtlasRegion, OffscreenCanvas>()
  for (const [name, paint] of Object.entries(painters)) {
    const region = atlas.regions.get(name)
    const page = region && pages[region.page]
    if (!page || !region.width) continue
    const { x, y, width, height } = region
    const canvas = new OffscreenCanvas(width * detail, height * detail)
    const context = canvas.getContext('2d', lastingPicture)
    if (!context) continue
    context.scale(detail, detail)
    context.drawImage(page, x, y, width, height, 0, 0, width, height)
    await paint(context, { x: 0, y: 0, width, height })
    painted.set(region, canvas)
  }
  return painted
}

/** Draws the picture as high as the region, in its middle. */
export function pictureInRegion(picture: ImageBitmap | HTMLImageElement | HTMLCanvasElement): RegionPainter {
  return (context, { x, y, width, height }) => {
    const drawn = (picture.width * height) / picture.height
    context.drawImage(picture, x + (width - drawn) / 2, y, drawn, height)
  }
}
