import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { files } from '@/platform/files'
import { UserAccount } from '../user/UserAccount'
import { formApi } from './api'
import { type Answer, type NewDeed, Outbox } from './Outbox'

const secrets = vi.hoisted(() => new Map<string, string>())
vi.mock('@/platform/secrets', () => ({
  secrets: {
    get: async (name: string) => secrets.get(name),
    set: async (name: string, value: string) => void secrets.set(name, value),
  },
}))
// The real one needs time that no timer of the test tells of.
vi.mock('@/platform/fileCache', () => ({ fingerprint: async (content: Uint8Array) => `${content}` }))
const kept = new Map<string, Blob>()
vi.spyOn(files, 'find').mockImplementation(async path => kept.get(path) as File | undefined)
vi.spyOn(files, 'write').mockImplementation(async (path, content) => void kept.set(path, content))
vi.spyOn(files, 'remove').mockImplementation(async removed => {
  for (const path of kept.keys()) if (`${path}/`.startsWith(`${removed}/`)) kept.delete(path)
})

/** What the server has done, by the keys that it was sent: a key that comes again is answered, and not done twice. */
let done: Map<string, string>
let line: 'open' | 'cut' | 'deaf'
let refused: string
beforeEach(() => {
  vi.useFakeTimers()
  done = new Map()
  line = 'open'
  refused = ''
  vi.stubGlobal('fetch', async (address: string, { headers, body }: { headers: Headers; body: string }) => {
    if (line === 'cut') throw new TypeError('Failed to fetch')
    const path = new URL(address, 'http://home').pathname
    if (path === refused) return Response.json({ status: 1, msg: 'no', errCode: 'TOO_LATE' })
    done.set(headers.get('Idempotency-Key') ?? '', `${path} ${new URLSearchParams(body).get('course')}`)
    if (line === 'deaf') throw new TypeError('Failed to fetch')
    return Response.json({ status: 0, result: { star: done.size } })
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  kept.clear()
})

const newOutbox = () => new Outbox(formApi, 'deeds')
const about = (course: number, path: string) => ({ path, body: { course } })

const answerTo = async (outbox: Outbox, deed: NewDeed) => (await outbox.keep(deed))()

async function sent(sending: Promise<unknown>): Promise<unknown> {
  await vi.runAllTimersAsync()
  return sending
}

test('what is done without a network arrives after a restart, once and in order', async () => {
  const outbox = newOutbox()
  line = 'cut'
  expect(await sent(answerTo(outbox, about(1, '/settle')))).toEqual({})
  // The server hears this one, but its answer is lost.
  line = 'deaf'
  expect(await sent(answerTo(outbox, about(1, '/answer')))).toEqual({})
  expect(kept.size).toBe(1)

  line = 'open'
  const restarted = newOutbox()
  expect(await sent(answerTo(restarted, about(2, '/settle')))).toEqual({ result: { star: 3 } })
  expect([...done.values()]).toEqual(['/settle 1', '/answer 1', '/settle 2'])
  expect(kept.size).toBe(0)
  expect(await sent(restarted.sendAgain())).toBe(false)
})

test('who asks while a deed is on its way hears once that it has arrived', async () => {
  const outbox = newOutbox()
  line = 'cut'
  void answerTo(outbox, about(1, '/settle'))
  await vi.advanceTimersByTimeAsync(150)
  const news = outbox.sendAgain()
  line = 'open'
  expect(await sent(news)).toBe(true)
  expect(await sent(outbox.sendAgain())).toBe(false)
})

test('what still grew when the app ended is told at the next start; what was told since is told once', async () => {
  const outbox = newOutbox()
  await outbox.draft('first game', about(1, '/answers'))
  await sent(answerTo(outbox, { ...about(2, '/answers'), draft: 'first game' }))
  await outbox.draft('second game', about(3, '/answers'))
  await outbox.draft('second game', about(4, '/answers'))
  await sent(outbox.sendAgain())
  expect([...done.values()]).toEqual(['/answers 2'])
  await sent(newOutbox().sendAgain())
  expect([...done.values()]).toEqual(['/answers 2', '/answers 4'])
  expect(kept.size).toBe(0)
})

test('two windows keep what each has done', async () => {
  line = 'cut'
  const windows = [newOutbox(), newOutbox()]
  await sent(Promise.all(windows.map((outbox, course) => answerTo(outbox, about(course, '/settle')))))
  line = 'open'
  await sent(newOutbox().sendAgain())
  expect([...done.values()].sort()).toEqual(['/settle 0', '/settle 1'])
})

test('what the server refuses is given up, and holds up nothing', async () => {
  const outbox = newOutbox()
  refused = '/settle'
  expect(await sent(answerTo(outbox, about(1, '/settle')))).toEqual({ refusal: 'TOO_LATE' })
  expect(await sent(answerTo(outbox, about(1, '/answer')))).toEqual({ result: { star: 1 } })
  expect(kept.size).toBe(0)
})

test('an answer waits for no later deed; what was learnt is told again after a refusal, and what comes of it is heard', async () => {
  const outbox = newOutbox()
  refused = '/settle'
  const answers: Answer[] = []
  const answer = await outbox.keep({ ...about(1, '/settle'), insists: true }, given => answers.push(given))
  expect(await sent(answer())).toEqual({ refusal: 'TOO_LATE' })
  refused = ''
  const tell = fetch
  vi.stubGlobal('fetch', (address: string, question: RequestInit) =>
    address.endsWith('/answer') ? new Promise(() => {}) : tell(address, question),
  )
  void outbox.keep(about(1, '/answer'))
  await vi.advanceTimersByTimeAsync(100)
  expect(answers).toEqual([{ refusal: 'TOO_LATE' }, { result: { star: 1 } }])
})

test('what the server stumbles over costs the next deeds one question', async () => {
  const outbox = newOutbox()
  const tell = fetch
  let stumbles = 0
  vi.stubGlobal('fetch', async (address: string, question: RequestInit) => {
    if (!address.endsWith('/settle')) return tell(address, question)
    stumbles++
    return new Response('', { status: 500 })
  })
  expect(await sent(answerTo(outbox, about(1, '/settle')))).toEqual({})
  stumbles = 0
  expect(await sent(answerTo(outbox, about(1, '/answer')))).toEqual({ result: { star: 1 } })
  expect(stumbles).toBe(1)
  expect(kept.size).toBe(1)
})

test('what one child has done is never told of the next, also where it was noted as its pages closed', async () => {
  const signIn = (id: number) => UserAccount.instance.setInfo({ id })
  signIn(1)
  const tell = fetch
  vi.stubGlobal('fetch', async () => {
    signIn(2)
    vi.stubGlobal('fetch', tell)
    throw new TypeError('Failed to fetch')
  })
  await sent(answerTo(newOutbox(), about(1, '/settle')))
  expect([...done.values()]).toEqual([])
  signIn(1)
  await sent(newOutbox().sendAgain())
  expect([...done.values()]).toEqual(['/settle 1'])
  UserAccount.instance.forget()
  await sent(answerTo(newOutbox(), about(2, '/settle')))
  signIn(2)
  await sent(newOutbox().sendAgain())
  expect([...done.values()]).toEqual(['/settle 1'])
  signIn(1)
  await sent(newOutbox().sendAgain())
  expect([...done.values()]).toEqual(['/settle 1', '/settle 2'])
})

test('a picture goes along with what it belongs to, also once another has taken its place', async () => {
  const sentPictures: string[] = []
  const picture = (text: string) => kept.set('/paper.png', new File([text], 'paper.png'))
  const file = { field: 'imageFile', path: '/paper.png' }
  line = 'cut'
  for (const [course, text] of ['first', 'second'].entries()) {
    picture(text)
    await sent(answerTo(newOutbox(), { ...about(course, '/settle'), file }))
  }
  kept.delete('/paper.png')
  vi.stubGlobal('fetch', async (_address: string, { body }: { body: FormData }) => {
    const { course, imageFile } = Object.fromEntries(body)
    sentPictures.push(`${course} ${imageFile instanceof File && (await imageFile.text())}`)
    return Response.json({ status: 0 })
  })
  await sent(newOutbox().sendAgain())
  expect(sentPictures).toEqual(['0 first', '1 second'])
  expect(kept.size).toBe(0)
})

test('a full tablet keeps the picture of a guest who has signed in until it has arrived', async () => {
  const signIn = (id: number) => UserAccount.instance.setInfo({ id })
  const file = { field: 'imageFile', path: '/paper.png' }
  kept.set(file.path, new File(['paper'], 'paper.png'))
  line = 'cut'
  signIn(1)
  await sent(answerTo(newOutbox(), { ...about(1, '/settle'), file }))
  signIn(2)
  const outbox = newOutbox()
  const write = vi.mocked(files.write).getMockImplementation()
  vi.mocked(files.write).mockImplementation(async (path, content) => {
    if (path.endsWith('.png')) throw new DOMException('no room', 'QuotaExceededError')
    await write?.(path, content)
  })
  expect(await outbox.takeFrom(1)).toBe(false)
  line = 'open'
  expect(await sent(outbox.sendAgain())).toBe(true)
  expect(await outbox.takeFrom(1)).toBe(true)
  expect([...kept.keys()]).toEqual([file.path])
})

test('the calendar shows what was just learnt, however slow the line', async () => {
  UserAccount.instance.setInfo({ id: 1 })
  const askForCalendar = async () => (await formApi.get('/v1/home/challengeCalendar'))?.result
  expect(await sent(askForCalendar())).toEqual({ star: 1 })
  const answer = fetch
  vi.stubGlobal('fetch', async (...question: Parameters<typeof fetch>) => {
    await new Promise(late => setTimeout(late, 10_000))
    return answer(...question)
  })
  const settled = answerTo(newOutbox(), about(1, '/settle'))
  await vi.advanceTimersByTimeAsync(1000)
  expect(await sent(askForCalendar())).toEqual({ star: 2 })
  await settled
  expect(await sent(askForCalendar())).toEqual({ star: 2 })
})
