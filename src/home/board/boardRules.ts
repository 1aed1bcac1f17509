import type { CourseItem } from '@/core/study/courseItem'
import type { BoardItem } from './boardApi'

export const lastBoardLevel = 17

const mostOnSheet = 8

/** Divides the courses into sheets: those with the same page number stay together, as many as a sheet has room for. */
export function sheetsOf(items: readonly BoardItem[]): BoardItem[][] {
  const sheets: BoardItem[][] = []
  for (const item of items.toSorted((one, other) => one.pageNo - other.pageNo)) {
    const sheet = sheets.at(-1)
    const belongsThere = sheet?.[0]?.pageNo === item.pageNo && sheet.length < mostOnSheet
    if (belongsThere) sheet.push(item)
    else sheets.push([item])
  }
  return sheets
}

/** How many steps are done, by the server's word for it. The game comes after the lesson. */
const steps: Readonly<Record<string, number>> = { course_in_progress: 1, course_done: 2, game_in_progress: 2, done: 3 }

/** The board's item as a `CourseItem`, which the pages and lessons behind its card expect. */
export function courseOf(item: BoardItem): CourseItem {
  const { courseId, stuCourseId, pageNo, title, type, level, levelId, courseNumber } = item
  return {
    courseId,
    stuCourseId,
    pageNo,
    title,
    type,
    level,
    levelId,
    courseNumber,
    cover: '',
    unitNo: 1,
    courseNo: 1,
    stageStar: [],
    sumStage: 3,
    studiedStage: steps[item.progressStatus.toLowerCase()] ?? 0,
    lockStatus: lockStatusOf(item),
  }
}

function lockStatusOf({ progressStatus, isStudying }: BoardItem): string {
  const status = progressStatus.toLowerCase()
  if (status === 'locked') return 'LOCKED'
  if (status === 'done') return 'DONE'
  return isStudying === 'Y' ? 'STUDYING' : 'UNLOCK'
}

/** The progress of a course that can be played, from 0 to 1; nothing where the server doesn't tell it. */
export function progressIn({ progressStatus, progressBar }: BoardItem): number | undefined {
  const told = ['can_start', 'course_in_progress', 'course_done', 'game_in_progress']
  return progressBar != null && told.includes(progressStatus.toLowerCase()) ? progressBar / 100 : undefined
}

/** The angle of each card on a sheet, in degrees: none hangs quite straight. */
export const leanings = [-1, 2, -3, 1, 2, -3, 1, -2]
