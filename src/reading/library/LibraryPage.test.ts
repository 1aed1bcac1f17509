/*
 * Checks that the shelves show a new score right after a book is closed, though its report was
 * still waiting in the outbox.
 */
import { expect, test, vi } from 'vitest'
import { outbox } from '@/core/net/Outbox'
import { PageStack } from '@/core/routes/PageStack'
import { observed } from '@/core/screens/ScreenState'
import { files } from '@/platform/files'
import { LibraryPage } from './LibraryPage'

test('a book that was just read aloud to its end is ticked on its shelf', async () => {
  vi.spyOn(files, 'find').mockResolvedValue(undefined)
  let score = 0
  const book = { id: 1, name: 'Ducks' }
  vi.stubGlobal('fetch', async (_: string, { method }: RequestInit) => {
    // The score rises only when the waiting PUT arrives. Lists fetched before that would still
    // carry 0.
    if (method === 'PUT') score = 80
    const content = [{ ...book, stuPictureBook: { progress: 100, score } }]
    // One body serves both list requests: the lessons are read from pictureBookPage, the special
    // books from content.
    return Response.json({ status: 0, result: { pictureBookPage: { content }, content } })
  })
  const library = observed(new LibraryPage({ param: 'library' }))
  // Stands for reading a book: it leaves a report in the outbox, which open has to send before it
  // loads the shelves again.
  const close = async () => void outbox.keep({ method: 'PUT', path: '/v1/pictureBook/updateScore', body: {} })
  await library.open({ title: 'Ducks', cover: '', isDone: false, open: close }, new PageStack())
  expect(library.shelves.special[0]?.isDone).toBe(true)
  library.release()
})
