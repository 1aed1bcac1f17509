/*
 * Sends study time to a running backend over a line that fails in several ways, and compares the
 * hours the server has counted with those that were sent. The first test sends its saves straight
 * through `api`, the second goes through `outbox`. The second builds on the first: it uses the
 * same signed-in child and expects one hour more than the first test left.
 */
import { afterAll, expect, test, vi } from 'vitest'
import { startBackend } from '../../../backend/testing/startBackend'
import { buildSettings } from '../buildSettings'
import { AppState } from '../startup/AppState'
import { logStudyTime } from '../study/studyApi'
import { UserAccount } from '../user/UserAccount'
import { userInfo } from '../user/UserInfo'
import { api } from './api'
import { outbox } from './Outbox'

const saves = 100
const failed = vi.hoisted((): (() => void)[] => [])
/** Retries wait until every save has failed once: otherwise one could meet the faults that are meant for others. */
vi.mock('@/platform/clock', async importOriginal => ({
  ...(await importOriginal<object>()),
  // The first 99 calls hang, and the 100th releases them all. The list is never emptied, so later
  // waits, also those of the second test, end at once.
  wait: () =>
    new Promise<void>(tryAgain => {
      failed.push(tryAgain)
      if (failed.length >= saves) for (const next of failed) next()
    }),
}))

const backend = await startBackend()
afterAll(() => backend.stop())

test('a hundred saves over a bad line: none is lost, and none counts twice', async () => {
  buildSettings.apiBaseAddress = backend.address
  const development = async (path: string, body: object) => {
    const headers = { 'Content-Type': 'application/json' }
    const address = `${buildSettings.apiBaseAddress}/dev/${path}`
    return (await fetch(address, { method: 'POST', headers, body: JSON.stringify(body) })).json()
  }
  const { result: child } = await development('session', { phone: '13800009999', state: 'new' })
  AppState.instance.accessToken = child.accessToken
  // Four kinds with 25 faults each make 100, one for the first attempt of each save.
  for (const kind of ['cut', 'garbled', 'refused', 'unreachable'])
    await development('faults', { path: '/v1/eventLog', kind, times: saves / 4 })

  const hour = { event: 'STUDY_LESSON', spendTime: 3600, lessonId: 1 }
  const replies = await Promise.all(Array.from({ length: saves }, () => api.post('/v1/eventLog/saveEvent', hour)))
  expect(replies.every(reply => reply?.ok)).toBe(true)
  // Each save is one hour, so a lost one would give less than 100 and a repeated one more.
  expect((await api.get('/v1/userStudent/userInfo'))?.result).toMatchObject({ onlineHour: saves })
})

test('an hour of reading counts once, also where the server was down or its answer was lost', async () => {
  const { result } = (await api.get('/v1/userStudent/userInfo', {}, { result: userInfo })) ?? {}
  if (result) UserAccount.instance.setInfo(result)
  const ask = fetch
  const line = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  logStudyTime({ lessonId: 1, seconds: 3600 })
  await outbox.sendAgain()
  // Now the request does reach the server, but its answer is thrown away, so the deed stays noted
  // as if nothing had arrived.
  line.mockImplementation(async (...question) => {
    await ask(...question)
    throw new TypeError('Failed to fetch')
  })
  await outbox.sendAgain()
  line.mockRestore()
  // The deed goes out once more under the id it was noted with. This time the answer comes
  // through, yet the total may rise by one hour only.
  expect(await outbox.sendAgain()).toBe(true)
  expect((await api.get('/v1/userStudent/userInfo'))?.result).toMatchObject({ onlineHour: saves + 1 })
})
