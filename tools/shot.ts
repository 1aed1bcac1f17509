import { mkdirSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { locationInAddress } from '../src/core/routes/history'
import { launchChromium } from './chromium'
import { reachDevelopmentServer } from './developmentServer'
import { scroll, settle, tap } from './screenActions'

/**
 * Pictures of any screens on the four displays that matter. `npm run dev` makes it quicker where it runs.
 *   npm run shot -- /rank_stage                                     as a child in the middle of its way
 *   npm run shot -- /Setting_stage 1 /mine_page '"library"'         several, each with its argument
 *   npm run shot -- /home_stage --state far                         "new", "mid" or "far"
 *   npm run shot -- /home_stage --as 13800000001                    your own child, where it stands
 *   npm run shot -- /phone_login --guest                            nobody signed in
 *   npm run shot -- /rank_stage --tap 上周 --scroll 900 --tap row3  in this order; a tap takes a text or a node's name
 *   npm run shot -- /home_stage --size 2048x1536 --wait 3000        one display, after three more seconds
 */
const { values, tokens } = parseArgs({
  allowPositionals: true,
  tokens: true,
  options: {
    size: { type: 'string', multiple: true, default: ['2208x1242', '2048x1536', '1920x1200', '2400x1080'] },
    state: { type: 'string' },
    as: { type: 'string' },
    guest: { type: 'boolean' },
    tap: { type: 'string', multiple: true },
    scroll: { type: 'string', multiple: true },
    wait: { type: 'string', default: '600' },
    out: { type: 'string', default: 'shots' },
  },
})

const screens: { location: string; argument?: string }[] = []
const steps: { kind: 'tap' | 'scroll'; what: string }[] = []
for (const token of tokens) {
  if (token.kind === 'positional') {
    const last = screens.at(-1)
    if (token.value.startsWith('/') || !last) screens.push({ location: token.value })
    else last.argument = token.value
  } else if (token.kind === 'option' && (token.name === 'tap' || token.name === 'scroll')) {
    steps.push({ kind: token.name, what: token.value ?? '' })
  }
}
const sizes = values.size.map(size => {
  const [width = 0, height = 0] = size.split('x').map(Number)
  // These are a tablet's two pixels for each point, so that design pixels and device pixels agree, as on the reference
  // pictures.
  return { size, viewport: { width: width / 2, height: height / 2 } }
})

const [server, browser] = await Promise.all([reachDevelopmentServer(), launchChromium()])
const page = await browser.newPage({ viewport: sizes[0]?.viewport, deviceScaleFactor: 2, hasTouch: true })
// The compiler names functions with this helper; the page has none.
await page.addInitScript('globalThis.__name ??= named => named')
page.on('console', message => {
  if (message.type() === 'error') fail(message.text())
})
page.on('pageerror', error => fail(error.stack))
mkdirSync(values.out, { recursive: true })
for (const [index, { location, argument }] of screens.entries()) {
  // A change of the address does nothing where the app already is at this location, whatever the argument.
  const begun = index > 0 && location !== screens[index - 1]?.location
  await open(location, argument, begun).catch(fail)
  for (const { size, viewport } of sizes) {
    await page.setViewportSize(viewport)
    await settle(page, 100)
    const name = `${location}-${argument ?? ''}`.replaceAll(/[^\p{L}\p{N}_]+/gu, '-').replaceAll(/^-|-$/g, '')
    const path = `${values.out}/${name.slice(0, 80)}-${size}.png`
    await page.screenshot({ path })
    console.info(path)
  }
}
await browser.close()
await server.close()
process.exit()

function fail(problem: unknown): void {
  process.exitCode = 1
  console.error(`${problem}`)
}

/** Opens a screen. The app stays open between pictures, unless taps have changed it, or something lies over every page. */
async function open(location: string, argument: string | undefined, begun: boolean): Promise<void> {
  const query = argument ? `?${encodeURIComponent(argument)}` : ''
  const hash = `#${location}${query}`
  if (begun && !steps.length && !(await page.locator('.popup').count())) {
    await page.evaluate(asked => {
      if (asked) window.moq?.go(asked.location, asked.args)
    }, locationInAddress(hash))
  } else {
    const state = values.state ?? (values.as ? '' : 'mid')
    const who = new URLSearchParams()
    if (!values.guest) who.set('as', values.as ?? '13900000000')
    if (!values.guest && state) who.set('state', state)
    // An address that only differs behind the "#" wouldn't load the app anew.
    await page.goto('about:blank')
    await page.goto(`${server.address}?${who}${hash}`)
  }
  await page.locator(`[data-page="${location}"]`).waitFor({ timeout: 15_000 })
  await settle(page, Number(values.wait))
  for (const { kind, what } of steps) {
    await (kind === 'tap' ? tap(page, what) : scroll(page, Number(what)))
    await settle(page, Number(values.wait))
  }
}
