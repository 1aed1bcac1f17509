import '@/platform/olderBrowsers'
import { answerCalls } from '@/platform/WorkerCalls'
import { Listener } from './Listener'
import { loadMp3Encoder } from './Mp3Recording'
import { type Progress, ReadingInProgress } from './ReadingInProgress'
import { SpeechScorer } from './SpeechScorer'

const calls = { prepare, begin, hear, finish }
export type SpeechWork = typeof calls
answerCalls(calls)

let scorer: SpeechScorer | undefined
let reading: ReadingInProgress | undefined
let current = 0

async function prepare(model: ArrayBuffer, lexicon: Record<string, string>): Promise<void> {
  await loadMp3Encoder()
  scorer = new SpeechScorer(new Listener(model), word => (Object.hasOwn(lexicon, word) ? lexicon[word] : undefined))
}

/** Begins a reading. One that was never finished is dropped. */
function begin(id: number, text: string): void {
  if (!scorer) throw new Error('nobody has prepared the engine')
  reading = new ReadingInProgress(scorer, text)
  current = id
}

/** Hears a piece of sound. What is left of an earlier reading is ignored. */
function hear(id: number, samples: Float32Array): Progress | undefined {
  return id === current ? reading?.hear(samples) : undefined
}

function finish(id: number) {
  if (id !== current || !reading) return undefined
  const ended = reading.finish()
  reading = undefined
  return ended
}
