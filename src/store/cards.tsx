/*
 * Draws the products of the store as cards, ProductCard for wallpapers, partners and shields, and
 * TrackCard for music. Both take their common signs from marks() and fill a layout with texts and
 * pictures. They keep no state: what is chosen or playing comes in as props, and taps go out
 * through callbacks.
 */
import './store.css'
import { observer } from 'mobx-react-lite'
import { byName, LayoutScreen } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import type { StoreProduct } from './gemStoreApi'

/**
 * Chosen by productId % 4, so a product keeps its colour wherever it stands in the list: id 10
 * gives index 2, '#FBE0A8'.
 */
const grounds = ['#DDEFC8', '#CDE6EE', '#FBE0A8', '#F9D2CB']

interface PictureOfProductProps {
  path?: string | null
  ground?: string
  fills?: boolean
}

export const ProductPicture = ({ path, ground, fills = false }: PictureOfProductProps) => (
  <div className="product-picture" style={{ background: ground }}>
    {path && <PathImage path={path} fit={fills ? 'cover' : 'contain'} />}
  </div>
)

/** The picture of a product. Only a wallpaper has a background of its own. */
export const Cover = ({ product: { kind, productId, coverImageUrl } }: { product: StoreProduct }) => (
  <ProductPicture
    path={coverImageUrl}
    ground={grounds[productId % grounds.length]}
    fills={kind === 'THEME_BACKGROUND'}
  />
)

/**
 * A chosen product shows the check instead of the sign for owned ones, and shields never show that
 * sign. The price is for products not yet bought, even at a cost of 0, but not for gifts, for
 * which ProductCard shows the puzzle.
 */
const marks = ({ kind, isPurchased, isContStudyGift, gemCost }: StoreProduct, chosen: boolean) => ({
  chosen,
  check: chosen,
  own: isPurchased && !chosen && kind !== 'SHIELD',
  price: !isPurchased && !isContStudyGift && gemCost !== undefined,
})

/** The title of a product. Shields differ only in their number. */
const titleOf = ({ kind, name, amount }: StoreProduct) => (kind === 'SHIELD' && amount ? `连学护盾X${amount}` : name)

interface ProductCardProps {
  product: StoreProduct
  chosen?: boolean
  onTap?: () => void
}

/** The card of a product: a wallpaper, a partner, or some shields. */
export const ProductCard = observer(({ product, chosen = false, onTap }: ProductCardProps) => (
  <LayoutScreen
    layout="ComponentBgItem"
    texts={{ title: titleOf(product), cost: product.gemCost ?? '' }}
    shown={{ ...marks(product, chosen), puzzle: !product.isPurchased && (product.isContStudyGift ?? false) }}
    nodes={{ cover: () => <Cover product={product} /> }}
    taps={{ ComponentBgItem: onTap }}
  />
))

/**
 * A difficulty of 3 shows level_1 to level_3 and hides the other two. A missing difficulty counts
 * as 0 and shows none.
 */
const levels = [1, 2, 3, 4, 5] as const

interface TrackCardProps {
  track: StoreProduct
  chosen?: boolean
  plays?: boolean
  onTap?: () => void
  /**
   * Without this callback, the preview button is hidden.
   */
  onPreview?: () => void
}

/**
 * As an observer, the card is drawn again when an observable track changes, for example when
 * isPurchased is set after a purchase.
 */
export const TrackCard = observer(({ track, chosen = false, plays = false, onTap, onPreview }: TrackCardProps) => (
  <LayoutScreen
    layout="musicStoreItem"
    texts={{ title: track.name, cost: track.gemCost ?? '' }}
    shown={{
      ...marks(track, chosen),
      ...byName(levels, level => [`level_${level}`, level <= (track.difficultyLevel ?? 0)]),
      img_yybf: onPreview !== undefined,
    }}
    pictures={{ img_yybf: plays ? 'img_yyzt' : undefined }}
    nodes={{
      record: () => (
        <div className="record" data-plays={plays}>
          <PathImage path={track.coverImageUrl ?? undefined} width="100%" />
        </div>
      ),
    }}
    taps={{ musicStoreItem: onTap, img_yybf: onPreview }}
  />
))
