/*
 * Opens a dialog that sells a product for gems, or explains how a gift is won. The dialog keeps a
 * `GemPurchase`, whose `isWon` switches it from the offer to the won card. After that it closes by
 * itself.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import { Cover, ProductCard, TrackCard } from './cards'
import { GemPurchase } from './GemPurchase'
import { GiftPuzzle } from './GiftPuzzle'
import type { StoreProduct } from './gemStoreApi'

const shownForMs = 2000

/** Offers a product for gems. `onBought` is called as soon as the child has bought it. */
export function offerProduct(product: StoreProduct, onBought: () => void): void {
  // A gift needs no price, as its dialog shows the puzzle and has no button for buying.
  if (product.gemCost === undefined && !product.isContStudyGift) return
  showOverlayPopup(close => <PurchaseDialog product={product} onBought={onBought} close={close} />, {
    backCloses: true,
  })
}

interface PurchaseDialogProps {
  product: StoreProduct
  onBought: () => void
  close: () => void
}

const PurchaseDialog = observer(({ product, onBought, close }: PurchaseDialogProps) => {
  // Made once per dialog by the initializer, so drawing again doesn't lose a purchase that is
  // under way.
  const [exchange] = useState(() => new GemPurchase(product, onBought))
  const { isWon } = exchange
  useEffect(() => {
    if (!isWon) return
    const timer = setTimeout(close, shownForMs)
    // Stops the timer when the dialog goes away earlier, so `close` isn't called a second time.
    return () => clearTimeout(timer)
  }, [isWon, close])
  const isGift = product.isContStudyGift ?? false
  // A copy for the won card, which shows the product as owned without changing the object of the
  // caller.
  const ownProduct = { ...product, isPurchased: true }
  // Buying and declining are offered before the purchase; a gift has just `understood`, and a won
  // product has no buttons.
  const forSale = !isWon && !isGift
  return (
    <LayoutScreen
      layout="exchange"
      fit="fitHeight"
      texts={{
        title: isWon ? '兑换成功' : '商品兑换',
        description: isGift ? '该商品需要在连学挑战中凑齐拼图后方可获得！' : `兑换该商品需要消耗${product.gemCost}宝石`,
      }}
      shown={{
        light: isWon,
        won: isWon,
        fox: isWon,
        fox_paws: isWon,
        picture: !isWon,
        description: !isWon,
        leftbutton: forSale,
        rightbutton: forSale,
        understood: isGift,
      }}
      nodes={{
        light: () => isWon && <div className="rays" />,
        rays: () => isWon && <div className="rays" />,
        picture: () => (isGift ? <GiftPuzzle name={product.nameEn ?? ''} /> : !isWon && <Cover product={product} />),
        card: () =>
          isWon && (
            <div className="just-won">
              {product.kind === 'BACKGROUND_MUSIC' ? (
                <TrackCard track={ownProduct} />
              ) : (
                <ProductCard product={ownProduct} />
              )}
            </div>
          ),
      }}
      taps={{ leftbutton: close, rightbutton: exchange.buy, understood: close }}
    />
  )
})
