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

const places = ['topleft', 'topright', 'bottomleft', 'bottomright'] as const

export default screen(StreakShieldPackPage, ({ state: { shelf } }) => (
  <LayoutScreen
    layout="lxhdPack"
    fit="fitHeight"
    texts={{ '101': gemCount(), count: `拥有数量：${AppState.instance.storeSettings?.restCardCount ?? '-'}` }}
    nodes={byName(places, place => {
      const pack = shelf.products[places.indexOf(place)]
      return [place, () => pack && <ProductCard product={pack} onTap={() => void shelf.choose(pack)} />]
    })}
  />
))
