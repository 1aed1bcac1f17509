/*
 * Pins down what cards show for a given course: progress, step states, kinds, stars, covers and
 * the reasons for a lock. The cases call the rules directly on parsed items, without drawing
 * anything.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { courseItem } from '@/core/study/courseItem'
import { coverOf } from '@/core/study/studyApi'
import {
  cardKind,
  cardMarks,
  isLastCourse,
  lockReason,
  starPictures,
  starsOfThree,
  stepState,
  wayThrough,
} from './cardRules'
import { firstWordsPreview } from './courseAbout'

/**
 * Parsing fills in the fields that a case leaves out; the course is open unless the case locks it.
 */
const item = (given: object) => parse(courseItem, { courseId: 1, lockStatus: 'UNLOCK', ...given })

// One step of three gives 0.333: the arc is rounded to 0.33, but the percentage is rounded up to
// 34. Zero of zero is not a number, fails both comparisons and so shows nothing, like a course not
// begun or already done.
test.each([
  [{ studiedStage: 0, sumStage: 3 }, undefined],
  [{ studiedStage: 3, sumStage: 3 }, undefined],
  [{ studiedStage: 0, sumStage: 0 }, undefined],
  [{ studiedStage: 1, sumStage: 3, lockStatus: 'LOCKED' }, undefined],
  [
    { studiedStage: 1, sumStage: 3 },
    { arc: 0.33, percent: '34%' },
  ],
])('a course at %o shows %o', (given, shown) => {
  expect(wayThrough(item(given))).toEqual(shown)
})

// The number of finished steps is also the index of the current one: after two, step 2 is current.
// A lock of any sort overrides this for all three.
test.each([
  [{ studiedStage: 0 }, ['current', 'locked', 'locked']],
  [{ studiedStage: 2 }, ['done', 'done', 'current']],
  [{ studiedStage: 3, lockStatus: 'DONE' }, ['done', 'done', 'done']],
  [{ studiedStage: 0, lockStatus: 'LOCKED_NO_PLAN' }, ['locked', 'locked', 'locked']],
])('the steps of a course at %o', (given, states) => {
  expect([0, 1, 2].map(step => stepState(item(given), step))).toEqual(states)
})

// The courses get the ids 0, 1 and 2, and the question is always about 1. The unfinished quiz at
// the end must not count as an open course, or the first case would fail.
test.each([
  ['the last one that is open', [3, 1, 3], true],
  ['one of two', [3, 1, 0], false],
  ['one that is only played again', [3, 3, 3], false],
])('a level ends with its last course: %s', (_, studied, isLast) => {
  const courses = studied.map((studiedStage, courseId) => item({ courseId, type: 'course', studiedStage, sumStage: 3 }))
  const closing = item({ courseId: 9, type: 'quiz', sumStage: 1 })
  expect(isLastCourse(item({ courseId: 1 }), [...courses, closing])).toBe(isLast)
})

// The reason is looked up by what follows "LOCKED_"; a bare "LOCKED" has nothing there and finds
// none.
test('cards say why they are locked, and keep silent without a reason', () => {
  expect(lockReason(item({ lockStatus: 'LOCKED_FULL_TODAY' }))).toBe('今天的学习任务都完成了，明天再来吧')
  expect(lockReason(item({ lockStatus: 'LOCKED' }))).toBeUndefined()
})

// A star of 0.85 still counts as full and 0.7 as half. Missing stars are drawn empty, except the
// fourth, which is left out.
test('stars are full, half or empty, and the fourth only where there is one', () => {
  expect(starPictures([1, 0.5, 0])).toEqual(['img_star1', 'img_star4', 'img_star3', undefined])
  expect(starPictures([1, 0.85, 0.7, 0.2])).toEqual(['img_star1', 'img_star1', 'img_star4', 'img_star3'])
  expect(starPictures([])).toEqual(['img_star3', 'img_star3', 'img_star3', undefined])
})

// The average of the parts played so far is scaled to three: three stars from four parts give
// 2.25, rounded to 2, while two out of two give 3. Without any part the divisor becomes 1, so the
// result is 0 and not a failed division.
test.each([
  ['all four parts', 4, [1, 1, 1, 1], 3],
  ['a story that went badly', 4, [1, 0, 1, 1], 2],
  ['two parts so far', 2, [1, 1, 0, 0], 3],
  ['nothing yet', 0, [], 0],
])('the letter after an adventure has stars for %s', (_, studiedStage, stageStar, stars) => {
  expect(starsOfThree(item({ studiedStage, stageStar }))).toBe(stars)
})

// The same quiz is a course at level 3 and a quiz at level 6, where an item without a type has no
// kind.
test('a course has a cover, and the mark of how it stands; beginners have courses alone', () => {
  const course = item({ type: 'course', level: 'movers', courseNumber: '1.3' })
  expect(coverOf(course)).toBe('courses/scenes/taskcard_movers_1.3_1.webp')
  expect(cardMarks(course).shown).toMatchObject({ img_star4: false, 'Frame 20900527193': false })
  expect([cardKind(item({ type: 'quiz' }), 3), cardKind(item({ type: 'quiz' }), 6), cardKind(item({}), 6)]).toEqual([
    'course',
    'quiz',
    undefined,
  ])
})

// The dots appear only where words were left out, so two words stand without them.
test('of the words of a course the first three are told', () => {
  expect([2, 4].map(count => firstWordsPreview(['salt', 'sugar', 'sweet', 'taste'].slice(0, count)))).toEqual([
    'salt、sugar',
    'salt、sugar、sweet...',
  ])
})
