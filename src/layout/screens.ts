import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/animation_test': () => import('./gallery/FigmaAnimationDemoScreen'),
  '/figma_test': () => import('./gallery/LayoutGalleryScreen'),
}
