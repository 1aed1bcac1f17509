import { lastIsland, lessonsOfLevel } from '@/core/study/unitLessons'

export interface OfLesson {
  lessonId?: number | null
}

/** The level of an item; nothing where it belongs to no lesson. */
export const levelOf = ({ lessonId }: OfLesson): number | undefined =>
  lessonId ? Math.min(lastIsland, Math.ceil(lessonId / lessonsOfLevel)) : undefined

/** Whether an item is open for a child that has opened this many lessons. Items without a lesson are open to everybody. */
export const opensWith = ({ lessonId }: OfLesson, opened: number): boolean => !lessonId || lessonId <= opened

/** The progress of a book that was read aloud; one that was only heard to its end has 100. */
export const readAloud = 200

/** Whether a book was read aloud. A server that counts no further than 100 still keeps the score of the reading. */
export const isReadAloud = ({ progress, score }: { progress: number; score: number }): boolean =>
  progress >= readAloud || score > 0

/** A song belongs to three lessons, and goes by the first of them. */
const lessonsOfSong = 3

/** The index of the item for this lesson; -1 where there is none. */
export function indexOfLesson(items: readonly OfLesson[], lesson: number): number {
  const isFor = ({ lessonId }: OfLesson) => !!lessonId && lessonId <= lesson && lessonId > lesson - lessonsOfSong
  return items.findLastIndex(isFor)
}
