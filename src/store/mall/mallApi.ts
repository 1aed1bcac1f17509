import { boolean, type InferOutput, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { maybe } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import type { ShippingAddress } from '../address/shippingAddress'
import { spend } from '../spend'

/** A prize that coins buy. */
const goods = object({
  id: number(),
  name: maybe(string()),
  description: maybe(string()),
  coverImage: maybe(string()),
  /** The price in coins. Nobody can have a prize without one. */
  score: maybe(number()),
  /** How many children have the prize. */
  exchangedNum: maybe(number()),
  isNew: maybe(boolean()),
  isExchanged: maybe(boolean()),
  isRepeatable: maybe(boolean()),
})
export type PointsGoods = InferOutput<typeof goods>

const allGoods = '/v1/integralGoods/getGoodsList'
export const getGoodsList = (options: RequestOptions = {}) =>
  api.get(allGoods, {}, { ...options, result: listOf(goods) })

interface Order {
  goodsId: number
  address: ShippingAddress
  hasArrived: () => Promise<boolean>
}

/** Orders a prize. Gives the coins that are left. */
export const orderGoods = ({ goodsId, address: { receiver, phone, region, street }, hasArrived }: Order) =>
  spend(
    api,
    '/v1/integralGoods/exchange',
    { goodsId: `${goodsId}`, name: receiver, mobile: phone, address: `${region}|${street}` },
    { thing: goodsId, result: number(), changes: [allGoods], hasArrived },
  )
