import { observable, runInAction } from 'mobx'
import { useEffect } from 'react'

const asking = observable.box(0)
const count = (more: number) => runInAction(() => asking.set(asking.get() + more))

/** For a view that asks or explains something: as long as it is there, nothing else comes by itself. */
export function useAsksChild(): void {
  useEffect(() => {
    count(1)
    return () => count(-1)
  }, [])
}

/** Screens may watch it. */
export const isChildAsked = () => asking.get() > 0
