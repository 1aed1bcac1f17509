import { array, looseObject, nullish } from 'valibot'
import { formApi } from '@/core/net/api'

const questionList = looseObject({ scripts: nullish(array(looseObject({}))) })

interface AskedQuestions {
  /** 6 for a test, 4 for a review, 1 otherwise; level tests have 10 and 14. */
  testType: number
  courseId?: number
  pageNo?: number
  levelId?: number
}

/** The questions of a test or review, from the question bank. */
export function fetchQuestionList({ testType, courseId, pageNo = 0, levelId = 0 }: AskedQuestions) {
  return formApi.get('/v1/question/list', { testType, courseId, pageNo, levelId, round: 1 }, { result: questionList })
}
