/*
 * Checks at which round and item a saved lesson resumes, and which ids are read from a list with
 * damaged entries.
 */
import { expect, test } from 'vitest'
import { questionIds, spotToGoOn } from './goOnFrom'

/**
 * Reviews run in rounds of 30, so 65 questions give 30, 30 and 5: index 30 of round 1 rolls over
 * to [2, 0], while index 5 of round 3 is past the end.
 */
const questions = Array.from({ length: 65 }, (_, index) => `question ${index}`)

test.each([
  ['review', 1, 0, undefined],
  ['review', 1, 12, [1, 12]],
  ['review', 1, 30, [2, 0]],
  ['review', 3, 0, [3, 0]],
  ['review', 3, 5, undefined],
  ['dialogue', 1, 40, [1, 40]],
  ['dialogue', 1, 65, undefined],
  ['dialogue', 1, 1.5, undefined],
  ['correction', 1, 12, undefined],
] as const)('a %s that was left in round %i at item %f goes on at %j', (kind, roundIndex, index, expected) => {
  const spot = spotToGoOn(kind, questions, { roundIndex, index })
  expect(spot && [spot.roundIndex, spot.index]).toEqual(expected)
})

test('the server hears which questions a review has asked, however it numbers them', () => {
  const scripts = [{ id: 'a' }, { id: 12 }, { id: null }, {}, null]
  expect(questionIds({ script: { scripts } })).toEqual(['a', 12])
})
