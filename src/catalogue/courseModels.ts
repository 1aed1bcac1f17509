import {
  boolean,
  check,
  type GenericSchema,
  type InferOutput,
  integer,
  nullish,
  number,
  object,
  pipe,
  string,
  transform,
} from 'valibot'
import { listOf } from '@/core/net/listOf'

/**
 * What the server says about the lessons of a level. The records are read from its JSON, kept in the level's cache and
 * written back when a lesson is handed to another screen.
 */
const whole = pipe(number(), integer())
const text = nullish(string())
const count = nullish(whole)
const list = <Item extends GenericSchema>(item: Item) => nullish(listOf(item))

const stageVideoConfig = object({
  defaultVideo: text,
  endVideo: text,
  falseVideo: text,
  id: count,
  lessonId: count,
  maxResVersion: count,
  res: text,
  stage: count,
  stageType: count,
  startVideo: text,
  trueVideo: text,
  type: text,
})

const unitLessonStage = object({
  id: count,
  lessonId: count,
  stage: count,
  stageType: count,
  cfgArrayList: list(stageVideoConfig),
})

const unitLessonResource = object({
  createdDate: text,
  fileHash: text,
  fileName: text,
  fileSize: count,
  fileUrl: text,
  id: count,
  lessonId: count,
  resVersion: count,
  updatedDate: text,
})

const unitLessonCard = object({ cardId: count, lessonId: count, name: text })

const unitStageScore = object({ score: nullish(number()), stageId: count })

/** How far the child is in a lesson. */
const unitLessonProgress = object({
  id: count,
  lessonId: count,
  score: nullish(number()),
  stage: whole,
  status: count,
  hls: count,
  stuLessonStages: list(unitStageScore),
})

export const unitLesson = pipe(
  object({
    id: count,
    lessonId: count,
    /** Some lists name the lesson so. */
    courseId: count,
    levelId: count,
    manifestUrl: text,
    maxScore: count,
    openDate: count,
    sentenceCount: count,
    speakCount: count,
    stage: count,
    studyTime: count,
    sumStage: count,
    title: text,
    totalWordCount: count,
    unitId: count,
    unitLessonId: count,
    unitTitle: text,
    wordCount: count,
    cover: text,
    assetsCover: text,
    isTest: nullish(boolean()),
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
export const unitLessonList = object({
  levelId: count,
  unitId: count,
  unitLessonId: count,
  unitTitle: text,
  lessonList: list(unitLesson),
})
export type UnitLessonList = InferOutput<typeof unitLessonList>

/** A picture book of a level, and how far it was read. */
export const readingBookItem = object({
  id: count,
  lessonId: count,
  coverImageUri: text,
  name: text,
  difficulty: count,
  stuPictureBook: nullish(object({ id: count, status: count, progress: count, score: count })),
})
export type ReadingBookItem = InferOutput<typeof readingBookItem>
