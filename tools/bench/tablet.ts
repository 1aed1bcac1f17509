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

/** As behind a real line: on this machine's own address nothing shows what a child waits for. */
export const answersLate = (page: Page, milliseconds: number) =>
  page.route(/\/(v1|resources|resources-2)\//, async route => {
    await new Promise(answer => setTimeout(answer, milliseconds))
    await route.continue().catch(() => {})
  })

/** Of a child whom no campaign visits: over one, nothing below it moves. */
export async function childAt(location: string): Promise<Tablet> {
  const { page, devtools } = await tablet()
  const phone = '13800000001'
  await page.request.post(`${server.address}dev/session`, { data: { phone, state: 'mid' } })
  await page.request.post(`${server.address}dev/campaigns`, { data: { phone, campaigns: [] } })
  await page.goto(`${server.address}?as=${phone}#${location}`)
  return { page, devtools }
}

/** Where everything has come, and only moves by itself. */
export async function quietPage(location: string, there = '[data-card]'): Promise<Tablet> {
  const { page, devtools } = await childAt(location)
  await page.locator(there).first().waitFor()
  // Until the music is there, and whatever else has waited for the page.
  await page.waitForTimeout(8000)
  // The first tap of all lets the app fill the whole display: everything is laid out anew, once.
  await page.mouse.click(325, 75)
  await page.waitForTimeout(1000)
  return { page, devtools }
}

export function quietHome() {
  return quietPage('/basiclevels_stage')
}
