import { looseObject, nullish } from 'valibot'
import type { LearnType } from '@/core/enumerations'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const questionList = looseObject({ scripts: nullish(listOf(looseObject({}))) })

/** The server's number for what is asked. */
export function testTypeOf(kind: LearnType, enlighten = false): number {
  if (kind === 'levelTest') return enlighten ? 14 : 10
  if (kind === 'review' || kind === 'correction') return 4
  return kind === 'test' ? 6 : 1
}

interface AskedQuestions {
  testType: number
  courseId?: number
  pageNo?: number
  levelId?: number
}

/** The questions of a test or review, from the question bank. */
export function fetchQuestionList({ testType, courseId, pageNo = 0, levelId = 0 }: AskedQuestions) {
  const asked = { testType, courseId, pageNo, levelId, round: 1 }
  return formApi.get('/v1/question/list', asked, { result: questionList, offline: 'giveUp' })
}
