import { type Course, courses, type Level, levels, wordsOf } from '../content'

/** One card of a level's strip: a course, or what closes a unit. */
export interface Card {
  /** The app's number for the card. */
  id: number
  level: Level
  /**
   * The card's type. An "enlighten" one is a beginners' course: it has one part more, and is played beside Jim's
   * telephone.
   */
  type: 'enlighten' | 'course' | 'review' | 'quiz'
  title: string
  /** The unit's number in its level, from 1. */
  unit: number
  /** The unit's number in the whole band, from 1. */
  unitInBand: number
  /** The course's number in its unit, from 1; a review and a quiz have the number of their unit. */
  number: number
  /** The name of the course's files: unit and course, counted through the whole band. */
  courseNumber: string
  stages: number
  course?: Course
}

export const coursesInUnit = 3

/** How many ids each level has: a lesson's place in its level can be read from its id. */
const enlightenRoom = 30
const advancedRoom = 40

export const cards: Card[] = levels.flatMap(level => {
  const own = courses.filter(course => course.level === level.id)
  const units = Array.from({ length: Math.ceil(own.length / coursesInUnit) }, (_, index) =>
    own.slice(index * coursesInUnit, (index + 1) * coursesInUnit),
  )
  return units
    .flatMap((unitCourses, index) => cardsOfUnit(level, index + 1, units.length, unitCourses))
    .map((card, index) => ({ ...card, id: firstIdOf(level) + index }))
})

function cardsOfUnit(level: Level, unit: number, unitsInLevel: number, unitCourses: Course[]): Omit<Card, 'id'>[] {
  const isAdventure = level.band === 'enlighten'
  const unitInBand = (level.id - firstLevelOf(level).id) * unitsInLevel + unit
  const common = { level, unit, unitInBand, stages: isAdventure ? 4 : 3 }
  const lessons = unitCourses.map((course, index) => ({
    ...common,
    type: isAdventure ? ('enlighten' as const) : ('course' as const),
    title: course.title,
    number: index + 1,
    courseNumber: `${unitInBand}.${index + 1}`,
    course,
  }))
  if (isAdventure) return lessons
  const closing = { ...common, number: 0, stages: 1, courseNumber: `${unitInBand}` }
  return [
    ...lessons,
    { ...closing, type: 'review', title: '单元复习' },
    { ...closing, type: 'quiz', title: '单元测试' },
  ]
}

function firstLevelOf({ band }: Level): Level {
  return levels.find(level => level.band === band)!
}

function firstIdOf({ id, band, number }: Level): number {
  return band === 'enlighten' ? (id - 1) * enlightenRoom + 1 : 5 * enlightenRoom + (number - 1) * advancedRoom + 1
}

export const cardsOf = (level: number): Card[] => cards.filter(card => card.level.id === level)
export const cardById = (id: number): Card | undefined => cards.find(card => card.id === id)
export const lastLevel = levels.length

export const coursesOf = (found: Card[]): Course[] =>
  found.map(({ course }) => course).filter(course => course !== undefined)

/** The level's id. The app counts levels 1 to 5, then "advanced" ones from 1 again. */
export const levelFrom = (isAdvanced: boolean, levelId: number): number => (isAdvanced ? levelId + 5 : levelId)
export const isAdvanced = (level: number): boolean => level > 5
export const levelIdOf = (level: number): number => (isAdvanced(level) ? level - 5 : level)

/** The unit's page on the course map; beginners' levels have none. */
export const pageOf = ({ level, unit }: Card): number | null =>
  isAdvanced(level.id) ? 5 * (level.number - 1) + unit : null

/** What a course is about, for its goal panel and its tips. */
export function courseConfig(card: Card) {
  const { course, level } = card
  if (!course) return undefined
  const taught = coursesOf(cards.filter(({ id }) => id <= card.id))
  const [first] = course.patterns
  return {
    title: course.titleZh,
    title_en: course.title,
    scene: course.scene,
    skill: course.goal,
    total_words: taught.reduce((sum, { wordIds }) => sum + wordIds.length, 0),
    total_sentences: taught.reduce((sum, { patterns }) => sum + patterns.length, 0),
    words: {
      new_vocab: wordsOf(course).map(word => word.en),
      review_vocab: taught
        .slice(-3, -1)
        .flatMap(wordsOf)
        .slice(0, 4)
        .map(word => word.en),
    },
    sentence: course.patterns.map(pattern => pattern.en),
    grammar: { grammar_point: level.grammar, example: first ? [first.en] : [] },
    pbl: course.task.zh,
  }
}
