import { array, boolean, type InferOutput, looseObject, nullish, number, object, string } from 'valibot'

const text = nullish(string())

/** What the child has in use of what gems buy, and how many it has. The wallpaper stands behind other pages too. */
export const storeSettings = looseObject({
  gemCount: nullish(number()),
  /** Shields for the row of days. */
  restCardCount: nullish(number()),
  themeBackground: nullish(looseObject({ id: nullish(number()), nameEn: text, coverImageUrl: text })),
  rhythmPartner: nullish(looseObject({ id: nullish(number()), nameEn: text, sex: text })),
  /** The chosen pieces of music, and whether they come in any order. */
  beatWordsMusics: nullish(array(object({ fullAudioUrl: text, coverImageUrl: text }))),
  beatWordsMusicIds: nullish(array(number())),
  isRandomMode: nullish(boolean()),
})
export type StoreSettings = InferOutput<typeof storeSettings>
