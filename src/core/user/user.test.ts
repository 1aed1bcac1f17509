import { parse } from 'valibot'
import { beforeEach, expect, test, vi } from 'vitest'
import { buildSettings } from '../buildSettings'
import { forgetOldestTap } from '../events/guardedTap'
import { mainRouter } from '../routes/mainRouter'
import { childState } from './childState'
import { isLoginPage, loginWithPage } from './loginWithPage'
import { ScoreNotifier } from './ScoreNotifier'
import { UserAccount } from './UserAccount'
import { userInfo } from './UserInfo'

beforeEach(() => {
  buildSettings.apiBaseAddress = 'https://api.test/edu'
})

test.each([
  ['https://api.test/edu/v1/login/scan?x=1', true],
  ['https://api.test/edu/v1/login/../../other', false],
  ['https://api.test/v1/login/scan', false],
  ['https://api.test@evil.test/edu/v1/login/', false],
  ['https://evil.test/?https://api.test/edu/v1/login/', false],
  ['nonsense', false],
])('the service signs in from %s: %s', (address, own) => {
  expect(isLoginPage(address)).toBe(own)
})

test('a page that says who somebody is may say it as JSON, or as JSON in JSON', async () => {
  const close = vi.fn()
  const page = 'https://api.test/edu/v1/login/scan'
  const newcomer = JSON.stringify({ result: { isNew: true, tmpId: 7, name: 'a "b" \\' } })
  for (const text of [newcomer, JSON.stringify(newcomer)]) {
    mainRouter().go('/one_key_login')
    await loginWithPage(page, text, close)
    expect(mainRouter().stack.top?.content).toMatchObject({ name: '/phone_bind', args: 7 })
    forgetOldestTap()
  }
  expect(await loginWithPage(page, '<html>', close)).toBe(false)
  expect(close).toHaveBeenCalledTimes(3)
})

test.each([{ restScore: 5 }, { customer: { restScore: 5 } }, { guestCustomer: { restScore: 5 } }])(
  'a child has its coins, wherever the server tells of them: %o',
  told => {
    UserAccount.instance.setInfo(parse(userInfo, { id: 7, ...told }))
    expect(ScoreNotifier.instance.restScore).toBe(5)
  },
)

test('the next child on the tablet finds nothing of the one before', () => {
  class Choice {
    pack?: string
    words: string[] = []
  }
  const choice = childState(Choice)
  Object.assign(choice, { pack: 'Animals', words: ['cat'] })
  UserAccount.instance.forget()
  expect(choice).toEqual(new Choice())
})
