import { unitLessonList } from '@/catalogue'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

/** The lessons of a level, unit by unit, with how far the child is in each. */
export const fetchLessonProgress = (levelId: number, options: RequestOptions = {}) =>
  api.get('/v1/lesson/lessonProgress', { levelId }, { ...options, result: listOf(unitLessonList) })
