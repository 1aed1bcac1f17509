import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import type { Page } from 'playwright-core'
import { launchChromium } from '../../tools/chromium'
import { serve } from '../../tools/serve'
import { type Journey, longestStepMs, paperBeforeCamera } from './journey'

/**
 * All journeys, or those with these words in their names:
 *   npm run journeys
 *   npm run journeys -- ranking
 *   npm run journeys -- --built     without building the app anew
 */
const { values, positionals } = parseArgs({ allowPositionals: true, options: { built: { type: 'boolean' } } })
const wanted = positionals.join(' ').toLowerCase()

const files = readdirSync(import.meta.dirname).filter(name => name.endsWith('.journey.ts'))
const found: Journey[] = []
for (const file of files) found.push(...((await import(`./${file}`)) as { journeys: Journey[] }).journeys)
const journeys = found.filter(({ name }) => name.toLowerCase().includes(wanted))

const stateFolder = mkdtempSync(join(tmpdir(), 'moq-journeys-'))
const server = await serve({ port: 0, stateFolder, built: values.built })
const browser = await launchChromium({ args: [`--use-file-for-fake-video-capture=${paperBeforeCamera}`] })
let failures: Journey[] = []
const longestJourneyMs = 1_800_000
/** Requests for campaigns and greetings, which come by themselves on some days, and would cover what a journey taps. */
const visitors = /\/v1\/(activity\/onlineQyvMax|userStudent\/activityPopup)/
const nobody = { status: 0 }
const started = performance.now()
let phones = 0
const newPhone = () => `136${`${++phones}`.padStart(8, '0')}`

// Each journey takes about two processors: one for the browser's page, one for drawing it.
const lanesAtOnce = Math.min(3, Math.ceil(availableParallelism() / 2))
const together = journeys.filter(journey => !journey.alone)
const queue = [...together]
const lanes = Array.from({ length: lanesAtOnce }, async () => {
  for (let next = queue.shift(); next; next = queue.shift()) await attempt(next)
})
await Promise.all(lanes)
for (const journey of journeys) if (journey.alone) await attempt(journey)

// Several journeys at once may be too much for a busy machine: those that failed run again alone, and only that counts.
// The first failure stays in the log.
const secondTry = together.length > 1 ? failures.filter(journey => !journey.alone) : []
failures = failures.filter(journey => !secondTry.includes(journey))
for (const journey of secondTry) {
  console.info(`  again, alone: ${journey.name}`)
  await attempt(journey)
}

await browser.close()
await server.close()
rmSync(stateFolder, { recursive: true, force: true })
console.info(`journeys: ${journeys.length - failures.length} passed, ${failures.length} failed in ${seconds(started)}`)
process.exit(failures.length || !journeys.length ? 1 : 0)

async function attempt(journey: Journey): Promise<void> {
  const begun = performance.now()
  const tablets: Page[] = []
  const log: string[] = []
  const newTablet = async () => {
    // One pixel for each point is enough, as nobody looks at the page, and a processor has to draw it.
    const tablet = await browser.newPage({
      viewport: { width: 1104, height: 621 },
      hasTouch: true,
      permissions: ['microphone', 'camera'],
      // The calendar shows the days of China, wherever this runs.
      timezoneId: 'Asia/Shanghai',
      // A service worker would answer requests before a journey can.
      serviceWorkers: 'block',
    })
    tablet.setDefaultTimeout(longestStepMs)
    tablet.on('console', message => log.push(message.text()))
    tablet.on('pageerror', error => log.push(`${error.stack ?? error}`))
    if (!journey.hasVisitors) await tablet.route(visitors, route => route.fulfill({ json: nobody }))
    tablets.push(tablet)
    return tablet
  }
  const page = await newTablet()
  let timer: NodeJS.Timeout | undefined
  try {
    await Promise.race([
      journey.run({ page, otherTablet: newTablet, address: server.address, newPhone }),
      new Promise((_, reject) => {
        timer = setTimeout(() => reject(new Error('took too long')), longestJourneyMs)
      }),
    ])
    const missing = log.filter(line => /^layout .* has no node /.test(line))
    if (missing.length) throw new Error(missing.join('\n'))
    console.info(`  ✓ ${journey.name} (${seconds(begun)})`)
  } catch (error) {
    failures.push(journey)
    const picture = join('shots', `failed-${journey.name.replaceAll(/\W+/g, '-')}.png`)
    mkdirSync('shots', { recursive: true })
    // The tablet that was opened last mostly shows what has failed.
    await tablets
      .at(-1)
      ?.screenshot({ path: picture })
      .catch(() => {})
    console.error(`  ✗ ${journey.name} (${seconds(begun)}), see ${picture}\n${error}\nthe page's last lines:`)
    console.error(log.slice(-25).join('\n').replaceAll(/^/gm, '    '))
  } finally {
    clearTimeout(timer)
    for (const tablet of tablets) await tablet.close().catch(() => {})
  }
}

function seconds(since: number): string {
  return `${((performance.now() - since) / 1000).toFixed(1)} s`
}
