/*
 * Checks the event buses and the guard against double taps under fake timers. Buses, handlers and
 * remembered taps live in the modules and outlast a single test, so time is moved on after each
 * test until the pending timers have run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setDebugLog } from '@/platform/log'
import { AppEvent, AppEventBus, appEventsOfType, LessonProgressEvent, postAppEvent, TypedEventBus } from './appEvents'
import { runGuardedTap } from './guardedTap'

beforeEach(() => {
  vi.useFakeTimers()
})

afterEach(async () => {
  // Taps are remembered for 2000 ms and handlers leave after 400 ms, so 5000 ms clears both before
  // the real timers return.
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
})

test('events reach listeners later, by kind, and one failing handler ends only its own round', async () => {
  const events: string[] = []
  const logged: string[] = []
  setDebugLog(text => logged.push(text))
  appEventsOfType('audio').listen(event => events.push(`audio ${event.value}`))
  TypedEventBus.on(LessonProgressEvent).listen(({ levelId }) => events.push(`further in ${levelId}`))
  TypedEventBus.on().listen(event => events.push(event instanceof AppEvent ? 'app event' : 'any'))
  AppEventBus.registerHandler('broken', () => {
    throw new Error('no')
  })
  AppEventBus.registerHandler('after', () => events.push('after the broken one'))

  postAppEvent('audio', 'playing')
  postAppEvent('choose', '/home_stage')
  TypedEventBus.fire(new LessonProgressEvent(3, { lessonId: 1, stage: 1, score: 1 }))
  // `fire` only queues a microtask, so nothing has arrived yet; the one awaited promise below lets
  // the queued rounds run.
  expect(events).toEqual([])
  await Promise.resolve()
  // The "choose" event reaches no listener for "audio", and app events go over the other bus, so
  // "any" comes just once. "after the broken one" is absent because an error ends the dispatch
  // loop.
  expect(events).toEqual(['audio playing', 'further in 3', 'any'])
  expect(logged).toContain('eventbus: Received: audio playing')
  expect(logged).toContain('eventbus: errorError: no')

  AppEventBus.unregisterHandlerLater('broken')
  // One millisecond past the 400 ms after which the handler is removed.
  await vi.advanceTimersByTimeAsync(401)
  postAppEvent('unfocus', '')
  await Promise.resolve()
  expect(events.at(-1)).toBe('after the broken one')
  AppEventBus.unregisterHandlerLater('after')
})

test.each([
  {
    taps: [
      ['A', 0],
      ['A', 100],
    ],
    runs: 'A',
  },
  {
    taps: [
      ['A', 0],
      ['B', 10],
      ['A', 20],
    ],
    runs: 'ABA',
  },
  {
    taps: [
      ['A', 0],
      ['A', 2100],
    ],
    runs: 'AA',
  },
  {
    taps: [
      ['', 0],
      ['', 10],
    ],
    runs: '..',
  },
  // The oldest tag goes when any window ends, so the newest still blocks.
  {
    taps: [
      ['A', 0],
      ['B', 1500],
      ['B', 3000],
      ['B', 3600],
    ],
    runs: 'ABB',
  },
] as { taps: [string, number][]; runs: string }[])('taps $taps run $runs', async ({ taps, runs }) => {
  let done = ''
  let now = 0
  for (const [tag, at] of taps) {
    // The times in the table count from the start, so the clock moves on by the difference: from
    // 10 to 20 is 10 ms.
    await vi.advanceTimersByTimeAsync(at - now)
    now = at
    // The action runs before the first wait inside, so the promise needn't be awaited. Only the
    // newest tag blocks: in A, B, A the third tap finds B last and runs.
    void runGuardedTap(() => {
      done += tag || '.'
    }, tag)
  }
  expect(done).toBe(runs)
})
