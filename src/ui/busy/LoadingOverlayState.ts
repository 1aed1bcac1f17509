import { makeAutoObservable } from 'mobx'
import { clock } from '@/platform/clock'
import { debugLog } from '@/platform/log'

const networkError = '网络错误，请切换网络重试！'

/** Work that ends sooner is never shown as a wait, and a new one right after it doesn't make the panel flicker. */
const delayMs = 300
const noProgressMs = 60_000
/** However often progress arrives. */
const watchdogEveryMs = 3000

type Timer = ReturnType<typeof setTimeout>

/** The large busy sign: how many wait for it, and what it says. */
export class LoadingOverlayState {
  showCount = 0
  visible = false
  /** A percentage or the network error; an empty one keeps its line. */
  label?: string = undefined
  private showTimer?: Timer = undefined
  private watchdogTimer?: Timer = undefined
  private nextWatchdogRestart = 0
  private leavers: (() => void)[] = []

  constructor() {
    makeAutoObservable<this, 'showTimer' | 'watchdogTimer' | 'nextWatchdogRestart' | 'leavers'>(
      this,
      { showTimer: false, watchdogTimer: false, nextWatchdogRestart: false, leavers: false },
      { autoBind: true },
    )
  }

  /** Who is told when the child doesn't wait any longer. */
  show(onLeave?: () => void): void {
    if (onLeave) this.leavers.push(onLeave)
    this.showCount++
    debugLog(`showLoading ::: ${this.showCount}`)
    if (!this.visible) this.showTimer ??= setTimeout(this.appear, delayMs)
  }

  private appear(): void {
    this.showTimer = undefined
    if (this.showCount <= 0) return
    this.visible = true
    this.restartWatchdog()
  }

  hide(): void {
    this.showCount = Math.max(0, this.showCount - 1)
    if (!this.showCount) this.leavers = []
    debugLog(`hideLoading ::: ${this.showCount}`)
    clearTimeout(this.showTimer)
    this.showTimer = undefined
    if (!this.visible) return
    this.label = undefined
    setTimeout(() => this.showCount < 1 && this.disappear(), delayMs)
  }

  /** A fraction from 0 to 1. */
  applyProgress(fraction: number): void {
    this.label = `${Math.trunc(fraction * 100)}%`
    this.restartWatchdog()
  }

  get failed(): boolean {
    return this.label === networkError
  }

  /** The child need not wait for a network that is gone; what still arrives is kept. */
  leave(): void {
    for (const onLeave of this.leavers) onLeave()
    this.showCount = 0
    this.disappear()
  }

  /** The device's back: true while the panel covers the page. */
  back(): boolean {
    const covers = this.visible
    if (this.failed) this.leave()
    return covers
  }

  private disappear(): void {
    this.label = ''
    clearTimeout(this.watchdogTimer)
    this.nextWatchdogRestart = 0
    this.visible = false
  }

  private restartWatchdog(): void {
    const now = clock.now()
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
export const loadingOverlay = new LoadingOverlayState()
