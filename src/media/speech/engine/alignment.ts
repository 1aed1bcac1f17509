import type { Heard, Listener } from './listener'
import type { Sound } from './pronunciation'
import { BANDS } from './spectrum'

export interface AlignedSound {
  sound: Sound
  /** How much worse the expected sound fits its own stretch than whatever fits best there, for each frame. */
  misfit: number
  /** A learner's usual slip that was heard here; '' when the sound was left out. */
  slip?: string
  start: number
  end: number
}

export interface AlignedWord {
  sounds: AlignedSound[]
  /** How much better free babble explains the word's stretch of sound, for each frame. */
  strangeness: number
  start: number
  end: number
}

interface State {
  /** Index of the word, or -1 between words. */
  word: number
  sound?: Sound
  phones: number[]
  similar: number[]
  optional: boolean
}

const BABBLE_COST = 4 // for each frame of other talk between the words
const ASIDE_COST = 1 // for each frame of other talk before and after them, parted from them by a pause
const SHORT_COST = 2 // more of both for a single word
const SIMILAR_COST = 2 // for each frame in which a single word's vowel sounds like a similar one
const SWITCH_COST = 2 // for each new phone in free babble
const PAUSE = 10 // frames of 20 ms that are kept at either end
const SHORTEST = 20 // frames of 10 ms
const SHORTEST_SPEECH = 6 // frames of 20 ms
const SHORTEST_WORD = 8 // frames of 20 ms that hold speech, for a single word between two pauses

/** 1 for a single word, 2/3 and 1/3 for two and three, 0 for more: the less there is to hear, the more kindly it is judged. */
export function brevityOf(words: number): number {
  return Math.max(0, (4 - words) / 3)
}

/**
 * The words laid over the whole recording, and over that stretch between two pauses where they fit best: somebody may talk before
 * or after the reading, or the child may begin anew. The net hears the stretch alone once more, so that it adapts to the child only.
 */
export function alignments(
  words: Sound[][],
  listener: Listener,
  powers: Float32Array,
  unfinished = false,
): AlignedWord[][] {
  if (powers.length < SHORTEST * BANDS) return []
  const heard = listener.hear(powers)
  const { frames, speech } = heard
  if (speech.reduce((sum, one) => sum + one, 0) < SHORTEST_SPEECH) return []
  const aligned = [align(words, heard, listener.phones, unfinished)]
  const found = align(words, heard, listener.phones, unfinished, true)
  if (found.length) {
    let start = Math.round(found[0]!.start * 50)
    let end = unfinished ? frames : Math.round(found[found.length - 1]!.end * 50)
    for (let i = 0; i < PAUSE && start > 0 && !speech[start - 1]; i++) start--
    for (let i = 0; i < PAUSE && end < frames && !speech[end]; i++) end++
    const spoken = speech.subarray(start, end).reduce((sum, one) => sum + one, 0)
    if (end - start < frames - 2 * PAUSE && spoken >= SHORTEST_WORD * brevityOf(words.length))
      aligned.push(
        align(
          words,
          listener.hear(powers.subarray(2 * start * BANDS, 2 * end * BANDS), start),
          listener.phones,
          unfinished,
        ),
      )
  }
  return aligned.filter(words => words.length > 0)
}

/**
 * Lays the expected sounds over the recording as well as they fit (Viterbi), with pauses or other talk between words,
 * then asks for each word whether babble, and for each sound whether a learner's usual slip, would have fitted better in its place.
 */
function align(
  words: Sound[][],
  heard: Heard,
  phoneNames: readonly string[],
  unfinished: boolean,
  aside = false,
): AlignedWord[] {
  const { frames, phones, fit, speech, from: offset } = heard
  const brevity = brevityOf(words.length)
  const babbleCost = BABBLE_COST + SHORT_COST * brevity
  const edgeCost = aside ? ASIDE_COST + SHORT_COST * brevity : babbleCost
  const numbersOf = (names: string[]) => names.map(name => phoneNames.indexOf(name)).filter(phone => phone > 0)
  const between: State = { word: -1, phones: [], similar: [], optional: true }
  const states: State[] = [between]
  words.forEach((sounds, word) => {
    for (const sound of sounds)
      states.push({
        word,
        sound,
        optional: sound.optional,
        phones: numbersOf(sound.accepted),
        similar: brevity ? numbersOf(sound.similar) : [],
      })
    states.push(between)
  })
  const count = states.length
  const best = new Float32Array(frames)
  for (let t = 0; t < frames; t++) {
    let most = -Infinity
    for (let p = 0; p < phones; p++) most = Math.max(most, fit[t * phones + p]!)
    best[t] = most
  }
  const emission = new Float32Array(count * frames)
  states.forEach((state, s) => {
    for (let t = 0; t < frames; t++) {
      let value =
        state.word < 0
          ? Math.max(fit[t * phones]!, best[t]! - (s === 0 || s === count - 1 ? edgeCost : babbleCost))
          : -Infinity
      for (const phone of state.phones) value = Math.max(value, fit[t * phones + phone]!)
      for (const phone of state.similar) value = Math.max(value, fit[t * phones + phone]! - SIMILAR_COST / brevity)
      emission[s * frames + t] = value
    }
  })

  // A state is entered from the one before it, or from further back over optional ones.
  const from = states.map((_, s) => {
    const before: number[] = []
    for (let i = s - 1; i >= 0; i--) {
      before.push(i)
      if (!states[i]!.optional) break
    }
    return before
  })
  // Talk aside must be parted from the words by a pause.
  const open = (before: number, s: number, t: number) =>
    !aside || (before > 0 && s < count - 1) || !speech[t] || !speech[t - 1]
  const canStart = (s: number) => states.slice(0, s).every(state => state.optional)
  const canEnd = (s: number) =>
    states.slice(s + 1).every(state => state.optional) || (unfinished && states[s]!.word !== states[s + 1]?.word)

  const forward = new Float32Array(count * frames).fill(-Infinity)
  const entry = new Float32Array(count * frames).fill(-Infinity) // best path up to the frame before, ready to enter the state
  const origin = new Int16Array(count * frames).fill(-1)
  for (let s = 0; s < count; s++) if (canStart(s)) entry[s * frames] = 0
  for (let t = 0; t < frames; t++) {
    for (let s = 0; s < count; s++) {
      const at = s * frames + t
      let stay = -Infinity
      if (t > 0) {
        stay = forward[at - 1]!
        for (const i of from[s]!) {
          if (forward[i * frames + t - 1]! > entry[at]! && open(i, s, t)) {
            entry[at] = forward[i * frames + t - 1]!
            origin[at] = i
          }
        }
      }
      if (stay >= entry[at]!) origin[at] = s
      forward[at] = Math.max(stay, entry[at]!) + emission[at]!
    }
  }
  // What is still to come after the state ends with frame t.
  const backward = new Float32Array(count * frames).fill(-Infinity)
  const exit = new Float32Array(count * frames).fill(-Infinity)
  for (let s = 0; s < count; s++) if (canEnd(s)) exit[s * frames + frames - 1] = 0
  for (let t = frames - 1; t >= 0; t--) {
    for (let s = count - 1; s >= 0; s--) {
      const at = s * frames + t
      backward[at] = emission[at]! + Math.max(exit[at]!, t + 1 < frames ? backward[at + 1]! : -Infinity)
      if (t > 0)
        for (const i of from[s]!)
          if (open(i, s, t)) exit[i * frames + t - 1] = Math.max(exit[i * frames + t - 1]!, backward[at]!)
    }
  }

  let state = -1
  let total = -Infinity
  for (let s = 0; s < count; s++) {
    const value = forward[s * frames + frames - 1]!
    if (canEnd(s) && value > total) {
      total = value
      state = s
    }
  }
  if (state < 0) return []
  const starts = new Int32Array(count).fill(-1)
  const ends = new Int32Array(count).fill(-1)
  for (let t = frames - 1; t >= 0 && state >= 0; t--) {
    if (ends[state]! < 0) ends[state] = t + 1
    starts[state] = t
    state = origin[state * frames + t]!
  }

  /** The best path that has one other phone in place of a state, or nothing at all. */
  const replacing = (state: number, phone: number) => {
    let value = -Infinity
    let path = -Infinity
    for (let t = 0; t < frames; t++) {
      const at = state * frames + t
      if (phone > 0) {
        path = Math.max(path, entry[at]!) + fit[t * phones + phone]!
        value = Math.max(value, path + exit[at]!)
      } else if (t > 0) value = Math.max(value, entry[at]! + exit[at - 1]!)
    }
    return value
  }

  /** The best path that has free babble there: any phones in any order. */
  const babble = (first: number, last: number) => {
    let value = -Infinity
    const paths = new Float32Array(phones).fill(-Infinity)
    let most = -Infinity
    for (let t = 0; t < frames; t++) {
      const enter = Math.max(entry[first * frames + t]!, most - SWITCH_COST)
      most = -Infinity
      for (let p = 0; p < phones; p++) {
        paths[p] = Math.max(paths[p]!, enter) + fit[t * phones + p]!
        most = Math.max(most, paths[p]!)
      }
      value = Math.max(value, most + exit[last * frames + t]!)
    }
    return value
  }

  return words.flatMap((_, word) => {
    const own = states.map((state, s) => ({ state, s })).filter(({ state }) => state.word === word)
    const first = own[0]!.s
    const last = own[own.length - 1]!.s
    const said = own.filter(({ s }) => starts[s]! >= 0)
    if (!said.length) return []
    const start = starts[said[0]!.s]!
    const end = ends[said[said.length - 1]!.s]!
    const sounds = said.map(({ state, s }) => {
      let misfit = 0
      for (let t = starts[s]!; t < ends[s]!; t++)
        misfit += (best[t]! - emission[s * frames + t]!) / (ends[s]! - starts[s]!)
      const [slip] = state
        .sound!.slips.map(({ heard, needs }) => ({
          heard,
          evidence: replacing(s, phoneNames.indexOf(heard)) - total - needs,
        }))
        .filter(({ evidence }) => evidence > 0)
        .sort((a, b) => b.evidence - a.evidence)
      return {
        sound: state.sound!,
        misfit,
        slip: slip?.heard,
        start: (offset + starts[s]!) / 50,
        end: (offset + ends[s]!) / 50,
      }
    })
    return [
      {
        sounds,
        strangeness: (babble(first, last) - total) / (end - start),
        start: (offset + start) / 50,
        end: (offset + end) / 50,
      },
    ]
  })
}
