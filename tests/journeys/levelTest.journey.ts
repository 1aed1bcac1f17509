/*
 * Plays level tests to their end in a browser and checks the figures that come out, at once and
 * again after the app is reopened for the same phone. The answers aren't written down here: the
 * reply that brings the questions is caught on its way to the page, cut short, and its answer
 * lists are copied into an array. Answering then reads that array to pick a right or a wrong card,
 * so the catching has to be in place before a tap starts the test.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { type Journey, node, onPage, openAs, tap } from './journey'

const map = '/level_test_page'

interface Question {
  scriptsAll: { images?: string[]; options?: string[] }
}

/** Cuts the next test to `count` questions, and gives their answers, the right one first. */
async function shortenTest(page: Page, count: number): Promise<string[][]> {
  // Still empty when it is returned: the handler below fills this same array once the page asks
  // for its questions.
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

/** Answers the questions of a test: the first `right` ones right, and the others wrong. */
async function answerTest(page: Page, answers: string[][], right: number): Promise<void> {
  await onPage(page, '/teach_page')
  for (const [question, cards] of answers.entries()) {
    // With `right` 3 and five questions, questions 0, 1 and 2 get card 0, the right one, and
    // questions 3 and 4 get card 1.
    const chosen = cards[question < right ? 0 : 1] ?? ''
    const card = page.locator('.answer:has([data-rests="false"])').and(page.getByRole('button', { name: chosen }))
    // The cards slide in, and the click waits until they keep still.
    await card.click()
    // The card has to be gone before the next round, or the next search could still meet the
    // question just answered.
    await card.waitFor({ state: 'detached' })
  }
}

/** Checks the figures of a result, and closes them. */
async function seeFigures(page: Page, right: string, share: string): Promise<void> {
  const figures = page.locator('.popup [data-node="cmp_info_box"]')
  await figures.getByText(right).waitFor()
  assert.equal(await page.locator('.popup [data-node="accuracy"]').textContent(), share)
  await tap(page.locator('.popup [data-node="frame_1171278700"]'))
  await figures.waitFor({ state: 'detached' })
}

export const journeys: Journey[] = [
  {
    name: 'level test: three of five right are three of five in the figures, on the map and after a restart',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, map)
      // The server names the address that the teacher's code leads to; its picture is drawn here.
      await tap(node(page, 'ls_btn'))
      await tap(page.locator('.popup svg[aria-label="二维码"]'))
      const answers = await shortenTest(page, 5)
      await tap(node(page, 'point2_qm'))
      await tap(node(page, 'right_btn'))
      await answerTest(page, answers, 3)
      await seeFigures(page, '3/5', '60%')
      await onPage(page, map)
      await page.goto(`${address}?as=${phone}#${map}`)
      await onPage(page, map)
      await tap(node(page, 'point2_qm'))
      await tap(node(page, 'right_btn'))
      await seeFigures(page, '3/5', '60%')
    },
  },
  {
    name: 'level test: who passes Level 1 and fails Level 2 learns at Level 1, also after a restart',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/LearnStart_stage?[2,1]')
      const answers = await shortenTest(page, 1)
      await tap(node(page, 'test'))
      await tap(node(page, 'start'))
      await answerTest(page, answers, 1)
      await seeFigures(page, '1/1', '100%')
      await onPage(page, '/lesson_result')
      await page.getByText('下一步').click()
      // The handler stays and adds the second test's answers to this same array, so it is emptied
      // in place: left in, the answers of the first test would be taken for question 0 of the
      // second.
      answers.length = 0
      await tap(node(page, 'go_on'))
      await answerTest(page, answers, 0)
      await seeFigures(page, '0/1', '0%')
      await page.getByText('开启Level1学习').click()
      const home = '/basiclevels_stage'
      await onPage(page, home)
      const board = page.locator(`[data-page="${home}"]`)
      await board.getByText('剑桥一级').waitFor()
      await page.goto(`${address}?as=${phone}`)
      await onPage(page, home)
      await board.getByText('剑桥一级').waitFor()
    },
  },
]
