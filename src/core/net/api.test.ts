/*
 * Runs the real `api` against a stubbed `fetch`, to check how failures are reported and how
 * sign-ins are renewed. Before each test the stub fails every request except error reports, whose
 * text it collects; the renewal tests put their own stub in its place. `AppState` and the last
 * failure that api.ts remembers are shared by all tests here, so each test sets the tokens it
 * relies on.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { setDebugLog } from '@/platform/log'
import { provideNotices } from '../notices'
import { AppState } from '../startup/AppState'
import { api, renewSignIn } from './api'

const reports: string[] = []
/**
 * The stub reads this at each call, so a test can still replace it after `beforeEach` has run.
 */
let answerToReports = { status: 200, body: '{"status":0}' }

beforeEach(() => {
  reports.length = 0
  api.retryDelay = 0
  AppState.instance.accessToken = 'token-of-the-child'
  vi.stubGlobal('fetch', async (address: string, { body }: { body: string }) => {
    // The failing answer carries a token too, so that the first test can see whether an answer's
    // text leaks.
    if (!address.startsWith('/v1/source/error')) return new Response('{"accessToken":"abc"}', { status: 500 })
    reports.push(new URLSearchParams(body).get('text') ?? '')
    return new Response(answerToReports.body, answerToReports)
  })
})

test('what fails for good is reported once, and neither the report nor the log tells who it was or signs anybody in', async () => {
  const lines: string[] = []
  setDebugLog(line => lines.push(line))
  const login = {
    account: '13800001234',
    code: '4711',
    note: '13800001234 says 4711',
    level: 3,
    receiver: { address: '梧桐路' },
  }
  // The second round fails with the same text as the first, which `logAndReportApiError` drops as
  // a repeat.
  for (const _ of 'ab') await expect(api.post('/v1/login/app', login)).rejects.toThrow()
  setDebugLog(() => {})

  expect(reports).toHaveLength(1)
  expect(reports[0]).toContain('/v1/login/app')
  expect(reports[0]).toContain('"level":3,"receiver":{"address":"…"}')
  // Without lines in the log, the check for secrets below would pass on nothing.
  expect(lines.length).toBeGreaterThan(5)
  expect(reports[0]).not.toContain('梧桐路')
  expect([...reports, ...lines].join()).not.toMatch(/1380000|4711|abc|token-of/)
})

// A report can fail by its status or by a refusal inside a 200. Each case has its own path, as a
// failure with the same text as the last one would not be reported at all.
test.each([
  ['/v1/other', { status: 500, body: '' }],
  ['/v1/another', { status: 200, body: '{"status":1,"errCode":"COMM_ERR","msg":"refused"}' }],
])('a report that fails is not reported, nor told to the child', async (path, answer) => {
  answerToReports = answer
  const messages: string[] = []
  provideNotices({
    toast(text) {
      messages.push(text)
      return () => {}
    },
  })
  await expect(api.get(path)).rejects.toThrow()
  await vi.waitFor(() => expect(reports).toHaveLength(1))
  // A report about the failed report would come only after the first one, so it gets time to show
  // up.
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(reports).toHaveLength(1)
  expect(messages).not.toContain('refused')
})

test('after a start, whoever signs in waits for no earlier sign-in, and all else waits for its token', async () => {
  AppState.instance.accessToken = ''
  AppState.instance.refreshToken = 'good for a year'
  let renew = () => {}
  const renewal = new Promise<void>(resolve => {
    renew = resolve
  })
  const asked: string[] = []
  vi.stubGlobal('fetch', async (address: string) => {
    asked.push(address)
    // Holds the renewal open until `renew` is called, so that the test can see who gets through
    // meanwhile.
    if (address === '/v1/login/refreshToken') await renewal
    return Response.json({ status: 0, result: { accessToken: 'new' } })
  })
  void renewSignIn()
  const saved = api.postQuiet('/v1/stuInfo/saveInfo', {})
  // This path lies in `openAreas`, so it ends while the renewal still hangs; if it waited too, the
  // test would never get past this line.
  await api.postQuiet('/v1/sms/sendCodeForApp', {})
  expect(asked.toSorted()).toEqual(['/v1/login/refreshToken', '/v1/sms/sendCodeForApp'])
  renew()
  await saved
  expect(asked.at(-1)).toBe('/v1/stuInfo/saveInfo')
})

// `renewTokens` falls back to the token it sent, as the result here holds an access token only.
test('where the server gives no new refresh token with a new access token, the old one goes on', async () => {
  AppState.instance.refreshToken = 'good for a year'
  vi.stubGlobal('fetch', async () => Response.json({ status: 0, result: { accessToken: 'new' } }))
  await renewSignIn()
  expect(AppState.instance).toMatchObject({ accessToken: 'new', refreshToken: 'good for a year' })
})
