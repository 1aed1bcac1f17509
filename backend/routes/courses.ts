import { optional } from 'valibot'
import { wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { flag, real, whole } from '../http/fields'
import { adventureById } from '../lessons/adventures/Adventure'
import { nextFor, prepareAdventure } from '../lessons/adventures/prepare'
import { cards as allCards, cardById, cardsOf, isAdvanced, levelFrom, levelIdOf } from '../model/catalogue'
import {
  boardRecord,
  cardRecord,
  courseRecord,
  lessonResult,
  mapRecord,
  stageId,
  studyCounts,
  unitRecord,
} from '../model/courseRecords'
import { balanceOf } from '../model/ledger'
import {
  currentCard,
  finishStage,
  isDone,
  isFinished,
  moveToLevel,
  planDays,
  recordOf,
  type Star,
} from '../model/progress'
import { earn, logPlay } from '../model/settlement'
import { sumOf } from '../model/stars'
import { knownCourse, knownLevel } from './known'
import { speechReport } from './lessons'

export const courses: Endpoints = {
  'GET|POST /v1/stuLesson2/courseList': forChild(
    { isAdvanced: optional(flag, false), levelId: optional(whole) },
    (child, parameters, { now }) => {
      const level = parameters.levelId ? levelFrom(parameters.isAdvanced, parameters.levelId) : child.level
      const cards = knownLevel(level)
      const current = currentCard(child)
      const index = cards.findIndex(card => card.id === current?.id)
      return {
        isAdvanced: isAdvanced(level),
        levelId: levelIdOf(level),
        courseList: cards.map(card => cardRecord(child, card, now())),
        curCourseIndex: index < 0 ? null : index,
        planLevel: levelIdOf(child.level),
        planIsAdvanced: isAdvanced(child.level),
        planWeekDays: child.plan?.weekDays,
        planCourseNum: child.plan?.courseNum ?? 0,
        isFinishPlan: !current,
      }
    },
  ),

  'GET /v1/stuLesson2/courseInfo': forChild({ courseId: whole }, (child, { courseId }) =>
    courseRecord(child, knownCourse(courseId)),
  ),

  'GET /v1/stuLesson2/finishCourseCount': forChild({}, child => {
    const done = allCards.filter(card => isDone(child, card))
    const advancedCount = done.filter(({ level }) => isAdvanced(level.id)).length
    return { enlightenCount: done.length - advancedCount, advancedCount }
  }),

  'POST /v1/stuLesson2/updatePlan': forChild(
    { isAdvanced: optional(flag, false), levelId: whole, planCourseNum: whole, planWeekDays: whole },
    (child, { isAdvanced: advanced, levelId, planCourseNum, planWeekDays }, services) => {
      const level = levelFrom(advanced, levelId)
      knownLevel(level)
      if (!/^[01]{1,7}$/.test(`${planWeekDays}`) || planCourseNum < 1 || planCourseNum > 3)
        throw new Refusal('学习计划不正确', 'COMM_ERR')
      if (level !== child.level && isFinished(child, level))
        throw new Refusal('这个级别已经全部学完啦，请选择其他级别', 'COMM_ERR')
      planDays(child, planWeekDays, planCourseNum, services.now())
      moveToLevel(child, level)
      prepareAdventure(nextFor(child), services)
      return true
    },
  ),

  /** The courses of a level: the one asked for, or that of the course asked for, or of the one opened last. */
  'GET /v1/userCourse/courseList': forChild(
    { levelId: optional(whole), courseId: optional(whole) },
    (child, { levelId, courseId }, { now }) => {
      const latest = child.latestCourse && cardById(child.latestCourse)
      const course = courseId ? cardById(courseId) : latest
      const own = course && isAdvanced(course.level.id) ? course.level.id : Math.max(child.level, levelFrom(true, 1))
      const cards = knownLevel(levelId ? levelFrom(true, levelId) : own)
      return {
        latestCourseId: latest ? latest.id : null,
        courseList: cards.map(card => mapRecord(child, card, now())),
      }
    },
  ),

  /** The courses for the course board, which has no beginners' levels. */
  'GET /v1/stuCourse/courseList': forChild({ levelId: whole }, (child, { levelId }, { now }) =>
    knownLevel(levelFrom(true, levelId)).map(card => boardRecord(child, card, now())),
  ),

  /** What a course teaches. The app looks there for what a question is about. */
  'GET /v1/course/getCourseConfig': forChild({ courserId: whole }, (_child, { courserId }) => {
    const { course } = knownCourse(courserId)
    return (
      course && { newVocab: wordsOf(course).map(({ en }) => en), sentencePatterns: course.patterns.map(({ en }) => en) }
    )
  }),

  'POST /v1/userCourse/updateLatestCourse': forChild({ courseId: whole }, (child, { courseId }) => {
    child.latestCourse = knownCourse(courseId).id
  }),

  'GET|POST /v1/lesson/studyNewStatus': forChild({}, (child, _fields, { now }) => studyCounts(child, now())),

  'GET /v1/lesson/lessonProgress': forChild({ levelId: whole }, (child, { levelId }, services) => {
    const lessons = cardsOf(Math.min(Math.max(levelId, 1), 5))
    const next = lessons.find(card => !isDone(child, card))
    if (next) prepareAdventure(adventureById(next.id), services)
    const units = [...new Set(lessons.map(card => card.unit))]
    return units.map(unit =>
      unitRecord(
        child,
        lessons.filter(card => card.unit === unit),
        services.now(),
      ),
    )
  }),

  /** Finishes one stage of an adventure: new words, story, review or quiz. */
  'POST /v1/stuLesson2/completeAndQuiz': forChild(
    { lessonId: whole, lessongStageId: whole, score: real, assessReport: speechReport },
    (child, { lessonId, lessongStageId, score, assessReport }, { now }) => {
      const card = knownCourse(lessonId)
      const gems = balanceOf(child, 'gems')
      const wasDone = isDone(child, card)
      const stage = lessongStageId - stageId(card, 0)
      finishStage(child, card, stage, starFor(score), now())
      const record = recordOf(child, card)
      // A part that comes before its turn doesn't make the day count.
      if (record.stars[stage - 1] !== undefined) logPlay(child, card, wasDone, now())
      if (assessReport?.asrCount) record.speech = assessReport
      const { addExpValue } = earn(child, card, sumOf(record.stars), now())
      return { ...lessonResult(child, card), addHls: balanceOf(child, 'gems') - gems, addMagicCount: addExpValue }
    },
  ),
}

/** The star for a stage of which `score`, from 0 to 1, was right. */
function starFor(score: number): Star {
  if (score >= 0.8) return 1
  return score >= 0.5 ? 0.5 : 0
}
