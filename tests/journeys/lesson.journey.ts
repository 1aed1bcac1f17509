import type { Page } from 'playwright-core'
import { courses } from '../../backend/content'
import { lessonScript } from '../../backend/lessons/script'
import { type Journey, node, openAs, tap } from './journey'
import { giveVoice, repeat } from './voice'

/** The course at which a child with the state "far" is. */
const course = courses.find(({ title }) => title === 'The Cooking Contest')!

type Part = { line: string } | { answer: string }

/** What the child has to do in the lesson, in its order. */
const parts: Part[] = []
for (const item of lessonScript(course).scripts) {
  if ('assess_text' in item) parts.push({ line: item.assess_text })
  if ('answer_analysis' in item) parts.push({ answer: (item.images ?? item.options)[0]! })
}

async function take(page: Page, part: Part): Promise<void> {
  if ('answer' in part) {
    // The cards of the question before may still be there, so that only those of the open one count.
    const open = page.locator('.answer:has([data-rests="false"]:not([data-mark]))')
    return open.and(page.getByRole('button', { name: part.answer, exact: true })).click()
  }
  await page.locator('.own-line', { hasText: part.line }).waitFor()
  const goOn = page.getByText('继续', { exact: true })
  const listens = page.locator('.listening')
  // A busy machine loses some of the sound, and the child is asked to read the line once more.
  do {
    await repeat(page, part.line)
    await listens.waitFor({ state: 'hidden' })
    await goOn.or(listens).first().waitFor()
  } while (!(await goOn.isVisible()))
  await tap(goOn)
}

export const journeys: Journey[] = [
  {
    name: 'lesson: a child speaks, leaves, goes on where it was, answers to the end, looks at its list without a network, and has two stars more',
    async run({ page, address, newPhone }) {
      await giveVoice(page)
      await openAs(page, address, newPhone(), '/basiclevels_stage', 'far')
      const card = page.locator('[data-card][data-state^="STUDYING"] [data-node^="complevel"]')
      await card.getByText('34%').waitFor()
      await tap(card)
      const step = (state: string) => page.locator(`[data-page]:not([inert]) [data-step="${state}"]`)
      await step('done').waitFor()
      await tap(node(page, 'step2').locator('[data-node="comptask1"]'))
      await page.getByText('下一步').click()
      const [first, ...others] = parts
      const recording = page.waitForResponse(/\/storage$/)
      await take(page, first!)
      await recording
      await page.locator('.answer').first().waitFor()
      await page.goBack()
      await page.getByText('确定退出').click()

      await tap(node(page, 'step2').locator('[data-node="comptask1"]'))
      await tap(node(page, 'right_btn'))
      for (const part of others) await take(page, part)
      await page.getByText('下一步').click()
      await page.locator('.won-star').nth(2).waitFor()
      await page.context().setOffline(true)
      await tap(page.getByText('继续', { exact: true }))
      await page.getByText('完成', { exact: true }).click()
      await page.locator('[data-page]:not([inert]) [data-card]').first().waitFor()
      await page.context().setOffline(false)
      await page.locator('[data-card][data-state="DONE"]', { hasText: course.title }).waitFor()
    },
  },
]
