/*
 * Checks how dictated words are matched with the words read from a photo; the last column is the
 * one entry expected to be missing, or empty.
 */
import { expect, test } from 'vitest'
import { findWords } from './findWords'

test.each([
  ['in any order, in large letters or small', 'apple Pear', 'PEAR apple', ''],
  ['a misspelt word', 'lemon apple', 'lemen apple', 'lemon'],
  ['a phrase', 'ice_cream ice', 'ice cream ice', ''],
  ['a phrase that is not whole', 'ice_cream', 'cream ice', 'ice cream'],
  ['one copy of what was said twice', 'apple apple', 'apple', 'apple'],
  ['more than was asked', 'cat', 'the cat sat', ''],
])('%s', (_, dictated, written, missing) => {
  // An underscore stands for the space inside a phrase: 'ice_cream ice' becomes the two entries
  // 'ice cream' and 'ice'.
  const words = dictated.split(' ').map(word => word.replace('_', ' '))
  const read = written.split(' ').map((word, x) => ({ word, vertices: [{ x, y: 0 }] }))
  const result = findWords(words, read)
  expect(result.missing).toEqual(missing ? [missing] : [])
  expect(result.found).toHaveLength(words.length - result.missing.length)
})
