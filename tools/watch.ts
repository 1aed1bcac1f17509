import { mkdirSync } from 'node:fs'
import { parseArgs } from 'node:util'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { type Card, cards } from '../backend/model/catalogue'
import { launchChromium } from './chromium'
import { reachDevelopmentServer } from './developmentServer'

/**
 * Whole plays on one sheet each: a picture for every line, reading and question, and below it what the ear would notice.
 * `npm run dev` makes it quicker where it runs.
 *   npm run watch -- 3-2                    the second course of Level 3
 *   npm run watch -- 1 2-4                  all of Level 1, and one more
 *   npm run watch -- 3-2 --size 1600x720    on another display; several are possible
 *   npm run watch -- 3-2 --wrong            the child's first answers are wrong, so that they are explained
 *   npm run watch -- 3-2 --story            without what is asked after the last line
 *   npm run watch -- 3-2 --every 200        a picture every 200 ms, to find what flickers
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', multiple: true, default: ['1024x768'] },
    wrong: { type: 'boolean', default: false },
    story: { type: 'boolean', default: false },
    every: { type: 'string' },
    out: { type: 'string', default: 'shots' },
  },
})

declare global {
  interface Window {
    look(what: string): Promise<void>
  }
}

interface Picture {
  label: string
  file: Buffer
}

/** How many plays are watched at once, each with a child of its own. */
const atOnce = 3
let children = 0

/** The size of pictures: more can't be seen on a sheet, and a browser draws these in half the time. */
const detail = 0.5
const sheetWidth = 1920
const margin = 4
const labelHeight = 20

const named = ({ level, course }: Card) => `${level.id}-${course?.number}`
const wanted = cards.filter(
  card => card.course && positionals.some(name => [named(card), `${card.level.id}`].includes(name)),
)
if (!wanted.length) throw new Error('Which plays? Such as "3-2", or "3" for all of Level 3.')

const [server, browser] = await Promise.all([reachDevelopmentServer(), launchChromium({ args: ['--mute-audio'] })])
mkdirSync(values.out, { recursive: true })
const plays = wanted.flatMap(card => values.size.map(size => ({ card, size })))
const watchNext = async (): Promise<void> => {
  for (let next = plays.shift(); next; next = plays.shift()) await watch(next.card, next.size)
}
await Promise.all(Array.from({ length: atOnce }, watchNext))
await browser.close()
await server.close()
process.exit()

async function watch(card: Card, size: string): Promise<void> {
  const [width = 0, height = 0] = size.split('x').map(Number)
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: detail })
  page.on('pageerror', error => console.error(error.stack))
  const pictures: Picture[] = []
  await page.exposeFunction('look', async (label: string) => {
    pictures.push({ label, file: await page.screenshot({ type: 'jpeg', quality: 90 }) })
  })
  const notes = await play(page, card)
  await page.close()
  const path = `${values.out}/play-${named(card)}-${size}.png`
  await drawSheet(path, pictures, width / height)
  console.info([path, ...notes].join('\n  '))
}

async function play(page: Page, { id: courseID, courseNumber: courseFileID, level }: Card): Promise<string[]> {
  // The compiler names functions with this helper; the page has none.
  await page.addInitScript('globalThis.__name ??= named => named')
  children++
  const phone = `139${String(children).padStart(8, '0')}`
  await page.goto(`${server.address}?as=${phone}&state=far#/font_test`)
  await page.locator('[data-page="/font_test"]').waitFor()
  const lesson = { learnType: 'dialogue', courseID, courseFileID, courseLevel: level.band }
  const everyMs = values.every ? Number(values.every) : undefined
  return page.evaluate(
    async given => {
      const rehearse = await window.moq!.rehearse()
      return rehearse({ ...given, look: what => window.look(what) })
    },
    { lesson, answersWrong: values.wrong, isStoryAlone: values.story, everyMs },
  )
}

async function drawSheet(path: string, pictures: readonly Picture[], shape: number): Promise<void> {
  const columns = shape > 1.7 ? 4 : 5
  const width = Math.floor(sheetWidth / columns) - margin
  const height = Math.round(width / shape)
  const places = pictures.map((_, index) => ({
    left: (index % columns) * (width + margin),
    top: Math.floor(index / columns) * (height + labelHeight + margin),
  }))
  const drawn = await Promise.all(
    pictures.map(async ({ label, file }, index) => {
      const { left = 0, top = 0 } = places[index] ?? {}
      const said = label.replace(/[&<>]/g, ' ')
      const words = `<svg width="${width}" height="${labelHeight}"><text x="2" y="15" font-size="14" font-family="sans-serif">${said}</text></svg>`
      return [
        { input: Buffer.from(words), left, top },
        { input: await sharp(file).resize(width, height).toBuffer(), left, top: top + labelHeight },
      ]
    }),
  )
  const rows = Math.ceil(pictures.length / columns)
  const sheet = {
    width: sheetWidth,
    height: rows * (height + labelHeight + margin),
    channels: 3,
    background: 'white',
  } as const
  await sharp({ create: sheet }).composite(drawn.flat()).png({ palette: true }).toFile(path)
}
