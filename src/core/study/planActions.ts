import { clock, wait } from '@/platform/clock'
import { runGuardedTap } from '../events/guardedTap'
import { reportAction } from '../net/analytics'
import { notices } from '../notices'
import { goToRoute, popCurrentPage, pushRouteByName, replaceRoute } from '../routes/mainRouter'
import { reportCurrentPage } from '../user/childApi'
import { levelKey, type ServerLevel, serverLevel } from './levels'
import { fetchCourseList, postUpdatePlan } from './studyApi'
import { weekDaysNumber } from './studyPlan'
import { studyState } from './studyState'

/** Closes the new plan: a child with its first one goes home, everybody else back to where the plan was opened. */
export function closeStudyPlanResult(): void {
  reportAction({ name: 'plan_result_close', page: 'study_plan_result_page', kind: 'click', isNewUser: false })
  if (studyState.isFirstEntry) {
    studyState.isFirstEntry = false
    goToRoute('/basiclevels_stage', { _reload: clock.now() })
  } else {
    popCurrentPage()
  }
}

/**
 * Closes both pages of the plan's form once the plan is saved; until then the parent's choice stays. Where the level is
 * refused, another one can be chosen. A first plan is followed by what it leads to.
 */
export function saveStudyPlan(level: number, days: Iterable<number>, planCourseNum: number): Promise<void> {
  return runGuardedTap(async () => {
    const plan = { ...serverLevel(level), planCourseNum, planWeekDays: weekDaysNumber(days) }
    const reply = await postUpdatePlan(plan)
    if (reply?.ok === false) popCurrentPage()
    if (!reply?.ok) return
    notices.toast('修改成功')
    reportAction({ name: 'plan_success', page: 'study_plan_page', kind: 'business', isNewUser: false })
    if (studyState.isFirstEntry) return replaceRoute('/StudyPlanPay_stage')
    popCurrentPage()
    await wait(50)
    popCurrentPage()
  }, 'update')
}

/** The level that goes with each answer to how much English the child knows. */
const levelOfStage: Record<number, ServerLevel> = {
  2: { levelId: 1, isAdvanced: true },
  3: { levelId: 6, isAdvanced: true },
  4: { levelId: 11, isAdvanced: true },
}
const everyDay = 1111111

/** Lets the child learn at this level from now on, at its own pace, or with three courses every day where it has none yet. */
export async function planToLearnAt(level: ServerLevel): Promise<boolean> {
  const plan = (await fetchCourseList(undefined, { offline: 'giveUp' }))?.result
  if (!plan) return false
  const pace = plan.planWeekDays
    ? { planCourseNum: plan.planCourseNum, planWeekDays: plan.planWeekDays }
    : { planCourseNum: 3, planWeekDays: everyDay }
  return Boolean((await postUpdatePlan({ ...level, ...pace }))?.ok)
}

export async function completeLevelRating(stage: number): Promise<void> {
  if (!stage) return
  const level = levelOfStage[stage] ?? { levelId: 1, isAdvanced: false }
  const about = { stage_id: stage }
  reportAction({ name: 'rating_complete', page: 'new_user_rating_page', kind: 'business', isNewUser: true, about })
  if (!(await postUpdatePlan({ ...level, planCourseNum: 1, planWeekDays: everyDay }))?.ok) return
  const courses = await fetchCourseList(level, { offline: 'giveUp' })
  if (!courses?.result) return
  studyState.levelIndex = levelKey(level) - 1
  reportCurrentPage('/home_stage')
  const [first] = courses.result.courseList
  if (first) await pushRouteByName('/course_stage', first)
  // The question to the parent isn't shown again on the way back.
  goToRoute('/basiclevels_stage', { _reload: clock.now() })
}
