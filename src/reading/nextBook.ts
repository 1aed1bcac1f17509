import type { RequestOptions } from '@/core/net/ApiClient'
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

export async function findBook(bookId: number, options?: RequestOptions): Promise<PictureBookItem | undefined> {
  const books = await fetchBooks(options)
  return books.flat().find(({ id }) => id === bookId)
}

/** The number of the child's own record of a book. A book without a record goes by its own number. */
export const recordIdOf = ({ id, stuPictureBook }: Pick<PictureBookItem, 'id' | 'stuPictureBook'>) =>
  stuPictureBook?.id ?? id

async function fetchBooks(options?: RequestOptions) {
  const { lessons = [], special = [] } = (await fetchBookShelves(options)) ?? {}
  return [lessons, special]
}
