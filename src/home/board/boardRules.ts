import type { CourseItem } from '@/core/study/courseItem'
import type { BoardItem } from './boardApi'

export const lastBoardLevel = 17

/** Divides the courses into sheets: those with the same page number stay together, at most eight on a sheet. */
export function sheetsOf(items: readonly BoardItem[]): BoardItem[][] {
  const sheets = new Map<number, BoardItem[]>()
  for (const item of items) sheets.set(item.pageNo, [...(sheets.get(item.pageNo) ?? []), item])
  return [...sheets].sort(([one], [other]) => one - other).flatMap(([, sheet]) => inEights(sheet))
}

const inEights = (sheet: BoardItem[]): BoardItem[][] =>
  sheet.length > 8 ? [sheet.slice(0, 8), ...inEights(sheet.slice(8))] : [sheet]

/** How many steps are done, by the server's word for it. The game comes after the lesson. */
const steps: Readonly<Record<string, number>> = { course_in_progress: 1, course_done: 2, game_in_progress: 2, done: 3 }

/** The board's item as a `CourseItem`, which the pages and lessons behind its card expect. */
export function courseOf(item: BoardItem): CourseItem {
  const { courseId, stuCourseId, pageNo, title, type, level, levelId, courseNumber } = item
  const status = item.progressStatus.toLowerCase()
  const open = item.isStudying === 'Y' ? 'STUDYING' : 'UNLOCK'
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
    studiedStage: steps[status] ?? 0,
    lockStatus: status === 'locked' ? 'LOCKED' : status === 'done' ? 'DONE' : open,
  }
}

/** The progress of a course that can be played, from 0 to 1; nothing where the server doesn't tell it. */
export function progressIn({ progressStatus, progressBar }: BoardItem): number | undefined {
  const told = ['can_start', 'course_in_progress', 'course_done', 'game_in_progress']
  return progressBar != null && told.includes(progressStatus.toLowerCase()) ? progressBar / 100 : undefined
}

/** The angle of a card in degrees: cards lean to the left and to the right in turn, each a little differently. */
export const leaning = (index: number): number => ([-1, 1, -1, 1, 1, -1, 1, -1][index % 8] ?? 1) * (1 + (index % 3))
