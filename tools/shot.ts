import { spawn } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { createServer } from 'node:net'
import { parseArgs } from 'node:util'
import { launchChromium } from './chromium'

/**
 * A picture of any screen:
 *   npm run shot -- /rank_stage                          as a signed-in child
 *   npm run shot -- /word_list '{"userWordPackId":"1"}'  with its argument
 *   npm run shot -- /home_stage --size 2048x1536 --wait 500 --out home.png
 *   npm run shot -- /phone_login --guest                 nobody signed in
 * With PORT, the server that runs there is used; otherwise one is started for this picture.
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '2208x1242' },
    as: { type: 'string', default: '13800000001' },
    guest: { type: 'boolean', default: false },
    tap: { type: 'string', multiple: true, default: [] },
    wait: { type: 'string', default: '1200' },
    out: { type: 'string' },
  },
})
const [location = '/basiclevels_stage', argument] = positionals
const [width = 2208, height = 1242] = values.size.split('x').map(Number)
const out = values.out ?? `shots/${location.replaceAll(/\W+/g, '-').replace(/^-/, '')}-${values.size}.png`

const port = process.env.PORT ?? (await freePort())
const server = process.env.PORT ? undefined : await startServer(port)
const browser = await launchChromium()
try {
  // A tablet's density: design pixels and device pixels agree, as on the reference pictures.
  const page = await browser.newPage({
    viewport: { width: width / 2, height: height / 2 },
    deviceScaleFactor: 2,
    hasTouch: true,
  })
  page.on('console', message => message.type() === 'error' && console.error(`  ${message.text()}`))
  page.on('pageerror', error => console.error(`  ${error.stack ?? error}`))
  const who = values.guest ? '' : `?as=${values.as}`
  const what = argument ? `?${encodeURIComponent(argument)}` : ''
  await page.goto(`http://localhost:${port}/${who}#${location}${what}`)
  await page.locator(`[data-page="${location.split('?')[0]}"]`).waitFor({ timeout: 20_000 })
  await page.evaluate(() => document.fonts.ready)
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(Number(values.wait))
  for (const node of values.tap) {
    await page.locator(`[data-node="${node}"]`).first().click()
    await page.waitForTimeout(Number(values.wait))
  }
  mkdirSync('shots', { recursive: true })
  await page.screenshot({ path: out })
  console.info(out)
} finally {
  await browser.close()
  server?.kill()
}

function freePort(): Promise<string> {
  return new Promise(resolve => {
    const probe = createServer().listen(0, () => {
      const { port: free } = probe.address() as { port: number }
      probe.close(() => resolve(`${free}`))
    })
  })
}

function startServer(port: string): Promise<{ kill(): void }> {
  const child = spawn(process.execPath, ['--import', 'tsx', 'tools/start.ts', '--dev'], {
    env: { ...process.env, PORT: port },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  return new Promise((resolve, reject) => {
    child.stdout.on('data', text => `${text}`.includes('The app is at') && resolve(child))
    child.on('exit', code => reject(new Error(`the server ended with ${code}`)))
  })
}
