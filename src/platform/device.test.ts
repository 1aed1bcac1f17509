/*
 * Checks what `device.info` makes of different stubbed navigators: what the browser tells when
 * asked comes first, then the user agent.
 */
import { expect, test, vi } from 'vitest'
import { device } from './device'

const browser = 'Mozilla/5.0 (Linux; Android 10; K) AppleWebKit/537.36'
const webView = 'Mozilla/5.0 (Linux; Android 12; PAD-1 Build/SP1A; wv) AppleWebKit/537.36'
const telling = (told: object) => ({ getHighEntropyValues: async () => told })

// "13.0.0" is cut to 13, which gives level 13 + 20 = 33, while 12 gives 31. An empty model counts
// as no answer, so "K" comes from the user agent.
test.each([
  ['a web view', { userAgent: webView }, { model: 'PAD-1', systemVersion: '12', sdkLevel: 31 }],
  [
    'a browser',
    { userAgent: browser, userAgentData: telling({ model: 'Pad 5', platformVersion: '13.0.0' }) },
    { model: 'Pad 5', systemVersion: '13', sdkLevel: 33 },
  ],
  ['one that keeps it to itself', { userAgent: browser, userAgentData: telling({ model: '' }) }, { model: 'K' }],
  ['a computer', { userAgent: 'Mozilla/5.0 (X11; Linux x86_64)' }, undefined],
])('the device behind %s', async (_, navigator, info) => {
  vi.stubGlobal('navigator', navigator)
  const found = await device.info()
  if (info) expect(found).toMatchObject(info)
  else expect(found).toBeUndefined()
})
