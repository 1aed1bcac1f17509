import assert from 'node:assert/strict'
import { type Journey, onPage } from './journey'

export const journeys: Journey[] = [
  {
    name: 'an unknown location can be left with back',
    async run({ page, address }) {
      await page.goto(`${address}#/nowhere`)
      await onPage(page, '/nowhere')
      await page.getByText('页面不存在').waitFor()
      assert.match(await page.locator('main').innerText(), /错误[\s\S]*页面不存在: .*\/nowhere/)
      await page.getByRole('button', { name: '返回' }).click()
      await onPage(page, '/privacy_page')
    },
  },
  {
    name: 'closing the last of the older screens leaves them all',
    async run({ page, address }) {
      await page.goto(`${address}#/kiv?${encodeURIComponent('{"initRoute":"/rankPage"}')}`)
      await onPage(page, '/rankPage')
      await page.getByRole('button', { name: '返回' }).click()
      await onPage(page, '/privacy_page')
    },
  },
]
