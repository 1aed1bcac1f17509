/*
 * Runs the way from the first page to the login, and the config and patch checks beside it,
 * against a `fetch` that notes each address and answers with `config`. Both variables are reset
 * before each test. The settings, the server config, the router and the last patch result are
 * shared by the whole file, so several tests put back what they changed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { appProcess, patchUpdater } from '@/platform/app'
import { setClock } from '@/platform/clock'
import { appSettings } from '@/platform/settings'
import { provideNotices, type ToastOptions } from '../notices'
import { mainRouter } from '../routes/mainRouter'
import { checkForPatch } from './checkForPatch'
import { fetchBaseConfig } from './fetchBaseConfig'
import { PrivacyGate } from './PrivacyGate'
import { addressOnHost, applyBaseConfig, serverConfig } from './serverConfig'

vi.mock('@/platform/display', () => ({ keepScreenAwake: async () => {} }))
// The real one looks for a patch by itself, which would leave a fresh result behind for the patch
// test.
vi.mock('./downloadWholeApp', () => ({ downloadWholeApp: async () => {} }))

const addresses: string[] = []
let config: unknown

beforeEach(() => {
  addresses.length = 0
  config = { status: 0, result: { isAppReview: true } }
  vi.stubGlobal('navigator', { userAgent: '', onLine: true })
  vi.stubGlobal('__APP_VERSION__', '1.0.0')
  vi.stubGlobal('__APP_BUILD__', '1')
  vi.stubGlobal('fetch', async (address: string) => {
    // Only the path is noted, because the query carries values of the device.
    addresses.push(address.split('?')[0] ?? '')
    return new Response(JSON.stringify(config))
  })
})

test('nothing is asked of any server before the guardian agrees; from then on the app starts by itself', async () => {
  const gate = new PrivacyGate()
  await gate.start()
  expect(gate.showAgreement).toBe(true)
  expect(addresses).toEqual([])

  gate.agreeAsGuardian()
  await vi.waitFor(() => expect(mainRouter().stack.top?.content.name).toBe('/one_key_login'))
  expect(addresses).toEqual(['/v1/source/config'])
  expect(serverConfig.reviewMode).toBe(true)

  // A second gate stands for the next start: it finds the stored consent and goes on without
  // asking.
  const next = new PrivacyGate()
  await next.start()
  expect(next.showAgreement).toBe(false)
  // Drops the stored consent and config, as a kept config would be used in later tests before the
  // server's answer.
  appSettings.clear()
})

// 'old/' stands for the hosts already in use. Only the first case replaces them, split at the
// comma; a channel under review keeps them even though an address is given.
test.each([
  ['two hosts', { sourceUrl: 'a/,b/' }, ['a/', 'b/']],
  ['none', {}, ['old/']],
  ['an empty text', { sourceUrl: '' }, ['old/']],
  ['a review of this channel', { sourceUrl: 'a/', isChannelReview: true }, ['old/']],
])('resource hosts after %s', (_, given, hosts) => {
  serverConfig.resourceHosts = ['old/']
  applyBaseConfig(given)
  expect(serverConfig.resourceHosts).toEqual(hosts)
})

test('courses have a host of their own, and a whole address stays as it is', () => {
  // Remembers the hosts in use, which the last line of the test applies again.
  const { resourceSourceUrl: jw_sourceUrl, baseUri } = serverConfig
  applyBaseConfig({ jw_sourceUrl: 'courses.test/', baseUri: 'all.test' })
  // One host ends with a slash and the other doesn't, yet both results have exactly one slash
  // between host and path.
  expect(addressOnHost('courses/cards/cat.webp')).toBe('courses.test/courses/cards/cat.webp')
  expect(addressOnHost('posters/week.svg')).toBe('all.test/posters/week.svg')
  expect(addressOnHost('https://other.test/week.svg')).toBe('https://other.test/week.svg')
  applyBaseConfig({ jw_sourceUrl, baseUri })
})

test('a version that is too old says so, then opens a shop', async () => {
  const open = vi.spyOn(appProcess, 'open').mockResolvedValue(true)
  // The shops are tried in order, so two addresses are refused before this one is opened.
  vi.spyOn(appProcess, 'canOpen').mockImplementation(async address => address.startsWith('oppo'))
  const toast = vi.fn((_text: string, _options?: ToastOptions) => () => {})
  provideNotices({ toast })
  // The number in `webUrl` doesn't keep the config from being accepted: the notice still comes.
  config = { status: 0, result: { isForceUpdate: true, webUrl: 5 } }
  await fetchBaseConfig()
  await vi.waitFor(() => expect(toast).toHaveBeenCalled())
  const [text, options] = toast.mock.calls[0]!
  expect(text).toBe('当前App版本过低,无法正常使用，请您更新到最新版本')
  // The mocked notice never closes by itself, so the test calls what would follow.
  options?.onClose?.()
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringMatching(/^oppomarket/)))
})

test('a patch is looked for once in 30 seconds, and offered at a home page when it is in place', async () => {
  let now = 1_000_000
  setClock({ now: () => now })
  const check = vi.spyOn(patchUpdater, 'check').mockResolvedValue('outdated')
  vi.spyOn(patchUpdater, 'current').mockResolvedValue(7)
  const toast = vi.fn(() => () => {})
  provideNotices({ toast })
  // Two calls at once share one running check; the third, just after, gets the remembered number.
  expect(await Promise.all([checkForPatch(), checkForPatch()])).toEqual([7, 7])
  expect(await checkForPatch()).toBe(7)
  expect(check).toHaveBeenCalledTimes(1)
  // The patch is in place by now, but the prompt waits for a home page.
  expect(toast).not.toHaveBeenCalled()
  mainRouter().go('/choose_page')
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('更新完成，请重启App使用最新版!', expect.anything()))
  // At exactly 30 seconds the result is no longer fresh, because the age has to be below the
  // limit.
  now += 30_000
  await checkForPatch()
  expect(check).toHaveBeenCalledTimes(2)
  setClock(undefined)
})
