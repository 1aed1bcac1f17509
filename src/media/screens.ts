import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/flip_page': () => import('./animation/testPage/FlipBookScreen'),
  '/skeleton_test': () => import('./animation/testPage/SkeletonTestScreen'),
}
