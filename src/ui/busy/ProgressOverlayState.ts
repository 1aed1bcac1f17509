import { makeAutoObservable } from 'mobx'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { Waits } from './Waits'

const networkError = '网络错误，请切换网络重试！'

/** How late the panel comes: shorter work never shows it, and work that follows at once doesn't make it flicker. */
const delayMs = 300
const noProgressMs = 60_000
/** The least time between two restarts of the standstill's timer, however often progress arrives. */
const watchdogEveryMs = 3000

type Timer = ReturnType<typeof setTimeout>

/** The large busy sign, for downloads: whether it is shown, and its text. */
export class ProgressOverlayState {
  visible = false
  /** The text: a percentage, or the network error. */
  label?: string
  private readonly waits = new Waits()
  private changeTimer?: Timer
  private watchdogTimer?: Timer
  private nextWatchdogRestart = 0
  /** How many downloads count as one, and how many of them are over. */
  private parts = { count: 1, over: 0 }

  constructor() {
    makeAutoObservable<this, 'waits' | 'changeTimer' | 'watchdogTimer' | 'nextWatchdogRestart' | 'parts'>(
      this,
      { waits: false, changeTimer: false, watchdogTimer: false, nextWatchdogRestart: false, parts: false },
      { autoBind: true },
    )
  }

  /** Shows the sign, and gives the function that ends the wait. `onLeave` is called where the child leaves it. */
  show(onLeave?: () => void): () => void {
    const end = this.waits.begin(onLeave)
    debugLog(`showLoading ::: ${this.waits.count}`)
    this.restartWatchdog()
    this.changeTimer ??= setTimeout(this.follow, delayMs)
    return () => {
      end()
      debugLog(`hideLoading ::: ${this.waits.count}`)
      if (this.waits.count) return
      this.parts.over++
      if (this.parts.over >= this.parts.count) this.forget()
      this.changeTimer ??= setTimeout(this.follow, delayMs)
    }
  }

  private follow(): void {
    this.changeTimer = undefined
    this.visible = this.waits.count > 0
    if (!this.visible) this.forget()
  }

  /** Lets this many downloads, which come one after the other, look like a single one. */
  expect(count: number): void {
    this.parts = { count, over: 0 }
  }

  /** Takes the progress of the current download, from 0 to 1. */
  applyProgress(fraction: number): void {
    if (!this.waits.count) return
    const { count, over } = this.parts
    this.label = `${Math.trunc(((over + fraction) / count) * 100)}%`
    this.restartWatchdog()
  }

  /** True where nobody waits any more: the panel fades, unless another wait begins. */
  get fades(): boolean {
    return !this.waits.count
  }

  get failed(): boolean {
    return this.label === networkError
  }

  /** True where a button lets the child leave the wait. */
  get canLeave(): boolean {
    return this.failed || (this.waits.isLong && this.waits.canBeLeft)
  }

  /** Ends the wait where the line is slow or gone; what still arrives is kept. */
  leave(): void {
    this.waits.leave()
    this.forget()
    this.visible = false
  }

  /** The device's back button. True while the panel covers the page. */
  back(): boolean {
    const covers = this.visible
    if (this.canLeave) this.leave()
    return covers
  }

  /** Resets the panel for the next wait. */
  private forget(): void {
    this.label = undefined
    this.parts = { count: 1, over: 0 }
    clearTimeout(this.watchdogTimer)
    this.nextWatchdogRestart = 0
  }

  private restartWatchdog(): void {
    const now = clock.elapsed()
    if (now < this.nextWatchdogRestart) return
    this.nextWatchdogRestart = now + watchdogEveryMs
    clearTimeout(this.watchdogTimer)
    this.watchdogTimer = setTimeout(this.tellNetworkError, noProgressMs)
  }

  private tellNetworkError(): void {
    this.label = networkError
  }
}

/** The only busy sign for downloads, which is over every page. */
export const loadingOverlay = new ProgressOverlayState()
