import { legacyScreen, noSuchPage, pageNotYet, type ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  [noSuchPage]: () => import('./NoSuchPage'),
  '/activities_center': () => import('./web/WebPageScreen'),
  [legacyScreen('/storyPage')]: () => import('./host/StoryPage'),
  [pageNotYet]: () => import('./PageNotYet'),
}
