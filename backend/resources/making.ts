import { deflateSync } from 'node:zlib'
import sharp from 'sharp'
import { type Svg, svgDocument } from '../../design/art'
import type { Recipe } from './Shelf'
import { speak, voiceOf } from './speech'

/** `scale` 1 fits the 2208 x 1242 canvas. */
export function drawn(width: number, height: number, content: Svg, scale = 1): Recipe {
  const svg = svgDocument(width, height, content)
  // A wide sky shows stripes when it is packed as a photo.
  const smooth = width > 2000 && svg.includes('<linearGradient')
  return {
    from: `${scale} ${smooth} ${svg}`,
    make: () =>
      sharp(Buffer.from(svg), { density: 72 * scale })
        .webp(smooth ? { nearLossless: true, quality: 60 } : { quality: 84, smartSubsample: true })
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
  return { from: JSON.stringify([text, voiceOf(speaker)]), make: async () => (await speak(text, speaker)).mp3 }
}
