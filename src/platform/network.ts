/** Whether the device has a network at all; a request can still fail. */
interface Network {
  readonly online: boolean
  /**
   * The cost of the network. "metered" means that each megabyte is paid for, or that data should be saved. Most
   * browsers don't tell.
   */
  readonly cost: 'free' | 'unknown' | 'metered'
  /** Calls the listener at each change. Gives the function that ends that. */
  watch(changed: (online: boolean) => void): () => void
}

declare global {
  interface Navigator {
    readonly connection?: { type?: string; saveData?: boolean }
  }
}

export const network: Network = {
  get online() {
    return globalThis.navigator?.onLine ?? true
  },
  get cost() {
    const { type, saveData } = globalThis.navigator?.connection ?? {}
    if (saveData || type === 'cellular') return 'metered'
    return type === 'wifi' || type === 'ethernet' ? 'free' : 'unknown'
  },
  watch(changed) {
    const up = () => changed(true)
    const down = () => changed(false)
    addEventListener('online', up)
    addEventListener('offline', down)
    return () => {
      removeEventListener('online', up)
      removeEventListener('offline', down)
    }
  },
}
