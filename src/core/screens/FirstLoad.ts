import { makeAutoObservable } from 'mobx'
import { reportUncaught } from '@/platform/errors'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { ApiError } from '../net/ApiError'
import { untilPagesAreThere } from './arrivals'
import { loadFailed } from './LoadFailedPage'
import { NothingCame, Refused, type ScreenState } from './ScreenState'

/** Loads what a page can't do without. A failed load begins again when the child asks for it, or the network is back. */
export class FirstLoad {
  /** What the page shows: nothing yet, that it couldn't load, or its screen. */
  stage: 'waits' | 'failed' | 'done'
  /** The reason for which the server refused. */
  refusal?: string
  private running = false

  constructor(private readonly state: ScreenState) {
    this.stage = state.load ? 'waits' : 'done'
    makeAutoObservable<this, 'state' | 'running'>(this, { state: false, running: false }, { autoBind: true })
  }

  begin(): void {
    if (this.stage === 'done') {
      this.start()
      return
    }
    this.state.listening(
      network.watch(online => {
        if (online) void this.retry()
      }),
    )
    void this.attempt()
  }

  async retry(): Promise<void> {
    if (this.stage !== 'failed' || this.running) return
    await this.state.busyWith(this.attempt())
  }

  private async attempt(): Promise<void> {
    this.running = true
    try {
      await this.state.own(Promise.resolve(this.state.load?.()))
      this.start()
      this.stage = 'done'
      void untilPagesAreThere().then(loadFailed.preload)
    } catch (error) {
      debugLog(`_init error: ${error}`)
      if (!(error instanceof ApiError || error instanceof NothingCame)) reportUncaught(error)
      this.refusal = error instanceof Refused ? error.message : undefined
      this.stage = 'failed'
    }
    this.running = false
  }

  private start(): void {
    Promise.resolve(this.state.start()).catch(error => {
      if (!this.state.released) reportUncaught(error)
    })
  }
}
