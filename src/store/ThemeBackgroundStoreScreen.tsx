/*
 * Shows the shop for wallpapers and, once started, prepares their pictures in the background while
 * the page can already be used.
 */
import { screen } from '@/core/screens/screen'
import { LayoutScreen, prepareWallpaper } from '@/layout'
import { gemCount } from './inUse'
import { ProductList } from './lists'
import { Shop } from './Shop'

class ThemeBackgroundStorePage extends Shop {
  constructor() {
    super('THEME_BACKGROUND')
  }

  override start(): void {
    void this.prepareAll()
  }

  /** Loads all wallpapers in advance, one by one, the child's own first. */
  private async prepareAll(): Promise<void> {
    const { products } = this.shelf
    const own = products.filter(({ isPurchased }) => isPurchased)
    // The Set drops repeated products but keeps their first place: with products A, B, C and B
    // owned, the order is B, A, C. Each is awaited before the next begins.
    for (const product of new Set([...own, ...products])) await this.own(prepareWallpaper(product))
  }
}

export default screen(ThemeBackgroundStorePage, ({ state }) => (
  <LayoutScreen
    layout="topicbgPack"
    fit="fitHeight"
    texts={{ '101': gemCount() }}
    nodes={{ comp_info: ({ width }) => <ProductList shelf={state.shelf} width={width} /> }}
  />
))
