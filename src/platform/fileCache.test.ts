/*
 * Drives the cache with a fake store and a hand-run idle queue, so that a file can be forgotten
 * between being put and being written.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { FileCache } from './fileCache'

afterEach(() => vi.unstubAllGlobals())

test('a damaged file that was thrown away is not written back by the copy that was waiting', async () => {
  const written: string[] = []
  const storage = {
    match: async () => undefined,
    put: async (key: string) => void written.push(decodeURIComponent(key)),
    delete: async () => true,
    keys: async () => [],
  }
  const idle: (() => void)[] = []
  vi.stubGlobal('caches', { open: async () => storage })
  vi.stubGlobal('requestIdleCallback', (done: () => void) => idle.push(done))
  const cache = new FileCache('courses', { staleAfterDays: 1, mostFiles: 9 })
  for (const name of ['damaged', 'whole']) cache.put(name, name, new Uint8Array(1))
  cache.forget('damaged')
  // Both copies still wait here, the forgotten one too, so running them shows that it is skipped
  // and the other written.
  await vi.waitFor(() => expect(idle).toHaveLength(2))
  for (const done of idle) done()
  await vi.waitFor(() => expect(written).toEqual([expect.stringMatching(/whole$/)]))
})
