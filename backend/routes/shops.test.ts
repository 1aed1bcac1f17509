/*
 * Tests the gem store and the coin shop by calling their endpoints directly, without a server.
 * `ask` makes up the little of a request and of the services that they read, and turns a refusal
 * into undefined; `rich` and `buy` build on it. The first test plays random turns against its own
 * simple reckoning, and the others each follow one rule through a few purchases.
 */
import type { Request } from 'express'
import { expect, test } from 'vitest'
import { type Endpoints, Refusal } from '../http/endpoint'
import { type Account, emptyDay, newAccount, readAccount } from '../model/account'
import { day, dayOf } from '../model/days'
import { goods } from '../model/goods'
import { enter } from '../model/ledger'
import { mergeGuest } from '../model/mergeGuest'
import { products } from '../model/products'
import type { Services } from '../services'
import { gemStore } from './gemStore'
import { rewards } from './rewards'

const endpoints: Endpoints = { ...gemStore, ...rewards }
const monday = Date.parse('2026-05-04T09:00:00+08:00')

/**
 * Whatever header is asked for, except the host, the answer is `number`. It serves as the number
 * of the request, so two calls with the same one count as a request that was sent again.
 */
function ask(child: Account, address: string, fields: Record<string, unknown> = {}, number = '1', now = monday) {
  const request = { protocol: 'http', get: (name: string) => (name === 'host' ? 'here' : number) } as Request
  const services = { now: () => now } as Services
  try {
    // biome-ignore lint/suspicious/noExplicitAny: each test reads the part that it is about
    return endpoints[address as 'GET /']?.answer({ child, fields, services, request }) as any
  } catch (error) {
    // Other errors are thrown on, so that a crash can't pass for a refusal.
    if (error instanceof Refusal) return undefined
    throw error
  }
}

/**
 * The cause is the same for each child made here, which the test of merging relies on.
 */
const rich = (gems: number, coins = gems, id = 1) => {
  const child = newAccount(id, monday, {})
  enter(child, { cause: 'card 1', about: '', at: monday, gems, coins })
  return child
}
const buy = (child: Account, productId: number, number: string, now?: number) =>
  ask(child, 'POST /v1/gemStore/purchase', { productId }, number, now)

const receiver = { name: '李女士', mobile: '13800138000', address: '浙江省|文三路90号' }

test('whatever is bought in whichever order, the balance is what was earned less what was spent', () => {
  let seed = 29
  const chance = (below: number) => {
    // A fixed seed makes each run the same, so a failure can be repeated. From 29 the first value
    // is 1399859, and `chance(2)` gives 1. The product stays far below 2^53, so no digits are
    // lost.
    seed = (seed * 48271) % 2147483647
    return seed % below
  }
  let child = newAccount(1, monday, {})
  const left = { gems: 0, coins: 0 }
  const owned = new Set(products.filter(item => !item.gemCost && !item.isContStudyGift).map(item => item.productId))
  const paid = new Set<string>()
  const cards = new Set<number>()
  /** The last purchase of each of two devices, which is sent again in the test, as if its answer was lost. */
  const purchases = [
    { number: '', id: 0 },
    { number: '', id: 0 },
  ]

  for (let turn = 0; turn < 10_000; turn++) {
    const device = chance(2)
    // About once in a hundred turns the account is written out and read back, so what prevents
    // double payment must survive saving.
    if (!chance(100)) child = readAccount(JSON.parse(JSON.stringify(child)))
    if (chance(3)) {
      const card = chance(4000)
      enter(child, { cause: `card ${card}`, about: '', at: monday, gems: 20, coins: 20 })
      // With 4000 cards, many come up again. `enter` is called each time, but the expected balance
      // grows at the first.
      if (!cards.has(card)) for (const money of ['gems', 'coins'] as const) left[money] += 20
      cards.add(card)
      continue
    }
    const anything = [...products.map(({ productId }) => productId), ...goods.map(({ id }) => id)]
    // In about one case of three the device repeats its last request, number and item alike,
    // perhaps after the other device has bought something.
    if (chance(3) || !purchases[device]?.id)
      purchases[device] = { number: `${turn}`, id: anything[chance(anything.length)] ?? 0 }
    const { number, id } = purchases[device]!
    const product = products.find(({ productId }) => productId === id)
    const thing = goods.find(item => item.id === id)
    const [money, cost] = product ? (['gems', product.gemCost] as const) : (['coins', thing?.score ?? 0] as const)
    const done = product
      ? buy(child, id, number)?.gemCount
      : ask(child, 'POST /v1/integralGoods/exchange', { goodsId: id, ...receiver }, number)

    const isOwn = owned.has(id)
    const mayBuy = !product?.isContStudyGift && !(isOwn && thing) && left[money] >= cost
    // There are three ways to succeed: the request was paid before, the product is owned already,
    // or it can be bought now. Goods that are owned and can't be repeated are refused under a new
    // number.
    expect(done !== undefined).toBe(paid.has(number) || Boolean(product && isOwn) || mayBuy)
    if (done !== undefined && !paid.has(number) && !isOwn) left[money] -= cost
    if (done !== undefined) {
      paid.add(number)
      // Shields and repeatable goods never count as owned, so each new number pays for them again.
      if (product?.kind !== 'SHIELD' && !thing?.isRepeatable) owned.add(id)
      expect(done).toBe(left[money])
    }
    expect(left[money]).toBeGreaterThanOrEqual(0)
  }
  // Without enough purchases the checks above would prove little.
  expect(paid.size).toBeGreaterThan(50)
  // What stays with the child may be in the ledger once at most; a second line would make the set
  // smaller than the list.
  const once = child.ledger.flatMap(({ item = 0 }) => (owned.has(item) ? item : []))
  expect(new Set(once).size).toBe(once.length)
})

test('only what is its own can be put in use, and what was in use stays its own', () => {
  const child = rich(300)
  const use = (productId: number) => ask(child, 'POST /v1/gemStore/settingTheme', { productId })
  const themeInUse = () => ask(child, 'GET|POST /v1/srsProfile/getSettings').themeBackground.nameEn
  // The gems alone don't help: 303 hasn't been bought yet, so the theme stays as it was.
  use(303)
  expect(themeInUse()).toBe('Magic_Library')
  buy(child, 303, 'sea')
  use(303)
  expect(themeInUse()).toBe('Undersea_World')

  child.choices.partnerId = 203
  // 203 was never bought, only in use. If 201 were accepted and 203 then refused, the partner
  // would end up as 201.
  for (const productId of [201, 203]) ask(child, 'POST /v1/gemStore/settingRhythmPartner', { productId })
  expect(child.choices.partnerId).toBe(203)
})

test('a shield saves only days that were missed after it was bought', () => {
  const shields = (bought: number) => {
    const child = rich(200)
    // The child learns on days 0 and 1, so day 2 is the first that can be missed. A purchase on
    // day 2 finds the first shield unused, which makes 2; on day 3 that one is gone, and the new
    // one is left.
    for (const number of [0, 1]) child.log[dayOf(monday) + number] = emptyDay()
    return buy(child, 401, 'one', monday + bought * day).restCardCount
  }
  // Every child has one shield from the beginning: it saves the first missed day, and the next one ends the days in a
  // row.
  expect([2, 3, 4, 5].map(shields)).toEqual([2, 1, 1, 1])
})

test('what a guest has learnt and bought comes along, and pays once', () => {
  const child = rich(300)
  buy(child, 302, 'a')
  const guest = rich(300, 600, 2)
  buy(guest, 303, 'b')
  // Both accounts earned from `card 1`, which counts once after merging. `card 2` is new, and its
  // 20 gems are the whole balance.
  enter(guest, { cause: 'card 2', about: '', at: monday, gems: 20 })
  mergeGuest(child, guest, monday)
  // The gems from the first card were spent on the living room, so that nothing is left for the sea.
  expect(ask(child, 'GET|POST /v1/srsProfile/getSettings').gemCount).toBe(20)
})
