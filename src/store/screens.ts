import { legacyScreen, type ScreenLoader } from '@/core/routes/screenRegister'

const address: ScreenLoader = () => import('./address/AddressScreen')

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/jewelry_store': () => import('./GemStore'),
  '/topicbg_pack': () => import('./WallpaperStore'),
  '/music_pack': () => import('./MusicStore'),
  '/friend_pack': () => import('./PartnerStore'),
  '/lxhd_pack': () => import('./ShieldStore'),
  '/address_stage': address,
  [legacyScreen('/addressPage')]: address,
  [legacyScreen('intergralMall')]: () => import('./mall/MallScreen'),
  [legacyScreen('/intergralMallCoin')]: () => import('./mall/Coins'),
  [legacyScreen('/intergralMallDetail')]: () => import('./mall/PointsLog'),
}
