/** The mean of a book's pages, 0 to 100; one that wasn't read counts nothing. */
export const bookScore = (readings: readonly { score: number }[], pages: number): number =>
  Math.round(readings.reduce((sum, { score }) => sum + score, 0) / Math.max(1, pages))

/** Whoever has read something has a star in any case. */
export const starsFor = (score: number): number => (score >= 80 ? 3 : score >= 60 ? 2 : score > 0 ? 1 : 0)
