/** Sizes for texts that fill one line, two, or more. Cards that stand together have the size of the longest. */
export function letterSize(text: string, [large, middle, small]: readonly [number, number, number]): number {
  if (text.length <= 28) return large
  return text.length <= 56 ? middle : small
}
