/*
 * Checks which days follow today's sentence, with a letter for each day.
 */
import { expect, test } from 'vitest'
import { daysAfter } from './SevenDays'

const say = (words: string) => words.split(' ').map(says => ({ says, card: '' }))

// In the last row only five days follow c, so the first seven stand in.
test.each([
  ["after a unit's first course", 'b c d e f g h e f g h i j k', 'a', 'b c d e f g h'],
  ['after its third one, on into the next unit', 'b c d e f g h e f g h i j k', 'c', 'd e f g h i j'],
  ['where nothing follows', 'b c d e f g h', 'c', 'b c d e f g h'],
])('the next seven days %s', (_, known, today, following) => {
  expect(daysAfter(say(known), [today])).toEqual(say(following))
})
