import { array, boolean, type InferOutput, looseObject, nullish, object, string, unknown } from 'valibot'

/** What the child has chosen for its games; the picture stands behind other pages too. */
export const gameSettings = looseObject({
  themeBackground: nullish(looseObject({ coverImageUrl: nullish(string()) })),
  rhythmPartner: nullish(looseObject({ nameEn: nullish(string()) })),
  /** The chosen pieces of music, and whether they come in any order. */
  beatWordsMusics: nullish(array(object({ fullAudioUrl: nullish(string()) }))),
  beatWordsMusicIds: nullish(array(unknown())),
  isRandomMode: nullish(boolean()),
})
export type GameSettings = InferOutput<typeof gameSettings>
