import type { Course } from '../content'
import { closesUnit, gameOfUnit } from './games'
import { cardsIn, firstMoods, lineItem } from './lines'
import { questionItem } from './questions'

/**
 * A course as the lesson player plays it: a place, the talk with its questions about the story, then all other
 * questions. The last lesson of a unit ends with a game.
 */
export function lessonScript(course: Course) {
  const ask = (behind?: number) =>
    course.questions.filter(question => question.behind === behind).map(question => questionItem(course, question))
  const cards = cardsIn(course)
  const changesAt = (line: number) =>
    course.changes
      .filter(({ from }) => from === line)
      .map(({ scene, things }) => ({ type: 'scene', name: scene, things }))
  const wornAt = (line: number) =>
    course.worn
      .filter(({ from }) => from === line)
      .map(({ who, thing, on }) => ({
        type: 'wear',
        character: who,
        on,
        image: thing === 'nothing' ? undefined : thing,
      }))
  const lastGame = closesUnit(course) ? [{ type: 'game', game_sequence: gameOfUnit(course).game_sequence }] : []
  return {
    course_title: course.title,
    scripts: [
      { type: 'scene', name: course.scene, title: course.title, things: course.things },
      ...firstMoods(course),
      ...course.dialogue.flatMap((_, index) => [
        ...changesAt(index + 1),
        ...wornAt(index + 1),
        lineItem(course, index, cards.get(index)),
        ...ask(index + 1),
      ]),
      ...ask(),
      ...lastGame,
    ],
  }
}
