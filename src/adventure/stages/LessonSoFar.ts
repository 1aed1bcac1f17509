import type { PreviewLine } from '../cards/PreviewAssessment'
import type { LetterReport } from '../letter/LetterReport'

export interface AnsweredQuestion {
  /** The question's number. */
  stage: number
  /** 1 or more for a right answer. */
  score: number
}

/** What the closing pages tell of the lesson. Whoever leads through it knows; pages watch what can still come. */
export interface LessonSoFar {
  lesson: PreviewLine['lesson']
  /** The star of the part that has just ended. */
  star: 0 | 0.5 | 1
  right: number
  wrong: number
  answers: readonly AnsweredQuestion[]
  report?: LetterReport | undefined
  /** False while the star page has to wait before it leads on. */
  mayGoOn: boolean
}
