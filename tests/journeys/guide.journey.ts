/*
 * Checks that a guide's mask covers all but the asked-for part of a popup, by looking at what lies
 * on top at a point, then tapping the open part.
 */
import assert from 'node:assert/strict'
import { type Journey, onPage, tap } from './journey'

export const journeys: Journey[] = [
  {
    name: 'a guide keeps every tap but the one that it asks for, which works and ends it',
    async run({ page, address }) {
      await page.goto(`${address}#/elements`)
      await onPage(page, '/elements')
      const guides = page.locator('.sample', { has: page.getByRole('heading', { name: '指引' }) })
      await guides.getByRole('button', { name: '2', exact: true }).click()
      await page.getByText('点一点齿轮，可以换音乐和背景。').waitFor()
      await page.locator('.popup[data-state="open"]').waitFor()

      const other = await page.locator('.popup [data-node="frame_1171279277"]').boundingBox()
      assert.ok(other)
      const middle = { x: other.x + other.width / 2, y: other.y + other.height / 2 }
      // Polls, as the mask may come after the popup. The topmost element is what a finger would
      // hit, so no tap on the covered part is needed.
      await page.waitForFunction(({ x, y }) => document.elementFromPoint(x, y)?.className === 'cutout-mask', middle)
      await tap(page.locator('.popup [data-node="frame_1171279094"]'))
      await page.getByText('设置', { exact: true }).waitFor()
      await page.locator('.guide').waitFor({ state: 'detached' })
    },
  },
]
