import { clock } from './clock'
import { network } from './network'

/** The sign that asks the child to turn a device that doesn't turn its picture. It covers the whole app until then. */
const turnSign = globalThis.document?.getElementById?.('turn')
let isCovered = false

if (turnSign) {
  // A device that turns by itself, as after an upright page, has done so before the sign can be seen.
  const look = () => {
    const covers = turnSign.checkVisibility({ checkOpacity: true })
    if (covers === isCovered) return
    isCovered = covers
    document.dispatchEvent(new Event('visibilitychange'))
  }
  new ResizeObserver(look).observe(turnSign)
  turnSign.addEventListener('animationend', look)
}

/** True while the child sees the app. */
export const isInFront = (): boolean => document.visibilityState === 'visible' && !isCovered

/**
 * Calls the listener with false when the app leaves the screen, and with true when it returns. Gives the function that
 * ends that.
 */
export function watchForeground(changed: (inFront: boolean) => void): () => void {
  let isAway = false
  const look = () => {
    const wasAway = isAway
    isAway = !isInFront()
    // An app that is held upright and then put away leaves the screen only once.
    if (!isAway || !wasAway) changed(!isAway)
  }
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}

/**
 * Calls the listener when the child comes back to the app, and when the network comes back, since data may be out of
 * date then.
 */
export function watchReturn(returned: () => void): () => void {
  const unwatch = [
    watchForeground(inFront => {
      if (inFront) returned()
    }),
    network.watch(online => {
      if (online) returned()
    }),
  ]
  return () => {
    for (const end of unwatch) end()
  }
}

/** Resolves when the app is on the screen: at once where it is. */
export function untilInFront(): Promise<void> {
  if (isInFront()) return Promise.resolve()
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
  if (isInFront()) {
    awayMs += now - (leftAt ?? now)
    leftAt = undefined
  } else {
    leftAt ??= now
  }
})

/** How many milliseconds the app has been on the screen since it began. */
export const timeInFront = (): number => (leftAt ?? clock.elapsed()) - awayMs
