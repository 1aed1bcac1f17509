import { type Course, type Word, wordsOf } from '../../content'
import { type Card, cards, isAdvanced } from '../../model/catalogue'
import { type Plot, plots } from './plots'

/** A beginners' course as it is played beside Jim's telephone. */
export interface Adventure extends Plot {
  card: Card
  course: Course
  /** The three words that the child meets, finds and is asked about. */
  main: readonly [Word, Word, Word]
  /** The other words of the course: they are only shown on cards. */
  others: readonly Word[]
}

export const adventures: Adventure[] = cards.flatMap(card => {
  const { course, level } = card
  if (!course || isAdvanced(level.id)) return []
  const plot = plots[course.id]
  const words = wordsOf(course)
  const [first, second, third] = Object.keys(plot?.words ?? {}).map(id => words.find(word => word.id === id))
  if (!plot || !first || !second || !third) throw new Error(`the adventure of "${course.id}" lacks its words`)
  return {
    ...plot,
    card,
    course,
    main: [first, second, third],
    others: words.filter(({ id }) => !(id in plot.words)),
  }
})

export const adventureById = (lessonId: number): Adventure | undefined =>
  adventures.find(({ card }) => card.id === lessonId)
