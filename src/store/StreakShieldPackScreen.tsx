/*
 * Shows the shop for shields, with one pack in each corner and the number that the child owns.
 * Shop loads the products, and a tap goes to the shelf's choose().
 */
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { byName, LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { ProductCard } from './cards'
import { gemCount } from './inUse'
import { Shop } from './Shop'

class StreakShieldPackPage extends Shop {
  constructor() {
    super('SHIELD')
  }

  override start(): void {
    debugLog(`gemxxxxx ${JSON.stringify(this.shelf.products)}`)
  }
}

const corners = ['topleft', 'topright', 'bottomleft', 'bottomright'] as const

export default screen(StreakShieldPackPage, ({ state: { shelf } }) => (
  <LayoutScreen
    layout="lxhdPack"
    fit="fitHeight"
    texts={{ '101': gemCount(), count: `拥有数量：${AppState.instance.storeSettings?.restCardCount ?? '-'}` }}
    nodes={byName(corners, corner => {
      // The position in corners picks the product: 'bottomleft' has index 2 and shows the third
      // one. With fewer than four products, the corners left over stay empty.
      const pack = shelf.products[corners.indexOf(corner)]
      return [corner, () => pack && <ProductCard product={pack} onTap={() => void shelf.choose(pack)} />]
    })}
  />
))
