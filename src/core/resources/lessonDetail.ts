import { array, type InferOutput, nullish, number, object, pipe, string, transform } from 'valibot'
import { listOf } from '../net/listOf'
import { previewResourceRow } from './resourceTables'

const stageResult = object({
  score: nullish(number()),
  stageId: nullish(number()),
})

/** One page of a stage: what it plays and shows, in which order. */
const stageConfig = object({
  id: nullish(number()),
  lessonId: nullish(number()),
  stage: nullish(number(), 0),
  stageType: nullish(number(), 0),
  type: nullish(string(), ''),
  res: nullish(string(), ''),
  startVideo: nullish(string(), ''),
  endVideo: nullish(string(), ''),
  trueVideo: nullish(string(), ''),
  falseVideo: nullish(string(), ''),
  defaultVideo: nullish(string(), ''),
  maxResVersion: nullish(number(), 0),
  /** The delay in seconds. */
  delay: pipe(
    nullish(number(), 0),
    transform(seconds => seconds || 0.5),
  ),
})
export type StageConfig = InferOutput<typeof stageConfig>

const lessonStage = object({
  id: nullish(number()),
  lessonId: nullish(number()),
  stage: nullish(number()),
  stageType: nullish(number()),
  cfgArrayList: nullish(listOf(stageConfig)),
  /** What the child reached in this stage. */
  stuLessonStage: nullish(stageResult),
})
export type LessonStageRecord = InferOutput<typeof lessonStage>

const lessonCard = object({
  cardId: nullish(number()),
  name: nullish(string()),
  imageUri: nullish(string()),
  /** The address of the picture once the lesson is prepared. */
  finalUrl: nullish(string()),
  /** 1: an extra word; 2: a card without a picture of its own. */
  extra: nullish(number()),
})
export type LessonCard = InferOutput<typeof lessonCard>

export const studentLessonProgress = object({
  id: nullish(number()),
  lessonId: nullish(number()),
  score: nullish(number()),
  stage: nullish(number()),
  addHls: nullish(number(), 0),
  addMagicCount: nullish(number(), 0),
  stuLessonStages: nullish(array(stageResult), []),
})
export type StudentLessonProgress = InferOutput<typeof studentLessonProgress>

/** A lesson with its stages, cards and files, and how far the child is in it. */
export const lessonDetail = object({
  lessonId: nullish(number()),
  lessonStages: nullish(array(lessonStage), []),
  stuLesson: nullish(studentLessonProgress),
  resourceList: nullish(listOf(previewResourceRow)),
  cardList: nullish(listOf(lessonCard)),
  stage: nullish(number()),
  sumStage: nullish(number()),
  title: nullish(string()),
  voiceUrl: nullish(string()),
  openDate: nullish(number()),
  maxResVersion: nullish(number()),
  manifestUrl: nullish(string()),
  accountStatus: nullish(number()),
})
export type LessonDetail = InferOutput<typeof lessonDetail>
