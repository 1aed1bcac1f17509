import type { Page } from 'playwright-core'
import { untilKept } from '../../tests/journeys/journey'
import type { Measured, Measures } from './measures'
import { browser, server, tablet } from './tablet'

/** What it costs to store the app on the device, and what it gains. */
export const kept: Measures = {
  'first visit: home and the next page, against one that keeps nothing': firstVisit,
  'without a network: the first picture': () => startsAlone(1000, firstPicture),
  'without a network: home': () => startsAlone(2000, home),
}

const times = 5

export const home = (page: Page) => there(page, '[data-arriving="false"] [data-card]')

/** The time when an element appears. This looks at every frame: a locator looks every half a second. */
async function there(page: Page, selector: string): Promise<number> {
  const at = await page.waitForFunction(sought => document.querySelector(sought) && performance.now(), selector)
  return Number(await at.jsonValue())
}

async function firstPicture(page: Page): Promise<number> {
  const shown = await page.waitForFunction(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime)
  return Number(await shown.jsonValue())
}

/** The time of a first visit while the app's files are being stored, which may hardly slow it down. */
async function firstVisit(): Promise<Measured> {
  const visit = async (serviceWorkers: 'allow' | 'block') => {
    const { page } = await tablet(browser, { serviceWorkers })
    await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
    const untilHome = await home(page)
    // By now the files are being stored.
    await page.waitForTimeout(4000)
    const tapped = await page.evaluate(() => {
      window.moq?.push('/rank_stage')
      return performance.now()
    })
    const took = untilHome + (await there(page, '[data-page="/rank_stage"][data-arriving="false"]')) - tapped
    await page.context().close()
    return took
  }
  const took = { allow: [] as number[], block: [] as number[] }
  // Both kinds take turns, so that other work on this machine slows down both.
  for (let time = 0; time < times; time++) {
    took.block.push(await visit('block'))
    took.allow.push(await visit('allow'))
  }
  return { figure: Math.min(...took.allow), limit: Math.min(...took.block) * 1.1, unit: 'ms' }
}

async function startsAlone(limit: number, stands: (page: Page) => Promise<number>): Promise<Measured> {
  const { page } = await tablet()
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  await home(page)
  await page.goto(server.address)
  await home(page)
  await untilKept(page)
  await page.context().setOffline(true)
  const took: number[] = []
  for (let time = 0; time < times; time++) {
    await page.goto(server.address)
    took.push(await stands(page))
  }
  await page.context().close()
  return { figure: Math.min(...took), limit, unit: 'ms' }
}
