import type { WordEntry } from './listsApi'

const judgements = {
  all: () => true,
  recog: ({ checkStatus }: WordEntry) => checkStatus === 1 || checkStatus === 2,
  no: ({ checkStatus }: WordEntry) => checkStatus === 0,
  unknown: ({ checkStatus }: WordEntry) => checkStatus === -1,
}
export type WordCheckFilter = keyof typeof judgements

export function filterWords(words: readonly WordEntry[]): Record<WordCheckFilter, readonly WordEntry[]> {
  const { all, recog, no, unknown } = judgements
  return { all: words.filter(all), recog: words.filter(recog), no: words.filter(no), unknown: words.filter(unknown) }
}

/** The colour of a word's tag; nothing where the child hasn't judged it. */
export function judgementColour({ checkStatus }: WordEntry): string | undefined {
  if (checkStatus === 0) return '6辅助色'
  return checkStatus === 1 || checkStatus === 2 ? '7辅助色' : undefined
}

const day = 24 * 60 * 60 * 1000
const beijing = 8 * 60 * 60 * 1000
const dayOf = (time: number) => Math.floor((time + beijing) / day)

/** In how many days a word comes back, by the calendar: nothing when it is due. */
export function daysUntilDue(dueDate: number, now: number): number | undefined {
  const days = dayOf(dueDate * 1000) - dayOf(now)
  return days > 0 ? days : undefined
}
