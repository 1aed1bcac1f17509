import type { CDPSession, Page } from 'playwright-core'
import { childAt, quietHome, type Tablet } from './tablet'

export interface Measured {
  figure: number
  limit: number
  unit: string
}

/** What is measured, and how. */
export type Measures = Readonly<Record<string, () => Promise<Measured>>>

/** So much slower is the tablet of a child. */
export const slowdown = 4

/** In milliseconds of the processor's own time, so that other work on this machine doesn't show. */
export async function timeSpent(devtools: CDPSession): Promise<() => Promise<number>> {
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
  }
}

/**
 * What a picture costs while the child does something, in the busiest dozen of them. Whatever else runs here holds pictures
 * up, so that the work of many falls into few: the smoothest of several times tells.
 */
export async function busiestMoment(
  act: (page: Page) => Promise<void>,
  open = quietHome,
  times = 6,
): Promise<Measured> {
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

/** What one thing that the child does costs, in the middle of several times. */
export async function usualCost(
  { page, devtools }: Tablet,
  limit: number,
  act: (time: number) => Promise<void>,
): Promise<Measured> {
  const spent = await timeSpent(devtools)
  const costs: number[] = []
  for (let time = 0; time < 11; time++) {
    const before = await spent()
    await act(time)
    costs.push((await spent()) - before)
    await page.waitForTimeout(600)
  }
  await page.context().close()
  costs.sort((one, other) => one - other)
  return { figure: slowdown * (costs[5] ?? Number.NaN), limit, unit: 'ms' }
}

export async function memoryLeft(
  location: string,
  act: (page: Page) => Promise<unknown>,
  count = 100,
): Promise<Measured> {
  const { page, devtools } = await childAt(location)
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

/** Down a list, and up again. */
export async function scroll(page: Page): Promise<void> {
  await page.mouse.move(750, 400)
  for (let turn = 0; turn < 20; turn++) {
    await page.mouse.wheel(0, turn < 10 ? 60 : -60)
    await page.waitForTimeout(30)
  }
}
