import { deflateSync } from 'node:zlib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { provideNotices } from '../notices'
import { UserAccount } from '../user/UserAccount'
import { prepareLessonScript } from './prepareLessonScript'

/** A host with one lesson; each test has a lesson of its own, since files stay on the device. */
let lessons = 0
let level: string
let files: Map<string, string | Uint8Array>
let paths: string[]
let online: boolean
let messages: string[]
let progress: number[]
let overlays: number
let leave: (() => void) | undefined
/** What the child does where there is no way to the host. */
let triesAgain: () => boolean

const script = {
  scripts: [
    { type: 'scene', name: 'Fruit_Shop', things: ['lemon_on_table'] },
    { character: 'Grandpa', text: 'Hi, <player>! Apples?', image: 'Red Apple' },
    { scriptsAll: { type: 'select', text: 'What is it?', images: ['pear'], feedback: [[], [{ text: 'No!' }]] } },
    { scriptsAll: { type: 'select', question_type_id: 5, character: 'Davodi', text: 'Ready?', images: ['pear'] } },
    {
      scriptsAll: {
        type: 'select',
        question_type_id: 5,
        text: 'Which one?',
        images: ['pear'],
        answer_analysis: { text: 'This one.' },
      },
    },
  ],
}

beforeEach(() => {
  level = `level${++lessons}`
  files = new Map<string, string | Uint8Array>([
    [`courses/publish/${level}/1.2.jzst`, deflateSync(JSON.stringify(script))],
    ['assets/x/courses/roles.json', '{"moq":{"resdir":"moq"}}'],
    ['assets/AssetManifest.json', '{}'],
  ])
  paths = []
  online = true
  messages = []
  progress = []
  overlays = 0
  triesAgain = () => false
  UserAccount.instance.setInfo({ id: 1, stuInfo: { name: `Lily ${lessons}` } })
  vi.stubGlobal('fetch', async (address: string) => {
    const path = decodeURI(address).replace(/^.*?(courses|assets|v1)/, '$1')
    paths.push(path)
    await new Promise(setImmediate)
    if (path.includes('stuck')) return new Promise(() => {})
    // Files that come with the app are there without a network, too.
    if (!online && !path.startsWith('assets/')) throw new TypeError('Failed to fetch')
    const found = files.get(path) ?? (/\.(mp3|webp|png|atlas|json)$/.test(path) && !path.includes('missing') && 'x')
    return found ? new Response(found as BodyInit) : new Response('', { status: 404 })
  })
  provideNotices({
    toast: text => {
      messages.push(text)
      return () => {}
    },
    confirm: async text => {
      messages.push(text)
      return triesAgain()
    },
    showLoadingOverlay: onLeave => {
      overlays++
      leave = onLeave
      return () => overlays--
    },
    setLoadingProgress: fraction => void progress.push(fraction),
  })
})
afterEach(() => vi.unstubAllGlobals())

const prepare = () => prepareLessonScript({ level, name: '1.2' })

test('everything that a lesson names comes onto the device; five taps open it once', async () => {
  expect(await Promise.all(Array.from({ length: 5 }, prepare))).toEqual([true, false, false, false, false])
  const voices = paths.filter(path => path.endsWith('.mp3')).map(path => path.replace(/^.*\//, ''))
  const name = `lily_${lessons}`
  expect(new Set(voices)).toEqual(
    new Set([
      `grandpa_hi.mp3`,
      `grandpa_${name}.mp3`,
      'grandpa_apples.mp3',
      'grandpa_what_is_it.mp3',
      'grandpa_no.mp3',
      'davodi_ready.mp3',
      'moq_which_one.mp3',
      'moq_this_one.mp3',
    ]),
  )
  expect(paths).toContain('courses/scenes/fruit_shop.webp')
  expect(paths).toContain('courses/things/lemon_on_table.webp')
  expect(paths).toContain('courses/cards/red_apple.webp')
  expect(paths).toContain('courses/roles/grandpa/grandpa.atlas')
  expect(progress.filter(fraction => fraction === 1)).toHaveLength(1)
  expect(progress.at(-1)).toBe(1)
  expect(overlays).toBe(0)
})

test('the network goes half way: the child is told, and the next tap asks for the rest alone', async () => {
  const lines = Array.from({ length: 30 }, (_, line) => ({ character: 'moq', text: `Line ${line}` }))
  files.set(`courses/publish/${level}/1.2.jzst`, deflateSync(JSON.stringify({ scripts: lines })))
  const half = vi.fn((fraction: number) => {
    if (fraction > 0.5) online = false
  })
  provideNotices({ setLoadingProgress: half })
  expect(await prepare()).toBe(false)
  expect(half).not.toHaveBeenCalledWith(1)
  expect(messages).toEqual(['网络错误，请切换网络重试！'])

  online = true
  paths = []
  provideNotices({ setLoadingProgress: () => {} })
  expect(await prepare()).toBe(true)
  expect(paths.filter(path => path.endsWith('.mp3')).length).toBeLessThan(20)

  online = false
  expect(await prepare()).toBe(true)
})

test('a lesson begins with its first lines and their place; without a network only what is whole begins', async () => {
  const lines = Array.from({ length: 9 }, (_, line) => ({ character: 'moq', text: `Wave ${line}` }))
  files.set(
    `courses/publish/${level}/1.2.jzst`,
    deflateSync(JSON.stringify({ scripts: [{ type: 'scene', name: 'beach' }, ...lines] })),
  )
  const begin = () => prepareLessonScript({ level, name: '1.2', begins: 'play' })
  expect(await begin()).toBe(true)
  expect(paths).toContain('courses/scenes/beach.webp')
  expect(paths.filter(path => path.endsWith('.mp3'))).toHaveLength(2)
  online = false
  vi.stubGlobal('navigator', { onLine: false })
  expect(await begin()).toBe(false)
})

test('a new lesson without a way to its host opens as soon as a try finds one', async () => {
  online = false
  triesAgain = () => {
    online = messages.length === 2
    return true
  }
  expect(await prepare()).toBe(true)
  expect(messages).toEqual(['网络错误，请切换网络重试！', '网络错误，请切换网络重试！'])
})

test.each([
  ['missing', undefined],
  ['cut', deflateSync(JSON.stringify(script)).subarray(0, 40)],
  ['no JSON', deflateSync('{"scripts": [')],
  ['without a script', deflateSync('{"course_title": "Hi"}')],
])('a script that is %s: said so, and the busy sign is gone', async (_, content) => {
  const path = `courses/publish/${level}/1.2.jzst`
  if (content) files.set(path, content)
  else files.delete(path)
  expect(await prepare()).toBe(false)
  expect(messages).toHaveLength(1)
  expect(overlays).toBe(0)
  files.set(path, deflateSync(JSON.stringify(script)))
  expect(await prepare()).toBe(true)
})

test('what the host lacks is left out; who has left finds no lesson opening later', async () => {
  files.set(
    `courses/publish/${level}/1.2.jzst`,
    deflateSync(JSON.stringify({ scripts: [null, { character: 'missing', text: 'I am missing.', image: 'missing' }] })),
  )
  expect(await prepare()).toBe(true)
  provideNotices({ setLoadingProgress: () => leave?.() })
  expect(await prepare()).toBe(false)
  expect(messages).toEqual([])
})

test('who has left a download that stands still can begin another lesson', async () => {
  const stuck = prepareLessonScript({ script: { scripts: [{ character: 'moq', text: 'Stuck!' }] } })
  leave?.()
  expect(await stuck).toBe(false)
  expect(await prepare()).toBe(true)
})
