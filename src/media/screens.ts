import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/flip_page': () => import('./animation/testPage/FlipBookScreen'),
  '/skeleton_test': () => import('./animation/testPage/SkeletonTestScreen'),
}
