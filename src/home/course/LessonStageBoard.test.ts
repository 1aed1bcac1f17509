/*
 * Plays the first step of a course at three stages of progress and counts the letters that follow.
 * Routes, lesson, question and letter are replaced, so the board's own logic and
 * `afterFirstLesson` run without a page.
 */
import { parse } from 'valibot'
import { expect, test, vi } from 'vitest'
import { api } from '@/core/net/api'
import { observed } from '@/core/screens/ScreenState'
import { courseItem } from '@/core/study/courseItem'
import { LessonStageBoard } from './LessonStageBoard'

const letters: string[] = []
/**
 * The replaced `courseNow` reads this at each call, so the loop below moves the child on merely by
 * assigning it.
 */
let studiedStage = 0

vi.mock('@/core/study/studyApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  courseNow: async () => ({ ...course, studiedStage }),
}))
vi.mock('@/core/routes/mainRouter', () => ({
  mainRouter: () => ({ stack: { top: { content: { name: '/course_stage' } } } }),
}))
vi.mock('@/lesson', () => ({ startCourse: async () => true }))
vi.mock('@/ui/popups/notice', () => ({ showQuestion: async () => false }))
vi.mock('../firstLesson/openSevenDays', () => ({
  openSevenDays: async ({ title }: { title: string }) => letters.push(title),
}))

const course = parse(courseItem, { courseId: 151, title: 'Nice to Meet You', sumStage: 3 })

test('the letter after the first lesson comes to who went on to it from its task, once, and not after the task alone', async () => {
  vi.spyOn(api, 'get').mockResolvedValue({ ok: true, result: { enlightenCount: 0, advancedCount: 0 } })
  const seen: number[] = []
  // Letters add up over the passes: none at stage 1, one at stage 2, and no second one at stage 3.
  for (studiedStage of [1, 2, 3]) {
    await observed(new LessonStageBoard(course)).openStep(0)
    seen.push(letters.length)
  }
  expect(seen).toEqual([0, 1, 1])
})
