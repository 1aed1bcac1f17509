import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import qrcode from 'qrcode-generator'
import sharp from 'sharp'
import { launchChromium } from '../chromium'
import { type Measured, type Measures, slowdown } from './measures'
import { server, tablet } from './tablet'

export const scanner: Measures = {
  'scanner: a code that is held still is read, processor slowed four times': codeIsRead,
}

/** The time from the opening of the scanner until the code is read. */
async function codeIsRead(): Promise<Measured> {
  const code = qrcode(0, 'M')
  code.addData(server.address)
  code.make()
  const drawing = code.createSvgTag({ cellSize: 12, margin: 60 })
  const seen = await sharp(Buffer.from(drawing)).flatten({ background: 'white' }).jpeg().toBuffer()
  const folder = mkdtempSync(join(tmpdir(), 'moq-bench-'))
  const film = join(folder, 'seen.mjpeg')
  writeFileSync(film, Buffer.concat([seen, seen]))
  const withCamera = await launchChromium({ args: [`--use-file-for-fake-video-capture=${film}`] })
  const { page, devtools } = await tablet(withCamera)
  await page.goto(`${server.address}?as=13800000001#/basiclevels_stage`)
  await page.locator('[data-card]').first().waitFor()
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const times: number[] = []
  for (let time = 0; time < 4; time++) {
    await page.waitForTimeout(2000)
    await page.evaluate(() => window.moq?.go('/qr_view_example'))
    const scanner = page.locator('[data-page="/qr_view_example"]')
    await scanner.waitFor()
    const opened = performance.now()
    await scanner.waitFor({ state: 'detached' })
    times.push(performance.now() - opened)
  }
  await withCamera.close()
  rmSync(folder, { recursive: true })
  return { figure: Math.min(...times), limit: 1000, unit: 'ms' }
}
