import type { Account } from '../model/account'
import { knownWord, type WordResult } from './answers'
import { isDue, urgencyOf } from './memory'
import { isLearnt, type Known, wordsFor } from './packs'
import { askWord, readAloud, showWord } from './questions'

export interface Stage {
  type: 'flow' | 'check' | 'challenge'
  scripts: object[]
}

const newWords = 10
const reviewed = 20
const judged = 20
/** In a round, one of so many new words is also read aloud. */
const aloud = 4

/**
 * The round that teaches a pack: ten words that aren't learnt yet, or where all are, those that are most likely
 * forgotten.
 */
export function learningRound(child: Account, pack: { wordIds: string[] }, today: number): Stage[] {
  const words = wordsFor(child, pack)
  const fresh = words.filter(word => !isLearnt(word)).slice(0, newWords)
  return fresh.length ? teach(child, fresh) : ask(child, mostUrgent(words, today).slice(0, newWords))
}

/** The round that reviews the words that are due, of all packs. */
export function reviewRound(child: Account, today: number): Stage[] {
  return ask(child, mostUrgent(dueWords(child, today), today).slice(0, reviewed))
}

export const dueWords = (child: Account, today: number): Known[] =>
  wordsFor(child, { wordIds: Object.keys(child.words) }).filter(({ known }) => isDue(known, today))

/**
 * The round where the child says which words it knows: first those that it hasn't judged yet, then those that it didn't
 * know.
 */
export function judgingRound(child: Account, pack: { wordIds: string[] }): Stage[] {
  const words = wordsFor(child, pack)
  const notJudged = words.filter(({ known }) => known.status === -1)
  const notKnown = words.filter(({ known }) => known.status === 0)
  const shown = [...notJudged, ...notKnown].slice(0, judged)
  return stages({ type: 'check', scripts: shown.map(({ word }) => showWord(word)) })
}

/** The round with all words of a course, or of a list: those that are learnt are only asked. */
export const givenRound = (child: Account, source: { wordIds: string[] }): Stage[] =>
  teach(child, wordsFor(child, source))

/** The round that asks again what was wrong, without the questions that the game still has to ask anyway. */
export function againRound(child: Account, reported: WordResult[], stillAsked: string[]): Stage[] {
  const wasAsked = ({ results }: WordResult) =>
    results.some(({ mode, dimension }) => mode === 'challenge' && dimension !== 'speaking')
  const asked = new Set(reported.filter(wasAsked).map(({ wordUuid }) => wordUuid))
  const wrong = [...asked].filter(id => knownWord(child, id).status === 0 && !stillAsked.includes(id))
  return ask(child, wordsFor(child, { wordIds: wrong }))
}

function teach(child: Account, words: Known[]): Stage[] {
  const fresh = words.filter(word => !isLearnt(word)).map(({ word }) => word)
  return stages({ type: 'flow', scripts: fresh.map(showWord) }, ...ask(child, words), {
    type: 'challenge',
    scripts: fresh.filter((_, index) => index % aloud === 1).map(readAloud),
  })
}

function ask(child: Account, words: Known[]): Stage[] {
  const questions = words.map(({ word, known }, index) =>
    askWord(word, known.right + (index % 2), child.settings.zhQuestions),
  )
  return stages({ type: 'challenge', scripts: questions })
}

const stages = (...given: Stage[]): Stage[] => given.filter(({ scripts }) => scripts.length)

const mostUrgent = (words: Known[], today: number): Known[] =>
  [...words].sort((one, other) => urgencyOf(other.known, today) - urgencyOf(one.known, today))
