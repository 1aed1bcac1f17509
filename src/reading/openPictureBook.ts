import { preparePictureBook } from '@/core/resources/pictureBooks'
import { openGameHostPage } from '@/core/routes/openGameHostPage'
import type { PageStack } from '@/core/routes/PageStack'
import { legacyScreen, preloadScreen } from '@/core/routes/screenRegister'
import { showToast } from '@/ui/toasts/toasts'

/** A book with the child's own record of it, where whoever opens the book knows one. */
interface BookToRead {
  id: number
  stuPictureBook?: { id?: number | null } | null
}

/** What the book's page is asked for. */
export function queryFor({ id, stuPictureBook }: BookToRead): string {
  const record = stuPictureBook?.id
  return record ? `bookId=${id}&stuBookId=${record}` : `bookId=${id}`
}

/** Opens a picture book. Done when the child has closed it. */
export async function openPictureBook(stack: PageStack, book: BookToRead): Promise<void> {
  preloadScreen(legacyScreen('/bookContentPage'))
  if (await preparePictureBook(book.id)) await openGameHostPage(stack, { path: 'book', query: queryFor(book) })
  else showToast('下载失败,请重新下载！')
}
