import { dateInBeijing } from '@/core/study/dayInBeijing'

/** A month as one number, so that years and months are compared together. */
export const monthOf = (year: number, month: number) => year * 12 + month - 1
export function monthOfTime(time: number): number {
  const { year, month } = dateInBeijing(time)
  return monthOf(year, month)
}

const yearAndMonth = (month: number) => ({ year: Math.floor(month / 12), month: (month % 12) + 1 })

/** The month in the server's form: "2026-05". */
export function monthText(of: number): string {
  const { year, month } = yearAndMonth(of)
  return `${year}-${`${month}`.padStart(2, '0')}`
}

/** The month as it stands over the calendar: "2026-5". */
export function monthLabel(of: number): string {
  const { year, month } = yearAndMonth(of)
  return `${year}-${month}`
}

/** The month of a date such as "2026-05-04"; nothing where it can't be read. */
export function monthIn(date: string | null | undefined): number | undefined {
  const [, year, month] = /^(\d{4})-(\d\d)/.exec(date ?? '') ?? []
  return year ? monthOf(Number(year), Number(month)) : undefined
}

interface CalendarCell {
  day: number
  award: number | undefined
  isToday: boolean
  /** True for the days of the running challenge, which stand out. */
  isInChallenge: boolean
}

/** The cells of a month's calendar, in whole weeks from Monday on; a cell outside of the month is undefined. */
export function calendarCells(
  of: number,
  awards: readonly (number | null | undefined)[],
  targetDayIndex: number | null | undefined,
  now: number,
): (CalendarCell | undefined)[] {
  const { year, month } = yearAndMonth(of)
  const before = (new Date(year, month - 1, 1).getDay() + 6) % 7
  const length = new Date(year, month, 0).getDate()
  const today = monthOfTime(now) === of ? dateInBeijing(now).day : undefined
  return Array.from({ length: Math.ceil((before + length) / 7) * 7 }, (_, index) => {
    const day = index - before + 1
    if (day < 1 || day > length) return undefined
    const award = awards[day - 1] ?? undefined
    return {
      day,
      award,
      isToday: day === today,
      isInChallenge: award !== undefined && targetDayIndex != null && targetDayIndex >= day - 1,
    }
  })
}
