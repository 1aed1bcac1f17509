import { array, number, object } from 'valibot'
import { ChildNote } from '@/core/user/ChildNote'

/** The answers of a child's current quiz, kept in case the app ends in the middle of it. */
export const unfinishedQuiz = new ChildNote(
  'quiz',
  object({ lessonId: number(), answers: array(object({ stage: number(), score: number() })) }),
)
