import { clock } from './clock'
import { network } from './network'

/** Calls back when the app leaves the screen (false) and when it returns (true); gives the function that ends it. */
export function watchForeground(changed: (inFront: boolean) => void): () => void {
  const look = () => changed(document.visibilityState === 'visible')
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}

/** Calls back when the child comes back to the app, and when the network does: since yesterday much may have changed. */
export function watchReturn(returned: () => void): () => void {
  const unwatch = [watchForeground(inFront => inFront && returned()), network.watch(online => online && returned())]
  return () => {
    for (const end of unwatch) end()
  }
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

let awayMs = 0
let leftAt: number | undefined

globalThis.document?.addEventListener('visibilitychange', () => {
  const now = clock.elapsed()
  if (document.visibilityState === 'visible') {
    awayMs += now - (leftAt ?? now)
    leftAt = undefined
  } else leftAt ??= now
})

/** Milliseconds that the app has been on the screen since it began: nobody learns from a tablet that lies asleep. */
export const timeInFront = (): number => (leftAt ?? clock.elapsed()) - awayMs
