import { optional } from 'valibot'
import { type Word, wordsOf } from '../content'
import { type Endpoints, forChild } from '../http/endpoint'
import { whole } from '../http/fields'
import { paged, pageOf } from '../http/paging'
import type { Account } from '../model/account'
import { cards, cardsOf, levelIdOf } from '../model/catalogue'
import { dayOf } from '../model/days'
import { isDone } from '../model/progress'
import { knownWord } from '../words/answers'
import { isDue } from '../words/memory'

const longestGame = 60

/** The words with a drawing from finished lessons; a new child has those of its first lesson. */
function cardsWon(child: Account, level?: number): Word[] {
  const from = level ? cardsOf(level) : cards
  const done = from.filter(card => card.course && isDone(child, card))
  const courses = done.length || level ? done : from.slice(0, 1)
  const wordIds = [...new Set(courses.flatMap(({ course }) => course?.wordIds ?? []))]
  return wordsOf({ wordIds }).filter(({ picture }) => picture)
}

const recordOf = ({ id, en, zh, level }: Word) => ({
  name: en,
  nameZh: zh,
  imageUri: `courses/cards/${id}.webp`,
  voiceUrl: `courses/sounds/flashcards/${en.toLowerCase().replaceAll(' ', '_')}.mp3`,
  levelId: levelIdOf(level),
})

/** Endpoints for the cards that a child has won with its lessons, which the card games use. */
export const wordCards: Endpoints = {
  'GET /v1/newStuCard/page': forChild({ levelId: optional(whole), ...paged(50) }, (child, { levelId, ...paging }) =>
    pageOf(cardsWon(child, levelId).map(recordOf), paging),
  ),

  /** The cards that the child has won, the latest first. */
  'GET /v1/stuCard/page': forChild(paged(20), (child, parameters) =>
    pageOf(cardsWon(child).toReversed().map(recordOf), parameters),
  ),

  /** The cards for a game, with the words that the child is about to forget apart from the others. */
  'GET /v1/newStuCard/getGameCard': forChild({}, (child, _fields, { now }) => {
    const today = dayOf(now())
    const isHard = ({ id }: Word) => {
      const known = knownWord(child, id)
      return known.status === 0 || isDue(known, today)
    }
    const words = cardsWon(child).toReversed()
    const hard = words.filter(isHard).slice(0, longestGame)
    const simple = words.filter(word => !isHard(word)).slice(0, longestGame - hard.length)
    const cardsOfWords = (chosen: Word[]) => chosen.map(word => ({ card: recordOf(word) }))
    return { userCardsHard: cardsOfWords(hard), userCardsSimple: cardsOfWords(simple) }
  }),
}
