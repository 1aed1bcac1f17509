import type { Account } from '../model/account'
import { takeAnswers, type WordResult } from './answers'
import { isLearnt, wordsFor } from './packs'

/** Answers the next words of a pack as a learning round does: taught, then asked. Gives their ids. */
export function learnWords(
  child: Account,
  pack: { wordIds: string[] },
  count: number,
  wrong: number,
  now: number,
): string[] {
  const ids = wordsFor(child, pack)
    .filter(word => !isLearnt(word))
    .slice(0, count)
    .map(({ word }) => word.id)
  const answer = (wordUuid: string, mode: string, result: boolean, turn: number): WordResult => ({
    wordUuid,
    results: [{ mode, result, dimension: 'reading', timestamp: now + turn }],
  })
  const answers: WordResult[] = []
  for (const [index, id] of ids.entries()) {
    answers.push(answer(id, 'flow', true, 0))
    if (index < wrong) answers.push(answer(id, 'challenge', false, 1))
    answers.push(answer(id, 'challenge', true, 2))
  }
  takeAnswers(child, answers, now)
  child.games.asked = {}
  return ids
}
