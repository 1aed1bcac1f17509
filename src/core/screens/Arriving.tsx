import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect, useState } from 'react'

type ElementRef = RefObject<Element | null>

/** How long a page waits for the next picture or font; as long as they keep coming, all of them are shown together. */
const timeoutMs = 6000

/** What parts of a page, a dialog or a new row of cards still lack before all of it can be drawn. */
class Arrival {
  private readonly needs = new Set<object>()
  private readonly pictures = new Set<{ element: ElementRef }>()
  isOver = false

  /**
   * Something without which there is nothing to show, however long it takes. Gives the function that tells that it is
   * there.
   */
  need(): () => void {
    const need = {}
    this.needs.add(need)
    return () => this.needs.delete(need)
  }

  /**
   * A picture that is still being fetched or decoded, and its element. Gives the function that tells that it is there.
   */
  picture(element: ElementRef): () => void {
    const picture = { element }
    if (!this.isOver) this.pictures.add(picture)
    return () => this.pictures.delete(picture)
  }

  /** Calls back once nothing is lacking any more: at the earliest before the next frame. */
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
    // A microtask later, views that measure their place first are drawn as well.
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

/** Pictures outside the screen, such as covers at the far end of a list, may come later. */
function isInSight({ element: { current } }: { element: ElementRef }): boolean {
  if (!current) return false
  const { left, top, right, bottom } = current.getBoundingClientRect()
  return left < innerWidth && top < innerHeight && right >= 0 && bottom >= 0
}

const ArrivalContext = createContext<Arrival | undefined>(undefined)

/** Tells when all that is in it can be drawn, so that it is shown as a whole and not piece by piece. */
export function Arriving({ children, onWhole }: { children: ReactNode; onWhole: () => void }) {
  const around = useContext(ArrivalContext)
  // Inside a page that is still arriving, everything arrives with that page.
  const [arrival] = useState(() => (around?.isOver === false ? around : new Arrival()))
  // Runs after the effects of all children, which say what they lack.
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

/** For views that load pictures: what is around them waits a moment, so that all of it is shown at once. */
export function useArrival(): Pick<Arrival, 'picture'> | undefined {
  return useContext(ArrivalContext)
}
