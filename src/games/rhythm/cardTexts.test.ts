/*
 * Checks how card texts are broken into lines, sized and marked, with `|` standing for each cut.
 */
import { expect, test } from 'vitest'
import { buildMarkedSpans, chooseSkin, linesWithin } from './cardTexts'

// The last row keeps its mark on the line, although three characters exceed the room of two.
test.each([
  ['狮子整天睡觉。', 10, '狮子整天睡觉。'],
  ['我弟弟喜欢在游泳池里游泳。', 7, '我弟弟喜欢在|游泳池里游泳。'],
  ['你好！', 2, '你好！'],
])('"%s" in lines of %i ends them with whole words', (text, room, lines) => {
  expect(linesWithin(text, line => line.length <= room).join('|')).toBe(lines)
})

// Words plus letters decide: "ice cream" gives 2 + 9 = 11, a middle card.
test.each([
  ['cat', 'card_s'],
  ['ice-cream', 'card_m'],
  ['We *like* our dog', 'card_l'],
])('"%s" has a card of its size', (text, size) => {
  expect(chooseSkin([text])).toBe(size)
})

// A whole word wins over "pancake"; "cats" has none, so its beginning is marked.
test.each([
  ['pan', 'The pancake jumped out of the |pan|.'],
  ['yo-yo', 'Up and down goes my |yo yo|.'],
  ['Cat', 'Nine |cat|s sleep.'],
])('"%s" is marked in its sentence', (word, marked) => {
  const spans = buildMarkedSpans({ text: marked.replaceAll('|', ''), colour: '' }, word)
  expect(spans.map(({ text }) => text).join('|')).toBe(marked)
})
