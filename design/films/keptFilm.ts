import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { keepFile } from '../putFile'
import { drawCast, type Film } from './film'
import { contentOf, cueTable, makeFilm } from './makeFilm'

const cache = join(import.meta.dirname, '../../.cache/films')

/** Makes a film, or takes it from the cache while nothing that it shows or says has changed. */
export async function keptFilm(film: Film): Promise<{ mp4: Uint8Array; cues: string }> {
  const { cast, clips } = film
  const motions = new Set(clips.flatMap(({ lines }) => lines.map(({ motion = 'speak' }) => motion)))
  const looks = [...motions].map(motion =>
    drawCast(
      cast,
      cast.map(() => ({ motion, moment: 0.5, mouth: undefined })),
    ),
  )
  const hash = createHash('sha1')
    .update(JSON.stringify([contentOf(film), looks]))
    .digest('hex')
  const kept = join(cache, hash)
  try {
    return { mp4: await readFile(`${kept}.mp4`), cues: await readFile(`${kept}.csv`, 'utf8') }
  } catch {
    const made = await makeFilm(film)
    const cues = cueTable(made)
    await keepFile(`${kept}.mp4`, made.mp4)
    await keepFile(`${kept}.csv`, cues)
    return { mp4: made.mp4, cues }
  }
}
