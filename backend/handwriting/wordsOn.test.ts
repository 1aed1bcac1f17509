/*
 * Runs made-up lines through `wordsOn` and compares the words, their order and their corners with
 * what is expected.
 */
import { expect, test } from 'vitest'
import { wordsOn } from './wordsOn'

/**
 * Ten units of width for each character make the estimated letter width exactly 10, so expected
 * corners can be worked out by hand.
 */
const line = (text: string, y = 0, x = 0) => ({ text, x, y, width: 10 * text.length, height: 20 })
const wordsIn = (...lines: ReturnType<typeof line>[]) => wordsOn(lines).map(({ word }) => word)

test.each([
  ['ice cream', ['ice', 'cream']],
  ['3. apple', ['apple']],
  ['12)apple', ['apple']],
  ['Il. apple', ['apple']],
  ['S. apple', ['apple']],
  ['Mr. Green', ['Mr.', 'Green']],
  ['I am 6', ['I', 'am']],
  ['lemen', ['lemen']],
])('"%s" has the words %j', (text, words) => {
  expect(wordsIn(line(text))).toEqual(words)
})

test('two columns are read row by row, also where the paper lies askew', () => {
  // The middles of "apple" and "peach" lie 6 apart, less than half a line's height (10), so they
  // form one row.
  expect(wordsIn(line('pear', 104, 300), line('apple', 0), line('lemon', 100), line('peach', 6, 300))).toEqual([
    'apple',
    'peach',
    'lemon',
    'pear',
  ])
})

test('each word has the corners of its own place', () => {
  // "1." takes two letters of 10, so "ice" runs from 20 to 50; "cream" begins at character 6, so
  // from 60 to 110.
  expect(wordsOn([line('1.ice cream', 40)]).map(({ vertices }) => [vertices[0], vertices[2]])).toEqual([
    [
      { x: 20, y: 40 },
      { x: 50, y: 60 },
    ],
    [
      { x: 60, y: 40 },
      { x: 110, y: 60 },
    ],
  ])
})
