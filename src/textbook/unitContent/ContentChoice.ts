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
  private readonly indexes = observable.map<number, true>()

  constructor(
    readonly contents: readonly UnitContent[],
    chosen: Iterable<number> = [],
  ) {
    makeAutoObservable(this, { contents: false }, { autoBind: true })
    for (const index of chosen) this.indexes.set(index, true)
  }

  has(index: number): boolean {
    return this.indexes.has(index)
  }

  get count(): number {
    return this.indexes.size
  }

  get isAll(): boolean {
    return this.contents.length > 0 && this.count === this.contents.length
  }

  get chosen(): UnitContent[] {
    return [...this.indexes.keys()].map(index => this.contents[index]).filter(content => content !== undefined)
  }

  /** The chosen contents, in the order of the book. */
  get inOrder(): UnitContent[] {
    return this.contents.filter((_, index) => this.has(index))
  }

  /** The contents of each page, by their indexes, in the order of the book. */
  get pages(): { page: string; indexes: number[] }[] {
    const pages: { page: string; indexes: number[] }[] = []
    for (const [index, { page: pageOfWord, page_start }] of this.contents.entries()) {
      const page = pageOfWord ?? page_start ?? ''
      const known = pages.find(other => other.page === page)
      if (known) known.indexes.push(index)
      else pages.push({ page, indexes: [index] })
    }
    return pages
  }

  toggleItem(index: number): void {
    if (this.has(index)) this.indexes.delete(index)
    else this.indexes.set(index, true)
  }

  toggleSelectAll(): void {
    const all = this.isAll
    this.indexes.clear()
    if (!all) for (const index of this.contents.keys()) this.indexes.set(index, true)
  }

  /** Chooses all contents of a page, or removes them. With `alone`, only this page is chosen. */
  togglePage(indexes: readonly number[], { alone = false } = {}): void {
    const whole = indexes.every(this.has)
    if (alone && !whole) this.indexes.clear()
    for (const index of indexes) {
      if (whole) this.indexes.delete(index)
      else this.indexes.set(index, true)
    }
  }
}
