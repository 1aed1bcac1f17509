import { array, type InferOutput, nullish, object, pipe, transform } from 'valibot'
import { numberOrZero, optionalNumber, optionalText, textOrEmpty } from '../net/fields'
import { listOf } from '../net/listOf'
import { previewResourceRow } from './resourceTables'

const stageResult = object({
  score: optionalNumber,
  stageId: optionalNumber,
})

/** One page of a stage: what it plays and shows, in which order. */
const stageConfig = object({
  id: optionalNumber,
  lessonId: optionalNumber,
  stage: numberOrZero,
  stageType: numberOrZero,
  type: textOrEmpty,
  res: textOrEmpty,
  startVideo: textOrEmpty,
  endVideo: textOrEmpty,
  trueVideo: textOrEmpty,
  falseVideo: textOrEmpty,
  defaultVideo: textOrEmpty,
  maxResVersion: numberOrZero,
  /** The delay in seconds. */
  delay: pipe(
    numberOrZero,
    transform(seconds => seconds || 0.5),
  ),
})
export type StageConfig = InferOutput<typeof stageConfig>

const lessonStage = object({
  id: optionalNumber,
  lessonId: optionalNumber,
  stage: optionalNumber,
  stageType: optionalNumber,
  cfgArrayList: nullish(listOf(stageConfig)),
  /** What the child reached in this stage. */
  stuLessonStage: nullish(stageResult),
})
export type LessonStageRecord = InferOutput<typeof lessonStage>

const lessonCard = object({
  cardId: optionalNumber,
  name: optionalText,
  imageUri: optionalText,
  /** The address of the picture once the lesson is prepared. */
  finalUrl: optionalText,
  /** 1: an extra word; 2: a card without a picture of its own. */
  extra: optionalNumber,
})
export type LessonCard = InferOutput<typeof lessonCard>

export const studentLessonProgress = object({
  id: optionalNumber,
  lessonId: optionalNumber,
  score: optionalNumber,
  stage: optionalNumber,
  addHls: numberOrZero,
  addMagicCount: numberOrZero,
  stuLessonStages: nullish(array(stageResult), []),
})
export type StudentLessonProgress = InferOutput<typeof studentLessonProgress>

/** A lesson with its stages, cards and files, and how far the child is in it. */
export const lessonDetail = object({
  lessonId: optionalNumber,
  lessonStages: nullish(array(lessonStage), []),
  stuLesson: nullish(studentLessonProgress),
  resourceList: nullish(listOf(previewResourceRow)),
  cardList: nullish(listOf(lessonCard)),
  stage: optionalNumber,
  sumStage: optionalNumber,
  title: optionalText,
  voiceUrl: optionalText,
  openDate: optionalNumber,
  maxResVersion: optionalNumber,
  manifestUrl: optionalText,
  accountStatus: optionalNumber,
})
export type LessonDetail = InferOutput<typeof lessonDetail>
