import type { LevelTests } from '@/lesson'

/** From 0 to 1: how much of what was asked the child knew. */
export interface Skills {
  listening: number
  speaking: number
  reading: number
  writing: number
}

const share = (right: number, wrong: number) => (right + wrong ? right / (right + wrong) : 0)

/** As the last level test found them; nothing before the first one. */
export function skillsIn({ latestQuizLevel, latestQuizLevelType, quizList }: LevelTests): Skills | undefined {
  const last = quizList.find(
    ({ quizLevel, quizLevelType }) => quizLevel === latestQuizLevel && quizLevelType === latestQuizLevelType,
  )
  return (
    last && {
      listening: share(last.listeningRightCount, last.listeningWrongCount),
      speaking: share(last.speakingRightCount, last.speakingWrongCount),
      reading: share(last.readingRightCount, last.readingWrongCount),
      writing: share(last.writingRightCount, last.writingWrongCount),
    }
  )
}

/** "2016-05-04 00:00:00.000" as parents write it. */
export function birthdayInWords(stored: string | null | undefined): string {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(stored ?? '') ?? []
  return year ? `${year}年${Number(month)}月${Number(day)}日` : ''
}
