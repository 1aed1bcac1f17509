import type { CourseItem } from '@/core/study/courseItem'
import { postLatestCourse } from '@/core/study/studyApi'
import { startScriptActivity } from '@/lesson'
import { debugLog } from '@/platform/log'

/**
 * Starts the review or the test at the end of a unit. Gives what the lesson page was closed with; nothing where no
 * lesson began.
 */
export function startReviewOrTest({ courseId, stuCourseId, pageNo, type }: CourseItem): Promise<unknown> {
  debugLog(type === 'review' ? '复习' : '测试')
  postLatestCourse(courseId)
  const activity = { courseId, stuCourseId, pageNo }
  return type === 'review'
    ? startScriptActivity({ kind: 'review', ...activity, reviewType: 2 })
    : startScriptActivity({ kind: 'test', ...activity })
}

/** Starts a lesson with the questions that went wrong in this course. */
export const startCorrection = ({ courseId, stuCourseId, pageNo }: CourseItem): Promise<unknown> =>
  startScriptActivity({ kind: 'correction', courseId, stuCourseId, pageNo, reviewType: 1 })
