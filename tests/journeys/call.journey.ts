import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { type Journey, onPage } from './journey'

/** Taps a card without a pause from the first moment of the child's turn on, as a child does that can't wait. */
async function tapWildly(page: Page, card: string): Promise<void> {
  await page.locator(`.classic-stage [aria-label="${card}"]:enabled`).waitFor()
  await page.evaluate(async name => {
    for (let times = 0; times < 20; times++) {
      document.querySelector<HTMLElement>(`.classic-stage [aria-label="${name}"]`)?.click()
      await new Promise(resolve => setTimeout(resolve, 50))
    }
  }, card)
}

export const journeys: Journey[] = [
  {
    name: 'call: Jim asks where the tiger is and then the monkey; each answer counts once, and he goes on by himself',
    async run({ page, address }) {
      await page.goto(`${address}#/elements`)
      await page.getByRole('button', { name: '选一选', exact: true }).click()
      await onPage(page, '/elements_call')
      const answers = page.locator('.quiz-track img.station')
      await tapWildly(page, 'monkey')
      await answers.first().waitFor()
      await tapWildly(page, 'monkey')
      await answers.nth(1).waitFor()
      const marks = await answers.evaluateAll(images => images.map(image => image.getAttribute('src')))
      assert.equal(marks.length, 2)
      assert.notEqual(marks[0], marks[1])
      assert.equal(await page.locator('video').count(), 1)
    },
  },
]
