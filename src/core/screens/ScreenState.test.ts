import { autorun } from 'mobx'
import { expect, test, vi } from 'vitest'
import { observed, ScreenState } from './ScreenState'

class Lesson extends ScreenState {
  line = 0
  readonly given: string[] = []

  get last(): boolean {
    return this.line === 2
  }

  next(): void {
    this.line++
  }
}

test('a state is watchable and its operations can be passed on', () => {
  const lesson = observed(new Lesson())
  const seen: boolean[] = []
  autorun(() => seen.push(lesson.last))
  const { next } = lesson
  next()
  next()
  expect(seen).toEqual([false, true])
})

test('closing gives everything back once, in the fixed order, whatever fails', async () => {
  vi.useFakeTimers()
  const lesson = observed(new Lesson())
  const released: string[] = []
  const late = vi.fn()
  lesson.holding({ dispose: () => released.push('player') })
  lesson.after(10, late)
  lesson.every(10, late)
  lesson.atRelease('services', () => {
    released.push('service')
    throw new Error('gone already')
  })
  lesson.listening(() => released.push('listener'))
  const takenBack = lesson.atRelease('log', () => released.push('never'))
  takenBack()
  void lesson.own(Promise.resolve('late')).then(late)
  vi.stubGlobal('reportError', vi.fn())

  lesson.release()
  lesson.release()
  await vi.advanceTimersByTimeAsync(100)
  expect(released).toEqual(['service', 'listener', 'player'])
  expect(late).not.toHaveBeenCalled()
  expect(reportError).toHaveBeenCalledOnce()
  expect(lesson.signal.aborted).toBe(true)

  // A player that a late request brings is released at once.
  lesson.holding({ dispose: () => released.push('late player') })
  expect(released.at(-1)).toBe('late player')
  vi.useRealTimers()
  vi.unstubAllGlobals()
})
