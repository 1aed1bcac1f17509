import { bandPlace, serverLevel } from '@/core/study/levels'

/** Levels are chosen in four bands, by the numbers that children know them by: the last three count on from one another. */
export const bands = {
  enligten: { levels: [1, 2, 3, 4, 5], before: 0 },
  starters: { levels: [1, 2, 3, 4, 5], before: 5 },
  movers: { levels: [6, 7, 8, 9, 10], before: 5 },
  flyers: { levels: [11, 12, 13, 14, 15, 16, 17], before: 5 },
} as const
export type Band = keyof typeof bands
export const bandNames = ['enligten', 'starters', 'movers', 'flyers'] as const

/** `key` counts all 22 levels in one row. */
export const bandOf = (key: number): Band => bandNames[bandPlace(key)]

export const keyInBand = (band: Band, level: number) => bands[band].before + level
export const levelInBand = (key: number) => serverLevel(key).levelId

/** A day more or less; one always stays. */
export function withDay(days: readonly number[], day: number): number[] {
  if (!days.includes(day)) return [...days, day].sort()
  return days.length > 1 ? days.filter(other => other !== day) : [...days]
}

/** How likely a child reaches its aim, in percent; `chance` is from 0 to 1. */
export function successRate(studyDays: number, chance: number): number {
  const [least, most] = studyDays <= 2 ? [60, 80] : studyDays <= 4 ? [81, 90] : [91, 99]
  return least + Math.floor(chance * (most - least))
}

const outcomes = [
  ['会认读少量单词', '词汇积累<500词'],
  ['能进行简单问答交流', '词汇积累500词'],
  ['能用英语描述日常生活', '词汇积累800词'],
  ['能讲故事并表达想法', '词汇积累1500词'],
] as const

/** What a child can do after a level, and with how many words. */
export const outcomeOf = (key: number) => outcomes[bandPlace(key)]
