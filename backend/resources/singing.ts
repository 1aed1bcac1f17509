// Puts words to the tune of a piece of music, each syllable in its time.
import type { Samples } from './loudness'
import type { Tune } from './music'
import type { Voice } from './speech'
import { type Sound, sampleRate, speakOnNote } from './voices'
import { wordSounds } from './wordSounds'

/** Words that are sung between the beats. */
const weak =
  /^(a|an|and|are|at|but|by|can|do|for|has|i|i'm|in|is|it|it's|like|makes?|me|my|of|on|or|says?|some|that|the|there's|they|this|to|when|with|you|your)$/i
/** Words whose first syllable is weak. */
const late = /^(again|around|asleep|awake|balloon|behind|giraffe|hello|o'clock|potato|tonight)$/i
const isVowel = ({ name }: Sound) => /^[aeiou]/.test(name)

interface Syllable {
  /** The start of its first sound, and its end. */
  from: number
  to: number
  vowel: Sound
  /** True where it is sung on the beat. */
  strong: boolean
  /** True for the first one of a sentence. */
  begins: boolean
}

function syllablesIn(text: string, sounds: Sound[]): Syllable[] {
  const words = Array.from(text.matchAll(/([a-z\d][a-z\d'’-]*)([^a-z\d]*)/gi), ([, word = '', signs = '']) => ({
    word,
    endsSentence: /[.!?]/.test(signs),
  }))
  const spoken = wordSounds(
    words.map(({ word }) => word),
    sounds,
  )
  return words.flatMap(({ word, endsSentence }, index) => {
    const wordSounds = spoken[index]!
    const vowels = wordSounds.flatMap((sound, at) => (isVowel(sound) ? [at] : []))
    const begins = index === 0 || words[index - 1]!.endsSentence
    return vowels.map((at, turn) => {
      const isLast = turn === vowels.length - 1
      return {
        from: wordSounds[turn ? vowels[turn - 1]! + 1 : 0]!.from,
        vowel: wordSounds[at]!,
        to: isLast ? wordSounds.at(-1)!.to : wordSounds[at]!.to,
        strong: weak.test(word) ? endsSentence && !begins : turn === (late.test(word) ? 1 : 0),
        begins: begins && turn === 0,
      }
    })
  })
}

/** The syllables with their times in half beats, from the first strong one. Each sentence begins with a half bar. */
function inTime(syllables: Syllable[]): (Syllable & { at: number })[] {
  let last: number | undefined
  return syllables.map((syllable, index) => {
    if (last === undefined || syllable.begins) {
      const ahead = Math.max(
        0,
        syllables.slice(index).findIndex(({ strong }) => strong),
      )
      last = (last === undefined ? 0 : Math.ceil((last + 2 + ahead) / 4) * 4) - ahead
    } else {
      last += syllable.strong && last % 2 === 0 ? 2 : 1
    }
    return { ...syllable, at: last }
  })
}

/** The pitch at which the synthesizer speaks a line before it is sung, in hertz. */
const spokenNote = 300
const period = Math.round(sampleRate / spokenNote)

/** A sung line; its times are in seconds. */
export interface Sung {
  samples: Float32Array
  from: number
  to: number
}

/** A time in the sung line, and the one that belongs to it in the spoken line. */
type Mark = [sung: number, spoken: number]

/**
 * Sings a line so that its first strong syllable falls on a beat. `from` and `to` are the seconds from that beat to the
 * line's start, which is mostly before it, and to its end.
 */
export function sing(text: string, voice: Voice, tempo: number, noteAt: Tune['noteAt']): Sung {
  const { samples, sounds } = speakOnNote(text, voice, spokenNote)
  const half = 30 / tempo
  const syllables = inTime(syllablesIn(text, sounds)).map(syllable => {
    const onset = Math.min(syllable.vowel.from - syllable.from, half / 2)
    return { ...syllable, time: syllable.at * half, starts: syllable.at * half - onset }
  })
  const { starts: from, time } = syllables[0]!
  const last = syllables.at(-1)!
  const sung = new Float32Array(Math.ceil((last.time + 3 * half - from) * sampleRate))
  const topNear = tops(samples)
  let at = 0
  let note = noteAt(time / half / 2)
  for (const [index, syllable] of syllables.entries()) {
    const next = syllables[index + 1]
    // Before a breath, and at the end, a syllable is held for a beat.
    const ends = Math.min(next?.starts ?? Number.POSITIVE_INFINITY, syllable.time + (syllable.at % 2 ? 1 : 2) * half)
    const closes = Math.min(syllable.to - syllable.vowel.to, (ends - syllable.time) / 2)
    const path: Mark[] = [
      [syllable.starts, syllable.from],
      [syllable.time, syllable.vowel.from],
      [ends - closes, syllable.vowel.to],
      [ends, syllable.to],
    ]
    const wanted = noteAt(syllable.at / 2)
    at = Math.max(at, (syllable.starts - from) * sampleRate)
    while (at < (ends - from) * sampleRate) {
      note += (wanted - note) * 0.2
      const held = at / sampleRate + from - syllable.time
      const step = sampleRate / (440 * 2 ** ((note + sway(held) - 69) / 12))
      addWave(sung, Math.round(at), samples, topNear(along(path, at / sampleRate + from)), step / period)
      at += step
    }
  }
  return { samples: sung, from, to: from + at / sampleRate }
}

/** A little vibrato, as nobody holds a long note quite still: in semitones, by the seconds that the note has lasted. */
const sway = (held: number) => 0.15 * Math.sin(2 * Math.PI * 5.5 * held) * Math.max(0, Math.min(1, 3 * held - 1))

/** The time in the spoken line that belongs to a time in the sung one. */
function along(path: Mark[], time: number): number {
  const next = Math.max(
    1,
    path.findIndex(([sung]) => sung > time),
  )
  const [from, spoken] = path[next - 1]!
  const [to, then] = path[next]!
  return to > from ? spoken + ((then - spoken) * (time - from)) / (to - from) : then
}

/** Finds the top of the sound wave nearest to a time: there, one wave can follow another. */
function tops(samples: Samples): (time: number) => number {
  const width = Math.round(period / 4)
  const smooth = samples.map((_, index) => {
    let sum = 0
    for (let near = index - width; near <= index + width; near++) sum += samples[near] ?? 0
    return sum / (2 * width + 1)
  })
  return time => {
    const middle = Math.round(time * sampleRate)
    let top = middle
    for (let near = middle - period / 2; near <= middle + period / 2; near++)
      if (smooth[Math.round(near)]! > (smooth[top] ?? 0)) top = Math.round(near)
    return top
  }
}

/** Adds one sound wave, which fades in and out over its neighbours. */
function addWave(sung: Float32Array, at: number, samples: Samples, middle: number, gain: number): void {
  for (let near = -period; near <= period; near++) {
    if (at + near >= 0 && at + near < sung.length)
      sung[at + near]! += (samples[middle + near] ?? 0) * gain * (0.5 + 0.5 * Math.cos((Math.PI * near) / period))
  }
}
