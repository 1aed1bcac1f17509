/*
 * Checks the caret's place after a correction. The bar marks the caret in both texts and is taken
 * out before the call, so its index is the position given and the one expected.
 */
import { expect, test } from 'vitest'
import { caretIn } from './caretIn'

test.each([
  ['a digit is deleted', '13| 0013 8000', '13|0 0138 000'],
  ['and another put in its place', '138|0 0138 000', '138| 0013 8000'],
  ['a letter among the digits', '138 0x|013', '138 0|013'],
  ['a capital at the beginning', 'l|isa', 'L|isa'],
  ['a sign that no name has', 'Li1|sa', 'Li|sa'],
  ['a whole number is pasted', '+86 138-0013 8000|', '138 0013 8000|'],
])('the caret stays where somebody writes: %s', (_, typed, ordered) => {
  const caret = caretIn(ordered.replace('|', ''), typed.replace('|', ''), typed.indexOf('|'))
  expect(caret).toBe(ordered.indexOf('|'))
})
