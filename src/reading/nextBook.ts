import { fetchBookShelves, type PictureBookItem } from './readingApi'
import { isOpen } from './readingState'

/** Finds the next book on the same shelf; undefined where the child can't open it yet. */
export async function findNextBook(bookId: number): Promise<PictureBookItem | undefined> {
  for (const books of await fetchBooks()) {
    const index = books.findIndex(book => book.id === bookId)
    const next = index >= 0 ? books[index + 1] : undefined
    if (next && isOpen(next)) return next
  }
  return undefined
}

export const findBook = async (bookId: number) => (await fetchBooks()).flat().find(({ id }) => id === bookId)

async function fetchBooks() {
  const { lessons = [], special = [] } = (await fetchBookShelves()) ?? {}
  return [lessons, special]
}
