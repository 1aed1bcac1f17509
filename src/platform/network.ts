/** Whether the device has a network at all; a request can still fail. */
export interface Network {
  readonly online: boolean
  /** Calls back on every change; gives the function that ends it. */
  watch(changed: (online: boolean) => void): () => void
}

export const network: Network = {
  get online() {
    return globalThis.navigator?.onLine ?? true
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
