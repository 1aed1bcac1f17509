/** Sizes for texts that fill one line, two, or more. Texts that stand together all have the size of the longest. */
export function letterSize(
  texts: readonly string[],
  [large, middle, small]: readonly [number, number, number],
): number {
  const letters = Math.max(...texts.map(text => text.length))
  if (letters <= 28) return large
  return letters <= 56 ? middle : small
}
