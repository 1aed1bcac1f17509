/**
 * The lines of a list that exist: twice as many as its window shows, around those, so that the finger never comes to an
 * empty place. There are always equally many.
 */
export function linesNear(count: number, firstShown: number, shownCount: number): { first: number; end: number } {
  const built = Math.min(count, 2 * shownCount)
  const first = Math.max(0, Math.min(firstShown - Math.floor(shownCount / 2), count - built))
  return { first, end: first + built }
}
