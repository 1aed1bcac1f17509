import { expect, test } from 'vitest'
import { letterTimes, speak } from './speech'

test('all lines of a lesson can be asked for at once, and each is its own', async () => {
  const lines = Array.from({ length: 12 }, (_, index) => 'yes '.repeat(index + 1))
  const lengths = (await Promise.all(lines.map(line => speak(line)))).map(({ seconds }) => seconds)
  expect(lengths).toEqual([...new Set(lengths)].sort((one, other) => one - other))
})

test.each([
  ['Hi! Moq.', 2, [0.1, 0.2, 0.3, 0.4, 1, 1.25, 1.5, 1.75]],
  ['Hi Moq', 1, [0.1, 0.167, 0.233, 0.3, 0.367, 0.433]],
  ['A, b', 1, [0.1, 0.2, 0.3, 0.4]],
  ['...', 0, [0, 0, 0]],
])('the letters of "%s", said in %i phrases, light up as they are heard', (text, count, times) => {
  const phrases: [number, number][] = [
    [0.1, 0.5],
    [1, 2],
  ]
  expect(letterTimes(text, { phrases: phrases.slice(0, count) })).toEqual(times)
})
