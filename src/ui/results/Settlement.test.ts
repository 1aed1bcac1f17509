import { expect, test, vi } from 'vitest'
import { learningResult } from './learningResult'
import { Settlement } from './Settlement'

test('stars that come late are seen on the open page, also after a refusal', async () => {
  vi.useFakeTimers()
  const page = new AbortController()
  const settlement = new Settlement(learningResult, { point: 60 })
  const seen = () => [settlement.isComing, settlement.result]
  let reply: object | undefined
  vi.stubGlobal('fetch', async () => {
    if (reply) return Response.json(reply)
    throw new TypeError('Failed to fetch')
  })
  void settlement.keep({ path: '/settle', body: {} }, page.signal)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(seen()).toEqual([true, { point: 60 }])
  reply = { status: 1 }
  await vi.advanceTimersByTimeAsync(6000)
  expect(seen()).toEqual([true, { point: 60 }])
  reply = { status: 0, result: { point: 60, star: 2 } }
  await vi.advanceTimersByTimeAsync(6000)
  expect(seen()).toEqual([false, { point: 60, star: 2 }])
  page.abort()
})
