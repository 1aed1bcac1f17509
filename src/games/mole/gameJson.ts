import {
  array,
  boolean,
  fallback,
  type InferOutput,
  minLength,
  nullish,
  number,
  object,
  optional,
  picklist,
  pipe,
  record,
  string,
  transform,
  unknown,
} from 'valibot'
import { api } from '@/core/net/api'
import { listOf, readEach } from '@/core/net/listOf'
import type { Entry } from './questions'

const texts = fallback(
  optional(array(string()), () => []),
  () => [],
)
const text = fallback(optional(string(), ''), '')

/** A word or a sentence. Servers send the text as "word" or as "text". */
const entry = object({ word: text, text, word_zh: text, text_zh: text, image: text })
const entries = fallback(listOf(entry), () => [])

const round = object({
  game_type: picklist(['word_diving', 'whack_words', 'whack_letter', 'whack_sentence']),
  time_limit: number(),
  /** Lists of modes, which are played one after the other; of each list, one mode is drawn. */
  hint_type: pipe(array(pipe(array(string()), minLength(1))), minLength(1)),
  completion_mode: nullish(record(string(), array(string())), {}),
})
export type RoundConfig = InferOutput<typeof round>

const flag = (usual: boolean) => fallback(optional(boolean(), usual), usual)

export const gameJson = object({
  /** The first game of the sequence is left out: the lesson before it only announces it. */
  game_sequence: pipe(
    array(unknown()),
    transform(([, ...played]) => played),
    readEach(round),
  ),
  game_config: nullish(
    object({
      enable_score: flag(true),
      enable_combo: flag(true),
      enable_items: flag(true),
      mid_game_settlement: flag(true),
      require_all_correct: flag(false),
      error_retry: flag(false),
    }),
    {},
  ),
  words: entries,
  sentences: entries,
  key_words: texts,
  sight_words: texts,
})
export type GameJson = InferOutput<typeof gameJson>

export const fetchGameJson = (courseId: number) =>
  api.get('/v1/game/json', { gameType: 1, courseId }, { result: gameJson, offline: 'giveUp' })

const entryOf = ({ word, text, word_zh, text_zh, image }: InferOutput<typeof entry>): Entry => ({
  text: word || text,
  chinese: text_zh || word_zh,
  image,
})

const friend = (text: string, chinese: string): Entry => ({ text, chinese, image: text })

/** The words that are added to each game. */
const alwaysThere = [
  friend('apple', '苹果'),
  friend('coconut', '椰子'),
  friend('two', '二'),
  friend('Joe', '乔'),
  friend('Moq', 'Moq'),
  friend('Mallow', '马洛'),
  friend('seven', '七'),
  friend('eight', '八'),
  friend('mango', '芒果'),
]

export function entriesOf({ words, sentences }: GameJson, { game_type }: RoundConfig): Entry[] {
  if (game_type === 'whack_sentence') return sentences.map(entryOf).filter(({ text }) => text)
  if (game_type === 'word_diving') return []
  const own = words.map(entryOf).filter(({ text }) => text)
  return [...own, ...alwaysThere.filter(({ text }) => !own.some(other => other.text === text))]
}
