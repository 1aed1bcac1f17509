import { type Account, type DayLog, emptyDay } from './account'
import { payForDay } from './challenge'
import { dayOf, startOf } from './days'

type Lists = { [Kind in keyof DayLog]: DayLog[Kind] extends (infer Item)[] ? Item : never }

/**
 * Notes that the child has finished something: once a day, however often it is done. The first entry of a day may bring
 * gems.
 */
export function logDeed<Kind extends Exclude<keyof DayLog, 'packs' | 'stillDue'>>(
  child: Account,
  kind: Kind,
  what: Lists[Kind],
  now: number,
): void {
  const today = dayOf(now)
  const isFirst = !child.log[today]
  child.log[today] ??= emptyDay()
  const list: unknown[] = child.log[today][kind]
  if (!list.includes(what)) list.push(what)
  if (isFirst) payForDay(child, now)
}

/**
 * The time that counts for something reported late: the day when it was done, unless a later day has entries already.
 * So no day is judged twice.
 */
export function countsAt({ log }: Account, doneAt: number): number {
  return Math.max(doneAt, startOf(Math.max(0, ...Object.keys(log).map(Number))))
}

/** Notes how many words are still due, which is only known when the words of the day have been answered. */
export function logWordsLeft(
  child: Account,
  about: { pack: number; learnt: number } | { stillDue: number },
  now: number,
) {
  const today = child.log[dayOf(now)]
  if (!today) return
  if ('pack' in about) today.packs[about.pack] = about.learnt
  else today.stillDue = about.stillDue
}
