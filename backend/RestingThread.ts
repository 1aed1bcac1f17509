import { Worker } from 'node:worker_threads'
import { doneFor } from './http/callerOf'

type Answer<Result> = Result | { error: string }

interface Waiting<Question, Result> {
  question: Question
  done(result: Result): void
  failed(error: Error): void
}

/**
 * A worker thread for slow work, which does one question after another while the server goes on answering. Those who
 * ask take turns: whoever asks much keeps only itself waiting. The thread ends when nobody has asked for a while.
 */
export class RestingThread<Question extends object, Result extends object> {
  private worker?: Worker
  private rest?: NodeJS.Timeout
  private current?: Waiting<Question, Result>
  /** The questions that wait, by who asked them; the first queue is next. */
  private readonly queues = new Map<string | undefined, Waiting<Question, Result>[]>()

  /** The program is a TypeScript file, whose default export gives the answer to a question. */
  constructor(
    private readonly program: URL,
    private readonly idleMs: number,
  ) {}

  get waiting(): number {
    let count = this.current ? 1 : 0
    for (const queue of this.queues.values()) count += queue.length
    return count
  }

  ask(question: Question): Promise<Result> {
    const whose = doneFor.getStore()
    return new Promise((done, failed) => {
      const queue = this.queues.get(whose) ?? []
      queue.push({ question, done, failed })
      this.queues.set(whose, queue)
      if (!this.current) this.next()
    })
  }

  private next(): void {
    const [turn] = this.queues
    this.current = turn?.[1].shift()
    if (!turn || !this.current) {
      this.letRest()
      return
    }
    const [whose, queue] = turn
    this.queues.delete(whose)
    if (queue.length) this.queues.set(whose, queue)
    clearTimeout(this.rest)
    this.worker ??= this.start()
    this.worker.ref()
    this.worker.postMessage(this.current.question)
  }

  protected start(): Worker {
    const worker = new Worker(new URL('thread.mjs', import.meta.url), {
      workerData: this.program.href,
      // Otherwise each thread lets thirty megabytes of garbage lie, and is no faster.
      resourceLimits: { maxYoungGenerationSizeMb: 16 },
    })
    worker.on('message', (answer: Answer<Result>) => {
      const question = this.current
      this.next()
      if ('error' in answer) question?.failed(new Error(answer.error))
      else question?.done(answer)
    })
    worker.on('error', error => {
      this.worker = undefined
      const asked = this.current
      this.next()
      asked?.failed(error)
    })
    return worker
  }

  /**
   * Ends the thread once it has been idle for a while, as it holds hundreds of megabytes. It never keeps the server
   * from ending.
   */
  private letRest(): void {
    const { worker } = this
    worker?.unref()
    this.rest = setTimeout(() => {
      this.worker = undefined
      void worker?.terminate()
    }, this.idleMs).unref()
  }
}
