import type { LevelTests } from '@/lesson'

/** The latest level test; undefined before the first one. A server may list all tests of a level, the newest last. */
export const latestTestIn = ({ latestQuizLevel, latestQuizLevelType, quizList }: LevelTests) =>
  quizList.findLast(
    ({ quizLevel, quizLevelType }) => quizLevel === latestQuizLevel && quizLevelType === latestQuizLevelType,
  )

/** A stored birthday, such as "2016-05-04 00:00:00.000", as parents write it. */
export function birthdayInWords(stored: string | null | undefined): string {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(stored ?? '') ?? []
  return year ? `${year}年${Number(month)}月${Number(day)}日` : ''
}
