export type WordMark = 'well' | 'fairly' | 'badly'

/** How a word was read, by its score of 0 to 10. */
export const markOf = (score: number): WordMark => (score >= 6 ? 'well' : score >= 4 ? 'fairly' : 'badly')
