import type { CDPSession, Page } from 'playwright-core'
import { childAt, quietHome, type Tablet } from './tablet'

export interface Measured {
  figure: number
  limit: number
  unit: string
}

/** Benches by what they measure. */
export type Measures = Readonly<Record<string, () => Promise<Measured>>>

/** How many times slower a child's tablet is than this machine. */
export const slowdown = 4

/** Gives a function for the page's processor time so far in milliseconds. Other work on this machine doesn't count. */
export async function timeSpent(devtools: CDPSession): Promise<() => Promise<number>> {
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
  }
}

/**
 * The work for a frame while the child does something, in the busiest dozen of frames. Other work on this machine holds
 * up frames, so that the work of many falls into few; therefore the smoothest of several times counts.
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

/** The work for one thing that the child does: the median of several times. */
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
  // The first rounds fill caches and compile code.
  for (let warm = 0; warm < count; warm++) await act(page)
  const before = await heap()
  for (let times = 0; times < count; times++) await act(page)
  const after = await heap()
  await page.context().close()
  return { figure: after, limit: before * 1.05, unit: 'MB' }
}

/** Scrolls down a list, and up again. */
export async function scroll(page: Page): Promise<void> {
  await page.mouse.move(750, 400)
  for (let turn = 0; turn < 20; turn++) {
    await page.mouse.wheel(0, turn < 10 ? 60 : -60)
    await page.waitForTimeout(30)
  }
}
