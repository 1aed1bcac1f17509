import { Refusal } from '../http/endpoint'
import type { Account, LedgerEntry } from './account'
import { type Goods, goodsById } from './goods'
import { balanceOf, getItem, has, hasCounted, pay } from './ledger'
import { type Product, type ProductKind, products } from './products'

export function productById(id: number, kind?: ProductKind): Product {
  const product = products.find(({ productId }) => productId === id)
  if (!product || (kind && product.kind !== kind)) throw new Refusal('没有这个商品', 'COMM_ERR')
  return product
}

const inUse = ({ choices }: Account) => [...choices.musicIds, choices.partnerId, choices.themeId]

export function isOwn(child: Account, { productId, kind, gemCost, isContStudyGift }: Product): boolean {
  if (kind === 'SHIELD') return false
  return (!gemCost && !isContStudyGift) || has(child, productId) || inUse(child).includes(productId)
}

/** Uses products that are the child's own. Those that it used until now stay its own. */
export function use(
  child: Account,
  kind: ProductKind,
  ids: number[],
  change: Partial<Account['choices']>,
  now: number,
) {
  if (!ids.every(id => isOwn(child, productById(id, kind)))) throw new Refusal('请先兑换该商品', 'COMM_ERR')
  for (const id of inUse(child)) {
    const product = productById(id)
    if (product.gemCost || product.isContStudyGift) getItem(child, id, { about: `拥有“${product.name}”`, at: now })
  }
  Object.assign(child.choices, change)
}

/** Buys a product. The purchase is paid once, even if the request comes again with the same `number`. */
export function buy(child: Account, product: Product, number: string, now: number): void {
  const { productId, name, gemCost, amount } = product
  if (isOwn(child, product)) return
  if (product.isContStudyGift) throw new Refusal('该商品需要在连学挑战中凑齐拼图后方可获得！')
  const purchase = { about: `兑换“${name}”`, at: now, gems: -gemCost }
  const isPaid = amount
    ? pay(child, { ...purchase, cause: `purchase ${number}`, shields: amount })
    : getItem(child, productId, purchase)
  if (!isPaid) throw new Refusal(`还差${gemCost - balanceOf(child, 'gems')}颗宝石，再学几课就够啦！`)
}

/** Orders goods, which are sent to an address. */
export function order(child: Account, id: number, sentTo: LedgerEntry['sentTo'], number: string, now: number): void {
  const goods = goodsById(id)
  if (!goods) throw new Refusal('没有这个商品')
  const cause = `purchase ${number}`
  if (isTaken(child, goods) && !hasCounted(child, cause)) throw new Refusal('已经兑换，无法重复兑换')
  const { name, score } = goods
  if (!pay(child, { cause, about: `兑换“${name}”`, at: now, coins: -score, item: id, sentTo }))
    throw new Refusal('团獭币不足，无法兑换')
}

const isTaken = (child: Account, { id, isRepeatable }: Goods) => !isRepeatable && has(child, id)
