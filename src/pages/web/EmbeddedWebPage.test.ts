// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { provideNotices } from '@/core/notices'
import { observed } from '@/core/screens/ScreenState'
import { EmbeddedWebPage } from './EmbeddedWebPage'

/**
 * The smallest possible page: it offers no channels, and stand lets a test reach the protected
 * arrived.
 */
class Campaign extends EmbeddedWebPage {
  protected override channels() {
    return {}
  }
  stand(): void {
    this.arrived()
  }
}

test('a page that is late is tried anew, also when the network is back, and no busy sign outlasts that', () => {
  vi.useFakeTimers()
  // Holds one object for each busy sign still in sight, as hiding a sign removes its own object.
  const signs = new Set<object>()
  provideNotices({
    showLoadingMask() {
      const sign = {}
      signs.add(sign)
      return () => void signs.delete(sign)
    },
  })
  const page = observed(new Campaign())
  page.start()
  vi.advanceTimersByTime(10_000)
  expect(page.isLate).toBe(true)
  // Coming online retries by itself, and the call below is the second try. Each retry ends the
  // wait before it, so one sign is left and not two.
  dispatchEvent(new Event('online'))
  page.retry()
  expect(page.tries).toBe(2)
  expect(signs.size).toBe(1)
  page.stand()
  expect(page.isLate).toBe(false)
  expect(signs.size).toBe(0)
  // Once the page is there, neither the network's return nor an old timer may change its state.
  dispatchEvent(new Event('online'))
  vi.advanceTimersByTime(60_000)
  expect(page).toMatchObject({ isLate: false, tries: 2 })
  page.release()
  vi.useRealTimers()
})

test.each([
  ['that is there is shown, with a way out', async () => new Response(), { isStranger: true, isLate: false }],
  ['that is missing', async () => new Response('', { status: 404 }), { isStranger: false, isLate: true }],
  ['out of reach', async () => Promise.reject(new TypeError('Failed to fetch')), { isStranger: false, isLate: true }],
])('a page that never answers the app, and %s', async (_, answer, shown) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', answer)
  const page = observed(new Campaign())
  page.start()
  const frame = document.createElement('iframe')
  page.begin(frame)
  frame.dispatchEvent(new Event('load'))
  // Long enough for the 1500 ms of silence, but short of the 10,000 ms load limit, so the outcome
  // comes from the server's answer.
  await vi.advanceTimersByTimeAsync(2000)
  expect(page).toMatchObject(shown)
  page.release()
  vi.useRealTimers()
})
