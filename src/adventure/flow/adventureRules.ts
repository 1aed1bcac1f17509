import type { StageConfig } from '@/core/resources/lessonDetail'
import { isAssessableContentType } from '../call/callRules'
import type { AnsweredQuestion } from '../stages/LessonSoFar'

/** The child's place in the adventure: the part and its page, both from 0. Before a part's first page, `page` is -1. */
export interface Place {
  part: number
  page: number
}

/** The place of the next page, or the beginning of the next part. */
export function placeAfter({ part, page }: Place, pages: readonly unknown[]): Place {
  return page < pages.length - 1 ? { part, page: page + 1 } : { part: part + 1, page: -1 }
}

/** True for pages that need the server's answer: the letter, and the presents that stand in it. */
export const isAboutLetter = ({ type }: StageConfig): boolean => type === 'report' || type === 'gift'

/** Adds an answer. A question counts once, and a child that finds the answer after all has found it. */
export function withAnswer(answers: readonly AnsweredQuestion[], stage: number, right: boolean): AnsweredQuestion[] {
  const last = answers.at(-1)
  if (last?.stage !== stage) return [...answers, { stage, score: right ? 1 : 0 }]
  return right ? [...answers.slice(0, -1), { stage, score: 1 }] : [...answers]
}

/** The star of a quiz. Where most of its questions couldn't be asked, whoever knew the others has earned it too. */
export function starFor(right: number, wrong: number): 0 | 0.5 | 1 {
  if (right >= 5 || (right && !wrong)) return 1
  return right < 3 ? 0 : 0.5
}

/** The page of the last answer, after which an unfinished quiz goes on; -1 where the quiz isn't the same any more. */
export function pageOfLast(answers: readonly AnsweredQuestion[], pages: readonly StageConfig[]): number {
  return pages.findIndex(({ type, stage }) => isAssessableContentType(type) && stage === answers.at(-1)?.stage)
}
