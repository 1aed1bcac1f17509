import { extname, join } from 'node:path'
import sharp from 'sharp'
import { logo, place, type Svg, svgDocument } from './art'
import { starBurst } from './art/rewards'
import { loadingDots, logRunner } from './art/waiting'
import { madeOnce, putFile } from './putFile'

interface MovingPicture {
  path: string
  width: number
  height: number
  /** The drawing at a moment from 0 to 1. Most pictures begin anew without a jump. */
  draw: (moment: number) => Svg
  frames: number
  seconds: number
}

/** The app's animated pictures, for things that always move in the same way. */
const movingPictures: readonly MovingPicture[] = [
  { path: 'assets/x/images/moq_loading.webp', width: 700, height: 810, draw: logRunner, frames: 14, seconds: 0.62 },
  { path: 'assets/x/images/text_loading.webp', width: 300, height: 120, draw: loadingDots, frames: 20, seconds: 1 },
  { path: 'assets/x/images/eff-1.webp', width: 736, height: 414, draw: starBurst, frames: 16, seconds: 0.67 },
  { path: 'assets/x/video/logo.webp', width: 694, height: 828, draw: logoOnce, frames: 36, seconds: 1.5 },
]

/** The logo for a picture that is played once, and so ends with the whole logo. */
function logoOnce(moment: number): Svg {
  return place(0, 0, logo(Math.min(1, (moment * 36) / 35)), { scale: 2 / 3 })
}

export async function buildMovingPictures(publicFolder: string): Promise<void> {
  await Promise.all(movingPictures.map(picture => drawMovingPicture(picture, publicFolder)))
}

export async function drawMovingPicture(picture: MovingPicture, publicFolder: string): Promise<void> {
  const { path, width, height, draw, frames, seconds } = picture
  const drawings = Array.from({ length: frames }, (_, frame) => svgDocument(width, height, draw(frame / frames)))
  const bytes = await madeOnce('pictures', [seconds, ...drawings].join(), extname(path), () => {
    const moving = sharp(
      drawings.map(drawing => Buffer.from(drawing)),
      { join: { animated: true } },
    )
    const timing = { loop: 0, delay: Math.round((seconds * 1000) / frames) }
    const packed = path.endsWith('.gif')
      ? moving.gif({ effort: 7, dither: 0, interFrameMaxError: 2, ...timing })
      : moving.webp({ quality: 75, effort: 5, ...timing })
    return packed.toBuffer()
  })
  await putFile(join(publicFolder, path), bytes)
}
