/*
 * Checks on fake timers when the overlay appears and goes, what its label says, and that one wait
 * doesn't disturb the next. Time passes only where a test advances it, so the limits are met to
 * the millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ProgressOverlayState } from './ProgressOverlayState'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const networkError = '网络错误，请切换网络重试！'

// Numbers are milliseconds to let pass. The sign comes 300 after `show` and goes 300 after the
// last `hide`; a new `show` within that time keeps it.
test.each([
  ['show 299', false],
  ['show 300', true],
  ['show hide 400', false],
  ['show show hide 400', true],
  ['show show hide show 300', true],
  ['show 400 hide 299', true],
  ['show 400 hide 300', false],
  ['show 400 hide 200 show 400', true],
  ['show show 400 hide 400', true],
])('after "%s" it is seen: %s', (sequence, seen) => {
  const overlay = new ProgressOverlayState()
  const open: (() => void)[] = []
  for (const step of sequence.split(' ')) {
    // Each `show` gives its own ending function, and `hide` calls the latest one still open.
    if (step === 'show') open.push(overlay.show())
    else if (step === 'hide') open.pop()?.()
    else vi.advanceTimersByTime(Number(step))
  }
  expect(overlay.visible).toBe(seen)
})

test('progress is shown, its long absence too, and on a slow line the child may leave in any case', () => {
  const overlay = new ProgressOverlayState()
  const onLeave = vi.fn()
  overlay.show(onLeave)
  vi.advanceTimersByTime(300)
  // Fractions are cut, not rounded: 0.456 gives 45%. Each step then waits 59 seconds, and as
  // progress starts the minute anew, no error comes until the further second after the loop.
  for (const [fraction, label] of [
    [0.456, '45%'],
    [0.999, '99%'],
    [1, '100%'],
  ] as const) {
    overlay.applyProgress(fraction)
    expect(overlay.label).toBe(label)
    vi.advanceTimersByTime(59_000)
    expect(overlay).toMatchObject({ failed: false, canLeave: true })
  }
  vi.advanceTimersByTime(1000)
  expect(overlay).toMatchObject({ label: networkError, visible: true })
  overlay.leave()
  expect(overlay.visible).toBe(false)
  expect(onLeave).toHaveBeenCalledTimes(1)
})

test('two downloads that were announced count as one, and only they', () => {
  const overlay = new ProgressOverlayState()
  const labels: (string | undefined)[] = []
  const download = () => {
    const end = overlay.show()
    vi.advanceTimersByTime(300)
    for (const fraction of [0.5, 1]) {
      overlay.applyProgress(fraction)
      labels.push(overlay.label)
    }
    end()
  }
  // Each of the two fills half: 0.5 of the first is 25%, its end 50%, then 75% and 100%. The third
  // wasn't announced and counts from 0 again.
  overlay.expect(2)
  for (let times = 0; times < 3; times++) download()
  expect(labels).toEqual(['25%', '50%', '75%', '100%', '50%', '100%'])
})

test('a wait leaves nothing to the next one, whether it was seen, hidden in time or left by the child', () => {
  const overlay = new ProgressOverlayState()
  const endUnseen = overlay.show()
  // Progress that comes before the sign is seen must not show up as the label of the next wait.
  overlay.applyProgress(1)
  endUnseen()
  const endLeft = overlay.show()
  vi.advanceTimersByTime(300)
  expect(overlay).toMatchObject({ visible: true, label: undefined })
  overlay.leave()
  const end = overlay.show()
  // The wait that the child left ends late, and must not end the new one.
  endLeft()
  // The minute runs from `show`, not from the sign's appearance 300 later: 59,900 is too soon, 100
  // more is enough.
  vi.advanceTimersByTime(59_900)
  expect(overlay).toMatchObject({ visible: true, label: undefined })
  vi.advanceTimersByTime(100)
  expect(overlay.label).toBe(networkError)
  end()
  // Progress after the end must neither set a label nor leave a timer running.
  overlay.applyProgress(0.5)
  vi.advanceTimersByTime(300)
  expect(overlay.visible).toBe(false)
  expect(overlay.label).toBeUndefined()
  expect(vi.getTimerCount()).toBe(0)
})
