/**
 * Put into a frame's `changeNotifier`, it lets that frame alone be drawn anew: with its children where `rebuildChildren`
 * is set, otherwise only its own box.
 */
export class NodeChangeCounter {
  private count = 0
  private readonly listeners = new Set<() => void>()

  constructor(readonly rebuildChildren = true) {}

  get value(): number {
    return this.count
  }

  set value(next: number) {
    if (next === this.count) return
    this.count = next
    for (const listener of [...this.listeners]) listener()
  }

  readonly listen = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }
}
