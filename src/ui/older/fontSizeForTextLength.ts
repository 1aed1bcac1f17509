const sizes = [13, 20, 20, 20, 18, 16, 12, 10, 10, 10]

/** In points, each of them three design pixels. */
export function fontSizeForTextLength(length: number): number {
  return sizes[length] ?? 7
}
