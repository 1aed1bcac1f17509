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
 * How fast the things are that must stay fast. Everything is measured in one run and told as a ratio against its limit,
 * so that the figures mean the same on any machine: `npm run bench`, or `npm run bench -- layout` for some of them.
 */
const wanted = process.argv.slice(2).join(' ').toLowerCase()
const found: (Measured & { name: string })[] = []

async function measure(name: string, take: () => Promise<Measured>): Promise<void> {
  if (name.toLowerCase().includes(wanted)) found.push({ name, ...(await take()) })
}

for (const [name, take] of Object.entries({ ...homes, ...kept, ...lists, ...lessons, ...shelf, ...scanner }))
  await measure(name, take)
await insidePage(measure)

await browser.close()
await server.close()
console.table(
  found.map(({ name, figure, limit, unit }) => ({
    what: name,
    figure: `${Math.round(figure * 100) / 100} ${unit}`,
    limit: `${Math.round(limit * 100) / 100} ${unit}`,
    ratio: (figure / limit).toFixed(2),
    '': figure <= limit ? 'good' : 'TOO SLOW',
  })),
)
process.exit(found.every(({ figure, limit }) => figure <= limit) ? 0 : 1)
