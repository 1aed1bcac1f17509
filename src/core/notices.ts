import { debugLog } from '@/platform/log'

export interface ToastOptions {
  /** Milliseconds; 2000 when not given. */
  duration?: number
  /** The toast stays until it is closed, or the page goes over which it came. */
  stays?: boolean
  onClose?: () => void
  /** A picture of what it says, for those who can't read yet. */
  picture?: 'networkLost' | 'networkBack'
  /** What a tap on its button does. */
  action?: { label: string; run: () => void }
}

export interface ConfirmOptions {
  /** What it is about, for those who can't read yet. */
  picture?: 'microphone' | 'leaving' | 'game'
  /** There is one answer only. */
  isNotice?: boolean
  /** "确认" where it isn't given. */
  confirmText?: string
}

/**
 * What lower rooms ask of the shared screen elements above them. The upper rooms put themselves in at start-up; until
 * then a notice goes to the log.
 */
export interface Notices {
  /** One line that goes by itself. Gives the function that closes it at once. */
  toast(text: string, options?: ToastOptions): () => void
  /** A question or a notice in a dialog. True where it was confirmed, false however else it goes. */
  confirm(message: string, options?: ConfirmOptions): Promise<boolean>
  /**
   * The small busy sign of a request, until the function that this gives is called, also when the request fails.
   * `onLeave` is called where the child goes on without it.
   */
  showLoadingMask(onLeave?: () => void): () => void
  /** The large busy sign of a download, in the same way. */
  showLoadingOverlay(onLeave?: () => void): () => void
  /** So many downloads that begin now come one after the other, and count as one. */
  expectDownloads(count: number): void
  /** How much of the download is done, from 0 to 1. */
  setLoadingProgress(fraction: number): void
  /** Covers the screen with clouds until the next area is ready. */
  playCloudInTransition(): Promise<void>
  /** Opens the clouds over whatever page is there. */
  playCloudOutTransition(): Promise<void>
  /** A short sound by its asset path, such as the click of a button. */
  playSound(path: string): void
}

let above: Partial<Notices> = {}
let closing: Promise<void> | undefined
let lastWaitEnded = Number.NEGATIVE_INFINITY
const ebbsMs = 300

/**
 * The small busy sign has only just gone: whoever goes on waiting shows it again at once, so that it doesn't flicker.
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
  playSound: path => above.playSound?.(path),
}

export function provideNotices(given: Partial<Notices>): void {
  above = { ...above, ...given }
}

/** What a download gives, under the large busy sign. Nothing where the child goes on without it; what still arrives is kept. */
export function awaitDownload<T>(download: Promise<T>): Promise<T | undefined> {
  return new Promise((resolve, reject) => {
    const ended = notices.showLoadingOverlay(() => resolve(undefined))
    download.catch(error => debugLog(`LoadingPage error: ${error}`))
    download.finally(ended).then(resolve, reject)
  })
}
