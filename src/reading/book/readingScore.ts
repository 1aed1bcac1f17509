/** The score of a book: the mean of its pages' scores, from 0 to 100. A page that wasn't read counts as 0. */
export const bookScore = (readings: readonly { score: number }[], pages: number): number =>
  Math.round(readings.reduce((sum, { score }) => sum + score, 0) / Math.max(1, pages))

/** The stars for a score; at least one where the child has read something. */
export function starsFor(score: number): number {
  if (score >= 80) return 3
  if (score >= 60) return 2
  return score > 0 ? 1 : 0
}
