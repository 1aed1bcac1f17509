import { createEmptyCard, fsrs, Rating, State } from 'ts-fsrs'
import type { KnownWord } from '../model/account'
import { day } from '../model/days'

type Memory = NonNullable<KnownWord['memory']>

/** When a word is due again: after as many whole days as nine of ten children would still know it. */
const schedule = fsrs({ request_retention: 0.9, enable_short_term: false, enable_fuzz: false })

const dateOf = (dayNumber: number) => new Date(dayNumber * day)

/**
 * What is remembered of a word after an answer. Only the first answer of a day counts: later ones repeat what the child
 * has just heard.
 */
export function remember(word: KnownWord, right: boolean, today: number): Memory {
  const { memory } = word
  if (memory?.answeredOn === today) return memory
  const card = createEmptyCard(dateOf(today))
  if (memory) {
    const { stability, difficulty, due, answeredOn } = memory
    card.stability = stability
    card.difficulty = difficulty
    card.state = State.Review
    card.reps = 1
    card.due = dateOf(due)
    card.last_review = dateOf(answeredOn)
    card.scheduled_days = due - answeredOn
  }
  const { card: next } = schedule.next(card, dateOf(today), right ? easeOf(word, today) : Rating.Again)
  return {
    due: next.due.getTime() / day,
    answeredOn: today,
    stability: next.stability,
    difficulty: next.difficulty,
  }
}

function easeOf({ memory, taughtOn }: KnownWord, today: number): Rating.Hard | Rating.Good | Rating.Easy {
  if (taughtOn === today) return Rating.Hard
  return memory || taughtOn !== undefined ? Rating.Good : Rating.Easy
}

export const isDue = ({ memory }: KnownWord, today: number): boolean => memory !== undefined && memory.due <= today

/** How likely a word is forgotten: the higher, the more likely. */
export const urgencyOf = ({ memory }: KnownWord, today: number): number =>
  memory ? (today - memory.answeredOn) / memory.stability : 0
