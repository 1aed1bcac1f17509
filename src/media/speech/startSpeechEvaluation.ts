import { watchForeground } from '@/platform/foreground'
import { evaluationResultFromJson, type Reason, reasonIn } from './evaluationResult'
import { type EvaluationCallbacks, type HeardWord, SpeechEvaluator } from './SpeechEvaluator'

/** How a child read a text aloud. */
export interface Reading {
  /** 0 to 10. */
  score: number
  passed: boolean
  words: HeardWord[]
  /** The recording: an MP3 on the device, one of the last few. Empty where there is none. */
  voicePath: string
  /** Why the reading has no score. The child can do nothing about any but "silent": don't count those as wrong. */
  reason?: Reason
  /** Score and recording as the hosted games read them. */
  result: string
}

export interface ReadingOptions extends EvaluationCallbacks {
  /** A silence of this length ends the recording once something was read. */
  silenceSeconds?: number
  maxRecordSeconds?: number
  /**
   * Milliseconds without a sign of the engine after which the answer comes in any case; never less than the longest
   * recording needs. A slow tablet that is still at work has all the time that it takes.
   */
  timeout?: number
  /** Drops the reading, unscored. */
  signal?: AbortSignal
}

interface Running {
  drop(reason: Reason): void
}

const passMark = 6
/** How much time is added for opening the microphone, and for the score. */
const graceMs = 3000

let running: Running | undefined

/**
 * Hears a text read aloud, and answers exactly once, whatever happens. One reading runs at a time: the next one drops the
 * one before.
 */
export function startSpeechEvaluation(referenceText: string, options: ReadingOptions = {}): Promise<Reading> {
  const { silenceSeconds = 1, maxRecordSeconds = 5, timeout = 11_000, signal, ...callbacks } = options
  const evaluator = SpeechEvaluator.instance
  running?.drop('dropped')
  return new Promise(resolve => {
    let spoken = false
    const answer = (result: string, words: HeardWord[] = []) => {
      if (running !== own) return
      running = undefined
      clearTimeout(timer)
      unwatch()
      signal?.removeEventListener('abort', abort)
      const told = evaluationResultFromJson(result)
      const score = Number(told.score ?? 0)
      const passed = score >= passMark
      // Where it is judged kindly, even silence has a score.
      const reason = reasonIn(told) ?? (passed || spoken ? undefined : 'silent')
      resolve({ score, passed, words, voicePath: told.voicePath ?? '', reason, result })
    }
    const own: Running = {
      drop(reason) {
        evaluator.drop()
        answer(JSON.stringify({ score: '0', voicePath: '', err_info: reason }))
      },
    }
    running = own
    let timer: ReturnType<typeof setTimeout> | undefined
    const waitOn = () => {
      if (running !== own) return
      clearTimeout(timer)
      timer = setTimeout(() => own.drop('timeout'), Math.max(timeout, maxRecordSeconds * 1000 + graceMs))
    }
    waitOn()
    const unwatch = watchForeground(inFront => inFront || own.drop('interrupted'))
    const abort = () => own.drop('dropped')
    signal?.addEventListener('abort', abort)
    if (signal?.aborted) return abort()

    evaluator.setVoiceActivityValues(silenceSeconds, maxRecordSeconds)
    const onVoiceActivity = () => {
      spoken = true
      callbacks.onVoiceActivity?.()
    }
    const onOpen = () => {
      waitOn()
      callbacks.onOpen?.()
    }
    const onIntensity = (intensity: number) => {
      waitOn()
      callbacks.onIntensity?.(intensity)
    }
    void evaluator.start(referenceText, answer, { ...callbacks, onOpen, onIntensity, onVoiceActivity })
  })
}

/** Drops the reading that runs; with `keepCallback` it only ends, and is scored. */
export function stopSpeechEvaluation({ keepCallback = false } = {}): void {
  if (!running) return
  if (keepCallback) SpeechEvaluator.instance.stop()
  else running.drop('dropped')
}
