import { makeAutoObservable } from 'mobx'
import type { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import type { StoreSettings } from '@/core/user/storeSettings'
import { fetchProducts, type ProductKind, type StoreProduct, setRhythmPartner, setTheme } from './gemStoreApi'
import { putInUse } from './inUse'
import { offerProduct } from './offerProduct'

interface Use {
  now(settings: StoreSettings): { id?: number | null } | null | undefined
  change(product: StoreProduct): Partial<StoreSettings>
  save(id: number): Promise<{ ok: boolean } | undefined>
}

/**
 * For each kind of product, the function that puts one to use: a child uses one of a kind at a time. Shields are
 * missing, since they are used up by themselves.
 */
const uses: Partial<Record<ProductKind, Use>> = {
  RHYTHM_PARTNER: {
    now: settings => settings.rhythmPartner,
    change: ({ productId: id, nameEn }) => ({ rhythmPartner: { id, nameEn } }),
    save: setRhythmPartner,
  },
  THEME_BACKGROUND: {
    now: settings => settings.themeBackground,
    change: ({ productId: id, nameEn, coverImageUrl }) => ({ themeBackground: { id, nameEn, coverImageUrl } }),
    save: setTheme,
  },
}

const isWon = ({ isContStudyGift, isPurchased }: StoreProduct) => isContStudyGift === true && isPurchased

/** All products of one kind. */
export class Shelf {
  products: readonly StoreProduct[] = []

  constructor(
    private readonly page: ScreenState,
    private readonly kind: ProductKind,
  ) {
    makeAutoObservable<this, 'page'>(this, { page: false }, { autoBind: true })
  }

  async load(): Promise<void> {
    const products = await this.page.need(fetchProducts(this.kind))
    // A partner that the child has just won with the puzzle stands first.
    this.products = [...products.filter(isWon), ...products.filter(product => !isWon(product))]
  }

  get chosen(): number | undefined {
    return uses[this.kind]?.now(AppState.instance.storeSettings ?? {})?.id ?? undefined
  }

  async choose(product: StoreProduct): Promise<void> {
    const { productId, isPurchased } = product
    const use = uses[this.kind]
    if (!isPurchased || !use) offerProduct(product, () => void this.page.ask(this.load()))
    else if (productId !== this.chosen) await putInUse(use.change(product), () => use.save(productId))
  }
}
