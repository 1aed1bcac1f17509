/*
 * Checks the rules for the steps of a unit: the minutes a module takes, the step that comes next,
 * and the place a step keeps when the server's list is parsed.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import type { CourseProgressType } from '@/core/enumerations'
import { unitPath } from '../bookApi'
import { minutesFor, nextStep } from './unitRules'

const words = (count: number) => Array.from({ length: count }, () => ({ word: 'cup' }))

// Minutes are rounded up: 60 and 40 words heard at 1.5 seconds each make 150 seconds, so 3
// minutes.
test.each<[CourseProgressType, object[], number]>([
  ['WORD_GAME', words(7), 7],
  ['WORD_LEARNING', words(5), 1],
  ['WORD_LEARNING', words(11), 3],
  ['COURSE_LISTEN', [{ word_count: 60 }, { word_count: 40 }], 3],
  ['SCENARIO_DIALOGUE', [{ target_sentence: ['Whose hat is this?'] }, {}], 1],
])('%s with %j takes %i minutes', (module, contents, minutes) => {
  expect(minutesFor(module, contents)).toBe(minutes)
})

// Zero stars count as learnt. In [3, -1, 3] nothing follows the last learnt step, so the search
// falls back to the gap at 1.
test.each([
  [[2, 0, -1, undefined], 2],
  [[3, 3, 3], undefined],
  [[-1, undefined], 0],
  [[-1, 3, -1], 2],
  [[3, -1, 3], 1],
  [[], undefined],
])('with the stars %j the next step is %s', (stars, next) => {
  expect(nextStep(stars.map(star => ({ star: star ?? -1 })))).toBe(next)
})

test('behind a step that this app does not know, all others keep their places', () => {
  const moduleList = ['WORD_LEARNING', 'WORD_SINGING', 'WORD_GAME'].map(module => ({ module }))
  const { moduleList: known } = parse(unitPath, { moduleList, finishModuleCount: 0, totalModuleCount: 3 })
  expect(known.map(({ module, place }) => [module, place])).toEqual([
    ['WORD_LEARNING', 0],
    ['WORD_GAME', 2],
  ])
})
