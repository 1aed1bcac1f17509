export type WordMark = 'well' | 'fairly' | 'badly'

/** How a word was read, by its score of 0 to 10. */
export function markOf(score: number): WordMark {
  if (score >= 6) return 'well'
  return score >= 4 ? 'fairly' : 'badly'
}
