import { reportUncaught } from '@/platform/errors'

/** A source of events, to which a listener can subscribe for a while. */
export interface EventStream<T> {
  /** Gives the function that ends the subscription. */
  listen(listener: (event: T) => void): () => void
}

type Kind<T> = abstract new (...args: never[]) => T

/**
 * A broadcast of events to whoever listens at that moment. Listeners run in a later step of the event loop, never
 * inside `fire`, in the order in which they subscribed; nobody gets an event that is older than the subscription.
 */
export class EventBus {
  private readonly listeners = new Set<(event: unknown) => void>()

  fire(event: unknown): void {
    const present = [...this.listeners]
    queueMicrotask(() => {
      for (const listener of present) {
        if (!this.listeners.has(listener)) continue
        // A listener that fails must not keep the event from the others: its error goes on to the guarded zone.
        try {
          listener(event)
        } catch (error) {
          reportUncaught(error)
        }
      }
    })
  }

  on(): EventStream<unknown>
  on<T>(kind: Kind<T>): EventStream<T>
  on<T>(kind?: Kind<T>): EventStream<T | unknown> {
    return {
      listen: listener => {
        const own = (event: unknown) => {
          if (!kind || event instanceof kind) listener(event)
        }
        this.listeners.add(own)
        return () => this.listeners.delete(own)
      },
    }
  }
}
