import { parse, safeParse } from 'valibot'
import { expect, test } from 'vitest'
import { unitLesson } from './unitLessons'

test('a lesson is named by either id', () => {
  const stuLesson = { stage: 2, score: 87.5, stuLessonStages: [{ score: 80, stageId: 1 }] }
  const lesson = parse(unitLesson, { courseId: 12, title: 'At the Zoo', stuLesson, cardList: [{ cardId: 4 }] })
  expect(lesson).toMatchObject({ lessonId: 12, title: 'At the Zoo', stuLesson: { score: 87.5 } })
  expect(parse(unitLesson, lesson)).toEqual(lesson)
})

test.each([{ lessonId: null }, { lessonId: 1, title: 5 }, { lessonId: 1, stuLesson: { score: 1 } }])(
  '%o is no lesson',
  given => {
    expect(safeParse(unitLesson, given).success).toBe(false)
  },
)
