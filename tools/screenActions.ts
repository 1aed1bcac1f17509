import type { Page } from 'playwright-core'

const longestMs = 8000

/** Waits until everything that the page has asked for is loaded, and then for `waitMs`, so that it can move into place. */
export async function settle(page: Page, waitMs: number): Promise<void> {
  const begun = performance.now()
  const arrived = () =>
    page.evaluate(async () => {
      await document.fonts.ready
      const requestCount = performance.getEntriesByType('resource').length
      const waits = document.querySelector('[data-arriving="true"], .popup[data-state="coming"]')
      const pictures = [...document.images].every(image => image.complete)
      return waits || !pictures ? undefined : requestCount
    })
  let before: number | undefined
  for (;;) {
    const now = await arrived()
    if ((now !== undefined && now === before) || performance.now() - begun > longestMs) break
    before = now
    await page.waitForTimeout(200)
  }
  await page.waitForTimeout(waitMs)
}

/** Taps the topmost element that has this name in the layout, or this text. */
export async function tap(page: Page, what: string): Promise<void> {
  const node = page.locator(`[data-page]:not([inert]) [data-node="${what}"]`)
  const found = node.or(page.getByText(what)).filter({ visible: true }).last()
  await found.click({ force: true, timeout: 5000 })
}

/** Scrolls the largest list by so many design pixels. */
export async function scroll(page: Page, way: number): Promise<void> {
  const { x, y, scale } = await page.evaluate(() => {
    const scrolled = [...document.querySelectorAll('[data-page]:not([inert]) *, .popup *')].filter(element => {
      const { overflowX, overflowY } = getComputedStyle(element)
      return element.matches('.drag-strip') || /auto|scroll/.test(overflowX + overflowY)
    })
    const boxes = scrolled.map(element => element.getBoundingClientRect())
    const largest =
      boxes.sort((a, b) => b.width * b.height - a.width * a.height)[0] ?? document.body.getBoundingClientRect()
    return { x: largest.x + largest.width / 2, y: largest.y + largest.height / 2, scale: innerHeight / 1242 }
  })
  await page.mouse.move(x, y)
  await page.mouse.wheel(0, way * scale)
}
