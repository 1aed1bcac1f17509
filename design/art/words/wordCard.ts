import type { Svg } from '../svg'

/** What a word's card shows, 480 x 480, where no ready drawing of the thing exists. */
export interface WordCard {
  draw(): Svg
  /** Nobody could take it for another word: it may be an answer to "which picture?". */
  clear: boolean
}
