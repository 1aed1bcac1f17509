/*
 * Bundles the test page in memory, opens it in Chromium and hands back functions to show a layout
 * and to close the browser. Requests of the page are answered by the route handler, so no server
 * runs and the host name needn't exist. The order matters: the route must stand before the page is
 * opened, and the script must have run before `show` can call into it.
 */
import { readFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import type { Page } from 'playwright-core'
import { build } from 'vite'
import { launchChromium } from '../../../tools/chromium'
import type { MeasuredBox, TestProps } from './page'

const root = resolve(import.meta.dirname, '../../..')

/** A real browser that shows any node tree and measures it, in design pixels. */
export async function openLayoutPage() {
  const bundled = await build({
    root,
    configFile: join(root, 'vite.config.ts'),
    logLevel: 'warn',
    build: {
      write: false,
      sourcemap: false,
      minify: false,
      rollupOptions: { input: join(import.meta.dirname, 'page.tsx') },
    },
  })
  // A build may give one result or a list of them; both become one flat list of output files.
  const outputs = [bundled].flat().flatMap(result => ('output' in result ? result.output : []))
  const script = outputs.flatMap(file => (file.type === 'chunk' && file.isEntry ? file.code : [])).join('\n')
  const css = outputs.flatMap(file => (file.type === 'asset' && file.fileName.endsWith('.css') ? `${file.source}` : []))
  const browser = await launchChromium()
  const page = await browser.newPage()
  await page.route('**/*', async route => {
    const path = new URL(route.request().url()).pathname
    if (path === '/')
      return route.fulfill({
        contentType: 'text/html',
        body: `<!doctype html><style>body{margin:0}${css.join('')}</style>`,
      })
    // Anything but the start page is looked up in the public folder; a file that can't be read
    // becomes a 404.
    const file = await readFile(join(root, 'public', path)).catch(() => undefined)
    return file ? route.fulfill({ body: file }) : route.fulfill({ status: 404 })
  })
  await page.goto('http://layouts.test/')
  await page.addScriptTag({ type: 'module', content: script })
  await page.waitForFunction(() => typeof window.showLayout === 'function')
  return {
    page,
    async show(
      json: unknown,
      width: number,
      height: number,
      props: TestProps = {},
    ): Promise<Record<string, MeasuredBox>> {
      // The window gets its size first, so the layout is drawn and measured at that size.
      await page.setViewportSize({ width, height })
      return page.evaluate(given => window.showLayout(given), { json, size: { width, height }, props })
    },
    close: () => browser.close(),
  }
}

export type LayoutPage = Awaited<ReturnType<typeof openLayoutPage>> & { page: Page }
