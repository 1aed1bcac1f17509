/*
 * Paints the slots of a skeleton from back to front: a region with one `drawImage` under the
 * product of bone and picture matrix, a mesh triangle by triangle through clips. The bone matrices
 * are read as they stand, so `Skeleton.place` has to run between the last change of the pose and
 * `paint`. Tinted copies and the point buffer outlive a call and serve later frames. Alpha and
 * blend of the last painted slot stay set on the context.
 */
import { lastingPicture } from '@/platform/lastingPicture'
import type { AtlasRegion } from './atlas'
import { nothingPainted } from './paintRegions'
import type { Skeleton } from './Skeleton'
import type { Blend, MeshAttachment } from './SkeletonData'

const operations: Record<Blend, GlobalCompositeOperation> = {
  normal: 'source-over',
  additive: 'lighter',
  multiply: 'multiply',
  screen: 'screen',
}

export type PageImage = ImageBitmap | HTMLCanvasElement | OffscreenCanvas

/** Draws a posed skeleton on a 2-D canvas. */
export class CanvasPainter {
  /** Coloured copies of regions, since a canvas can't tint while it draws. */
  private readonly tinted = new Map<string, OffscreenCanvas>()
  /**
   * Scratch space for `paintMesh`, overwritten by each mesh; it only grows, so its tail may hold
   * points of an earlier, larger mesh.
   */
  private points = new Float32Array(0)

  /** The figure's origin lands at (x, y), in pixels of the canvas. */
  paint(
    context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D,
    skeleton: Skeleton,
    pages: readonly (PageImage | undefined)[],
    scale: number,
    x: number,
    y: number,
    painted = nothingPainted,
  ): void {
    const { data, pose, matrices, order } = skeleton
    for (let index = 0; index < order.length; index++) {
      const slot = order[index]!
      const attachment = skeleton.attachmentOf(slot)
      if (!attachment?.region) continue
      const { region } = attachment
      // A picture from `painted` takes the place of the page, so its slot is drawn even while the
      // page is undefined.
      const own = painted.get(region)
      const page = own ?? pages[region.page]
      if (!page) continue
      const colour = data.colours + slot * 4
      const alpha = pose[colour + 3]! * attachment.colour[3]
      // A canvas ignores a negative `globalAlpha` and would go on with the alpha of the slot
      // before.
      if (alpha <= 0) continue
      context.globalAlpha = alpha
      context.globalCompositeOperation = operations[data.slots[slot]!.blend]
      if (attachment.kind === 'mesh') {
        this.paintMesh(context, skeleton, attachment, page, scale, x, y)
        continue
      }

      const { matrix, width, height } = attachment
      const bone = data.slots[slot]!.bone * 6
      const a = matrices[bone]! * scale
      const b = matrices[bone + 1]! * scale
      const c = matrices[bone + 2]! * scale
      const d = matrices[bone + 3]! * scale
      // Picture matrix first, then bone, scale and shift. With scale 2 and x 100, a picture origin
      // at 60 in the figure lands at 60 * 2 + 100 = 220. `setTransform` replaces whatever
      // transform the caller had set.
      context.setTransform(
        a * matrix[0]! + c * matrix[1]!,
        b * matrix[0]! + d * matrix[1]!,
        a * matrix[2]! + c * matrix[3]!,
        b * matrix[2]! + d * matrix[3]!,
        a * matrix[4]! + c * matrix[5]! + matrices[bone + 4]! * scale + x,
        b * matrix[4]! + d * matrix[5]! + matrices[bone + 5]! * scale + y,
      )
      const red = pose[colour]! * attachment.colour[0]
      const green = pose[colour + 1]! * attachment.colour[1]
      const blue = pose[colour + 2]! * attachment.colour[2]
      // Nearly white counts as plain and saves an offscreen copy: 1 + 1 + 0.98 = 2.98 is still
      // tinted.
      const isPlain = red + green + blue > 2.99
      if (own) context.drawImage(own, 0, 0, width, height)
      else if (isPlain) context.drawImage(page, region.x, region.y, width, height, 0, 0, width, height)
      else context.drawImage(this.tint(page, region, width, height, red, green, blue), 0, 0)
    }
  }

  /** Drops the coloured copies of regions: the pictures under these names may have changed. */
  forgetPictures(): void {
    this.tinted.clear()
  }

  private tint(
    page: PageImage,
    region: AtlasRegion,
    width: number,
    height: number,
    red: number,
    green: number,
    blue: number,
  ): OffscreenCanvas {
    // Each part is rounded to one of 32 steps, so a fading colour shares copies: 0.5 and 0.52 both
    // become step 16, about 131.6 of 255.
    const colour = `rgb(${[red, green, blue].map(part => Math.round(part * 31) * (255 / 31)).join(' ')})`
    const key = `${region.name} ${colour}`
    const found = this.tinted.get(key)
    if (found) return found
    const copy = new OffscreenCanvas(width, height)
    const context = copy.getContext('2d', lastingPicture)!
    context.drawImage(page, region.x, region.y, width, height, 0, 0, width, height)
    context.globalCompositeOperation = 'multiply'
    context.fillStyle = colour
    context.fillRect(0, 0, width, height)
    // Multiplying has also filled the transparent parts.
    context.globalCompositeOperation = 'destination-in'
    context.drawImage(page, region.x, region.y, width, height, 0, 0, width, height)
    // Checked before adding, so the map holds at most 65 copies, and the new one survives the
    // clearing.
    if (this.tinted.size > 64) this.tinted.clear()
    this.tinted.set(key, copy)
    return copy
  }

  /** Draws a mesh triangle by triangle, each a little larger than it is, so that no seams show. */
  private paintMesh(
    context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D,
    skeleton: Skeleton,
    mesh: MeshAttachment,
    page: PageImage,
    scale: number,
    x: number,
    y: number,
  ): void {
    const { uvs, triangles, counts } = mesh
    if (this.points.length < counts.length * 2) this.points = new Float32Array(counts.length * 2)
    const { points } = this
    // The points come back in the figure's space with the bones already applied; only scale and
    // shift remain to be done.
    skeleton.bend(mesh, points, 0)
    for (let at = 0; at < triangles.length; at += 3) {
      const i = triangles[at]! * 2
      const j = triangles[at + 1]! * 2
      const k = triangles[at + 2]! * 2
      const x0 = points[i]! * scale + x
      const y0 = points[i + 1]! * scale + y
      const x1 = points[j]! * scale + x
      const y1 = points[j + 1]! * scale + y
      const x2 = points[k]! * scale + x
      const y2 = points[k + 1]! * scale + y
      const u0 = uvs[i]! * page.width
      const v0 = uvs[i + 1]! * page.height
      const u1 = uvs[j]! * page.width - u0
      const v1 = uvs[j + 1]! * page.height - v0
      const u2 = uvs[k]! * page.width - u0
      const v2 = uvs[k + 1]! * page.height - v0
      // Twice the signed area of the triangle on the page. At zero no matrix can map it, and the
      // divisions below would give no finite numbers.
      const size = u1 * v2 - u2 * v1
      if (!size) continue
      // Solves for the matrix that takes the two page edges from the first corner to the same
      // edges on the canvas. If the edge (10, 0) becomes (20, 0) and the other is (0, 10), a = 10
      // * 20 / 100 = 2.
      const a = (v2 * (x1 - x0) - v1 * (x2 - x0)) / size
      const b = (v2 * (y1 - y0) - v1 * (y2 - y0)) / size
      const c = (u1 * (x2 - x0) - u2 * (x1 - x0)) / size
      const d = (u1 * (y2 - y0) - u2 * (y1 - y0)) / size
      const middleX = (x0 + x1 + x2) / 3
      const middleY = (y0 + y1 + y2) / 3
      // Clips only ever shrink by intersection, so each triangle needs its own save and restore.
      context.save()
      context.setTransform(1, 0, 0, 1, 0, 0)
      context.beginPath()
      for (const [cornerX, cornerY] of [
        [x0, y0],
        [x1, y1],
        [x2, y2],
      ] as const) {
        // Pushes the corner 0.8 pixels away from the middle: one at distance 8 goes to 8.8. The 1
        // avoids dividing by zero when a corner lies on the middle.
        const away = Math.hypot(cornerX - middleX, cornerY - middleY) || 1
        const grown = 1 + 0.8 / away
        context.lineTo(middleX + (cornerX - middleX) * grown, middleY + (cornerY - middleY) * grown)
      }
      context.clip()
      // The shift puts the page point (u0, v0) exactly on (x0, y0); the whole page is then drawn,
      // and the clip keeps the triangle.
      context.setTransform(a, b, c, d, x0 - a * u0 - c * v0, y0 - b * u0 - d * v0)
      context.drawImage(page, 0, 0)
      context.restore()
    }
  }
}
