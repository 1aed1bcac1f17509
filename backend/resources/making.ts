import { deflateSync } from 'node:zlib'
import sharp from 'sharp'
import { type Svg, svgDocument } from '../../design/art'
import { asSaid } from './asSaid'
import type { Recipe } from './Shelf'
import { letterTimes, speak, voiceOf } from './speech'

/** The recipe for a drawing as WebP. `scale` 1 fits the 2208 x 1242 canvas. */
export function drawn(width: number, height: number, content: Svg, scale = 1): Recipe {
  const svg = svgDocument(width, height, content)
  // A wide sky shows stripes when it is packed as a photo.
  const smooth = width > 2000 && svg.includes('<linearGradient')
  return {
    from: `${scale} ${smooth} ${svg}`,
    make: () =>
      sharp(Buffer.from(svg), { density: 72 * scale })
        .webp(
          smooth
            ? { nearLossless: true, quality: 60 }
            : { quality: 84, alphaQuality: 85, effort: 6, smartSubsample: true },
        )
        .toBuffer(),
  }
}

export function json(content: unknown): Recipe {
  const text = JSON.stringify(content)
  return { from: text, make: async () => text }
}

/** JSON as one zlib stream. */
export function packed(content: unknown): Recipe {
  const text = JSON.stringify(content)
  return { from: text, make: async () => deflateSync(text) }
}

export function sound(text: string | undefined, speaker = 'teacher'): Recipe | undefined {
  if (!text || text.length > 2000) return undefined
  return {
    from: JSON.stringify([asSaid(text), voiceOf(speaker, text)]),
    make: async () => (await speak(text, speaker)).mp3,
  }
}

/** The recipe for a list of when each letter of a text is heard. */
export const soundTimes = (text: string, speaker: string): Recipe => ({
  from: JSON.stringify(['times', text, asSaid(text), voiceOf(speaker, text)]),
  make: async () => JSON.stringify(letterTimes(text, await speak(text, speaker))),
})

interface Size {
  width: number
  height: number
}

/** Lessons beside the telephone need their pictures as JPEG, as PNG with a clear ground, and as moving ones. */
export const photo = ({ width, height }: Size, content: Svg): Recipe => painted('photo', width, height, content)
export const cutOut = ({ width, height }: Size, content: Svg): Recipe => painted('cut out', width, height, content)

function painted(kind: 'photo' | 'cut out', width: number, height: number, content: Svg): Recipe {
  const svg = svgDocument(width, height, content)
  const picture = () => sharp(Buffer.from(svg))
  return {
    from: `${kind} ${svg}`,
    make: () =>
      kind === 'photo'
        ? picture().jpeg({ quality: 82, mozjpeg: true }).toBuffer()
        : picture().png({ palette: true, quality: 90, effort: 7, dither: 0.6 }).toBuffer(),
  }
}

const frames = 20
const seconds = 1.6

/** The recipe for an animated picture that repeats for ever. */
export function movingPicture({ width, height }: Size, draw: (moment: number) => Svg): Recipe {
  const drawing = (moment: number) => svgDocument(width, height, draw(moment))
  return {
    // A second moment is in the text, so that a changed movement makes a new file.
    from: `moves ${drawing(0)}${drawing(0.3)}`,
    make: () =>
      sharp(
        Array.from({ length: frames }, (_, index) => Buffer.from(drawing(index / frames))),
        { join: { animated: true } },
      )
        .webp({ quality: 75, loop: 0, delay: (seconds * 1000) / frames })
        .toBuffer(),
  }
}
