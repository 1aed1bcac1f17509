/*
 * Makes a region attachment that shows all of a picture: it is scaled evenly to fit, centred, and
 * then put through the matrix of the replaced part. Replaced meshes give undefined.
 */
import type { PageImage } from './CanvasPainter'
import type { Attachment, RegionAttachment } from './SkeletonData'

/** A whole page as one picture, in the middle of where another one is. */
export function inPlaceOf(replaced: Attachment, picture: PageImage, page: number): RegionAttachment | undefined {
  if (replaced.kind !== 'region') return undefined
  const { width, height } = picture
  const [a = 1, b = 0, c = 0, d = 1, e = 0, f = 0] = replaced.matrix
  // The smaller factor keeps the whole picture inside: 100 by 100 in 200 by 100 gives scale 1, x
  // 50 and y 0.
  const scale = Math.min(replaced.width / width, replaced.height / height)
  const x = (replaced.width - width * scale) / 2
  const y = (replaced.height - height * scale) / 2
  return {
    kind: 'region',
    colour: replaced.colour,
    width,
    height,
    matrix: Float32Array.of(a * scale, b * scale, c * scale, d * scale, a * x + c * y + e, b * x + d * y + f),
    region: {
      name: `picture ${page}`,
      page,
      x: 0,
      y: 0,
      width,
      height,
      turned: 0,
      left: 0,
      top: 0,
      fullWidth: width,
      fullHeight: height,
    },
  }
}
