import { deflateRawSync, inflateRawSync } from 'node:zlib'
import sharp from 'sharp'
import { type Svg, svgDocument } from '../art'
import { type Acted, drawCast, type Film } from './film'

/** Draws each pose once, in the colours of a film. Flat pictures are small when packed, and quickly unpacked. */
export async function camera({
  width,
  height,
  behind,
  before = '',
  cast,
}: Film): Promise<(acted: readonly Acted[]) => Promise<Buffer>> {
  const paint = (svg: Svg) =>
    sharp(Buffer.from(svgDocument(width, height, svg)))
      .ensureAlpha()
      .raw()
      .toBuffer()
  const place = await paint(behind)
  const drawn = new Map<string, Buffer>()
  return async acted => {
    const pose = JSON.stringify(acted)
    const known = drawn.get(pose)
    if (known) return inflateRawSync(known)
    const picture = inFilmColours(over(place, await paint(drawCast(cast, acted) + before)), width, height)
    drawn.set(pose, deflateRawSync(picture, { level: 1 }))
    return picture
  }
}

/** Lays one picture over another, which is opaque. Much faster than drawing both as one. */
function over(behind: Buffer, before: Buffer): Buffer {
  const picture = Buffer.from(behind)
  for (let at = 0; at < picture.length; at += 4) {
    const cover = before[at + 3]! / 255
    if (cover) for (let part = at; part < at + 3; part++) picture[part]! += (before[part]! - picture[part]!) * cover
  }
  return picture
}

/** As encoders want it (I420, BT.709): brightness for each pixel, colour for each four. Both sides must be even. */
export function inFilmColours(rgba: Buffer, width: number, height: number): Buffer {
  const size = width * height
  const film = Buffer.alloc(size * 1.5)
  for (let pixel = 0; pixel < size; pixel++) {
    const at = pixel * 4
    film[pixel] = 16.5 + 0.1826 * rgba[at]! + 0.6142 * rgba[at + 1]! + 0.062 * rgba[at + 2]!
  }
  let blue = size
  let red = size * 1.25
  for (let y = 0; y < height; y += 2)
    for (let x = 0; x < width; x += 2) {
      const corner = (y * width + x) * 4
      const four = [corner, corner + 4, corner + width * 4, corner + width * 4 + 4] as const
      const [r, g, b] = [0, 1, 2].map(
        part => (rgba[four[0] + part]! + rgba[four[1] + part]! + rgba[four[2] + part]! + rgba[four[3] + part]!) / 4,
      ) as [number, number, number]
      film[blue++] = 128.5 - 0.1006 * r - 0.3386 * g + 0.4392 * b
      film[red++] = 128.5 + 0.4392 * r - 0.3989 * g - 0.0403 * b
    }
  return film
}
