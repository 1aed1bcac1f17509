/*
 * Runs the client against a real HTTP server on this machine, so that broken replies, timeouts and
 * headers are tested as they go over the wire. Each test fills `answers` with what the server does
 * next, then looks at the `requests` it got and the `messages` shown. The service object stands
 * for the app: its variables say who is signed in and how many renewals are left. Only the store
 * for secrets, the notices and, in some tests, the network's state are replaced.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { number, object, string } from 'valibot'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { setClock } from '@/platform/clock'
import { network } from '@/platform/network'
import { provideNotices } from '../notices'
import { ApiClient } from './ApiClient'
import type { ApiError } from './ApiError'

/**
 * Vitest moves `vi.mock` above the imports, so the map that its factory uses must be hoisted too.
 */
const secrets = vi.hoisted(() => new Map<string, string>())
/** True in the one test where the device can store secrets. */
let keeps = false
vi.mock('@/platform/secrets', () => ({
  secrets: {
    get: async (name: string) => secrets.get(name),
    // While `keeps` is false, what is written is dropped, so no cached reply can hide a failure
    // that a test expects.
    set: async (name: string, value: string) => {
      if (keeps) secrets.set(name, value)
    },
  },
}))

type Answer = (request: IncomingMessage & { text: string }, response: ServerResponse) => void

/** What the server does with the next requests; the last one stays. */
let answers: Answer[] = []
const requests: { method?: string; path: string; headers: IncomingMessage['headers']; text: string }[] = []

const server = createServer(async (request, response) => {
  let text = ''
  for await (const part of request) text += part
  requests.push({ method: request.method, path: request.url ?? '', headers: request.headers, text })
  // Answers are used up in order until one is left, which then serves every further request: [cut,
  // json(danny)] breaks off the first try and answers the second.
  const answer = answers.length > 1 ? answers.shift() : answers[0]
  answer?.(Object.assign(request, { text }), response)
})

const json =
  (reply: unknown, status = 200): Answer =>
  (_, response) => {
    response.statusCode = status
    response.end(JSON.stringify(reply))
  }
/**
 * Never ends the response, so only the client's own time limit can end the request.
 */
const silence: Answer = () => {}
/**
 * Announces 500 bytes, sends a few and then drops the connection, so the body ends in the middle
 * of its JSON.
 */
const cut: Answer = (_, response) => {
  response.writeHead(200, { 'Content-Length': '500' })
  response.write('{"status":0,"result":{"na')
  setTimeout(() => response.destroy(), 5)
}
const noJson: Answer = (_, response) => response.end('<html>502</html>')

const messages: string[] = []
let masks = 0
let leave: (() => void) | undefined
let ended = 0
let signedIn = 1
/** Access tokens that the server can still give. */
let renewals = 0
let failures: string[] = []

/**
 * The client asks this object through functions, so a test can change the child, the token or the
 * address while a request is under way.
 */
const service = {
  // The port is only known once the server listens, so it is read at each call.
  address: () => `http://localhost:${(server.address() as AddressInfo).port}`,
  headers: { 'x-client': 'test' },
  // The number in the token shows which renewal a request was sent after.
  authorization: () => `bearer secret ${renewals}`,
  child: () => signedIn,
  pendingRenewal: () => undefined,
  // Compares first and subtracts afterwards: with 1 left it succeeds and leaves 0, with 0 left it
  // fails.
  renewLogin: async () => renewals-- > 0,
  timeoutMs: 10_000,
  onLoginEnded: () => void ended++,
  onFailure: (error: ApiError) => void failures.push(error.kind),
}
const client = new ApiClient(service)
// A delay of 1 ms between tries keeps the tests for repeated requests short.
client.retryDelay = 1

beforeAll(() => new Promise<void>(resolve => server.listen(0, resolve)))
afterAll(() => server.closeAllConnections())

// `masks`, `keeps` and the stored secrets are not reset here. A test that sets `keeps` must clear
// both itself, and a mask left open would show in a later test that expects none.
beforeEach(() => {
  requests.length = 0
  messages.length = 0
  ended = 0
  signedIn = 1
  renewals = 0
  failures = []
  vi.restoreAllMocks()
  provideNotices({
    toast(text) {
      messages.push(text)
      // Closing a notice is noted as well, so a test can see that a notice went away and when.
      return () => messages.push(`closed ${text}`)
    },
    showLoadingMask(onLeave) {
      masks++
      // Kept so that a test can act as the child who leaves the loading mask.
      leave = onLeave
      return () => masks--
    },
  })
})

const child = object({ name: string(), stars: number() })
const danny = { status: 0, result: { name: 'Danny', stars: 3 } }
const askForChild = () => client.get('/child', {}, { result: child })

test.each<[string, Answer[], string[]]>([
  ['cut', [cut], ['网络问题，请检查网络！数据不完整']],
  ['no JSON', [noJson], ['网络问题，请检查网络！数据不完整']],
  ['a failure of the server', [json({}, 500)], ['网络问题，请检查网络！:500']],
  ['refused', [json({}, 806)], ['服务被拒绝，请检查网络！806']],
])('a reply that is %s is asked for three times; then the request fails', async (_, bad, texts) => {
  // The list is copied because the server takes answers out of it, and `bad` is needed again
  // below.
  answers = [...bad]
  await expect(askForChild()).rejects.toThrow()
  expect(requests).toHaveLength(3)
  // A notice may appear at every try, so only the different texts are compared; the failure itself
  // is reported once for the whole request.
  expect([...new Set(messages)]).toEqual(texts)
  expect(failures).toHaveLength(1)

  // The first try fails and the second gets the child, so the caller sees no error, and every mask
  // is closed again.
  answers = [...bad, json(danny)]
  expect((await askForChild())?.result).toEqual(danny.result)
  expect(masks).toBe(0)
})

test('a reply that never comes is given up', async () => {
  service.timeoutMs = 50
  answers = [silence]
  await expect(askForChild()).rejects.toMatchObject({ kind: 'receiveTimeout' })
  service.timeoutMs = 10_000
  // Running out of time counts as a failed try, too: three tries, three notices.
  expect(messages).toEqual(Array(3).fill('网络问题，请检查网络！等待超时'))
})

test('a photo may take a slow line longer than an answer', async () => {
  service.timeoutMs = 50
  // The answer takes 200 ms, four times the limit of 50 ms, yet the upload of a form still
  // succeeds.
  answers = [(request, response) => void setTimeout(() => json({ status: 0 })(request, response), 200)]
  expect((await client.post('/photo', new FormData()))?.ok).toBe(true)
  service.timeoutMs = 10_000
})

test('whoever goes on without an answer is free at once, and no other try follows', async () => {
  answers = [json({}, 500)]
  // With a minute between tries, the request is surely still waiting when the child leaves;
  // without the way out the test would run into its own time limit.
  client.retryDelay = 60_000
  const asked = askForChild()
  await vi.waitFor(() => expect(messages).toHaveLength(1))
  client.retryDelay = 1
  leave?.()
  await expect(asked).rejects.toMatchObject({ kind: 'cancel' })
  expect(masks).toBe(0)
  // Leaving is the child's choice, so it isn't reported as a failure.
  expect(failures).toEqual([])
})

test('a reply of another shape fails at once, and the error tells where it is wrong, but holds none of it', async () => {
  answers = [json({ status: 0, result: { lastLesson: { starsOfStages: 'secret' } } })]
  const result = object({ lastLesson: object({ starsOfStages: number() }) })
  // The pattern ends right after "is no number", so the value "secret" can't follow in the error's
  // text.
  await expect(client.get('/child', {}, { result })).rejects.toThrow(/ result\.lastLesson\.starsOfStages is no number$/)
  // Asking again would bring the same shape, so there is no second try.
  expect(requests).toHaveLength(1)
  expect(failures).toEqual(['wrongReply'])
})

test.each<[string, 'get' | 'post' | 'put', object, boolean, string[]]>([
  ['a success', 'get', { status: 0 }, true, []],
  ['a refused GET', 'get', { status: 1, msg: 'x' }, false, ['x']],
  ['a refused GET with a result of another kind', 'get', { status: 1, msg: 'x', result: 'none' }, false, ['x']],
  ['an error code with status 0', 'post', { status: 0, errCode: 'COMM_ERR', msg: 'y' }, false, ['y']],
  ['a refused POST, which the page explains', 'post', { status: 1, msg: '验证码错误' }, false, []],
  ['a refused PUT, which has words for it', 'put', { status: 1, msg: '' }, false, ['没能保存']],
])('%s is still given to the caller', async (_, method, reply, ok, texts) => {
  answers = [json(reply)]
  // Only the PUT case brings words of its own, which are shown where the server's `msg` is empty.
  const refusal = method === 'put' ? '没能保存' : undefined
  expect(await client[method]('/child', {}, { result: child, refusal })).toMatchObject({ ok })
  expect(messages).toEqual(texts)
})

test('the end of the sign-in ends every request, quiet ones too', async () => {
  // The code 802 ends the sign-in here because `renewals` is 0 and so the renewal fails.
  answers = [json({}, 802)]
  const onError = vi.fn(() => true)
  // An ordinary request gives undefined at the end of the sign-in, while a quiet one rejects.
  // Neither asks `onError` or shows a notice.
  expect(await client.post('/child', {}, { onError })).toBeUndefined()
  await expect(client.putQuiet('/child', {})).rejects.toMatchObject({ loginEnded: true })
  expect(ended).toBe(2)
  expect(requests).toHaveLength(2)
  expect(onError).not.toHaveBeenCalled()
  expect(messages).toEqual([])
})

test('an access token that has ended is renewed, once, and the question asked again', async () => {
  renewals = 1
  answers = [json({}, 802), json(danny)]
  expect((await askForChild())?.result).toEqual(danny.result)
  // The renewal takes the counter from 1 to 0, so the second request proves that the token was
  // read anew.
  expect(requests.map(({ headers }) => headers.authorization)).toEqual(['bearer secret 1', 'bearer secret 0'])
  renewals = 5
  answers = [json({}, 802)]
  expect(await askForChild()).toBeUndefined()
  // Even with five renewals left there is only one for each question: two requests from before,
  // one more, and its single repeat make four.
  expect(requests).toHaveLength(4)
  expect(ended).toBe(1)
})

test('what one child has done is never saved for the next one, nor shown to it', async () => {
  // The child changes while the server is answering. The first request then fails with 500 and
  // must not be repeated; the second succeeds, but its reply is withheld.
  const changeChild: Answer = (request, response) => {
    signedIn = 2
    json(danny, requests.length === 1 ? 500 : 200)(request, response)
  }
  answers = [changeChild]
  expect(await client.post('/stars', { stars: 3 })).toBeUndefined()
  signedIn = 1
  expect(await askForChild()).toBeUndefined()
  // One request for each call: the failed POST was not sent again under the next child's sign-in.
  expect(requests).toHaveLength(2)
})

test('a quiet request shows nothing, tries once, and fails when the server says no', async () => {
  answers = [json({ status: 0, errCode: 'COMM_ERR', msg: 'no' })]
  await expect(client.putQuiet('/child', {})).rejects.toMatchObject({ reason: 'no', code: 'COMM_ERR' })
  // A number is no word for a child.
  answers = [json({ status: 1 })]
  // Without an `errCode` the status serves as the code, as text, and the reason stays empty.
  await expect(client.putQuiet('/child', {})).rejects.toMatchObject({ reason: '', code: '1' })
  answers = [json({}, 500)]
  await expect(client.postQuiet('/child', {})).rejects.toMatchObject({ kind: 'badResponse' })
  // Three calls and three requests: not even the 500 is tried again.
  expect(requests).toHaveLength(3)
  expect(messages).toEqual([])
})

test('requests wait together while the network is gone, and all go out when it is back', async () => {
  const { address } = service
  let online = false
  let changed: (online: boolean) => void = () => {}
  vi.spyOn(network, 'online', 'get').mockImplementation(() => online)
  const watch = vi.spyOn(network, 'watch').mockImplementation(listener => {
    // Keeps the client's listener, so that the test can announce the network's return itself.
    changed = listener
    return () => {}
  })
  // Nothing is expected to listen on port 1, so a request made while offline fails at once.
  vi.spyOn(service, 'address').mockImplementation(() => (online ? address() : 'http://localhost:1'))
  answers = [json(danny)]

  const replies = [askForChild(), client.post('/stars', { stars: 3 })]
  await vi.waitFor(() => expect(messages).toEqual(Array(2).fill('网络断开，等待网络恢复')))
  // The state must change before the listener is called, as the address used by the next try
  // depends on it.
  online = true
  changed(true)
  expect(await Promise.all(replies)).toHaveLength(2)
  expect(messages.slice(2)).toEqual(['closed 网络断开，等待网络恢复', '网络恢复，重新尝试请求'])
  // Both requests wait on one watch of the network, and its return is announced once, not once for
  // each.
  expect(watch).toHaveBeenCalledTimes(1)
  expect(requests).toHaveLength(2)
})

test('where the child can do something else, nobody waits for the network', async () => {
  vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  vi.spyOn(service, 'address').mockReturnValue('http://localhost:1')
  // With `giveUp` the call ends with undefined and a notice; otherwise it would wait for a network
  // that never returns here.
  expect(await client.get('/child', {}, { offline: 'giveUp' })).toBeUndefined()
  expect(messages).toEqual([expect.stringContaining('请检查网络')])
})

test('what a service has answered last serves its child while it is out of reach', async () => {
  vi.spyOn(network, 'online', 'get').mockReturnValue(true)
  keeps = true
  const { address } = service
  const reach = vi.spyOn(service, 'address')
  const askForStars = () => client.post('/stars', {}, { loading: false })
  answers = [json(danny)]
  await askForChild()
  await askForStars()
  // Two replies came but only one entry is stored: the GET is cached, the POST isn't.
  await vi.waitFor(() => expect(secrets.size).toBe(1))

  reach.mockReturnValue('http://localhost:1')
  expect(await askForChild()).toMatchObject({ result: danny.result, isFromCache: true })
  // `refresh` insists on the server, so it fails although a cached reply exists.
  await expect(client.get('/child', {}, { result: child, cache: 'refresh' })).rejects.toThrow()
  await expect(askForStars()).rejects.toThrow()
  // The cached reply belongs to child 1; child 2 must get an error, not the other's data.
  signedIn = 2
  await expect(askForChild()).rejects.toThrow()
  signedIn = 1

  // The reply comes too late for the child: it is cached, and serves the next request.
  reach.mockImplementation(address)
  const lily = { status: 0, result: { name: 'Lily', stars: 4 } }
  answers = [(request, response) => void setTimeout(() => json(lily)(request, response), 1000)]
  // `whenFailed` waits for the server as long as it can answer, so this call gets Lily, while the
  // plain one below is served with Danny from the cache.
  const update = client.get('/child', {}, { result: child, cache: 'whenFailed' })
  expect((await askForChild())?.result).toEqual(danny.result)
  // The reply itself takes a second, which is as long as `waitFor` waits by default, hence the
  // longer limit.
  await vi.waitFor(() => expect([...secrets.values()].join()).toContain('Lily'), 5000)
  expect((await update)?.result).toEqual(lily.result)
  answers = [json({ status: 0, result: { name: 'Lulu', stars: 5 } })]
  await client.get('/child', {}, { result: child, cache: 'refresh' })
  // `refresh` passes over the cache when reading, but still stores the new reply.
  await vi.waitFor(() => expect([...secrets.values()].join()).toContain('Lulu'))
  expect(masks).toBe(0)
  keeps = false
  secrets.clear()
})

test('what the child has changed is never shown as it was before, however slow the line', async () => {
  vi.spyOn(network, 'online', 'get').mockReturnValue(true)
  keeps = true
  answers = [json(danny)]
  await askForChild()
  await vi.waitFor(() => expect(secrets.size).toBe(1))
  // An answer from before the change arrives after it.
  answers = [
    (request, response) => void setTimeout(() => json(danny)(request, response), request.method === 'GET' ? 200 : 0),
  ]
  const earlier = askForChild()
  // `changes` names the path whose cached replies are out of date from now on.
  await client.post('/child/name', { name: 'Lily' }, { changes: ['/child'] })
  await earlier

  const lily = { status: 0, result: { name: 'Lily', stars: 3 } }
  answers = [(request, response) => void setTimeout(() => json(lily)(request, response), 1000)]
  // Otherwise a cached reply only serves after some seconds.
  client.isLost = true
  // Danny here would mean that the old reply outlived the change, or that the late one was stored
  // after it.
  expect((await askForChild())?.result).toEqual(lily.result)
  keeps = false
  secrets.clear()
})

test('what goes over the wire', async () => {
  // A fixed time and random number make the headers `tt` and `nn` foreseeable.
  setClock({ now: () => 1_700_000_000_000, random: () => 0.5 })
  answers = [json({ status: 0 })]
  await client.post('/v1/login/app', { b: 'x y', a: undefined, c: null })
  await client.post('/words', ['1', '2'])
  await client.get('/words', { list: [1] })
  setClock(undefined)
  // In a form, undefined is left out, null becomes an empty value and a space becomes a plus. An
  // array is sent as JSON, and a GET has no body.
  expect(requests.map(({ text }) => text)).toEqual(['appVersion=&b=x+y&c=', '["1","2"]', ''])
  // A list in a query is written as JSON and then escaped: [1] becomes %5B1%5D.
  expect(requests[2]?.path).toBe('/words?appVersion=&list=%5B1%5D')
  // The login request carries no token, while the two after it do.
  expect(requests.map(({ headers }) => headers.authorization)).toEqual([
    undefined,
    'bearer secret 0',
    'bearer secret 0',
  ])
  expect(requests[0]?.headers).toMatchObject({ nn: '32767', tt: '1700000000000', 'x-client': 'test' })
})
