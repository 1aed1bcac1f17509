import { array, type InferOutput, looseObject, nullish, number, object } from 'valibot'
import { optionalFlag, optionalNumber, optionalText } from '../net/fields'

/** How many gems the child has, and what it uses of what gems buy. The wallpaper is behind other pages, too. */
export const storeSettings = looseObject({
  gemCount: optionalNumber,
  /** How many shields the child has, which save its days in a row. */
  restCardCount: optionalNumber,
  themeBackground: nullish(looseObject({ id: optionalNumber, nameEn: optionalText, coverImageUrl: optionalText })),
  rhythmPartner: nullish(looseObject({ id: optionalNumber, nameEn: optionalText, sex: optionalText })),
  /** The chosen pieces of music, and whether they come in any order. */
  beatWordsMusics: nullish(array(object({ fullAudioUrl: optionalText, coverImageUrl: optionalText }))),
  beatWordsMusicIds: nullish(array(number())),
  isRandomMode: optionalFlag,
})
export type StoreSettings = InferOutput<typeof storeSettings>
