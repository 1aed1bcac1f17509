// Sings songs to the app's own pieces of music.
import { asLoudAsAll, type Samples } from './loudness'
import { barBeats, recorded, tuneBars, tuneOf } from './music'
import { type Sung, sing } from './singing'
import type { Voice } from './speech'
import { sampleRate } from './voices'

/** A piece of music, and which of its tunes. */
interface Melody {
  piece: string
  part: number
}

/** A song's melody, and who sings it. */
export interface Music extends Melody {
  singers: Voice[]
  /** True where the singers take turns in the first verse; otherwise one of them sings it alone. */
  inTurns: boolean
}

/** A line to sing, by its number in the text. */
interface SongLine {
  line: number
  text: string
  singers: Voice[]
}

/** The lines as they are heard, each with the voices that sing it; all times are in seconds. */
interface SungSong {
  sung: { line: number; voices: Sung[] }[]
  /** The bars with which the rounds begin, and the one after the last round. */
  starts: number[]
  barSeconds: number
}

/** How many bars a line takes. */
const lineBars = 2
/** How many bars the music plays alone at the beginning and at the end. */
const around = 2
/** How many seconds a line may begin before the last one has ended. */
const overlap = 0.2

/** The two verses of a song: the first one is sung by one friend or by two in turns, the second by both together. */
export function roundsOf(texts: string[], { singers, inTurns }: Music): SongLine[][] {
  const verse = [...texts.entries()]
  // A text of three lines fills the tune when the last line is sung again.
  if (texts.length === 3) verse.push([2, texts[2]!])
  const alone = verse.map(([line, text], turn) => ({ line, text, singers: [singers[inTurns ? turn % 2 : 0]!] }))
  return [alone, verse.map(([line, text]) => ({ line, text, singers }))]
}

export function sungLines(rounds: SongLine[][], { piece, part }: Melody): SungSong {
  const { tempo, noteAt } = tuneOf(piece, part * tuneBars)
  const barSeconds = (60 / tempo) * barBeats
  const starts = [around]
  const sung = rounds.flatMap(lines => {
    const start = starts.at(-1)!
    let bar = start
    let free = 0
    const voicedLines = lines.map(({ line, text, singers }) => {
      const singHere = () =>
        singers.map(voice => {
          const beats = (bar - start) * barBeats
          const { samples, from, to } = sing(text, voice, tempo, beat => noteAt(beats + beat))
          return { samples, from: bar * barSeconds + from, to: bar * barSeconds + to }
        })
      let voices = singHere()
      if (voices[0]!.from < free - overlap) {
        bar++
        voices = singHere()
      }
      free = voices[0]!.to
      bar += lineBars
      return { line, voices }
    })
    starts.push(bar)
    return voicedLines
  })
  return { sung, starts, barSeconds }
}

const musicLoudness = 0.9
const voiceLoudness = 0.9
/** By which part the music gets softer while somebody sings. */
const room = 0.45
/** How many seconds the music takes to get softer. */
const soon = 0.2
/** How many seconds the music takes to begin anew. */
const atOnce = 0.02

/** The whole song: the sung lines with the music, which begins and ends alone. */
export async function song({ sung, starts, barSeconds }: SungSong, { piece, part }: Melody): Promise<Samples> {
  const music = await recorded(piece)
  const indexAt = (seconds: number) => Math.round(seconds * sampleRate)
  const begins = starts.map(bar => indexAt(bar * barSeconds))
  const last = begins.pop()!
  const [first = 0, second = first] = begins
  const tune = indexAt(part * tuneBars * barSeconds) + music.length
  // The tune begins anew with the second verse.
  const whole = Float32Array.from({ length: last + indexAt(around * barSeconds) }, (_, at) => {
    const anew = between(0, 1 + (at - second) / indexAt(atOnce), 1)
    const heard = music[(tune + at - first) % music.length]! * (1 - anew)
    return (heard + music[(tune + at - second) % music.length]! * anew) * musicLoudness * 32768
  })
  for (const { voices } of sung) {
    const from = indexAt(voices[0]!.from)
    const to = indexAt(voices[0]!.to)
    for (let at = from; at < to; at++) {
      whole[at]! *= 1 - room * between(0, Math.min(at - from, to - at) / indexAt(soon), 1)
    }
    for (const voice of voices) {
      for (const [index, sample] of asLoudAsAll(voice.samples).entries()) {
        whole[indexAt(voice.from) + index]! += (sample * voiceLoudness) / voices.length ** 0.75
      }
    }
  }
  const fade = indexAt(barSeconds)
  for (let at = 1; at <= fade; at++) whole[whole.length - at]! *= at / fade
  return asLoudAsAll(whole)
}

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most))
