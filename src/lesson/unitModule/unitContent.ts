import { type InferOutput, looseObject, object } from 'valibot'
import { maybe } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { amount, text } from '@/core/script/fields'
import { picturedWord } from '@/core/script/scriptItems'

/** Something to learn of a textbook's unit: a word, a text or a dialogue. */
export const unitContent = object({
  word: maybe(text),
  word_id: maybe(text),
  /** The page on which a word stands in the book; texts and dialogues have "page_start". */
  page: maybe(text),
  page_start: maybe(text),
  title: maybe(text),
  /** The lines of a text. */
  texts: maybe(listOf(text)),
  words: maybe(listOf(picturedWord)),
  /** The sentence that a dialogue practises. */
  target_sentence: maybe(listOf(text)),
  word_count: maybe(amount),
  /** The script items of a dialogue. */
  scripts: maybe(listOf(looseObject({}))),
})
export type UnitContent = InferOutput<typeof unitContent>
