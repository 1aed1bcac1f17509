import type { BrowserContextOptions, CDPSession, Page } from 'playwright-core'
import { launchChromium } from '../chromium'
import { serve } from '../serve'

export const server = await serve({ port: 0, stateFolder: '.cache/bench-state', silent: true })
export const browser = await launchChromium()

export interface Tablet {
  page: Page
  devtools: CDPSession
}

export async function tablet(from = browser, options: BrowserContextOptions = {}): Promise<Tablet> {
  const context = await from.newContext({
    viewport: { width: 1104, height: 621 },
    deviceScaleFactor: 2,
    hasTouch: true,
    permissions: ['microphone', 'camera'],
    ...options,
  })
  // The compiler names functions with this helper; the page has none.
  await context.addInitScript('globalThis.__name ??= named => named')
  const page = await context.newPage()
  return { page, devtools: await context.newCDPSession(page) }
}

/** Delays every answer, as a real network does: on this machine's own address no loading time would show. */
export const answersLate = (page: Page, milliseconds: number) =>
  page.route(/\/(v1|resources|resources-2)\//, async route => {
    await new Promise(answer => setTimeout(answer, milliseconds))
    await route.continue().catch(() => {})
  })

/** Opens a page for a child without campaigns: nothing moves on a page below a campaign. */
export async function childAt(location: string): Promise<Tablet> {
  const { page, devtools } = await tablet()
  const phone = '13800000001'
  await page.request.post(`${server.address}dev/session`, { data: { phone, state: 'mid' } })
  await page.request.post(`${server.address}dev/campaigns`, { data: { phone, campaigns: [] } })
  await page.goto(`${server.address}?as=${phone}#${location}`)
  return { page, devtools }
}

/** Opens a page and waits until everything on it is loaded, and only moves by itself. */
export async function quietPage(location: string, there = '[data-card]'): Promise<Tablet> {
  const { page, devtools } = await childAt(location)
  await page.locator(there).first().waitFor()
  // The music comes late, and so does whatever else waits for the page.
  await page.waitForTimeout(8000)
  // The first tap lets the app fill the whole display, and everything is laid out once more.
  await page.mouse.click(325, 75)
  await page.waitForTimeout(1000)
  return { page, devtools }
}

export function quietHome() {
  return quietPage('/basiclevels_stage')
}
