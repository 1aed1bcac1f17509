import type { Page } from 'playwright-core'
import { node, tap } from '../../tests/journeys/journey'
import { busiestMoment, type Measured, type Measures, memoryLeft, slowdown, timeSpent } from './measures'
import { answersLate, browser, server, type Tablet, tablet } from './tablet'

/** What moves, speaks and listens in a lesson. */
export const lessons: Measures = {
  'lesson: from a tap on its step to its first line, answers 400 ms late, nothing kept': firstLine,
  'elements: one picture where most moves, processor slowed four times': busiestPicture,
  'speech: memory left after thirty readings': () => memoryLeft('/elements', readAloud, 30),
  'Jim: cards beside his film, processor slowed four times': () => busiestMoment(findCard, openCall, 4),
  'Jim: memory left after a hundred clips': () => memoryLeft('/elements_call', nextClip),
}

/**
 * The time from a tap on the lesson's step to its first line. The child taps as soon as it can, so that little has been
 * loaded ahead. Before the line, its name is said for two seconds, and the cast comes in.
 */
async function firstLine(): Promise<Measured> {
  // This machine draws without a graphics chip, which takes no time with so few pixels.
  const { page } = await tablet(browser, { serviceWorkers: 'block', deviceScaleFactor: 0.25 })
  await page.addInitScript(noteSounds)
  const phone = '13800000772'
  await page.request.post(`${server.address}dev/session`, { data: { phone, state: 'far' } })
  await page.request.post(`${server.address}dev/campaigns`, { data: { phone, campaigns: [] } })
  await answersLate(page, 400)
  await page.goto(`${server.address}?as=${phone}#/basiclevels_stage`)
  await tap(page.locator('[data-card][data-state^="STUDYING"] [data-node^="complevel"]'))
  const step = node(page, 'step2').locator('[data-node="comptask1"]')
  await step.waitFor()
  const tapped = await step.evaluate((card: HTMLElement) => {
    card.click()
    return performance.now()
  })
  const heard = await page.waitForFunction(() => performance.getEntriesByName('speech')[0]?.startTime)
  const figure = Number(await heard.jsonValue()) - tapped
  await page.context().close()
  return { figure, limit: 5000, unit: 'ms' }
}

/** Runs in the page: marks every sound that is longer than a tap, and isn't music. */
function noteSounds(): void {
  const { start } = AudioBufferSourceNode.prototype
  AudioBufferSourceNode.prototype.start = function (...when) {
    if (!this.loop && this.buffer && this.buffer.duration > 1) performance.mark('speech')
    start.apply(this, when)
  }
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
    // The cards come in one after the other, and then all of them move.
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

/** Finds the right card: stars fly, and the next cards come in while Jim speaks. */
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
