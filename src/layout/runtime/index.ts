/** Animated components. They stand apart from `@/layout`, which the first screen loads. */
export { animationJsonLoader } from './AnimationJsonLoader'
export { ComponentView } from './ComponentView'
export { FigmaAnimationView } from './FigmaAnimationView'
export type { LayoutController } from './LayoutController'
