import { array } from 'valibot'
import { unitLessonList } from '@/catalogue'
import { api } from '@/core/net/api'

/**
 * The lessons of a level, unit by unit, with how far the child is in each. Who asks without a busy sign has a page already,
 * and stays there while the network is gone.
 */
export const fetchLessonProgress = (levelId: number, loading = true, waits = loading) =>
  api.get('/v1/lesson/lessonProgress', { levelId }, { result: array(unitLessonList), loading, waits })
