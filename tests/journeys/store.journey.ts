/*
 * Buys something with gems and something with coins, and breaks off the answer to each purchase
 * once. The server has done the purchase by then, so the app must get to its success message
 * without paying twice, which the balances show. The gem journey then opens a second tablet with
 * the same phone number, to see that the purchase and the choice are kept on the server. The coin
 * journey has to fill in an address first.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { backstage, type Journey, node, onPage, openAs, tap } from './journey'

/**
 * The last match, as a name may stand in the document more than once.
 */
const card = (page: Page, name: string) => page.getByText(name, { exact: true }).last()

/** Lets the next request for this path be done, but breaks off its answer. */
const loseAnswer = (address: string, path: string) => backstage(address, 'faults', { path, kind: 'cut', times: 1 })

export const journeys: Journey[] = [
  {
    name: 'store: gems buy the sea once, and it stands behind the page, on any tablet',
    async run({ page, address, otherTablet, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/user_stage', 'far')
      const gems = Number(await node(page, 'gem_count').textContent())
      await tap(node(page, 'gems'))
      await tap(node(page, 'themes'))
      await onPage(page, '/topicbg_pack')
      await tap(card(page, '海底世界'))
      // Set just before the tap, as it spends itself on the next request for this path.
      await loseAnswer(address, '/v1/gemStore/purchase')
      await tap(page.getByRole('button', { name: '立即兑换' }))
      await page.getByText('兑换成功').waitFor()
      await page.locator('.popup').waitFor({ state: 'detached' })
      // The second tap on the theme chooses it. The other tablet may open only after the server
      // has answered, or it could still get the old theme.
      const saved = page.waitForResponse(/settingTheme/)
      await tap(card(page, '海底世界'))
      await saved

      const other = await otherTablet()
      await other.goto(`${address}?as=${phone}#/topicbg_pack`)
      await onPage(other, '/topicbg_pack')
      // Paid once: 1000 gems would leave 700, and a second payment 400.
      assert.equal(await node(other, '101').textContent(), `${gems - 300}`)
      const chosen = other.locator('[data-node="componentbgitem"]', { has: other.locator('[data-node="check"]') })
      await chosen.getByText('海底世界').waitFor()
    },
  },
  {
    name: 'store: coins become crayons as soon as a parent has written where they go, and the log tells it',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/user_stage', 'far')
      const coins = Number(await node(page, 'coin_count').textContent())
      await tap(node(page, 'coins'))
      await tap(card(page, '蜡笔套装'))
      await tap(node(page, 'confirm'))
      // Without a name for the parcel the exchange doesn't go on, and the popup leads to the
      // address.
      await page.getByText('缺少兑换用户姓名，请编辑').waitFor()
      await tap(node(page, 'edit'))
      await page.getByLabel('收货人姓名').fill('李女士')
      await page.getByLabel('收货人手机号').fill('13800138000')
      await page.getByLabel('详细地址').fill('文三路90号|3幢')
      await tap(node(page, 'region'))
      await tap(card(page, '浙江省'))
      // Choosing the province has to turn the next wheel to its first city before the choice is
      // confirmed.
      await page.getByRole('option', { name: '杭州市', selected: true }).waitFor()
      // The entry in the middle of a wheel counts, also while it still turns.
      await tap(card(page, '确定'))
      await tap(node(page, 'save'))
      // The district was never tapped: it comes from where its wheel stands. The upright line in
      // the street must come through storing unchanged.
      await page.getByText('浙江省杭州市上城区 文三路90号|3幢').waitFor()
      await loseAnswer(address, '/v1/integralGoods/exchange')
      await tap(node(page, 'confirm'))
      await page.getByText('兑换成功').waitFor()
      // As with the gems, the price of 600 may be taken off only once.
      await node(page, 'count')
        .filter({ hasText: `${coins - 600}` })
        .waitFor()
      await tap(node(page, 'coins'))
      // The page comes in from the side, and this click waits until it keeps still.
      await node(page, 'log').click()
      await page.getByText('兑换“蜡笔套装”').waitFor()
      await page.locator('[data-page="/intergralMallDetail"]').getByRole('button', { name: '返回' }).click()
      await onPage(page, '/intergralMallCoin')
    },
  },
]
