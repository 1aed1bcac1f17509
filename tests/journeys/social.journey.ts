/*
 * Journeys about what children see of each other: classes, the ranking, and the ranking when the
 * network is gone. The class journey drives two tablets with two phone numbers in turn, and loads
 * a page anew where it has to show what the other child did. The ranking journey first shifts the
 * days and adds learnt cards through `backstage`, then scrolls a list that loads page by page.
 * Checks that something is absent come after a wait for something that is present, as a count
 * doesn't wait.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { backstage, type Journey, longestStepMs, node, onPage, openAs, tap } from './journey'

/** Joins a class as a parent does, from the school to the name. */
async function joinClass(page: Page, name: string): Promise<void> {
  // The locator is looked up anew at each use, so this one field serves the school, the class
  // number and the name, on whichever page isn't inert.
  const field = page.locator('[data-page]:not([inert]) input')
  await field.fill('滨江区 中心小学')
  await tap(page.getByText('杭州市滨江区中心小学').first())
  await onPage(page, '/grade_select')
  await tap(node(page, '三年级'))
  await onPage(page, '/classes_select')
  await field.fill('7')
  await tap(node(page, 'confirm'))
  await onPage(page, '/username_select')
  await field.fill(name)
  await tap(node(page, 'confirm'))
  await onPage(page, '/join_classes')
  await tap(node(page, 'known'))
}

export const journeys: Journey[] = [
  {
    name: 'class: two children join one class and find each other, until one of them leaves',
    async run({ page, address, newPhone, otherTablet }) {
      const other = await otherTablet()
      const phone = newPhone()
      const otherPhone = newPhone()
      await openAs(page, address, phone, '/school_name', 'mid')
      await joinClass(page, '李小雨')
      await openAs(other, address, otherPhone, '/school_name', 'mid')
      await joinClass(other, '王浩然')
      // Others see a name with its middle sign hidden: 李小雨 becomes 李*雨. Once that is there the
      // list has loaded, and the count of the full name means something.
      await other.getByText('李*雨').waitFor()
      assert.equal(await other.getByText('李小雨').count(), 0)

      await page.goto(`${address}?as=${phone}#/join_classes`)
      await page.getByText('王*然').waitFor()
      await tap(node(other, 'leave'))
      await tap(other.locator('.popup [data-node="继续测试"]'))
      // The page disappears only after leaving, so the first tablet doesn't reload too early.
      await other.locator('[data-page="/join_classes"]').waitFor({ state: 'detached' })
      await page.reload()
      // A child sees its own name in full. Waiting for it shows that the list is there before the
      // other name is counted.
      await page.getByText('李小雨').waitFor()
      assert.equal(await page.getByText('王*然').count(), 0)
      await other.goto(`${address}?as=${otherPhone}#/join_classes`)
      await node(other, 'words').getByText('你还没有加入班级').waitFor()
    },
  },
  {
    name: 'ranking: a child finds itself, and all others page by page, also after a page that failed',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/basiclevels_stage', 'mid')
      // The test moves to the end of a week, as on a Monday few children have learnt yet. The child learns enough in a
      // day to stand among the first.
      await backstage(address, 'days', { phone, days: 6 - new Date().getDay() })
      // The days above lead to a Saturday: on a Wednesday `getDay()` is 3 and 3 days pass, on a
      // Sunday it is 0 and 6 pass, on a Saturday none.
      await backstage(address, 'learn', { phone, cards: 29 })
      await tap(node(page, 'frame_1171278392'))
      await onPage(page, '/stars_rank')
      await tap(page.locator('.popup [data-node="known"]'))
      await page.locator('[data-node="starsrankitem"]').filter({ hasText: 'Lily' }).first().waitFor()

      await page.goto(`${address}?as=${phone}#/rank_stage`)
      const rows = page.locator('[data-node="comprankitem"]')
      await rows.filter({ hasText: 'Lily' }).first().waitFor()
      const last = node(page, 'ranks')
      assert.match(await last.innerText(), /^\d+$/)

      const list = node(page, 'frame_1171279195')
      await list.hover({ force: true })
      await page.mouse.down()
      // The steps send moves in between, as a real drag does. The pointer goes up, which moves the
      // list down.
      await page.mouse.move(800, 100, { steps: 5 })
      await page.mouse.up()
      assert.ok(await list.locator('.scrolled').evaluate(({ scrollTop }) => scrollTop > 0), 'a mouse draws it, too')

      const pull = async () => {
        await list.hover({ force: true })
        await page.mouse.wheel(0, 9000)
      }
      await page.route('**/myRanking*page=1*', route => route.fulfill({ status: 500, body: 'no' }))
      await pull()
      await page.locator('.toast').first().waitFor()
      // The failed request must be over before the route is lifted. The next pull then has to ask
      // for the same page again.
      await page.locator('.more').waitFor({ state: 'hidden' })
      await page.unroute('**/myRanking*page=1*')
      // Matches the ranks 50 to 99 only.
      const onThirdPage = rows.locator('[data-node="5"]').filter({ hasText: /^[5-9]\d$/ })
      // Pulls until such a rank exists. The time limit is checked before each further pull, so a
      // list that stops growing fails with its own message.
      for (const end = performance.now() + longestStepMs; !(await onThirdPage.count()); await pull())
        assert.ok(performance.now() < end, 'the list ends too early')
      // The list has passed rank 50 by now, so rows that left the screen must have been removed.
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
      // Nothing taps `act`: the page has to load by itself once the browser is online.
      await page.context().setOffline(false)
      // At its first visit the child reads how the ranking works.
      await tap(page.getByText('我知道了'))
      await page.getByText('Lily').first().waitFor()
      await tap(node(page, 'btn_back'))
      await onPage(page, '/basiclevels_stage')
    },
  },
]
