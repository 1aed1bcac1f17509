/*
 * Checks what the `unitLesson` schema accepts, refuses and changes when it reads a lesson.
 */
import { parse, safeParse } from 'valibot'
import { expect, test } from 'vitest'
import { lessonDetail } from '../resources/lessonDetail'
import { unitLesson } from './unitLessons'

test('a lesson is named by either id', () => {
  const stuLesson = { stage: 2, score: 87.5, stuLessonStages: [{ score: 80, stageId: 1 }] }
  const lesson = parse(unitLesson, { courseId: 12, title: 'At the Zoo', stuLesson, cardList: [{ cardId: 4 }] })
  expect(lesson).toMatchObject({ lessonId: 12, title: 'At the Zoo', stuLesson: { score: 87.5 } })
  // Lessons are read again after being handed on, so a second parse must change nothing, even
  // though `courseId` has become `lessonId`.
  expect(parse(unitLesson, lesson)).toEqual(lesson)
})

test.each([Date.UTC(2026, 0, 1), '2026-01-01 08:00:00'])(
  'a lesson opens whatever date its files have: %s',
  createdDate => {
    const lesson = { lessonId: 1, resourceList: [{ fileName: 'otter.webp', createdDate }] }
    for (const shape of [unitLesson, lessonDetail]) expect(safeParse(shape, lesson).success).toBe(true)
  },
)

// In turn: no id at all, a title that isn't text, and progress without its `stage`, the one field
// there that is required.
test.each([{ lessonId: null }, { lessonId: 1, title: 5 }, { lessonId: 1, stuLesson: { score: 1 } }])(
  '%o is no lesson',
  given => {
    expect(safeParse(unitLesson, given).success).toBe(false)
  },
)
