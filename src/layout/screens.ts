import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/animation_test': () => import('./gallery/FigmaAnimationDemoScreen'),
  '/figma_test': () => import('./gallery/LayoutGalleryScreen'),
}
