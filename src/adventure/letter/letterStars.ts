export type LetterStar = 'full' | 'half' | 'empty'

/** The letter's four stars. A child that has come to the end of a lesson has the first one. */
export function letterStars(score: number): LetterStar[] {
  return [0, 1, 2, 3].map(index => {
    if (score === index + 0.5) return 'half'
    return index === 0 || score > index ? 'full' : 'empty'
  })
}
