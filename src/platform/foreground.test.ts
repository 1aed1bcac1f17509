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
  // Loaded only now, since the module looks up the sign and creates its observer while it loads.
  const { watchForeground } = await import('./foreground')
  const changes: boolean[] = []
  watchForeground(inFront => changes.push(inFront))
  const turn = (covered: boolean) => {
    sign.checkVisibility = () => covered
    look()
  }
  const put = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  // Covering reports false. Hiding and showing the page under the sign leaves the app away, so
  // neither reports again, and a repeated look at an unchanged sign sends no event.
  turn(true)
  put('hidden')
  put('visible')
  turn(true)
  expect(changes).toEqual([false])
  turn(false)
  expect(changes).toEqual([false, true])
})
