import { bandIndex } from '@/core/study/levels'

/** Adds a day to the chosen ones, or removes it; the last day always stays. */
export function withDay(days: readonly number[], day: number): number[] {
  if (!days.includes(day)) return [...days, day].sort()
  return days.length > 1 ? days.filter(other => other !== day) : [...days]
}

/** How likely a child reaches its aim, in percent, from the number of days and of courses on each day. */
export function successRate(studyDays: number, courses: number): number {
  const [least, most] = chancesFor(studyDays)
  const furtherCourses = Math.min(Math.max(courses, 1), mostCourses) - 1
  return least + Math.round(((most - least) * furtherCourses) / (mostCourses - 1))
}

/** The chances with one course on each day, and with the most. */
function chancesFor(studyDays: number): [least: number, most: number] {
  if (studyDays <= 2) return [60, 79]
  return studyDays <= 4 ? [81, 89] : [91, 98]
}

/** The most courses on one day. */
const mostCourses = 3

const outcomes = [
  ['会认读少量单词', '<500'],
  ['能进行简单问答交流', 500],
  ['能用英语描述日常生活', 800],
  ['能讲故事并表达想法', 1500],
] as const

/** What a child can do after a level, and with how many words: those of its band where the level doesn't tell. */
export function outcomeOf(key: number, words?: number | string | null): [speaking: string, words: string] {
  const [speaking, usual] = outcomes[bandIndex(key)]
  return [speaking, `词汇积累${words ?? usual}词`]
}
