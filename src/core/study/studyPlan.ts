import { type LevelInfo, levelCount } from './levels'

/** Weekdays of a plan are one decimal number: its lowest digit is day 1, a 1 means that the child learns on that day. */
export function weekDayFlags(planWeekDays: number | null | undefined): (0 | 1)[] {
  return Array.from({ length: 7 }, (_, day) => (Math.floor((planWeekDays ?? 0) / 10 ** day) % 2 ? 1 : 0))
}

/** True where the child learns on that day, which counts from 1 January 1970, a Thursday; always without a plan. */
export const isPlanned = (planWeekDays: number | null | undefined, day: number): boolean =>
  !planWeekDays || weekDayFlags(planWeekDays)[(day + 3) % 7] === 1

export function weekDaysNumber(days: Iterable<number>): number {
  return [...new Set(days)].reduce((sum, day) => sum + 10 ** (day - 1), 0)
}

interface Pace {
  planWeekDays?: number | null
  /** How many courses there are on a study day. */
  planCourseNum?: number | null
}

/** How many days it takes for so many courses at this pace; 0 without a plan. */
export function daysFor(courses: number, { planWeekDays, planCourseNum }: Pace): number {
  const perWeek = (planCourseNum ?? 0) * weekDayFlags(planWeekDays).filter(Boolean).length
  return perWeek ? Math.ceil((courses / perWeek) * 7) : 0
}

/** How many courses a level has, where the server doesn't tell. */
const usualCourses = (index: number) => (index < 5 ? 30 : 40)

/** How long a child needs for what is left of its level, and for all that follow. */
export function planEstimate(
  levelIndex: number,
  coursesLeft: number,
  pace: Pace,
  levels: readonly Pick<LevelInfo, 'course_count'>[] = [],
): { toNextLevel: number; toEnd: number } {
  const steady = { ...pace, planCourseNum: pace.planCourseNum || 1 }
  let all = coursesLeft
  for (let index = levelIndex + 1; index < levelCount; index++)
    all += levels[index]?.course_count ?? usualCourses(index)
  return { toNextLevel: daysFor(coursesLeft, steady), toEnd: daysFor(all, steady) }
}
