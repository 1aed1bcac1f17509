import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { CDPSession, Frame, Page, Response } from 'playwright-core'
import qrcode from 'qrcode-generator'
import sharp from 'sharp'
import type { Bench } from '../src/bench'
import { launchChromium } from './chromium'
import { serve } from './serve'

/**
 * How fast the things are that must stay fast. Everything is measured in one run and told as a ratio against its limit,
 * so that the figures mean the same on any machine: `npm run bench`, or `npm run bench -- layout` for some of them.
 */
const wanted = process.argv.slice(2).join(' ').toLowerCase()
const slowdown = 4
const television = '/kiv?{"initRoute":"/tvVideoList"}'

interface Figure {
  name: string
  figure: number
  limit: number
  unit: string
}

const server = await serve({ port: 0, stateFolder: '.cache/bench-state' })
const browser = await launchChromium()
const figures: Figure[] = []

await measure('first screen: JavaScript', firstScreenSize)
await measure('home: cards in sight', () => homeAppears(1, 2000))
await measure('home: cards in sight, processor slowed four times', () => homeAppears(slowdown, 5000))
await measure('home: all at once, against its last picture', homeComesWhole)
await measure('home: at rest, of the main thread', timeAtRest)
await measure('home: swiping through the levels, processor slowed four times', swipingFrames)
await measure('home: a tap, processor slowed four times', () => busiestMoment(press))
await measure('home: a dialog, processor slowed four times', () => busiestMoment(openDialog))
await measure('island: drawing the path, processor slowed four times', () => busiestMoment(drawPath, quietIsland))
await measure('level map: a tap on a known level, processor slowed four times', levelAppears)
await measure('level map: scrolling, processor slowed four times', () => busiestMoment(scroll, openLevelMap))
await measure('ranking: scrolling through 500 rows, processor slowed four times', () =>
  busiestMoment(scroll, openLongRanking),
)
await measure('textbooks: a tapped publisher of a hundred, processor slowed four times', publisherIsMarked)
await measure('gem store: a tapped wallpaper, processor slowed four times', wallpaperAppears)
await measure('gem store: scrolling, processor slowed four times', () => busiestMoment(scroll, openWallpapers))
await measure('home: memory left after a hundred visits', () => memoryLeft('/basiclevels_stage', visitAndReturn))
await measure('elements: one picture where most moves, processor slowed four times', busiestPicture)
await measure('speech: memory left after a hundred readings', () => memoryLeft('/elements', readAloud))
await measure('Jim: cards beside his film, processor slowed four times', () => busiestMoment(findCard, openCall, 4))
await measure('Jim: memory left after a hundred clips', () => memoryLeft('/elements_call', nextClip))
await measure('book: one that is on the device opens', bookOpens)
await measure('book: its leaf turns, processor slowed four times', () => busiestMoment(turnLeaf, readBook))
await measure('book: memory left after twenty books', () => memoryLeft('/basiclevels_stage', openAndCloseBook, 20))
await measure('river ride: steering, processor slowed four times', () => busiestMoment(steer, beginRide))
await measure('river ride: memory left after ten rides', () => memoryLeft('/basiclevels_stage', rideAndReturn, 10))
await measure('course map: from page to page, processor slowed four times', () =>
  busiestMoment(turnMapPages, () => quietPage('/home_stage', '.pager-page')),
)
await measure('film: one that was seen before begins', filmBegins)
await measure('scanner: a code that is held still is read, processor slowed four times', codeIsRead)
await measure('film: memory left after ten films', () => memoryLeft(television, watchFilm, 10))
await insidePage()

await browser.close()
await server.close()
console.table(
  figures.map(({ name, figure, limit, unit }) => ({
    what: name,
    figure: `${Math.round(figure * 100) / 100} ${unit}`,
    limit: `${Math.round(limit * 100) / 100} ${unit}`,
    ratio: (figure / limit).toFixed(2),
    '': figure <= limit ? 'good' : 'TOO SLOW',
  })),
)
process.exit(figures.every(({ figure, limit }) => figure <= limit) ? 0 : 1)

async function measure(name: string, take: () => Promise<Omit<Figure, 'name'>>): Promise<void> {
  if (!name.toLowerCase().includes(wanted)) return
  figures.push({ name, ...(await take()) })
}

async function tablet(from = browser): Promise<{ page: Page; devtools: CDPSession }> {
  const context = await from.newContext({
    viewport: { width: 1104, height: 621 },
    deviceScaleFactor: 2,
    hasTouch: true,
    permissions: ['microphone', 'camera'],
  })
  // The compiler names functions with this helper; the page has none.
  await context.addInitScript('globalThis.__name ??= named => named')
  const page = await context.newPage()
  return { page, devtools: await context.newCDPSession(page) }
}

async function firstScreenSize(): Promise<Omit<Figure, 'name'>> {
  const { page } = await tablet()
  const scripts: Response[] = []
  page.on('response', response => {
    if (response.url().endsWith('.js')) scripts.push(response)
  })
  await page.goto(server.address)
  await page.locator('[data-page="/privacy_page"] [data-node]').first().waitFor()
  const bodies = await Promise.all(scripts.map(script => script.body()))
  const total = bodies.reduce((sum, body) => sum + gzipSync(body).length, 0)
  await page.context().close()
  return { figure: total / 1000, limit: 250, unit: 'kB' }
}

async function homeAppears(slower: number, limit: number): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  await page.locator('[data-card]').first().waitFor()
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower })
  const started = performance.now()
  await page.goto(server.address)
  await page.locator('[data-card]').first().waitFor()
  const figure = performance.now() - started
  await page.context().close()
  return { figure, limit, unit: 'ms' }
}

/** Nobody waits longer for the whole page than for the last of its pieces, and the time that it takes to draw them. */
async function homeComesWhole(): Promise<Omit<Figure, 'name'>> {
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

function quietHome() {
  return quietPage('/basiclevels_stage')
}

function quietIsland() {
  return quietPage('/kiv')
}

/** Of a child whom no campaign visits: over one, nothing below it moves. */
async function quietPage(location: string, there = '[data-card]'): Promise<{ page: Page; devtools: CDPSession }> {
  const { page, devtools } = await tablet()
  const phone = '13800000001'
  await page.request.post(`${server.address}dev/session`, { data: { phone, state: 'mid' } })
  await page.request.post(`${server.address}dev/campaigns`, { data: { phone, campaigns: [] } })
  await page.goto(`${server.address}?as=${phone}#${location}`)
  await page.locator(there).first().waitFor()
  // Until the music is there, and whatever else has waited for the page.
  await page.waitForTimeout(8000)
  // The first tap of all lets the app fill the whole display: everything is laid out anew, once.
  await page.mouse.click(325, 75)
  await page.waitForTimeout(1000)
  return { page, devtools }
}

/** Moq breathes, the river moves, and nobody touches anything. */
async function timeAtRest(): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await quietHome()
  const spent = await timeSpent(devtools)
  const before = await spent()
  await page.waitForTimeout(5000)
  const figure = ((await spent()) - before) / 50
  await page.context().close()
  return { figure, limit: 5, unit: '%' }
}

/** The time between pictures while the child drags the strip: 19 in 20 of them must come at 60 a second. */
async function swipingFrames(): Promise<Omit<Figure, 'name'>> {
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

/**
 * What a picture costs while the child does something, in the busiest dozen of them. Whatever else runs here holds pictures
 * up, so that the work of many falls into few: the smoothest of several times tells.
 */
async function busiestMoment(
  act: (page: Page) => Promise<void>,
  open = quietHome,
  times = 6,
): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await open()
  const spent = await timeSpent(devtools)
  const busiest: number[] = []
  for (let time = 0; time < times; time++) {
    const costs: number[] = []
    let acts = true
    const acting = act(page).finally(() => {
      acts = false
    })
    while (acts) {
      const before = await spent()
      await page.evaluate(async () => {
        for (let picture = 0; picture < 12; picture++) await new Promise(requestAnimationFrame)
      })
      costs.push(((await spent()) - before) / 12)
    }
    await acting
    busiest.push(Math.max(...costs))
  }
  await page.context().close()
  return { figure: slowdown * Math.min(...busiest), limit: 1000 / 60, unit: 'ms' }
}

/** The lily gives, and the finger leaves it without a tap. */
async function press(page: Page): Promise<void> {
  await page.mouse.move(500, 540)
  await page.mouse.down()
  await page.waitForTimeout(100)
  await page.mouse.move(500, 440)
  await page.mouse.up()
  await page.waitForTimeout(400)
}

/** There and back, and Moq runs along. */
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

/** A locked card says why. Only the finger is sent into the page: to look for a button there costs more than a dialog. */
async function openDialog(page: Page): Promise<void> {
  const dialogs = (count: number) =>
    page.waitForFunction(wanted => document.querySelectorAll('.popup').length === wanted, count, { polling: 100 })
  await page.mouse.click(920, 250)
  await dialogs(1)
  await page.waitForTimeout(600)
  await page.mouse.click(552, 420)
  await dialogs(0)
}

async function openLevelMap(): Promise<{ page: Page; devtools: CDPSession }> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/level_stage?{}`)
  for (const level of ['frame_1171278704', 'frame_1171278455', 'frame_1171278454']) {
    await page.locator(`[data-node="${level}"]`).click({ force: true })
    await page.waitForTimeout(1500)
  }
  return { page, devtools }
}

/** All that a tap costs until the cards of the other level are drawn. */
async function levelAppears(): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await openLevelMap()
  const spent = await timeSpent(devtools)
  const costs: number[] = []
  for (let turn = 0; turn < 10; turn++) {
    const before = await spent()
    await page.evaluate(
      async tab => {
        document.querySelector<HTMLElement>(`[data-node="${tab}"]`)?.click()
        for (let picture = 0; picture < 2; picture++) await new Promise(requestAnimationFrame)
      },
      `frame_117127845${turn % 2 ? 4 : 5}`,
    )
    costs.push((await spent()) - before)
    await page.waitForTimeout(300)
  }
  await page.context().close()
  costs.sort((one, other) => one - other)
  return { figure: slowdown * (costs[5] ?? Number.NaN), limit: 100, unit: 'ms' }
}

async function openLongRanking(): Promise<{ page: Page; devtools: CDPSession }> {
  const { page, devtools } = await tablet()
  await page.route('**/v1/stuWeekScore/myRanking*', async route => {
    const reply = await (await route.fetch()).json()
    const [first] = reply.result.rankingPage.content
    const content = Array.from({ length: 500 }, (_, index) => ({ ...first, ranking: index + 1 }))
    await route.fulfill({ json: { ...reply, result: { ...reply.result, rankingPage: { totalPages: 1, content } } } })
  })
  await page.goto(`${server.address}?as=13800000001#/rank_stage`)
  await page.locator('[data-node="comprankitem"]').first().waitFor()
  return { page, devtools }
}

/** With a second one to choose. */
async function publisherIsMarked(): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await tablet()
  await page.route('**/v1/book/getAllBooks*', async route => {
    const reply = await (await route.fetch()).json()
    const [first] = reply.result
    const result = Array.from({ length: 400 }, (_, index) => ({
      ...first,
      ...{ grade: '三年级', volume: '上册', fullShortname: `book-${index}`, publisher: `第${index % 100}出版社` },
    }))
    await route.fulfill({ json: { ...reply, result } })
  })
  await page.goto(`${server.address}?as=13800000001#/book_stage`)
  await page.locator('[data-node="frame_1171277505"]').click({ force: true })
  const publishers = page.locator('[data-node^="comppublisheritem"]')
  await publishers.nth(99).waitFor({ state: 'attached' })
  const spent = await timeSpent(devtools)
  const costs: number[] = []
  for (let turn = 0; turn < 11; turn++) {
    const before = await spent()
    await page.evaluate(async place => {
      const tapped = document.querySelectorAll<HTMLElement>('[data-node^="comppublisheritem"]')[place]
      tapped?.click()
      while (!tapped?.querySelector('[data-node="chosen"]')) await new Promise(requestAnimationFrame)
    }, turn)
    costs.push((await spent()) - before)
    await page.waitForTimeout(600)
  }
  await page.context().close()
  costs.sort((one, other) => one - other)
  return { figure: slowdown * (costs[5] ?? Number.NaN), limit: 50, unit: 'ms' }
}

async function openWallpapers(): Promise<{ page: Page; devtools: CDPSession }> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000002&state=far#/topicbg_pack`)
  await page.locator('[data-node="componentbgitem"]').nth(1).click()
  await page.getByRole('button', { name: '立即兑换' }).click()
  await page.locator('.popup').waitFor({ state: 'detached' })
  await page.waitForTimeout(5000)
  return { page, devtools }
}

/** All that a tap costs until the other one stands behind the page. */
async function wallpaperAppears(): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await openWallpapers()
  const spent = await timeSpent(devtools)
  const costs: number[] = []
  for (let turn = 1; turn <= 11; turn++) {
    const before = await spent()
    await page.evaluate(async place => {
      const behind = () => document.querySelector<HTMLElement>('.backdrop')?.style.backgroundImage
      const last = behind()
      document.querySelectorAll<HTMLElement>('[data-node="componentbgitem"]')[place]?.click()
      while (behind() === last) await new Promise(requestAnimationFrame)
    }, turn % 2)
    costs.push((await spent()) - before)
    await page.waitForTimeout(600)
  }
  await page.context().close()
  costs.sort((one, other) => one - other)
  return { figure: slowdown * (costs[5] ?? Number.NaN), limit: 100, unit: 'ms' }
}

async function scroll(page: Page): Promise<void> {
  await page.mouse.move(750, 400)
  for (let turn = 0; turn < 20; turn++) {
    await page.mouse.wheel(0, turn % 20 < 10 ? 60 : -60)
    await page.waitForTimeout(30)
  }
}

/** In milliseconds of the processor's own time, so that other work on this machine doesn't show. */
async function timeSpent(devtools: CDPSession): Promise<() => Promise<number>> {
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
  }
}

async function busiestPicture(): Promise<Omit<Figure, 'name'>> {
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

async function memoryLeft(
  location: string,
  act: (page: Page) => Promise<unknown>,
  count = 100,
): Promise<Omit<Figure, 'name'>> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000001#${location}`)
  const heap = async () => {
    await devtools.send('HeapProfiler.collectGarbage')
    const { usedSize } = await devtools.send('Runtime.getHeapUsage')
    return usedSize / 1e6
  }
  // Caches and compiled code are full after a while.
  for (let warm = 0; warm < count; warm++) await act(page)
  const before = await heap()
  for (let times = 0; times < count; times++) await act(page)
  const after = await heap()
  await page.context().close()
  return { figure: after, limit: before * 1.05, unit: 'MB' }
}

async function visitAndReturn(page: Page): Promise<void> {
  await page.locator('[data-card]').first().waitFor()
  await page.evaluate(() => window.moq?.push('/rank_stage'))
  await page.locator('[data-page="/rank_stage"]:not([inert])').waitFor()
  await page.evaluate(() => window.moq?.pop())
  await page.locator('[data-page="/rank_stage"]').waitFor({ state: 'detached' })
}

async function readAloud(page: Page): Promise<void> {
  await page.getByRole('button', { name: '读', exact: true }).click()
  await page.getByRole('button', { name: '停', exact: true }).click()
  await page.locator('.heard output').waitFor()
}

async function openCall(): Promise<{ page: Page; devtools: CDPSession }> {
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

/** From the tap to its first picture. */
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

/** The first time brings it onto the device. */
async function readBook(): Promise<{ page: Page; devtools: CDPSession }> {
  const { page, devtools } = await quietHome()
  await openAndCloseBook(page)
  await openBook(page)
  return { page, devtools }
}

async function bookOpens(): Promise<Omit<Figure, 'name'>> {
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

/** There and back again. */
async function turnLeaf(page: Page): Promise<void> {
  for (const way of ['next', 'before']) {
    await page.evaluate(name => document.querySelector<HTMLElement>(`[data-node="${name}"]`)?.click(), way)
    await page.waitForTimeout(900)
  }
}

async function openRide(page: Page): Promise<Frame> {
  await page.getByRole('button', { name: '小游戏' }).click({ force: true })
  await page.frameLocator('iframe').locator('.go').click({ force: true })
  await page.frameLocator('iframe').locator('.swimmer').first().waitFor()
  return page.frames().at(-1) ?? page.mainFrame()
}

/** Some browsers give a game from outside a process of its own: that is the one to be measured. */
async function beginRide(): Promise<{ page: Page; devtools: CDPSession }> {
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
  await page.frameLocator('iframe').locator('.pause').click({ force: true })
  await page.frameLocator('iframe').locator('.home').click({ force: true })
  await page.locator('iframe').waitFor({ state: 'detached' })
}

async function turnMapPages(page: Page): Promise<void> {
  for (const way of ['previous', 'following']) {
    await page.evaluate(name => document.querySelector<HTMLElement>(`[data-node="${name}"]`)?.click(), way)
    await page.waitForTimeout(900)
  }
}

/** Opens the first film, and gives the milliseconds until it runs. */
async function watchFilm(page: Page): Promise<number> {
  const card = page.locator('[data-node="filmcard"]').first()
  await card.waitFor()
  const started = performance.now()
  await card.click({ force: true })
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0)
  const begins = performance.now() - started
  await page.goBack()
  await page.locator('video').waitFor({ state: 'detached' })
  return begins
}

async function filmBegins(): Promise<Omit<Figure, 'name'>> {
  const { page } = await quietPage(television, '[data-node="filmcard"]')
  const times: number[] = []
  for (let time = 0; time < 6; time++) times.push(await watchFilm(page))
  await page.context().close()
  return { figure: Math.min(...times), limit: 300, unit: 'ms' }
}

/** From the moment in which the scanner opens. */
async function codeIsRead(): Promise<Omit<Figure, 'name'>> {
  const code = qrcode(0, 'M')
  code.addData(server.address)
  code.make()
  const drawing = code.createSvgTag({ cellSize: 12, margin: 60 })
  const seen = await sharp(Buffer.from(drawing)).flatten({ background: 'white' }).jpeg().toBuffer()
  const folder = mkdtempSync(join(tmpdir(), 'moq-bench-'))
  const film = join(folder, 'seen.mjpeg')
  writeFileSync(film, Buffer.concat([seen, seen]))
  const withCamera = await launchChromium({ args: [`--use-file-for-fake-video-capture=${film}`] })
  const { page, devtools } = await tablet(withCamera)
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  await page.locator('[data-card]').first().waitFor()
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const times: number[] = []
  for (let time = 0; time < 4; time++) {
    await page.waitForTimeout(2000)
    await page.evaluate(() => window.moq?.go('/qr_view_example'))
    const scanner = page.locator('[data-page="/qr_view_example"]')
    await scanner.waitFor()
    const opened = performance.now()
    await scanner.waitFor({ state: 'detached' })
    times.push(performance.now() - opened)
  }
  await withCamera.close()
  rmSync(folder, { recursive: true })
  return { figure: Math.min(...times), limit: 1000, unit: 'ms' }
}

async function insidePage(): Promise<void> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}#/font_test`)
  await page.waitForFunction(() => window.moq)
  // Before the first tap no browser lets anything be heard.
  await page.mouse.click(550, 5)
  const found = await page.evaluate(async () =>
    (await window.moq!.benches()).map(({ name, slowed, tasks }: Bench) => ({ name, slowed, tasks })),
  )
  for (const { name, slowed, tasks } of found)
    await measure(name, async () => {
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed ? slowdown : 1 })
      if (tasks) await browser.startTracing(page, { categories: ['toplevel', 'blink.user_timing'] })
      const { figure, against, most, unit } = await page.evaluate(async wantedName => {
        const found = (await window.moq!.benches()).find(bench => bench.name === wantedName)
        return found!.run()
      }, name)
      const limit = against * most
      return { figure: tasks ? longestTask(await browser.stopTracing()) : figure, limit, unit: unit ?? 'ms' }
    })
  await page.context().close()
}

interface TracedEvent {
  name: string
  pid: number
  tid: number
  ts: number
  /** The processor's own time, in microseconds. */
  tdur?: number
}

function longestTask(trace: Buffer): number {
  const { traceEvents }: { traceEvents: TracedEvent[] } = JSON.parse(trace.toString())
  const busy = traceEvents.find(({ name }) => name === 'busy')
  const done = traceEvents.find(({ name }) => name === 'done')
  if (!busy || !done) return Number.NaN
  const within = traceEvents.filter(
    ({ tid, pid, ts }) => tid === busy.tid && pid === busy.pid && ts > busy.ts && ts < done.ts,
  )
  return Math.max(...within.map(({ tdur = 0 }) => tdur)) / 1000
}
