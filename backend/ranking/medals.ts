import type { Account } from '../model/account'
import { cards } from '../model/catalogue'
import { isDone } from '../model/progress'
import { sumOf } from '../model/stars'

export interface Medals {
  gold: number
  silver: number
  bronze: number
}

const adventures = cards.filter(({ level }) => level.id <= 5)

/** The medal for a finished adventure: its stars count as if it had four stages, and 4 is the best. */
function medalFor(stars: readonly number[], stages: number): keyof Medals {
  const score = (4 * sumOf(stars)) / stages
  if (score >= 3.5) return 'gold'
  return score > 2 ? 'silver' : 'bronze'
}

export function medalsOf(child: Account): Medals {
  const medals = { gold: 0, silver: 0, bronze: 0 }
  for (const card of adventures)
    if (isDone(child, card)) medals[medalFor(child.courses[card.id]?.stars ?? [], card.stages)]++
  return medals
}

export function starsOf({ courses }: Account) {
  const stars = adventures.flatMap(({ id }) => courses[id]?.stars ?? [])
  return { full: stars.filter(star => star === 1).length, half: stars.filter(star => star === 0.5).length }
}
