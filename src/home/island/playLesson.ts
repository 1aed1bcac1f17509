/*
 * Leads into a lesson by one of two ways: the older lesson screen where that is registered,
 * otherwise the course stage, for which the course is fetched first.
 */
import type { UnitLesson } from '@/catalogue'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { hasScreen, legacyScreen } from '@/core/routes/screenRegister'
import { postLatestCourse } from '@/core/study/studyApi'
import { fetchCourseOf } from './islandApi'

/** Another of the older screens. */
export const openOlder = (initRoute: string, params: Record<string, unknown> = {}) =>
  pushRouteByName('/kiv', { initRoute, params })

/** Done when the child has left the lesson. */
export async function playLesson(lesson: UnitLesson): Promise<void> {
  if (hasScreen(legacyScreen('/LessonContentPage'))) {
    await openOlder('/LessonContentPage', { lesson: JSON.stringify(lesson) })
    return
  }
  const course = (await fetchCourseOf(lesson.lessonId))?.result
  // Without a course nothing opens, and the promise still resolves.
  if (!course) return
  // Not awaited, and a failure is dropped, so the lesson opens regardless.
  void postLatestCourse(lesson.lessonId).catch(() => {})
  await pushRouteByName('/course_stage', { ...course })
}
