import { optional, picklist } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { whole } from '../http/fields'
import { levelFrom } from '../model/catalogue'
import { keepLevelTest, placeChild } from '../model/levelTests'
import { moveToLevel } from '../model/progress'
import { count, counters } from './lessons'

const level = { quizLevel: whole, quizLevelType: optional(picklist(['enlighten', 'advanced']), 'advanced') }

/** Endpoints for the tests of whole levels: their results, and the level to which they lead. */
export const levelTests: Endpoints = {
  'GET /v1/stuQuiz/queryResults': forChild({}, ({ levelTests, testedLevel }) => ({
    latestQuizLevel: testedLevel?.quizLevel,
    latestQuizLevelType: testedLevel?.quizLevelType,
    quizList: levelTests,
  })),

  'POST /v1/stuQuiz/saveResultV2': forChild(
    { ...level, seconds: count, totalQuestions: count, ...counters },
    keepLevelTest,
  ),

  /** Puts the child on the level that the test's rounds have found. */
  'POST /v1/stuQuiz/newSaveResult': forChild(level, placeChild),

  'POST /v1/stuQuiz/skipQuiz': forChild({}, child => moveToLevel(child, levelFrom(true, 1))),

  /** Does nothing: a round only counts once its result is sent. */
  'POST /v1/stuQuiz/updateProgress': forChild({}, () => undefined),
}
