import { makeAutoObservable, observableRef } from 'mobx'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { SkeletonPlayer } from '@/media/animation'
import { debugLog } from '@/platform/log'

const cloud = 'assets/kiv/spine/cloud/skeleton'

/** Where no page comes, the clouds open by themselves after this time. */
const longestMs = 10_000

/** Clouds that close over one area of the app and open over the next. */
export class CloudTransition {
  phase: 'idle' | 'in' | 'stand' | 'out' = 'idle'
  ready = false
  readonly player = new SkeletonPlayer(cloud, { timeScale: 1.5 })
  /** Whether the next page was ready before the clouds had closed. */
  private outPending = false
  private closing = Promise.resolve()
  private latestOut?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable<this, 'closing' | 'latestOut'>(
      this,
      { player: observableRef, closing: false, latestOut: false },
      { autoBind: true },
    )
    this.player.loaded.then(found => {
      if (!found) return
      this.ready = true
      debugLog('cloud init')
    })
  }

  /** Closes the clouds. Done as soon as the screen is covered, or at once where the clouds are closed or not loaded yet. */
  cloudIn(): Promise<void> {
    debugLog('cloudIn :::')
    if (this.ready && this.phase === 'idle') this.closing = this.close()
    return this.closing
  }

  private async close(): Promise<void> {
    this.phase = 'in'
    this.outPending = false
    await this.player.play('in')
    if (this.outPending) {
      void this.open()
      return
    }
    this.phase = 'stand'
    this.openLate()
    void this.player.play('stand', true)
  }

  /**
   * Opens clouds that nobody has opened. While the next page is still on its way they stay: the one that was left never
   * comes back.
   */
  private openLate(): void {
    const latest = setTimeout(async () => {
      await untilPagesAreThere()
      if (this.latestOut === latest) void this.cloudOut()
    }, longestMs)
    this.latestOut = latest
  }

  /** Opens the clouds. Every page to which they lead calls this when its load has ended, well or badly. */
  async cloudOut(): Promise<void> {
    if (this.phase === 'stand') {
      await this.open()
    } else if (this.phase === 'in') {
      debugLog('wait cloudOut :::')
      this.outPending = true
    }
  }

  private async open(): Promise<void> {
    debugLog('cloudOut :::')
    clearTimeout(this.latestOut)
    this.latestOut = undefined
    this.phase = 'out'
    await this.player.play('out')
    this.phase = 'idle'
  }

  dispose(): void {
    clearTimeout(this.latestOut)
    this.player.dispose()
  }
}
