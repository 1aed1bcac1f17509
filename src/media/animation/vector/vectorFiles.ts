import type { SkeletonFiles } from '../skeleton/loadSkeleton'

/** The older clips are figures like all others; only the ending of their file is another. */
export function vectorFiles(file: string): SkeletonFiles {
  return { skeleton: file, atlas: file.replace(/\.flr$/, '.atlas') }
}
