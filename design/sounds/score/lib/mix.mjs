import { filter, gainOf, limit, loudness, peakOf, RATE, reverberate, scale } from './dsp.mjs'
import { play } from './instruments.mjs'
import { perform } from './song.mjs'

const LEAD = 0.15 // seconds before the first beat, for notes that start early

/** Every part is recorded alone, brought to its level by measured loudness, and put in a room. Tablets have one loudspeaker. */
export async function mixSong(song) {
  const music = perform(song)
  const length = Math.round(music.seconds * RATE),
    ring = 4
  const dry = new Float32Array(length),
    send = new Float32Array(length)
  const recorded = await Promise.all(
    [...music.notes].map(async ([part, notes]) => {
      if (!notes.length) return
      const early = notes.map(note => ({ ...note, start: note.start + LEAD }))
      return { part, sound: await play(part.instrument, early, music.seconds + ring) }
    }),
  )
  for (const { part, sound } of recorded.filter(Boolean)) {
    const placed = wrap(filter(middleOf(sound), 'highpass', part.cut), length, Math.round(LEAD * RATE))
    scale([placed], gainOf(part.level - 20 - loudness([placed])))
    for (let i = 0; i < length; i++) {
      dry[i] += placed[i]
      send[i] += placed[i] * gainOf(part.wet)
    }
  }
  const echo = wrap(middleOf(reverberate(send, song.room)), length, 0)
  for (let i = 0; i < length; i++) dry[i] += echo[i] * gainOf(song.wet)
  return { music, sound: [dry] }
}

const middleOf = ([left, right]) => left.map((value, i) => (value + right[i]) / 2)

/** What rings on after the end of a loop sounds at its start. */
function wrap(channel, length, lead) {
  const out = new Float32Array(length)
  for (let i = 0; i < channel.length; i++) out[(i - lead + length) % length] += channel[i]
  return out
}

/** Brings a sound to its loudness and keeps its peaks down. */
export function master(channels, target, ceiling) {
  for (let round = 0; round < 3; round++) {
    scale(channels, gainOf(target - loudness(channels)))
    limit(channels, ceiling)
  }
  return { loudness: loudness(channels), peak: 20 * Math.log10(peakOf(channels)) }
}

/** Cuts the silence before a sound and its inaudible end. */
export function trim(channels) {
  const peak = peakOf(channels),
    audible = index => channels.some(channel => Math.abs(channel[index]) > peak * 0.006)
  let start = 0,
    end = channels[0].length - 1
  while (start < end && !channels.some(channel => Math.abs(channel[start]) > peak * 0.02)) start++
  while (end > start && !audible(end)) end--
  start = Math.max(0, start - Math.round(0.001 * RATE))
  const fadeIn = Math.round(0.001 * RATE),
    fadeOut = Math.round(Math.min(0.08, (end - start) / RATE / 3) * RATE)
  return channels.map(channel => {
    const cut = channel.slice(start, end + 1)
    for (let i = 0; i < fadeIn; i++) cut[i] *= i / fadeIn
    for (let i = 0; i < fadeOut; i++) cut[cut.length - 1 - i] *= i / fadeOut
    return cut
  })
}

/** Makes a sound exactly `seconds` long; without a length it stays as it is. */
export function cut(channels, seconds) {
  if (!seconds) return channels
  const length = Math.round(seconds * RATE),
    fade = Math.round(0.12 * RATE)
  return channels.map(channel =>
    Float32Array.from({ length }, (_, i) => (channel[i] ?? 0) * Math.min(1, (length - i) / fade)),
  )
}
