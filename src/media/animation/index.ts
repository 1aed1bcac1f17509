export {
  type PlayOptions,
  type SkeletonEvent,
  type SkeletonFiles,
  type SkeletonOptions,
  SkeletonPlayer,
} from './SkeletonPlayer'
export { SkeletonView } from './SkeletonView'
