/*
 * Reports to analytics that a course came into sight, and counts it as the first lesson while the
 * child's card count is 0.
 */
import { reportAction } from '@/core/net/analytics'
import type { CourseItem } from '@/core/study/courseItem'
import { studyState } from '@/core/study/studyState'

export function reportCourseSeen({ courseId, title, levelId, level }: CourseItem): void {
  reportAction({
    name: 'trial_page_view',
    page: 'trial_lesson_page',
    kind: 'exposure',
    isNewUser: false,
    about: {
      lesson_id: courseId,
      lesson_name: title,
      lesson_level: levelId,
      stage_id: level,
      is_first_lesson: studyState.counts.cardCount === 0,
    },
  })
}
