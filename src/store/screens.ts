import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

const address: ScreenLoader = () => import('./address/ShippingAddressPage')

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/jewelry_store': () => import('./GemStoreHomePage'),
  '/topicbg_pack': () => import('./ThemeBackgroundStorePage'),
  '/music_pack': () => import('./MusicStorePage'),
  '/friend_pack': () => import('./PartnerStorePage'),
  '/lxhd_pack': () => import('./StreakShieldPackPage'),
  '/address_stage': address,
  [legacyScreen('/addressPage')]: address,
  [legacyScreen('intergralMall')]: () => import('./mall/PointsMallPage'),
  [legacyScreen('/intergralMallCoin')]: () => import('./mall/Coins'),
  [legacyScreen('/intergralMallDetail')]: () => import('./mall/PointsLog'),
}
