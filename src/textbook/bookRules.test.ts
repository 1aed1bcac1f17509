/*
 * Pins down the rules for the half-year offered to a child, the label of a page and the order of
 * publishers. The dates lie around the turns of the school year, in September and February.
 */
import { expect, test } from 'vitest'
import { halfYearFor, pageLabel, publishersOf } from './bookRules'

// A child born in May 2017 is 9 in the school year of 2026, and 9 - 6 + 1 gives grade 4. A
// birthday in September counts as one year less. August 2026 still belongs to the school year of
// 2025, and results stay between 1 and 6.
test.each([
  ['2017-05-04 00:00:00.000', '2026-10-10', 4, 1],
  ['2017-05-04 00:00:00.000', '2026-08-30', 3, 2],
  ['2017-09-01 00:00:00.000', '2026-10-10', 3, 1],
  ['2017-05-04 00:00:00.000', '2027-01-10', 4, 1],
  ['2022-05-04 00:00:00.000', '2026-03-10', 1, 2],
  ['2001-05-04 00:00:00.000', '2026-03-10', 6, 2],
  [undefined, '2026-12-31', 1, 1],
])('a child born on %s is offered on %s the books of grade %i, half %i', (birthday, today, grade, volume) => {
  // A time without a zone is read as local time, so noon falls on the intended day wherever the
  // test runs.
  expect(halfYearFor(birthday, new Date(`${today}T12:00:00`))).toEqual({ grade, volume })
})

// The grade rises only when the last book was of the second half and the first half has begun.
// After grade 6 it stays at 6.
test.each([
  ['三年级上册', '2027-01-10', 3, 1],
  ['三年级上册', '2027-02-20', 3, 2],
  ['三年级下册', '2027-09-01', 4, 1],
  ['六年级下册', '2027-09-01', 6, 1],
])(
  'a child who had %s is offered on %s the books of grade %i, half %i, however old it is',
  (last, today, grade, volume) => {
    // Each grade name has three characters; the rest is the half-year.
    const book = { grade: last.slice(0, 3), volume: last.slice(3) }
    expect(halfYearFor('2017-05-04', new Date(`${today}T12:00:00`), book)).toEqual({ grade, volume })
  },
)

test.each([
  [12, 'P12'],
  ['12', 'P12'],
  ['P12', 'P12'],
  [null, ''],
])('page %s is labelled "%s"', (page, label) => {
  expect(pageLabel(page)).toBe(label)
})

test('publishers come once each, the shortest names first', () => {
  const publishers = ['人民教育出版社', '外研社', '北京', '外研社']
  const books = publishers.map(publisher => ({ fullShortname: '', grade: '', volume: '', series: '', publisher }))
  expect(publishersOf(books)).toEqual(['北京', '外研社', '人民教育出版社'])
})
