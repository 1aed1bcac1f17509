import { type Band, type Course, courses, levels, type Word, wordsOf } from '../content'
import { coursesInUnit } from '../model/catalogue'
import { couldBe, isUnmistakable } from '../words/questions'
import { wordForms } from './wordForms'

const seconds = 60
const mostGaps = 3

/** How the words of a round are asked. */
interface Round {
  game: 'whack_words' | 'whack_letter' | 'whack_sentence'
  /**
   * What the moles carry, a picture (G) or a text (W), and how it is asked: heard (V), seen (G), read (W), in Chinese
   * (Z).
   */
  mode: string
  /** What is missing in the text. */
  gaps?: string[]
}

const rounds: Record<Band, [Round, Round]> = {
  enlighten: [
    { game: 'whack_words', mode: 'G-V' },
    { game: 'whack_words', mode: 'W-G' },
  ],
  starters: [
    { game: 'whack_words', mode: 'W-V' },
    { game: 'whack_words', mode: 'W-Z' },
  ],
  movers: [
    { game: 'whack_letter', mode: 'W-VZ', gaps: ['first', 'last'] },
    { game: 'whack_letter', mode: 'W-VZ', gaps: ['vowel', 'back50'] },
  ],
  flyers: [
    { game: 'whack_sentence', mode: 'W-VZ', gaps: ['keyword'] },
    { game: 'whack_sentence', mode: 'W-Z', gaps: ['keyword'] },
  ],
}

/** The words that the app adds to every game: these, and three friends (a monkey, an otter and a hedgehog). */
const alwaysThere = ['apple', 'coconut', 'two', 'seven', 'eight', 'mango', 'monkey', 'otter', 'hedgehog']

export const closesUnit = ({ number }: Course): boolean => number % coursesInUnit === 0

/** The moles' game that closes a unit, with the words of the unit to which this course belongs. */
export function gameOfUnit(course: Course) {
  const unit = courses.filter(({ level, number }) => level === course.level && unitOf(number) === unitOf(course.number))
  const words = unit.flatMap(wordsOf)
  const band = levels.find(({ id }) => id === course.level)?.band ?? 'enlighten'
  const [first, second] = rounds[band]
  return {
    // The app only announces the first entry, and plays the others.
    game_sequence: [first, first, second].map(sequenceEntry),
    game_config: {
      enable_score: true,
      enable_combo: true,
      enable_items: true,
      mid_game_settlement: true,
      require_all_correct: false,
      error_retry: false,
    },
    words: unlike(band === 'enlighten' ? words.filter(isUnmistakable) : words).map(({ id, en, zh }) => ({
      word: en,
      word_zh: zh,
      image: id,
    })),
    ...(band === 'flyers' ? sentencesOf(unit, words) : { sentences: [], key_words: [] }),
    sight_words: [],
  }
}

const unitOf = (number: number) => Math.ceil(number / coursesInUnit)

const sequenceEntry = ({ game, mode, gaps }: Round) => ({
  game_type: game,
  time_limit: seconds,
  // The second list is for a child who is through with all words: they come again in another order.
  hint_type: [[mode], [mode]],
  completion_mode: gaps ? { [mode]: gaps } : {},
})

/** The words of which no two can be taken for one another, however they are asked. */
function unlike(words: Word[]): Word[] {
  const there = wordsOf({ wordIds: alwaysThere })
  const chosen: Word[] = []
  for (const word of words) {
    const hasTwin = [...there, ...chosen].some(other => couldBe(word, other))
    if (!hasTwin) chosen.push(word)
  }
  return chosen
}

/** The sentences in which one to three of the unit's words can be missing, and those words. */
function sentencesOf(unit: Course[], words: Word[]) {
  const keyWords = [...new Set(words.flatMap(({ en }) => [en, ...(wordForms.get(en) ?? [])]))]
  const missing = new RegExp(
    `\\b(?:${keyWords.toSorted((one, other) => other.length - one.length).join('|')})\\b`,
    'gi',
  )
  const sentences = [...unit.flatMap(({ patterns }) => patterns), ...words.map(({ example }) => example)]
    .filter(({ en }) => !en.includes('<'))
    .filter(({ en }) => (en.match(missing)?.length ?? mostGaps + 1) <= mostGaps)
    .map(({ en, zh }) => ({ text: en, text_zh: zh }))
  return { sentences, key_words: keyWords }
}
