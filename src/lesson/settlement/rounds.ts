import type { LearnType } from '@/core/enumerations'

const longest = 30

/** A long review is asked in rounds; everything else is one. `round` counts from 1. */
export function itemsOfRound<Item>(kind: LearnType, items: readonly Item[], round: number): readonly Item[] {
  return kind === 'review' ? items.slice((round - 1) * longest, round * longest) : items
}

export function isLastRound(kind: LearnType, items: readonly unknown[], round: number): boolean {
  return kind !== 'review' || round * longest >= items.length
}

/** How much of a lesson is over when the item at `index` of a round begins, from 0 to 1. */
export function doneShare(items: readonly unknown[], round: number, index: number): number {
  return items.length ? Math.min(1, Math.max(0, ((round - 1) * longest + index) / items.length)) : 0
}
