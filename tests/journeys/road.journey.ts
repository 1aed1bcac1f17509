/*
 * Two walks along the map of levels, each with a new phone number as its child. Both open the map
 * and look at lessons that are still locked, then start the open lesson, leave its page with `pop`
 * and record it as learnt through `backstage`. They end on the same check: the map marks the
 * following lesson as the one to study. The first walk also breaks the course list for a while,
 * and the second goes through the board instead.
 */
import type { Page } from 'playwright-core'
import { backstage, type Journey, node, onPage, openAs, tap } from './journey'

/**
 * Inert pages may still hold the same words, so the locators below look only into a page that
 * isn't inert.
 */
const here = '[data-page]:not([inert])'
/**
 * Exact, as a shorter title or level would otherwise match a longer one too: "Level1" is also in
 * "Level17".
 */
const card = (page: Page, words: string) => page.locator(here).getByText(words, { exact: true }).first()
const badge = (page: Page, level: string) => page.locator(`${here} [data-node="level"]`, { hasText: level })

export const journeys: Journey[] = [
  {
    name: 'road: all levels on the map, which stays open after a lesson and shows what is new',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/basiclevels_stage', 'far')
      await tap(node(page, 'frame_117127944788'))
      await onPage(page, '/level_stage')
      await tap(card(page, 'The Best Present'))
      await page.getByText('前面还有课程未完成，需按顺序完成学习才能解锁').waitFor()
      await page.getByRole('button', { name: '知道了' }).click()

      // The page stays as it is where a level can't be loaded.
      await page.route('**/v1/stuLesson2/courseList*', route => route.fulfill({ status: 500, body: 'no' }))
      await tap(node(page, 'frame_1171278709'))
      await node(page, 'again').waitFor()
      // The answer has to work again before `again` is tapped, or the second request would fail
      // like the first.
      await page.unroute('**/v1/stuLesson2/courseList*')
      await tap(node(page, 'again'))
      await page.locator(`${here} [data-state^="LOCKED"]`).first().waitFor()
      await tap(node(page, 'frame_1171278708'))
      await tap(card(page, 'Level8'))

      await tap(card(page, 'The Cooking Contest'))
      await onPage(page, '/course_stage')
      await tap(page.locator(`${here} [data-step="current"] [data-node="comptask1"]`))
      await onPage(page, '/teach_page')
      await backstage(address, 'learn', { phone })
      await page.evaluate(() => window.moq?.pop(true))
      await onPage(page, '/level_stage')
      // This was locked when the journey began. Now it has to be the lesson to study.
      const next = page.locator(`${here} [data-state="STUDYING"]`)
      await next.getByText('The Best Present').waitFor()
    },
  },
  {
    name: 'road: from the map to the board, over the words to the lesson and back; its levels stand on shelves',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/basiclevels_stage', 'far')
      await tap(node(page, 'frame_117127944788'))
      await onPage(page, '/level_stage')
      await tap(node(page, 'to_board'))
      await onPage(page, '/level_select')
      await tap(page.getByText('下一步'))
      await tap(node(page, 'frame_427320225'))
      await tap(node(page, 'level_17'))
      await badge(page, 'Level 17').waitFor()
      await tap(page.locator(`${here} [data-state="LOCKED"]`).first())
      await page.getByText('该课程尚未解锁。请先完成之前的学习任务。').waitFor()
      await tap(node(page, 'frame_427320648'))
      await badge(page, 'Level 8').waitFor()

      await tap(card(page, 'The Cooking Contest'))
      await onPage(page, '/learn_choose')
      await tap(page.getByText('下一步'))
      await tap(page.locator(`${here} [data-step="current"] [data-node="comptask1"]`))
      await onPage(page, '/teach_page')
      await page.evaluate(() => window.moq?.pop(true))
      await onPage(page, '/learn_choose')
      await tap(node(page, 'frame_1171277316'))
      await onPage(page, '/level_select')
      await badge(page, 'Level 8').waitFor()
      // The lesson counts only now, while the map lies further back, so the map has to show a
      // change that came after it was opened.
      await backstage(address, 'learn', { phone })
      await tap(node(page, 'comp_btn_back'))
      await onPage(page, '/level_stage')
      await page.locator(`${here} [data-state="STUDYING"]`).getByText('The Best Present').waitFor()
    },
  },
]
