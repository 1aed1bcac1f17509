import type { TaskPostingType } from '@/core/enumerations'
import { childState } from '@/core/user/childState'

/** The test, review or word activity in progress. */
class LessonState {
  courseId = 0
  stuCourseId?: number | null = undefined
  reviewPageNo = 0
  /** What the lesson page plays. */
  script: Record<string, unknown> = {}
  /** What a course begins with. */
  taskMode: TaskPostingType = 'nul'
  /** Questions about earlier courses, asked while its tasks are shown. */
  pendingTasks: unknown[] = []
  /** Scripts come from the sources of the courses, not from what was published. */
  scriptTestMode = false
}
export const lessonState = childState(LessonState)
