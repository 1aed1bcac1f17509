interface Point {
  x: number
  y: number
}

interface Size {
  width: number
  height: number
}

/** Something that was recognised on a photo, with its corners in the photo's pixels. */
export interface PhotoRegion {
  vertices: readonly Point[]
}

export interface MarkedPhoto {
  photo: ImageBitmap
  mark?: ImageBitmap
  regions: readonly PhotoRegion[]
}

/** The box of a mark on a photo that is shown in another size: as high as its region, and from the region's middle on. */
export function markBox({ vertices }: PhotoRegion, photo: Size, shownSize: Size, mark: Size) {
  const across = vertices.map(({ x }) => (x * shownSize.width) / photo.width)
  const down = vertices.map(({ y }) => (y * shownSize.height) / photo.height)
  const top = Math.min(...down)
  const height = Math.max(...down) - top
  const left = (Math.min(...across) + Math.max(...across)) / 2
  return { left, top, width: (mark.width * height) / mark.height, height }
}

/** Draws a photo with its marks, for the screen as well as for the album. */
export function paintMarkedPhoto(
  pen: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D,
  { photo, mark, regions }: MarkedPhoto,
  shownSize: Size,
): void {
  pen.drawImage(photo, 0, 0, shownSize.width, shownSize.height)
  if (!mark) return
  pen.save()
  pen.globalAlpha = 0.7
  for (const region of regions) {
    if (!region.vertices.length) continue
    const { left, top, width, height } = markBox(region, photo, shownSize, mark)
    pen.drawImage(mark, left, top, width, height)
  }
  pen.restore()
}
