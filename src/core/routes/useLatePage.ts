import { useEffect, useState, useSyncExternalStore } from 'react'
import { network } from '@/platform/network'
import { notices, wasJustBusy } from '../notices'

/** A page that takes no longer than this needs no busy sign. */
const unnoticedMs = 400

/**
 * Without a network, a page gets two seconds to come from the device. They are counted in timer ticks, which come late
 * while a slow tablet is still at work on the page.
 */
const lookEveryMs = 100
const mostLooks = 20

/** True where a page can't come before the network is back: it then says so, and can be left. */
export function useStranded(ready: boolean): boolean {
  const online = useSyncExternalStore(network.watch, () => network.online)
  const [stranded, setStranded] = useState(false)
  useEffect(() => {
    if (online || ready) return
    let looks = 0
    const looking = setInterval(() => {
      looks++
      if (looks < mostLooks) return
      clearInterval(looking)
      setStranded(true)
    }, lookEveryMs)
    return () => clearInterval(looking)
  }, [online, ready])
  return stranded && !ready
}

/** Shows the busy sign over a page that takes long, from which the child can go back. */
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
