/*
 * Maps the locations of this room to functions that import a screen's module, so a screen's code
 * is fetched when its function is called and not with this table.
 */
import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

const park = () => import('./park/StoryPlayerScreen')
const library = () => import('./library/LibraryScreen')

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/Listen_Park': park,
  [legacyScreen('/audioPlayPage')]: () => import('./film/AudioPlayScreen'),
  [legacyScreen('/tvVideoList')]: () => import('./film/TelevisionScreen'),
  [legacyScreen('/onAirPage')]: () => import('./film/ScheduledVideoScreen'),
  // This module has named exports, so the one that is wanted is handed on under default, the key
  // the plain imports bring along.
  [legacyScreen('/videoIntrolPage')]: async () => ({
    default: (await import('./film/IntroductionScreens')).VideoIntroPage,
  }),
  [legacyScreen('/VideoListPage')]: () => import('./show/KidsShowFeedScreen'),
  '/video_intro': async () => ({ default: (await import('./film/IntroductionScreens')).GreetingScreen }),
  '/mine_page': library,
  [legacyScreen('/minePage')]: library,
  [legacyScreen('/bookContentPage')]: () => import('./book/PictureBookScreen'),
}
