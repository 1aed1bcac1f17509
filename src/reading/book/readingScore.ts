/** The score of a book: the mean of its pages' scores, from 0 to 100. A page that wasn't read counts as 0. */
export const bookScore = (readings: readonly { score: number }[], pages: number): number =>
  Math.round(readings.reduce((sum, { score }) => sum + score, 0) / Math.max(1, pages))

/** The stars for a score; at least one where the child has read something. */
export const starsFor = (score: number): number => (score >= 80 ? 3 : score >= 60 ? 2 : score > 0 ? 1 : 0)
