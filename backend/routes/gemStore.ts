import type { Request } from 'express'
import { array, optional, picklist } from 'valibot'
import { type Endpoints, forChild, numberOf } from '../http/endpoint'
import { flag, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import type { Account } from '../model/account'
import { shieldsOf } from '../model/challenge'
import { balanceOf } from '../model/ledger'
import { type Product, productKinds, products } from '../model/products'
import { buy, isOwn, productById, use } from '../model/shop'

function productRecord({ cover, sex: _sex, ...product }: Product, request: Request) {
  return { ...product, coverImageUrl: `${hostOf(request)}/resources/${cover}` }
}

const purse = (child: Account, now: number) => ({
  gemCount: balanceOf(child, 'gems'),
  restCardCount: shieldsOf(child, now),
})

/** The child's choices for the rhythm game, and its gems. */
const musicSettings = (child: Account, now: number, request: Request) => ({
  ...purse(child, now),
  isRandomMode: child.choices.randMode,
  beatWordsMusicIds: child.choices.musicIds,
  beatWordsMusics: child.choices.musicIds.map(id => productRecord(productById(id), request)),
})

/** The products that gems buy, and which of them the child uses. */
export const gemStore: Endpoints = {
  'GET /v1/gemStore/products': forChild({ type: picklist(productKinds) }, (child, { type }, _services, request) =>
    products
      .filter(({ kind }) => kind === type)
      .map(product => ({ ...productRecord(product, request), isPurchased: isOwn(child, product) })),
  ),

  'POST /v1/gemStore/purchase': forChild({ productId: whole }, (child, { productId }, { now }, request) => {
    buy(child, productById(productId), numberOf(request), now())
    return purse(child, now())
  }),

  'POST /v1/gemStore/settingMusic': forChild(
    { beatWordsMusicIds: array(whole), randMode: optional(flag, false) },
    (child, { beatWordsMusicIds: musicIds, randMode }, { now }) =>
      use(child, 'BACKGROUND_MUSIC', musicIds, { musicIds, randMode }, now()),
  ),

  'POST /v1/gemStore/settingRhythmPartner': forChild({ productId: whole }, (child, { productId }, { now }) =>
    use(child, 'RHYTHM_PARTNER', [productId], { partnerId: productId }, now()),
  ),

  'POST /v1/gemStore/settingTheme': forChild({ productId: whole }, (child, { productId }, { now }) =>
    use(child, 'THEME_BACKGROUND', [productId], { themeId: productId }, now()),
  ),

  'GET /v1/beatWords/getSettings': forChild({}, (child, _fields, { now }, request) =>
    musicSettings(child, now(), request),
  ),

  'GET|POST /v1/srsProfile/getSettings': forChild({}, (child, _fields, { now }, request) => {
    const { partnerId, themeId } = child.choices
    const partner = productById(partnerId)
    const theme = productRecord(productById(themeId), request)
    return {
      ...musicSettings(child, now(), request),
      rhythmPartner: { id: partner.productId, nameEn: partner.nameEn, sex: partner.sex },
      themeBackground: { id: theme.productId, nameEn: theme.nameEn, coverImageUrl: theme.coverImageUrl },
    }
  }),
}
