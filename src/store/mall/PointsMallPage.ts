/*
 * Holds the prizes and the one whose dialog is open, and carries out an exchange of coins for it.
 * A tap sets `chosen`, which opens the dialog; going back or ordering clears it. An exchange
 * checks the rules, sends the order, stores the coins that are left and loads the prizes anew.
 * Coins and address come from shared user state, not from fields of the page.
 */
import type { RequestOptions } from '@/core/net/ApiClient'
import { notices } from '@/core/notices'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import type { LegacyLocation } from '@/core/routes/legacyRoutes'
import type { PageStack } from '@/core/routes/PageStack'
import { ScreenState } from '@/core/screens/ScreenState'
import { latestUserInfo, refreshUserInfo } from '@/core/user/refreshUserInfo'
import { ScoreNotifier } from '@/core/user/ScoreNotifier'
import { UserAccount } from '@/core/user/UserAccount'
import { holdUpright } from '@/ui/upright/holdUpright'
import { shippingAddressOf } from '../address/shippingAddress'
import { getGoodsList, orderGoods, type PointsGoods } from './mallApi'
import { missingIn, obstacle } from './mallRules'

/** The page with the prizes that the child gets for coins. */
export class PointsMallPage extends ScreenState {
  goods: readonly PointsGoods[] = []
  /** The prize whose dialog is open. */
  chosen?: PointsGoods

  /** Loads the prizes and the coins, which may have changed since the sign-in or on another device. */
  override async load(options?: RequestOptions): Promise<void> {
    const [goods] = await Promise.all([this.need(getGoodsList(options)), latestUserInfo()])
    this.goods = goods
  }

  override start(): void {
    holdUpright(this)
  }

  get address() {
    return shippingAddressOf(UserAccount.instance.extra)
  }

  choose(goods: PointsGoods): void {
    this.chosen = goods
  }

  override back(): boolean {
    // Looked up before `chosen` is cleared, so the result tells whether there was a dialog to
    // close.
    const isAsking = this.chosen !== undefined
    this.chosen = undefined
    return isAsking
  }

  open(stack: PageStack | undefined, path: LegacyLocation): void {
    if (stack) void legacyNavigate(stack, path)
  }

  async exchange(): Promise<void> {
    const goods = this.chosen
    if (!goods) return
    const { address } = this
    // The prize and the coins are checked before the address, so a child with too few coins isn't
    // sent to fill in an address first.
    const reason = obstacle(goods, ScoreNotifier.instance.restScore) ?? missingIn(address)
    if (reason) {
      notices.toast(reason)
      return
    }
    // Closes the dialog before the order goes out; a second tap finds no chosen prize and orders
    // nothing.
    this.chosen = undefined
    // Must be read before the order, as `hasArrived` compares with it: if 300 coins were used
    // before and 500 are after a refresh, the order has reached the server.
    const { usedScore } = ScoreNotifier.instance
    const hasArrived = async () => {
      await refreshUserInfo({ offline: 'giveUp' })
      return ScoreNotifier.instance.usedScore > usedScore
    }
    const { isDone, result, refusal } = await orderGoods({ goodsId: goods.id, address, hasArrived })
    const { extra } = UserAccount.instance
    // 0 coins left is a valid result, hence the comparison with undefined.
    if (extra && result !== undefined) extra.restScore = result
    if (!isDone) {
      notices.toast(refusal ? `兑换失败 ${refusal}` : '网络问题，请检查网络！')
      return
    }
    notices.toast('兑换成功')
    // Marks the prize at once, without waiting for the reload that follows.
    goods.isExchanged = true
    await this.ask(this.load({ loading: false }))
  }
}
