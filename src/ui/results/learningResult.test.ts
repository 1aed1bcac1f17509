import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { climbAlong, firstStretch, learningResult } from './learningResult'

const mouse = { currentLevelName: 'Mouse', currentLevelExp: 60, nextLevelName: 'Rabbit', nextLevelExp: 180 }
const grown = { ...mouse, beforeLevelName: 'Bee', beforeLevelExp: 0, beforeUserExp: 40, currentUserExp: 70 }
const within = { ...mouse, beforeLevelName: 'Mouse', beforeLevelExp: 60, beforeUserExp: 60, currentUserExp: 90 }

test.each([
  ['within a level, once', within, 'within', [{ barStart: 0, barEnd: 0.25, level: 'Mouse', next: 'Rabbit' }]],
  [
    'up to the next level, and on from there',
    grown,
    'up',
    [
      { barStart: 40 / 70, barEnd: 1, level: 'Bee', next: 'Mouse' },
      { barStart: 0, barEnd: 10 / 120, level: 'Mouse', next: 'Rabbit' },
    ],
  ],
  [
    'no further than to the top',
    { ...within, isFullLevel: true },
    'within',
    [{ barStart: 0, barEnd: 0, level: 'Mouse' }],
  ],
  ['nowhere without figures', {}, 'within', [undefined]],
  ['nowhere with wrong ones', { ...within, currentLevelName: 7 }, 'within', [undefined]],
] as const)('the bar runs %s', (_, given, first, runs) => {
  const result = parse(learningResult, given)
  expect(firstStretch(result)).toBe(first)
  expect(runs.map((_, index) => climbAlong(result, index ? 'beyond' : first))).toEqual(runs)
})
