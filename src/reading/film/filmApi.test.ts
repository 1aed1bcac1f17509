/*
 * Checks that the programme still arrives when the first download fails.
 */
import { expect, test, vi } from 'vitest'
import { fetchLoopVideoSchedule } from './filmApi'

// No stored programme is found, so the list can come only from the second fetch, not from the
// file.
vi.mock('@/platform/files', () => ({ files: { write: async () => {}, find: async () => {} } }))

test('a line that breaks once costs nobody the programme', async () => {
  const programme = { serverTime: 1, result: { startDate: 1, endDate: 2, videoList: [{ videoUri: 'ducks.mp4' }] } }
  vi.stubGlobal('fetch', vi.fn(async () => Response.json(programme)).mockRejectedValueOnce(new TypeError('cut')))
  expect((await fetchLoopVideoSchedule())?.result?.videoList).toMatchObject([{ videoUri: 'ducks.mp4' }])
})
