// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'

test('held upright, the app is out of sight behind the sign; put away meanwhile, it leaves and returns once', async () => {
  let look = () => {}
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(seen: () => void) {
        look = seen
      }
      observe() {}
    },
  )
  document.body.innerHTML = '<button id="turn"></button>'
  const width = vi.spyOn(document.getElementById('turn')!, 'offsetWidth', 'get')
  const { watchForeground } = await import('./foreground')
  const told: boolean[] = []
  watchForeground(inFront => told.push(inFront))
  const turn = (covered: number) => {
    width.mockReturnValue(covered)
    look()
  }
  const put = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  turn(800)
  put('hidden')
  put('visible')
  turn(820)
  expect(told).toEqual([false])
  turn(0)
  expect(told).toEqual([false, true])
})
