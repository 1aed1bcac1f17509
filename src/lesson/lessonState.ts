import { childState } from '@/core/user/childState'

export type TaskPostingType = 'nul' | 'taskPosting' | 'taskReview'

/** A module's place on the way through a textbook unit, from 0. */
export interface UnitStep {
  moduleIndex: number
  totalModuleCount: number
}

/** The test, review or word activity in progress. */
class LessonState {
  courseId = 0
  stuCourseId?: number | null = undefined
  reviewPageNo = 0
  /** What the lesson page plays. */
  script: Record<string, unknown> = {}
  /** What a course begins with. */
  taskMode: TaskPostingType = 'nul'
  unitStep?: UnitStep = undefined
  /** The play is one part of an adventure: its place stays on the device, and whoever opened it hears how it went. */
  isStory = false
  /** Whether the textbook module that was opened last came to its end. */
  unitLearnt = false
  /** Questions about earlier courses, asked while its tasks are shown. */
  pendingTasks: unknown[] = []
  /** Scripts come from the sources of the courses, not from what was published. */
  scriptTestMode = false
}
export const lessonState = childState(LessonState)
