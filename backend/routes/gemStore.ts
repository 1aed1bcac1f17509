import type { Request } from 'express'
import { array, optional, picklist } from 'valibot'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { flag, whole } from '../http/fields'
import { type ProductKind, productById, products } from '../model/products'

const resources = (request: Request) => `${request.protocol}://${request.get('host')}/resources`

const shown = ({ cover, ...product }: (typeof products)[number], request: Request) => ({
  ...product,
  coverImageUrl: `${resources(request)}/store/${cover}`,
  ...{ gemCost: 0, isPurchased: true },
})

function owned(kind: ProductKind, id: number) {
  const product = productById(kind, id)
  if (!product) throw new Refusal('没有这个商品', 'COMM_ERR')
  return product
}

/** What a child has chosen for its games, and what there is to choose. */
export const gemStore: Endpoints = {
  'GET /v1/gemStore/products': forChild(
    { type: picklist(['BACKGROUND_MUSIC', 'RHYTHM_PARTNER', 'SHIELD', 'THEME_BACKGROUND']) },
    (_child, { type }, _services, request) =>
      products.filter(({ kind }) => kind === type).map(product => shown(product, request)),
  ),

  'POST /v1/gemStore/settingMusic': forChild(
    { beatWordsMusicIds: array(whole), randMode: optional(flag, false) },
    (child, { beatWordsMusicIds, randMode }) => {
      for (const id of beatWordsMusicIds) owned('BACKGROUND_MUSIC', id)
      Object.assign(child.choices, { musicIds: beatWordsMusicIds, randMode })
    },
  ),

  'POST /v1/gemStore/settingRhythmPartner': forChild({ productId: whole }, (child, { productId }) => {
    child.choices.partnerId = owned('RHYTHM_PARTNER', productId).productId
  }),

  'GET|POST /v1/srsProfile/getSettings': forChild({}, ({ choices }, _fields, _services, request) => {
    const { musicIds, randMode, partnerId } = choices
    const partner = owned('RHYTHM_PARTNER', partnerId)
    return {
      isRandomMode: randMode,
      beatWordsMusicIds: musicIds,
      beatWordsMusics: musicIds.map(id => shown(owned('BACKGROUND_MUSIC', id), request)),
      rhythmPartner: { id: partner.productId, nameEn: partner.nameEn, ...('sex' in partner && { sex: partner.sex }) },
      themeBackground: {
        id: 1,
        nameEn: 'Magic_Library',
        coverImageUrl: `${resources(request)}/themes/Magic_Library.webp`,
      },
    }
  }),
}
