import { array, type InferOutput, looseObject, nullish, number, object, string } from 'valibot'
import { api, formApi } from '@/core/net/api'

const headImage = object({ uri: string() })

/** Pictures to choose from, for "boy" or "girl". */
export const fetchHeadImages = (sex: string) => api.get('/v1/sysHeadImage/list', { sex }, { result: array(headImage) })

const challenge = looseObject({ continueDays: nullish(number(), 0) })
export type Challenge = InferOutput<typeof challenge>

/** How many days in a row the child has learnt, and all else that the page about it is opened with. */
export const fetchChallenge = (month: string) =>
  formApi.get('/v1/home/challengeCalendar', { month }, { result: challenge, loading: false })

const count = nullish(number(), 0)
const levelTest = object({
  quizLevel: number(),
  quizLevelType: nullish(string(), 'advanced'),
  listeningRightCount: count,
  listeningWrongCount: count,
  speakingRightCount: count,
  speakingWrongCount: count,
  readingRightCount: count,
  readingWrongCount: count,
  writingRightCount: count,
  writingWrongCount: count,
})

const levelTests = object({
  latestQuizLevel: nullish(number()),
  latestQuizLevelType: nullish(string(), 'advanced'),
  quizList: nullish(array(levelTest), []),
})
export type LevelTests = InferOutput<typeof levelTests>

/** The last test of each level. */
export const queryLevelTestResults = () =>
  formApi.get('/v1/stuQuiz/queryResults', { isAll: true }, { result: levelTests, loading: false })
