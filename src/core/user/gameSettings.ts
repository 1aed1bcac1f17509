import { type InferOutput, looseObject, nullish, string } from 'valibot'

/** What the child has chosen for its games; the picture stands behind other pages too. */
export const gameSettings = looseObject({
  themeBackground: nullish(looseObject({ coverImageUrl: nullish(string()) })),
})
export type GameSettings = InferOutput<typeof gameSettings>
