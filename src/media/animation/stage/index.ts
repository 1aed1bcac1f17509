export { paintTextIntoRegion } from './paintTextIntoRegion'
export { SkeletonCharacter } from './SkeletonCharacter'
export { SkeletonSprite, type SpritePlace } from './SkeletonSprite'
export { Stage } from './Stage'
