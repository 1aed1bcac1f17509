/*
 * Plays small animations on a skeleton of two bones and checks what callers see: events, the
 * results of `play`, and positions. `step` advances the time, sets the pose and hands over what
 * was heard since the last call, so the order of calls within a test matters.
 */
import { expect, test } from 'vitest'
import { AnimationState } from './AnimationState'
import { readSkeleton } from './readSkeleton'
import { Skeleton } from './Skeleton'

const moved = (value: number) => ({ root: { translatex: [{ value: 0 }, { time: 1, value }] } })

function playing() {
  const data = readSkeleton(
    {
      bones: [{ name: 'root' }, { name: 'head', parent: 'root' }],
      animations: {
        walk: { bones: moved(100), events: [{ name: 'left' }, { time: 0.5, name: 'right' }] },
        nod: { bones: { head: { translatex: [{ value: 5 }, { time: 1, value: 5 }] } } },
        still: {},
      },
    },
    { pages: [], regions: new Map() },
  )
  const state = new AnimationState(new Skeleton(data))
  const events: string[] = []
  const hear = (name: string) => (played: boolean) => events.push(`${name} ${played}`)
  state.onEvent = ({ name }) => events.push(name)
  const step = async (...times: number[]) => {
    for (const time of times) {
      state.advance(time)
      state.pose()
      // Lets the `then` of a finished `play` run, so that its entry lands in the step that ended
      // it.
      await Promise.resolve()
    }
    return events.splice(0)
  }
  return { state, hear, step, at: (bone: string) => state.skeleton.positionOf(bone)?.x }
}

test('events and ends come once, in their order, in every round', async () => {
  const { state, hear, step, at } = playing()
  state.play('walk').then(hear('once'))
  expect(await step(0.4, 0.4, 0.4, 0.4)).toEqual(['left', 'right', 'once true'])
  expect(state.resting).toBe(true)
  expect(at('root')).toBe(100)

  state.play('walk', true).then(hear('round'))
  // The third step passes the end at 1 and goes on to 0.2, which reports `left` again. The promise
  // is told only after that step, so `round true` follows.
  expect(await step(0.4, 0.4, 0.4, 0.4)).toEqual(['left', 'right', 'left', 'round true', 'right'])
  expect(state.resting).toBe(false)
})

test('whoever waits is told, however it ends', async () => {
  const { state, hear, step } = playing()
  state.play('fly').then(hear('unknown'))
  state.play('walk').then(hear('replaced'))
  state.play('nod').then(hear('cleared'))
  state.clear()
  // An animation without keys is over at the first advance, even by 0, and counts as played.
  state.play('still').then(hear('empty'))
  state.play('nod', false, { track: 1 }).then(hear('left'))
  expect(await step(0)).toEqual(['unknown false', 'replaced false', 'cleared false', 'empty true'])
  state.end()
  expect(await step(0)).toEqual(['left false'])
})

test('higher tracks move only what they name; a new animation takes over softly, the first one at once', async () => {
  const { state, step, at } = playing()
  // No animation has been posed yet, so `walk` begins without a transition and stands at 5 after
  // 0.05 seconds.
  await step(0)
  void state.play('walk', true)
  void state.play('nod', true, { track: 1 })
  await step(0.05)
  expect(at('root')).toBeCloseTo(5)
  await step(0.45)
  expect([at('root'), at('head')]).toEqual([50, 55])
  void state.play('still', false, { mix: 0.2 })
  // Halfway through the transition the eased share is 0.5 * 0.5 * (3 - 1) = 0.5, so the root is
  // between 50 and 0.
  await step(0.1)
  expect(at('root')).toBeCloseTo(25)
  await step(0.1)
  expect(at('root')).toBe(0)
})

test('time runs as fast as it is told', async () => {
  const { state, step, at } = playing()
  void state.play('walk', true)
  state.timeScale = 2
  await step(0.25)
  state.timeScale = 0
  await step(5)
  expect(at('root')).toBe(50)
  expect(state.resting).toBe(true)
})
