import type { Frame, Page } from 'playwright-core'
import { tap } from '../../tests/journeys/journey'
import { busiestMoment, type Measured, type Measures, memoryLeft } from './measures'
import { quietHome, quietPage, type Tablet } from './tablet'

const television = '/kiv?{"initRoute":"/tvVideoList"}'

/** Books, films and games. */
export const shelf: Measures = {
  'book: one that is on the device opens': bookOpens,
  'book: its leaf turns, processor slowed four times': () => busiestMoment(turnLeaf, readBook),
  'book: memory left after sixty books': () => memoryLeft('/basiclevels_stage', openAndCloseBook, 60),
  'film: one that was seen before begins': filmBegins,
  'film: memory left after ten films': () => memoryLeft(television, watchFilm, 10),
  'river ride: steering, processor slowed four times': () => busiestMoment(steer, beginRide),
  'river ride: memory left after ten rides': () => memoryLeft('/basiclevels_stage', rideAndReturn, 10),
}

/** The time from the tap on a book to its first picture. */
async function openBook(page: Page): Promise<number> {
  return page.evaluate(async () => {
    const started = performance.now()
    window.moq?.push('/kiv', { initRoute: '/bookContentPage', params: { pictureBookId: '1' } })
    while (!document.querySelector('[data-page="/kiv"][data-arriving="false"] .book-picture img'))
      await new Promise(requestAnimationFrame)
    return performance.now() - started
  })
}

async function openAndCloseBook(page: Page): Promise<void> {
  await page.locator('[data-card]').first().waitFor()
  await openBook(page)
  await page.evaluate(() => window.moq?.pop())
  await page.locator('[data-page="/kiv"]').waitFor({ state: 'detached' })
}

/** Opens a book that was opened once before, and so is on the device. */
async function readBook(): Promise<Tablet> {
  const { page, devtools } = await quietHome()
  await openAndCloseBook(page)
  await openBook(page)
  return { page, devtools }
}

async function bookOpens(): Promise<Measured> {
  const { page } = await quietHome()
  await openAndCloseBook(page)
  const times: number[] = []
  for (let time = 0; time < 6; time++) {
    times.push(await openBook(page))
    await page.evaluate(() => window.moq?.pop())
    await page.locator('[data-page="/kiv"]').waitFor({ state: 'detached' })
  }
  await page.context().close()
  return { figure: Math.min(...times), limit: 300, unit: 'ms' }
}

/** Turns to the next leaf, and back again. */
async function turnLeaf(page: Page): Promise<void> {
  for (const way of ['next', 'before']) {
    await page.evaluate(name => document.querySelector<HTMLElement>(`[data-node="${name}"]`)?.click(), way)
    await page.waitForTimeout(900)
  }
}

/** Opens the first film, and gives the milliseconds until it runs. */
async function watchFilm(page: Page): Promise<number> {
  const card = page.locator('[data-node="filmcard"]').first()
  await card.waitFor()
  // After a tap on a film, no other one can be opened for a moment.
  await page.locator('.second-tap').waitFor({ state: 'hidden' })
  const started = performance.now()
  await card.click({ force: true })
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0)
  const begins = performance.now() - started
  await page.goBack()
  await page.locator('video').waitFor({ state: 'detached' })
  return begins
}

async function filmBegins(): Promise<Measured> {
  const { page } = await quietPage(television, '[data-node="filmcard"]')
  const times: number[] = []
  for (let time = 0; time < 6; time++) times.push(await watchFilm(page))
  await page.context().close()
  return { figure: Math.min(...times), limit: 300, unit: 'ms' }
}

async function openRide(page: Page): Promise<Frame> {
  // After a tap, the same page can't be opened again for a moment.
  await page.waitForFunction(() => window.moq?.opensAgain())
  await tap(page.getByRole('button', { name: '小游戏' }))
  await page.locator('[data-arriving="false"] iframe').waitFor()
  await tap(page.frameLocator('iframe').locator('.go'))
  await page.frameLocator('iframe').locator('.swimmer').first().waitFor()
  return page.frames().at(-1) ?? page.mainFrame()
}

/** Begins the river ride. Some browsers give a game from outside its own process, which is then the one to measure. */
async function beginRide(): Promise<Tablet> {
  const { page, devtools } = await quietHome()
  const frame = await openRide(page)
  await page.waitForTimeout(1000)
  return {
    page,
    devtools: await page
      .context()
      .newCDPSession(frame)
      .catch(() => devtools),
  }
}

async function steer(page: Page): Promise<void> {
  for (const y of [450, 330, 560, 450]) {
    await page.mouse.move(500, y, { steps: 5 })
    await page.waitForTimeout(500)
  }
}

async function rideAndReturn(page: Page): Promise<void> {
  await page.locator('[data-card]').first().waitFor()
  await openRide(page)
  await tap(page.frameLocator('iframe').locator('.pause'))
  await tap(page.frameLocator('iframe').locator('.home'))
  await page.locator('iframe').waitFor({ state: 'detached' })
}
