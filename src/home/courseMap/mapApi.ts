import { type InferOutput, looseObject, nullish, number, object, string } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { newestAnswers } from '@/core/net/newestAnswers'
import { courseItem } from '@/core/study/studyApi'

const mapItem = looseObject({
  ...courseItem.entries,
  levelId: number(),
  /** "START", "PREVIEW_DONE", "COURSE_DONE", "REVIEW_DONE", "DONE" or "LOCKED". */
  courseStatus: nullish(string(), 'LOCKED'),
  /** The stars that it has brought; none before the first. */
  star: nullish(number()),
})
export type MapItem = InferOutput<typeof mapItem>

const courseList = object({ latestCourseId: nullish(number()), courseList: nullish(listOf(mapItem), []) })
export type MapList = InferOutput<typeof courseList>

const newestList = newestAnswers<MapList>(({ courseList }) => courseList[0]?.levelId)

/** The courses of a level, or those around a course; without either, those around the one opened last. */
export const fetchUserCourseList = async (
  asked: { levelId?: number; courseId?: number },
  options: RequestOptions = {},
) => newestList(await formApi.get('/v1/userCourse/courseList', asked, { ...options, result: courseList }))
