import type { ScreenLoader } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Record<string, ScreenLoader> = {
  '/beatswords_stage': () => import('./island/WordsHomeStage'),
  '/album_stage': () => import('./packs/WordAlbumStage'),
  '/wordspack_stage': () => import('./packs/WordPackStage'),
  '/wordslist_stage': () => import('./lists/WordsListStage'),
  '/beat_mywords': () => import('./mine/BeatMyWordsPage'),
  '/word_pack': () => import('./mine/WordPackPage'),
  '/word_album': () => import('./mine/WordAlbumPage'),
  '/word_pack_get': () => import('./mine/WordPackReceivedPage'),
  '/poster_share': () => import('./mine/PosterPage'),
  '/qr_view_example': () => import('./scan/ScannerScreen'),
  '/word_list': () => import('./lists/WordSelfCheckPage'),
  '/record_stage': () => import('./lists/StudyRecordPage'),
}
