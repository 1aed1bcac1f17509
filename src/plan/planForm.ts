import type { StudyPlanSummary } from '@/core/study/studyPlanSummary'
import { childState } from '@/core/user/childState'

/** The choices in the plan's form that aren't saved yet, for both pages of the form. */
class PlanForm {
  /** The level among all 22; 0 until the form is first filled. */
  level = 0
  days: number[] = []
  lessons = 3
}
export const planForm = childState(PlanForm)

const allDays = [1, 2, 3, 4, 5, 6, 7]

/** Fills the form with the child's plan, or with what every new child has: three lessons a day. */
export function fillPlanForm({ level, weekDays, coursesPerDay }: StudyPlanSummary): void {
  const days = daysOf(weekDays)
  planForm.level = level
  planForm.days = days.length ? days : allDays
  planForm.lessons = (days.length && coursesPerDay) || 3
}

/** The days on which the child learns, from 1 for Monday. */
export const daysOf = (weekDays: readonly (0 | 1)[]): number[] => allDays.filter(day => weekDays[day - 1] === 1)
