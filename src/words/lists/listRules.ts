import { dayInBeijing } from '@/core/study/dayInBeijing'
import type { WordEntry } from './listsApi'

const judgements = {
  all: () => true,
  recog: ({ checkStatus }: WordEntry) => checkStatus === 1 || checkStatus === 2,
  /** True where the child says that it knows the word, but hasn't answered a question about it yet. */
  own: ({ checkStatus }: WordEntry) => checkStatus === 1,
  no: ({ checkStatus }: WordEntry) => checkStatus === 0,
  unknown: ({ checkStatus }: WordEntry) => checkStatus === -1,
}
export type WordCheckFilter = keyof typeof judgements

export function filterWords(words: readonly WordEntry[]): Record<WordCheckFilter, readonly WordEntry[]> {
  const { all, recog, own, no, unknown } = judgements
  return {
    all: words.filter(all),
    recog: words.filter(recog),
    own: words.filter(own),
    no: words.filter(no),
    unknown: words.filter(unknown),
  }
}

const colours = {
  tag: { known: '7辅助色', no: '6辅助色' },
  paper: { known: '8辅助色', no: '9辅助色' },
}

/** The colour for the child's judgement of a word, for its tag or its paper; undefined where there is no judgement. */
export function judgementColour(entry: WordEntry, of: keyof typeof colours): string | undefined {
  if (judgements.no(entry)) return colours[of].no
  return judgements.recog(entry) ? colours[of].known : undefined
}

/** The mark for the child's judgement, for children who can't tell the colours apart. */
export const judgementMark = (entry: WordEntry) => ({ known: judgements.recog(entry), not_known: judgements.no(entry) })

/** In how many days a word is asked again, by the calendar; undefined where it is due. */
export function daysUntilDue(dueDate: number, now: number): number | undefined {
  const days = dayInBeijing(dueDate * 1000) - dayInBeijing(now)
  return days > 0 ? days : undefined
}
