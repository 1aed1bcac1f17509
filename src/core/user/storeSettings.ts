import { array, boolean, type InferOutput, looseObject, nullish, number, object, string } from 'valibot'

const text = nullish(string())

/** How many gems the child has, and what it uses of what gems buy. The wallpaper is behind other pages, too. */
export const storeSettings = looseObject({
  gemCount: nullish(number()),
  /** How many shields the child has, which save its days in a row. */
  restCardCount: nullish(number()),
  themeBackground: nullish(looseObject({ id: nullish(number()), nameEn: text, coverImageUrl: text })),
  rhythmPartner: nullish(looseObject({ id: nullish(number()), nameEn: text, sex: text })),
  /** The chosen pieces of music, and whether they come in any order. */
  beatWordsMusics: nullish(array(object({ fullAudioUrl: text, coverImageUrl: text }))),
  beatWordsMusicIds: nullish(array(number())),
  isRandomMode: nullish(boolean()),
})
export type StoreSettings = InferOutput<typeof storeSettings>
