import { type Reading, startSpeechEvaluation } from './startSpeechEvaluation'

/** A place in a game that hears one text, as often as it is started, for all who listen. */
export class SpeechTrigger {
  private busy = false
  private readonly listeners = new Set<(reading: Reading) => void>()

  constructor(private readonly text: string) {}

  /** Gives the function that ends it. */
  listen(listener: (reading: Reading) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  async start(): Promise<void> {
    if (this.busy) return
    this.busy = true
    const reading = await startSpeechEvaluation(this.text)
    this.busy = false
    for (const listener of [...this.listeners]) listener(reading)
  }
}
