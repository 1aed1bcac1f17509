/** Calls back when the app leaves the screen (false) and when it returns (true); gives the function that ends it. */
export function watchForeground(changed: (inFront: boolean) => void): () => void {
  const look = () => changed(document.visibilityState === 'visible')
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}

/** Done at once where the app is on the screen. */
export function untilInFront(): Promise<void> {
  if (document.visibilityState === 'visible') return Promise.resolve()
  return new Promise(resolve => {
    const unwatch = watchForeground(inFront => {
      if (!inFront) return
      unwatch()
      resolve()
    })
  })
}
