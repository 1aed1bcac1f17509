import { parse, safeParse } from 'valibot'
import { expect, test } from 'vitest'
import { recordToJson, unitLesson, unitLessonList } from './courseModels'

test('a lesson comes back from its JSON as it was, named by either id', () => {
  const stuLesson = { stage: 2, score: 87.5, hls: 3, stuLessonStages: [{ score: 80, stageId: 1 }] }
  const lesson = parse(unitLesson, { courseId: 12, title: 'At the Zoo', stuLesson, cardList: [{ cardId: 4 }] })
  const json = recordToJson(lesson)
  expect(json).toMatchObject({ lessonId: 12, title: 'At the Zoo', stuLesson: { score: 87.5 } })
  expect(json).not.toHaveProperty('courseId')
  expect(json.stuLesson).not.toHaveProperty('hls')
  expect(recordToJson(parse(unitLesson, JSON.parse(JSON.stringify(json))))).toEqual(json)
  expect(recordToJson(parse(unitLessonList, { unitId: 1, lessonList: null }))).not.toHaveProperty('lessonList')
})

test.each([
  { lessonId: null },
  { lessonId: 1, title: 5 },
  { lessonId: 1, stuLesson: { score: 1 } },
  { lessonId: 1, stuLesson: { stage: 1, stuLessonStages: [{ score: 87.5 }] } },
])('%o is no lesson', given => {
  expect(safeParse(unitLesson, given).success).toBe(false)
})
