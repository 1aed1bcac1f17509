import { expect, test } from 'vitest'
import { calendarCells, monthIn, monthLabel, monthOf, monthText } from './months'

test('months are counted through the years', () => {
  expect(monthText(monthOf(2026, 1) - 1)).toBe('2025-12')
  expect(monthLabel(monthOf(2026, 6))).toBe('2026-6')
  expect(monthIn('2026-05-04')).toBe(monthOf(2026, 5))
  expect(monthIn('soon')).toBeUndefined()
})

test.each([
  ['2026-06, which begins on a Monday', 2026, 6, 0, 35],
  ['2026-02, which begins on a Sunday', 2026, 2, 6, 35],
])('%s', (_, year, month, gap, cells) => {
  const calendar = calendarCells(monthOf(year, month), [-1, null, 10], 3, Date.UTC(year, month - 1, 3))
  expect(calendar).toHaveLength(cells)
  expect(calendar.findIndex(Boolean)).toBe(gap)
  expect(calendar[gap]).toEqual({ day: 1, award: -1, isToday: false, isInChallenge: true })
  expect(calendar[gap + 1]).toMatchObject({ award: undefined, isInChallenge: false })
  expect(calendar[gap + 2]).toMatchObject({ award: 10, isToday: true })
})
