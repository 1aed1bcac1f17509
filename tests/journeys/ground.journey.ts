/*
 * Runs the app from its first start under bad conditions: failing requests, an upright screen, an
 * unknown address, a page that throws and storage that refuses. Each journey sets up its trouble
 * before the step that meets it, then checks that the child can still go on or back.
 */
import assert from 'node:assert/strict'
import { enterAsGuest, type Journey, node, onPage, openAs } from './journey'

export const journeys: Journey[] = [
  {
    name: 'a line on which everything breaks once lets the child in all the same',
    async run({ page, address }) {
      const broken = new Set<string>()
      // Each address fails at its first request and works from the second on, so the app gets in
      // only if it asks again for whatever it needs. The document itself is let through, since a
      // browser doesn't repeat a failed navigation.
      await page.route('**/*', route => {
        const asked = route.request().url()
        if (asked === address || broken.has(asked)) return route.continue()
        broken.add(asked)
        return route.abort('connectionreset')
      })
      await enterAsGuest(page, address)
      await node(page, 'frame_11712785145').waitFor()
    },
  },
  {
    name: 'held upright, the app asks to be turned, but not in half of a screen that lies down',
    async run({ page, address }) {
      const asks = page.getByText('请把屏幕横过来')
      await page.setViewportSize({ width: 621, height: 1104 })
      await page.goto(address)
      await asks.waitFor()
      await page.setViewportSize({ width: 1104, height: 621 })
      await asks.waitFor({ state: 'hidden' })
      // Upright again, so that the notice is there and its going away below is due to the half
      // screen alone.
      await page.setViewportSize({ width: 621, height: 1104 })
      await asks.waitFor()
      const tablet = await page.context().newCDPSession(page)
      // The window of 552 by 621 is upright, but the screen of 1104 by 621 lies down. An app that
      // judged by the window would ask wrongly here.
      const half = {
        width: 552,
        height: 621,
        screenWidth: 1104,
        screenHeight: 621,
        deviceScaleFactor: 1,
        mobile: false,
      }
      await tablet.send('Emulation.setDeviceMetricsOverride', half)
      await asks.waitFor({ state: 'hidden' })
      await node(page, 'bt_监护人同意').click()
    },
  },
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
    name: 'a page that fails is reported once and can be left, also when it is the only one',
    async run({ page, address, newPhone }) {
      const body = 'export default () => { throw new Error("broken") }'
      // The route must stand before the page is opened, because the module is fetched on the way
      // there.
      await page.route(/LayoutGallery.*\.js$/, route => route.fulfill({ contentType: 'text/javascript', body }))
      await openAs(page, address, newPhone(), '/figma_test')
      await page.getByText('页面出错了，请返回重试').waitFor()
      const reports = await page.evaluate(() => window.moq?.outsideRequests.filter(({ call }) => call === 'report'))
      assert.equal(reports?.length, 1)
      await page.getByRole('button', { name: '返回' }).click()
      await onPage(page, '/choose_page')
    },
  },
  {
    name: 'a tablet that keeps nothing lets the child in all the same',
    async run({ page, address }) {
      await page.addInitScript(() => {
        const refuse = () => {
          throw new DOMException('nothing can be kept')
        }
        // This has to come before setItem is replaced, or it would throw itself. A lone brace is
        // no valid JSON, so the app also starts with a setting that it can't parse.
        localStorage.setItem('setting:privacy2', '{')
        Storage.prototype.setItem = refuse
        IDBFactory.prototype.open = refuse
        CacheStorage.prototype.open = refuse
      })
      await enterAsGuest(page, address)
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
