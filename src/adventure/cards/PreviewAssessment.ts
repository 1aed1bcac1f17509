import { makeAutoObservable } from 'mobx'
import { AppState } from '@/core/startup/AppState'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import {
  piecesIn,
  playLocalRecording,
  type Reading,
  startSpeechEvaluation,
  uploadEvaluatedRecording,
} from '@/media/speech'
import { wait } from '@/platform/clock'
import { untilInFront } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import type { AssessCard } from './AssessCard'
import type { StageSignal } from './RoleAnimator'

type PreviewAssessType = 'Start' | 'Review' | 'True' | 'True_out' | 'False' | 'False_out'

export interface PreviewLine {
  sentence: string
  lesson: { id: number; unit: number; number: number }
  recordSeconds: number
}

/** How much later the microphone opens, in milliseconds: until then the click would be recorded. */
const clickMs = 300

/** The loudness, of 100, from which the child counts as speaking: the noise of a room is below it. */
const audible = 25

/** Lets the child read a card aloud, plays the recording, and shows whether it was right. */
export class PreviewAssessment {
  isShown = false
  /** True from the click up to the answer: meanwhile nothing else can be read. */
  busy = false
  /** True while the microphone hears the child. */
  speaking = false
  /** True while stars fly for a good reading. */
  passed = false
  /** How many letters of the sentence the child has read. */
  heardLetters = 0
  /** The movement of the child's picture. */
  picture: PreviewAssessType | undefined = undefined
  private readonly ending = new AbortController()

  constructor(
    private readonly line: PreviewLine,
    private readonly card: AssessCard,
    private readonly tell: (event: StageSignal) => void,
  ) {
    makeAutoObservable<PreviewAssessment, 'ending' | 'line' | 'card' | 'tell'>(
      this,
      { ending: false, line: false, card: false, tell: false },
      { autoBind: true },
    )
  }

  show(): void {
    this.isShown = true
  }

  showAndStart(): void {
    this.show()
    void this.startRecording()
  }

  async startRecording(): Promise<void> {
    if (this.busy) return
    this.busy = true
    this.passed = false
    const reading = await this.hear()
    if (reading.voicePath && reading.reason !== 'silent') {
      this.enter('Review')
      await playLocalRecording(reading.voicePath, this.ending.signal)
    }
    this.busy = false
    if (!this.ending.signal.aborted) this.judge(reading)
  }

  dispose(): void {
    this.ending.abort()
  }

  /** Records the child. A reading that a call or the lock of the screen has interrupted is repeated. */
  private async hear(): Promise<Reading> {
    const { sentence, recordSeconds } = this.line
    const { signal } = this.ending
    for (;;) {
      await untilInFront()
      this.heardLetters = 0
      debugLog('debugLess-PreviewAssess>>录音开始>>>')
      this.enter('Start')
      void SoundEffectPlayer.instance.playEffect('music/assess_click.mp3')
      await wait(clickMs)
      await untilInFront()
      const timeout = (recordSeconds + 7) * 1000
      const options = {
        isBeginner: true,
        maxRecordSeconds: recordSeconds,
        timeout,
        signal,
        onIntensity: this.hearVoice,
        onWords: this.follow,
      }
      const reading = await startSpeechEvaluation(sentence, options)
      if (reading.reason !== 'interrupted') return reading
    }
  }

  private judge(reading: Reading): void {
    // Without a microphone, or an answer of the engine, nobody can read: the lesson goes on, and the reading isn't
    // counted.
    if (reading.reason && reading.reason !== 'silent') {
      this.tell('END')
      return
    }
    this.passed = reading.passed
    if (reading.passed) this.heardLetters = this.line.sentence.length
    this.enter(reading.passed ? 'True' : 'False')
    this.card.emitPreviewEvent(reading.passed ? 'True' : 'False')
    this.tell(reading.passed ? 'TRUE' : 'FALSE')
    if (reading.passed) this.upload(reading)
  }

  private upload({ voicePath, score }: Reading): void {
    const { sentence, lesson } = this.line
    const key = `${AppState.instance.userId}_${lesson.id}_${lesson.unit * 100 + lesson.number}_${sentence}`
    void uploadEvaluatedRecording({ voicePath, key, lessonId: lesson.id, score: Math.trunc(score * 10) })
  }

  /** Marks the letters that were read. The engine may take a word back, but green letters stay green. */
  private follow(words: readonly unknown[]): void {
    const read = piecesIn(this.line.sentence).slice(0, words.length).join('')
    this.heardLetters = Math.max(this.heardLetters, read.length)
  }

  private hearVoice(intensity: number): void {
    this.speaking = intensity >= audible
  }

  private enter(picture: PreviewAssessType): void {
    this.picture = picture
  }
}
