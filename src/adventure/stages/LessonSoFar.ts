import type { PreviewLine } from '../cards/PreviewAssessment'
import type { LetterReport } from '../letter/LetterReport'

export interface AnsweredQuestion {
  /** The question's number. */
  stage: number
  /** Right from 1 on. */
  score: number
}

/** What the closing pages tell of the lesson. Whoever leads through it knows; pages watch what can still come. */
export interface LessonSoFar {
  lesson: PreviewLine['lesson']
  /** Of the part that has just ended. */
  star: 0 | 0.5 | 1
  right: number
  wrong: number
  answers: readonly AnsweredQuestion[]
  report?: LetterReport | undefined
  /** The star page waits for it before it leads on. */
  mayGoOn: boolean
}
