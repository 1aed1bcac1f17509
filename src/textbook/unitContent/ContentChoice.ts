import { makeAutoObservable, observable } from 'mobx'
import type { UnitContent } from '@/lesson'

/**
 * The texts, words or dialogues that the child chooses. They are identified by their index, since titles and words may
 * come twice.
 */
export class ContentChoice {
  /**
   * The indexes of the chosen contents, in the order of the taps. This is a map, since an observer of one entry in a
   * set is called for each change of the set.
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

  /** The chosen contents, in the order of the book. */
  get inOrder(): UnitContent[] {
    return this.contents.filter((_, place) => this.has(place))
  }

  /** The contents of each page, by their indexes, in the order of the book. */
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

  /** Chooses all contents of a page, or removes them. With `alone`, only this page is chosen. */
  togglePage(places: readonly number[], { alone = false } = {}): void {
    const whole = places.every(this.has)
    if (alone && !whole) this.places.clear()
    for (const place of places) {
      if (whole) this.places.delete(place)
      else this.places.set(place, true)
    }
  }
}
