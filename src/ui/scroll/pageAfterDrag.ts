/** The page to which a finger leads that has moved the pages by `way`. Up to `slack`, it is the same one. */
export function pageAfterDrag(from: number, way: number, slack: number): number {
  return Math.abs(way) > slack ? from + Math.sign(way) : from
}
