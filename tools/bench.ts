import { homes } from './bench/homes'
import { insidePage } from './bench/insidePage'
import { kept } from './bench/kept'
import { lessons } from './bench/lessons'
import { lists } from './bench/lists'
import type { Measured } from './bench/measures'
import { scanner } from './bench/scanner'
import { shelf } from './bench/shelf'
import { browser, server } from './bench/tablet'

/**
 * Measures everything that must stay fast. Each figure is measured against a limit in the same run, so that it means
 * the same on any machine: `npm run bench`, or `npm run bench -- layout` for some of them.
 */
const wanted = process.argv.slice(2).join(' ').toLowerCase()
const slow: string[] = []

async function measure(name: string, take: () => Promise<Measured>): Promise<void> {
  if (!name.toLowerCase().includes(wanted)) return
  try {
    const { figure, limit, unit } = await take()
    const isGood = figure <= limit
    if (!isGood) slow.push(name)
    const ratio = (figure / limit).toFixed(2)
    console.info(`${isGood ? '✓' : '✗'} ${ratio}  ${name}: ${rounded(figure)} of ${rounded(limit)} ${unit}`)
  } catch (error) {
    slow.push(name)
    console.error(`✗       ${name}: ${error}`)
  }
}

const rounded = (figure: number) => Math.round(figure * 100) / 100

for (const [name, take] of Object.entries({ ...homes, ...kept, ...lists, ...lessons, ...shelf, ...scanner }))
  await measure(name, take)
await insidePage(measure)

await browser.close()
await server.close()
if (slow.length) console.error(`Too slow, or not measured: ${slow.join('; ')}`)
process.exit(slow.length ? 1 : 0)
