import type { Heard } from './Listener'
import type { Sound } from './pronunciation'

/** A part of a reading that can be heard: a sound of a word, or a pause or other talk between two words. */
export interface State {
  /** The index of the word; -1 for a pause or other talk. */
  word: number
  sound?: Sound
  phones: number[]
  similar: number[]
  /** The cost of each frame in which a similar sound is heard in place of this one. */
  similarCost: number
  optional: boolean
}

const SIMILAR_COST = 2 // for a vowel
const GUESSED_COST = 1.5 // for any sound of a word that no dictionary lists

export function statesOf(words: Sound[][], phoneNames: readonly string[]): State[] {
  const numbersOf = (names: string[]) => names.map(name => phoneNames.indexOf(name)).filter(phone => phone > 0)
  const anySound = [...phoneNames.keys()].slice(1)
  const between: State = { word: -1, phones: [], similar: [], similarCost: 0, optional: true }
  const spoken = (sounds: Sound[], word: number): State[] =>
    sounds.map(sound => ({
      word,
      sound,
      optional: sound.optional,
      phones: numbersOf(sound.accepted),
      similar: sound.guessed ? anySound : numbersOf(sound.similar),
      similarCost: sound.guessed ? GUESSED_COST : SIMILAR_COST,
    }))
  return [between, ...words.flatMap((sounds, word) => [...spoken(sounds, word), between])]
}

interface Fits {
  /** For each frame, the fit of the phone that fits it best. */
  best: Float32Array
  /** The fit of each state in each frame, a row of frames for each state. */
  ofStates: Float32Array
}

interface Costs {
  /** The cost of a frame of other talk between the words. */
  babble: number
  /** The cost of a frame of other talk before and after the words. */
  edge: number
}

export function fitsOf(states: readonly State[], heard: Heard, { babble, edge }: Costs): Fits {
  const { frames, phones, fit } = heard
  const best = new Float32Array(frames)
  for (let t = 0; t < frames; t++) {
    let most = -Infinity
    for (let p = 0; p < phones; p++) most = Math.max(most, fit[t * phones + p]!)
    best[t] = most
  }
  const ofStates = new Float32Array(states.length * frames)
  for (const [s, state] of states.entries()) {
    const talk = s === 0 || s === states.length - 1 ? edge : babble
    for (let t = 0; t < frames; t++) {
      let value = state.word < 0 ? Math.max(fit[t * phones]!, best[t]! - talk) : -Infinity
      for (const phone of state.phones) value = Math.max(value, fit[t * phones + phone]!)
      for (const phone of state.similar) value = Math.max(value, fit[t * phones + phone]! - state.similarCost)
      ofStates[s * frames + t] = value
    }
  }
  return { best, ofStates }
}
