import { array, boolean, fallback, type InferOutput, nullish, number, object, string } from 'valibot'
import { formApi } from '@/core/net/api'
import { debugLog } from '@/platform/log'

const product = object({
  productId: number(),
  name: fallback(string(), ''),
  /** A partner's skin, or a theme's English name. */
  nameEn: fallback(nullish(string()), undefined),
  coverImageUrl: fallback(nullish(string()), undefined),
  gemCost: fallback(number(), 0),
  isPurchased: fallback(boolean(), false),
  /** Of a piece of music: 1 to 5. */
  difficultyLevel: fallback(nullish(number()), undefined),
  fullAudioUrl: fallback(nullish(string()), undefined),
})
export type Product = InferOutput<typeof product>
export type ProductKind = 'RHYTHM_PARTNER' | 'BACKGROUND_MUSIC' | 'SHIELD' | 'THEME_BACKGROUND'

export const fetchProducts = (type: ProductKind) =>
  formApi.get('/v1/gemStore/products', { type }, { result: array(product), loading: false })

export function saveMusic(beatWordsMusicIds: number[], randMode: boolean) {
  const fields = { beatWordsMusicIds, randMode }
  debugLog('updateMusicLibrary')
  debugLog(JSON.stringify(fields))
  return formApi.post('/v1/gemStore/settingMusic', fields, { json: true })
}

export const saveRhythmPartner = (productId: number) => formApi.post('/v1/gemStore/settingRhythmPartner', { productId })
