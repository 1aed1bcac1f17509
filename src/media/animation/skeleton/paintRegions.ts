import type { PageImage } from './CanvasPainter'
import type { SkeletonAsset } from './loadSkeleton'
import type { Box } from './SkeletonData'

/** Paints into a region of the page; the box is the region's place there. */
export type RegionPainter = (context: OffscreenCanvasRenderingContext2D, box: Box) => void | Promise<void>

/**
 * The atlas pages with some regions painted anew. They start from the pages as they were loaded, so everything that is to
 * be seen must be named each time. Regions that the atlas lacks are left out.
 */
export async function paintRegions(
  { atlas, pages }: SkeletonAsset,
  painters: Readonly<Record<string, RegionPainter>>,
): Promise<(PageImage | undefined)[]> {
  const painted = new Map<number, OffscreenCanvas>()
  for (const [name, paint] of Object.entries(painters)) {
    const region = atlas.regions.get(name)
    const page = region && pages[region.page]
    if (!page || !region.width) continue
    const canvas = painted.get(region.page) ?? new OffscreenCanvas(page.width, page.height)
    const context = canvas.getContext('2d')
    if (!context) continue
    if (!painted.has(region.page)) context.drawImage(page, 0, 0)
    painted.set(region.page, canvas)
    context.save()
    await paint(context, region)
    context.restore()
  }
  return pages.map((page, index) => painted.get(index) ?? page)
}

/** The picture as high as the region, in its middle; a wide one reaches out on both sides. */
export function pictureInRegion(picture: ImageBitmap | HTMLImageElement | HTMLCanvasElement): RegionPainter {
  return (context, { x, y, width, height }) => {
    const drawn = (picture.width * height) / picture.height
    context.drawImage(picture, x + (width - drawn) / 2, y, drawn, height)
  }
}
