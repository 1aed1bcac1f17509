/*
 * Fetches the units of a level and lays what was played, at hand or still untold, over the lessons
 * in the reply before handing it on.
 */
import { unitLessonList } from '@/catalogue'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { untoldLessons } from '@/core/resources/lessonApi'
import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { asPlayed } from './islandRules'

/** The lessons of a level, unit by unit, with how far the child is in each. */
export async function fetchLessonProgress(levelId: number, options: RequestOptions = {}) {
  const asked = api.get('/v1/lesson/lessonProgress', { levelId }, { ...options, result: listOf(unitLessonList) })
  // The request is already under way here, so both run side by side; if either rejects, so does
  // the whole fetch.
  const [reply, untold] = await Promise.all([asked, untoldLessons()])
  const played = [lessonAtHand.detail, ...untold]
  for (const unit of reply?.result ?? [])
    unit.lessonList = unit.lessonList?.map(lesson => played.reduce(asPlayed, lesson))
  return reply
}
