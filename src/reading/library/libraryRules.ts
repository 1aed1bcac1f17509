export interface OfLesson {
  lessonId?: number | null
}

/** A level has room for so many lessons. */
const lessonsOfLevel = 30

/** Nothing for what belongs to no lesson. */
export const levelOf = ({ lessonId }: OfLesson): number | undefined =>
  lessonId ? Math.min(5, Math.ceil(lessonId / lessonsOfLevel)) : undefined

/** What belongs to no lesson is open to everybody. */
export const opensWith = ({ lessonId }: OfLesson, opened: number): boolean => !lessonId || lessonId <= opened

/** A song belongs to three lessons, and goes by the first of them. */
const lessonsOfSong = 3

/** Where the one for this lesson stands; -1 where there is none. */
export function placeOfLesson(items: readonly OfLesson[], lesson: number): number {
  const isFor = ({ lessonId }: OfLesson) => !!lessonId && lessonId <= lesson && lessonId > lesson - lessonsOfSong
  return items.findLastIndex(isFor)
}

export type Badge = 'new' | 'reading' | 'done'

/** 200 is read aloud, and less than that heard up to there. */
export const badgeOf = (progress: number): Badge => (progress === 0 ? 'new' : progress === 200 ? 'done' : 'reading')
