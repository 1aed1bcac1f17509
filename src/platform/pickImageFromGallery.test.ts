// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { pickImageFromGallery } from './pickImageFromGallery'

test('whoever comes back without a photo is heard of in a web view that tells of no cancel, too', async () => {
  vi.useFakeTimers()
  const picked = pickImageFromGallery()
  // Only the focus event is sent, so the promise can settle only through the 2000 ms timer, which
  // the fake clock skips.
  dispatchEvent(new Event('focus'))
  await vi.runAllTimersAsync()
  expect(await picked).toBeUndefined()
  vi.useRealTimers()
})
