/** Counts how often something happened within the last while, by what it was about or who did it. */
export class RecentEvents {
  private readonly moments = new Map<string, number[]>()

  constructor(
    private readonly now: () => number,
    private readonly whileMs: number,
  ) {}

  count(...about: string[]): number {
    return this.recent(about.join(' ')).length
  }

  note(...about: string[]): void {
    for (const name of this.moments.keys()) if (!this.recent(name).length) this.moments.delete(name)
    const name = about.join(' ')
    this.moments.set(name, [...this.recent(name), this.now()])
  }

  forget(...about: string[]): void {
    this.moments.delete(about.join(' '))
  }

  private recent(name: string): number[] {
    return (this.moments.get(name) ?? []).filter(at => this.now() - at < this.whileMs)
  }
}
