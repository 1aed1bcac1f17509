/*
 * Measures the box that a figure fills over a whole animation by posing a skeleton of its own at
 * sampled moments, and remembers the result per data, animation and skins.
 */
import { together } from './boxes'
import { Skeleton } from './Skeleton'
import type { Box, SkeletonData } from './SkeletonData'

const cache = new WeakMap<SkeletonData, Map<string, Box | undefined>>()

/** The bounds of a figure in the course of an animation; without one, at rest. */
export function boundsOfAnimation(
  data: SkeletonData,
  name: string | undefined,
  skins: readonly string[],
): Box | undefined {
  const bounds = cache.get(data) ?? new Map<string, Box | undefined>()
  cache.set(data, bounds)
  const key = JSON.stringify([name, skins])
  // `has` is asked because undefined is a valid result too.
  if (!bounds.has(key)) bounds.set(key, measure(data, name, skins))
  return bounds.get(key)
}

function measure(data: SkeletonData, name: string | undefined, skins: readonly string[]): Box | undefined {
  const skeleton = new Skeleton(data)
  skeleton.wear(skins)
  const animation = data.animations.get(name ?? '')
  if (!animation) return skeleton.bounds()
  // Ten steps a second, between 2 and 30: half a second gives 5 steps, hence 6 poses with both
  // ends.
  const moments = Math.min(Math.max(Math.ceil(animation.duration * 10), 2), 30)
  let bounds: Box | undefined
  for (let moment = 0; moment <= moments; moment++) {
    // `apply` leaves untouched what has no key yet.
    skeleton.rest()
    skeleton.apply(animation, (animation.duration * moment) / moments)
    skeleton.place()
    bounds = together(bounds, skeleton.bounds())
  }
  return bounds
}
