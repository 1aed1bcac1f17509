// @vitest-environment happy-dom
// @vitest-environment-options {"url": "https://app.example/"}
import { expect, test, vi } from 'vitest'
import { isOurs } from '@/core/isOurs'
import { serverConfig } from '@/core/startup/serverConfig'
import { appProcess } from '@/platform/app'
import { openInBrowser } from './openInBrowser'

// The relative address resolves against the test environment's own origin. A URL parser reads the
// backslash as a slash, takes what stands before "@" as a user name, and drops the line break
// inside "javascript:", so each of these must be judged after parsing and not by how its text
// begins. The row with two question marks shows that rwtk goes from the query and oaid from the
// fragment, while a and c stay.
test.each<[address: string, isOwn: boolean, opened: string[]]>([
  ['/poster', true, ['https://app.example/poster']],
  ['https://web.example/week?rwtk=secret', true, ['https://web.example/week?rwtk=secret']],
  ['http://web.example/', false, ['http://web.example/']],
  ['//elsewhere.example/a', false, ['https://elsewhere.example/a']],
  ['/\\elsewhere.example/a', false, ['https://elsewhere.example/a']],
  ['https://web.example.elsewhere.example/', false, ['https://web.example.elsewhere.example/']],
  ['https://web.example@elsewhere.example/', false, ['https://web.example@elsewhere.example/']],
  ['https://elsewhere.example/?rwtk=secret&a=1#/b?oaid=7&c=2', false, ['https://elsewhere.example/?a=1#/b?c=2']],
  ['java\nscript:alert(1)//https://web.example/', false, []],
  ['weixin://web.example/', false, []],
  ['https://', false, []],
])(
  'only our own servers hear of the child, and only pages of the web are opened: %s',
  async (address, isOwn, opened) => {
    serverConfig.webUrl = 'https://web.example/'
    const asked: string[] = []
    // push gives the new length, at least 1, so the mock reports success while it records the
    // address.
    vi.spyOn(appProcess, 'open').mockImplementation(async address => Boolean(asked.push(address)))
    await openInBrowser(address)
    expect(asked).toEqual(opened)
    expect(isOurs(address)).toBe(isOwn)
  },
)
