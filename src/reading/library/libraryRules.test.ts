import { expect, test } from 'vitest'
import { indexOfLesson, isReadAloud, levelOf, opensWith } from './libraryRules'

const lessons = (...ids: (number | null)[]) => ids.map(lessonId => ({ lessonId }))

test.each([
  [lessons(1, 4, 7), 7, 2],
  [lessons(1, 5, 9), 7, 1],
  [lessons(null, 5, 6, 7), 6, 2],
  [lessons(null, 9), 7, -1],
])('a shelf opens at what belongs to the lesson', (items, lesson, index) =>
  expect(indexOfLesson(items, lesson)).toBe(index),
)

test('what a card says of itself', () => {
  expect(lessons(1, 30, 31, 126, null).map(levelOf)).toEqual([1, 1, 2, 5, undefined])
  const readings = [
    { progress: 0, score: 0 },
    { progress: 100, score: 0 },
    { progress: 200, score: 0 },
    { progress: 100, score: 85 },
  ]
  expect(readings.map(isReadAloud)).toEqual([false, false, true, true])
  expect(lessons(3, 4, null).map(item => opensWith(item, 3))).toEqual([true, false, true])
})
