/*
 * Maps locations to functions that import their screens, so a screen's code is fetched when its
 * function is called and not when this table is read. Several locations may share one screen.
 */
import { legacyScreen, noSuchPage, pageNotYet, type Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  [noSuchPage]: () => import('./RouteErrorPage'),
  '/activities_center': () => import('./web/InAppWebScreen'),
  // The same screen as the entry above, under its legacy location; a change of screen concerns
  // both.
  [legacyScreen('/ActivitiesCenter')]: () => import('./web/InAppWebScreen'),
  [legacyScreen('/myPage')]: () => import('./mine/MyPageScreen'),
  [legacyScreen('/wordsCardPage')]: () => import('./mine/WordCardsScreen'),
  [legacyScreen('/wordsChallengePage')]: () => import('./mine/WordChallengesScreen'),
  [legacyScreen('/showAds')]: () => import('./mine/LearningStripScreen'),
  '/story': () => import('./web/GameWebScreen'),
  [legacyScreen('/videoPage')]: () => import('./web/WebVideoScreen'),
  [legacyScreen('/storyPage')]: () => import('./host/StoryScreen'),
  [pageNotYet]: () => import('./PageNotYet'),
}
