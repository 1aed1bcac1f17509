import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/jewelry_store': () => import('./GemStore'),
  '/topicbg_pack': () => import('./WallpaperStore'),
  '/music_pack': () => import('./MusicStore'),
  '/friend_pack': () => import('./PartnerStore'),
  '/lxhd_pack': () => import('./ShieldStore'),
}
