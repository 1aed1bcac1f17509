/*
 * Buys one gem store product and settles whether the purchase went through, even when no answer
 * comes back. buy() sends the request and hands a result to keepPurse(). Without a result or a
 * refusal, it lets hasArrived() judge by freshly loaded data. Success ends in win(), which calls
 * onWon; otherwise a toast is shown and buy() may be called again.
 */
import { makeAutoObservable } from 'mobx'
import { newId } from '@/core/net/ApiClient'
import { ApiError } from '@/core/net/ApiError'
import { notices } from '@/core/notices'
import { AppState } from '@/core/startup/AppState'
import { refreshGameSettings } from '@/core/user/refreshGameSettings'
import { vibrateDevice } from '@/platform/vibration'
import { fetchProducts, type Product, purchase } from './gemStoreApi'
import { keepPurse } from './inUse'

const ownShields = () => AppState.instance.gameSettings?.restCardCount ?? 0

/** One purchase, from the question to the thing. It has one number, so that however often it is asked for, it is paid once. */
export class Exchange {
  isWon = false
  private isAsking = false
  private readonly id = newId()

  constructor(
    readonly product: Product,
    private readonly onWon: () => void,
  ) {
    makeAutoObservable<this, 'id' | 'onWon'>(this, { product: false, id: false, onWon: false }, { autoBind: true })
  }

  async buy(): Promise<void> {
    if (this.isAsking || this.isWon) return
    this.isAsking = true
    // Read before the purchase, because hasArrived() refreshes the settings and needs the old
    // count: 2 before and 3 after means bought.
    const shields = ownShields()
    const { result, refusal } = await purchase(this.product.productId, this.id)
    if (result) keepPurse(result)
    // A refusal is a clear answer, so the check is skipped for it.
    const isWon = result !== undefined || (refusal === undefined && (await this.hasArrived(shields)))
    this.isAsking = false
    if (isWon) this.win()
    else notices.toast(refusal ?? '网络问题，请检查网络！')
  }

  /** The reply got lost. What the child has now tells whether it was bought. */
  private async hasArrived(shieldsBefore: number): Promise<boolean> {
    const { kind, productId } = this.product
    try {
      const [products] = await Promise.all([fetchProducts(kind), refreshGameSettings()])
      if (kind === 'SHIELD') return ownShields() > shieldsBefore
      return products?.result?.some(product => product.productId === productId && product.isPurchased) ?? false
    } catch (error) {
      // If the check fails with an ApiError too, the purchase counts as not won and the toast
      // appears.
      if (error instanceof ApiError) return false
      throw error
    }
  }

  private win(): void {
    this.isWon = true
    vibrateDevice()
    notices.playSound('music/ture.mp3')
    this.onWon()
  }
}
