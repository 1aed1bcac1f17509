/*
 * Takes the outermost edges and turns them back into a size; a missing box gives the other one
 * itself, two missing ones undefined.
 */
import type { Box } from './SkeletonData'

/** The smallest box around both boxes. */
export function together(one: Box | undefined, other: Box | undefined): Box | undefined {
  if (!one || !other) return one ?? other
  const x = Math.min(one.x, other.x)
  const y = Math.min(one.y, other.y)
  const right = Math.max(one.x + one.width, other.x + other.width)
  const bottom = Math.max(one.y + one.height, other.y + other.height)
  return { x, y, width: right - x, height: bottom - y }
}
