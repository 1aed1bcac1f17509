import { beforeEach, expect, test, vi } from 'vitest'
import { provideNotices } from '@/core/notices'
import { network } from '@/platform/network'
import { ComingFiles } from './ComingFiles'

const line = vi.hoisted(() => ({ isThere: true, isBroken: false }))
vi.mock('@/core/script/prepareLessonScript', () => ({ prepareLessonScript: async () => line.isThere }))
vi.mock('@/core/resources/courseAssets', async load => ({
  ...(await load<object>()),
  cacheCourseAssets: async (assets: Map<string, string>) => (line.isThere && !line.isBroken ? new Map() : assets),
}))

let signs: number
let leave: (() => void) | undefined
let back: (online: boolean) => void

beforeEach(() => {
  vi.useFakeTimers()
  signs = 0
  line.isThere = false
  line.isBroken = false
  vi.stubGlobal('fetch', async () => Response.json({}))
  vi.spyOn(network, 'online', 'get').mockImplementation(() => line.isThere)
  vi.spyOn(network, 'watch').mockImplementation(changed => {
    back = changed
    return () => {}
  })
  provideNotices({
    showLoadingMask: onLeave => {
      signs++
      leave = onLeave
      return () => signs--
    },
  })
  return () => vi.useRealTimers()
})

test('a line that is lost holds the next item until it is back; the child sees that, and can go', async () => {
  const leaves = vi.fn()
  const files = new ComingFiles({}, leaves)
  const arrived = vi.fn()
  void files.untilHere({ type: 'dialogue', text: 'Hello!' }, 'moq').then(arrived)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(signs).toBe(1)
  expect(arrived).not.toHaveBeenCalled()
  leave?.()
  expect(leaves).toHaveBeenCalled()
  line.isThere = true
  back(true)
  await vi.advanceTimersByTimeAsync(0)
  expect(signs).toBe(0)
  expect(arrived).toHaveBeenCalledTimes(1)
})

test('whoever leaves meanwhile takes no busy sign along', async () => {
  const files = new ComingFiles({}, () => {})
  void files.untilHere({ type: 'dialogue', text: 'Hello!' }, 'moq')
  files.dispose()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(signs).toBe(0)
})

test('one voice that its host never gives holds nobody up once all else is there', async () => {
  Object.assign(line, { isThere: true, isBroken: true })
  const files = new ComingFiles({}, () => {})
  const arrived = vi.fn()
  void files.untilHere({ type: 'dialogue', text: 'Hello!' }, 'moq').then(arrived)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(arrived).not.toHaveBeenCalled()
  void files.bringAll()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(signs).toBe(0)
  expect(arrived).toHaveBeenCalledTimes(1)
})
