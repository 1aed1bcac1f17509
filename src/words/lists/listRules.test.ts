import { expect, test } from 'vitest'
import { daysUntilDue, filterWords } from './listRules'

test('each word is on the list of its judgement', () => {
  const words = [2, 1, 0, -1, 1].map(checkStatus => ({ word: 'pear', checkStatus }))
  const { all, recog, own, no, unknown } = filterWords(words)
  expect([all, recog, own, no, unknown].map(list => list.length)).toEqual([5, 3, 2, 1, 1])
})

const at = (time: string) => Date.parse(`${time}+08:00`)

test.each([
  ['earlier today', '2026-05-04T00:00', undefined],
  ['weeks ago', '2026-04-01T00:00', undefined],
  ['at midnight', '2026-05-05T00:00', 1],
  ['late tomorrow', '2026-05-05T23:59', 1],
  ['in a week', '2026-05-11T00:00', 7],
])('a word that is due %s', (_, due, days) => {
  expect(daysUntilDue(at(due) / 1000, at('2026-05-04T22:00'))).toBe(days)
})
