import {
  array,
  fallback,
  type InferOutput,
  literal,
  looseObject,
  number,
  object,
  optional,
  parse,
  picklist,
  pipe,
  string,
  transform,
  union,
} from 'valibot'
import { SkillType } from '@/core/enumerations'
import { maybe } from '@/core/net/fields'
import { listOf } from '@/core/net/listOf'
import { debugLog } from '@/platform/log'

const text = fallback(optional(union([string(), pipe(number(), transform(String))]), ''), '')
const kind = fallback(pipe(union([number(), string()]), transform(Number)), 0)

const example = object({ word: text, en: text, word_zh: text, zh: text, image: text })
const examples = fallback(listOf(example), () => [])
const metadata = object({
  basic_info: example,
  examples: maybe(object({ complex: examples, dialogue: examples, basic: examples })),
})
const analysis = maybe(object({ text, image: text }))
const question = object({
  question_type_id: kind,
  /** The right option stands first: without it there is nothing to choose. */
  options: fallback(
    pipe(
      optional(array(text), () => []),
      transform(options => (options[0] ? [...new Set(options)].filter(option => option) : [])),
    ),
    () => [],
  ),
  text,
  tips: text,
  tips_zh: text,
  assess_text: text,
  image: text,
  answer_analysis: analysis,
})
export type Question = InferOutput<typeof question>

const word = looseObject({ uuid: text, wordMetadata: metadata })
const questionSchema = looseObject({
  uuid: text,
  quiz: object({
    skill_type: maybe(picklist(SkillType)),
    scriptsAll: question,
    /** Servers explain a wrong answer here, or inside the question. */
    answer_analysis: analysis,
  }),
})

interface WordExample {
  en: string
  zh: string
  image: string
}

/** A word to learn, a word to judge, or a question. */
export type GameItem =
  | { type: 'flow'; uuid: string; word: string; examples: WordExample[] }
  | { type: 'check'; uuid: string; word: string; image: string }
  | { type: 'challenge'; uuid: string; skill?: SkillType; question: Question }

const stageType = union([literal('flow'), literal('check'), literal('challenge')])

/** The items of a stage; what can't be played is left out, and the log says so. */
export function itemsOf({ type, scripts }: { type: string; scripts: readonly unknown[] }): GameItem[] {
  const items: GameItem[] = []
  for (const script of scripts) {
    try {
      items.push(itemOf(type, script))
    } catch (error) {
      debugLog(`❌ _nextChallenge ::: ${JSON.stringify(script)} ${error}`)
    }
  }
  return items
}

/** Throws where the item can't be played. */
function itemOf(type: string, script: unknown): GameItem {
  const stage = parse(stageType, type)
  if (stage === 'challenge') {
    const { uuid, quiz } = parse(questionSchema, script)
    const { skill_type: skill, scriptsAll } = quiz
    const question = { ...scriptsAll, answer_analysis: scriptsAll.answer_analysis ?? quiz.answer_analysis }
    if (!isAnswerable(question)) throw new Error('nothing to answer')
    return { type: stage, uuid, skill, question }
  }
  const { uuid, wordMetadata } = parse(word, script)
  const { basic_info: basic, examples } = wordMetadata
  if (!basic.word) throw new Error('no word')
  if (stage === 'check') return { type: stage, uuid, word: basic.word, image: basic.image }
  const shown = [basic, ...(examples?.complex ?? []), ...(examples?.dialogue ?? []), ...(examples?.basic ?? [])]
  return { type: stage, uuid, word: basic.word, examples: shown.map(exampleOf).filter(({ en }) => en) }
}

const exampleOf = ({ word, en, word_zh, zh, image }: InferOutput<typeof example>): WordExample => ({
  en: word || en,
  zh: word_zh || zh,
  image,
})

/** The parts of a question that the child sees, hears and says. */
export interface Asking {
  card: string
  spoken: string
  /** The picture that fills the card. */
  picture: string
  /** The picture above the card, with a line of Chinese. */
  above: string
  caption: string
  /** The text that the child has to say. */
  assess: string
}

/** False for a question of an unknown kind, or without its text and picture: the child would have nothing to go by. */
function isAnswerable(question: Question): boolean {
  const { card, spoken, picture, above, caption, assess } = askingOf(question)
  const isAsked = [card, spoken, picture, above, caption].some(part => part && part !== '?')
  return assess !== '' || (isAsked && question.options.length > 0)
}

/** How a question is asked, by the number of its kind. */
export function askingOf({ question_type_id: kind, text, tips, tips_zh, assess_text, image }: Question): Asking {
  const none: Asking = { card: '', spoken: '', picture: '', above: '', caption: '', assess: '' }
  switch (kind) {
    case 1:
      return { ...none, card: text, spoken: text }
    case 2:
      return { ...none, card: '?', spoken: text, above: image }
    case 3:
    case 4:
      return { ...none, card: text, spoken: text, assess: assess_text }
    case 5:
      return { ...none, card: tips, spoken: text }
    case 6:
      return { ...none, card: tips, above: image }
    case 7:
      return { ...none, spoken: text, picture: image }
    case 9:
      return { ...none, card: tips, spoken: assess_text, assess: assess_text }
    case 10:
    case 11:
      return { ...none, card: tips, caption: tips_zh }
    case 8:
    case 12:
      return { ...none, card: tips }
    default:
      return none
  }
}
