import { aToC } from './aToC'
import { dToG } from './dToG'
import { families } from './families'
import { hToM } from './hToM'
import { nToR } from './nToR'
import { people } from './people'
import { sToZ } from './sToZ'
import type { WordCard } from './wordCard'

export { counted } from './families'
export { hatCards } from './hatCards'

/** The cards that are drawn for single words, by the words' ids. */
export const wordCards: Record<string, WordCard> = {
  ...families,
  ...people,
  ...aToC,
  ...dToG,
  ...hToM,
  ...nToR,
  ...sToZ,
}
