import { array, type InferOutput, nullish, object } from 'valibot'
import { wordById } from '../content'
import { flag, line, real } from '../http/fields'
import { type Account, type KnownWord, unknownWord } from '../model/account'
import { logDeed } from '../model/dayLog'
import { dayOf } from '../model/days'
import { remember } from './memory'

/** A word in a game's report: how often it was taught, judged by the child, or asked, with the answers. */
export const wordResult = object({
  wordUuid: line,
  results: array(object({ mode: line, result: flag, dimension: nullish(line), timestamp: nullish(real, 0) })),
})
export type WordResult = InferOutput<typeof wordResult>

export const mostWordAnswers = 500

/**
 * Takes over a game's report. One whose reply got lost is sent again with newer answers beside the old ones: each
 * answer counts once.
 */
export function takeAnswers(child: Account, reported: WordResult[], now: number): void {
  for (const { wordUuid, results } of reported) {
    if (wordById(wordUuid)) for (const answer of results) takeAnswer(child, wordUuid, answer, now)
  }
}

function takeAnswer(child: Account, id: string, answer: WordResult['results'][number], now: number): void {
  const { mode, result, dimension, timestamp } = answer
  const name = `${id} ${mode} ${timestamp}`
  if (child.wordAnswers.includes(name)) return
  child.wordAnswers = [...child.wordAnswers, name].slice(-mostWordAnswers)
  // A spoken answer says nothing about the word: the device may just have misunderstood the child.
  if (dimension === 'speaking') return
  if (mode === 'challenge') child.games.asked[id] ??= result
  const word = afterAnswer(knownWord(child, id), mode, result, dayOf(now))
  child.words[id] = word
  if (mode === 'flow') logDeed(child, 'newWords', id, now)
  if (mode === 'challenge' && word.taughtOn !== dayOf(now)) logDeed(child, 'reviewedWords', id, now)
}

export const knownWord = (child: Account, id: string): KnownWord => child.words[id] ?? unknownWord

function afterAnswer(word: KnownWord, mode: string, yes: boolean, today: number): KnownWord {
  switch (mode) {
    case 'flow':
      return { ...word, taughtOn: today }
    case 'check':
      // Of a word that was right in a question, more is known than what the child says.
      if (yes && word.status === 2) return word
      return { ...word, status: yes ? 1 : 0 }
    case 'challenge':
      return {
        ...word,
        status: yes ? 2 : 0,
        right: word.right + (yes ? 1 : 0),
        wrong: word.wrong + (yes ? 0 : 1),
        memory: remember(word, yes, today),
      }
    default:
      return word
  }
}
