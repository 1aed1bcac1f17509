import { check, type GenericSchema, type InferOutput, nullish, object, pipe, transform } from 'valibot'
import type { RequestOptions } from '../net/ApiClient'
import { api } from '../net/api'
import { optionalFlag, optionalNumber, optionalText, optionalWhole, whole } from '../net/fields'
import { filledListOf, listOf } from '../net/listOf'
import { unsentLessons } from '../resources/lessonApi'
import { lessonAtHand } from '../resources/lessonAtHand'
import type { LessonDetail } from '../resources/lessonDetail'
import { fileDate } from '../resources/resourceTables'

// What the server says about the lessons of a level. The records are read from its JSON, kept in the level's cache and
// written back when a lesson is handed to another screen.

const list = <Item extends GenericSchema>(item: Item) => nullish(listOf(item))

const stageVideoConfig = object({
  defaultVideo: optionalText,
  endVideo: optionalText,
  falseVideo: optionalText,
  id: optionalWhole,
  lessonId: optionalWhole,
  maxResVersion: optionalWhole,
  res: optionalText,
  stage: optionalWhole,
  stageType: optionalWhole,
  startVideo: optionalText,
  trueVideo: optionalText,
  type: optionalText,
})

const unitLessonStage = object({
  id: optionalWhole,
  lessonId: optionalWhole,
  stage: optionalWhole,
  stageType: optionalWhole,
  cfgArrayList: list(stageVideoConfig),
})

const unitLessonResource = object({
  createdDate: fileDate,
  fileHash: optionalText,
  fileName: optionalText,
  fileSize: optionalWhole,
  fileUrl: optionalText,
  id: optionalWhole,
  lessonId: optionalWhole,
  resVersion: optionalWhole,
  updatedDate: fileDate,
})

const unitLessonCard = object({ cardId: optionalWhole, lessonId: optionalWhole, name: optionalText })

const unitStageScore = object({ score: optionalNumber, stageId: optionalWhole })

/** How far the child is in a lesson. */
const unitLessonProgress = object({
  id: optionalWhole,
  lessonId: optionalWhole,
  score: optionalNumber,
  stage: whole,
  status: optionalWhole,
  /** The gems that the lesson has brought, and the experience; a server may tell only one of them. */
  hls: optionalWhole,
  addMagicCount: optionalWhole,
  stuLessonStages: list(unitStageScore),
})

export const unitLesson = pipe(
  object({
    id: optionalWhole,
    lessonId: optionalWhole,
    /** The lesson's id in some lists. */
    courseId: optionalWhole,
    levelId: optionalWhole,
    manifestUrl: optionalText,
    maxScore: optionalWhole,
    openDate: optionalWhole,
    sentenceCount: optionalWhole,
    speakCount: optionalWhole,
    stage: optionalWhole,
    studyTime: optionalWhole,
    sumStage: optionalWhole,
    title: optionalText,
    totalWordCount: optionalWhole,
    unitId: optionalWhole,
    unitLessonId: optionalWhole,
    unitTitle: optionalText,
    wordCount: optionalWhole,
    cover: optionalText,
    assetsCover: optionalText,
    isTest: optionalFlag,
    cardList: list(unitLessonCard),
    lessonStages: list(unitLessonStage),
    resourceList: list(unitLessonResource),
    stuLesson: nullish(unitLessonProgress),
  }),
  check(lesson => (lesson.lessonId ?? lesson.courseId) != null, 'a lesson without an id'),
  transform(({ courseId, ...lesson }) => ({ ...lesson, lessonId: lesson.lessonId ?? courseId ?? 0 })),
)
export type UnitLesson = InferOutput<typeof unitLesson>

/** The lessons of one unit. */
const unitLessonList = object({
  levelId: optionalWhole,
  unitId: optionalWhole,
  unitLessonId: optionalWhole,
  unitTitle: optionalText,
  lessonList: list(unitLesson),
})
export type UnitLessonList = InferOutput<typeof unitLessonList>

/** How many lessons an island has room for. */
export const lessonsOfLevel = 30

/** The lesson's number within its level, counted through all units. */
export const episodeOf = ({ lessonId }: UnitLesson): number => ((lessonId - 1) % lessonsOfLevel) + 1

/** The last level that has an island. */
export const lastIsland = 5

/** The lesson with the progress on this device, which the server may not have yet. */
export function lessonAsPlayed(lesson: UnitLesson, playedLesson: LessonDetail | undefined): UnitLesson {
  if (playedLesson?.lessonId !== lesson.lessonId) return lesson
  const { stuLesson } = lesson
  const score = playedLesson.lessonStages.reduce((sum, { stuLessonStage }) => sum + (stuLessonStage?.score ?? 0), 0)
  return {
    ...lesson,
    stuLesson: {
      ...stuLesson,
      stage: Math.max(stuLesson?.stage ?? 0, playedLesson.stage ?? 0),
      score: Math.max(stuLesson?.score ?? 0, score),
    },
  }
}

/** The lessons of a level, unit by unit, with how far the child is in each. */
export async function requestLessonProgress(levelId: number, options: RequestOptions = {}) {
  const asked = api.get('/v1/lesson/lessonProgress', { levelId }, { ...options, result: filledListOf(unitLessonList) })
  const [reply, unsent] = await Promise.all([asked, unsentLessons()])
  const playedLessons = [lessonAtHand.detail, ...unsent]
  for (const unit of reply?.result ?? []) {
    unit.lessonList = unit.lessonList?.map(lesson => {
      let now = lesson
      for (const playedLesson of playedLessons) now = lessonAsPlayed(now, playedLesson)
      return now
    })
  }
  return reply
}
