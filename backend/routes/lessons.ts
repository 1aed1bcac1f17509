import {
  array,
  check,
  fallback,
  integer,
  nullish,
  object,
  objectWithRest,
  optional,
  picklist,
  pipe,
  string,
  unknown,
} from 'valibot'
import { type Endpoints, forChild, sentAt } from '../http/endpoint'
import { amount, figures, flag, text, whole } from '../http/fields'
import { gameOfUnit } from '../lessons/games'
import { levelTest, levelTestItem, type TestScale } from '../lessons/levelTest'
import { askedItem } from '../lessons/questionBank'
import { cardById, cards, levelFrom, pageOf } from '../model/catalogue'
import { climb } from '../model/experience'
import { recordOf } from '../model/progress'
import { closingCard, reviewQuestions, taughtBy, testOfUnit, warmUp, weakPointsOf } from '../model/questionLists'
import {
  completeReview,
  finishStep,
  reviewStar,
  settleCorrection,
  settleGame,
  settleLesson,
  settleReview,
  settleTest,
  stepOfCourse,
} from '../model/settlement'
import { rightPart, starsOfLesson } from '../model/stars'
import { afterAnswers } from '../model/weakPoints'
import { knownCourse, stepOf } from './known'

/** The course id under which developers play scripts: they are settled like any other, but nothing is saved. */
const developerCourse = 10010

export const count = optional(pipe(amount, integer()), 0)
export const counters = {
  listeningRightCount: count,
  listeningWrongCount: count,
  speakingRightCount: count,
  speakingWrongCount: count,
  readingRightCount: count,
  readingWrongCount: count,
  writingRightCount: count,
  writingWrongCount: count,
  comprRightCount: count,
  comprWrongCount: count,
}

/** How the child spoke, as the app has added it up. */
export const speechReport = fallback(optional(figures), undefined)

const answer = object({ testPoint: nullish(text), correct: count, wrong: count })
/** The most characters in a report: three times what a hundred answered questions need. */
const longestReport = 50_000
/** How long a report may be on its way and still count as the latest. */
const slowestMs = 30_000
/** The app's numbers for the kinds of lists. */
const listTypes = { review: 4, test: 6 }
const testScales: Record<number, TestScale> = { 10: 'advanced', 14: 'enlighten' }

/** Endpoints for the questions of lessons, reviews, tests and corrections, and for their results. */
export const lessons: Endpoints = {
  'GET /v1/question/list': forChild(
    { testType: whole, courseId: optional(whole), pageNo: count, levelId: count, round: count },
    (child, { testType, courseId, pageNo, levelId }) => {
      const scale = testScales[testType]
      if (scale)
        return { scripts: questionsOf(levelTest(levelFrom(scale === 'advanced', levelId), scale), levelTestItem) }
      const isTest = testType === listTypes.test
      const card = courseId ? knownCourse(courseId) : closingCard(pageNo, isTest ? 'quiz' : 'review')
      if (!card || !Object.values(listTypes).includes(testType)) return { scripts: [] }
      const begun = child.courses[card.id]?.list
      const questions = begun?.questions ?? (isTest ? testOfUnit(card) : reviewQuestions(child, card))
      return { ...begun?.report, scripts: questionsOf(questions, isTest ? askedOnce : askedItem) }
    },
  ),

  'POST /v1/srs/generateWarmupCore': forChild({ courseId: whole }, (child, { courseId }) => ({
    stages: [{ scripts: questionsOf(warmUp(child, knownCourse(courseId))).map(quiz => ({ quiz })) }],
  })),

  /** The weak points as texts for a page that lists them: single words apart from sentences. */
  'GET|POST /v1/question/weakPoints': forChild({ courseId: optional(whole), pageNo: count }, (child, parameters) => {
    const card = parameters.courseId ? knownCourse(parameters.courseId) : closingCard(parameters.pageNo, 'review')
    const points = card ? weakPointsOf(child, card).map(({ text }) => text) : []
    const isSentence = (point: string) => point.includes(' ')
    return {
      weakVocabularies: points.filter(point => !isSentence(point)),
      weakSentences: points.filter(isSentence),
    }
  }),

  'POST /v1/question/answer': forChild(
    { pageNo: count, courserId: whole, answerTOList: fallback(array(answer), []) },
    (child, { courserId, answerTOList }, { now }) => {
      const card = cardById(courserId)
      if (!card) return
      const answers = answerTOList.map(given => ({ ...given, testPoint: given.testPoint ?? undefined }))
      const before = child.weakPoints
      child.weakPoints = afterAnswers(before, answers, point => taughtBy(card, point))
      for (const { courseId } of before) completeReview(child, knownCourse(courseId), now())
    },
  ),

  /** The game of the unit that a card is in or closes; under the developers' id, that of the first unit. */
  'GET /v1/game/json': forChild({ courseId: whole }, (child, { courseId }) => {
    child.games.asked = {}
    const card = cardById(courseId)
    const own = cards.find(({ level, unit, course }) => course && level === card?.level && unit === card.unit)
    const course = (own ?? cards[0])?.course
    return course && gameOfUnit(course)
  }),

  /**
   * Saves the place in a lesson or list. Reviews, corrections and games send theirs under the lesson's number, but
   * leave the lesson's place alone.
   */
  'POST /v1/userCourse/updateProgress': forChild(
    {
      courseId: whole,
      isGame: optional(flag, false),
      progressJson: pipe(
        objectWithRest({ questionIds: fallback(array(string()), []) }, unknown()),
        check(report => JSON.stringify(report).length <= longestReport),
      ),
    },
    (child, { courseId, isGame, progressJson: { questionIds, ...report } }, { now }, request) => {
      const card = cardById(courseId)
      if (!card || isGame) return
      const record = recordOf(child, card)
      // A tablet that was off sends its report late: the child may have gone on, or finished, on another one. Where the
      // tablet's clock was set back meanwhile, the report seems to come from the future.
      const seenAt = now() - Math.max(0, sentAt(request) - Number(report.at) || 0)
      if (seenAt < (record.seenAt ?? 0) - slowestMs) return
      record.seenAt = seenAt
      if (!questionIds.length) record.place = report
      else if (questionIds.every(askedItem)) record.list = { questions: questionIds, report }
    },
  ),

  'GET /v1/userCourse/getProgressJson': forChild(
    { courseId: whole },
    (child, { courseId }) => child.courses[courseId]?.place,
  ),

  'POST /v1/userCourse/updateCourseStatus': forChild(
    { courseId: whole, courseStatus: picklist(['PREVIEW_DONE', 'REVIEW_DONE']) },
    (child, { courseId, courseStatus }, { now }) => {
      const card = cardById(courseId)
      if (!card?.course) return
      const star = courseStatus === 'REVIEW_DONE' ? reviewStar(child, card) : 1
      finishStep(child, card, stepOfCourse(card, courseStatus), star, now())
    },
  ),

  'POST /v1/userCourse/settleCourseV2': forChild(
    { courseId: whole, report: speechReport, ...counters },
    (child, { report, ...parameters }, { now }) => {
      const right = rightPart(parameters)
      if (parameters.courseId === developerCourse) return { ...climb(child.experience, 0), star: starsOfLesson(right) }
      const card = knownCourse(parameters.courseId)
      if (report?.asrCount) recordOf(child, card).speech = report
      return settleLesson(child, card, right, now())
    },
  ),

  /** How the child spoke in a course; nothing where it has read nothing aloud. */
  'GET /v1/stuLesson2/getCourserReport': forChild(
    { courseId: whole },
    (child, { courseId }) => child.courses[knownCourse(courseId).id]?.speech,
  ),

  'POST /v1/userCourse/settleReview': forChild(
    { courseId: whole, isFinalRound: optional(flag, false) },
    (child, { courseId, isFinalRound }, { now }) => settleReview(child, knownCourse(courseId), isFinalRound, now()),
  ),

  'POST /v1/userCourse/settleQuiz': forChild({ courseId: whole, ...counters }, (child, parameters, { now }) => {
    const card = knownCourse(parameters.courseId)
    const page = pageOf(card)
    return {
      ...settleTest(child, card, rightPart(parameters), now()),
      reviewCourseId: page && closingCard(page, 'review')?.id,
      reviewPageNo: page,
    }
  }),

  'POST /v1/userCourse/settleGame': forChild(
    {
      point: count,
      comboCount: count,
      courseId: nullish(whole),
      isCompleteModule: optional(flag, false),
      jctbUnitId: optional(whole),
      moduleIndex: optional(whole),
      ...counters,
    },
    (child, { point, comboCount, courseId, isCompleteModule, jctbUnitId, moduleIndex, ...answers }, { now }) => {
      const warmedUp = isCompleteModule && courseId ? knownCourse(courseId).id : undefined
      const step = isCompleteModule && jctbUnitId ? stepOf(jctbUnitId, 'WORD_GAME', moduleIndex) : undefined
      return settleGame(child, { right: rightPart(answers), point, comboCount, warmedUp, step }, now())
    },
  ),

  'POST /v1/userCourse/settleCorrection': forChild({ courseId: whole, ...counters }, (child, parameters, { now }) =>
    settleCorrection(child, knownCourse(parameters.courseId), rightPart(parameters), now()),
  ),
}

function questionsOf(ids: string[], itemOf: (id: string) => object | undefined = askedItem) {
  return ids.map(id => ({ id, scriptsAll: itemOf(id) })).filter(({ scriptsAll }) => scriptsAll)
}

function askedOnce(id: string) {
  const item = askedItem(id)
  return item && { ...item, retry: false }
}
