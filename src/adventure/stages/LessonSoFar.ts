import type { PreviewLine } from '../cards/PreviewAssessment'
import type { LetterReport } from '../letter/LetterReport'

export interface AnsweredQuestion {
  /** The question's number. */
  stage: number
  /** 1 or more for a right answer. */
  score: number
}

/** The results of the lesson so far, for the pages that close it. Some of them may still change. */
export interface LessonSoFar {
  lesson: PreviewLine['lesson']
  /** The star of the part that has just ended. */
  star: 0 | 0.5 | 1
  right: number
  wrong: number
  quizRecords: readonly AnsweredQuestion[]
  report?: LetterReport | undefined
  /** False while the page with the star has to wait before it leads on. */
  nextAllowed: boolean
}
