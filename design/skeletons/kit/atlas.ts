import sharp from 'sharp'
import type { Box } from '../../art'
import type { Drawing } from './figure'

/** One picture of an atlas page, and the part of the drawing that it shows. */
export interface Region {
  name: string
  x: number
  y: number
  width: number
  height: number
  box: Box
}

interface Rendered {
  name: string
  box: Box
  width: number
  height: number
  pixels: Buffer | undefined
}

/** How far a drawing may reach beyond its figure's frame, as a part of the frame's size. */
const outskirts = 1.2
/** The pixels that stay free between regions, so that a smoothed edge never shows its neighbour. */
const gap = 2

/**
 * The size of a plain colour's picture. Only its inner pixels are stretched, since the outer ones mix with their
 * neighbours.
 */
const plain = 8
const plainRim = 2

/** Renders the drawings and packs them onto one page; empty drawings are left out. */
export async function packAtlas(
  drawings: ReadonlyMap<string, Drawing>,
  frame: Box,
  detail: number,
): Promise<{ regions: Region[]; page: Buffer; width: number; height: number }> {
  const rendered: Rendered[] = []
  const waiting = [...drawings]
  const render = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const picture = await renderDrawing(next[0], next[1], frame, detail)
      if (picture) rendered.push(picture)
    }
  }
  await Promise.all(Array.from({ length: 6 }, render))
  rendered.sort((a, b) => b.height - a.height || b.width - a.width || (a.name < b.name ? -1 : 1))

  const { places, width, height } = packRows(rendered)
  const page = await sharp({ create: { width, height, channels: 4, background: '#0000' } })
    .composite(
      rendered.flatMap(({ pixels, width: across, height: down }, index) => {
        const [left, top] = places[index]!
        return pixels ? [{ input: pixels, raw: { width: across, height: down, channels: 4 as const }, left, top }] : []
      }),
    )
    .png({ palette: true, quality: 95, effort: 7, dither: 0.5 })
    .toBuffer()
  const regions = rendered.map(({ name, box, ...size }, index) => {
    const [x, y] = places[index]!
    const rim = drawings.get(name)
    const inner = typeof rim === 'object' && 'plain' in rim ? plainRim : 0
    return { name, box, x: x + inner, y: y + inner, width: size.width - inner * 2, height: size.height - inner * 2 }
  })
  return { regions, page, width, height }
}

/** Packs the regions in rows, each as high as its first region, with the width that wastes the least. */
function packRows(sizes: { width: number; height: number }[]): {
  places: [number, number][]
  width: number
  height: number
} {
  const widest = Math.max(...sizes.map(({ width }) => width), 1) + gap * 2
  const attempts = [256, 384, 512, 768, 1024, 1280, 1536, 2048]
    .filter(width => width >= widest)
    .map(width => {
      const places: [number, number][] = []
      let x = gap
      let y = gap
      let row = 0
      for (const size of sizes) {
        if (x + size.width + gap > width) {
          x = gap
          y += row + gap
          row = 0
        }
        places.push([x, y])
        x += size.width + gap
        row = Math.max(row, size.height)
      }
      return { places, width, height: y + row + gap }
    })
  const fitting = attempts.filter(({ height }) => height <= 2048)
  const best = (fitting.length ? fitting : attempts).sort((a, b) => a.width * a.height - b.width * b.height)[0]
  if (!best || best.height > 4096) throw new Error('the drawings need a smaller detail to fit one page')
  return best
}

async function renderDrawing(
  name: string,
  drawing: Drawing,
  frame: Box,
  detail: number,
): Promise<Rendered | undefined> {
  if (typeof drawing === 'object' && 'plain' in drawing) {
    const pixels = await sharp({ create: { width: plain, height: plain, channels: 4, background: drawing.plain } })
      .raw()
      .toBuffer()
    return { name, box: drawing.box, width: plain, height: plain, pixels }
  }
  if (typeof drawing === 'object') {
    const width = Math.ceil(drawing.blank.width * detail)
    const height = Math.ceil(drawing.blank.height * detail)
    return { name, box: drawing.blank, width, height, pixels: undefined }
  }
  const across = frame.width * outskirts
  const down = frame.height * outskirts
  const around = {
    x: frame.x - across,
    y: frame.y - down,
    width: frame.width + across * 2,
    height: frame.height + down * 2,
  }
  const coarse = Math.min(0.25, 640 / around.width) * Math.min(detail, 1)
  const rough = await inkOf(drawing, around, coarse, 2)
  return rough && inkOf(drawing, rough.box, detail, 0, name)
}

/** A drawing, cut down to the part that isn't empty. */
async function inkOf(svg: string, area: Box, detail: number, margin: number, name = ''): Promise<Rendered | undefined> {
  const width = Math.ceil(area.width * detail)
  const height = Math.ceil(area.height * detail)
  const shownWidth = width / detail
  const shownHeight = height / detail
  const document = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${area.x} ${area.y} ${shownWidth} ${shownHeight}">${svg}</svg>`
  const pixels = await sharp(Buffer.from(document)).ensureAlpha().raw().toBuffer()
  let left = width
  let top = height
  let right = -1
  let bottom = -1
  for (let y = 0, at = 3; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      if (!pixels[at]) continue
      if (x < left) left = x
      if (x > right) right = x
      if (y < top) top = y
      bottom = y
    }
  }
  if (right < 0) return undefined
  left = Math.max(left - margin, 0)
  top = Math.max(top - margin, 0)
  right = Math.min(right + margin, width - 1)
  bottom = Math.min(bottom + margin, height - 1)
  const across = right - left + 1
  const down = bottom - top + 1
  const box = { x: area.x + left / detail, y: area.y + top / detail, width: across / detail, height: down / detail }
  const cut = Buffer.alloc(across * down * 4)
  for (let y = 0; y < down; y++)
    pixels.copy(cut, y * across * 4, ((top + y) * width + left) * 4, ((top + y) * width + right + 1) * 4)
  return { name, box, width: across, height: down, pixels: cut }
}
