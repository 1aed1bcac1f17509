import { type Course, levels } from '../content'
import { lineItem } from './lines'
import { questionItem } from './questions'

/** Beginners hear a line before they say it themselves. */
const beginners = new Set(levels.filter(({ band }) => band === 'enlighten' || band === 'starters').map(({ id }) => id))

/** A course as the lesson player plays it: a place, the talk with its questions about the story, then all others. */
export function lessonScript(course: Course) {
  const ask = (behind?: number) =>
    course.questions.filter(question => question.behind === behind).map(question => questionItem(course, question))
  return {
    course_title: course.title,
    scripts: [
      { type: 'scene', name: course.scene, title: course.title },
      ...course.dialogue.flatMap((_, index) => [
        lineItem(course, index, beginners.has(course.level)),
        ...ask(index + 1),
      ]),
      ...ask(),
    ],
  }
}
