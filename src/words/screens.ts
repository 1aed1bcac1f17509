import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/beatswords_stage': () => import('./home/WordsHomeStage'),
  '/album_stage': () => import('./packs/AlbumStage'),
  '/wordspack_stage': () => import('./packs/WordsPackStage'),
  '/wordslist_stage': () => import('./lists/WordsListStage'),
  '/record_stage': () => import('./lists/RecordStage'),
}
