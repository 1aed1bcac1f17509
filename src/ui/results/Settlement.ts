import { makeAutoObservable } from 'mobx'
import { type GenericSchema, type InferOutput, safeParse } from 'valibot'
import { type Answer, formOutbox, type NewDeed } from '@/core/net/Outbox'
import { wait } from '@/platform/clock'
import { network } from '@/platform/network'

const againMs = 5000

/**
 * The server's result for a lesson or game. The report is sent until the server has got it, and stars that come late
 * are shown on the page that is open by then: watch `result`.
 */
export class Settlement<Shape extends GenericSchema> {
  private answer: Answer = {}

  constructor(
    private readonly shape: Shape,
    /** What the device knows without the server. */
    public result?: InferOutput<Shape>,
  ) {
    makeAutoObservable<this, 'shape'>(this, { shape: false })
  }

  /** True until the server has sent a result; after a refusal the report is sent again. */
  get isComing(): boolean {
    return !('result' in this.answer)
  }

  /**
   * Stores the report on the device, and gives the function that waits for the first answer. Until `signal` aborts,
   * somebody looks at the result: then a failed line or server is tried again soon.
   */
  async keep(deed: NewDeed, signal: AbortSignal): Promise<() => Promise<Answer>> {
    const answer = await formOutbox.keep({ ...deed, insists: true }, this.hear)
    void answer().then(() => this.askAgain(signal))
    return answer
  }

  private readonly hear = (answer: Answer): void => {
    this.answer = answer
    const { success, output } = safeParse(this.shape, answer.result)
    if (success) this.result = output
  }

  private async askAgain(signal: AbortSignal): Promise<void> {
    while (!('result' in this.answer || signal.aborted)) {
      await wait(againMs)
      if (network.online && !signal.aborted) await formOutbox.sendAgain()
    }
  }
}
