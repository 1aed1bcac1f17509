import type { ApiReply } from '../net/ApiReply'
import { ScreenState } from './ScreenState'

export interface ItemPage<Item> {
  content: Item[]
  totalElements: number
}

/** A list that comes page by page. */
export abstract class PagedScreen<Item> extends ScreenState {
  items: Item[] = []
  total = 0
  private pages = 0

  protected abstract fetch(page: number): Promise<ApiReply<ItemPage<Item>> | undefined>

  override async load(): Promise<void> {
    this.take(await this.need(this.fetch(0)), true)
  }

  get hasMore(): boolean {
    return this.items.length < this.total
  }

  /** A page that failed is asked for again. */
  async loadMore(): Promise<void> {
    const page = this.pages
    const reply = await this.ask(this.fetch(page))
    // Meanwhile the list may have been filled anew.
    if (reply?.result && page === this.pages) this.take(reply.result)
  }

  /** What was shown stays until the new one is there. */
  async refresh(): Promise<void> {
    const reply = await this.ask(this.fetch(0))
    if (reply?.result) this.take(reply.result, true)
  }

  private take({ content, totalElements }: ItemPage<Item>, anew = false): void {
    this.items = anew ? content : [...this.items, ...content]
    this.pages = anew ? 1 : this.pages + 1
    // An empty page is the end, whatever was counted.
    this.total = content.length ? totalElements : this.items.length
  }
}
