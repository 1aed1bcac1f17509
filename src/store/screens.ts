/*
 * Maps each location to a function that imports its screen, so a screen's code is requested only
 * when that function is called. Keys wrapped in legacyScreen stand beside plain ones in the same
 * map, and both address locations share one loader.
 */
import { legacyScreen, type Screens } from '@/core/routes/screenRegister'

const address = () => import('./address/ShippingAddressScreen')

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/jewelry_store': () => import('./GemStoreHomeScreen'),
  '/topicbg_pack': () => import('./ThemeBackgroundStoreScreen'),
  '/music_pack': () => import('./MusicStoreScreen'),
  '/friend_pack': () => import('./PartnerStoreScreen'),
  '/lxhd_pack': () => import('./StreakShieldPackScreen'),
  '/address_stage': address,
  [legacyScreen('/addressPage')]: address,
  [legacyScreen('intergralMall')]: () => import('./mall/PointsMallScreen'),
  [legacyScreen('/intergralMallCoin')]: () => import('./mall/CoinsScreen'),
  [legacyScreen('/intergralMallDetail')]: () => import('./mall/PointsLogScreen'),
}
