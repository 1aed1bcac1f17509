import type { Star } from './progress'

/** Which part of the answers was right, from counters such as "listeningRightCount" and "comprWrongCount". */
export function rightPart(counters: Record<string, unknown>): number {
  const sum = (ending: string) =>
    Object.entries(counters).reduce(
      (total, [name, count]) => total + (name.endsWith(ending) ? Number(count) || 0 : 0),
      0,
    )
  const right = sum('RightCount')
  const wrong = sum('WrongCount')
  return right + wrong ? right / (right + wrong) : 0
}

export const sumOf = (stars: readonly number[]): number => stars.reduce((sum, star) => sum + star, 0)

/** The stars for a lesson: whoever plays it to its end has at least one. */
export const starsOfLesson = (right: number): number => (right >= 0.9 ? 3 : right >= 0.6 ? 2 : 1)

/** The stars for a test: 0 means not passed. */
export const starsOfTest = (right: number): number => (right >= 1 ? 3 : right >= 0.9 ? 2 : right >= 0.8 ? 1 : 0)

/** The star on the card: a course has one for its lesson, which is full with three stars. A test's card has three. */
export const lessonOnCard = (stars: number): Star => (stars === 3 ? 1 : 0.5)
export const testOnCard = (stars: number): Star => (stars === 3 ? 1 : stars === 2 ? 0.5 : 0)
