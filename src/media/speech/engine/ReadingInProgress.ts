import { Mp3Recording } from './Mp3Recording'
import { NearVoice } from './NearVoice'
import { SAMPLE_RATE } from './Spectrum'
import { type Listening, PASS, SAID, type ScoredSpeech, type ScoredWord, type SpeechScorer } from './SpeechScorer'
import { VoiceMeter } from './VoiceMeter'
import { wordsIn } from './words'

/** What a reading reports after each piece of sound. */
export interface Progress {
  /** The loudness from 0 to 100: the child's voice lies above 20. */
  loudness: number
  /** True while somebody speaks, or once all is said; false in a pause after which the child may begin, or go on. */
  active: boolean
  /** The words that were read so far; only with some of the reports. */
  words?: ScoredWord[]
}

/** How much silence is kept before the child's first sound, which may begin softly. */
const breathSeconds = 0.4
const secondsBetweenLooks = 0.25
/** Loudness of a room in which the child is silent. */
const softest = 10
/** How long after the end of the sound the words are still looked for: the last one shows a moment later. */
const looksAfterSound = 0.9
/** The shortest voice, in seconds: the sound of a chair or a finger on the tablet is shorter. */
const shortestVoice = 0.2
/** The shortest sound, in seconds, that can have been so many words: less may have been a cough, or the first of them. */
const shortestText = (words: number) => (words > 1 ? Math.max(0.4, 0.1 * words) : 0)
/** How many seconds of silence end a reading. It ends sooner only for a child that seems to have said all. */
const patience = {
  before: 8,
  within: 3,
  atEnd: 1,
}
/**
 * The pause, in seconds, that ends a beginner's reading: a beginner looks for each word, and a word that was only
 * breathed makes one pause of two.
 */
const beginnersPatience = 4.5
/** How many seconds longer a beginner's pause at the end is than those between its words, beside a television. */
const beginnersEnd = 0.15
/** The shortest pause, in seconds, that lies between two words: others come between two looks, or within a word. */
const shortestPause = 0.16
/** After this pause, in seconds, all that was said is judged as a whole. */
const pauseAfterAll = 0.45
/** A child that pauses longer than this between two words, in seconds, counts as a beginner. */
const fluentPause = 0.7
/** The share of the time for the rest of a text in which the child must have been heard. */
const mostOfIt = 0.6

/** One reading of a text, from the first sound to its score. */
export class ReadingInProgress {
  private readonly meter = new VoiceMeter()
  private readonly recording = new Mp3Recording()
  private readonly listening: Listening
  private readonly wordCount: number
  private seconds = 0
  private voice = this.meter.heard
  private nextLook = 0
  private words: ScoredWord[] = []
  private hasBegun = false
  /** True where the child seems to have said everything, though not all of it clearly. */
  private seemsWhole = false
  private isBeginner = false
  /** The pause that was judged last: the second when it began, and whether all that was said before it passes. */
  private judgedPause = { since: -1, passes: false }
  /** The child's usual pause between two words, in seconds. */
  private usualPause = 0
  /** The second since when the child was silent at the last look, whatever else was to be heard. */
  private silentSince?: number

  constructor(scorer: SpeechScorer, text: string) {
    this.listening = scorer.listen(text)
    this.wordCount = wordsIn(text).length
  }

  hear(samples: Float32Array): Progress {
    this.listening.add(samples)
    this.recording.add(samples)
    this.seconds += samples.length / SAMPLE_RATE
    const loudness = this.meter.measure(samples)
    const { seconds, pause } = this.voice
    this.voice = this.meter.heard
    // The recording needn't hold the time for which the child has thought.
    if (seconds < shortestVoice && pause > 1 && !this.voice.pause) this.recording.keepLast(breathSeconds)
    // In a quiet room, the first moment of the next word can be heard before the next look.
    if (pause > shortestPause && !this.voice.pause) this.silentSince = undefined
    const words = this.voice.seconds && this.seconds >= this.nextLook ? this.wordsNow() : undefined
    return {
      loudness: this.pause > this.voice.pause ? Math.min(loudness, softest) : loudness,
      active: this.isActive(),
      words,
    }
  }

  finish(): { speech: ScoredSpeech; recording: Blob } {
    return { speech: this.listening.score(), recording: this.recording.finish() }
  }

  /** Looks for the words. During a long pause there are no new ones. */
  private wordsNow(): ScoredWord[] {
    const started = performance.now()
    if (this.voice.pause < looksAfterSound) this.look()
    // A slow device looks less often, so that the sound never has to wait.
    const cost = (performance.now() - started) / 1000
    this.nextLook = this.seconds + Math.max(secondsBetweenLooks, 2 * cost)
    return this.words
  }

  private look(): void {
    const { words, voice } = this.listening.soFar()
    const near = new NearVoice(voice)
    this.silentSince = near.end && this.seconds - near.end > shortestPause ? near.end : undefined
    const pauses = words.slice(1).map(({ start }, i) => start - words[i]!.end)
    this.usualPause = pauses.toSorted((a, b) => a - b)[pauses.length >> 1] ?? 0
    pauses.push(near.longestPauseFrom(words[0]?.start ?? near.start))
    this.isBeginner = this.wordCount > 1 && Math.max(...pauses) > fluentPause
    const mean = words.reduce((sum, { score }) => sum + score, 0) / words.length
    this.hasBegun = mean >= 5 && words.length > 1
    this.seemsWhole = (this.hasBegun && this.isAtEnd(words, near)) || this.isRead()
    const isOver = this.seemsWhole && this.isPatienceOver()
    const isLastDoubtful = words.length === this.wordCount && !isOver && !this.isSure(words)
    this.words = isLastDoubtful ? words.slice(0, -1) : words
  }

  private isAtEnd(words: ScoredWord[], near: NearVoice): boolean {
    if (words.length === this.wordCount) return words.at(-1)!.score >= SAID
    return this.soundsWhole(words, near)
  }

  /**
   * True where a fluent reader has spoken for about as long as the rest of the text takes: beside a television not all
   * words are understood.
   */
  private soundsWhole(words: ScoredWord[], near: NearVoice): boolean {
    const read = this.listening.soundsIn(words.length)
    const { end } = words.at(-1)!
    const rest = ((end - words[0]!.start) * (this.listening.soundsIn() - read)) / read
    return !this.isBeginner && near.secondsFrom(end) > mostOfIt * rest
  }

  /**
   * Whether all that was said passes as a whole, as it often does where a fluent reader was unclear; asked once in each
   * pause.
   */
  private isRead(): boolean {
    if (this.isBeginner || this.pause < pauseAfterAll || this.wordCount < 2) return false
    const since = this.seconds - this.pause
    if (Math.abs(since - this.judgedPause.since) > shortestPause) {
      const { score, words } = this.listening.score()
      this.judgedPause = { since, passes: score >= PASS && words.at(-1)!.score >= SAID }
    }
    return this.judgedPause.passes
  }

  /**
   * Whether the last word was surely read, so that it ends the recording: not where something only resembles the text,
   * nor before the word's end.
   */
  private isSure(words: ScoredWord[]): boolean {
    const mean = words.reduce((sum, { score }) => sum + score, 0) / words.length
    const [last, beforeLast = last] = words.toReversed()
    if (!last || !beforeLast) return false
    // Beside a television, the end of the text is easily found in a single word of a beginner, who pauses before each.
    const isApart = last.start - beforeLast.end > shortestPause
    if (this.usualPause > shortestPause && !this.voice.pause && !isApart) return false
    return last.score >= PASS && beforeLast.score >= SAID && mean >= (this.wordCount > 1 ? 7.5 : PASS)
  }

  /** How many seconds the child has been silent, whatever else is to be heard. */
  private get pause(): number {
    return Math.max(this.voice.pause, this.silentSince === undefined ? 0 : this.seconds - this.silentSince)
  }

  private isPatienceOver(): boolean {
    const { atEnd, within } = patience
    // Where the room is still, the end of the text is hardly ever found too early.
    if (this.seemsWhole) return this.voice.pause > atEnd || this.pause > Math.max(atEnd, this.usualPause + beginnersEnd)
    return this.pause > (this.isBeginner ? beginnersPatience : within)
  }

  private isActive(): boolean {
    const { words, wordCount, hasBegun, pause } = this
    const { seconds } = this.voice
    if (seconds < shortestVoice) return false
    if (!pause || words.length === wordCount) return true
    if (!hasBegun && seconds < shortestText(wordCount)) return pause > patience.before
    return this.isPatienceOver()
  }
}
