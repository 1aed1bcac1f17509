/*
 * Shows the shop for rhythm partners, with the partner in use as a figure and the list to choose
 * from. PartnerStore just names the kind of product; loading and choosing come from Shop and its
 * Shelf.
 */
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { LayoutScreen } from '@/layout'
import { gemCount } from './inUse'
import { ProductList } from './lists'
import { Shop } from './Shop'
import { StorePartner } from './StorePartner'

class PartnerStore extends Shop {
  constructor() {
    super('RHYTHM_PARTNER')
  }
}

export default screen(PartnerStore, ({ state }) => (
  <LayoutScreen
    layout="friendPack"
    fit="fitHeight"
    texts={{ '101': gemCount() }}
    nodes={{
      partner: () => <StorePartner name={AppState.instance.storeSettings?.rhythmPartner?.nameEn} />,
      friends: ({ width }) => <ProductList shelf={state.shelf} width={width} />,
    }}
  />
))
