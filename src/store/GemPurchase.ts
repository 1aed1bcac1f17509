/*
 * Runs a purchase with gems and marks the product as owned when it succeeds. buy() passes
 * purchase() a check, hasArrived(), that compares the state before with newly loaded data. When
 * isDone is true, win() updates the product and calls onWon; otherwise the child sees the refusal
 * or a network message.
 */
import { makeAutoObservable } from 'mobx'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { vibrateDevice } from '@/platform/vibration'
import { fetchProducts, purchase, type StoreProduct } from './gemStoreApi'
import { keepPurse } from './inUse'

const ownShields = () => AppState.instance.storeSettings?.restCardCount ?? 0

/** A purchase with gems, from the question to the child until the product belongs to it. */
export class GemPurchase {
  isWon = false
  private isAsking = false

  constructor(
    readonly product: StoreProduct,
    private readonly onWon: () => void,
  ) {
    makeAutoObservable<this, 'onWon'>(this, { product: false, onWon: false }, { autoBind: true })
  }

  async buy(): Promise<void> {
    if (this.isAsking || this.isWon) return
    this.isAsking = true
    const shields = ownShields()
    // The check still holds the shield count from before the purchase, which can't be read later,
    // since the check itself refreshes the settings.
    const { isDone, result, refusal } = await purchase(this.product.productId, () => this.hasArrived(shields))
    if (result) keepPurse(result)
    this.isAsking = false
    if (isDone) this.win()
    else notices.toast(refusal ?? '网络问题，请检查网络！')
  }

  private async hasArrived(shieldsBefore: number): Promise<boolean> {
    const { kind, productId } = this.product
    const [products] = await Promise.all([fetchProducts(kind), refreshStoreSettings()])
    // Shields have to be counted: 2 before and 3 after means bought. Other kinds are looked up by
    // their id, and a missing list or product counts as not bought.
    if (kind === 'SHIELD') return ownShields() > shieldsBefore
    return products?.result?.some(product => product.productId === productId && product.isPurchased) ?? false
  }

  private win(): void {
    this.isWon = true
    // Shields are used up, and can be bought again.
    if (this.product.kind !== 'SHIELD') this.product.isPurchased = true
    vibrateDevice()
    notices.playSound('music/ture.mp3')
    this.onWon()
  }
}
