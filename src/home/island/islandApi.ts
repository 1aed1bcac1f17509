import { array } from 'valibot'
import { unitLessonList } from '@/catalogue'
import { api } from '@/core/net/api'
import { courseItem } from '@/core/study/studyApi'

/** The lessons of a level, unit by unit, with how far the child is in each. */
export const fetchLessonProgress = (levelId: number, loading = true) =>
  api.get('/v1/lesson/lessonProgress', { levelId }, { result: array(unitLessonList), loading })

export const fetchCourseOf = (courseId: number) =>
  api.get('/v1/stuLesson2/courseInfo', { courseId }, { result: courseItem })
