import { expect, test, vi } from 'vitest'

// None of the days that this server sends is ever today.
const server = vi.hoisted(() => ({ reached: true }))
vi.mock('./notesApi', () => ({
  fetchLastDaysLogs: async (pageNum: number) =>
    server.reached
      ? { ok: true, result: { pages: 2, pageNum, content: [{ date: '2月30日', data: { a: 1 } }] } }
      : undefined,
}))
vi.mock('@/social', () => ({}))

import { observed } from '@/core/screens/ScreenState'
import { StudyNotes } from './StudyNotes'

test('older days that couldn’t be had are asked for again at the end of the book', async () => {
  const notes = observed(new StudyNotes())
  await notes.load()
  server.reached = false
  for (const day of notes.days) notes.dayIsMeasured([day])
  server.reached = true
  await vi.waitFor(() => {
    notes.turn(-1)
    expect(notes.days).toHaveLength(3)
  })
})
