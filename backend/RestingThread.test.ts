import { expect, test } from 'vitest'
import { RestingThread } from './RestingThread'

const echo = `
  import { parentPort } from 'node:worker_threads'
  parentPort.on('message', ({ name }) => parentPort.postMessage(name === 'broken' ? { error: name } : { name }))`

test('whoever asks much keeps only itself waiting, and what fails harms nobody else', async () => {
  const thread = new RestingThread<{ name: string }, { name: string }>(
    new URL(`data:text/javascript,${encodeURIComponent(echo)}`),
    10,
  )
  const done: string[] = []
  const ask = (name: string, whose: number) =>
    thread.ask({ name }, whose).then(
      answer => done.push(answer.name),
      error => done.push(`${error}`),
    )
  await Promise.all([ask('a1', 1), ask('a2', 1), ask('broken', 1), ask('a4', 1), ask('b1', 2), ask('b2', 2)])
  expect(done).toEqual(['a1', 'a2', 'b1', 'Error: broken', 'b2', 'a4'])
})
