import { expect, test } from 'vitest'
import { letterTimes, speak } from './speech'

test('all lines of a lesson can be asked for at once, and each is its own', async () => {
  const lines = Array.from({ length: 12 }, (_, index) => 'yes '.repeat(index + 1))
  const lengths = (await Promise.all(lines.map(line => speak(line)))).map(({ seconds }) => seconds)
  expect(lengths).toEqual([...new Set(lengths)].sort((one, other) => one - other))
})

test('a beginner can follow many short words', async () => {
  const { words } = await speak('And a snail on a leaf!', 'moq')
  expect((words.length / (words.at(-1)![1] - words[0]![0])) * 60).toBeLessThan(150)
})

test.each([
  ['Hi! Moq.', 2, [0.1, 0.3, 0.5, 0.5, 1, 1.333, 1.667, 2]],
  ['"A', 1, [0.1, 0.1]],
  ['A, b', 1, [0.1, 0.2, 0.3, 0.4]],
  ['...', 0, [0, 0, 0]],
])('the letters of "%s", heard as %i words, light up as they are heard', (text, count, times) => {
  const words: [number, number][] = [
    [0.1, 0.5],
    [1, 2],
  ]
  expect(letterTimes(text, { words: words.slice(0, count) })).toEqual(times)
})
