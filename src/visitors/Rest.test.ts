// @vitest-environment happy-dom

import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Rest, restMs } from './Rest'

// Rest counts with setTimeout, so its four seconds pass here only when a step advances the clock.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const finger = (what: string) => document.dispatchEvent(new Event(what))
const steps: Record<string, (rest: Rest) => unknown> = {
  free: rest => rest.setFree(true),
  covered: rest => rest.setFree(false),
  touched: () => finger('pointerdown'),
  'let go': () => finger('pointerup'),
  // Rest treats a cancelled pointer like a lifted one, so the count starts again from here.
  scrolled: () => finger('pointercancel'),
  'nearly four seconds': () => vi.advanceTimersByTimeAsync(restMs - 1),
  'a moment': () => vi.advanceTimersByTimeAsync(1),
}

// A touch or a cover stops the count and a later start begins from zero: in the last story 3999 ms
// pass after the second "free", one short of 4000. While a finger stays down no count runs at all.
test.each([
  ['free, nearly four seconds', false],
  ['free, nearly four seconds, a moment', true],
  ['free, nearly four seconds, touched, nearly four seconds, nearly four seconds', false],
  ['free, nearly four seconds, touched, let go, nearly four seconds', false],
  ['free, touched, scrolled, nearly four seconds, a moment', true],
  ['free, nearly four seconds, covered, a moment, free, nearly four seconds', false],
])('a home page that was %s: at rest is %s', async (story, rests) => {
  const rest = new Rest()
  let came = false
  void rest.come().then(() => {
    came = true
  })
  for (const step of story.split(', ')) await steps[step]?.(rest)
  // Disposing first keeps the time that passes next from completing a rest the story didn't reach.
  rest.dispose()
  await vi.advanceTimersByTimeAsync(restMs)
  expect(came).toBe(rests)
})
