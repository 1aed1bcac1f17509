// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { provideNotices } from '../notices'
import { followBack } from './history'
import { mainRouter } from './mainRouter'

beforeEach(() => {
  vi.useFakeTimers()
})

afterEach(() => {
  vi.useRealTimers()
})

test('the first page is left by a second back, unless the child stays for two seconds or touches the page', () => {
  const toast = vi.fn()
  provideNotices({ toast })
  // An extra history entry keeps the browser's back inside the app.
  const laid = vi.spyOn(history, 'pushState')
  const end = followBack(mainRouter())
  const back = () => dispatchEvent(new PopStateEvent('popstate'))
  expect(laid).toHaveBeenCalledTimes(1)
  back()
  expect(laid).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(2000)
  expect(laid).toHaveBeenCalledTimes(2)
  back()
  dispatchEvent(new Event('pointerdown'))
  vi.advanceTimersByTime(2000)
  expect(laid).toHaveBeenCalledTimes(3)
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['再按一次退出', '再按一次退出'])
  end()
})
