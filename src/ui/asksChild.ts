import { observable, runInAction } from 'mobx'
import { useEffect } from 'react'

const asking = observable.box(0)
const count = (more: number) => runInAction(() => asking.set(asking.get() + more))

/**
 * Call this in a view that asks or explains something, or behind which the child waits: meanwhile nothing else comes by
 * itself.
 */
export function useAsksChild(isThere = true): void {
  useEffect(() => {
    if (!isThere) return
    count(1)
    return () => count(-1)
  }, [isThere])
}

/** True while any view asks the child something. Screens may watch it. */
export const isChildAsked = () => asking.get() > 0
