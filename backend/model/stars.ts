import type { Star } from './progress'

/** Which part of the answers was right, from counters such as "listeningRightCount" and "comprWrongCount". */
export function rightPart(counters: Record<string, unknown>): number {
  let right = 0
  let wrong = 0
  for (const [name, count] of Object.entries(counters)) {
    if (name.endsWith('RightCount')) right += Number(count) || 0
    if (name.endsWith('WrongCount')) wrong += Number(count) || 0
  }
  return right + wrong ? right / (right + wrong) : 0
}

export const sumOf = (stars: readonly number[]): number => stars.reduce((sum, star) => sum + star, 0)

/** The stars for a lesson: whoever plays it to its end has at least one. */
export function starsOfLesson(right: number): number {
  if (right >= 0.9) return 3
  return right >= 0.6 ? 2 : 1
}

/** The stars for a test: 0 means not passed. */
export function starsOfTest(right: number): number {
  if (right >= 1) return 3
  if (right >= 0.9) return 2
  return right >= 0.8 ? 1 : 0
}

/** The star on the card: a course has one for its lesson, which is full with three stars. A test's card has three. */
export const lessonOnCard = (stars: number): Star => (stars === 3 ? 1 : 0.5)
export function testOnCard(stars: number): Star {
  if (stars === 3) return 1
  return stars === 2 ? 0.5 : 0
}
