// The mascot's own language: every syllable of a sentence becomes a short sung vowel. Its colour comes from the
// syllable's vowels, its melody from the tones and the mood, and it lands on the five notes that all music here shares.
import { dice, RATE } from './dsp.mjs'

const FORMANTS = {
  // Hz, for a small mouth
  a: [960, 1520, 3000],
  o: [640, 1020, 2950],
  e: [610, 1420, 3000],
  i: [390, 2750, 3500],
  u: [430, 880, 2850],
  v: [390, 2250, 3100],
  E: [640, 2250, 3150],
  n: [330, 1250, 2700],
}
const MOODS = {
  // centre in MIDI notes, how far the tones reach, syllables a second, semitones of the last syllable's turn
  happy: { centre: 69.5, reach: 1.25, pace: 6.6, fall: -0.6, ending: 3 },
  telling: { centre: 67, reach: 0.9, pace: 6.4, fall: -2.2, ending: -2 },
  wondering: { centre: 67.5, reach: 0.95, pace: 5.9, fall: 0.8, ending: 6 },
  sad: { centre: 64, reach: 0.65, pace: 4.7, fall: -3.2, ending: -3 },
}
const TONES = { 1: [2.2, 2.2], 2: [-1.2, 2.2], 3: [-2.6, -1.4], 4: [3, -2.2], 5: [-0.6, -1.2] } // semitones at start and end
const FIVE = [0, 2, 4, 7, 9]

const onFive = pitch => {
  const octave = 12 * Math.floor(pitch / 12),
    choices = [...FIVE, 12].map(step => octave + step)
  return choices.reduce((best, each) => (Math.abs(each - pitch) < Math.abs(best - pitch) ? each : best))
}

function sounds(syllable) {
  const [, initial, final, tone] = /^([bpmfdtnlgkhjqxzcsryw]*)([a-zü]+?)(\d)$/.exec(syllable) ?? []
  if (!final) throw new Error(`"${syllable}" is no syllable`)
  const nasal = /(n|ng)$/.test(final),
    open = final
      .replace(/(ng|n|r)$/, '')
      .replace('ie', 'iE')
      .replace('ei', 'Ei')
      .replace('ue', 'vE')
      .replace('ü', 'v')
  let vowels = [...(open || 'e')]
  if (/^(zh|ch|sh|r|z|c|s)$/.test(initial) && open === 'i') vowels = ['e']
  if (initial === 'y' && vowels[0] !== 'i') vowels.unshift('i')
  if (initial === 'w' && vowels[0] !== 'u') vowels.unshift('u')
  const onset = /^[mn]$/.test(initial)
    ? 'hum'
    : /^[bpdtgk]$/.test(initial)
      ? 'pop'
      : /^[lryw]?$/.test(initial)
        ? 'glide'
        : 'breath'
  return { vowels, nasal, onset, tone: Number(tone) }
}

/** One mono sound for a line of syllables such as "ni3 hao3 , ya5". */
export function babble(line, moodName) {
  const mood = MOODS[moodName],
    random = dice(line),
    words = line.split(/\s+/)
  const total = words.filter(word => /\d$/.test(word)).length
  const plan = []
  let now = 0,
    count = 0
  words.forEach((word, index) => {
    if (word === ',') {
      now += 0.16
      return
    }
    if (word === '.') {
      now += 0.26
      return
    }
    const sound = sounds(word),
      last = index === words.length - 1,
      closing = last || /[,.]/.test(words[index + 1])
    const seconds =
      (1 / mood.pace) * (0.9 + 0.2 * random()) * (sound.tone === 5 ? 0.85 : 1) * (last ? 1.7 : closing ? 1.35 : 1)
    const centre = mood.centre + mood.fall * (count / total) + (random() - 0.5) * 1.2 * mood.reach
    const [from, to] = TONES[sound.tone].map(step => step * mood.reach),
      middle = (from + to) / 2
    const home = onFive(centre + middle * 1.3)
    const slope = (to - from) * 0.42 + (last ? mood.ending : 0)
    plan.push({
      ...sound,
      at: now,
      seconds,
      from: home - slope * 0.35,
      to: home + slope * 0.65,
      loud: closing ? 0.9 : 1 - 0.18 * random(),
    })
    now += seconds
    count++
  })
  const out = new Float32Array(Math.ceil((now + 0.1) * RATE))
  for (const syllable of plan) sing(out, syllable, random)
  return out
}

function sing(out, { vowels, nasal, onset, at, seconds, from, to, loud }, random) {
  const start = Math.round(at * RATE),
    length = Math.round(seconds * 0.97 * RATE),
    block = 96,
    harmonics = 16
  const phases = new Float64Array(harmonics + 1),
    now = new Float64Array(harmonics + 1),
    next = new Float64Array(harmonics + 1)
  const shapes = vowels.map(vowel => FORMANTS[vowel])
  const lead = { hum: 0.05, pop: 0.012, glide: 0.03, breath: 0.045 }[onset],
    first = onset === 'hum' ? FORMANTS.n : shapes[0].map((f, i) => f * [0.75, 0.93, 1][i])
  let breath = 0
  for (let i = 0; i < length; i++) {
    const t = i / RATE,
      part = i / length
    const hertz =
      440 *
      2 **
        ((from + (to - from) * part ** 1.3 + 0.18 * Math.sin(2 * Math.PI * 5.6 * t) * Math.min(1, t / 0.15) - 69) / 12)
    if (i % block === 0) {
      const place = Math.min(0.999, Math.max(0, (t - lead) / (seconds - lead))) * (shapes.length - 1),
        low = Math.floor(place),
        mix = place - low
      const vowel = shapes[low].map(
        (f, k) => f + ((shapes[low + 1] ?? shapes[low])[k] - f) * (mix * mix * (3 - 2 * mix)),
      )
      const opened = Math.min(1, t / (lead + 0.035)),
        closed = nasal ? Math.max(0, (part - 0.72) / 0.28) : 0
      const formants = vowel.map((f, k) => {
        const mouth = first[k] + (f - first[k]) * opened
        return mouth + (FORMANTS.n[k] - mouth) * closed * 0.8
      })
      const rise =
        onset === 'pop'
          ? Math.min(1, t / 0.009)
          : onset === 'breath'
            ? Math.min(1, Math.max(0, t - 0.03) / 0.02)
            : onset === 'hum'
              ? 0.45 + 0.55 * Math.min(1, t / 0.06)
              : 1
      const envelope =
        loud *
        rise *
        Math.min(1, t / 0.012) *
        Math.min(1, (seconds * 0.97 - t) / 0.045) *
        (1 - 0.45 * closed) *
        (1 - 0.25 * part)
      for (let k = 1; k <= harmonics; k++) {
        now[k] = next[k]
        const f = k * hertz
        let gain = 0
        formants.forEach((formant, n) => {
          const width = [110, 170, 260][n]
          gain += [1, 0.62, 0.3][n] / (1 + ((f - formant) / width) ** 2)
        })
        next[k] = f > 7500 ? 0 : envelope * (gain + 0.05) * k ** -0.35
      }
    }
    const step = (i % block) / block
    let value = 0
    for (let k = 1; k <= harmonics; k++) {
      phases[k] += (2 * Math.PI * k * hertz) / RATE
      value += Math.sin(phases[k]) * (now[k] + (next[k] - now[k]) * step)
    }
    if (onset === 'breath' && t < 0.05) {
      const white = random() * 2 - 1
      value += (white - breath) * 0.035 * Math.sin((Math.PI * t) / 0.05)
      breath = white
    }
    if (start + i < out.length) out[start + i] += value
  }
}
