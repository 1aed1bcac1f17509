import { expect, test } from 'vitest'
import { speak } from './speech'

test('all lines of a lesson can be asked for at once, and each is its own', async () => {
  const lines = Array.from({ length: 12 }, (_, index) => 'yes '.repeat(index + 1))
  const lengths = (await Promise.all(lines.map(line => speak(line)))).map(({ seconds }) => seconds)
  expect(lengths).toEqual([...new Set(lengths)].sort((one, other) => one - other))
})
