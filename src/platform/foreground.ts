import { clock } from './clock'
import { network } from './network'

/** Where nothing else turns the device, this asks the child to, and lies over the whole app until then. */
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

/** Calls back when the app leaves the screen (false) and when it returns (true); gives the function that ends it. */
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

/** Calls back when the child comes back to the app, and when the network does: since yesterday much may have changed. */
export function watchReturn(returned: () => void): () => void {
  const unwatch = [watchForeground(inFront => inFront && returned()), network.watch(online => online && returned())]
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
  } else leftAt ??= now
})

/** Milliseconds that the app has been on the screen since it began: nobody learns from a tablet that lies asleep. */
export const timeInFront = (): number => (leftAt ?? clock.elapsed()) - awayMs
