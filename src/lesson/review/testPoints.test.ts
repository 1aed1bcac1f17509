/*
 * Checks that the points of a list of questions are gathered once each and split by an inner space
 * into words and sentences, and that malformed input gives two empty lists.
 */
import { expect, test } from 'vitest'
import { testPointsOf } from './testPoints'

/**
 * Without `scripts`, only the question's own point can count.
 */
const about = (test_point: string | undefined, scripts?: unknown) => ({ scriptsAll: { test_point, scripts } })

test.each([
  ['each once', [about('apple'), about('ice cream'), about('apple')], ['apple'], ['ice cream']],
  ['its own before those inside', [about('apple', [{ test_point: 'pear' }])], ['apple'], []],
  ['those inside', [about(undefined, [{ test_point: 'pear' }, {}, null])], ['pear'], []],
  ['none', [null, {}, { scriptsAll: 7 }, about(undefined)], [], []],
  ['no list', undefined, [], []],
])('what questions are about: %s', (_, questions, weakVocabularies, weakSentences) => {
  expect(testPointsOf(questions)).toEqual({ weakVocabularies, weakSentences })
})
