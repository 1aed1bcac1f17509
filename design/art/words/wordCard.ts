import type { Svg } from '../svg'

/** The drawing on a word's card, 480 x 480, where no ready drawing of the thing exists. */
export interface WordCard {
  draw(): Svg
  /** True where nobody could take the drawing for another word: it may be an answer to "which picture?". */
  clear: boolean
}
