// The mascot's own language: every syllable of a sentence becomes a short sung vowel. Its colour comes from the
// syllable's vowels, its melody from the tones and the mood, and it lands on the five notes that all music here shares.
import { dice, RATE } from './dsp'

/** The three strongest frequencies of a vowel in a small mouth, in hertz. */
type Formants = [number, number, number]
type Onset = 'hum' | 'pop' | 'glide' | 'breath'

interface Mood {
  /** The middle of its melody, in MIDI notes, and how far the tones reach from there. */
  centre: number
  reach: number
  /** Syllables a second. */
  pace: number
  /** How many semitones the melody has fallen by its end, and how many its last syllable turns up. */
  fall: number
  ending: number
}

interface Syllable {
  vowels: Formants[]
  nasal: boolean
  onset: Onset
  tone: number
}

/** A syllable in its place: times in seconds, pitches in MIDI notes. */
interface SungSyllable extends Syllable {
  at: number
  seconds: number
  from: number
  to: number
  loud: number
}

const HUM: Formants = [330, 1250, 2700]
const FORMANTS: Record<string, Formants> = {
  a: [960, 1520, 3000],
  o: [640, 1020, 2950],
  e: [610, 1420, 3000],
  i: [390, 2750, 3500],
  u: [430, 880, 2850],
  v: [390, 2250, 3100],
  E: [640, 2250, 3150],
}
const MOODS: Record<string, Mood> = {
  happy: { centre: 69.5, reach: 1.25, pace: 6.6, fall: -0.6, ending: 3 },
  telling: { centre: 67, reach: 0.9, pace: 6.4, fall: -2.2, ending: -2 },
  wondering: { centre: 67.5, reach: 0.95, pace: 5.9, fall: 0.8, ending: 6 },
  sad: { centre: 64, reach: 0.65, pace: 4.7, fall: -3.2, ending: -3 },
}
/** Each tone in semitones, at its start and its end. */
const TONES: Record<number, [number, number]> = {
  1: [2.2, 2.2],
  2: [-1.2, 2.2],
  3: [-2.6, -1.4],
  4: [3, -2.2],
  5: [-0.6, -1.2],
}
const FIVE = [0, 2, 4, 7, 9]
/** The seconds of the pauses. */
const PAUSES: Record<string, number> = { ',': 0.16, '.': 0.26 }

/** The nearest of the five notes. */
function onFive(pitch: number): number {
  const octave = 12 * Math.floor(pitch / 12)
  const choices = [...FIVE, 12].map(step => octave + step)
  return choices.reduce((best, each) => (Math.abs(each - pitch) < Math.abs(best - pitch) ? each : best))
}

function onsetOf(initial: string): Onset {
  if (/^[mn]$/.test(initial)) return 'hum'
  if (/^[bpdtgk]$/.test(initial)) return 'pop'
  return /^[lryw]?$/.test(initial) ? 'glide' : 'breath'
}

function syllableOf(written: string): Syllable {
  const [, initial = '', final, tone] = /^([bpmfdtnlgkhjqxzcsryw]*)([a-zü]+?)(\d)$/.exec(written) ?? []
  if (!final) throw new Error(`"${written}" is no syllable`)
  const open = final
    .replace(/(ng|n|r)$/, '')
    .replace('ie', 'iE')
    .replace('ei', 'Ei')
    .replace('ue', 'vE')
    .replace('ü', 'v')
  const isHissed = /^(zh|ch|sh|r|z|c|s)$/.test(initial) && open === 'i'
  const vowels = [...(isHissed ? 'e' : open || 'e')]
  if (initial === 'y' && vowels[0] !== 'i') vowels.unshift('i')
  if (initial === 'w' && vowels[0] !== 'u') vowels.unshift('u')
  return {
    vowels: vowels.map(vowel => FORMANTS[vowel]!),
    nasal: /(n|ng)$/.test(final),
    onset: onsetOf(initial),
    tone: Number(tone),
  }
}

/** How much longer a syllable is before a pause, and at the end. */
function lengthening(next: string | undefined): number {
  if (next === undefined) return 1.7
  return next in PAUSES ? 1.35 : 1
}

/** One mono sound for a line of syllables such as "ni3 hao3 , ya5". */
export function babble(line: string, moodName: string): Float32Array {
  const mood = MOODS[moodName]
  if (!mood) throw new Error(`no mood "${moodName}"`)
  const random = dice(line)
  const words = line.split(/\s+/)
  const total = words.filter(word => /\d$/.test(word)).length
  const sung: SungSyllable[] = []
  let now = 0
  for (const [index, word] of words.entries()) {
    if (word in PAUSES) {
      now += PAUSES[word]!
      continue
    }
    const next = words[index + 1]
    const syllable = syllableOf(word)
    const seconds = (1 / mood.pace) * (0.9 + 0.2 * random()) * (syllable.tone === 5 ? 0.85 : 1) * lengthening(next)
    const centre = mood.centre + mood.fall * (sung.length / total) + (random() - 0.5) * 1.2 * mood.reach
    const [start, end] = TONES[syllable.tone]!
    const from = start * mood.reach
    const to = end * mood.reach
    const home = onFive(centre + ((from + to) / 2) * 1.3)
    const slope = (to - from) * 0.42 + (next === undefined ? mood.ending : 0)
    sung.push({
      ...syllable,
      at: now,
      seconds,
      from: home - slope * 0.35,
      to: home + slope * 0.65,
      loud: lengthening(next) > 1 ? 0.9 : 1 - 0.18 * random(),
    })
    now += seconds
  }
  const out = new Float32Array(Math.ceil((now + 0.1) * RATE))
  for (const syllable of sung) sing(out, syllable, random)
  return out
}

/** The seconds after which the first vowel is there. */
const LEADS: Record<Onset, number> = { hum: 0.05, pop: 0.012, glide: 0.03, breath: 0.045 }

/** How loud a syllable is after some seconds, by how it begins. */
function riseOf(onset: Onset, t: number): number {
  if (onset === 'pop') return Math.min(1, t / 0.009)
  if (onset === 'breath') return Math.min(1, Math.max(0, t - 0.03) / 0.02)
  return onset === 'hum' ? 0.45 + 0.55 * Math.min(1, t / 0.06) : 1
}

/** Makes three new frequencies of those of one vowel and of another one. */
const formants = (make: (index: 0 | 1 | 2) => number): Formants => [make(0), make(1), make(2)]

/** How strongly a frequency sounds in a vowel. */
function gainAt(frequency: number, [first, second, third]: Formants): number {
  const bell = (strength: number, formant: number, width: number) =>
    strength / (1 + ((frequency - formant) / width) ** 2)
  return bell(1, first, 110) + bell(0.62, second, 170) + bell(0.3, third, 260)
}

const block = 96
const harmonics = 16

/** Adds a syllable to the sound. Its vowel changes from block to block, and its waves run on through all of them. */
function sing(out: Float32Array, syllable: SungSyllable, random: () => number): void {
  const { vowels, nasal, onset, at, seconds, from, to, loud } = syllable
  const start = Math.round(at * RATE)
  const length = Math.round(seconds * 0.97 * RATE)
  const lead = LEADS[onset]
  const opening = vowels[0]!
  const first = onset === 'hum' ? HUM : formants(k => opening[k] * [0.75, 0.93, 1][k]!)
  const phases = new Float64Array(harmonics + 1)
  const now = new Float64Array(harmonics + 1)
  const next = new Float64Array(harmonics + 1)
  let breath = 0
  for (let i = 0; i < length; i++) {
    const t = i / RATE
    const part = i / length
    const vibrato = 0.18 * Math.sin(2 * Math.PI * 5.6 * t) * Math.min(1, t / 0.15)
    const hertz = 440 * 2 ** ((from + (to - from) * part ** 1.3 + vibrato - 69) / 12)
    if (i % block === 0) {
      const position = Math.min(0.999, Math.max(0, (t - lead) / (seconds - lead))) * (vowels.length - 1)
      const low = Math.floor(position)
      const mix = position - low
      const vowel = vowels[low]!
      const following = vowels[low + 1] ?? vowel
      const opened = Math.min(1, t / (lead + 0.035))
      const closed = nasal ? Math.max(0, (part - 0.72) / 0.28) : 0
      const heard = formants(k => {
        const sounding = vowel[k] + (following[k] - vowel[k]) * (mix * mix * (3 - 2 * mix))
        const mouth = first[k] + (sounding - first[k]) * opened
        return mouth + (HUM[k] - mouth) * closed * 0.8
      })
      const envelope =
        loud *
        riseOf(onset, t) *
        Math.min(1, t / 0.012) *
        Math.min(1, (seconds * 0.97 - t) / 0.045) *
        (1 - 0.45 * closed) *
        (1 - 0.25 * part)
      for (let k = 1; k <= harmonics; k++) {
        now[k] = next[k]!
        const frequency = k * hertz
        next[k] = frequency > 7500 ? 0 : envelope * (gainAt(frequency, heard) + 0.05) * k ** -0.35
      }
    }
    const step = (i % block) / block
    let value = 0
    for (let k = 1; k <= harmonics; k++) {
      phases[k]! += (2 * Math.PI * k * hertz) / RATE
      value += Math.sin(phases[k]!) * (now[k]! + (next[k]! - now[k]!) * step)
    }
    if (onset === 'breath' && t < 0.05) {
      const white = random() * 2 - 1
      value += (white - breath) * 0.035 * Math.sin((Math.PI * t) / 0.05)
      breath = white
    }
    if (start + i < out.length) out[start + i]! += value
  }
}
