/*
 * Checks how QuestionItem cuts a text into gaps and fills them from left to right, and how Dealer
 * hands the pieces out to moles. Real questions go into the dealer, so a change to the cutting of
 * gaps shows in both.
 */
import { expect, test } from 'vitest'
import { Dealer } from './Dealer'
import { QuestionItem } from './questions'

const entry = (text: string) => ({ text, chinese: '', image: '' })
/**
 * The sight word steps in for "keyword" where no key word occurs, as in "Look at the moon!".
 */
const hint = (mode: string, keyWords: string[] = []) => ({ mode, keyWords, sightWords: ['the'] })

test.each([
  ['first', 'cat', '_at', ['c']],
  ['back50', 'apple', 'app__', ['le']],
  ['vowel', 'banana', 'b_n_n_', ['a', 'a', 'a']],
  ['vowel', 'sky', '___', ['sky']],
  ['completely', 'big red bus', '___ ___ ___', ['big', 'red', 'bus']],
  ['keyword', 'The hen sees the ice cream.', 'The ___ sees the ___ _____.', ['hen', 'ice cream']],
  ['keyword', 'Look at the moon!', 'Look at ___ moon!', ['the']],
  ['', 'cat', 'cat', ['cat']],
])(
  '"%s" takes from "%s" what the moles carry, and it is whole again once all is back',
  (mode, text, pattern, pieces) => {
    const written = () => question.flow.map(word => word.text).join('')
    // "he" is part of "The" and "hen", and "ice" begins "ice cream": the patterns come out only if
    // whole words count and the longer one wins.
    const question = new QuestionItem(entry(text), hint(mode, ['he', 'hen', 'ice', 'ice cream']))
    expect(written()).toBe(pattern)
    expect(question.pieces.map(piece => piece.text)).toEqual(pieces)
    for (const piece of question.pieces) {
      expect(question.isSolved).toBe(false)
      // Must come before fillIn, which moves wantedPiece on to the next gap.
      expect(question.fits(piece)).toBe(true)
      question.fillIn()
    }
    expect(question.isSolved).toBe(true)
    expect(written()).toBe(text)
  },
)

test('the next gap stands out among the others, until it is filled', () => {
  const question = new QuestionItem(entry('Go up!'), hint('vowel'))
  const states = () => question.flow.map(({ text, state }) => `${text} ${state}`)
  expect(states()).toEqual(['G there', '_ next', '  there', '_ missing', 'p! there'])
  question.fillIn()
  // The filled "o" joins the text before the next gap, so five parts become three.
  expect(states()).toEqual(['Go  there', '_ next', 'p! there'])
})

test('however often a letter is missing, one mole at a time has it', () => {
  const questions = ['banana', 'apple', 'hen', 'lion'].map(text => new QuestionItem(entry(text), hint('vowel')))
  const [first] = questions
  const dealer = new Dealer(questions)
  const up = dealer.deal(3, first!, [])
  const texts = [...up, ...dealer.deal(1, first!, up)].map(({ text }) => text)
  // The vowels here are a, e, i and o, so four moles with different pieces use up all there are.
  expect(new Set(texts)).toHaveLength(4)
  expect(texts).toContain('a')
})

test('three words are enough for three moles, and one of them is always right', () => {
  const questions = ['cat', 'dog', 'hen'].map(text => new QuestionItem(entry(text), hint('')))
  const dealer = new Dealer(questions)
  for (const question of questions) {
    dealer.restart(1)
    // Five are asked for, but the three words give only three different pieces.
    const pieces = dealer.deal(5, question, [])
    expect(pieces.map(({ text }) => text).sort()).toEqual(['cat', 'dog', 'hen'])
  }
})
