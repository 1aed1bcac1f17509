import type { Page } from 'playwright-core'
import { type Journey, node, onPage, openAs, tap } from './journey'

/** Makes Jim speak eight times as fast. */
const hurry = (page: Page) =>
  page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      this.playbackRate = 8
      return play.call(this)
    }
  })

/**
 * Rubs all cards that are still covered, up and down. The last card comes first, since a card that is free moves away
 * and leaves those before it in place.
 */
async function rub(page: Page): Promise<void> {
  const covers = await page.locator('.scratch-card canvas[data-bare="false"]').all()
  for (const cover of covers.reverse()) {
    const box = await cover.boundingBox({ timeout: 1000 }).catch(() => null)
    if (!box) continue
    // The cover has round corners, so that the finger begins in the middle.
    await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2)
    await page.mouse.down()
    for (let line = 0; line <= 12; line++)
      await page.mouse.move(box.x + (box.width * line) / 12, box.y + (line % 2 ? 4 : box.height - 4), { steps: 6 })
    await page.mouse.up()
  }
}

const here = '[data-page]:not([inert])'

export const journeys: Journey[] = [
  {
    name: 'adventure: Jim rings, the child rubs three cards free, stops before the story, and finds its star everywhere',
    async run({ page, address, newPhone }) {
      await hurry(page)
      await openAs(page, address, newPhone(), '/basiclevels_stage')
      const card = page.locator('[data-card][data-state="STUDYING"]')
      await tap(card.locator('[data-node="complevel1"]'))
      await onPage(page, '/course_stage')
      await tap(page.locator(`${here} [data-step="current"] [data-node="comptask1"]`))
      await onPage(page, '/LessonPreviewTestPage')
      await page.locator('.scratch-card canvas[data-bare="false"]').first().waitFor()
      for (let round = 0; round < 5; round++) await rub(page)

      await tap(page.locator('.star-stage .next[style*="opacity: 1"]'))

      // The story begins by itself, and can be left.
      await onPage(page, '/teach_page')
      // While the loading overlay is there, the device's back button does nothing to the lesson.
      await page.locator('.loading-overlay').waitFor({ state: 'hidden' })
      await page.goBack()
      await page.getByText('确定退出').click()
      await onPage(page, '/course_stage')
      await tap(page.getByText('太棒了'))
      await page.locator(`${here} [data-step="done"]`).waitFor()
      await tap(node(page, 'btn_back'))
      await card.getByText('25%').waitFor()

      await tap(node(page, 'frame_1171279447'))
      await page.locator('[data-lesson="1"] [data-node="img_star1"]').waitFor()
      await tap(page.locator('[data-lesson="1"]'))
      await onPage(page, '/LessonContentPage')
      await page.locator('[data-part="current"]').getByText('神奇大冒险').waitFor()
    },
  },
]
