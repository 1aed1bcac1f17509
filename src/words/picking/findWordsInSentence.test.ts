/*
 * Checks which parts of a sentence are matched to words, with phrases, hyphens, capitals and
 * punctuation among the cases. Each expected string has one mark for each part.
 */
import { expect, test } from 'vitest'
import { findWordsInSentence } from './findWordsInSentence'

const words = ['ice', 'apples', 'ice cream', 'hat', 'T-shirt', 'hot-dog', 'please'].map(word => ({
  word,
  word_id: word,
}))

test.each([
  ['I like ice cream and ice!', '- - ice_cream ice_cream - ice'],
  ['That man has a hat.', '- - - - hat'],
  ['Apples,  please?', 'apples please'],
  ['My t-shirt', '- T-shirt'],
  ['A hot dog, please', '- hot-dog hot-dog please'],
  ['He said: "Hat, please!"', '- - hat please'],
  ['Cream ice', '- ice'],
  ['', ''],
])('%s', (sentence, found) => {
  const parts = findWordsInSentence(sentence, words)
  // A part without a word becomes "-". Both parts of "ice cream" carry the same phrase, hence
  // "ice_cream ice_cream".
  expect(parts.map(({ word }) => word?.word.replace(' ', '_') ?? '-').join(' ')).toBe(found)
})
