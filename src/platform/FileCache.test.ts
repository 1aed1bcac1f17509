/*
 * Runs `FileCache` against stubbed cache storage, to check what ends up in it when files are
 * dropped or room runs out. Since `put` returns before anything is written, the tests wait with
 * `vi.waitFor` until the storage has the expected content.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { FileCache } from './FileCache'

afterEach(() => vi.unstubAllGlobals())

test('a damaged file that was thrown away is not written back by the copy that was waiting', async () => {
  const written: string[] = []
  const storage = {
    match: async () => undefined,
    put: async (key: string) => void written.push(decodeURIComponent(key)),
    delete: async () => true,
    keys: async () => [],
  }
  // Idle callbacks are collected and not run, so that both writes stop just before they look
  // whether their file is still the current one.
  const idle: (() => void)[] = []
  vi.stubGlobal('caches', { open: async () => storage })
  vi.stubGlobal('requestIdleCallback', (done: () => void) => idle.push(done))
  const cache = new FileCache('courses', { staleAfterDays: 1, mostFiles: 9 })
  for (const name of ['damaged', 'whole']) cache.put(name, name, new Uint8Array(1))
  cache.forget('damaged')
  await vi.waitFor(() => expect(idle).toHaveLength(2))
  for (const done of idle) done()
  await vi.waitFor(() => expect(written).toEqual([expect.stringMatching(/whole$/)]))
})

test('on a full device, what came first and lies unused gives way to what comes now', async () => {
  const addressOf = (name: string) => `https://files.invalid/${name}`
  const kept = new Map(['a', 'b', 'c', 'd', 'e', 'f'].map(name => [addressOf(name), new Response(name)]))
  const storage = {
    match: async (key: string) => kept.get(key),
    put: async (key: string, content: Response) => {
      // Six files are too many, so the first `put` fails. A quarter of six, rounded up, makes two
      // to remove: `b` and `c`, as `find` has marked `a` as used.
      if (kept.size > 5) throw Object.assign(new Error(), { name: 'QuotaExceededError' })
      kept.set(key, content)
    },
    delete: async ({ url }: { url: string }) => kept.delete(url),
    keys: async () => [...kept.keys()].map(url => ({ url })),
  }
  vi.stubGlobal('caches', { open: async () => storage })
  vi.stubGlobal('requestIdleCallback', setImmediate)
  const cache = new FileCache('courses', { staleAfterDays: 1, mostFiles: 9 })
  await cache.find('a')
  cache.put('new', 'new', new Uint8Array(1))
  await vi.waitFor(() => expect([...kept.keys()]).toEqual(['a', 'd', 'e', 'f', 'new'].map(addressOf)))
})
