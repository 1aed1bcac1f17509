import { debugLog } from '@/platform/log'
import type { ApiReply } from '../net/ApiReply'
import { ScreenState } from './ScreenState'

/** A page of a list. The number of all items or pages, or `last`, tells where the list ends. */
export interface ItemPage<Item> {
  content: Item[]
  totalElements?: number
  totalPages?: number
  last?: boolean
}

/** A list that comes page by page. */
export abstract class PagedScreen<Item, Reply = ItemPage<Item>> extends ScreenState {
  items: Item[] = []
  /** The latest reply, with all that it tells beside its items. */
  latest!: Reply
  private pages = 0

  /** Asks for a page; the first one is 0. */
  protected abstract fetch(page: number): Promise<ApiReply<Reply> | undefined>
  /** The items in a reply, and how many there are. */
  protected abstract pageIn(reply: Reply): ItemPage<Item>

  override async load(): Promise<void> {
    this.take(await this.need(this.fetch(0)), true)
  }

  get hasMore(): boolean {
    const { content, totalElements = Infinity, totalPages = Infinity, last = false } = this.pageIn(this.latest)
    // An empty page is the end, whatever the server has counted.
    return content.length > 0 && !last && this.items.length < totalElements && this.pages < totalPages
  }

  /** Asks for the next page, or again for one that failed. */
  async loadMore(): Promise<void> {
    const page = this.pages
    debugLog(`scrollEnd---- ${page}`)
    const reply = await this.ask(this.fetch(page))
    // The list may have been filled anew while this page was on its way.
    if (reply?.result && page === this.pages) this.take(reply.result)
  }

  /**
   * Asks again for all pages that the child has seen, so that it keeps its place. The old items stay until the new ones
   * are there.
   */
  async refresh(): Promise<void> {
    const replies = await this.ask(Promise.all(Array.from({ length: this.pages }, (_, page) => this.fetch(page))))
    if (!replies?.every(reply => reply?.result)) return
    for (const [page, reply] of replies.entries()) if (reply?.result) this.take(reply.result, page === 0)
  }

  private take(reply: Reply, anew = false): void {
    const { content } = this.pageIn(reply)
    this.latest = reply
    this.items = anew ? content : [...this.items, ...content]
    this.pages = anew ? 1 : this.pages + 1
  }
}
