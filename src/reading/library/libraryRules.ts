interface OfLesson {
  lessonId?: number | null
}

/** A level has room for so many lessons. */
const lessonsOfLevel = 30

export const levelOf = ({ lessonId }: OfLesson): number => Math.min(5, Math.ceil((lessonId ?? 1) / lessonsOfLevel))

/** What belongs to no lesson is open to everybody. */
export const isOpen = ({ lessonId }: OfLesson, opened: number): boolean => !lessonId || lessonId <= opened

/** Where the one of this lesson stands; songs belong to the next lesson that has one, up to `ahead` further on. */
export function placeOfLesson(items: readonly OfLesson[], lesson: number, ahead = 0): number {
  const place = items.findIndex(({ lessonId }) => lessonId && lessonId >= lesson && lessonId <= lesson + ahead)
  return Math.max(0, place)
}

export type Badge = 'new' | 'reading' | 'done'

/** 200 is read aloud, and less than that heard up to there. */
export const badgeOf = (progress: number): Badge => (progress === 0 ? 'new' : progress === 200 ? 'done' : 'reading')
