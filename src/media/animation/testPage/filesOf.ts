import type { SkeletonFiles } from '../skeleton/loadSkeleton'

/** One figure's two files are called differently. */
export function filesOf(name: string): SkeletonFiles {
  return name.endsWith('/settlement')
    ? { atlas: `${name}.atlas`, skeleton: name.replace(/settlement$/, 'skeleton.json') }
    : name
}
