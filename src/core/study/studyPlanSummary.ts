import { type LevelInfo, levelKey, type ServerLevel } from './levels'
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

/**
 * The level of the child's plan, by the list of its own level. A plan is for one level: once that is finished, the child
 * goes on in the next one.
 */
const levelOfPlan = ({ planLevel, planIsAdvanced, isFinishPlan, levelId, isAdvanced }: CourseList): ServerLevel =>
  planLevel && !isFinishPlan ? { levelId: planLevel, isAdvanced: planIsAdvanced } : { levelId, isAdvanced }

/** Remembers the level of the child's plan for the screens that open later. */
export function keepPlanLevel(list: CourseList): void {
  const { levelId, isAdvanced } = levelOfPlan(list)
  studyState.planLevel = levelId
  studyState.planIsAdvanced = isAdvanced
}

/** The child's plan as the plan pages show it; `levels` is the list of all. */
export function studyPlanOf(list: CourseList, levels: readonly LevelInfo[] = []): StudyPlanSummary {
  const { planWeekDays, planCourseNum, isFinishPlan, courseList } = list
  const level = levelKey(levelOfPlan(list))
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
