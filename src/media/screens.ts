import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/skeleton_test': () => import('./animation/testPage/SkeletonTestScreen'),
}
