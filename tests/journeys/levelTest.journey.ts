import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { type Journey, node, onPage, openAs, tap } from './journey'

const map = '/level_test_page'

interface Question {
  scriptsAll: { images?: string[]; options?: string[] }
}

/** Asks only so many questions of the next test, and gives their answers, the right one first. */
async function shortenTest(page: Page, count: number): Promise<string[][]> {
  const answers: string[][] = []
  await page.route('**/v1/question/list*', async route => {
    const reply = await route.fetch()
    const body: { result: { scripts: Question[] } } = await reply.json()
    const scripts = body.result.scripts.slice(0, count)
    answers.push(...scripts.map(({ scriptsAll }) => scriptsAll.images ?? scriptsAll.options ?? []))
    await route.fulfill({ response: reply, json: { ...body, result: { scripts } } })
  })
  return answers
}

export const journeys: Journey[] = [
  {
    name: 'level test: three of five right are three of five in the figures, on the map and after a restart',
    timeoutMs: 240_000,
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, map)
      const answers = await shortenTest(page, 5)
      await tap(node(page, 'point2_qm'))
      await tap(node(page, 'right_btn'))
      await onPage(page, '/teach_page')
      for (let question = 0; question < 5; question++) {
        const chosen = answers[question]?.[question < 3 ? 0 : 1] ?? ''
        const card = page.locator('.answer:has([data-rests="false"])').and(page.getByRole('button', { name: chosen }))
        await card.click({ force: true, timeout: 40_000 })
        await card.waitFor({ state: 'detached', timeout: 40_000 })
      }
      const seeFigures = async () => {
        const figures = page.locator('.popup [data-node="cmp_info_box"]')
        await figures.getByText('3/5').waitFor({ timeout: 20_000 })
        assert.match((await page.locator('.popup [data-node="accuracy"]').textContent()) ?? '', /60%/)
        await page.locator('.popup [data-node="frame_1171278700"]').click({ force: true })
        await figures.waitFor({ state: 'detached' })
      }
      await seeFigures()
      await onPage(page, map)
      await page.goto(`${address}?as=${phone}#${map}`)
      await onPage(page, map)
      await tap(node(page, 'point2_qm'))
      await tap(node(page, 'right_btn'))
      await seeFigures()
    },
  },
]
