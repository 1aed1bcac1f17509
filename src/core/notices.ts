import { debugLog } from '@/platform/log'

/**
 * What lower rooms ask of the shared screen elements above them. The upper rooms put themselves in at start-up; until
 * then a notice goes to the log.
 */
export interface Notices {
  /** One line that goes by itself. */
  toast(text: string): void
  /** Counted: every `showLoading` needs one `hideLoading`. */
  showLoading(): void
  hideLoading(): void
  /** A short sound by its asset path, such as the click of a button. */
  playSound(path: string): void
}

let above: Partial<Notices> = {}

export const notices: Notices = {
  toast: text => (above.toast ? above.toast(text) : debugLog(`toast: ${text}`)),
  showLoading: () => above.showLoading?.(),
  hideLoading: () => above.hideLoading?.(),
  playSound: path => above.playSound?.(path),
}

export function provideNotices(given: Partial<Notices>): void {
  above = { ...above, ...given }
}
