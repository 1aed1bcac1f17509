import { fingerprint } from './FileCache'
import type { Extent, OwnFilesCalls } from './ownFiles'

/**
 * The service worker. It keeps the app's own files on the device, so that the app starts without a network. A newer
 * release is fetched beside the one that runs, and takes over once no window uses that any more.
 */

interface OwnFile {
  path: string
  /** The first half of the content's SHA-256. */
  hash: string
  /** True for a file without which the app couldn't start, or would be put together from two releases. */
  needed: boolean
  /** True for a file that is downloaded only when it is needed, or over a network that costs nothing. */
  late: boolean
}

/** Filled in by the build, with the files in the order in which a device fetches them. */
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
  data: { call: keyof OwnFilesCalls; paths: string[]; extent?: Extent }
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
  const answering = calls[data.call](data.paths, data.extent).then(
    value => ports[0]?.postMessage({ value }),
    error => ports[0]?.postMessage({ failure: `${error}` }),
  )
  event.waitUntil(answering)
})
scope.addEventListener('fetch', event => {
  const { method, mode, url } = event.request
  const { origin, pathname } = new URL(url)
  const file = byPath.get(mode === 'navigate' && pathname === '/' ? '/index.html' : pathname)
  if (!file || method !== 'GET' || origin !== location.origin) return
  const answering = answer(file, event)
  event.respondWith(answering)
  const ended = Promise.allSettled([answering])
  awaited.add(ended)
  void ended.then(() => awaited.delete(ended))
})
/** The downloads that a page waits for: meanwhile nothing is downloaded in advance. */
const awaited = new Set<Promise<unknown>>()

const calls: OwnFilesCalls = {
  release: async () => number,

  async bringMore(usedPaths, extent = 'shared') {
    const used = new Set(usedPaths)
    const isUsed = (file: OwnFile) => used.has(file.path)
    await forgetOldFiles()
    const missing = await missingOf(files.filter(file => isUsed(file) || comesUnused(file, extent)))
    const usedFirst = [...missing.filter(isUsed), ...missing.filter(file => !isUsed(file))]
    return bringAll(usedFirst, performance.now() + roundMs)
  },

  async takeOver() {
    const windows = await scope.clients.matchAll({ includeUncontrolled: true })
    if (windows.length > 1) return false
    await scope.skipWaiting()
    return true
  },
}
/**
 * How long one round of downloads lasts, in milliseconds. Then the page checks whether the child is still on a home
 * page, where nothing else needs the network.
 */
const roundMs = 4000
const sideBySide = 6

/** True for a file that is downloaded in advance though the page hasn't used it. */
function comesUnused({ late }: OwnFile, extent: Extent): boolean {
  if (extent === 'shared') return !late
  return extent === 'whole'
}

/**
 * Installs a release: downloads what worked without a network in the last one, so that it still does after the update.
 * The first release is installed with the first page alone; the app then tells which files it has used, and they are
 * kept some seconds later.
 */
async function install(): Promise<void> {
  const kept = new Set((await keptAddresses()).map(address => new URL(address).pathname))
  const isFirst = !scope.registration.active
  const isWanted = ({ path, needed }: OwnFile) => (isFirst ? path === '/index.html' : needed || kept.has(path))
  await bringAll(await missingOf(files.filter(isWanted)))
}

async function answer(file: OwnFile, event: Fetch): Promise<Response> {
  const known = await storage()
    .then(own => own.match(addressOf(file)))
    .catch(() => undefined)
  if (known) return known
  // Until all needed files are kept, a newer release may replace them on the server.
  const reply = await (file.needed ? fetchWhole(file) : fetch(event.request))
  // A file that the child has used is kept before those that it may use later.
  const kept = keepAnswer(file, reply.clone())
  event.waitUntil(kept.catch(() => {}))
  return reply
}

async function keepAnswer(file: OwnFile, reply: Response): Promise<void> {
  // These have been checked already.
  if (file.needed) return keep(file, reply)
  const whole = await wholeIn(reply, file)
  if (whole) return keep(file, whole)
  // The answer may hold only a part of a film.
  return bring(file)
}

let opened: Promise<Cache> | undefined
function storage(): Promise<Cache> {
  opened ??= caches.open('own files')
  return opened
}

/**
 * The address under which a file is kept. One that hasn't changed has the same address in the next release. Scripts
 * keep the address by which the page asks for them, since a browser keeps its compiled code only under that.
 */
function addressOf({ path, hash }: OwnFile): string {
  const address = location.origin + path
  return path.startsWith('/bundle/') ? address : `${address}?${hash}`
}

const keptAddresses = async () => (await (await storage()).keys()).map(({ url }) => url)

async function missingOf(wanted: OwnFile[]): Promise<OwnFile[]> {
  const kept = new Set(await keptAddresses())
  return wanted.filter(file => !kept.has(addressOf(file)))
}

/** Removes files of older releases; not while a newer release is being installed, which uses them. */
async function forgetOldFiles(): Promise<void> {
  const known = new Set(files.map(addressOf))
  const old = (await keptAddresses()).filter(address => !known.has(address))
  const { installing, waiting } = scope.registration
  if (installing || waiting) return
  const own = await storage()
  for (const address of old) await own.delete(address)
}

/** Downloads these files. True where some are left when the time is over. */
async function bringAll(wanted: OwnFile[], end = Number.POSITIVE_INFINITY): Promise<boolean> {
  const left = [...wanted]
  const lane = async () => {
    while (performance.now() < end) {
      while (awaited.size) await Promise.race(awaited)
      const next = left.shift()
      if (!next) return
      await bring(next)
    }
  }
  try {
    await Promise.all(Array.from({ length: sideBySide }, lane))
  } catch (error) {
    // The other lanes end as well.
    left.length = 0
    throw error
  }
  return left.length > 0
}

const bring = async (file: OwnFile): Promise<void> => keep(file, await fetchWhole(file))

async function keep(file: OwnFile, whole: Response): Promise<void> {
  await (await storage()).put(addressOf(file), whole)
}

/**
 * The pauses before each try, in milliseconds. There are several tries since a page never asks again for a script that
 * has failed.
 */
const pausesMs = [0, 200, 1000]

async function fetchWhole(file: OwnFile): Promise<Response> {
  // The files that the page has loaded are in the browser's own cache; but that may also hold a part of a broken
  // download.
  let cache: RequestCache = 'default'
  for (const pause of pausesMs) {
    if (pause && navigator.onLine) await new Promise(resolve => setTimeout(resolve, pause))
    const reply = await fetch(file.path, { cache, priority: 'low' }).catch(() => undefined)
    cache = 'reload'
    const whole = await wholeIn(reply, file)
    if (whole) return whole
  }
  throw new Error(`${file.path} can't be had as this release has it`)
}

/** The file in an answer; nothing where that isn't the file as this release has it. */
async function wholeIn(reply: Response | undefined, { hash }: OwnFile): Promise<Response | undefined> {
  const content = await reply?.arrayBuffer().catch(() => undefined)
  if (!reply || !content || !(await fingerprint(new Uint8Array(content))).startsWith(hash)) return undefined
  return new Response(content, { headers: { 'Content-Type': reply.headers.get('Content-Type') ?? '' } })
}
