import { legacyScreen, noSuchPage, pageNotYet, type ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  [noSuchPage]: () => import('./NoSuchPage'),
  '/activities_center': () => import('./web/WebPageScreen'),
  [legacyScreen('/ActivitiesCenter')]: () => import('./web/WebPageScreen'),
  [legacyScreen('/myPage')]: () => import('./mine/MyPageScreen'),
  [legacyScreen('/wordsCardPage')]: () => import('./mine/WordCardsScreen'),
  [legacyScreen('/wordsChallengePage')]: () => import('./mine/WordChallengesScreen'),
  [legacyScreen('/showAds')]: () => import('./mine/LearningStripScreen'),
  '/story': () => import('./web/ActivityScreen'),
  [legacyScreen('/videoPage')]: () => import('./web/VideoScreen'),
  [legacyScreen('/storyPage')]: () => import('./host/StoryPage'),
  [pageNotYet]: () => import('./PageNotYet'),
}
