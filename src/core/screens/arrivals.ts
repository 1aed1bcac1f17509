import { observable, runInAction, when } from 'mobx'
import { wait } from '@/platform/clock'

const pagesUnderWay = observable.box(0)
const count = (more: number) => runInAction(() => pagesUnderWay.set(pagesUnderWay.get() + more))

/** A page is on its way to the screen. Gives the function that tells that it is there, or won't come. */
export function pageArrives(): () => void {
  count(1)
  return () => count(-1)
}

/**
 * Resolves when no page is still coming in. It is for what can wait, such as music: a slow line first loads what the
 * child is to see.
 */
export async function untilPagesAreThere(): Promise<void> {
  // Whoever asks may open a page in the same breath, and one page may lead straight to the next.
  do {
    await wait(0)
    await when(() => !pagesUnderWay.get())
  } while (pagesUnderWay.get())
}
