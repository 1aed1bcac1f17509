import { pushRouteByName } from '@/core/routes/mainRouter'
import type { CourseItem } from '@/core/study/studyApi'

/** What this course has brought, and what the child will be able to say after the next seven. */
export const openSevenDays = (course: CourseItem): Promise<unknown> =>
  pushRouteByName('/seven_day_plan', {
    course,
    lesson: { stage_id: course.level, courseNumber: course.courseNumber },
  })
