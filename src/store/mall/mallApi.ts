import { boolean, fallback, type InferOutput, number, object, optional, string } from 'valibot'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import type { ShippingAddress } from '@/core/user/shippingAddress'
import { spend } from '../spend'

const text = fallback(optional(string()), undefined)
const whole = fallback(optional(number()), undefined)
const flag = fallback(optional(boolean()), undefined)

/** A prize that coins buy. */
const goods = object({
  id: number(),
  name: text,
  description: text,
  coverImage: text,
  /** The price in coins. Nobody can have a prize without one. */
  score: whole,
  /** How many children have the prize. */
  exchangedNum: whole,
  isNew: flag,
  isExchanged: flag,
  isRepeatable: flag,
})
export type PointsGoods = InferOutput<typeof goods>

const allGoods = '/v1/integralGoods/getGoodsList'
export const getGoodsList = () => api.get(allGoods, {}, { result: listOf(goods) })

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
