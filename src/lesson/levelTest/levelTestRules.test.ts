/*
 * Checks where a child's level test starts, which skills count as weak, and how durations and
 * levels are worded. Weak skills are worked out from a parsed server result, so a case may leave
 * fields out.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { levelTestResult } from './levelTestApi'
import {
  cambridgeTitle,
  detectWeakSkills,
  formatTestDuration,
  placementForAgeAndAbility,
  skillScores,
} from './levelTestRules'

// One ability leads to level 10, 3 or 2 depending on the age; an age that isn't on offer gives
// level 1, advanced.
test.each([
  ['12岁+', '零基础', 1, 'advanced'],
  ['12岁+', '能进行1~2分钟的简单口语输出', 10, 'advanced'],
  ['6-8岁', '能听懂并复述3~5句简短小故事', 2, 'enlighten'],
  ['8-12岁', '能进行1~2分钟的简单口语输出', 3, 'advanced'],
  ['0-3岁', '能进行1~2分钟的简单口语输出', 2, 'enlighten'],
  ['99岁', '零基础', 1, 'advanced'],
] as const)('%s and "%s" look first at level %i, %s', (age, ability, quizLevel, quizLevelType) => {
  expect(placementForAgeAndAbility(ability, age)).toEqual({ quizLevel, quizLevelType })
})

/**
 * Right answers out of ten for each skill: a first argument of 5 gives 5 right and 5 wrong for
 * listening. A skill left out has 0 right and 10 wrong.
 */
const scores = (...right: number[]) => {
  const [listening = 0, speaking = 0, reading = 0, writing = 0, compr = 0] = right
  const counts = { listening, speaking, reading, writing, compr }
  return Object.fromEntries(
    Object.entries(counts).flatMap(([skill, count]) => [
      [`${skill}RightCount`, count],
      [`${skill}WrongCount`, 10 - count],
    ]),
  )
}
const weakIn = (given: object) => detectWeakSkills(skillScores(parse(levelTestResult, given)))

// A weak skill is both low and well below the others: 5 beside 9s counts, but neither 5 beside 6s
// nor 6 beside 10s does.
test.each([
  ['one far below the others', scores(5, 9, 9, 9, 9), ['Listening']],
  ['all equally low', scores(5, 5, 5, 5, 5), []],
  ['low enough, but hardly lower than the others', scores(5, 6, 6, 6, 6), []],
  ['not low enough', scores(6, 10, 10, 10, 10), []],
  ['two of them', scores(1, 10, 1, 10, 10), ['Listening', 'Reading']],
  ['a beginner, who only listens and speaks', { quizLevelType: 'enlighten', ...scores(9, 2, 0, 0, 0) }, ['Speaking']],
  ['what was never asked', { listeningRightCount: 5, readingRightCount: 4 }, []],
])('weak skills: %s', (_, given, weak) => {
  expect(weakIn(given)).toEqual(weak)
})

test('figures are written for parents', () => {
  expect([59, 60, 125].map(formatTestDuration)).toEqual(['0分59秒', '1分0秒', '2分5秒'])
  const title = (quizLevel: number) => cambridgeTitle({ quizLevel, quizLevelType: 'advanced' })
  // The title changes from 5 to 6 and from 10 to 11.
  expect([5, 6, 10, 11].map(title)).toEqual(['剑桥一级', '剑桥二级', '剑桥二级', '剑桥三级'])
})
