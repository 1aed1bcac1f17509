import { expect, test } from 'vitest'
import { LessonCounters } from './LessonCounters'
import { warnsOfErrors, wrongShare } from './lessonProgress'

test('a test without a microphone warns of mistakes alone', () => {
  const counters = new LessonCounters(0)
  for (const right of [true, true, true, false, false]) counters.recordSkillAnswers(['Listening'], right)
  // Five questions of the ten were readings that couldn't be asked.
  expect(wrongShare(counters, 10)).toBe(20)
  counters.recordSkillAnswers(['Listening'], false)
  expect(warnsOfErrors(wrongShare(counters, 10))).toBe(true)
})
