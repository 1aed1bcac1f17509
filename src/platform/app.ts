import { hostChannel } from './hostChannel'
import { ownFiles } from './ownFiles'

/** The app as a program: restarts and closes it, and opens addresses outside of it. */
export interface AppProcess {
  /** Restarts the app. False where a newer release still waits for another window to close. */
  restart(): Promise<boolean>
  exit(): Promise<void>
  canOpen(address: string): Promise<boolean>
  open(address: string): Promise<boolean>
}

const browser: AppProcess = {
  async restart() {
    if (!(await ownFiles.letNewestStart())) return false
    location.reload()
    return true
  },
  async exit() {
    // A page may only close a window that a script opened; elsewhere it stays, and the caller shows a farewell.
    close()
  },
  canOpen: async address => /^https?:/.test(address),
  async open(address) {
    return Boolean(globalThis.open(address, '_blank', 'noopener'))
  },
}

export const appProcess: AppProcess = hostChannel.appProcess ?? browser

type PatchStatus = 'upToDate' | 'outdated' | 'unavailable'

export interface PatchUpdater {
  /** The number of the installed update. */
  current(): Promise<number | undefined>
  check(track: 'stable' | 'staging'): Promise<PatchStatus>
  install(track: 'stable' | 'staging'): Promise<void>
}

export const patchUpdater: PatchUpdater = ownFiles
