import { object } from 'valibot'
import { reportAction } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { numberOrZero } from '@/core/net/fields'
import { mayFail } from '@/core/net/mayFail'
import { mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import type { CourseItem } from '@/core/study/courseItem'
import { courseNow, isStudied } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { childSettings } from '@/core/user/childSettings'
import { network } from '@/platform/network'
import { showQuestion } from '@/ui/popups/notice'
import { openSevenDays } from './openSevenDays'

const courseCount = object({ enlightenCount: numberOrZero, advancedCount: numberOrZero })

const fetchFinishedCourseCount = () =>
  api.get('/v1/stuLesson2/finishCourseCount', undefined, { result: courseCount, loading: false })

/** The number of steps after which the lesson itself is done: the first one is the teacher's task, or Jim's call. */
export const withLesson = 2

/**
 * Shows once to each child what it has learnt and will soon be able to say, and then offers to plan its days. `hear`
 * tells the page below how far the course is by now.
 */
export async function afterFirstLesson(course: CourseItem, hear?: (now: CourseItem) => void): Promise<void> {
  // Without a network nobody knows whether it was the first, and the child goes home at once.
  if (childSettings.getFlag('free_plan') || !network.online) return
  const done = (await mayFail(fetchFinishedCourseCount()))?.result
  const now = await courseNow(course)
  // The server may hear of an adventure's story later than the child is back from it.
  const reached = Math.max(now.studiedStage, course.studiedStage)
  if (!done || reached < withLesson) return
  childSettings.set('free_plan', true)
  // A child that has finished more courses has only changed its tablet.
  if (done.enlightenCount + done.advancedCount > (isStudied(now) ? 1 : 0)) return
  // On a slow line the child may have gone on to something else.
  if (mainRouter().stack.top?.content.name !== '/course_stage') return
  hear?.(now)
  await openSevenDays(now)
  if (await offerPlan(course)) await makePlan()
}

async function offerPlan({ courseId, level, courseNumber }: CourseItem): Promise<boolean> {
  const about = { lesson_id: courseId, lesson_level: courseNumber, stage_id: level }
  const page = 'first_lesson_report_page'
  reportAction({ name: 'report_plan_pop_view', page, kind: 'exposure', isNewUser: true, about })
  const wantsPlan = await showQuestion({
    title: '学习计划',
    message: '说说每周想学几天，小团獭就帮你排好接下来的学习。',
    cancelText: '以后再说',
    confirmText: '免费制定方案',
  })
  const name = wantsPlan ? 'report_plan_pop_start' : 'report_plan_pop_close'
  reportAction({ name, page, kind: 'click', isNewUser: false, about })
  return wantsPlan
}

/** Opens the form of the study plan, which leads to the finished plan, and then home. */
async function makePlan(): Promise<void> {
  studyState.isFirstEntry = true
  await pushRouteByName('/StudyPlanFirst_stage')
  studyState.isFirstEntry = false
}
