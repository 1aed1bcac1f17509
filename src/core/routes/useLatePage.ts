import { useEffect, useState, useSyncExternalStore } from 'react'
import { network } from '@/platform/network'
import { notices, wasJustBusy } from '../notices'

/** Nobody wonders about a page that takes no longer than this. */
const unnoticedMs = 400

/**
 * Without a network, what the device has of a page is there within two seconds. They are counted in looks, which come late
 * while a slow tablet is still at work on it.
 */
const lookEveryMs = 100
const mostLooks = 20

/** What is still missing when the network goes comes when that is back. Until then the page says so, and can be left. */
export function useStranded(ready: boolean): boolean {
  const online = useSyncExternalStore(network.watch, () => network.online)
  const [stranded, setStranded] = useState(false)
  useEffect(() => {
    if (online || ready) return
    let looks = 0
    const looking = setInterval(() => {
      if (++looks < mostLooks) return
      clearInterval(looking)
      setStranded(true)
    }, lookEveryMs)
    return () => clearInterval(looking)
  }, [online, ready])
  return stranded && !ready
}

/** A page may take long to come. The child sees that it is on its way, and can go back. */
export function useBusySign(waits: boolean, leave: () => void): void {
  useEffect(() => {
    if (!waits) return
    let arrived = () => {}
    const show = () => {
      arrived = notices.showLoadingMask(leave)
    }
    const timer = setTimeout(show, wasJustBusy() ? 0 : unnoticedMs)
    return () => {
      clearTimeout(timer)
      arrived()
    }
  }, [waits, leave])
}
