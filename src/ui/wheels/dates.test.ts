/*
 * Checks that turning one wheel pulls the other parts to a date that exists and isn't after the
 * latest one.
 */
import { expect, test } from 'vitest'
import { choicesFor, type Day, turnedTo } from './dates'

const day = (text: string): Day => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number)
  return { year, month, day }
}
const latest = day('2026-3-9')

// In the third row the year becomes the latest, so month 12 is cut to 3 and then day 31 to 9.
test.each([
  ['2020-1-31', { month: 2 }, '2020-2-29'],
  ['2020-2-29', { year: 2019 }, '2019-2-28'],
  ['2025-12-31', { year: 2026 }, '2026-3-9'],
  ['2026-3-9', { month: 2 }, '2026-2-9'],
])('%s turned to %o is %s', (from, change, to) => {
  expect(turnedTo(day(from), change, latest)).toEqual(day(to))
})

test('no date after the latest one', () => {
  const { years, months, days } = choicesFor(latest, latest)
  expect(years.at(-1)).toBe(2026)
  expect(months.at(-1)).toBe(3)
  expect(days.at(-1)).toBe(9)
  expect(choicesFor(day('2025-3-9'), latest).months).toHaveLength(12)
})
