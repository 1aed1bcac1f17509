import { unitLessonList } from '@/catalogue'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { asPlayed } from './islandRules'

/** The lessons of a level, unit by unit, with how far the child is in each. */
export async function fetchLessonProgress(levelId: number, options: RequestOptions = {}) {
  const reply = await api.get('/v1/lesson/lessonProgress', { levelId }, { ...options, result: listOf(unitLessonList) })
  for (const unit of reply?.result ?? [])
    unit.lessonList = unit.lessonList?.map(lesson => asPlayed(lesson, lessonAtHand.detail))
  return reply
}
