import { expect, test } from 'vitest'
import { percentOf, splitIntoWords, stripTildeSuffix, wordToFileStem } from './texts'

test.each([
  ['apple~2', 'apple'],
  ['cat~', 'cat~'],
  ['', ''],
])('the word of "%s" is "%s"', (name, word) => {
  expect(stripTildeSuffix(name)).toBe(word)
})

test('whole percent are what is whole', () => {
  expect([0.876, 29 / 50, 0.29, 2 / 3, 1].map(percentOf)).toEqual(['87%', '58%', '29%', '66%', '100%'])
})

test.each([
  ['Hello, Jim!', 'hello_jim'],
  ["  It's -- two~3 ", "it's_two~3"],
])('the sound of "%s" is named %s', (line, stem) => {
  expect(wordToFileStem(line)).toBe(stem)
})

test.each([
  ['Hi, <player>! Come on.', /<player>/gi, ['Hi, ', '<player>', '! Come on.']],
  ['One, two ... three!', / /g, ['One,', 'two', 'three!']],
  ['', / /g, []],
])('"%s" is cut at %s', (sentence, separator, pieces) => {
  expect(splitIntoWords(sentence, separator)).toEqual(pieces)
})
