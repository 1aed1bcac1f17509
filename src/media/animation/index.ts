export { BookPageTurner } from './BookPageTurner'
export * from './figures'
export { type AnimatedImageOptions, AnimatedImagePlayer } from './images/AnimatedImagePlayer'
export { AnimatedImageView } from './images/AnimatedImageView'
export { prefetchSkeletonAssets } from './readFile'
export { reportPosition } from './reportPosition'
export { type SkeletonOptions, SkeletonPlayer } from './SkeletonPlayer'
export { SkeletonView } from './SkeletonView'
export { type AtlasDescription, parseAtlasText } from './skeleton/atlasDescription'
export type { SkeletonFiles } from './skeleton/loadSkeleton'
export { pictureInRegion, type RegionPainter } from './skeleton/paintRegions'
export {
  applyMedalRank,
  fillCertificate,
  renderTextImage,
  setVectorNodeImage,
} from './vector/artwork'
export { VectorAnimationView } from './vector/VectorAnimationView'
