import { deflateRawSync, inflateRawSync } from 'node:zlib'
import sharp from 'sharp'
import { type Svg, svgDocument } from '../art/svg'
import { madeOnce } from '../putFile'
import { type Acted, drawCast, type Film } from './film'

/**
 * Gives a function that draws the frame for a pose, in the colours of a film. Frames are kept packed, as flat pictures
 * are small then, and quickly unpacked.
 */
export async function camera({
  width,
  height,
  behind,
  before = '',
  cast,
}: Film): Promise<(acted: readonly Acted[]) => Promise<Buffer>> {
  const background = await paint(svgDocument(width, height, behind))
  const drawn = new Map<string, Buffer>()
  const draw = async (pose: string, acted: readonly Acted[]) => {
    const known = drawn.get(pose)
    if (known) return inflateRawSync(known)
    const figures = await posed(svgDocument(width, height, drawCast(cast, acted) + before))
    const picture = inFilmColours(over(background, figures), width, height)
    drawn.set(pose, deflateRawSync(picture, { level: 1 }))
    return picture
  }
  let last: { pose: string; picture: Buffer } = { pose: '', picture: background }
  return async acted => {
    const pose = JSON.stringify(acted)
    if (pose !== last.pose) last = { pose, picture: await draw(pose, acted) }
    return last.picture
  }
}

const paint = (svg: Svg) => sharp(Buffer.from(svg)).ensureAlpha().raw().toBuffer()

/**
 * Draws the figures alone, and keeps them on the disk: Jim calls from many places, but his poses are the same in all of
 * them.
 */
const posed = async (svg: Svg): Promise<Buffer> =>
  inflateRawSync(await madeOnce('poses', svg, '', async () => deflateRawSync(await paint(svg), { level: 1 })))

/** Lays one picture over another, which is opaque. This is much faster than drawing both as one. */
function over(behind: Buffer, before: Buffer): Buffer {
  const picture = Buffer.from(behind)
  for (let at = 0; at < picture.length; at += 4) {
    const cover = before[at + 3]! / 255
    if (cover) for (let part = at; part < at + 3; part++) picture[part]! += (before[part]! - picture[part]!) * cover
  }
  return picture
}

/**
 * Turns pixels into the format that encoders need (I420, BT.709): a brightness for each pixel, a colour for each four.
 * Both sides must be even.
 */
function inFilmColours(rgba: Buffer, width: number, height: number): Buffer {
  const size = width * height
  const film = Buffer.alloc(size * 1.5)
  for (let pixel = 0; pixel < size; pixel++) {
    const at = pixel * 4
    film[pixel] = 16.5 + 0.1826 * rgba[at]! + 0.6142 * rgba[at + 1]! + 0.062 * rgba[at + 2]!
  }
  let blue = size
  let red = size * 1.25
  for (let y = 0; y < height; y += 2) {
    for (let x = 0; x < width; x += 2) {
      const one = (y * width + x) * 4
      const below = one + width * 4
      // This isn't a loop over the four pixels, as it runs for every frame of a film.
      const r = rgba[one]! + rgba[one + 4]! + rgba[below]! + rgba[below + 4]!
      const g = rgba[one + 1]! + rgba[one + 5]! + rgba[below + 1]! + rgba[below + 5]!
      const b = rgba[one + 2]! + rgba[one + 6]! + rgba[below + 2]! + rgba[below + 6]!
      film[blue++] = 128.5 - 0.02515 * r - 0.08465 * g + 0.1098 * b
      film[red++] = 128.5 + 0.1098 * r - 0.099725 * g - 0.010075 * b
    }
  }
  return film
}
