import { fingerprint } from './fileCache'
import type { OwnFilesCalls } from './ownFiles'

/**
 * The service worker. It keeps the app's own files on the device, so that the app starts without a network. A newer
 * release is fetched beside the one that runs, and takes over once no window uses that any more.
 */

interface OwnFile {
  path: string
  /** The first half of its content's SHA-256. */
  hash: string
  /** Without it the app couldn't start, or would be put together from two releases. */
  needed: boolean
}

/** The build puts it in, with the files in the order in which a device fetches them. */
declare const __RELEASE__: { number: number; files: OwnFile[] }
const { number, files } = __RELEASE__
const byPath = new Map(files.map(file => [file.path, file]))

interface Task extends Event {
  waitUntil(work: Promise<unknown>): void
}
interface Fetch extends Task {
  request: Request
  respondWith(answer: Promise<Response>): void
}
interface Call extends Task {
  data: { call: keyof OwnFilesCalls; paths: string[] }
  ports: MessagePort[]
}
/** What the browser offers in service workers only. */
interface ServiceWorkerScope {
  registration: ServiceWorkerRegistration
  clients: { claim(): Promise<void>; matchAll(options: { includeUncontrolled: boolean }): Promise<unknown[]> }
  skipWaiting(): Promise<void>
  addEventListener(type: 'install' | 'activate', listener: (event: Task) => void): void
  addEventListener(type: 'fetch', listener: (event: Fetch) => void): void
  addEventListener(type: 'message', listener: (event: Call) => void): void
}
const scope = self as unknown as ServiceWorkerScope

scope.addEventListener('install', event => event.waitUntil(install()))
scope.addEventListener('activate', event => event.waitUntil(scope.clients.claim()))
scope.addEventListener('message', event => {
  const { data, ports } = event
  const answering = calls[data.call](data.paths).then(
    value => ports[0]?.postMessage({ value }),
    error => ports[0]?.postMessage({ failure: `${error}` }),
  )
  event.waitUntil(answering)
})
scope.addEventListener('fetch', event => {
  const { method, mode, url } = event.request
  const { origin, pathname } = new URL(url)
  const file = byPath.get(mode === 'navigate' && pathname === '/' ? '/index.html' : pathname)
  if (file && method === 'GET' && origin === location.origin) event.respondWith(answer(file, event))
})

const calls: OwnFilesCalls = {
  release: async () => number,

  async bringMore(usedPaths) {
    const used = new Set(usedPaths)
    await forgetOldFiles()
    const missing = await missingOf(files)
    const next = [...missing.filter(({ path }) => used.has(path)), ...missing.filter(({ path }) => !used.has(path))]
    await bringAll(next.slice(0, atOnce))
    return next.length > atOnce
  },

  async takeOver() {
    const windows = await scope.clients.matchAll({ includeUncontrolled: true })
    if (windows.length > 1) return false
    await scope.skipWaiting()
    return true
  },
}
/** About as much as a slow line brings in half a minute. */
const atOnce = 40
const sideBySide = 4

/** What worked without a network has to work after an update too. */
async function install(): Promise<void> {
  const kept = new Set((await keptAddresses()).map(address => new URL(address).pathname))
  await bringAll(await missingOf(files.filter(({ path, needed }) => needed || kept.has(path))))
}

async function answer(file: OwnFile, event: Fetch): Promise<Response> {
  const kept = await (await storage()).match(addressOf(file)).catch(() => undefined)
  if (kept) return kept
  const reply = await fetch(event.request)
  // What the child has seen comes before all that it may see.
  event.waitUntil(bring(file).catch(() => {}))
  return reply
}

let opened: Promise<Cache> | undefined
function storage(): Promise<Cache> {
  opened ??= caches.open('own files')
  return opened
}

/**
 * One that hasn't changed is the same file in the next release. The name of a program changes with it: that stays as the page
 * asks for it, since a browser keeps what it has compiled only under that.
 */
const addressOf = ({ path, hash }: OwnFile) =>
  `${location.origin}${path}${path.startsWith('/bundle/') ? '' : `?${hash}`}`

const keptAddresses = async () => (await (await storage()).keys()).map(({ url }) => url)

async function missingOf(wanted: OwnFile[]): Promise<OwnFile[]> {
  const kept = new Set(await keptAddresses())
  return wanted.filter(file => !kept.has(addressOf(file)))
}

/** Not while a newer release is on its way: it counts on what is there. */
async function forgetOldFiles(): Promise<void> {
  const known = new Set(files.map(addressOf))
  const old = (await keptAddresses()).filter(address => !known.has(address))
  const { installing, waiting } = scope.registration
  if (!installing && !waiting) for (const address of old) await (await storage()).delete(address)
}

async function bringAll(wanted: OwnFile[]): Promise<void> {
  const left = [...wanted]
  const lane = async () => {
    for (let next = left.shift(); next; next = left.shift()) await bring(next)
  }
  try {
    await Promise.all(Array.from({ length: sideBySide }, lane))
  } finally {
    left.length = 0
  }
}

async function bring(file: OwnFile): Promise<void> {
  // What the page has loaded lies in the browser's own cache; but half of a file that broke off may lie there too.
  for (const cache of ['default', 'reload', 'reload'] as const) {
    const reply = await fetch(file.path, { cache, priority: 'low' }).catch(() => undefined)
    const content = await reply?.arrayBuffer().catch(() => undefined)
    if (!reply || !content || !(await fingerprint(new Uint8Array(content))).startsWith(file.hash)) continue
    const headers = { 'Content-Type': reply.headers.get('Content-Type') ?? '' }
    await (await storage()).put(addressOf(file), new Response(content, { headers }))
    return
  }
  throw new Error(`${file.path} can't be had as this release has it`)
}
