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
  const sign = document.getElementById('turn')!
  const { watchForeground } = await import('./foreground')
  const told: boolean[] = []
  watchForeground(inFront => told.push(inFront))
  const turn = (covered: boolean) => {
    sign.checkVisibility = () => covered
    look()
  }
  const put = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  turn(true)
  put('hidden')
  put('visible')
  turn(true)
  expect(told).toEqual([false])
  turn(false)
  expect(told).toEqual([false, true])
})
