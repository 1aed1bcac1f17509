import { lessonScenes, place } from '../art'
import type { Film, FilmClip, FilmLine } from './film'

// The film's size: that of the telephone's glass, with everything drawn at four fifths.
const width = 416
const height = 796
const size = 0.8

/** What Jim says, such as "Listen! What is it?", or that with a motion. Where it is missing, he waits for the child. */
export type Said = string | [say: string, motion: string]

/** Jim in the telephone, from the knees up, before one of the places. */
export function callFilm(from: keyof typeof lessonScenes, said: Readonly<Record<string, Said | undefined>>): Film {
  return {
    width,
    height,
    behind: place(width / 2 - 1128 * size, height - 1206 * size, lessonScenes[from](2208), { scale: size }),
    cast: [{ who: 'jim', x: width / 2, feet: height + 80 * size, height: 666 * size }],
    clips: Object.entries(said).map(([name, line]): FilmClip => ({ name, lines: line ? [lineOf(line)] : [] })),
  }
}

function lineOf(said: Said): FilmLine {
  const [say, motion] = typeof said === 'string' ? [said] : said
  return { who: 'jim', say, motion }
}
