import { debugLog } from '@/platform/log'

export interface ToastOptions {
  /** How long the toast stays, in milliseconds; by default 2000. */
  duration?: number
  /** True where the toast stays until it is closed, or with the page over which it came. */
  stays?: boolean
  onClose?: () => void
  /** A picture for the text, for those who can't read yet. */
  picture?: 'networkLost' | 'networkBack'
  /** A button in the toast, and what it does. */
  action?: { label: string; run: () => void }
}

export interface ConfirmOptions {
  /** A picture for the question, for those who can't read yet. */
  picture?: 'microphone' | 'leaving' | 'game'
  /** True for a notice, which has one button only. */
  isNotice?: boolean
  /** The label of the button that confirms; by default "确认". */
  confirmText?: string
}

/**
 * What lower rooms ask of the shared screen elements above them. The upper rooms put themselves in at start-up; until
 * then a notice goes to the log.
 */
interface Notices {
  /** Shows a toast: a line that goes by itself. Gives the function that closes it at once. */
  toast(text: string, options?: ToastOptions): () => void
  /** Asks a question or shows a notice in a dialog. True where it was confirmed, false however else it closes. */
  confirm(message: string, options?: ConfirmOptions): Promise<boolean>
  /**
   * Shows the small busy sign of a request until the given function is called, also when the request fails. `onLeave`
   * is called where the child goes on without it.
   */
  showLoadingMask(onLeave?: () => void): () => void
  /** Shows the large busy sign of a download, in the same way. */
  showLoadingOverlay(onLeave?: () => void): () => void
  /** Lets the next downloads, which come one after the other, look like a single one. */
  expectDownloads(count: number): void
  /** Sets how much of the download is done, from 0 to 1. */
  setLoadingProgress(fraction: number): void
  /** Covers the screen with clouds until the next area is ready. */
  playCloudInTransition(): Promise<void>
  /** Opens the clouds over whatever page is there. */
  playCloudOutTransition(): Promise<void>
  /** Whether the clouds cover all of the screen. */
  isUnderClouds(): boolean
  /** Plays a short sound by its asset path, such as the click of a button. */
  playSound(path: string): void
}

let above: Partial<Notices> = {}
let closing: Promise<void> | undefined
let lastWaitEnded = Number.NEGATIVE_INFINITY
const ebbsMs = 300

/**
 * True where the small busy sign has only just gone: whoever goes on waiting shows it again at once, so that it doesn't
 * flicker.
 */
export const wasJustBusy = () => performance.now() - lastWaitEnded < ebbsMs

/** Resolves when the clouds have closed over the page on screen: until then the next page stays hidden. */
export const cloudsClosing = () => closing

export const notices: Notices = {
  toast(text, options) {
    if (above.toast) return above.toast(text, options)
    debugLog(`toast: ${text}`)
    return () => {}
  },
  confirm: async (...question) => above.confirm?.(...question) ?? false,
  showLoadingMask(onLeave) {
    const end = above.showLoadingMask?.(onLeave)
    return () => {
      lastWaitEnded = performance.now()
      end?.()
    }
  },
  showLoadingOverlay: onLeave => above.showLoadingOverlay?.(onLeave) ?? (() => {}),
  expectDownloads: count => above.expectDownloads?.(count),
  setLoadingProgress: fraction => above.setLoadingProgress?.(fraction),
  async playCloudInTransition() {
    const closed = above.playCloudInTransition?.()
    closing = closed
    try {
      await closed
    } finally {
      if (closing === closed) closing = undefined
    }
  },
  playCloudOutTransition: async () => above.playCloudOutTransition?.(),
  isUnderClouds: () => above.isUnderClouds?.() ?? false,
  playSound: path => above.playSound?.(path),
}

export function provideNotices(given: Partial<Notices>): void {
  above = { ...above, ...given }
}

/**
 * Waits for a download under the large busy sign. Gives nothing where the child goes on without it; what still arrives
 * is kept.
 */
export function runWithLoadingOverlay<T>(download: Promise<T>): Promise<T | undefined> {
  return new Promise((resolve, reject) => {
    const ended = notices.showLoadingOverlay(() => resolve(undefined))
    download.catch(error => debugLog(`LoadingPage error: ${error}`))
    download.finally(ended).then(resolve, reject)
  })
}
