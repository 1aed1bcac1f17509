/*
 * Checks the plan's rules, the texts for its times and the numbering of levels.
 */
import { expect, test } from 'vitest'
import { bandOf, levelInBand } from '@/core/study/levels'
import { outcomeOf, successRate, withDay } from './planRules'
import { formatWeeksFromNow, formatYearsMonthsFromNow } from './planTexts'

// Weeks are rounded down: 400 days are 57 weeks and one day. Twelve full months carry over into a
// year, so 362 days read as one year and 729 as two, not as one year and twelve months.
test.each([
  [0, '0天', '0天'],
  [6, '6天后', '6天后'],
  [13, '1周后', '13天后'],
  [35, '5周后', '1个月后'],
  [400, '57周后', '1年1个月后'],
  [362, '51周后', '1年后'],
  [729, '104周后', '2年后'],
])('%i days from now', (days, inWeeks, inYears) => {
  expect(formatWeeksFromNow(days)).toBe(inWeeks)
  expect(formatYearsMonthsFromNow(days)).toBe(inYears)
})

test('a level has one place in the row of all, and in its band the number that children know it by', () => {
  // After the first five levels the shown number starts again at 1 and runs on across the later
  // bands: 22 - 5 = 17.
  expect([5, 6, 11, 22].map(key => [bandOf(key)[0], levelInBand(key)])).toEqual([
    [1, 5],
    [6, 1],
    [11, 6],
    [16, 17],
  ])
  expect(outcomeOf(7)).toEqual(['能进行简单问答交流', '词汇积累500词'])
  expect(outcomeOf(7, 294)[1]).toBe('词汇积累294词')
})

test('days come and go, and one always stays', () => {
  expect(withDay([1, 5], 3)).toEqual([1, 3, 5])
  expect(withDay([1, 5], 5)).toEqual([1])
  expect(withDay([1], 1)).toEqual([1])
})

test('who learns more often is more likely to get there', () => {
  expect([successRate(2, 1), successRate(2, 3), successRate(4, 1), successRate(7, 3)]).toEqual([60, 79, 81, 98])
})
