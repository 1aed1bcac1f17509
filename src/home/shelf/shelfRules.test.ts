/*
 * Pins down the limits between the medals, and when a lesson still has its lock.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { unitLesson } from '@/core/study/unitLessons'
import { medalFor, waitsForKey } from './shelfRules'

/**
 * With a sumStage of 3, stage 3 is a finished lesson and stage 2 isn't.
 */
const lesson = (stuLesson: object | null) => parse(unitLesson, { lessonId: 2, sumStage: 3, openDate: 1, stuLesson })

// The scores sit on the limits: 3.5 is just enough for gold, and 2 is still bronze because silver
// needs more.
test.each([
  [4, 'gold'],
  [3.5, 'gold'],
  [3, 'silver'],
  [2, 'bronze'],
])('a finished lesson of %d stars has a medal of %s', (score, medal) => {
  expect(medalFor(lesson({ stage: 3, score }))).toBe(medal)
  expect(medalFor(lesson({ stage: 2, score }))).toBeUndefined()
})

// Time 10 is past the openDate of 1, so only the study record decides. A lesson without a record
// has no lock to drop.
test('a lock falls off once: when the lesson is open and was never opened', () => {
  expect(waitsForKey(lesson({ stage: 0, status: 0 }), 10, false)).toBe(true)
  expect(waitsForKey(lesson({ stage: 0, status: 1 }), 10, false)).toBe(false)
  expect(waitsForKey(lesson(null), 10, false)).toBe(false)
})
