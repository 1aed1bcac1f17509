/** Where a finger that has drawn the pages so far leads. A way of up to `slack` is none. */
export function pageAfterDrag(from: number, way: number, slack: number): number {
  return Math.abs(way) > slack ? from + Math.sign(way) : from
}
