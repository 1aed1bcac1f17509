type Calls = Record<string, (...args: never[]) => unknown>

interface Question {
  id: number
  name: string
  /** The arguments; `ask` checks their types. */
  args: never[]
}

type Answer = { id: number; value: unknown } | { id: number; failure: { name: string; message: string } }

/** In a worker: answers what a page asks with `WorkerCalls`. */
export function answerCalls(calls: Calls): void {
  addEventListener('message', async ({ data }: MessageEvent<Question>) => {
    const { id, name, args } = data
    try {
      postMessage({ id, value: await calls[name]?.(...args) } satisfies Answer)
    } catch (error) {
      const { name, message } = error instanceof Error ? error : new Error(`${error}`)
      postMessage({ id, failure: { name, message } } satisfies Answer)
    }
  })
}

/** Sends questions to a worker. The worker starts with the first question, and again where it couldn't start. */
export class WorkerCalls<Known extends Calls> {
  private worker?: Worker
  private lastId = 0
  private readonly waiting = new Map<number, { resolve(value: unknown): void; reject(error: Error): void }>()

  constructor(private readonly start: () => Worker) {}

  ask<Name extends keyof Known & string>(
    name: Name,
    ...args: Parameters<Known[Name]>
  ): Promise<Awaited<ReturnType<Known[Name]>>> {
    this.worker ??= this.started()
    const id = ++this.lastId
    this.worker.postMessage({ id, name, args })
    return new Promise((resolve, reject) =>
      this.waiting.set(id, { resolve: value => resolve(value as Awaited<ReturnType<Known[Name]>>), reject }),
    )
  }

  private started(): Worker {
    const worker = this.start()
    worker.addEventListener('message', ({ data }: MessageEvent<Answer>) => {
      const asked = this.waiting.get(data.id)
      this.waiting.delete(data.id)
      if ('failure' in data) asked?.reject(Object.assign(new Error(data.failure.message), { name: data.failure.name }))
      else asked?.resolve(data.value)
    })
    worker.addEventListener('error', event => {
      this.worker = undefined
      worker.terminate()
      // An event without a message means that the worker's program couldn't be fetched.
      const name = event.message ? 'Error' : 'NetworkError'
      const error = Object.assign(new Error(`worker: ${event.message}`), { name })
      for (const { reject } of this.waiting.values()) reject(error)
      this.waiting.clear()
    })
    return worker
  }
}
