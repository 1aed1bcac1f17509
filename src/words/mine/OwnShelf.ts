import { pushRouteByName } from '@/core/routes/mainRouter'
import type { ArgsAt, PageLocation } from '@/core/routes/mainRoutes'
import { type ItemPage, PagedScreen } from '@/core/screens/PagedScreen'
import { greetOnce } from '@/ui/guides/greetOnce'
import type { Guide } from '@/ui/guides/guideSteps'

/** A shelf with the packs or albums of the child, page by page. */
export abstract class OwnShelf<Item> extends PagedScreen<Item> {
  /** What Moq says on the child's first visit. */
  protected abstract readonly greeting: { guide: Guide; say: string }

  protected pageIn(page: ItemPage<Item>) {
    return page
  }

  override start(): void {
    const { guide, say } = this.greeting
    greetOnce(guide, say)
  }

  /** Opens a page on which words are learnt or judged, and renews the shelf when that has closed. */
  async visit<At extends PageLocation>(location: At, argument?: ArgsAt<At>): Promise<void> {
    await this.own(pushRouteByName(location, argument))
    await this.refresh()
  }
}
