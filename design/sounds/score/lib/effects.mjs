// Reads effects.txt (its notation is told in the README) and makes each effect from its layers.
import { dice, filter, gainOf, peakOf, RATE, reverberate } from './dsp.mjs'
import { DRUMS, INSTRUMENTS, play } from './instruments.mjs'
import { pitchOf } from './song.mjs'

export function readEffects(text) {
  const effects = []
  for (const line of text.split('\n')) {
    if (!line.trim() || line.startsWith('#')) continue
    const [head, notes] = line.split(':'),
      [word, ...rest] = head.trim().split(/\s+/),
      options = {}
    for (let i = 0; i < rest.length; i += 2) options[rest[i]] = Number(rest[i + 1])
    if (/^\s/.test(line))
      effects.at(-1).layers.push({ kind: word, notes: notes?.trim(), level: 0, start: 0, ...options })
    else effects.push({ name: word, loudness: -16, room: 0.5, wet: -18, layers: [], ...options })
  }
  return effects
}

export async function makeEffect({ name, layers, room, wet }) {
  const made = await Promise.all(layers.map(layer => makeLayer(layer, name)))
  const length = Math.max(...made.map((sound, i) => sound.length + Math.round(layers[i].start * RATE)))
  const dry = new Float32Array(length)
  made.forEach((sound, i) => {
    const gain = gainOf(layers[i].level) / Math.max(peakOf([sound]), 1e-6),
      offset = Math.round(layers[i].start * RATE)
    for (let at = 0; at < sound.length; at++) dry[at + offset] += sound[at] * gain
  })
  const [left, right] = reverberate(dry, room),
    out = new Float32Array(left.length)
  for (let i = 0; i < out.length; i++) out[i] = (dry[i] ?? 0) + (left[i] + right[i]) * 0.7 * gainOf(wet)
  return filter(out, 'highpass', 90)
}

async function makeLayer(layer, name) {
  const random = dice(`${name} ${layer.kind} ${layer.notes ?? ''}`)
  if (layer.kind === 'air') return air(layer, random)
  if (layer.kind === 'glide') return glide(layer)
  if (layer.kind === 'crackle') return crackle(layer, random)
  const { step = 0.1, touch = 92, ring = 1.2, fade = 0 } = layer,
    notes = []
  layer.notes.split(/\s+/).forEach((token, index) => {
    if (token === '.') return
    if (token === '-') {
      for (const note of notes.filter(each => each.end === index)) {
        note.end++
        note.length += step
      }
      return
    }
    const accent = { '!': 20, '?': -24 }[token.at(-1)] ?? 0,
      body = accent ? token.slice(0, -1) : token
    const pitches = INSTRUMENTS[layer.kind]?.drums
      ? [...body].map(letter => DRUMS[letter])
      : body.split('+').map(pitchOf)
    for (const pitch of pitches)
      notes.push({ start: 0.1 + index * step, length: step, pitch, velocity: touch + accent, end: index + 1 })
  })
  const end = Math.max(...notes.map(note => note.start + note.length))
  const struck = INSTRUMENTS[layer.kind].hold === undefined
  for (const note of notes) if (struck) note.length = Math.max(note.length, ring)
  const [left, right] = await play(layer.kind, notes, end + ring + 0.4)
  const from = Math.round(0.1 * RATE),
    out = new Float32Array(left.length - from)
  for (let i = 0; i < out.length; i++) out[i] = (left[i + from] + right[i + from]) / 2
  if (fade) {
    // a hand on the strings: the last note dies away in this time
    const last = Math.round((notes.at(-1).start - 0.1) * RATE)
    for (let i = last; i < out.length; i++) out[i] *= Math.exp((-3 * (i - last)) / RATE / fade)
  }
  return out
}

const swell = (part, attack) =>
  (part < attack
    ? Math.sin((Math.PI / 2) * (part / attack))
    : Math.cos((Math.PI / 2) * ((part - attack) / (1 - attack)))) ** 1.5

/** Wind whose pitch moves: band-passed noise. */
function air({ from, to, seconds, attack = 0.4, q = 1.2 }, random) {
  const length = Math.round(seconds * RATE),
    out = new Float32Array(length)
  let low = 0,
    band = 0
  for (let i = 0; i < length; i++) {
    const part = i / length,
      f = 2 * Math.sin((Math.PI * from * (to / from) ** part) / RATE)
    low += f * band
    band += f * (random() * 2 - 1 - low - band / q)
    out[i] = band * swell(part, attack)
  }
  return out
}

/** A tone that slides, with an optional wobble (times a second) of some depth in semitones. */
function glide({ from, to, seconds, attack = 0.05, wobble = 0, depth = 2, reed = 0.15 }) {
  const length = Math.round(seconds * RATE),
    out = new Float32Array(length)
  let phase = 0
  for (let i = 0; i < length; i++) {
    const part = i / length,
      bend = depth * (1 - part) * Math.sin((2 * Math.PI * wobble * i) / RATE)
    phase += (2 * Math.PI * from * (to / from) ** part * 2 ** (bend / 12)) / RATE
    out[i] = (Math.sin(phase) + reed * Math.sin(2 * phase) + reed * 0.6 * Math.sin(3 * phase)) * swell(part, attack)
  }
  return out
}

/** Paper, sparks, scratching: short grains of noise, `rate` a second, in waves when `waves` is given. */
function crackle({ from, to, seconds, rate = 120, attack = 0.2, grain = 0.004, waves = 0 }, random) {
  const length = Math.round(seconds * RATE),
    out = new Float32Array(length)
  for (let at = 0; at < length; at += Math.max(20, Math.round((RATE / rate) * -Math.log(1 - random() * 0.98)))) {
    const size = Math.round(grain * (0.5 + 1.5 * random()) * RATE),
      part = at / length
    const loud =
      (0.2 + 0.8 * random() ** 2) * swell(part, attack) * (waves ? Math.abs(Math.sin(Math.PI * waves * part)) : 1)
    const centre = from + (to - from) * random(),
      f = 2 * Math.sin((Math.PI * centre) / RATE)
    let low = 0,
      band = 0
    for (let i = 0; i < size * 2 && at + i < length; i++) {
      low += f * band
      band += f * ((i < size ? random() * 2 - 1 : 0) - low - band / 1.5)
      out[at + i] += band * loud * Math.min(1, i / 12) * Math.exp(-i / size)
    }
  }
  return filter(filter(out, 'lowpass', 5500), 'lowpass', 7000) // small loudspeakers hiss above that
}
