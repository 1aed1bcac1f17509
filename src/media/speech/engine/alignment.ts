import type { Heard, Listener } from './Listener'
import { Paths } from './Paths'
import type { Sound } from './pronunciation'
import { BANDS } from './Spectrum'
import { fitsOf, statesOf } from './states'

interface AlignedSound {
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

const BABBLE_COST = 4 // for each frame of other talk between the words
const ASIDE_COST = 1 // for each frame of other talk before and after them, parted from them by a pause
const SHORT_COST = 2 // more of both for a single word
const PAUSE = 10 // frames of 20 ms that are kept at either end
const SHORTEST = 20 // frames of 10 ms
const SHORTEST_SPEECH = 10 // frames of 20 ms: a knock or a cough has fewer, a whispered "hat" has more
const SHORTEST_WORD = 8 // frames of 20 ms that hold speech, for a single word between two pauses

/**
 * How much more kindly a short text is judged, since there is less to hear: 1 for a single word, 2/3 and 1/3 for two
 * and three, 0 for more.
 */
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
  heard = listener.hear(powers),
): AlignedWord[][] {
  if (powers.length < SHORTEST * BANDS) return []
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
    if (end - start < frames - 2 * PAUSE && spoken >= SHORTEST_WORD * brevityOf(words.length)) {
      aligned.push(
        align(
          words,
          listener.hear(powers.subarray(2 * start * BANDS, 2 * end * BANDS), start),
          listener.phones,
          unfinished,
        ),
      )
    }
  }
  return aligned.filter(words => words.length > 0)
}

/**
 * Lays the expected sounds over the recording as well as they fit, with pauses or other talk between words, then asks for each
 * word whether babble, and for each sound whether a learner's usual slip, would have fitted better in its place.
 */
function align(
  words: Sound[][],
  heard: Heard,
  phoneNames: readonly string[],
  unfinished: boolean,
  aside = false,
): AlignedWord[] {
  const brevity = brevityOf(words.length)
  const babble = BABBLE_COST + SHORT_COST * brevity
  const edge = aside ? ASIDE_COST + SHORT_COST * brevity : babble
  const states = statesOf(words, phoneNames)
  const fits = fitsOf(states, heard, { babble, edge })
  const paths = new Paths(states, heard, fits.ofStates, { unfinished, aside })
  if (paths.total === -Infinity) return []

  const { total, starts, ends } = paths
  const secondsAt = (frame: number) => (heard.from + frame) / 50
  const slipIn = (sound: Sound, s: number) =>
    sound.slips
      .map(slip => ({ ...slip, evidence: paths.replacing(s, phoneNames.indexOf(slip.heard)) - total - slip.needs }))
      .filter(({ evidence }) => evidence > 0)
      .sort((a, b) => b.evidence - a.evidence)[0]?.heard
  const misfitOf = (s: number) => {
    const start = starts[s]!
    const end = ends[s]!
    let misfit = 0
    for (let t = start; t < end; t++) misfit += (fits.best[t]! - fits.ofStates[s * heard.frames + t]!) / (end - start)
    return misfit
  }

  return words.flatMap((_, word) => {
    const own = [...states.keys()].filter(s => states[s]!.word === word)
    const said = own.filter(s => starts[s]! >= 0)
    if (!said.length) return []
    const start = starts[said[0]!]!
    const end = ends[said.at(-1)!]!
    const sounds = said.map(s => {
      const sound = states[s]!.sound!
      const start = secondsAt(starts[s]!)
      const end = secondsAt(ends[s]!)
      return { sound, misfit: misfitOf(s), slip: slipIn(sound, s), start, end }
    })
    const strangeness = (paths.babbling(own[0]!, own.at(-1)!) - total) / (end - start)
    return [{ sounds, strangeness, start: secondsAt(start), end: secondsAt(end) }]
  })
}
