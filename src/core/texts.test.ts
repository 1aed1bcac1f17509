import { expect, test } from 'vitest'
import { stripExtension, stripTildeSuffix } from './texts'

test.each([
  ['apple~2.mp3', 'apple~2', 'apple'],
  ['lesson.second.json', 'lesson', 'lesson'],
  ['cat~', 'cat~', 'cat~'],
  ['end.', 'end.', 'end.'],
  [undefined, '', ''],
])('%s without its ending is %j, and its word %j', (name, stem, word) => {
  expect(stripExtension(name)).toBe(stem)
  expect(stripTildeSuffix(stripExtension(name))).toBe(word)
})
