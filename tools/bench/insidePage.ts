import type { Bench } from '../../src/bench'
import { type Measured, slowdown } from './measures'
import { browser, server, tablet } from './tablet'

/** Runs the benches that the app's features bring, all in one page. */
export async function insidePage(measure: (name: string, take: () => Promise<Measured>) => Promise<void>) {
  const { page, devtools } = await tablet()
  await page.goto(`${server.address}#/font_test`)
  await page.waitForFunction(() => window.moq)
  // Browsers play no sound before the first tap.
  await page.mouse.click(550, 5)
  const found = await page.evaluate(async () =>
    (await window.moq!.benches()).map(({ name, slowed, tasks }: Bench) => ({ name, slowed, tasks })),
  )
  for (const { name, slowed, tasks } of found) {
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
  }
  await page.context().close()
}

interface TracedEvent {
  name: string
  pid: number
  tid: number
  ts: number
  /** The processor time of a trace event, in microseconds. */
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
