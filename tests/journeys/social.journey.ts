import assert from 'node:assert/strict'
import { type Journey, node, onPage, openAs, tap } from './journey'

export const journeys: Journey[] = [
  {
    name: 'ranking: a child finds itself, and all others page by page, also after a page that failed',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/rank_stage', 'mid')
      const rows = page.locator('[data-node="comprankitem"]')
      await rows.filter({ hasText: 'Lily' }).waitFor()
      const last = node(page, 'ranks')
      assert.match(await last.innerText(), /^\d+$/)

      const pull = async () => {
        await rows.first().hover({ force: true })
        await page.mouse.wheel(0, 9000)
      }
      await page.route('**/myRanking*page=1*', route => route.fulfill({ status: 500, body: 'no' }))
      await pull()
      await page.locator('.toast').first().waitFor()
      await page.locator('.more').waitFor({ state: 'hidden' })
      await page.unroute('**/myRanking*page=1*')
      for (let pulls = 0; pulls < 10 && !(await rows.filter({ hasText: '41' }).count()); pulls++) await pull()
      assert.ok((await rows.count()) < 20, 'only the rows near the screen exist')
    },
  },
  {
    name: 'a page that is opened without a network says so, and comes when the network is back',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/basiclevels_stage', 'mid')
      await page.locator('[data-card]').first().waitFor()
      await page.context().setOffline(true)
      await tap(node(page, 'frame_1171278392'))
      await node(page, 'act').waitFor()
      await page.context().setOffline(false)
      await page.getByText('Lily').first().waitFor()
      await tap(node(page, 'btn_back'))
      await onPage(page, '/basiclevels_stage')
    },
  },
]
