import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/beatswords_stage': () => import('./island/WordsHomeStage'),
  '/album_stage': () => import('./packs/AlbumStage'),
  '/wordspack_stage': () => import('./packs/WordsPackStage'),
  '/wordslist_stage': () => import('./lists/WordsListStage'),
  '/beat_mywords': () => import('./mine/BeatMyWords'),
  '/word_pack': () => import('./mine/WordPackPage'),
  '/word_album': () => import('./mine/WordAlbumPage'),
  '/word_pack_get': () => import('./mine/PackReceivedPage'),
  '/poster_share': () => import('./mine/PosterPage'),
  '/qr_view_example': () => import('./scan/ScannerScreen'),
  '/word_list': () => import('./lists/WordListPage'),
  '/record_stage': () => import('./lists/RecordStage'),
}
