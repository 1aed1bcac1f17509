import { Worker } from 'node:worker_threads'

interface Voice {
  name: 'slt' | 'rms' | 'awb'
  pitch: number
  /** Above 1 speaks slower. */
  pace: number
}

const woman: Voice = { name: 'slt', pitch: 1, pace: 1.15 }

/** Who speaks how; everybody else sounds like a teacher. */
const voices: Record<string, Voice> = {
  moq: { name: 'slt', pitch: 1.22, pace: 1.1 },
  jim: { name: 'slt', pitch: 1.14, pace: 1.1 },
  joe: { name: 'rms', pitch: 1.4, pace: 1.1 },
  lily: { name: 'slt', pitch: 1.18, pace: 1.1 },
  dot: { name: 'slt', pitch: 1.3, pace: 1.12 },
  rusty: { name: 'rms', pitch: 1.25, pace: 1.1 },
  dad: { name: 'rms', pitch: 1, pace: 1.1 },
  grandpa: { name: 'rms', pitch: 0.93, pace: 1.2 },
}

export interface Speech {
  mp3: Buffer
  seconds: number
}

type Answer = { id: number; bytes: Uint8Array; seconds: number } | { id: number; error: string }

let worker: Worker | undefined
let lastId = 0
const waiting = new Map<number, { done(speech: Speech): void; failed(error: Error): void }>()

export const voiceOf = (speaker: string): Voice => voices[speaker] ?? woman

/** In a thread of its own: a sentence takes a tenth of a second, and the server must answer meanwhile. */
export function speak(text: string, speaker = 'teacher'): Promise<Speech> {
  worker ??= startWorker()
  const id = ++lastId
  worker.ref()
  worker.postMessage({ id, text, voice: voiceOf(speaker) })
  return new Promise((done, failed) => waiting.set(id, { done, failed }))
}

/** When each letter is heard, in seconds: a guess that is good enough to light them up one after another. */
export function letterTimes(text: string, seconds: number): number[] {
  return Array.from(text, (_, index) => Number(((index / text.length) * seconds * 0.94 + 0.05).toFixed(3)))
}

function startWorker(): Worker {
  const started = new Worker(new URL('speech.worker.mjs', import.meta.url), { execArgv: ['--no-warnings'] })
  started.on('message', (answer: Answer) => {
    const asked = waiting.get(answer.id)
    waiting.delete(answer.id)
    if (!waiting.size) started.unref()
    if ('error' in answer) asked?.failed(new Error(answer.error))
    else asked?.done({ mp3: Buffer.from(answer.bytes), seconds: answer.seconds })
  })
  started.on('error', error => {
    worker = undefined
    for (const { failed } of waiting.values()) failed(error)
    waiting.clear()
  })
  return started
}
