import { extname, join } from 'node:path'
import sharp from 'sharp'
import { svgDocument } from './art'
import type { Picture } from './kit'
import { madeOnce, putFile } from './putFile'
import { withRoom } from './withRoom'

/** Draws each picture to its path. A picture that was drawn before comes from the cache until its drawing changes. */
export async function drawPictures(pictures: readonly Picture[], publicFolder: string): Promise<void> {
  const different = [...new Map(pictures.map(picture => [picture.path, picture])).values()]
  for (const picture of pictures) {
    const same = different.find(other => other.path === picture.path)
    if (same?.svg !== picture.svg) throw new Error(`"${picture.path}" is drawn twice, and not alike`)
  }
  // The largest take longest: at the end, all processors would wait for them.
  const area = ({ width, height }: Picture) => width * height
  different.sort((one, other) => area(other) - area(one))
  await Promise.all(different.map(picture => drawPicture(picture, publicFolder)))
}

async function drawPicture(picture: Picture, publicFolder: string): Promise<void> {
  const { path, width, height, svg, quality = 82 } = picture
  const type = extname(path)
  const smooth = svg.includes('<linearGradient') && width > 2000
  const bytes = await madeOnce('pictures', [width, height, quality, smooth, svg].join(), type, () =>
    withRoom(picture, () => render(svgDocument(width, height, svg), type, quality, smooth)),
  )
  await putFile(join(publicFolder, path), bytes)
}

function render(svg: string, type: string, quality: number, smooth: boolean): Promise<Buffer> {
  const image = sharp(Buffer.from(svg))
  // Flat drawings have few colours: a palette makes the file a quarter as large, and nobody sees the difference.
  if (type === '.png') return image.png({ palette: true, quality: 90, effort: 7, dither: 0.6 }).toBuffer()
  if (type === '.jpg' || type === '.jpeg') return image.jpeg({ quality, mozjpeg: true }).toBuffer()
  // A sky would show stripes if it was packed like a photo.
  if (smooth) return image.webp({ nearLossless: true, quality: 60, effort: 5 }).toBuffer()
  return image.webp({ quality, effort: 5, smartSubsample: true }).toBuffer()
}
