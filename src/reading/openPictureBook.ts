import { preparePictureBook } from '@/core/resources/pictureBooks'
import { openGameHostPage } from '@/core/routes/openGameHostPage'
import type { PageStack } from '@/core/routes/PageStack'
import { legacyScreen, preloadScreen } from '@/core/routes/screenRegister'
import { showToast } from '@/ui/toasts/toasts'

/** Opens a picture book. Done when the child has closed it. */
export async function openPictureBook(stack: PageStack, bookId: number): Promise<void> {
  preloadScreen(legacyScreen('/bookContentPage'))
  if (await preparePictureBook(bookId)) await openGameHostPage(stack, { path: 'book', query: `bookId=${bookId}` })
  else showToast('下载失败,请重新下载！')
}
