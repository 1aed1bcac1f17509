/*
 * Checks how ResourceCache reads, shares, keeps and forgets files, with fetch replaced by a small
 * server. That server answers from files by exact address, and debug lines are gathered in lines
 * so that quiet failures can be told apart. Tests make their own cache, so what is held in memory
 * doesn't pass from one to the next.
 */
import { deflateRawSync, deflateSync } from 'node:zlib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setDebugLog } from '@/platform/log'
import { ResourceCache, readAssetJson } from './ResourceCache'

const lines: string[] = []
let files: Record<string, Uint8Array | string>
/**
 * Only an absent entry gives 404; an empty string is a file without content, which the cache
 * treats differently.
 */
const fetched = vi.fn(async (address: string) => {
  const body = files[address]
  return body === undefined
    ? new Response('', { status: 404 })
    : new Response(new Blob([new Uint8Array(Buffer.from(body))]))
})

beforeEach(() => {
  lines.length = 0
  files = {}
  setDebugLog(line => lines.push(line))
  fetched.mockClear()
  vi.stubGlobal('fetch', fetched)
})
afterEach(() => vi.unstubAllGlobals())

test('JSON files, plain and packed', async () => {
  const cache = new ResourceCache()
  files = {
    '/a.json': '[1]',
    '/null.json': 'null',
    '/bad.json': '[1',
    '/a.jzst': deflateSync('[1,2]'),
    '/raw.jzst': deflateRawSync('[1,2]'),
    '/latin.jzst': deflateSync(new Uint8Array([0x22, 0xe9, 0x22])),
  }
  expect(await cache.loadJson('a.json')).toEqual([1])
  expect(await cache.loadJson('null.json')).toBe(null)
  expect(await cache.loadJson('a.jzst')).toEqual([1, 2])
  expect(lines).toEqual([])
  // Without the zlib header unpacking fails, and in the next file a lone 0xe9 is not valid UTF-8.
  // Neither is a SyntaxError, so loadJson passes both on.
  await expect(cache.loadJson('raw.jzst')).rejects.toThrow()
  await expect(cache.loadJson('latin.jzst')).rejects.toThrow()
  // Broken JSON, missing files and an extension in capitals, which is not recognised, end alike:
  // undefined and the same last log line.
  for (const path of ['bad.json', 'none.json', 'none.jzst', 'a.JZST']) {
    lines.length = 0
    expect(await cache.loadJson(path)).toBeUndefined()
    expect(lines.at(-1)).toBe(`❌ getFileJson: json文件解析失败${path}`)
  }
})

test('a file is fetched once, a missing one again each time', async () => {
  const cache = new ResourceCache()
  const onError = vi.fn()
  expect(await cache.fetchFile('https://x.test/a.mp3', { key: 'a', onError })).toBeUndefined()
  expect(onError).toHaveBeenCalledOnce()
  files['https://x.test/a.mp3'] = 'sound'
  files['https://y.test/a.mp3'] = 'other'
  const fetch = () => cache.fetchFile('https://x.test/a.mp3', { key: 'a' })
  await Promise.all([fetch(), fetch()])
  const again = await fetch()
  expect(await again?.bytes()).toEqual(new TextEncoder().encode('sound'))
  // One request met the 404, and the two simultaneous calls shared the second. The later call was
  // answered from memory.
  expect(fetched).toHaveBeenCalledTimes(2)
  const moved = await cache.fetchFile('https://y.test/a.mp3', { key: 'a' })
  expect(await moved?.bytes()).toEqual(new TextEncoder().encode('other'))
  // The failed download falls back on what is kept under the key, even from another host.
  expect(await cache.fetchFile('https://gone.test/a.mp3', { key: 'a' })).toBe(moved)
})

test('a line that stands still holds up the files after it for a minute, not for ever', async () => {
  vi.useFakeTimers()
  const standStill = (_: string, { signal }: { signal: AbortSignal }) =>
    new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const cache = new ResourceCache()
  files['https://x.test/next.mp3'] = 'sound'
  vi.stubGlobal('fetch', standStill)
  // These ten take all the download places, so the next file waits. It calls fetch only when their
  // time runs out, between 50 and 61 seconds, and by then the working one is in place.
  const still = Array.from({ length: 10 }, (_, file) => cache.fetchFile(`https://x.test/${file}.mp3`))
  const next = cache.fetchFile('https://x.test/next.mp3')
  await vi.advanceTimersByTimeAsync(50_000)
  vi.stubGlobal('fetch', fetched)
  await vi.advanceTimersByTimeAsync(11_000)
  vi.useRealTimers()
  expect(await (await next)?.bytes()).toEqual(new TextEncoder().encode('sound'))
  expect((await Promise.all(still)).filter(Boolean)).toEqual([])
})

test('empty and missing files are told apart in the log, and may be better the next time', async () => {
  const cache = new ResourceCache()
  expect(await cache.readBytes('none.png')).toBeUndefined()
  expect(lines.at(-1)).toBe('⚠️ 缓存文件不存在: none.png')
  // The empty file needs a server address: an empty one that comes with the app would be logged as
  // missing. Being empty, it is forgotten, so the next read fetches it anew.
  files['https://x.test/empty.png'] = ''
  expect(await cache.readBytes('https://x.test/empty.png')).toBeUndefined()
  expect(lines.at(-1)).toBe('⚠️ 文件内容为空: https://x.test/empty.png')
  files['https://x.test/empty.png'] = 'whole now'
  expect(await cache.readBytes('https://x.test/empty.png')).toHaveLength(9)
  expect(await readAssetJson('none.json')).toEqual({})
})
