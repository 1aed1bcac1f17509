/*
 * Checks the rules that turn answers into stars, stars into experience and levels, and wrong
 * answers into weak points, and that courses stored with fewer stages keep their place. Most rules
 * are plain functions tried with tables of cases; only the last test builds an account, from a
 * stored record.
 */
import { expect, test } from 'vitest'
import { readAccount } from './account'
import { climb, experienceFor, levelFor } from './experience'
import { completeOldCourses, currentCard } from './progress'
import { rightPart, starsOfLesson, starsOfTest } from './stars'
import { afterAnswers } from './weakPoints'

// Right answers are divided by all answers, over all the skills together. Counters may come as
// strings and must be added as numbers: 4 + 4 right and 2 wrong give 0.8. With no answers the part
// is 0, which still brings a lesson one star, but a test none.
test.each([
  [{ listeningRightCount: 9, comprWrongCount: 1 }, 0.9, 3, 2],
  [{ listeningRightCount: '4', readingRightCount: 4, readingWrongCount: '2' }, 0.8, 2, 1],
  [{ speakingRightCount: 3, speakingWrongCount: 2 }, 0.6, 2, 0],
  [{ speakingRightCount: 1, speakingWrongCount: 1 }, 0.5, 1, 0],
  [{ readingRightCount: 7 }, 1, 3, 3],
  [{}, 0, 1, 0],
])('%j is %f right: a lesson has %i stars, a test %i', (counters, right, lesson, testStars) => {
  expect(rightPart(counters)).toBe(right)
  expect(starsOfLesson(right)).toBe(lesson)
  expect(starsOfTest(right)).toBe(testStars)
})

// Level n begins at 30 * n * (n - 1), so 60, 180 and, for the twelfth and last, 3960. The pairs
// stand on both sides of a step.
test.each([
  [0, 1],
  [59, 1],
  [60, 2],
  [179, 2],
  [180, 3],
  [3960, 12],
  [99999, 12],
])('with %i a child is on level %i', (experience, level) => {
  expect(levelFor(experience)).toBe(level)
})

test('the second good lesson lifts a child from Bee to Mouse; playing it again lifts nobody', () => {
  expect(climb(30, experienceFor(3, 0))).toEqual({
    beforeUserExp: 30,
    addExpValue: 30,
    currentUserExp: 60,
    isFullLevel: false,
    beforeLevelName: 'Bee',
    beforeLevelExp: 0,
    currentLevelName: 'Mouse',
    currentLevelExp: 60,
    nextLevelName: 'Rabbit',
    nextLevelExp: 180,
  })
  // Only the stars above the best count, ten points each; a worse result takes nothing away.
  expect([experienceFor(3, 2), experienceFor(2, 3)]).toEqual([10, 0])
  // Past the last step experience still grows, though no level follows.
  expect(climb(5000, 10)).toMatchObject({ isFullLevel: true, currentLevelName: 'Dragon', addExpValue: 10 })
})

const otter = { text: 'otter', courseId: 1 }
const answer = (testPoint: string | undefined, correct: number, wrong: number) => ({ testPoint, correct, wrong })

// One wrong answer outweighs two right ones to the same point. A point that wasn't asked stays,
// and one that no course teaches is never added.
test.each([
  ['wrong', [], [answer('otter', 0, 1)], ['otter']],
  ['right later', [otter], [answer('otter', 1, 0)], []],
  ['asked in two ways, once wrong', [], [answer('otter', 0, 1), answer('otter', 2, 0)], ['otter']],
  ['not asked this time', [otter], [answer('boy', 1, 0), answer(undefined, 0, 1)], ['otter']],
  ['taught nowhere', [], [answer('drop table', 0, 1)], []],
])('a weak point: %s', (_, weak, answers, left) => {
  const taughtBy = (text: string) => (text === 'drop table' ? undefined : 1)
  expect(afterAnswers(weak, answers, taughtBy).map(({ text }) => text)).toEqual(left)
})

// Only a finished beginners' course gets the missing fourth star, so that card 2 comes next.
// Course 152 has three stages and is complete as it is; card 1 stays next, because no beginners'
// course is done.
test.each([
  ['finished when a beginners’ course had three parts', 1, { stars: [1, 0.5, 1], doneAt: 5 }, [1, 0.5, 1, 1], 2],
  ['begun then', 1, { stars: [1, 0.5] }, [1, 0.5], 1],
  ['finished since', 1, { stars: [1, 1, 1, 0], doneAt: 5 }, [1, 1, 1, 0], 2],
  ['of a higher level', 152, { stars: [1, 1, 0], doneAt: 5 }, [1, 1, 0], 1],
] as const)('a course that was %s keeps its place', (_, id, record, stars, next) => {
  const child = completeOldCourses(readAccount({ id: 1, createdAt: 0, seenAt: 0, courses: { [id]: record } }))
  expect(child.courses[id]?.stars).toEqual(stars)
  expect(currentCard(child)?.id).toBe(next)
})
