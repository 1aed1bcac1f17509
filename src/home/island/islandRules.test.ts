/*
 * Pins down the rules of the path with worked numbers: when a lesson opens, how a score becomes
 * stars, how play is merged with what the server knows, and where cards, songs and Moq stand.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { lessonDetail } from '@/core/resources/lessonDetail'
import { lessonAsPlayed, unitLesson } from '@/core/study/unitLessons'
import { pathOf, spotFor, starsOf, stateOf } from './islandRules'

const now = 1000
/**
 * The real schema reads each sample; with `sumStage` 3 a lesson is done from stage 3 on.
 */
const lesson = (lessonId: number, more: object = {}) => parse(unitLesson, { lessonId, sumStage: 3, ...more })
/**
 * Even stage 0 matters: having a `stuLesson` at all is what ends 'afterOthers'.
 */
const begun = (stage: number, score = 0) => ({ stuLesson: { stage, score } })

test.each([
  ['a lesson that comes after others waits, whatever its date', lesson(2, { openDate: 1 }), false, 'afterOthers'],
  ['one that the plan has for tomorrow', lesson(2, { openDate: 2000, ...begun(0) }), false, 'later'],
  ['the next one', lesson(2, { openDate: 1, ...begun(0) }), false, 'open'],
  ['a guest always finds the first one open', lesson(1), true, 'open'],
  ['but no other', lesson(2), true, 'afterOthers'],
  ['what is only tried out', lesson(9, { isTest: true }), false, 'open'],
])('%s', (_, given, isGuest, expected) => expect(stateOf(given, now, isGuest)).toBe(expected))

test.each([
  [0, []],
  [2.5, [1, 1, 0.5, 0]],
  [4, [1, 1, 1, 1]],
])('a score of %d shows in its stars', (score, stars) => expect(starsOf(lesson(1, begun(3, score)))).toEqual(stars))

test('a lesson has the stars of what was just played, and keeps those that the server knows', () => {
  // These scores add up to the 1.5 expected below.
  const lessonStages = [1, 0.5].map((score, index) => ({ id: index, stuLessonStage: { stageId: index, score } }))
  const played = parse(lessonDetail, { lessonId: 2, stage: 2, sumStage: 4, lessonStages })
  expect(lessonAsPlayed(lesson(2, begun(1, 1)), played).stuLesson).toMatchObject({ stage: 2, score: 1.5 })
  expect(lessonAsPlayed(lesson(2, begun(4, 4)), played).stuLesson).toMatchObject({ stage: 4, score: 4 })
  expect(lessonAsPlayed(lesson(3), played).stuLesson).toBeUndefined()
})

test('the path has room for the book beside a finished lesson, and Moq stands where he hides nothing', () => {
  // Each call builds a new array, so the cache in `pathOf`, which goes by the array itself, never
  // mixes two paths.
  const path = (done: number) =>
    pathOf([{ unitLessonId: 1, lessonList: [1, 2, 3, 4].map(id => lesson(id, begun(id <= done ? 3 : 0))) }])
  // Cards start at 330 and lie 690 apart; the song stands 340 behind the third: 1710 + 340 = 2050.
  expect(path(0).stops.map(({ x, song }) => [x, song])).toEqual([
    [330, undefined],
    [1020, undefined],
    [1710, 2050],
    [2400, undefined],
  ])
  // The book of the finished third lesson takes 260, which moves its song and the fourth card
  // alike.
  expect(path(3).stops[2]?.song).toBe(2310)
  expect(path(3).stops[3]?.x).toBe(2660)
  // Moq stands before the next lesson, where that is in sight; left of the first one there is no room.
  expect(spotFor(path(1), 0, 2208, 1020)).toBe(692)
  // The wish is 330 - 340 = -10, and the nearest spot in sight is 330 + 362 = 692.
  expect(spotFor(path(0), 0, 2208, 330)).toBe(692)
  // Moq never stands before a song.
  expect(path(0).spots).not.toContain(2072)
})
