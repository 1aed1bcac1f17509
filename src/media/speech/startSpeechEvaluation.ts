import { watchForeground } from '@/platform/foreground'
import { evaluationResultFromJson, type Reason, reasonIn } from './evaluationResult'
import { type EvaluationCallbacks, type HeardWord, SpeechEvaluator } from './SpeechEvaluator'

/** A reading of a text by a child, with its score. */
export interface Reading {
  /** The score, from 0 to 10. */
  score: number
  passed: boolean
  words: HeardWord[]
  /** The path of the recording, an MP3 on the device; empty where there is none. Only the last few recordings are kept. */
  voicePath: string
  /**
   * The reason why the reading has no score. Only "silent" is up to the child: readings with any other reason don't
   * count.
   */
  reason?: Reason
  /** The score and the recording as a JSON text, for the hosted games. */
  result: string
}

export interface ReadingOptions extends EvaluationCallbacks {
  /** The length of the silence that ends the recording, once something was read. */
  silenceSeconds?: number
  maxRecordSeconds?: number
  /**
   * The milliseconds without a report from the engine after which the reading ends; never less than the longest
   * recording takes. A slow tablet that still reports has all the time that it needs.
   */
  timeout?: number
  /** Drops the reading without a score when it aborts. */
  signal?: AbortSignal
}

interface Running {
  drop(reason: Reason): void
}

const passMark = 6
/** The time that is added for opening the microphone and for the score, in milliseconds. */
const graceMs = 3000

let running: Running | undefined

/**
 * Records a child that reads a text aloud, and gives the result exactly once, whatever happens. One reading runs at a
 * time: a new one drops the one before.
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
      const evaluation = evaluationResultFromJson(result)
      const score = Number(evaluation.score ?? 0)
      const passed = score >= passMark
      // With a kind `difficulty`, even silence has a score above 0.
      const reason = reasonIn(evaluation) ?? (passed || spoken ? undefined : 'silent')
      resolve({ score, passed, words, voicePath: evaluation.voicePath ?? '', reason, result })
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
    const unwatch = watchForeground(inFront => {
      if (!inFront) own.drop('interrupted')
    })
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

/** Drops the reading that runs; with `keepCallback` only the recording ends, and the score follows. */
export function stopSpeechEvaluation({ keepCallback = false } = {}): void {
  if (!running) return
  if (keepCallback) SpeechEvaluator.instance.stop()
  else running.drop('dropped')
}
