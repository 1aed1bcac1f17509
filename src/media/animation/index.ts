export { type SkeletonOptions, SkeletonPlayer } from './SkeletonPlayer'
export { SkeletonView } from './SkeletonView'
export type { SkeletonFiles } from './skeleton/loadSkeleton'
export { pictureInRegion, type RegionPainter } from './skeleton/paintRegions'
