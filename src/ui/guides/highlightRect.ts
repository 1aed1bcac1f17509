import type { Box } from '../pictures/CutoutMask'

interface Point {
  x: number
  y: number
}

/** The part of the page that a guide leaves clear: a little larger than its target. */
export function highlightRect(topLeft?: Point, bottomRight?: Point): Box | undefined {
  if (!topLeft || !bottomRight) return undefined
  const width = (bottomRight.x - topLeft.x) * 1.1
  const height = (bottomRight.y - topLeft.y) * 1.1
  return {
    x: (topLeft.x + bottomRight.x - width) / 2,
    y: (topLeft.y + bottomRight.y - height) / 2,
    width,
    height,
  }
}

export function isInside(box: Box, { x, y }: Point): boolean {
  return x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height
}

/** How far a text must move down, or up where it is negative, so as not to hide what it explains on a page of this height. */
export function stepAside(words: Box, target: Box, page: number): number {
  const isBeside = words.x + words.width <= target.x || target.x + target.width <= words.x
  const above = target.y - words.height - words.y
  const below = target.y + target.height - words.y
  if (isBeside || above >= 0 || below <= 0) return 0
  if (words.y + above >= 0) return above
  return words.y + below + words.height <= page ? below : 0
}
