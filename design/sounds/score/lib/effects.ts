// Reads effects.txt (its notation is told in the README) and makes each effect from its layers.
import { dice, filter, gainOf, middleOf, peakOf, RATE, reverberate } from './dsp'
import { DRUMS, instrumentOf, type PlayedNote, play } from './instruments'
import { pitchOf } from './song'

/** What a line sets, by its names. */
type Options = Record<string, number>

/** An instrument with its notes, or a noise. */
interface Layer {
  kind: string
  notes: string
  options: Options
}

interface Effect {
  name: string
  layers: Layer[]
  options: Options
}

export function readEffects(text: string): Effect[] {
  const effects: Effect[] = []
  for (const line of text.split('\n')) {
    if (!line.trim() || line.startsWith('#')) continue
    const [head = '', notes = ''] = line.split(':')
    const [word = '', ...rest] = head.trim().split(/\s+/)
    const options = optionsIn(rest)
    if (/^\s/.test(line)) effects.at(-1)!.layers.push({ kind: word, notes: notes.trim(), options })
    else effects.push({ name: word, layers: [], options })
  }
  return effects
}

function optionsIn(words: string[]): Options {
  const options: Options = {}
  for (const [index, word] of words.entries()) if (index % 2 === 0) options[word] = Number(words[index + 1])
  return options
}

export async function makeEffect({ name, layers, options: { room = 0.5, wet = -18 } }: Effect): Promise<Float32Array> {
  const made = await Promise.all(
    layers.map(async layer => {
      const { start = 0, level = 0 } = layer.options
      return { level, offset: Math.round(start * RATE), sound: await makeLayer(layer, name) }
    }),
  )
  const dry = new Float32Array(Math.max(...made.map(({ sound, offset }) => sound.length + offset)))
  for (const { level, offset, sound } of made) {
    const gain = gainOf(level) / Math.max(peakOf([sound]), 1e-6)
    for (let at = 0; at < sound.length; at++) dry[at + offset]! += sound[at]! * gain
  }
  const [left, right] = reverberate(dry, room)
  const out = left.map((value, i) => (dry[i] ?? 0) + (value + right[i]!) * 0.7 * gainOf(wet))
  return filter(out, 'highpass', 90)
}

async function makeLayer({ kind, notes, options }: Layer, name: string): Promise<Float32Array> {
  const random = dice(`${name} ${kind} ${notes}`)
  if (kind === 'air') return air(options, random)
  if (kind === 'glide') return glide(options)
  if (kind === 'crackle') return crackle(options, random)
  return played(kind, notes, options)
}

const ACCENTS: Record<string, number> = { '!': 20, '?': -24 }
/** The seconds before the first note, for what starts early. */
const LEAD = 0.1

/** The notes of a layer: each token is a step long, "-" holds the last ones, and "." is silent. */
function notesIn(text: string, { step = 0.1, touch = 92 }: Options, drums: boolean): PlayedNote[] {
  const notes: PlayedNote[] = []
  let sounding: PlayedNote[] = []
  for (const [index, token] of text.split(/\s+/).entries()) {
    if (token === '-') {
      for (const note of sounding) note.length += step
      continue
    }
    const accent = ACCENTS[token.slice(-1)] ?? 0
    const body = accent ? token.slice(0, -1) : token
    const start = LEAD + index * step
    const note = (pitch: number) => ({ start, length: step, pitch, velocity: touch + accent })
    if (token === '.') sounding = []
    else if (drums) sounding = [...body].map(letter => note(DRUMS[letter]!))
    else sounding = body.split('+').map(name => note(pitchOf(name)))
    notes.push(...sounding)
  }
  return notes
}

async function played(instrument: string, text: string, options: Options): Promise<Float32Array> {
  const { ring = 1.2, fade = 0 } = options
  const { drums = false, hold } = instrumentOf(instrument)
  const notes = notesIn(text, options, drums)
  const end = Math.max(...notes.map(note => note.start + note.length))
  // What is struck or plucked rings on.
  if (hold === undefined) for (const note of notes) note.length = Math.max(note.length, ring)
  const from = Math.round(LEAD * RATE)
  const out = middleOf(await play(instrument, notes, end + ring + 0.4)).subarray(from)
  if (fade) {
    // A hand on the strings: the last note dies away in this time.
    const last = Math.round((notes.at(-1)!.start - LEAD) * RATE)
    for (let i = last; i < out.length; i++) out[i]! *= Math.exp((-3 * (i - last)) / RATE / fade)
  }
  return out
}

const swell = (part: number, attack: number) =>
  (part < attack
    ? Math.sin((Math.PI / 2) * (part / attack))
    : Math.cos((Math.PI / 2) * ((part - attack) / (1 - attack)))) ** 1.5

/** Wind whose pitch moves: band-passed noise. */
function air(options: Options, random: () => number): Float32Array {
  const { from = 0, to = 0, seconds = 0, attack = 0.4, q = 1.2 } = options
  const out = new Float32Array(Math.round(seconds * RATE))
  let low = 0
  let band = 0
  for (let i = 0; i < out.length; i++) {
    const part = i / out.length
    const f = 2 * Math.sin((Math.PI * from * (to / from) ** part) / RATE)
    low += f * band
    band += f * (random() * 2 - 1 - low - band / q)
    out[i] = band * swell(part, attack)
  }
  return out
}

/** A tone that slides, with an optional wobble (times a second) of some depth in semitones. */
function glide(options: Options): Float32Array {
  const { from = 0, to = 0, seconds = 0, attack = 0.05, wobble = 0, depth = 2, reed = 0.15 } = options
  const out = new Float32Array(Math.round(seconds * RATE))
  let phase = 0
  for (let i = 0; i < out.length; i++) {
    const part = i / out.length
    const bend = depth * (1 - part) * Math.sin((2 * Math.PI * wobble * i) / RATE)
    phase += (2 * Math.PI * from * (to / from) ** part * 2 ** (bend / 12)) / RATE
    out[i] = (Math.sin(phase) + reed * Math.sin(2 * phase) + reed * 0.6 * Math.sin(3 * phase)) * swell(part, attack)
  }
  return out
}

/** Paper, sparks, scratching: short grains of noise, `rate` a second, in waves when `waves` is given. */
function crackle(options: Options, random: () => number): Float32Array {
  const { from = 0, to = 0, seconds = 0, rate = 120, attack = 0.2, grain = 0.004, waves = 0 } = options
  const out = new Float32Array(Math.round(seconds * RATE))
  const pause = () => Math.max(20, Math.round((RATE / rate) * -Math.log(1 - random() * 0.98)))
  for (let at = 0; at < out.length; at += pause()) {
    const size = Math.round(grain * (0.5 + 1.5 * random()) * RATE)
    const part = at / out.length
    const loud =
      (0.2 + 0.8 * random() ** 2) * swell(part, attack) * (waves ? Math.abs(Math.sin(Math.PI * waves * part)) : 1)
    const centre = from + (to - from) * random()
    const f = 2 * Math.sin((Math.PI * centre) / RATE)
    let low = 0
    let band = 0
    for (let i = 0; i < size * 2 && at + i < out.length; i++) {
      low += f * band
      band += f * ((i < size ? random() * 2 - 1 : 0) - low - band / 1.5)
      out[at + i]! += band * loud * Math.min(1, i / 12) * Math.exp(-i / size)
    }
  }
  // Small loudspeakers hiss above that.
  return filter(filter(out, 'lowpass', 5500), 'lowpass', 7000)
}
