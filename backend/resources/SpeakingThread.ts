import { Worker } from 'node:worker_threads'
import type { Speech, Voice } from './speech'

type Answer = ({ id: number; bytes: Uint8Array } & Omit<Speech, 'mp3'>) | { id: number; error: string }

interface Asked {
  done(speech: Speech): void
  failed(error: Error): void
}

const idleMs = 30_000

/** Speaks one sentence after another: each takes a tenth of a second, and the server must answer meanwhile. */
export class SpeakingThread {
  private worker?: Worker
  private rest?: NodeJS.Timeout
  private lastId = 0
  private readonly asked = new Map<number, Asked>()

  get waiting(): number {
    return this.asked.size
  }

  speak(text: string, voice: Voice): Promise<Speech> {
    clearTimeout(this.rest)
    this.worker ??= this.start()
    this.worker.ref()
    const id = ++this.lastId
    this.worker.postMessage({ id, text, voice })
    return new Promise((done, failed) => this.asked.set(id, { done, failed }))
  }

  private start(): Worker {
    const worker = new Worker(new URL('speech.worker.mjs', import.meta.url))
    worker.on('message', (answer: Answer) => {
      const asked = this.asked.get(answer.id)
      this.asked.delete(answer.id)
      if (!this.waiting) this.letRest(worker)
      if ('error' in answer) asked?.failed(new Error(answer.error))
      else asked?.done({ mp3: Buffer.from(answer.bytes), seconds: answer.seconds, phrases: answer.phrases })
    })
    worker.on('error', error => {
      this.worker = undefined
      for (const { failed } of this.asked.values()) failed(error)
      this.asked.clear()
    })
    return worker
  }

  /** It holds a hundred megabytes, and nobody waits for it at the end. */
  private letRest(worker: Worker): void {
    worker.unref()
    this.rest = setTimeout(() => {
      this.worker = undefined
      void worker.terminate()
    }, idleMs).unref()
  }
}
