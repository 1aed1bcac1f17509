/** A day without a time; the month counts from 1. */
export interface Day {
  year: number
  month: number
  day: number
}

const yearsBack = 25

export function dayOf(time: number): Day {
  const date = new Date(time)
  return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() }
}

const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1)

/** The values of each wheel that fit the other two: no date after the latest one, and none that doesn't exist. */
export function choicesFor({ year, month }: Day, latest: Day) {
  const isLatestYear = year === latest.year
  const lastDay = isLatestYear && month === latest.month ? latest.day : new Date(year, month, 0).getDate()
  return {
    years: upTo(yearsBack).map(back => latest.year - yearsBack + back),
    months: upTo(isLatestYear ? latest.month : 12),
    days: upTo(lastDay),
  }
}

/** The date after one wheel was turned; the other wheels follow where they must. */
export function turnedTo(day: Day, change: Partial<Day>, latest: Day): Day {
  const year = change.year ?? day.year
  const month = Math.min(change.month ?? day.month, year === latest.year ? latest.month : 12)
  const wanted = { year, month, day: change.day ?? day.day }
  return { ...wanted, day: Math.min(wanted.day, choicesFor(wanted, latest).days.length) }
}
