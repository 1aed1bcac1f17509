import { type AlignedWord, brevityOf } from './alignment'

/** A word that fits worse than this was another one: neither an accent nor a television changes a word so much. */
const MISFIT = 2.2

/** What tells words that were said from words that weren't; the weights come from training/fit.py. */
export function featuresOf(words: AlignedWord[]): number[][] {
  const strangeness = words.map(word => Math.min(5, word.strangeness))
  const usual = [...strangeness].sort((a, b) => a - b)[words.length >> 1]! // an accent or a bad microphone makes all of them strange
  return words.map(({ sounds }, i) => {
    const misfit = sounds.reduce((sum, sound) => sum + Math.min(5, sound.misfit), 0) / sounds.length
    const squeezed = sounds.filter(({ start, end }) => end - start < 0.03).length
    return [
      strangeness[i]!,
      usual,
      misfit + 3.3 * Math.max(0, misfit - MISFIT),
      squeezed / sounds.length,
      1 / sounds.length,
    ]
  })
}

const WEIGHTS = [-0.072, -0.266, -0.323, -3.096, -0.417]
const BIAS = 3.301
/** The weights for a single word, which has nothing around it to compare with; texts of two and three words lie between. */
const ALONE_WEIGHTS = [-0.235, -0.243, -0.878, -1.465, 0.601]
const ALONE_BIAS = 4.222
/** How sure a word that just passes must be, as log odds; divided by the number of words, for the others help to tell it from another. */
const PASS = 1.1
const STEEPNESS = 0.8

/** The score of each word, from 0 to 10, with 6 as the pass mark; `count` is the number of words in the whole text. */
export function wordScores(words: AlignedWord[], count: number): number[] {
  const brevity = brevityOf(count)
  return featuresOf(words).map(features => {
    const among = features.reduce((sum, value, i) => sum + value * WEIGHTS[i]!, BIAS)
    const alone = features.reduce((sum, value, i) => sum + value * ALONE_WEIGHTS[i]!, ALONE_BIAS)
    const odds = among + (alone - among) * brevity - PASS / count
    return 10 / (1 + Math.exp(-STEEPNESS * odds) / 1.5)
  })
}

/** The fluency of a reading: 100 for words that follow each other, less for long pauses and for very slow speech. */
export function fluencyOf(words: AlignedWord[]): number {
  if (!words.length) return 0
  const pauses = words.slice(1).map((word, i) => Math.max(0, word.start - words[i]!.end - 0.25))
  const sounds = words.reduce((sum, word) => sum + word.sounds.length, 0)
  const speaking = words.reduce((sum, word) => sum + word.end - word.start, 0)
  const slowness = Math.max(0, speaking / sounds - 0.16)
  return toPercent(1 - 0.4 * pauses.reduce((sum, pause) => sum + pause, 0) - 4 * slowness)
}

/** The rhythm of a reading: 100 where each word takes its share of the time, judged by its number of sounds. */
export function rhythmOf(words: AlignedWord[]): number {
  if (!words.length) return 0
  const pace = words.map(word => Math.log((word.end - word.start) / (1 + word.sounds.length)))
  const usual = pace.reduce((sum, value) => sum + value, 0) / pace.length
  const unevenness = Math.sqrt(pace.reduce((sum, value) => sum + (value - usual) ** 2, 0) / pace.length)
  return toPercent(1.2 - unevenness)
}

function toPercent(share: number): number {
  return Math.round(100 * Math.max(0, Math.min(1, share)))
}
