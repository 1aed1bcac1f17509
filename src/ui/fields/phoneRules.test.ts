/*
 * Checks how phone numbers and codes are drawn out of loose text, and how the pause before the
 * next code counts down.
 */
import { expect, test } from 'vitest'
import { codeIn, pauseLeft, phoneIn, phoneInGroups } from './phoneRules'

// The country code goes only where a 1 follows it, and digits after the eleventh are dropped.
// Fewer than four digits stay ungrouped.
test.each([
  ['138 0013 8000', '13800138000', '138 0013 8000'],
  ['+86 138-0013-8000', '13800138000', '138 0013 8000'],
  ['0086 13800138000', '13800138000', '138 0013 8000'],
  ['8613800138000', '13800138000', '138 0013 8000'],
  ['138001380001', '13800138000', '138 0013 8000'],
  ['1380', '1380', '138 0'],
  ['13', '13', '13'],
  ['abc', '', ''],
])('the phone number in "%s"', (typed, phone, shown) => {
  expect(phoneIn(typed)).toBe(phone)
  expect(phoneInGroups(phone)).toBe(shown)
})

// A run of exactly six digits wins, so the 5 in the message is ignored. Otherwise the first six
// digits count.
test.each([
  ['482713', '482713'],
  ['48 27', '4827'],
  ['【Moq】您的验证码是482713，5分钟内有效', '482713'],
  ['1234567', '123456'],
])('the code in "%s"', (pasted, code) => {
  expect(codeIn(pasted)).toBe(code)
})

// Each call takes off at least one second: a clock set back would give far more than 60, but 59 is
// the most. Two minutes give -60, which is raised to 0.
test.each([
  ['one second', 1000, 59],
  ['two minutes, of which the tablet has slept most', 120_000, 0],
  ['a day less than before, since a parent has set the clock', -86_400_000, 59],
])('until the next code, after %s (%i ms), %i seconds are left', (_, passed, left) => {
  expect(pauseLeft(60, passed)).toBe(left)
})
