import { looseObject, nullish, number, string, union } from 'valibot'
import { debugLog } from '@/platform/log'
import { formApi } from '../net/api'
import { optionalNumber, optionalText } from '../net/fields'
import { listOf } from '../net/listOf'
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

const unit = looseObject({
  unitId: optionalNumber,
  unitFullTitle: optionalText,
  /** The page of the book on which the unit begins. */
  pageStart: nullish(union([string(), number()])),
})

/** The units of a textbook, and the place of the one that the child is at. */
export async function loadUnitList(fullShortname: string, title?: string | null) {
  const reply = await formApi.get('/v1/book/unitList', { fullShortname }, { result: listOf(unit) })
  const units = reply?.result ?? []
  debugLog(`xxxllllgetAllBooks${JSON.stringify(units)}`)
  const chosen = title ? units.findIndex(({ unitFullTitle }) => unitFullTitle === title) : -1
  return { units, chosen: chosen < 0 ? undefined : chosen }
}
