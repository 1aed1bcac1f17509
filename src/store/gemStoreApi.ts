import {
  boolean,
  fallback,
  type InferOutput,
  nullish,
  number,
  object,
  optional,
  pipe,
  string,
  transform,
} from 'valibot'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { refreshStoreSettings } from '@/core/user/refreshStoreSettings'
import { debugLog } from '@/platform/log'
import { spend } from './spend'

const text = fallback(optional(string()), undefined)
const whole = fallback(optional(number()), undefined)

const product = object({
  productId: number(),
  name: fallback(string(), ''),
  /** A partner's skin, or a theme's English name. */
  nameEn: text,
  /** Of a partner: "boy" or "girl". */
  sex: text,
  coverImageUrl: text,
  /** Without a price nobody can buy it. */
  gemCost: whole,
  isPurchased: fallback(boolean(), false),
  /** Only the challenge brings it, piece by piece. */
  isContStudyGift: fallback(boolean(), false),
  /** Of a piece of music: 1 to 5. */
  difficultyLevel: whole,
  fullAudioUrl: text,
  /** Of shields in a pack. */
  amount: whole,
})
export type ProductKind = 'RHYTHM_PARTNER' | 'BACKGROUND_MUSIC' | 'SHIELD' | 'THEME_BACKGROUND'
export type StoreProduct = InferOutput<typeof product> & { kind: ProductKind }

export function fetchProducts(kind: ProductKind) {
  const ofKind = pipe(
    product,
    transform(known => ({ ...known, kind })),
  )
  return formApi.get('/v1/gemStore/products', { type: kind }, { result: listOf(ofKind), loading: false })
}

/** What is left afterwards. */
const purse = object({ gemCount: number(), restCardCount: nullish(number()) })

export const purchase = (productId: number, hasArrived: () => Promise<boolean>) =>
  spend(formApi, '/v1/gemStore/purchase', { productId }, { thing: productId, result: purse, hasArrived })

/** What can't be put to use now is taken off again. */
const options = { refusal: '没能换上，请稍后重试', offline: 'giveUp' } as const

function logMusicLibrary(fields: object): void {
  for (const line of ['updateMusicLibrary', JSON.stringify(fields), 'updateMusicLibrary']) debugLog(line)
}

/** Which music plays along now: it may have been chosen on another device. */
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
