// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { isChildAsked } from '../asksChild'
import { LoadingMask } from './LoadingMask'
import { loadingMask } from './LoadingMaskState'
import { LoadingOverlay } from './LoadingOverlay'
import { loadingOverlay } from './ProgressOverlayState'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

test.each([
  ['a request', LoadingMask, loadingMask],
  ['a download', LoadingOverlay, loadingOverlay],
])('nothing comes by itself over a page while the child waits for %s', async (_, Sign, busy) => {
  // Fake timers must be in place before `show` sets its own. For a download, the 500 ms of each
  // pass outlast the 300 ms delay of the sign, but stay below the 4000 ms after which a wait
  // counts as long.
  vi.useFakeTimers()
  const root = createRoot(document.createElement('div'))
  const pass = () => act(() => vi.advanceTimersByTimeAsync(500))
  await act(async () => root.render(<Sign />))
  const arrived = busy.show()
  await pass()
  expect(isChildAsked()).toBe(true)
  // For a download this only schedules the hiding, so time must pass once more before the sign
  // goes.
  arrived()
  await pass()
  expect(isChildAsked()).toBe(false)
  act(() => root.unmount())
  vi.useRealTimers()
})
