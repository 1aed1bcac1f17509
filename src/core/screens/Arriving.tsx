import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect, useState } from 'react'

type Place = RefObject<Element | null>

/** Nobody waits longer for the next picture or letter; as long as they keep coming, all of them come together. */
const timeoutMs = 6000

/** What parts of a page, a dialog or a new row of cards still lack before all of it can be drawn. */
class Arrival {
  private readonly needs = new Set<object>()
  private readonly pictures = new Set<{ place: Place }>()
  isOver = false

  /** Without it there is nothing to show, however long it takes. Gives the function that tells that it is there. */
  need(): () => void {
    const need = {}
    this.needs.add(need)
    return () => this.needs.delete(need)
  }

  /** One that is still being fetched or decoded, and its place. */
  picture(place: Place): () => void {
    const picture = { place }
    if (!this.isOver) this.pictures.add(picture)
    return () => this.pictures.delete(picture)
  }

  /** Calls back before the next frame where nothing is lacking, and otherwise in the frame in which it has come. */
  watch(whole: () => void): () => void {
    let frame = 0
    let wanted = true
    let latest = 0
    let left = 0
    const look = () => {
      if (!wanted) return
      if (this.needs.size || this.pictures.size !== left) latest = performance.now() + timeoutMs
      left = this.pictures.size
      if (performance.now() < latest && this.lacks()) {
        frame = requestAnimationFrame(look)
        return
      }
      this.isOver = true
      whole()
    }
    // What has to measure its place first is drawn by then.
    queueMicrotask(look)
    return () => {
      wanted = false
      cancelAnimationFrame(frame)
    }
  }

  private lacks(): boolean {
    return this.needs.size > 0 || document.fonts?.status === 'loading' || [...this.pictures].some(isInSight)
  }
}

/** The covers at the far end of a list may come later. */
function isInSight({ place: { current } }: { place: Place }): boolean {
  if (!current) return false
  const { left, top, right, bottom } = current.getBoundingClientRect()
  return left < innerWidth && top < innerHeight && right >= 0 && bottom >= 0
}

const ArrivalContext = createContext<Arrival | undefined>(undefined)

/** Tells when all that is in it can be drawn, so that it is shown as a whole and not piece by piece. */
export function Arriving({ children, onWhole }: { children: ReactNode; onWhole: () => void }) {
  const around = useContext(ArrivalContext)
  // What comes with a page comes when all of it does.
  const [arrival] = useState(() => (around?.isOver === false ? around : new Arrival()))
  // After the effects of everything in it, which say what they lack.
  useLayoutEffect(() => arrival.watch(onWhole), [arrival, onWhole])
  return <ArrivalContext value={arrival}>{children}</ArrivalContext>
}

/** While a view `lacks` what it can't be drawn without, nothing is shown of the page or dialog that it belongs to. */
export function useNeed(lacks: boolean): void {
  const arrival = useContext(ArrivalContext)
  useLayoutEffect(() => (lacks ? arrival?.need() : undefined), [lacks, arrival])
}

/** For a screen that doesn't know yet what it shows: the last page, or the picture with which the app starts, stays. */
export function NotYet() {
  useNeed(true)
  return null
}

/** For pictures on their way: what is around them waits a moment, so that it comes as a whole. */
export function useArrival(): Pick<Arrival, 'picture'> | undefined {
  return useContext(ArrivalContext)
}
