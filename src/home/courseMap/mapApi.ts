import { type InferOutput, looseObject, nullish, object, pipe, string, transform } from 'valibot'
import type { RequestOptions } from '@/core/net/ApiClient'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { newestReply } from '@/core/net/newestReply'
import { amount } from '@/core/script/fields'
import { courseItem } from '@/core/study/courseItem'

export const mapItem = pipe(
  looseObject({
    ...courseItem.entries,
    levelId: amount,
    /**
     * The steps that are done, such as "COURSE_DONE"; a review or test is at "START" or "DONE". Everything unknown is
     * locked.
     */
    courseStatus: nullish(string(), 'LOCKED'),
    /** The stars that the course has brought; 0 before the first. */
    star: nullish(amount, 0),
  }),
  transform(item => ({ ...item, ...standOf(item) })),
)
export type MapItem = InferOutput<typeof mapItem>

const steps = ['START', 'PREVIEW_DONE', 'COURSE_DONE', 'REVIEW_DONE']

/** The state of a course in the terms of `CourseItem`, which the pages and lessons behind its card expect. */
function standOf({ type, courseStatus, star }: { type?: string | null; courseStatus: string; star: number }) {
  const sumStage = type === 'course' ? 3 : 1
  const studiedStage = courseStatus === 'DONE' ? sumStage : steps.indexOf(courseStatus)
  const open = studiedStage < sumStage ? 'STUDYING' : 'DONE'
  return {
    sumStage,
    studiedStage: Math.max(0, studiedStage),
    stageStar: [1, 2, 3].map(number => (number <= star ? 1 : 0)),
    lockStatus: studiedStage < 0 ? 'LOCKED' : open,
  }
}

const courseList = object({ latestCourseId: nullish(amount), courseList: listOf(mapItem) })
export type MapList = InferOutput<typeof courseList>

const newestList = newestReply<MapList>(({ courseList }) => courseList[0]?.levelId)

/** The courses of a level, or those around a course; without either, those around the one opened last. */
export const fetchUserCourseList = async (
  asked: { levelId?: number; courseId?: number },
  options: RequestOptions = {},
) => newestList(await formApi.get('/v1/userCourse/courseList', asked, { ...options, result: courseList }))
