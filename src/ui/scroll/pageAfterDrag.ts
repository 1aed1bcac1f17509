/** Where a finger that has drawn the pages so far leads: a short way is enough. The way is a part of a page. */
export function pageAfterDrag(from: number, way: number): number {
  return Math.abs(way) < 0.08 ? from : from + Math.sign(way)
}
