import { boolean, fallback, type InferOutput, number, object, pipe, string, transform } from 'valibot'
import { formApi } from '@/core/net/api'
import { maybe, optionalNumber } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { debugLog } from '@/platform/log'
import { spend } from './spend'

const product = object({
  productId: number(),
  name: fallback(string(), ''),
  /** The name of a partner's skin, or a theme's English name. */
  nameEn: maybe(string()),
  coverImageUrl: maybe(string()),
  /** The price in gems. Nobody can buy a product without one. */
  gemCost: maybe(number()),
  isPurchased: fallback(boolean(), false),
  /** True for a partner that only the challenge brings, piece by piece. */
  isContStudyGift: fallback(boolean(), false),
  /** The difficulty of a piece of music, from 1 to 5. */
  difficultyLevel: maybe(number()),
  fullAudioUrl: maybe(string()),
  /** The number of shields in a pack. */
  amount: maybe(number()),
})
export type ProductKind = 'RHYTHM_PARTNER' | 'BACKGROUND_MUSIC' | 'SHIELD' | 'THEME_BACKGROUND'
export type StoreProduct = InferOutput<typeof product> & { kind: ProductKind }

const products = '/v1/gemStore/products'

export function fetchProducts(kind: ProductKind) {
  const ofKind = pipe(
    product,
    transform(known => ({ ...known, kind })),
  )
  return formApi.get(products, { type: kind }, { result: listOf(ofKind), loading: false })
}

/** The gems and shields that are left after a purchase. */
const purchaseReply = object({ gemCount: number(), restCardCount: optionalNumber })

export function purchase(productId: number, hasArrived: () => Promise<boolean>) {
  const wanted = { thing: productId, result: purchaseReply, changes: [products], hasArrived }
  return spend(formApi, '/v1/gemStore/purchase', { productId }, wanted)
}

/** Without a network these requests fail at once, and the choice is taken back. */
const options = { refusal: '没能换上，请稍后重试', offline: 'giveUp' } as const

function logMusicLibrary(fields: object): void {
  for (const line of ['updateMusicLibrary', JSON.stringify(fields), 'updateMusicLibrary']) debugLog(line)
}

/** Fetches the child's settings for the rhythm game, which may have changed on another device. */
export function fetchSettings(): Promise<void> {
  logMusicLibrary({})
  return refreshStoreSettings('/v1/beatWords/getSettings')
}

export function setMusic(beatWordsMusicIds: number[], randMode: boolean) {
  const fields = { beatWordsMusicIds, randMode }
  logMusicLibrary(fields)
  return formApi.post('/v1/gemStore/settingMusic', fields, { json: true, ...options })
}

export const setRhythmPartner = (productId: number) =>
  formApi.post('/v1/gemStore/settingRhythmPartner', { productId }, options)
export async function setTheme(productId: number) {
  debugLog('comp_checkBox_circle xxxx')
  const reply = await formApi.post('/v1/gemStore/settingTheme', { productId }, options)
  debugLog(`updateTheme xxxxx ${JSON.stringify(reply)}`)
  return reply
}
