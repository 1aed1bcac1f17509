import assert from 'node:assert/strict'
import { fileURLToPath } from 'node:url'
import type { Locator, Page } from 'playwright-core'

/** The film that every camera shows in the journeys: ten words on paper, in two frames. */
export const paperBeforeCamera = fileURLToPath(new URL('paper.mjpeg', import.meta.url))

interface JourneyTools {
  /** A page on a cheap tablet. */
  page: Page
  /** A page on another tablet, which has none of the first one's data. */
  otherTablet(): Promise<Page>
  /** The address of the app and its backend. */
  address: string
  /** The phone number of a child that no other journey uses. */
  newPhone(): string
}

/**
 * The timeout of a single step. Only a step that hangs takes so long, even where ten other jobs keep the machine so
 * busy that it draws one frame a second.
 */
export const longestStepMs = 300_000

/** What a child or parent does from start to end, in a real browser against the stand-in backend. */
export interface Journey {
  name: string
  run(tools: JourneyTools): Promise<void>
  /** True for journeys that measure, or need the machine for themselves. */
  alone?: boolean
  /** True where campaigns and greetings may come over the home pages. */
  hasVisitors?: boolean
}

/** Waits until a page is on top and its change is over. */
export async function onPage(page: Page, location: string): Promise<void> {
  await page.locator(`[data-page="${location}"]:not([inert])`).waitFor()
}

/** A part of a screen by its name in the layout, on the page that is on top. */
export function node(page: Page, name: string) {
  return page.locator(`[data-page]:not([inert]) [data-node="${name}"]`).first()
}

/** Taps as a finger does, also on something that never keeps still. */
export async function tap(target: Locator): Promise<void> {
  await untilItTakesTaps(target)
  await target.click({ force: true })
}

async function untilItTakesTaps(target: Locator): Promise<void> {
  await target.waitFor()
  // A popup that still opens moves, and one that closes still takes the tap. So do clouds until they open.
  const between = '.popup:not([data-state="open"]), .second-tap, .clouds:not([data-phase="out"])'
  await target.page().locator(between).first().waitFor({ state: 'hidden' })
  await target.page().evaluate(async () => {
    const pages = [...document.querySelectorAll('.page')].flatMap(page => page.getAnimations())
    // Cards that turn over wait off the screen for their turn. Others breathe for as long as they are there.
    const cards = [...document.querySelectorAll('[data-card]')].flatMap(card => card.getAnimations())
    const turning = cards.filter(one => !('animationName' in one))
    // Something that has just appeared takes no taps yet.
    const covers = document
      .getAnimations()
      .filter(one => 'animationName' in one && /let-taps/.test(`${one.animationName}`))
    const moving = [...pages, ...turning, ...covers]
    await Promise.allSettled(moving.map(({ finished }) => finished))
  })
  await comeToRest(target)
  // A page in a frame takes no tap before it has been drawn there.
  await target.evaluate(() => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn))))
}

/** Taps while a thumb lies on the glass, as it does where a child holds the tablet. */
export async function tapBesideThumb(target: Locator): Promise<void> {
  await untilItTakesTaps(target)
  const box = await target.boundingBox()
  assert.ok(box)
  const hand = await target.page().context().newCDPSession(target.page())
  const thumb = { id: 1, x: 4, y: 600 }
  const finger = { id: 2, x: box.x + box.width / 2, y: box.y + box.height / 2 }
  await hand.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [thumb] })
  await hand.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [thumb, finger] })
  await hand.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [finger] })
  await hand.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await hand.detach()
}

/** Waits until the target keeps still, for two seconds at most: what breathes or hops never does. */
async function comeToRest(target: Locator): Promise<void> {
  const nearby = 6
  let last = { x: Number.NaN, y: 0, width: 0 }
  for (let look = 0; look < 40; look++) {
    const box = await target.boundingBox()
    if (!box) return
    const moved = Math.max(Math.abs(box.x - last.x), Math.abs(box.y - last.y), Math.abs(box.width - last.width))
    if (moved < nearby) return
    last = box
    await target.page().waitForTimeout(50)
  }
}

/** Waits until the same page can be opened again. For a moment it can't, so that a child who taps twice opens it once. */
export const untilItOpensAgain = (page: Page) => page.waitForFunction(() => window.moq?.opensAgain())

/** Opens a page by address as a signed-in child of the stand-in backend: a new one, or one with the given progress. */
export async function openAs(
  page: Page,
  address: string,
  phone: string,
  location: string,
  state: 'new' | 'mid' | 'far' = 'new',
): Promise<void> {
  await page.goto(`${address}?as=${phone}&state=${state}#${location}`)
  await onPage(page, location.split('?')[0] ?? location)
}

/** Goes through the first start of the app: a guardian agrees, and a child without a name sees the islands. */
export async function enterAsGuest(page: Page, address: string): Promise<void> {
  await page.goto(address)
  await node(page, 'bt_监护人同意').click()
  await node(page, 'agree').click()
  await node(page, 'guest').click()
  await onPage(page, '/choose_page')
}

/** Listens to what Moq says about each island; after that they can be tapped. */
export async function hearAboutIslands(page: Page): Promise<void> {
  for (const island of ['剑桥口语岛，', '小学实战岛，', '单词学习岛，']) {
    // On a busy machine the last island's button is still there.
    await page.locator('.tutorial', { hasText: island }).waitFor()
    await untilItOpensAgain(page)
    await tap(page.getByText('下一步'))
  }
}

/** Asks the stand-in backend for something that only tests may do. */
export async function backstage(address: string, request: string, body: unknown): Promise<{ result?: unknown }> {
  const reply = await fetch(`${address}dev/${request}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  })
  assert.equal(reply.status, 200)
  return reply.json()
}

export const codeFor = async (address: string, phone: string) =>
  `${(await backstage(address, 'code', { phone })).result}`

/** The names of the secrets on the device, not their contents. */
export const secretsKept = (page: Page) =>
  page.evaluate(async () => {
    const opening = indexedDB.open('secrets')
    await new Promise(done => (opening.onsuccess = done))
    const keys = opening.result.transaction('secrets').objectStore('secrets').getAllKeys()
    await new Promise(done => (keys.onsuccess = done))
    return keys.result.map(String)
  })

/** Waits until everything that the page has used is on the device, so that it would start without a network. */
export async function untilKept(page: Page): Promise<void> {
  const isKept = () =>
    page.evaluate(async () => {
      const kept = new Set((await (await caches.open('own files')).keys()).map(({ url }) => new URL(url).pathname))
      const used = performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname)
      return kept.size > 500 && used.every(path => kept.has(path) || !/^\/(bundle|assets)\//.test(path))
    })
  const end = performance.now() + longestStepMs
  while (!(await isKept())) {
    assert.ok(performance.now() < end, 'the app is not kept')
    await page.waitForTimeout(200)
  }
}
