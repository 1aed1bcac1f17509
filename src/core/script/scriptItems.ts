import {
  array,
  type InferOutput,
  literal,
  minLength,
  object,
  picklist,
  pipe,
  toLowerCase,
  transform,
  variant,
} from 'valibot'
import { maybe } from '../net/fields'
import { filledListOf, listOf } from '../net/listOf'
import { amount, flag, text } from './fields'

/** What somebody says, and how. Without a "character" it is whoever spoke last. */
const line = {
  character: maybe(text),
  text: maybe(text),
  /** What is said where there is no "text", or where "text" is written another way. */
  voice: maybe(text),
  word: maybe(text),
  text_zh: maybe(text),
  /** Said after a lesson in place of "text", to a child with several weak points. */
  text2: maybe(text),
  /** A movement before the line. */
  action: maybe(text),
  /** How the character stands after it. */
  default_action: maybe(text),
  /** The mood in which the line is said. */
  state: maybe(text),
  /** The card in the bubble. */
  image: maybe(text),
  image_only: maybe(flag),
  tips: maybe(text),
}

const questionFields = {
  ...line,
  /** True where a wrong answer is asked again. */
  retry: maybe(flag),
  skill_type: maybe(text),
  /** The word or sentence that the question is about. */
  test_point: maybe(text),
}

const wordEntry = pipe(
  object({
    word: text,
    voice: maybe(text),
    image: maybe(text),
    wordZh: maybe(text),
    text_zh: maybe(text),
    word_zh: maybe(text),
  }),
  transform(({ wordZh, text_zh, word_zh, ...entry }) => ({ ...entry, meaning: wordZh || text_zh || word_zh })),
)
/** A word of a text, as it stands there, with the picture that tells it. */
export const picturedWord = object({ word: text, image: text })
export type PicturedWord = InferOutput<typeof picturedWord>
const readAloud = object({
  character: maybe(text),
  title: maybe(text),
  texts: filledListOf(text),
  words: maybe(listOf(picturedWord)),
})
const atLeastOne = pipe(array(text), minLength(1))

/** A pause in seconds. A value in the thousands can only be meant as milliseconds. */
const pause = pipe(
  amount,
  transform(time => (time > 60 ? time / 1000 : time)),
)

/** The pictures of places have small letters in their names, however a script writes them. */
const scene = object({
  type: literal('scene'),
  name: pipe(text, toLowerCase()),
  title: maybe(text),
  /** The things on the stage: the first between those who speak, the others beside them. */
  things: maybe(array(text)),
})
const dialogue = object({ type: literal('dialogue'), ...line, delay: maybe(pause) })
const assess = object({ type: literal('assess'), ...questionFields, assess_text: text })
/** A choice; the first option is the right one. */
const select = object({
  type: literal('select'),
  ...questionFields,
  options: maybe(atLeastOne),
  images: maybe(atLeastOne),
})
const state = object({ type: literal('state'), character: text, state: maybe(text) })
/** The character wears or holds what the card shows, until the next "wear" item; without a card it is gone. */
const wear = object({
  type: literal('wear'),
  character: text,
  on: picklist(['nose', 'snout', 'eyes', 'head', 'ears', 'hand', 'body', 'chest', 'legs', 'tail', 'feet']),
  image: maybe(text),
})
const delay = object({ type: literal('delay'), time: pause })
const task = object({ type: literal('task') })
const taskEnd = object({ type: literal('task_end') })
const taskPosting = object({ type: literal('task_posting'), dialog_type: maybe(text) })
const taskReview = object({ type: literal('task_review') })
const words = object({ type: literal('word_lw'), character: maybe(text), words: filledListOf(wordEntry) })
const readAloudList = object({ type: literal('assess_list'), content: filledListOf(readAloud) })
const game = object({ type: literal('game') })
const nested = object({ type: literal('scripts'), question_type_id: maybe(amount) })

/** The fields of an item by its type, without the items inside it. */
export const itemFields = variant('type', [
  scene,
  dialogue,
  assess,
  select,
  state,
  wear,
  delay,
  task,
  taskEnd,
  taskPosting,
  taskReview,
  words,
  readAloudList,
  game,
  nested,
])

/** What follows an answer. */
interface Consequences {
  /** One list for each option; for a reading aloud the first one counts. */
  feedback?: ScriptItem[][]
  /** Explains a wrong answer that has no "feedback". */
  answer_analysis?: ScriptItem
}

export type SceneItem = InferOutput<typeof scene>
export type DialogueItem = InferOutput<typeof dialogue>
export type AssessItem = InferOutput<typeof assess> & Consequences
export type SelectItem = InferOutput<typeof select> & Consequences
export type WordsItem = InferOutput<typeof words>
export type ReadAloudListItem = InferOutput<typeof readAloudList>
/** Items that belong together, such as all questions about one text. */
export interface NestedItem extends InferOutput<typeof nested> {
  scripts: ScriptItem[]
}

export type ScriptItem =
  | SceneItem
  | DialogueItem
  | AssessItem
  | SelectItem
  | WordsItem
  | ReadAloudListItem
  | NestedItem
  | InferOutput<
      | typeof state
      | typeof wear
      | typeof delay
      | typeof task
      | typeof taskEnd
      | typeof taskPosting
      | typeof taskReview
      | typeof game
    >
