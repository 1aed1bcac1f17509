import { busiestMoment, type Measured, type Measures, scroll, usualCost } from './measures'
import { server, type Tablet, tablet } from './tablet'

/** Pages with long lists. */
export const lists: Measures = {
  'level map: a tap on a known level, processor slowed four times': levelAppears,
  'level map: scrolling, processor slowed four times': () => busiestMoment(scroll, openLevelMap),
  'ranking: scrolling through 500 rows, processor slowed four times': () => busiestMoment(scroll, openLongRanking),
  'textbooks: a tapped publisher of a hundred, processor slowed four times': publisherIsMarked,
  'gem store: a tapped wallpaper, processor slowed four times': wallpaperAppears,
  'gem store: scrolling, processor slowed four times': () => busiestMoment(scroll, openWallpapers),
}

async function openLevelMap(): Promise<Tablet> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/level_stage?{}`)
  for (const level of ['frame_1171278704', 'frame_1171278455', 'frame_1171278454']) {
    await page.locator(`[data-node="${level}"]`).click({ force: true })
    await page.waitForTimeout(1500)
  }
  return { page, devtools }
}

/** All the work from a tap until the cards of the other level are drawn. */
async function levelAppears(): Promise<Measured> {
  const opened = await openLevelMap()
  return usualCost(opened, 100, time =>
    opened.page.evaluate(
      async tab => {
        document.querySelector<HTMLElement>(`[data-node="${tab}"]`)?.click()
        for (let picture = 0; picture < 2; picture++) await new Promise(requestAnimationFrame)
      },
      `frame_117127845${time % 2 ? 4 : 5}`,
    ),
  )
}

async function openLongRanking(): Promise<Tablet> {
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

/** All the work from a tap on a publisher until it is marked, in a list of a hundred. */
async function publisherIsMarked(): Promise<Measured> {
  const opened = await tablet()
  const { page } = opened
  await page.route('**/v1/book/getAllBooks*', async route => {
    const reply = await (await route.fetch()).json()
    const [first] = reply.result
    const result = Array.from({ length: 400 }, (_, index) => ({
      ...first,
      grade: '三年级',
      volume: '上册',
      fullShortname: `book-${index}`,
      publisher: `第${index % 100}出版社`,
    }))
    await route.fulfill({ json: { ...reply, result } })
  })
  await page.goto(`${server.address}?as=13800000001#/book_stage`)
  await page.locator('[data-page="/book_stage"][data-arriving="false"]').waitFor()
  await page.locator('[data-node="frame_1171277505"]').click({ force: true })
  const publishers = page.locator('[data-node^="comppublisheritem"]')
  await publishers.nth(99).waitFor({ state: 'attached' })
  return usualCost(opened, 50, time =>
    page.evaluate(async index => {
      const tapped = document.querySelectorAll<HTMLElement>('[data-node^="comppublisheritem"]')[index]
      tapped?.click()
      while (!tapped?.querySelector('[data-node="chosen"]')) await new Promise(requestAnimationFrame)
    }, time),
  )
}

async function openWallpapers(): Promise<Tablet> {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}?as=13800000002&state=far#/topicbg_pack`)
  await page.locator('[data-node="componentbgitem"]').nth(1).click()
  await page.getByRole('button', { name: '立即兑换' }).click()
  await page.locator('.popup').waitFor({ state: 'detached' })
  await page.waitForTimeout(5000)
  return { page, devtools }
}

/** All the work from a tap until the other wallpaper is behind the page. */
async function wallpaperAppears(): Promise<Measured> {
  const opened = await openWallpapers()
  return usualCost(opened, 100, time =>
    opened.page.evaluate(
      async index => {
        const behind = () => document.querySelector<HTMLElement>('.backdrop')?.style.backgroundImage
        const last = behind()
        document.querySelectorAll<HTMLElement>('[data-node="componentbgitem"]')[index]?.click()
        while (behind() === last) await new Promise(requestAnimationFrame)
      },
      (time + 1) % 2,
    ),
  )
}
