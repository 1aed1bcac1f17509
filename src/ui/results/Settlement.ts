import { makeAutoObservable } from 'mobx'
import { type GenericSchema, type InferOutput, safeParse } from 'valibot'
import { type Answer, formOutbox, type NewDeed } from '@/core/net/Outbox'
import { wait } from '@/platform/clock'
import { network } from '@/platform/network'

const againMs = 5000

/**
 * What the server makes of a lesson or game that was played. It is told until it has heard it, and stars that come late are
 * seen on the page that is open by then: watch `result`.
 */
export class Settlement<Shape extends GenericSchema> {
  private answer: Answer = {}

  constructor(
    private readonly shape: Shape,
    /** What the device knows by itself. */
    public result?: InferOutput<Shape>,
  ) {
    makeAutoObservable<this, 'shape'>(this, { shape: false })
  }

  /** True until the server has sent a result: after a refusal it is told again. */
  get isComing(): boolean {
    return !('result' in this.answer)
  }

  /**
   * From now on it is kept on the device. Gives the function that waits for the first answer. Until the signal, somebody looks
   * at what comes of it: then a line or a server that has failed is soon tried again.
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
