import { Worker } from 'node:worker_threads'

type Answer<Result> = { id: number } & (Result | { error: string })

interface Waiting<Result> {
  done(result: Result): void
  failed(error: Error): void
}

/** Slow work, one question after another, while the server goes on answering. It ends when nobody has asked for a while. */
export class RestingThread<Question extends object, Result extends object> {
  private worker?: Worker
  private rest?: NodeJS.Timeout
  private lastId = 0
  private readonly asked = new Map<number, Waiting<Result>>()

  constructor(
    private readonly program: URL,
    private readonly idleMs: number,
  ) {}

  get waiting(): number {
    return this.asked.size
  }

  ask(question: Question): Promise<Result> {
    clearTimeout(this.rest)
    this.worker ??= this.start()
    this.worker.ref()
    const id = ++this.lastId
    this.worker.postMessage({ ...question, id })
    return new Promise((done, failed) => this.asked.set(id, { done, failed }))
  }

  private start(): Worker {
    const worker = new Worker(this.program)
    worker.on('message', (answer: Answer<Result>) => {
      const asked = this.asked.get(answer.id)
      this.asked.delete(answer.id)
      if (!this.waiting) this.letRest(worker)
      if ('error' in answer) asked?.failed(new Error(answer.error))
      else asked?.done(answer)
    })
    worker.on('error', error => {
      this.worker = undefined
      for (const { failed } of this.asked.values()) failed(error)
      this.asked.clear()
    })
    return worker
  }

  /** It holds hundreds of megabytes, and nobody waits for it at the end. */
  private letRest(worker: Worker): void {
    worker.unref()
    this.rest = setTimeout(() => {
      this.worker = undefined
      void worker.terminate()
    }, this.idleMs).unref()
  }
}
