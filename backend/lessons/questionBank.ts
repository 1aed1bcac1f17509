import { type Course, courses, type Pair, wordsOf } from '../content'
import { readAloud, saidLine, voiceAt } from './lines'
import { askerOf, questionItem } from './questions'
import { wordForms } from './wordForms'

/**
 * All that can be asked about a course outside of its lesson. A question's id says what it asks, so that a list that was
 * begun can be asked again as it was: "course-01-1:q3" or "course-01-1:key-sentence", and "course-01-1:otter" for whatever of
 * it went wrong.
 */

const courseById = new Map(courses.map(course => [course.id, course]))
const idOf = (course: Course, subject: string) => `${course.id}:${subject}`

export const keySentenceOf = (course: Course): string => idOf(course, 'key-sentence')

export function questionsOf(course: Course): string[] {
  return course.questions.map((_, index) => idOf(course, `q${index + 1}`))
}

/** For who hasn't the story in mind just now. */
export function questionsWithoutStory(course: Course, most: number): string[] {
  return questionsOf(course)
    .filter((_, index) => !course.questions[index]?.behind)
    .slice(0, most)
}

/** What shows one skill alone: a sentence to say, or questions and words of that kind. */
export function questionsOfSkill(course: Course, skill: string): string[] {
  if (skill === 'speaking') return sentencesToSay(course).map(({ en }) => idOf(course, en))
  const questions = questionsOf(course).filter((_, index) => course.questions[index]?.skill === skill)
  // A word that is a form of another one is asked with that one.
  const words = wordsOf(course).filter(({ en }) => itemAbout(course, en)?.skill_type.toLowerCase() === skill)
  return [...questions, ...words.map(({ en }) => idOf(course, en))]
}

/** Nothing where the course doesn't teach this word or sentence. */
export function questionAbout(course: Course, point: string): string | undefined {
  return itemAbout(course, point) && idOf(course, point)
}

function subjectOf(id: string) {
  const [courseId = '', ...subject] = id.split(':')
  return { course: courseById.get(courseId), subject: subject.join(':') }
}

/** Nothing for a question that isn't asked any more. */
export function askedItem(id: string) {
  const { course, subject } = subjectOf(id)
  return course && itemFor(course, subject)
}

/** So many lines let the answer be understood. */
const leadingLines = 3

/** What is said in the play before a question about it, for who hasn't just seen it. */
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

/** A word is asked, a sentence is read aloud. */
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
