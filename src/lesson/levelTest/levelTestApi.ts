import { array, fallback, type InferOutput, looseObject, nullish, number, object, picklist } from 'valibot'
import { formApi } from '@/core/net/api'
import { numberOrZero, optionalNumber } from '@/core/net/fields'

const scale = fallback(picklist(['enlighten', 'advanced']), 'advanced')

/** The result of one level test. The names are the server's. */
export const levelTestResult = object({
  quizLevel: nullish(number(), 1),
  quizLevelType: scale,
  /** The share of right answers, from 0 to 1. */
  rightPercent: numberOrZero,
  totalQuestions: numberOrZero,
  seconds: numberOrZero,
  listeningRightCount: numberOrZero,
  listeningWrongCount: numberOrZero,
  speakingRightCount: numberOrZero,
  speakingWrongCount: numberOrZero,
  readingRightCount: numberOrZero,
  readingWrongCount: numberOrZero,
  writingRightCount: numberOrZero,
  writingWrongCount: numberOrZero,
  comprRightCount: numberOrZero,
  comprWrongCount: numberOrZero,
  /** How each word and sentence went; only known right after the test. */
  answerTOList: nullish(array(looseObject({})), []),
})
export type LevelTestResult = InferOutput<typeof levelTestResult>
/** Beginners' levels and the advanced ones each count from 1. */
export type TestedLevel = Pick<LevelTestResult, 'quizLevel' | 'quizLevelType'>

const levelTests = object({
  latestQuizLevel: optionalNumber,
  latestQuizLevelType: scale,
  quizList: nullish(array(levelTestResult), []),
})
export type LevelTests = InferOutput<typeof levelTests>

/** The tests of all levels. Some servers list only the last one of each level, others all, the newest last. */
export const queryLevelTestResults = () =>
  formApi.get('/v1/stuQuiz/queryResults', { isAll: true }, { result: levelTests, loading: false })
