/*
 * Checks which progress reports go to the server for a row of player positions, with the quiet PUT
 * replaced by a spy.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/core/net/api'
import { StudyVideoProgress } from './StudyVideoProgress'

const sent = vi.spyOn(api, 'putQuiet')

beforeEach(() => {
  sent.mockReset().mockResolvedValue(undefined as never)
})

test.each([
  ['a first report', 8, [30], ['25']],
  ['what is known already', 8, [5, 10], []],
  ['the same percent again', 0, [30, 30.4, 30.9, 31.2], ['25', '26']],
  ['going back', 0, [60, 12, 61], ['50', '51']],
])('%s, known until %s %%, at %j: %j', (_, known, positions, reports) => {
  const progress = new StudyVideoProgress(7, known)
  // A length of 120.5 seconds is floored to 120, so position 30 gives 25 % and 31.2 gives 26 %.
  for (const position of positions) progress.onPosition(position, 120.5)
  expect(sent.mock.calls.map(([, body]) => body)).toEqual(
    reports.map(report => ({ stuVideoId: '7', progress: report })),
  )
})
