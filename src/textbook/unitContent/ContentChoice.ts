import { makeAutoObservable, observable } from 'mobx'
import type { UnitContent } from '@/lesson'

/** What the child picks of a unit's texts, words or dialogues. Each goes by its place: titles and words may come twice. */
export class ContentChoice {
  /**
   * The places that are chosen, in the order of the taps. A map, since whoever watches one entry of a set hears of all
   * its changes.
   */
  private readonly places = observable.map<number, true>()

  constructor(
    readonly contents: readonly UnitContent[],
    chosen: Iterable<number> = [],
  ) {
    makeAutoObservable(this, { contents: false }, { autoBind: true })
    for (const place of chosen) this.places.set(place, true)
  }

  has(place: number): boolean {
    return this.places.has(place)
  }

  get count(): number {
    return this.places.size
  }

  get isAll(): boolean {
    return this.contents.length > 0 && this.count === this.contents.length
  }

  get chosen(): UnitContent[] {
    return [...this.places.keys()].flatMap(place => this.contents[place] ?? [])
  }

  /** What is chosen, in the order of the book. */
  get inOrder(): UnitContent[] {
    return this.contents.filter((_, place) => this.has(place))
  }

  /** The places on each page, in the order of the book. */
  get pages(): { page: string; places: number[] }[] {
    const pages = new Map<string, number[]>()
    for (const [place, { page, page_start }] of this.contents.entries()) {
      const on = page ?? page_start ?? ''
      pages.set(on, [...(pages.get(on) ?? []), place])
    }
    return [...pages].map(([page, places]) => ({ page, places }))
  }

  toggle(place: number): void {
    if (!this.places.delete(place)) this.places.set(place, true)
  }

  toggleAll(): void {
    const all = this.isAll
    this.places.clear()
    if (!all) for (const place of this.contents.keys()) this.places.set(place, true)
  }

  /** Chooses a page, or leaves it out. `alone`: the page becomes all that is chosen. */
  togglePage(places: readonly number[], { alone = false } = {}): void {
    const whole = places.every(this.has)
    if (alone && !whole) this.places.clear()
    for (const place of places)
      if (whole) this.places.delete(place)
      else this.places.set(place, true)
  }
}
