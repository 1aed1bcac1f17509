/*
 * Runs a `RestingThread` with a real worker, whose program is a data URL, and records the answers
 * for two askers who queue up at the same moment.
 */
import { expect, test } from 'vitest'
import { doneFor } from './http/callerOf'
import { RestingThread } from './RestingThread'

const echo = `
  export default ({ name }) => {
    if (name === 'broken') throw name
    return { name }
  }`

test('whoever asks much keeps only itself waiting, and what fails harms nobody else', async () => {
  const thread = new RestingThread<{ name: string }, { name: string }>(
    new URL(`data:text/javascript,${encodeURIComponent(echo)}`),
    10,
  )
  const done: string[] = []
  const ask = (name: string, whose: string) =>
    doneFor
      .run(whose, () => thread.ask({ name }))
      .then(
        answer => done.push(answer.name),
        error => done.push(`${error}`),
      )
  await Promise.all([
    ask('a1', 'a'),
    ask('a2', 'a'),
    ask('broken', 'a'),
    ask('a4', 'a'),
    ask('b1', 'b'),
    ask('b2', 'b'),
  ])
  // `a1` starts at once and leaves no queue behind, so `a2` heads the queues; after that `a` and
  // `b` alternate.
  expect(done).toEqual(['a1', 'a2', 'b1', 'Error: broken', 'b2', 'a4'])
})
