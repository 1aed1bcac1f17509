// The app's own pieces of music: how they sound, and the notes that they are made of.
import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { instrumentOf } from '../../design/sounds/score/lib/instruments'
import { perform, readSong } from '../../design/sounds/score/lib/song'
import { sampleRate } from './voices'

const sounds = new URL('../../design/sounds/', import.meta.url)

/** A piece as samples at the rate of the voices. Its first bar begins at 0, and after the last one it can begin anew. */
export async function recorded(name: string): Promise<Float32Array> {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { channelData, sampleRate: rate } = decoder.decode(readFileSync(new URL(`audio/${name}.mp3`, sounds)))
  decoder.free()
  const left = channelData[0]!
  const right = channelData[1] ?? left
  const step = rate / sampleRate
  return Float32Array.from({ length: Math.floor(left.length / step) }, (_, index) => {
    let sum = 0
    for (let at = index * step; at < (index + 1) * step; at++) sum += left[at]! + right[at]!
    return sum / step / 2
  })
}

/** How many bars a tune has. A piece has several tunes, one after the other. */
export const tuneBars = 8
/** How many beats a bar has. */
export const barBeats = 4

/** The lowest and the highest note that children sing with ease, in MIDI numbers: from G below middle C to A above it. */
const lowest = 55
const highest = 69

export interface Tune {
  /** In beats a minute. */
  tempo: number
  /** The note at a beat, as a MIDI number. */
  noteAt(beat: number): number
}

/**
 * A piece's tempo, and its tune from a bar on: the note at each beat. Where the tune rests, the note of another
 * instrument counts.
 */
export function tuneOf(name: string, bar: number): Tune {
  const song = readSong(readFileSync(new URL(`score/music/${name}.txt`, sounds), 'utf8'), name)
  const { notes, bars } = perform(song)
  const played = [...notes].flatMap(([{ instrument }, all]) =>
    instrumentOf(instrument).drums ? [] : all.filter(({ pitch }) => pitch >= 60),
  )
  const heardAt = (beat: number) => {
    const heard = played.filter(note => note.at <= beat && note.at + note.beats > beat)
    const tune = heard.filter(({ figure }) => !figure)
    return Math.max(...(tune.length ? tune : heard).map(({ pitch }) => pitch))
  }
  // The list is in half beats, and begins one bar early, as some words are sung ahead of their bar.
  const before = 2 * barBeats
  let last = 64
  const sung = Array.from({ length: before + 4 * tuneBars * barBeats }, (_, half) => {
    const pitch = heardAt(mod((half - before) / 2 + bar * barBeats, bars * barBeats))
    const octaves = [-36, -24, -12, 0, 12].map(octave => pitch + octave)
    const possible = octaves.filter(note => note >= lowest && note <= highest)
    last = possible.toSorted((one, other) => Math.abs(one - last) - Math.abs(other - last))[0] ?? last
    return last
  })
  return { tempo: song.tempo, noteAt: beat => sung[before + Math.floor(2 * beat)]! }
}

const mod = (value: number, length: number) => ((value % length) + length) % length
