import { type Course, courses, type Pair, wordsOf } from '../content'
import { readAloud, saidLine, voiceAt } from './lines'
import { askerOf, questionItem } from './questions'
import { wordForms } from './wordForms'

/**
 * All questions about a course that can be asked outside of its lesson. A question's id says what it asks, so that a
 * list can be continued with the same questions: "course-01-1:q3", "course-01-1:key-sentence", or "course-01-1:otter"
 * for a weak point.
 */

const courseById = new Map(courses.map(course => [course.id, course]))
const idOf = (course: Course, subject: string) => `${course.id}:${subject}`

export const keySentenceOf = (course: Course): string => idOf(course, 'key-sentence')

export function questionsOf(course: Course): string[] {
  return course.questions.map((_, index) => idOf(course, `q${index + 1}`))
}

/** The questions that can be answered without having just seen the play. */
export function questionsWithoutStory(course: Course, most: number): string[] {
  return questionsOf(course)
    .filter((_, index) => !course.questions[index]?.behind)
    .slice(0, most)
}

/** The questions that test one skill alone: sentences to say, or questions and words of that skill. */
export function questionsOfSkill(course: Course, skill: string): string[] {
  if (skill === 'speaking') return sentencesToSay(course).map(({ en }) => idOf(course, en))
  const questions = questionsOf(course).filter((_, index) => course.questions[index]?.skill === skill)
  // A word that is a form of another one is asked through that one.
  const words = wordsOf(course).filter(({ en }) => itemAbout(course, en)?.skill_type.toLowerCase() === skill)
  return [...questions, ...words.map(({ en }) => idOf(course, en))]
}

/** The id of the question about a word or sentence; nothing where the course doesn't teach it. */
export function questionAbout(course: Course, point: string): string | undefined {
  return itemAbout(course, point) && idOf(course, point)
}

function subjectOf(id: string) {
  const [courseId = '', ...subject] = id.split(':')
  return { course: courseById.get(courseId), subject: subject.join(':') }
}

/** The question with this id; nothing where it isn't asked any more. */
export function askedItem(id: string) {
  const { course, subject } = subjectOf(id)
  return course && itemFor(course, subject)
}

/** How many lines before a question let its answer be understood. */
const leadingLines = 3

/** The lines of the play that lead to a question, for a child who hasn't just seen it. */
export function storyBefore(id: string) {
  const { course, subject } = subjectOf(id)
  const { behind = 0 } = (course && questionOf(course, subject)) ?? {}
  return (course?.dialogue.slice(0, behind) ?? [])
    .map((line, index) => saidLine({ ...line, speaker: voiceAt(course!, index) }))
    .slice(-leadingLines)
}

const questionOf = ({ id, questions }: Course, subject: string) =>
  questions.find(question => question.id === `${id}-${subject}`)

function itemFor(course: Course, subject: string) {
  const { task } = course
  if (subject === 'key-sentence')
    return readAloud(course, { en: task.keySentence, zh: task.keySentenceZh }, askerOf(course, task.keySentence))
  const question = questionOf(course, subject)
  return question ? questionItem(course, question) : itemAbout(course, subject)
}

/** The question about a word, or the item to read a sentence aloud. */
function itemAbout(course: Course, point: string) {
  const word = wordsOf(course).find(({ en }) => en === point || wordForms.get(en)?.includes(point))
  const drill = word && course.drills[word.id]
  if (drill) return { ...questionItem(course, drill), test_point: point }
  const sentence = sentencesOf(course).find(({ en }) => en === point)
  return sentence && { ...readAloud(course, sentence, askerOf(course, sentence.en)), test_point: point }
}

function sentencesToSay({ patterns, task }: Course): Pair[] {
  return [...patterns, { en: task.keySentence, zh: task.keySentenceZh }]
}

function sentencesOf(course: Course): Pair[] {
  const { dialogue, questions } = course
  return [...sentencesToSay(course), ...dialogue, ...questions.map(({ explain }) => explain)]
}
