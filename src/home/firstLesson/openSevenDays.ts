import { pushRouteByName } from '@/core/routes/mainRouter'
import type { CourseItem } from '@/core/study/courseItem'

/** Opens the page with what this course has taught, and what the child will be able to say after the next seven days. */
export const openSevenDays = (course: CourseItem): Promise<unknown> =>
  pushRouteByName('/seven_day_plan', {
    course,
    lesson: { stage_id: course.level, courseNumber: course.courseNumber },
  })
