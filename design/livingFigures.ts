import sharp from 'sharp'
import { type Box, blinking, place, type Svg, svgDocument } from './art'
import { cutOutFigures } from './cutOutFigures'
import type { Layout, NodeJson, Picture } from './kit'
import { madeOnce } from './putFile'
import { withRoom } from './withRoom'

/**
 * The smallest figure that breathes and blinks by itself. For that, a screen's picture is cut into what doesn't move
 * and each of its figures. Smaller figures stay a part of the scenery.
 */
const smallest = 220

/**
 * A part of a drawing with the box that it fills. A figure also has a drawing with closed eyes, which covers it for a
 * moment now and then.
 */
interface Piece {
  svg: Svg
  box: Box
  eyes?: { svg: Svg; box: Box }
  breathes: boolean
}

export async function withLivingFigures(layout: Layout): Promise<Layout> {
  const drawings = new Map<string, Piece[]>()
  const pictures: Picture[] = []
  for (const picture of layout.root.pictures) {
    const pieces = picture.mayLive && picture.svg.includes('data-figure') ? await cutUp(picture) : undefined
    if (!pieces) {
      pictures.push(picture)
    } else {
      const name = nameOf(picture)
      drawings.set(name, pieces)
      pieces.forEach((piece, index) => {
        pictures.push(pictureOf(picture, `${name}_${index}`, piece))
        if (piece.eyes) pictures.push(pictureOf(picture, `${name}_${index}_eyes`, piece.eyes))
      })
    }
  }
  if (!drawings.size) return layout
  return { ...layout, root: { pictures, json: withPieces(layout.root.json, drawings) } }
}

const nameOf = ({ path }: Picture) => path.replace(/^.*\//, '').replace('.png', '')

function pictureOf(whole: Picture, name: string, { svg, box }: { svg: Svg; box: Box }): Picture {
  const { x, y, width, height } = box
  return { path: whole.path.replace(nameOf(whole), name), width, height, svg: place(-x, -y, svg) }
}

/** The layout with a frame in place of each picture's node, which holds the picture's pieces. */
function withPieces(json: NodeJson, drawings: ReadonlyMap<string, Piece[]>): NodeJson {
  const children = json.children?.map(child => withPieces(child, drawings))
  const name = typeof json.name === 'string' ? json.name : ''
  const pieces = drawings.get(name)
  if (!pieces) return children ? { ...json, children } : json
  const { name: _, ...rest } = json
  return {
    ...rest,
    type: 'FRAME',
    children: pieces.map(({ box, eyes, breathes }, index) => {
      const picture = { type: 'RECTANGLE', name: `${name}_${index}`, rect: box }
      if (!breathes) return picture
      const inside = (part: Box) => ({ ...part, x: part.x - box.x, y: part.y - box.y })
      return {
        type: 'FRAME',
        rect: box,
        // A figure that holds on to an edge moves as a whole, and doesn't breathe.
        ...(json.life !== 'peeks' && { life: 'breathes' }),
        children: [
          { ...picture, rect: inside(box) },
          ...(eyes ? [{ ...picture, name: `${picture.name}_eyes`, rect: inside(eyes.box), life: 'blinks' }] : []),
        ],
      }
    }),
  }
}

async function cutUp(picture: Picture): Promise<Piece[] | undefined> {
  const { width, height, svg } = picture
  const found = await madeOnce('figures', [width, height, smallest, svg].join(), '.json', async () =>
    Buffer.from(JSON.stringify(await measured(picture))),
  )
  const pieces: Piece[] = JSON.parse(found.toString())
  return pieces.some(({ breathes }) => breathes) ? pieces : undefined
}

async function measured(picture: Picture): Promise<Piece[]> {
  const pieces: Piece[] = []
  let still = ''
  const standStill = async () => {
    const box = await filledBy(await pixels(picture, still))
    if (box) pieces.push({ svg: still, box, breathes: false })
    still = ''
  }
  for (const { svg, figure } of cutOutFigures(picture.svg)) {
    const drawn = figure && (await pixels(picture, svg))
    const box = drawn && filledBy(drawn)
    if (!drawn || !box || box.height < smallest) {
      still += svg
      continue
    }
    await standStill()
    const closed = blinking(svg)
    const change = closed && filledBy(difference(drawn, await pixels(picture, closed)))
    pieces.push({ svg, box, breathes: true, ...(closed && change && { eyes: { svg: closed, box: change } }) })
  }
  await standStill()
  return pieces
}

interface Pixels {
  width: number
  height: number
  /** One number for each pixel; 0 where it is empty. */
  data: Uint32Array
}

async function pixels({ width, height }: Picture, svg: Svg): Promise<Pixels> {
  const drawing = sharp(Buffer.from(svgDocument(width, height, svg)))
    .ensureAlpha()
    .raw()
  const { data, info } = await withRoom({ width, height }, () => drawing.toBuffer({ resolveWithObject: true }))
  return { data: new Uint32Array(Uint8Array.from(data).buffer), width: info.width, height: info.height }
}

function difference(one: Pixels, other: Pixels): Pixels {
  return { ...one, data: one.data.map((value, index) => (value === other.data[index] ? 0 : 1)) }
}

/** The smallest box around all pixels that aren't empty, one pixel wider so that the edge stays soft. */
function filledBy({ width, height, data }: Pixels): Box | undefined {
  let left = width
  let top = height
  let right = -1
  let bottom = -1
  for (let y = 0; y < height; y++) {
    const start = y * width
    const end = (y + 1) * width
    let first = start
    while (first < end && !data[first]) first++
    if (first === end) continue
    let last = end - 1
    while (!data[last]) last--
    left = Math.min(left, first - start)
    right = Math.max(right, last - start)
    top = Math.min(top, y)
    bottom = y
  }
  if (right < 0) return undefined
  const x = Math.max(0, left - 1)
  const y = Math.max(0, top - 1)
  return { x, y, width: Math.min(width, right + 2) - x, height: Math.min(height, bottom + 2) - y }
}
