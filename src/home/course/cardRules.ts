import type { CourseItem } from '@/core/study/courseItem'
import { bandIndex, isBasicLevel } from '@/core/study/levels'
import { isLeftByPlan, isStudied } from '@/core/study/studyApi'
import { starPicture } from '@/ui/results/starPicture'

export type CardKind = 'course' | 'review' | 'quiz'

export const isLocked = ({ lockStatus }: CourseItem) => lockStatus.startsWith('LOCKED')
export const isCurrent = ({ lockStatus }: CourseItem) => lockStatus === 'STUDYING'

/** True where all other courses of the level are done, but for what closes a unit. */
export function isLastCourse({ courseId }: CourseItem, level: readonly CourseItem[]): boolean {
  const open = level.filter(item => item.type !== 'review' && item.type !== 'quiz' && !isStudied(item))
  return open.length === 1 && open[0]?.courseId === courseId
}

/** The kind of a step's card. In beginners' levels everything is a course; a step of an unknown kind has no card. */
export function cardKind(item: CourseItem, level: number): CardKind | undefined {
  if (isBasicLevel(level)) return 'course'
  return (['course', 'review', 'quiz'] as const).find(kind => kind === item.type)
}

const lockReasons: Record<string, string> = {
  NO_PLAN: '今天没有安排学习计划哦，可以修改学习计划继续学习',
  FULL_TODAY: '今天的学习任务都完成了，明天再来吧',
  PRE_UNFINISH: '前面还有课程未完成，需按顺序完成学习才能解锁',
}

/** Why a card can't be opened yet, in words for the child. */
export function lockReason({ lockStatus }: CourseItem): string | undefined {
  return lockReasons[lockStatus.split('LOCKED_')[1] ?? '']
}

/** Each star is full, half or empty; only some cards have a fourth one. */
export function starPictures(stars: number[]): (string | undefined)[] {
  return [0, 1, 2, 3].map(index => (index === 3 && stars.length < 4 ? undefined : starPicture(stars[index])))
}

/** What the parts of an adventure have brought so far, as the three stars of any other lesson. */
export function starsOfThree({ stageStar, studiedStage }: CourseItem): number {
  const played = stageStar.slice(0, studiedStage)
  return Math.round((3 * played.reduce((sum, star) => sum + star, 0)) / (played.length || 1))
}

/** The progress of a course, as an arc and a text; nothing where it hasn't begun or is done. */
export function wayThrough(item: CourseItem): { arc: number; percent: string } | undefined {
  const ratio = item.studiedStage / item.sumStage
  if (isLocked(item) || !(ratio > 0 && ratio < 1)) return undefined
  return { arc: Number(ratio.toFixed(2)), percent: `${Math.ceil(ratio * 100)}%` }
}

export type StepState = 'done' | 'current' | 'locked'

/** The state of one of a course's steps, which count from 0. */
export function stepState(item: CourseItem, step: number): StepState {
  if (isLocked(item) || step > item.studiedStage) return 'locked'
  return step < item.studiedStage ? 'done' : 'current'
}

export const marksOf = (item: CourseItem) => ({
  current: isCurrent(item),
  done: item.lockStatus === 'DONE',
  locked: isLocked(item),
})

/** The marks on every card: its stars, and whether it is current, done or locked. */
export function cardMarks(item: CourseItem) {
  const [img_star1, img_star2, img_star3, img_star4] = starPictures(item.stageStar)
  const { current, done, locked } = marksOf(item)
  return {
    pictures: { img_star1, img_star2, img_star3, img_star4 },
    shown: {
      img_star4: img_star4 !== undefined,
      stars: !locked,
      'Frame 20900527191': current,
      'Frame 20900527192': done,
      'Frame 20900527193': locked,
      tomorrow: isLeftByPlan(item),
    },
  }
}

/** The season at the river, which changes with the level, as the endings of the pictures' names. */
export const seasonOf = (level: number) => (['jqqm', 'jqyj', 'jqrj', 'jqsj'] as const)[bandIndex(level)]
