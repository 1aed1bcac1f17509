import { makeAutoObservable } from 'mobx'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { Waits } from './Waits'

const networkError = '网络错误，请切换网络重试！'

/** Work that ends sooner is never shown as a wait, and a new one right after it doesn't make the panel flicker. */
const delayMs = 300
const noProgressMs = 60_000
/** The timer for a standstill starts anew only this often, however often progress arrives. */
const watchdogEveryMs = 3000

type Timer = ReturnType<typeof setTimeout>

/** The large busy sign, for downloads: whether it is seen, and what it says. */
export class ProgressOverlayState {
  visible = false
  /** A percentage or the network error. */
  label?: string = undefined
  private readonly waits = new Waits()
  private changeTimer?: Timer = undefined
  private watchdogTimer?: Timer = undefined
  private nextWatchdogRestart = 0
  /** Downloads that count as one, and how many of them are over. */
  private parts = { count: 1, over: 0 }

  constructor() {
    makeAutoObservable<this, 'waits' | 'changeTimer' | 'watchdogTimer' | 'nextWatchdogRestart' | 'parts'>(
      this,
      { waits: false, changeTimer: false, watchdogTimer: false, nextWatchdogRestart: false, parts: false },
      { autoBind: true },
    )
  }

  /** Gives the function that ends the wait. `onLeave` is called where the child doesn't wait for that. */
  show(onLeave?: () => void): () => void {
    const end = this.waits.begin(onLeave)
    debugLog(`showLoading ::: ${this.waits.count}`)
    this.restartWatchdog()
    this.changeTimer ??= setTimeout(this.follow, delayMs)
    return () => {
      end()
      debugLog(`hideLoading ::: ${this.waits.count}`)
      if (this.waits.count) return
      if (++this.parts.over >= this.parts.count) this.forget()
      this.changeTimer ??= setTimeout(this.follow, delayMs)
    }
  }

  private follow(): void {
    this.changeTimer = undefined
    this.visible = this.waits.count > 0
    if (!this.visible) this.forget()
  }

  /** So many downloads come one after the other: the child sees one. */
  expect(count: number): void {
    this.parts = { count, over: 0 }
  }

  /** A fraction from 0 to 1. */
  applyProgress(fraction: number): void {
    if (!this.waits.count) return
    const { count, over } = this.parts
    this.label = `${Math.trunc(((over + fraction) / count) * 100)}%`
    this.restartWatchdog()
  }

  /** Nobody waits any more: the panel fades, unless another wait begins. */
  get fades(): boolean {
    return !this.waits.count
  }

  get failed(): boolean {
    return this.label === networkError
  }

  /** True where the child is offered a way out. */
  get canLeave(): boolean {
    return this.failed || (this.waits.isLong && this.waits.canBeLeft)
  }

  /** The child need not wait for a slow line, or for one that is gone; what still arrives is kept. */
  leave(): void {
    this.waits.leave()
    this.forget()
    this.visible = false
  }

  /** The device's back: true while the panel covers the page. */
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

/** The only one: it lies over every page. */
export const loadingOverlay = new ProgressOverlayState()
