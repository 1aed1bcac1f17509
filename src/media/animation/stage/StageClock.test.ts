/*
 * Drives a clock by hand and records in `done` which promises and endings come through, and in
 * what order, across a pause and after closing.
 */
import { expect, test } from 'vitest'
import { evenly, StageClock } from './StageClock'

/** Advances the clock in frames of 20 ms, with all that they lead to. */
async function run(clock: StageClock, milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 20) {
    clock.advance(20)
    // Lets promise callbacks run between frames, as they would on a real stage.
    await Promise.resolve()
  }
}

test('a pause holds waits, moves and what follows a voice, and all go on from there', async () => {
  const clock = new StageClock()
  const done: string[] = []
  let progress = 0
  let endVoice = () => {}
  const voice = new Promise<void>(resolve => {
    endVoice = resolve
  })
  void clock.wait(100).then(() => done.push('waited'))
  void clock.tween(200, part => (progress = part), evenly).then(() => done.push('moved'))
  void clock.during(voice).then(() => done.push('said'))

  // Three frames of 20 ms: the tween stands at 60 / 200 = 0.3, and the wait still lacks 40 ms.
  await run(clock, 60)
  clock.pause()
  endVoice()
  await run(clock, 1000)
  expect(progress).toBe(0.3)
  expect(done).toEqual([])

  clock.resume()
  await run(clock, 60)
  expect(progress).toBe(0.6)
  // The voice ended in the pause, so `resume` lets it go before any frame; the wait follows at 100
  // ms.
  expect(done).toEqual(['said', 'waited'])
  await run(clock, 80)
  expect(progress).toBe(1)
  expect(done).toEqual(['said', 'waited', 'moved'])
})

test('once the stage has closed, nothing that waited for it goes on, and what belongs to it is given back', async () => {
  const clock = new StageClock()
  const done: string[] = []
  void clock.wait(20).then(() => done.push('waited'))
  clock.pause()
  void clock.running().then(() => done.push('ran'))
  clock.atEnd(() => done.push('given back'))
  // The trailing call cancels the ending at once, so `dispose` never runs it.
  clock.atEnd(() => done.push('taken away before'))()
  clock.dispose()
  clock.atEnd(() => done.push('given back at once'))
  clock.resume()
  await run(clock, 100)
  void clock.during(Promise.resolve()).then(() => done.push('said'))
  await run(clock, 100)
  expect(done).toEqual(['given back', 'given back at once'])
})
