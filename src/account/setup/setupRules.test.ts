/*
 * Pins down the rules of the child's setup: which questions follow on which occasion, where the
 * lessons begin, and how ages, names and birthdays are read and written. The rules are called
 * directly with plain values and a fixed day, so neither a page nor the clock is involved.
 */
import { expect, test } from 'vitest'
import {
  ageGroup,
  ageRangeOn,
  birthdayBefore,
  birthdayText,
  learnStart,
  nameIn,
  pageBefore,
  questionsFrom,
} from './setupRules'

// Each row names only the flags that differ; the rest of the occasion is filled with false.
test.each([
  [
    'a new child',
    '/Sex_stage',
    { newUser: true },
    '/Sex_stage /Name_stage /birthday_stage /Age_stage /Englevel_stage /Purpose_stage',
  ],
  ['a guest before its first lesson', '/Sex_stage', { chain: true }, '/Sex_stage /Name_stage /birthday_stage'],
  ['a guest before the level test', '/Sex_stage', {}, '/Sex_stage /Name_stage'],
  ['a child who changes one thing', '/Sex_stage', { edits: true }, '/Sex_stage'],
  ['a child who changes its name', '/Name_stage', { edits: true }, '/Name_stage'],
  ['an older registration', '/nick_name', {}, '/nick_name /Age_stage /Englevel_stage /Purpose_stage'],
] as const)('the questions to %s', (_, from, occasion, pages) => {
  expect(questionsFrom(from, { newUser: false, edits: false, chain: false, ...occasion }).join(' ')).toBe(pages)
})

// Undefined means that no question comes before, so going back isn't handled by the setup.
test.each([
  ['a guest before its first lesson', { chain: true }, '/Name_stage'],
  ['a child who changes its birthday', { edits: true }, undefined],
])('what comes before the birthday of %s', (_, occasion, page) => {
  expect(pageBefore('/birthday_stage', { newUser: false, edits: false, chain: false, ...occasion })).toBe(page)
})

// Age and purpose count together: 多背单词 starts at [1, 1] for 3-6岁, but at [2, 1] for 12岁+.
test.each([
  ['3-6岁', '多背单词', [1, 1]],
  ['6-8岁', '开口说英语', [2, 1]],
  ['12岁+', '多背单词', [2, 1]],
  ['0-3岁', '校内巩固', [3, 1]],
])('%s and %s', (age, purpose, start) => {
  expect(learnStart(ageGroup(age), purpose)).toEqual(start)
})

// Seen from 1 June 2027, a child born on 1 June 2021 turns six that day and is already in 6-8岁;
// born one day later, it is still in 3-6岁.
test.each([
  ['2024-06-02 00:00:00.000', '0-3岁'],
  ['2021-06-01 00:00:00.000', '6-8岁'],
  ['2021-06-02 00:00:00.000', '3-6岁'],
  ['2010-01-01 00:00:00.000', '12岁+'],
  [null, undefined],
])('a child born on %s is %s', (birthday, range) => {
  expect(ageRangeOn({ year: 2027, month: 6, day: 1 }, birthday)).toBe(range)
})

// Leading spaces go, but a trailing one stays, so that a second word can be typed. Other scripts
// and digits are dropped, and the name is cut after 12 characters, here just behind "Bartholomew
// ".
test.each([
  ['lily', 'Lily'],
  [' Mary-Ann ', 'Mary-Ann '],
  ['小明 Tom1', 'Tom'],
  ['Bartholomew the Great', 'Bartholomew '],
])('the name in "%s"', (typed, name) => {
  expect(nameIn(typed)).toBe(name)
})

test('a birthday as the server keeps it', () => {
  expect(birthdayText({ year: 2016, month: 5, day: 4 })).toBe('2016-05-04 00:00:00.000')
  const today = { year: 2028, month: 2, day: 29 }
  expect(birthdayBefore('2016-05-04 00:00:00.000', today)).toEqual({ year: 2016, month: 5, day: 4 })
  // With no birthday known, the wheel begins seven years back; as 2021 has no 29 February, the day
  // becomes the 28th.
  expect(birthdayBefore(undefined, today)).toEqual({ year: 2021, month: 2, day: 28 })
})
