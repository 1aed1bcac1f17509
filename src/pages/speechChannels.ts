/*
 * Turns a hosted game's messages into recordings, play counts and a way out. A line to be spoken
 * is parsed and evaluated, the result goes back to the game as an event, and the recording is then
 * uploaded if the game has an item id. Messages that don't parse are dropped without an answer.
 */
import { number, object, optional, parseJson, pipe, safeParse, string } from 'valibot'
import { numberOrZero, optionalText } from '@/core/net/fields'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { AppState } from '@/core/startup/AppState'
import { countPlay } from '@/core/study/countPlay'
import { startSpeechEvaluation, uploadEvaluatedRecording } from '@/media/speech'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { PageChannels } from '@/platform/pagePort'

const json = pipe(string(), parseJson())
const line = pipe(json, object({ text: string(), key: optionalText, timeout: optional(number(), 5) }))
const outcome = pipe(json, object({ score: numberOrZero }))

interface HostedGame {
  /** The id of the game's book or lesson; 0 where it has none. */
  itemId: number
  emit: (event: string, payload: string) => void
  /** Aborts when the game's page closes. */
  signal: AbortSignal
}

/** The channels by which a hosted game lets the app record the child: a frame has no microphone. */
export function speechChannels({ itemId, emit, signal }: HostedGame): PageChannels {
  return {
    voiceAsr(message) {
      const asked = safeParse(line, message)
      // Not awaited: the game learns the result from the asrEnd event. A null key becomes
      // undefined, which is what hear tests for.
      if (asked.success) void hear(asked.output.text, asked.output.timeout, asked.output.key ?? undefined)
    },
    resultCallBack(message) {
      const ended = safeParse(outcome, message)
      if (!ended.success) return
      const { score } = ended.output
      // A score of 0 is still a finished game; a negative one isn't counted.
      if (score >= 0) countPlay(itemId)
      debugLog(`resultCallBack::${score}`)
    },
    exit: () => popCurrentPage(),
  }

  async function hear(text: string, maxRecordSeconds: number, questionKey?: string): Promise<void> {
    debugLog(`voiceAsr:: timeout ${maxRecordSeconds}`)
    debugLog(`voiceAsr:: begin ${text}${clock.now()}`)
    debugLog(`voiceAsr:: _key ${questionKey}`)
    const silenceSeconds = questionKey === undefined ? 1 : 2
    // Only the evaluator gets the split word; the upload key below keeps the game's own text.
    const spoken = text.replaceAll('tovrin', 'tov rin')
    const reading = await startSpeechEvaluation(spoken, {
      silenceSeconds,
      maxRecordSeconds,
      signal,
      isBeginner: AppState.instance.isBeginner,
    })
    // The game has asked for another line meanwhile, or was closed.
    if (reading.reason === 'dropped') return
    debugLog(`voiceAsr cbk::${reading.result}${clock.now()}`)
    // Sent before the upload, so the game doesn't wait for it.
    emit('asrEnd', reading.result)
    const { voicePath, score } = reading
    if (itemId <= 0 || !voicePath) return
    // User 7, item 12 and the text Hi give 7_12_200_Hi; with the question key a it is 7_a.
    const key = `${AppState.instance.userId}_${questionKey ?? `${itemId}_200_${text}`}`
    // The score is cut, not rounded: 8.57 is sent as 85.
    void uploadEvaluatedRecording({ voicePath, key, lessonId: itemId, score: Math.trunc(score * 10) })
  }
}
