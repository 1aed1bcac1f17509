import {
  filter,
  gainOf,
  lengthOf,
  limit,
  loudness,
  middleOf,
  peakOf,
  RATE,
  reverberate,
  type Sound,
  scale,
} from './dsp'
import { play } from './instruments'
import { type PlayedSong, perform, type Song } from './song'

/** The seconds before the first beat, for notes that start early. */
const LEAD = 0.15
/** The seconds in which the last notes ring on. */
const RING = 4

/**
 * Every part is recorded alone, brought to its level by measured loudness, and put in a room. Tablets have one
 * loudspeaker.
 */
export async function mixSong(song: Song): Promise<{ music: PlayedSong; sound: Sound }> {
  const music = perform(song)
  const length = Math.round(music.seconds * RATE)
  const dry = new Float32Array(length)
  const send = new Float32Array(length)
  const recorded = await Promise.all(
    Array.from(music.notes, async ([part, notes]) => {
      const early = notes.map(note => ({ ...note, start: note.start + LEAD }))
      return { part, sound: notes.length ? await play(part.instrument, early, music.seconds + RING) : undefined }
    }),
  )
  for (const { part, sound } of recorded) {
    if (!sound) continue
    const placed = wrap(filter(middleOf(sound), 'highpass', part.cut), length, Math.round(LEAD * RATE))
    scale([placed], gainOf(part.level - 20 - loudness([placed])))
    for (let i = 0; i < length; i++) {
      dry[i]! += placed[i]!
      send[i]! += placed[i]! * gainOf(part.wet)
    }
  }
  const echo = wrap(middleOf(reverberate(send, song.room)), length, 0)
  for (let i = 0; i < length; i++) dry[i]! += echo[i]! * gainOf(song.wet)
  return { music, sound: [dry] }
}

/** What rings on after the end of a loop sounds at its start. */
function wrap(channel: Float32Array, length: number, lead: number): Float32Array {
  const out = new Float32Array(length)
  for (let i = 0; i < channel.length; i++) out[(i - lead + length) % length]! += channel[i]!
  return out
}

/** Brings a sound to its loudness and keeps its peaks down. */
export function master(channels: Sound, target: number, ceiling: number): { loudness: number; peak: number } {
  for (let round = 0; round < 3; round++) {
    scale(channels, gainOf(target - loudness(channels)))
    limit(channels, ceiling)
  }
  return { loudness: loudness(channels), peak: 20 * Math.log10(peakOf(channels)) }
}

/** Cuts the silence before a sound and its inaudible end. */
export function trim(channels: Sound): Sound {
  const peak = peakOf(channels)
  const isLouder = (index: number, than: number) => channels.some(channel => Math.abs(channel[index]!) > than)
  let start = 0
  let end = lengthOf(channels) - 1
  while (start < end && !isLouder(start, peak * 0.02)) start++
  while (end > start && !isLouder(end, peak * 0.006)) end--
  const fadeIn = Math.round(0.001 * RATE)
  start = Math.max(0, start - fadeIn)
  const fadeOut = Math.round(Math.min(0.08, (end - start) / RATE / 3) * RATE)
  return channels.map(channel => {
    const cut = channel.slice(start, end + 1)
    for (let i = 0; i < fadeIn; i++) cut[i]! *= i / fadeIn
    for (let i = 0; i < fadeOut; i++) cut[cut.length - 1 - i]! *= i / fadeOut
    return cut
  })
}

/** Makes a sound exactly `seconds` long; without a length it stays as it is. */
export function cut(channels: Sound, seconds: number | undefined): Sound {
  if (!seconds) return channels
  const length = Math.round(seconds * RATE)
  const fade = Math.round(0.12 * RATE)
  return channels.map(channel =>
    Float32Array.from({ length }, (_, i) => (channel[i] ?? 0) * Math.min(1, (length - i) / fade)),
  )
}
