import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { goToRoute, mainRouter, pushRouteByName } from '@/core/routes/mainRouter'
import { levelTestResult, type TestedLevel } from '../levelTestApi'
import { levelReached, nextLevel, stairsAround, sumOf } from './placement'
import { openFirstTask } from './roundsApi'

const rounds = (scale: TestedLevel['quizLevelType'], ...tested: [level: number, share: number][]) =>
  tested.map(([quizLevel, rightPercent]) =>
    parse(levelTestResult, {
      quizLevel,
      quizLevelType: scale,
      rightPercent,
      totalQuestions: 20,
      listeningRightCount: 4,
      listeningWrongCount: 1,
    }),
  )

test.each([
  ['passed: a level up', rounds('advanced', [1, 0.9]), 2, 1],
  ['failed: a level down', rounds('advanced', [5, 0.85]), 4, 4],
  ['passed, then failed: all is known', rounds('advanced', [1, 1], [2, 0.5]), undefined, 1],
  ['failed, then passed: all is known', rounds('advanced', [5, 0], [4, 0.95]), undefined, 4],
  ['failed at the first level', rounds('advanced', [1, 0]), undefined, 1],
  ['passed at the last level', rounds('advanced', [17, 1]), undefined, 17],
  ["passed at the beginners' last level", rounds('enlighten', [5, 1]), undefined, 5],
])('%s', (_, tested, next, reached) => {
  expect(nextLevel(tested)).toEqual(next)
  expect(levelReached(tested).quizLevel).toBe(reached)
})

test('all rounds together are one report', () => {
  const sums = { listeningRightCount: 8, listeningWrongCount: 2, totalQuestions: 40, writingRightCount: 0 }
  expect(sumOf(rounds('advanced', [1, 1], [2, 0.5]))).toMatchObject(sums)
})

test.each([
  [1, 1, 1],
  [10, 6, 5],
  [14, 11, 4],
  [15, 13, 3],
  [17, 13, 5],
])('level %i: the stairs begin with %i, and it is on step %i', (quizLevel, first, current) => {
  expect(stairsAround({ quizLevel, quizLevelType: 'advanced' })).toEqual({ first, current })
})

test('whoever was at home before finds no courses of the old level there', () => {
  goToRoute('/basiclevels_stage')
  const { stack } = mainRouter()
  const before = stack.top
  void pushRouteByName('/lesson_result')
  openFirstTask()
  expect(stack.pages.map(({ content }) => content.name)).toEqual(['/basiclevels_stage'])
  expect(stack.top).not.toBe(before)
})
