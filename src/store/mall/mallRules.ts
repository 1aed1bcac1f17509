import type { ShippingAddress } from '../address/shippingAddress'
import type { PointsGoods } from './mallApi'

/** True where the child has the prize, and can have only one. */
export const isExchangedForGood = ({ isExchanged, isRepeatable }: PointsGoods) =>
  isExchanged === true && isRepeatable === false

/** The reason why the child can't get a prize; undefined where it can. */
export function obstacle(goods: PointsGoods, coins: number): string | undefined {
  if (goods.score === undefined) return '暂时无法兑换'
  if (coins < goods.score) return '团獭币不足，无法兑换'
  return isExchangedForGood(goods) ? '已经兑换，无法重复兑换' : undefined
}

/** The part of the address that is missing; undefined where it is complete. */
export function missingIn({ receiver, phone, region }: ShippingAddress): string | undefined {
  if (!receiver) return '缺少兑换用户姓名，请编辑'
  return region && phone ? undefined : '缺少兑换用户地址，请编辑'
}
