import { type Textbook, type TextbookUnit, textbooks, wordsOf } from '../content'
import { dialogueToDub } from '../lessons/textbooks'
import { wordsSaidIn } from '../resources/spokenWords'
import { isUnmistakable } from '../words/questions'
import type { Account } from './account'
import { type Card, cards } from './catalogue'

/** The steps of a unit, in the order in which they are learnt. */
const steps = {
  WORD_LEARNING: ['单词学习', 'WORD'],
  COURSE_LISTEN: ['课文熏听', 'ASSESS'],
  FOLLOW_READ: ['课文跟读', 'ASSESS'],
  WORD_GAME: ['单词练习', 'WORD'],
  SCENARIO_DIALOGUE: ['动画配音', 'DIALOG'],
  WORD_DICTATION: ['单词听写', 'WORD'],
} as const
export type Module = keyof typeof steps
export const moduleNames: Module[] = [
  'WORD_LEARNING',
  'COURSE_LISTEN',
  'FOLLOW_READ',
  'WORD_GAME',
  'SCENARIO_DIALOGUE',
  'WORD_DICTATION',
]

/** The first grade whose units have a dictation: younger children don't write yet. */
const firstGradeToWrite = 3

export interface UnitInBook {
  book: Textbook
  unit: TextbookUnit
}

const units = new Map(
  textbooks.flatMap(book => book.units.map((unit): [number, UnitInBook] => [unit.bookUnitId, { book, unit }])),
)
export const unitById = (id: number): UnitInBook | undefined => units.get(id)

const titleOf = ({ number, title }: TextbookUnit) => `Unit ${number} ${title}`
const countWords = (lines: string[]) => lines.join(' ').split(' ').length

type UnitText = TextbookUnit['texts'][number]
const pictured = new Map<UnitText, object[]>()

/**
 * The nouns in a text that a picture can show, in the form in which they stand there. They are looked up once for each
 * text.
 */
function wordsInPictures(text: UnitText, unit: TextbookUnit): object[] {
  const known = pictured.get(text)
  if (known) return known
  const lines = text.lines.map(({ en }) => en)
  const nouns = wordsSaidIn(lines, wordsOf(unit)).filter(({ word_id }) =>
    wordsOf({ wordIds: [word_id] }).some(word => word.pos === 'n.' && isUnmistakable(word)),
  )
  const found = nouns.map(({ word, image }) => ({ word, image }))
  pictured.set(text, found)
  return found
}

const contents = {
  /** The unit's words, one half on each of two pages. */
  WORD: (unit: TextbookUnit) => {
    const words = wordsOf(unit)
    return words.map(({ id, en }, index) => ({
      word_id: id,
      word: en,
      page: unit.pageStart + (index < words.length / 2 ? 0 : 1),
    }))
  },
  /** The unit's texts and dialogues to read aloud, without the lines that have a child's name in them. */
  ASSESS: (unit: TextbookUnit) =>
    [...unit.texts, ...unit.dialogues].map((text, index) => {
      const { title, page, lines } = text
      const sentences = lines.map(({ en }) => en).filter(line => !line.includes('<player>'))
      return {
        module_id: unit.bookUnitId * 10 + index + 1,
        title,
        texts: sentences,
        words: wordsInPictures(text, unit),
        page_start: page,
        word_count: countWords(sentences),
      }
    }),
  DIALOG: ({ dialogues }: TextbookUnit) =>
    dialogues.map(dialogue => ({
      title: dialogue.title,
      target_sentence: [dialogue.targetSentence],
      page_start: dialogue.page,
      word_count: countWords(dialogue.lines.map(({ en }) => en)),
      scripts: dialogueToDub(dialogue),
    })),
}
type Content = keyof typeof contents
export const contentOf = (unit: TextbookUnit, content: Content): object[] => contents[content](unit)

export function modulesOf({ book, unit }: UnitInBook): Module[] {
  return moduleNames.filter(
    module =>
      contentOf(unit, steps[module][1]).length && (module !== 'WORD_DICTATION' || book.grade >= firstGradeToWrite),
  )
}

/** The unit's path: what is learnt at each step, and how well it went. */
export function pathOf(child: Account, found: UnitInBook) {
  const { unit } = found
  const moduleList = modulesOf(found).map(module => {
    const [moduleName, content] = steps[module]
    const scripts = contentOf(unit, content)
    return {
      module,
      moduleName,
      pageNo: pageOf(scripts[0]),
      star: child.bookModules[keyOf(unit, module)]?.star ?? -1,
      scripts,
    }
  })
  return {
    moduleList,
    finishModuleCount: moduleList.filter(({ star }) => star >= 0).length,
    totalModuleCount: moduleList.length,
  }
}

export const keyOf = ({ bookUnitId }: TextbookUnit, module: Module): string => `${bookUnitId} ${module}`

function pageOf(script: object = {}): unknown {
  if ('page' in script) return script.page
  return 'page_start' in script ? script.page_start : ''
}

const fewestShared = 4

/** The course that teaches most of the unit's words; nothing where none does. */
function courseFor({ wordIds }: TextbookUnit): Card | undefined {
  const shared = (card: Card) => card.course?.wordIds.filter(id => wordIds.includes(id)).length ?? 0
  const best = cards.reduce((one, other) => (shared(other) > shared(one) ? other : one))
  return shared(best) >= fewestShared ? best : undefined
}

export const bookRecord = ({ id, gradeName, volumeName, publisher, series }: Textbook) => ({
  fullShortname: id,
  grade: gradeName,
  volume: volumeName,
  gradeVolume: gradeName + volumeName,
  publisher,
  series,
})

/** A unit for the app, with its number and title under two names each, as pages compare one with the other. */
export function unitRecord(unit: TextbookUnit) {
  const { bookUnitId, pageStart } = unit
  return { unitId: bookUnitId, bookUnitId, title: titleOf(unit), unitFullTitle: titleOf(unit), pageStart }
}

export function unitInfo({ book, unit }: UnitInBook) {
  const card = courseFor(unit)
  return {
    ...bookRecord(book),
    ...unitRecord(unit),
    courseId: card?.id,
    courseLevel: card?.level.number,
    courseNo: card?.course?.number,
  }
}
