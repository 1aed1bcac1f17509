import { gzipSync } from 'node:zlib'
import type { Page, Response } from 'playwright-core'
import { untilKept } from '../../tests/journeys/journey'
import { home } from './kept'
import { busiestMoment, type Measured, type Measures, memoryLeft, slowdown, timeSpent } from './measures'
import { answersLate, quietHome, quietPage, server, tablet } from './tablet'

/** The first start, the home pages, and what the child does there. */
export const homes: Measures = {
  'first screen: JavaScript': firstScreenSize,
  'home: the whole page': () => homeAppears(500),
  'home: the whole page, processor slowed four times': () => homeAppears(1500, { slower: slowdown }),
  'home: the whole page, answers 200 ms late': () => homeAppears(700, { late: 200 }),
  'home: all at once, against its last picture': homeComesWhole,
  'home: at rest, of the main thread': timeAtRest,
  'home: swiping through the levels, processor slowed four times': swipingFrames,
  'home: a tap, processor slowed four times': () => busiestMoment(press),
  'home: a dialog, processor slowed four times': () => busiestMoment(openDialog),
  'home: memory left after a hundred visits': () => memoryLeft('/basiclevels_stage', visitAndReturn),
  'island: drawing the path, processor slowed four times': () => busiestMoment(drawPath, () => quietPage('/kiv')),
  'course map: from page to page, processor slowed four times': () =>
    busiestMoment(turnMapPages, () => quietPage('/home_stage', '.pager-page')),
}

async function firstScreenSize(): Promise<Measured> {
  const { page } = await tablet()
  // A script that was loaded ahead is answered a second time from the cache, and counts once.
  const scripts = new Map<string, Response>()
  page.on('response', response => {
    if (response.url().endsWith('.js')) scripts.set(response.url(), response)
  })
  await page.goto(server.address)
  await page.locator('[data-page="/privacy_page"] [data-node]').first().waitFor()
  const bodies = await Promise.all([...scripts.values()].map(script => script.body()))
  const total = bodies.reduce((sum, body) => sum + gzipSync(body).length, 0)
  await page.context().close()
  return { figure: total / 1000, limit: 250, unit: 'kB' }
}

interface Circumstances {
  /** How many times slower the processor is. */
  slower?: number
  /** How many milliseconds later every answer comes. */
  late?: number
}

/** The time until home appears when the app starts again, with all its files on the device. */
async function homeAppears(limit: number, { slower = 1, late = 0 }: Circumstances = {}): Promise<Measured> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  await home(page)
  await untilKept(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower })
  await answersLate(page, late)
  const took: number[] = []
  for (let start = 0; start < 5; start++) {
    await page.goto(server.address)
    took.push(await home(page))
    // The app notes for its next start once home has come to rest.
    await page.waitForTimeout(5000)
  }
  await page.context().close()
  return { figure: Math.min(...took), limit, unit: 'ms' }
}

/** The time until the whole page appears. It may be little more than the time until its last picture is loaded. */
async function homeComesWhole(): Promise<Measured> {
  const { page } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  const home = '[data-page="/basiclevels_stage"][data-arriving="false"]'
  const shown = await page.waitForFunction(at => document.querySelector(at) && performance.now(), home)
  const figure = Number(await shown.jsonValue())
  const lastPicture = await page.evaluate(until => {
    const pictures = performance.getEntriesByType('resource').filter(({ name }) => /\/(figmas|bg|scenes)\//.test(name))
    const ends = pictures.map(({ startTime, duration }) => startTime + duration)
    return Math.max(...ends.filter(end => end <= until))
  }, figure)
  await page.context().close()
  return { figure, limit: lastPicture * 1.2, unit: 'ms' }
}

/** The processor's work while nobody touches anything: Moq breathes, and the river moves. */
async function timeAtRest(): Promise<Measured> {
  const { page, devtools } = await quietHome()
  const spent = await timeSpent(devtools)
  const before = await spent()
  await page.waitForTimeout(5000)
  const figure = ((await spent()) - before) / 50
  await page.context().close()
  return { figure, limit: 5, unit: '%' }
}

/** The time between frames while the child drags the strip: 19 in 20 of them must come at 60 a second. */
async function swipingFrames(): Promise<Measured> {
  const { page, devtools } = await quietHome()
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const frames = page.evaluate(
    () =>
      new Promise<number[]>(done => {
        const gaps: number[] = []
        let last = performance.now()
        const step = (now: number) => {
          gaps.push(now - last)
          last = now
          if (gaps.length < 300) requestAnimationFrame(step)
          else done(gaps)
        }
        requestAnimationFrame(step)
      }),
  )
  for (let swipe = 0; swipe < 6; swipe++) {
    await page.mouse.move(900, 300)
    await page.mouse.down()
    await page.mouse.move(200, 300, { steps: 20 })
    await page.mouse.up()
  }
  const gaps = (await frames).sort((one, other) => one - other)
  await page.context().close()
  return { figure: gaps[Math.floor(gaps.length * 0.95)] ?? Number.NaN, limit: 1000 / 60 + 2, unit: 'ms' }
}

/** Presses the lily, which gives way, and moves the finger away without a tap. */
async function press(page: Page): Promise<void> {
  await page.mouse.move(500, 540)
  await page.mouse.down()
  await page.waitForTimeout(100)
  await page.mouse.move(500, 440)
  await page.mouse.up()
  await page.waitForTimeout(400)
}

/**
 * Taps a locked card, whose dialog says why it is locked. The tap is sent by its place, as looking for a button in the
 * page costs more than the dialog.
 */
async function openDialog(page: Page): Promise<void> {
  const until = (isSo: () => boolean) => page.waitForFunction(isSo, undefined, { polling: 100 })
  await page.mouse.click(920, 250)
  await until(() => document.querySelector('.popup[data-state="open"]') !== null)
  await page.waitForTimeout(600)
  await page.mouse.click(552, 420)
  await until(() => document.querySelector('.popup') === null)
}

async function visitAndReturn(page: Page): Promise<void> {
  await page.locator('[data-card]').first().waitFor()
  await page.evaluate(() => window.moq?.push('/rank_stage'))
  await page.locator('[data-page="/rank_stage"]:not([inert])').waitFor()
  await page.evaluate(() => window.moq?.pop())
  await page.locator('[data-page="/rank_stage"]').waitFor({ state: 'detached' })
}

/** Draws Moq's path there and back, and Moq runs along. */
async function drawPath(page: Page): Promise<void> {
  for (const [from, to] of [
    [900, 200],
    [200, 900],
  ] as const) {
    await page.mouse.move(from, 300)
    await page.mouse.down()
    await page.mouse.move(to, 300, { steps: 20 })
    await page.mouse.up()
    await page.waitForTimeout(300)
  }
}

async function turnMapPages(page: Page): Promise<void> {
  for (const way of ['previous', 'following']) {
    await page.evaluate(name => document.querySelector<HTMLElement>(`[data-node="${name}"]`)?.click(), way)
    await page.waitForTimeout(900)
  }
}
