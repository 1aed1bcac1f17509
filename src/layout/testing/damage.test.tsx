// @vitest-environment happy-dom
import { deflateSync } from 'node:zlib'
import { createRoot } from 'react-dom/client'
import { renderToStaticMarkup } from 'react-dom/server'
import { afterEach, expect, test, vi } from 'vitest'
import { isObject } from '@/core/net/parseJson'
import { unpackText } from '@/core/resources/ResourceCache'
import { setDebugLog } from '@/platform/log'
import home from '../../../design/layouts/BasicLevelInfos'
import dialog from '../../../design/layouts/tipsDialog'
import { buildView } from '../build/buildView'
import { LayoutFile, LayoutScreen } from '../build/LayoutScreen'
import type { LayoutNode } from '../model/LayoutNode'
import { readLayoutNode } from '../model/readLayoutNode'
import { resizeToWidth } from '../model/resizeToWidth'

const files = [home, dialog].map(({ root }) => JSON.stringify(root.json))

/** The seed is the same each time, so that a failure can be repeated. */
let seed = 7
/**
 * The products stay far below 2 to the power of 53, so they are exact, and the seed can't become 0
 * because the modulus is prime. `below` must be at least 1: a remainder by 0 is NaN.
 */
function random(below: number): number {
  seed = (seed * 48271) % 2147483647
  return seed % below
}

/**
 * Works on a copy, since the same packed bytes are used again in every round. One to four places
 * are overwritten, and about one result in five is also cut off at a random length.
 */
function damagedBytes(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const damaged = new Uint8Array(bytes)
  for (let times = 1 + random(4); times > 0; times--) damaged[random(damaged.length)] = random(256)
  return random(5) ? damaged : damaged.slice(0, random(damaged.length))
}

const strangers = [null, true, -1, 0, 1e308, '', 'x', [], {}, [null], { x: 'a' }, 'HORIZONTAL', 'FILL', 'HUG', 'IMAGE']

/** A layout in which some values anywhere in the tree are replaced. */
function damagedValues(text: string): unknown {
  const json: unknown = JSON.parse(text)
  for (let times = 1 + random(3); times > 0; times--) {
    let holder = json
    for (;;) {
      if (typeof holder !== 'object' || holder === null) break
      const keys = Object.keys(holder)
      // An empty object or list still asks for a number below 1, gets 0 and finds no key, so this
      // walk ends without a change.
      const key = keys[random(keys.length || 1)]
      if (key === undefined) break
      const inner: unknown = Reflect.get(holder, key)
      // The walk goes deeper five times out of six; otherwise the whole branch is replaced, so
      // damage reaches large parts of the tree as well as single values.
      if (typeof inner === 'object' && inner && random(6)) {
        holder = inner
      } else {
        Reflect.set(holder, key, strangers[random(strangers.length)])
        break
      }
    }
  }
  return json
}

/** Shows a damaged layout. Reading may refuse the file; whatever it lets through must be shown. */
function show(json: () => unknown): 'shown' | 'refused' {
  let tree: LayoutNode
  try {
    // Parsing runs inside this call and so within the try: broken JSON counts as refused.
    const read = json()
    if (!isObject(read)) return 'refused'
    tree = resizeToWidth(readLayoutNode(read), 1656)
  } catch {
    return 'refused'
  }
  // Drawing stands outside the try on purpose of the check: an error here fails the test instead
  // of counting as refused.
  renderToStaticMarkup(buildView(tree))
  return 'shown'
}

test('thousands of damaged files are either refused or shown', async () => {
  const ends = { shown: 0, refused: 0 }
  for (const text of files) {
    const packed = new Uint8Array(deflateSync(text))
    for (let round = 0; round < 500; round++) {
      const unpacked = await unpackText(damagedBytes(packed)).catch(() => '')
      ends[show(() => JSON.parse(unpacked))]++
      // Damages the plain text, past the unpacking, so that more of the damage gets to the reader.
      // The decoder puts a replacement character for invalid bytes and doesn't throw.
      ends[show(() => JSON.parse(new TextDecoder().decode(damagedBytes(new TextEncoder().encode(text)))))]++
      ends[show(() => damagedValues(text))]++
    }
  }
  // Two files, 500 rounds and three kinds of damage make 3000 results. The lower limits show that
  // both outcomes really occur.
  expect(ends.shown).toBeGreaterThan(300)
  expect(ends.refused).toBeGreaterThan(1000)
})

afterEach(() => vi.unstubAllGlobals())

test('a layout that could not be read is shown as soon as its file is there', async () => {
  const lines: string[] = []
  setDebugLog(line => lines.push(line))
  let file: Uint8Array<ArrayBuffer> = new Uint8Array([1, 2, 3])
  // The stub reads `file` at each request, so changing the variable later changes what the next
  // visit receives.
  vi.stubGlobal('fetch', async () => new Response(new Blob([file])))
  const element = document.createElement('div')
  const visit = async () => {
    const root = createRoot(element, { onUncaughtError: () => {} })
    root.render(<LayoutScreen layout="tipsDialog" texts={{ title: '你好' }} />)
    await vi.waitFor(() => expect(element.textContent || lines.join()).toMatch(/你好|失败/))
    // Taken before unmounting, which empties the element.
    const text = element.textContent
    root.unmount()
    return text
  }
  expect(await visit()).toBe('')
  expect(lines.join()).toContain('加载动画文件失败: ')
  expect(lines.join()).toContain(' assets/x/layouts/tipsDialog.jzst')
  file = new Uint8Array(deflateSync(files[1] ?? ''))
  // The old failure line has to go, or the wait in `visit` would match it at once and read the
  // text too early.
  lines.length = 0
  expect(await visit()).toContain('你好')
})

test('a view that fails leaves its place empty and comes back with the next drawing', async () => {
  vi.stubGlobal('fetch', async () => new Response(new Uint8Array(deflateSync(files[1] ?? ''))))
  const element = document.createElement('div')
  const root = createRoot(element, { onCaughtError: () => {} })
  // An undefined name makes the view throw while drawing; 'Lily' makes it show its length, the 4
  // that is looked for below.
  const draw = (name: string | undefined) =>
    root.render(
      <LayoutFile
        file="dialogWithView"
        texts={{ title: '你好' }}
        nodes={{ description: () => name?.length || fail() }}
      />,
    )
  const fail = () => {
    throw new Error('nothing to show')
  }
  draw(undefined)
  await vi.waitFor(() => expect(element.textContent).toContain('你好'))
  expect(element.textContent).not.toContain('4')
  draw('Lily')
  await vi.waitFor(() => expect(element.textContent).toContain('4'))
  root.unmount()
})
