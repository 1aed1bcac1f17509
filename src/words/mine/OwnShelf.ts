import type { ApiReply } from '@/core/net/ApiReply'
import { ScreenState } from '@/core/screens/ScreenState'
import { greetOnce } from '@/ui/guides/greetOnce'
import type { Guide } from '@/ui/guides/guideSteps'

export interface ShelfPage<Item> {
  content: Item[]
  totalPages: number
  totalElements: number
}

/** What belongs to the child, page by page. */
export abstract class OwnShelf<Item> extends ScreenState {
  items: Item[] = []
  total = 0
  private pages = 0
  private allPages = 1

  /** What a child hears when it comes for the first time. */
  protected abstract readonly greeting: { guide: Guide; say: string }

  protected abstract fetch(page: number): Promise<ApiReply<ShelfPage<Item>> | undefined>

  override async load(): Promise<void> {
    this.take(await this.need(this.fetch(0)), true)
  }

  override start(): void {
    const { guide, say } = this.greeting
    greetOnce(guide, say)
  }

  get hasMore(): boolean {
    return this.pages < this.allPages
  }

  /** A page that failed is asked for again. */
  async loadMore(): Promise<void> {
    const page = this.pages
    const reply = await this.ask(this.fetch(page))
    // Meanwhile the shelf may have been filled anew.
    if (reply?.result && page === this.pages) this.take(reply.result)
  }

  /** What was shown stays until the new one is there. */
  async refresh(): Promise<void> {
    const reply = await this.ask(this.fetch(0))
    if (reply?.result) this.take(reply.result, true)
  }

  private take({ content, totalPages, totalElements }: ShelfPage<Item>, anew = false): void {
    this.items = anew ? content : [...this.items, ...content]
    this.pages = anew ? 1 : this.pages + 1
    this.allPages = totalPages
    this.total = totalElements
  }
}
