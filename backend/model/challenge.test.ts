/*
 * Checks how the days in a child's log become a row with its shield, calendar and earnings. Each
 * child is built by logging a course on numbered days, day 1 being a Monday, and the row is worked
 * out anew for whichever day is asked about.
 */
import { expect, test } from 'vitest'
import { newAccount } from './account'
import { challengeRecord, shieldsOf } from './challenge'
import { logDeed } from './dayLog'
import { day } from './days'
import { balanceOf } from './ledger'
import { planDays } from './progress'

const monday = Date.parse('2026-05-04T09:00:00+08:00')
const on = (dayNumber: number) => monday + (dayNumber - 1) * day
/**
 * The days must rise, and the plan comes before them: the first entry of each day pays at once,
 * from the row as it stands by then.
 */
const learnt = (days: number[], prepare = (_child: ReturnType<typeof newAccount>) => {}) => {
  const child = newAccount(1, monday, {})
  prepare(child)
  for (const number of days) logDeed(child, 'courses', number, on(number))
  return child
}
const rowOn = (child: ReturnType<typeof newAccount>, dayNumber: number) =>
  challengeRecord(child, '2026-05', on(dayNumber))

test('a missed day takes the shield, the next one breaks the row', () => {
  const child = learnt([1, 2, 4, 5])
  expect(rowOn(child, 5)).toMatchObject({ continueDays: 4, daysInRow: 4, targetDayIndex: 7 })
  expect(shieldsOf(child, on(5))).toBe(0)
  // The slice runs from 3 May, a day before the first entry, to 9 May, which is still to come;
  // both are null.
  expect(rowOn(child, 5).gemAwards.slice(2, 9)).toEqual([null, -1, -1, -2, 10, -1, null])
  // Day 6 has no entry either, but a day counts as missed only once it is over.
  expect(rowOn(child, 6).continueDays).toBe(4)
  expect(rowOn(child, 7).continueDays).toBe(0)
})

test('gems come once a day: ten on the third, twenty on the seventh; six pieces make a partner', () => {
  const days = Array.from({ length: 42 }, (_, index) => index + 1)
  const child = learnt(days.slice(0, 7))
  logDeed(child, 'newWords', 'apple', on(7))
  // The word adds nothing, since day 7 has an entry already: 10 + 20 gems and 50 coins.
  expect([balanceOf(child, 'gems'), balanceOf(child, 'coins')]).toEqual([30, 50])
  expect(rowOn(child, 7)).toMatchObject({ continueDays: 7, rolePieceCount: 1, roleNameEn: 'pirate' })
  const friend = learnt(days)
  expect(rowOn(friend, 42)).toMatchObject({ daysInRow: 42, rolePieceCount: 6, firstChallengeDate: '2026-05-04' })
  expect(friend.ledger.flatMap(({ item = [] }) => item)).toEqual([207])
})

test('days that the plan leaves free break no row, also after the plan has changed; who learns on one has a day more', () => {
  const child = learnt([1, 3, 5], who => planDays(who, 10101, 1, monday))
  expect(rowOn(child, 5).continueDays).toBe(3)
  expect(shieldsOf(child, on(5))).toBe(1)
  // Days 2 and 4 keep the plan of their time. Judged by the new one, day 2 would take the shield
  // and day 4 would break the row, leaving 1.
  planDays(child, 1111111, 1, on(6))
  expect(rowOn(child, 6).continueDays).toBe(3)
  const eager = learnt([1, 2, 3, 5], who => planDays(who, 10101, 1, monday))
  expect(rowOn(eager, 5)).toMatchObject({ continueDays: 4, daysInRow: 4 })
})

test('a day on which the child has learnt counts, also where it then plans to be free on such days', () => {
  // Day 7 is a Sunday, which 11111, Monday to Friday, leaves free. The log is looked at before the
  // plan.
  const child = learnt([7])
  planDays(child, 11111, 1, on(7))
  planDays(child, 11111, 2, on(7))
  expect(rowOn(child, 7).continueDays).toBe(1)
})
