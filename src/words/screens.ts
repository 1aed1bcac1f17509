import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/beatswords_stage': () => import('./wordsHome/WordsHomeStageScreen'),
  '/album_stage': () => import('./packs/WordAlbumStageScreen'),
  '/wordspack_stage': () => import('./packs/WordPackStageScreen'),
  '/wordslist_stage': () => import('./lists/WordsListStageScreen'),
  '/beat_mywords': () => import('./mine/BeatMyWordsScreen'),
  '/word_pack': () => import('./mine/WordPackScreen'),
  '/word_album': () => import('./mine/WordAlbumScreen'),
  '/word_pack_get': () => import('./mine/WordPackReceivedPage'),
  '/poster_share': () => import('./mine/PosterScreen'),
  '/qr_view_example': () => import('./scan/QrScanScreen'),
  '/word_list': () => import('./lists/WordSelfCheckScreen'),
  '/record_stage': () => import('./lists/StudyRecordScreen'),
}
