import { array } from 'valibot'
import { unitLessonList } from '@/catalogue'
import { api } from '@/core/net/api'

/** The lessons of a level, unit by unit, with how far the child is in each. */
export const fetchLessonProgress = (levelId: number, loading = true) =>
  api.get('/v1/lesson/lessonProgress', { levelId }, { result: array(unitLessonList), loading })
