/*
 * Journeys about updates and stored data on a tablet, where the browser may die at any moment.
 * `onDevice` keeps one profile folder over several visits and kills the browser after each, so a
 * later visit finds just what reached the disk. A `ReleaseServer` plays the server: its fields are
 * changed between steps to publish a release or to make it unreachable. `releaseOf` and `partsOf`
 * then tell which release a page runs and whether its files belong together. The journey about the
 * first release needs no kill: it fills the storage by hand with `store` and opens the app on it.
 */
import assert from 'node:assert/strict'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { type Journey, node, onPage, openAs, tap, untilKept } from './journey'
import { KillableBrowser } from './KillableBrowser'
import { ReleaseServer } from './ReleaseServer'
import firstRelease from './release1.json' with { type: 'json' }
import { giveVoice, repeat } from './voice'

const releaseOf = (page: Page) => page.locator('html').getAttribute('data-release')

type Visit = (act: (browser: KillableBrowser) => Promise<void>) => Promise<void>

/** Uses one device, whose browser is killed at the end of each visit. */
async function onDevice(server: ReleaseServer, use: (visit: Visit) => Promise<void>): Promise<void> {
  // The profile outlives each browser, and with it the service worker and all storage.
  const profile = mkdtempSync(join(tmpdir(), 'moq-tablet-'))
  try {
    await use(async act => {
      const browser = await KillableBrowser.start(profile)
      // Also kills the browser when a step fails, and the error still reaches the journey.
      await act(browser).finally(() => browser.kill())
    })
  } finally {
    // The server ends here as well, so a journey starts it but doesn't stop it.
    server.stop()
    rmSync(profile, { recursive: true, force: true })
  }
}

export const journeys: Journey[] = [
  {
    name: 'tablet: an update in the middle of a lesson costs nothing, and without a server the child goes on',
    async run({ address, newPhone }) {
      const server = await new ReleaseServer(address).start()
      const studying = '[data-card][data-state^="STUDYING"] [data-node^="complevel"]'
      const openLesson = async (page: Page) => {
        await tap(page.locator(studying))
        await tap(node(page, 'step2').locator('[data-node="comptask1"]'))
      }
      await onDevice(server, async visit => {
        await visit(async browser => {
          const page = await browser.newPage()
          await giveVoice(page)
          await openAs(page, server.address, newPhone(), '/basiclevels_stage', 'far')
          await untilKept(page)
          await openLesson(page)
          await page.getByText('下一步').click()
          const line = "Joe's cake is the sweetest. It has ten bananas in it."
          await page.locator('.own-line', { hasText: line }).waitFor()
          await repeat(page, line)
          await tap(page.getByText('继续', { exact: true }))
          await page.locator('.answer').first().waitFor()

          // The lesson is still open in the first window when the new release appears.
          server.release = 2
          const other = await browser.newPage()
          await other.goto(server.address)
          await other.getByText('更新完成，请重启App使用最新版!').waitFor()
          await other.getByText('重启', { exact: true }).click()
          await other.getByText('App已在另一个窗口打开，请先关闭那个窗口').waitFor()
          // The restart was refused because of the other window, so both must stay on the old
          // release.
          assert.equal(await releaseOf(other), '1')
          await page.bringToFront()
          await page.locator('.answer').first().waitFor()
        })

        // From here on nothing can be loaded. The next visit must start as release 2 from what the
        // first visit has put on the device, now that no window holds on to release 1.
        server.isGone = true
        await visit(async browser => {
          const page = await browser.newPage()
          await giveVoice(page)
          await page.goto(server.address)
          await onPage(page, '/basiclevels_stage')
          assert.equal(await releaseOf(page), '2')
          await openLesson(page)
          // The lesson goes on where the child was.
          await tap(node(page, 'right_btn'))
          // The child may return to a line or to a question, so either will do.
          await page.locator('.own-line, .answer').first().waitFor()
        })
      })
    },
  },
  {
    name: 'tablet: what the first release has stored serves each later one',
    async run({ page, address }) {
      const heard: string[] = []
      // Notes each request with its key and then breaks it off, so the app has to work from the
      // stored data alone.
      await page.route(/\/v1\//, (route, request) => {
        heard.push(`${new URL(request.url()).pathname} ${request.headers()['idempotency-key']}`)
        return route.abort()
      })
      // A page of the same origin that isn't the app: the storage can be filled before the app
      // first looks at it.
      await page.goto(`${address}too-old.html`)
      await page.evaluate(store, firstRelease)
      await page.goto(address)
      await onPage(page, '/beatswords_stage')
      await page.getByText('16/31').waitFor()
      // Looks again after each request. If the stored result is never sent, waiting for the next
      // request runs into the time limit.
      while (!heard.includes('/v1/userCourse/settleGame first-release')) await page.waitForEvent('request')
    },
  },
  {
    name: 'killed at fifty moments of an update, the app starts as one whole release',
    alone: true,
    async run() {
      const server = await new ReleaseServer().start()
      // Each host name is an origin of its own, with its own storage and service worker, so five
      // devices fit into one browser. Ten kills of five devices make the fifty moments. `release`
      // holds the newest one seen on the device.
      const devices = Array.from({ length: 5 }, (_, device) => ({
        address: server.address.replace('localhost', `device${device}.localhost`),
        release: 0,
      }))
      const look = async (browser: KillableBrowser, device: (typeof devices)[number]) => {
        const page = await browser.newPage()
        await page.goto(device.address)
        const release = Number(await releaseOf(page))
        assert.ok(release >= device.release, `${device.address} went back to ${release}`)
        // A mixture would give more entries, such as lasting, 3 and 2.
        assert.deepEqual(await partsOf(page), ['lasting', `${release}`])
        device.release = release
        return page
      }
      await onDevice(server, async visit => {
        // Each device needs one complete release before the kills begin, as the first round
        // already opens the pages without a server.
        await visit(async browser => {
          await Promise.all(devices.map(async device => update(await look(browser, device))))
        })
        for (let kill = 0; kill < 10; kill++) {
          await visit(async browser => {
            // The server is gone in rounds 0, 3, 6 and 9 while the pages open, and back before
            // they update.
            server.isGone = kill % 3 === 0
            const pages = await Promise.all(devices.map(device => look(browser, device)))
            server.isGone = false
            server.isHalf = kill === 5
            // A new release comes in the odd rounds, so round 5 has both a new release and
            // `isHalf`.
            if (kill % 2) server.release++
            const updates = pages.map(update)
            // The visit ends after less than a second, or earlier when one device is done, and the
            // kill hits the others in the middle of their update. `update` swallows the error that
            // the kill causes.
            await Promise.race([...updates, new Promise(resolve => setTimeout(resolve, Math.random() * 1000))])
          })
        }
        // Now the updates may finish undisturbed. Only the visit after this one has to show the
        // newest release, as it starts with a new browser.
        await visit(async browser => {
          await Promise.all(devices.map(async device => update(await look(browser, device))))
        })
        await visit(async browser => {
          for (const device of devices) await look(browser, device)
        })
      })
      assert.deepEqual(
        devices.map(({ release }) => release),
        devices.map(() => server.release),
      )
    },
  },
]

/** Runs in the page: stores data as the app of the first release did. */
async function store({ settings, secrets, files }: typeof firstRelease): Promise<void> {
  // Playwright sends this function to the page as text, so it can use its argument and the
  // browser's own objects, but nothing else from here.
  for (const [name, value] of Object.entries(settings)) localStorage.setItem(name, value)
  for (const [path, content] of Object.entries(files)) {
    // The path /a/b.txt gives an empty part, a and b.txt. The empty one is dropped, the last one
    // is the file, and the rest are folders.
    const folders = path.split('/').slice(1)
    const name = folders.pop()!
    let folder = await navigator.storage.getDirectory()
    for (const inner of folders) folder = await folder.getDirectoryHandle(inner, { create: true })
    const file = await (await folder.getFileHandle(name, { create: true })).createWritable()
    await file.write(content)
    // The content gets into the file only when the stream is closed.
    await file.close()
  }
  // The key can't be exported, but IndexedDB can store the key object itself.
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  const sealed: [string, object][] = [['key', key]]
  for (const [name, text] of Object.entries(secrets)) {
    // Each text gets its own start value, which is stored beside it because decrypting needs it.
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text))
    sealed.push([name, { iv, bytes }])
  }
  const opening = indexedDB.open('secrets', 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('secrets')
  await new Promise(done => (opening.onsuccess = done))
  // Opened only after all encrypting is done: a transaction ends by itself when it is left waiting
  // for other work.
  const writing = opening.result.transaction('secrets', 'readwrite')
  for (const [name, value] of sealed) writing.objectStore('secrets').put(value, name)
  await new Promise(done => (writing.oncomplete = done))
}

/**
 * Gives the different contents of the thirty parts. Digits sort before letters, so after
 * reversing, lasting comes first and the release numbers follow.
 */
const partsOf = (page: Page) =>
  page.evaluate(async () => {
    const parts = Array.from({ length: 30 }, async (_, part) => (await fetch(`/part${part}.js`)).text())
    return [...new Set(await Promise.all(parts))].sort().reverse()
  })

/** Resolves when the newest release is complete on the device. */
const update = (page: Page) =>
  page
    .evaluate(async () => {
      // The browser must ask the server for the worker's script and not its own cache, or it could
      // miss a new release.
      const registration = await navigator.serviceWorker.register('/serviceWorker.js', { updateViaCache: 'none' })
      await registration.update()
      // Empty when the server has nothing new or the worker is already past installing. Then there
      // is nothing to wait for.
      const coming = registration.installing
      if (coming) await new Promise(done => coming.addEventListener('statechange', done))
      const { active } = await navigator.serviceWorker.ready
      const { port1, port2 } = new MessageChannel()
      // The worker gets one end of the channel and answers through it when it is done.
      active?.postMessage({ call: 'bringMore', paths: [], extent: 'whole' }, [port2])
      await new Promise(done => (port1.onmessage = done))
    })
    .catch(() => {})
