import { Mp3Recording } from './Mp3Recording'
import { SAMPLE_RATE } from './spectrum'
import type { Listening, ScoredSpeech, ScoredWord, SpeechScorer } from './speechScorer'
import { VoiceMeter } from './voiceMeter'
import { wordsIn } from './words'

/** After each piece of sound. */
export interface Progress {
  /** 0 to 100: the child's voice lies above 20. */
  loudness: number
  /** Somebody speaks, or all is said; false in a pause after which the child may begin, or go on. */
  active: boolean
  /** The words read up to now, every now and then. */
  words?: ScoredWord[]
}

/** So much is kept of the silence before the child's first sound, which may begin softly. */
const breathSeconds = 0.4
const secondsBetweenLooks = 0.25
/** Loudness of a room in which the child is silent. */
const softest = 10
/** The last word shows a moment after its end. */
const looksAfterSound = 0.9
/** In seconds: a chair or a finger on the tablet is shorter than any voice. */
const shortestVoice = 0.2
/** Less sound than this can't have been several words, but may have been a cough, or the first of them. */
const shortestText = (words: number) => (words > 1 ? Math.max(0.4, 0.1 * words) : 0)
/** How long a pause may be: a beginner looks for each word, and only whoever seems to have said all is done sooner. */
const patience = {
  before: 8,
  within: 3,
  atEnd: 1,
  /** Without another word of the text, while a television or somebody else is as loud as the child. */
  lost: 5,
  lostAtEnd: 2,
}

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
  /** The last word was heard, too, though not clearly. */
  private seemsWhole = false
  /** When the last word ended that was heard. */
  private readUntil = 0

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
    // Whoever hears the recording needn't wait as long as the child has thought.
    if (seconds < shortestVoice && pause > 1 && !this.voice.pause) this.recording.keepLast(breathSeconds)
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

  /** In a pause nothing new can be found. */
  private wordsNow(): ScoredWord[] {
    const started = performance.now()
    if (this.voice.pause < looksAfterSound) this.look()
    // A slow device looks more seldom: the sound must never have to wait.
    const cost = (performance.now() - started) / 1000
    this.nextLook = this.seconds + Math.max(secondsBetweenLooks, 2 * cost)
    return this.words
  }

  private look(): void {
    const words = this.listening.soFar()
    const mean = words.reduce((sum, { score }) => sum + score, 0) / words.length
    this.hasBegun = mean >= 6 && words.length > 1
    this.seemsWhole = this.hasBegun && words.length === this.wordCount && words.at(-1)!.score >= 4
    if (this.hasBegun) {
      this.meter.knowVoice(words)
      this.readUntil = words.at(-1)?.end ?? 0
    }
    const isOver = this.seemsWhole && this.pause > patience.atEnd
    this.words = isOver || words.length < this.wordCount || this.isSure(words) ? words : words.slice(0, -1)
  }

  /** The last word ends the recording: what only resembles the text must not, nor a word that comes before its end. */
  private isSure(words: ScoredWord[]): boolean {
    const mean = words.reduce((sum, { score }) => sum + score, 0) / words.length
    const [last, beforeLast = last] = words.toReversed()
    if (!last || !beforeLast) return false
    const isHeard = last.score >= 6 && beforeLast.score >= 4 && mean >= (this.wordCount > 1 ? 7.5 : 6)
    return isHeard && !this.meter.isOnlyRoom(last.start, last.end)
  }

  private get isOnlyRoom(): boolean {
    return this.hasBegun && this.meter.isOnlyRoom(this.readUntil, this.seconds)
  }

  /** How long the child has been silent, whatever else is to be heard. */
  private get pause(): number {
    const unread = this.seconds - this.readUntil
    const isLost = this.hasBegun && unread > (this.seemsWhole ? patience.lostAtEnd : patience.lost)
    return isLost || this.isOnlyRoom ? unread : this.voice.pause
  }

  private isActive(): boolean {
    const { words, wordCount, hasBegun, seemsWhole, pause } = this
    const { seconds } = this.voice
    if (seconds < shortestVoice) return false
    if (!pause || words.length === wordCount) return true
    if (!hasBegun && seconds < shortestText(wordCount)) return pause > patience.before
    return pause > (seemsWhole ? patience.atEnd : patience.within)
  }
}
