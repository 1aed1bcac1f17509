import { type LevelInfo, levelKey } from './levels'
import { type CourseList, isStudied } from './studyApi'
import { planEstimate, weekDayFlags } from './studyPlan'
import { studyState } from './studyState'

export interface StudyPlanSummary {
  /** The place in the list of all levels, from 1. */
  level: number
  weekDays: (0 | 1)[]
  coursesPerDay: number
  finished: boolean
  /** How many days it takes to the next level and to the last one; missing without a day to learn on. */
  estimate?: { toNextLevel: number; toEnd: number }
}

/** Remembers the level of the child's plan for the screens that open later. */
export function keepPlanLevel({ planLevel, planIsAdvanced }: CourseList): void {
  if (!planLevel) return
  studyState.planLevel = planLevel
  studyState.planIsAdvanced = planIsAdvanced
}

/** The child's plan as the plan pages show it; `levels` is the list of all. */
export function studyPlanOf(list: CourseList, levels: readonly LevelInfo[] = []): StudyPlanSummary {
  const { planLevel, planIsAdvanced, planWeekDays, planCourseNum, isFinishPlan, courseList } = list
  const level = planLevel ? levelKey({ levelId: planLevel, isAdvanced: planIsAdvanced }) : levelKey(list)
  const weekDays = weekDayFlags(planWeekDays)
  return {
    level,
    weekDays,
    coursesPerDay: planCourseNum,
    finished: isFinishPlan ?? false,
    estimate: weekDays.includes(1)
      ? planEstimate(level - 1, courseList.filter(course => !isStudied(course)).length, list, levels)
      : undefined,
  }
}
