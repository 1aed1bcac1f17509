import { type AlignedWord, alignments, brevityOf } from './alignment'
import type { Listener } from './Listener'
import { type Lexicon, type Sound, soundsOf } from './pronunciation'
import { Spectrum } from './Spectrum'
import { fluencyOf, rhythmOf, wordScores } from './wordScore'
import { wordsIn } from './words'

export interface ScoredWord {
  text: string
  /** The word's score, from 0 to 10; 6 passes. */
  score: number
  /** The word's beginning and end, in seconds from the start of the recording. */
  start: number
  end: number
  /** The typical slips in the word: the expected sound and the one that was heard, '' for none. */
  slips: { expected: string; heard: string }[]
}

export interface ScoredSpeech {
  /** The score of the whole reading, from 0 to 10; 6 passes. */
  score: number
  words: ScoredWord[]
  /** The four parts of the score, each from 0 to 100. */
  pronunciation: number
  integrity: number
  fluency: number
  rhythm: number
}

const SHOWN = 3 // score from which on a word counts as read while the child still speaks
const SHOWN_ALONE = 2 // more for a single word
const SHORT = 2 // sounds
const WORD_IS_OVER = 0.2 // seconds after its end
const SLIP_COSTS = 1.5
/** From this score on a reading passes, and a word is right. */
export const PASS = 6
/** Below this score the word wasn't read at all. */
export const SAID = 4
const LONE = 0.5 // of such a word counts as read, where those around it were

export class SpeechScorer {
  constructor(
    private readonly listener: Listener,
    private readonly lexicon: Lexicon,
  ) {}

  /** Starts listening to one reading of the text; give it the sound as it comes. */
  listen(text: string): Listening {
    const texts = wordsIn(text)
    return new Listening(
      this.listener,
      texts,
      texts.map(word => soundsOf(word, this.lexicon)),
    )
  }

  score(samples: Float32Array, text: string): ScoredSpeech {
    const reading = this.listen(text)
    reading.add(samples)
    return reading.score()
  }
}

export class Listening {
  private readonly spectrum = new Spectrum()

  constructor(
    private readonly listener: Listener,
    private readonly texts: string[],
    private readonly sounds: Sound[][],
  ) {}

  /** Adds a piece of sound of any length: 16 kHz, mono, samples from -1 to 1. */
  add(samples: Float32Array): void {
    this.spectrum.add(samples)
  }

  /** The number of sounds in the first words of the text, or in all of it. */
  soundsIn(words?: number): number {
    return this.sounds.slice(0, words).flat().length
  }

  /** The words read so far, for showing them while the child still speaks, and when its voice was to be heard. */
  soFar(): { words: ScoredWord[]; voice: Uint8Array } {
    const now = this.spectrum.frames / 100
    const powers = this.spectrum.values()
    const heard = this.listener.hear(powers)
    const leastScore = SHOWN + SHOWN_ALONE * brevityOf(this.texts.length)
    const readings = alignments(this.sounds, this.listener, powers, true, heard).map(aligned => {
      const words = this.describe(aligned.filter(word => word.end < now - WORD_IS_OVER))
      // A child that reads word by word hardly breathes "the", and an accent hides another word: once the next one is
      // heard, it was read.
      // The last word vouches only for a short one: it is easily found in what is the word before.
      const isPassed = (i: number) =>
        (words[i + 1]?.score ?? 0) >= PASS && (i < this.texts.length - 2 || aligned[i]!.sounds.length <= SHORT)
      const missed = words.findIndex((word, i) => word.score < leastScore && !isPassed(i))
      return missed < 0 ? words : words.slice(0, missed)
    })
    let longest: ScoredWord[] = []
    for (const words of readings) {
      if (words.length > longest.length) longest = words
    }
    return { words: longest, voice: heard.speech }
  }

  score(): ScoredSpeech {
    const readings = alignments(this.sounds, this.listener, this.spectrum.values())
    const [first, ...others] = readings.map(aligned => this.judge(aligned))
    let best = first ?? this.nothingRead()
    for (const speech of others) {
      if (speech.score > best.score) best = speech
    }
    return best
  }

  private nothingRead(): ScoredSpeech {
    const words = this.texts.map(text => ({ text, score: 0, start: 0, end: 0, slips: [] }))
    return { score: 0, words, pronunciation: 0, integrity: 0, fluency: 0, rhythm: 0 }
  }

  private judge(aligned: AlignedWord[]): ScoredSpeech {
    const words = this.describe(aligned)
    const weights = aligned.map(word => 1 + word.sounds.length)
    const mean = (values: number[]) =>
      values.reduce((sum, value, i) => sum + value * weights[i]!, 0) / weights.reduce((sum, weight) => sum + weight, 0)
    const pronunciation = mean(words.map(word => word.score))
    const isSaid = (i: number) => words[i]!.score >= SAID || words[i]!.slips.length > 0
    // An accent, or "do you" in one breath, hides a word between two that are understood; who stops or reads another line misses several.
    const isLone = (i: number) =>
      words.length > 3 && (i === 0 || isSaid(i - 1)) && i < words.length - 1 && isSaid(i + 1)
    const shareOf = (i: number) => {
      if (isSaid(i)) return 1
      return isLone(i) ? LONE : 0
    }
    const readShare = mean(words.map((_, i) => (isSaid(i) ? 1 : 0)))
    const counted = mean(words.map((_, i) => shareOf(i)))
    const readWords = aligned.filter((_, i) => isSaid(i))
    return {
      score: Math.round(pronunciation * counted * 10) / 10,
      words,
      pronunciation: Math.round(10 * pronunciation),
      integrity: Math.round(100 * readShare),
      fluency: fluencyOf(readWords),
      rhythm: rhythmOf(readWords),
    }
  }

  private describe(words: AlignedWord[]): ScoredWord[] {
    const scores = wordScores(words, this.texts.length)
    const floor = PASS * brevityOf(this.texts.length) // slips alone never fail a single word
    return words.map(({ sounds, start, end }, i) => {
      const slips: ScoredWord['slips'] = []
      for (const { sound, slip } of sounds) {
        if (scores[i]! >= SAID && slip !== undefined) slips.push({ expected: sound.phone, heard: slip })
      }
      const score = Math.max(Math.min(floor, scores[i]!), scores[i]! - SLIP_COSTS * Math.min(2, slips.length))
      return { text: this.texts[i]!, score: Math.round(score * 10) / 10, start, end, slips }
    })
  }
}
