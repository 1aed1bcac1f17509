import type { Page } from 'playwright-core'
import { busiestMoment, type Measured, type Measures, memoryLeft, slowdown, timeSpent } from './measures'
import { server, type Tablet, tablet } from './tablet'

/** What moves, speaks and listens in a lesson. */
export const lessons: Measures = {
  'elements: one picture where most moves, processor slowed four times': busiestPicture,
  'speech: memory left after thirty readings': () => memoryLeft('/elements', readAloud, 30),
  'Jim: cards beside his film, processor slowed four times': () => busiestMoment(findCard, openCall, 4),
  'Jim: memory left after a hundred clips': () => memoryLeft('/elements_call', nextClip),
}

async function busiestPicture(): Promise<Measured> {
  const { page, devtools } = await tablet()
  const millisecondsSpent = await timeSpent(devtools)
  await page.goto(`${server.address}#/elements`)
  const shelf = page.locator('.elements .shelf')
  await shelf.waitFor()
  const pictures = 60
  const costs: number[] = []
  for (let more = true; more; ) {
    // Cards come in one after the other before they all move.
    await page.waitForTimeout(2000)
    const before = await millisecondsSpent()
    await page.evaluate(async count => {
      for (let picture = 0; picture < count; picture++) await new Promise(requestAnimationFrame)
    }, pictures)
    costs.push(((await millisecondsSpent()) - before) / pictures)
    more = await shelf.evaluate(element => {
      const { scrollTop } = element
      element.scrollBy(0, element.clientHeight)
      return element.scrollTop > scrollTop
    })
  }
  await page.context().close()
  return { figure: slowdown * Math.max(...costs), limit: 1000 / 60, unit: 'ms' }
}

async function readAloud(page: Page): Promise<void> {
  await page.getByRole('button', { name: '读', exact: true }).click()
  await page.getByRole('button', { name: '停', exact: true }).click()
  await page.locator('.heard output').waitFor()
}

async function openCall(): Promise<Tablet> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}#/elements_call?"select"`)
  await page.locator('.rail[data-turn="true"]').waitFor()
  return { page, devtools }
}

/** The right one is found, stars fly, and the next cards come in while he speaks. */
async function findCard(page: Page): Promise<void> {
  const answered = await page.locator('.quiz-track img.station').count()
  const right = ['tiger', 'monkey', 'parrot', 'demo_tiger_1'][answered]
  const card = page.locator(`[aria-label="${right}"]:enabled`)
  await card.waitFor()
  await card.evaluate((button: HTMLElement) => button.click())
  await page.locator('.rail[data-turn="false"]').waitFor()
  await page.locator('.rail[data-turn="true"]').waitFor()
}

async function nextClip(page: Page): Promise<void> {
  await page.getByRole('button', { name: '下一页' }).click()
  await page.waitForTimeout(100)
}
