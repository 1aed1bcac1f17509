/*
 * Runs the sending and fetching of save points against a replaced `fetch`, and the sending also
 * against replaced files, to check whose places go out and which forms of reply are understood.
 */
import { expect, test, vi } from 'vitest'
import { UserAccount } from '@/core/user/UserAccount'
import { files } from '@/platform/files'
import { savePointOnServer, sendSavePointsAgain } from './savePoints'

test('where a child was in its lessons is never told of its sister, who signs in while it is sent', async () => {
  const { instance } = UserAccount
  const places = [1, 2].map(courseId => ({
    lesson: `dialogue ${courseId}`,
    courseId,
    progressBar: 50,
    place: { index: 5 },
    arrived: false,
  }))
  vi.spyOn(files, 'find').mockResolvedValue(new File([JSON.stringify(places)], 'places.json'))
  vi.spyOn(files, 'write').mockResolvedValue()
  instance.setInfo({ id: 1 })
  // The first reply comes after child 2 has signed in, so the second place, still child 1's, must
  // cause no request: one call, not two.
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    instance.setInfo({ id: 2 })
    return Response.json({ status: 0 })
  })
  await sendSavePointsAgain()
  expect(line).toHaveBeenCalledTimes(1)
})

test.each([
  ['an object', { index: 5, at: 7 }],
  ['a text', '{"index":5,"at":7}'],
])('a server tells where a lesson was left as %s', async (_, result) => {
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ status: 0, result }))
  // Neither reply has a `roundIndex`; the 1 is the schema's fallback.
  expect(await savePointOnServer({ courseId: 3 })).toMatchObject({ index: 5, at: 7, roundIndex: 1 })
})
