/*
 * Checks the address that loadCourseConfig builds for newer and older courses, and that it rejects
 * when the file is missing.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { loadCourseConfig } from './loadCourseConfig'

afterEach(() => vi.unstubAllGlobals())

// Older places come from the lesson's id: 7 gives index 6, so unit 3, number 1; 12 gives index 11,
// so 4.3.
test.each([
  [{ level: 'starters', courseNumber: '2.4' }, false, 'courses/configs/starters/2.4.json'],
  [{ courseId: 60, lessonId: 7 }, true, 'courses/configs/kiv/3.1.json'],
  [{ courseId: 12 }, true, 'courses/configs/kiv/4.3.json'],
])('the configuration of %j lies at its place, or is missed by it', async (given, older, path) => {
  const course = { level: '', courseNumber: '', courseId: 1, ...given }
  const fetched = vi.fn(async () => new Response('{"title":"Hello"}'))
  vi.stubGlobal('fetch', fetched)
  expect(await loadCourseConfig(course, older)).toEqual({ title: 'Hello' })
  expect(fetched).toHaveBeenCalledWith(expect.stringMatching(new RegExp(`/${path}$`)), expect.anything())

  fetched.mockImplementation(async () => new Response('', { status: 404 }))
  // Another number and id lead to another address, so the answer fetched above can't serve here.
  const missing = { ...course, courseNumber: '9.9', lessonId: 70 }
  await expect(loadCourseConfig(missing, older)).rejects.toThrow('Failed to load config from ')
})
