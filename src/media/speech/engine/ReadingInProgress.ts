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

const loud = 20
/** So much is kept of the silence before the child's first sound, which may begin softly. */
const breathSeconds = 0.4
const secondsBetweenLooks = 0.25
/** The last word shows a moment after its end. */
const looksAfterSound = 0.9
/** How long a pause may be: whoever was asked before the first word has to answer, and a beginner looks for each word. */
const patience = { before: 3, within: 2, beforeLast: 1 }
/** Who has paused before may do so again. */
const patienceFor = (pause: number) => Math.min(patience.before, 0.5 + 1.5 * pause)

/** One reading of a text, from the first sound to its score. */
export class ReadingInProgress {
  private readonly meter = new VoiceMeter()
  private readonly recording = new Mp3Recording()
  private readonly listening: Listening
  private readonly wordCount: number
  private seconds = 0
  private lastLoud = Number.NEGATIVE_INFINITY
  private nextLook = 0
  private words: ScoredWord[] = []
  private hasBegun = false

  constructor(scorer: SpeechScorer, text: string) {
    this.listening = scorer.listen(text)
    this.wordCount = wordsIn(text).length
  }

  hear(samples: Float32Array): Progress {
    this.listening.add(samples)
    this.recording.add(samples)
    this.seconds += samples.length / SAMPLE_RATE
    const wasSilent = !this.meter.spoken
    const loudness = this.meter.measure(samples)
    // Whoever hears the recording needn't wait as long as the child has thought.
    if (wasSilent && this.meter.spoken) this.recording.keepLast(breathSeconds)
    if (loudness > loud) this.lastLoud = this.seconds
    const words = this.meter.spoken && this.seconds >= this.nextLook ? this.wordsNow() : undefined
    return { loudness, active: this.isActive(), words }
  }

  finish(): { speech: ScoredSpeech; recording: Blob } {
    return { speech: this.listening.score(), recording: this.recording.finish() }
  }

  /** In a pause nothing new can be found. */
  private wordsNow(): ScoredWord[] {
    const started = performance.now()
    if (this.seconds - this.lastLoud < looksAfterSound) this.look()
    // A slow device looks more seldom: the sound must never have to wait.
    const cost = (performance.now() - started) / 1000
    this.nextLook = this.seconds + Math.max(secondsBetweenLooks, 2 * cost)
    return this.words
  }

  private look(): void {
    const words = this.listening.soFar()
    const mean = words.reduce((sum, { score }) => sum + score, 0) / words.length
    // The last word ends the recording: what only resembles the text must not, nor a word that comes before its end.
    const [end = 0, beforeEnd = end] = words.map(({ score }) => score).reverse()
    const isSure = end >= 6 && beforeEnd >= 4 && mean >= (this.wordCount > 1 ? 7.5 : 6)
    this.words = isSure || words.length < this.wordCount ? words : words.slice(0, -1)
    this.hasBegun = mean >= 6 && words.length > 1
    const [first] = words
    const last = words.at(-1)
    if (this.hasBegun && first && last) this.meter.knowVoice(first.start, last.end)
  }

  private isActive(): boolean {
    const pause = this.seconds - this.lastLoud
    if (!this.meter.spoken || pause === 0) return this.meter.spoken
    const missing = this.wordCount - this.words.length
    if (!missing) return true
    if (!this.hasBegun) return pause > patience.before
    const pauses = this.words.slice(1).map(({ start }, index) => start - (this.words[index]?.end ?? start))
    return pause > Math.max(missing > 1 ? patience.within : patience.beforeLast, ...pauses.map(patienceFor))
  }
}
