/*
 * Holds the state of a page with two shelves of picture books, one for the lessons and one for the
 * special books. Loading fills both and picks the book to lead to. After that, the chosen shelf
 * decides which list is given out, and the first book in sight decides the level. Opening a book
 * remembers its lesson, and both lists are asked for again afterwards.
 */
import { trackAnalyticsEvent } from '@/core/net/analytics'
import type { PageStack } from '@/core/routes/PageStack'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { showToast } from '@/ui/toasts/toasts'
import { openPictureBook } from '../openPictureBook'
import { fetchNewPictureBooks, fetchSpecialPictureBooks, type PictureBookItem } from '../readingApi'
import { isOpen, readingState } from '../readingState'
import { levelOf, placeOfLesson } from './libraryRules'

export type Shelf = 'lessons' | 'special'

/** The picture books of the beginners' lessons, and the special ones. */
export class Library extends ScreenState {
  books: Record<Shelf, PictureBookItem[]> = { lessons: [], special: [] }
  shelf: Shelf = 'lessons'
  /** The book to which the child is led. */
  from = 0
  /** The first book in sight. */
  shown = 0

  override async load(): Promise<void> {
    const [lessons, special] = await Promise.all([
      this.need(fetchNewPictureBooks()),
      this.need(fetchSpecialPictureBooks()),
      this.own(refreshStudyNewStatus()),
    ])
    this.books = { lessons: lessons.pictureBookPage.content, special: special.content }
    // The lesson opened last wins, then the one from the study counts, then 1. This is read after
    // the requests, so that counts refreshed by them are used.
    this.from = placeOfLesson(this.books.lessons, readingState.lastLesson ?? studyState.counts.lessonId ?? 1)
    this.shown = this.from
  }

  override start(): void {
    const report = (event: string) => trackAnalyticsEvent(event, { userID: AppState.instance.userId })
    report('Bookpage_view')
    this.atRelease('log', () => report('Bookpage_Return'))
  }

  get items(): PictureBookItem[] {
    return this.books[this.shelf]
  }

  /** The level whose bead shines. */
  get level(): number | undefined {
    // The index in sight belongs to whichever shelf is scrolled, so it says something about a
    // level only while the lessons are shown.
    const book = this.books.lessons[this.shown]
    return this.shelf === 'lessons' && book ? levelOf(book) : undefined
  }

  /** The one that belongs to the child's next lesson. */
  get current(): PictureBookItem | undefined {
    const { lessonId = 1 } = studyState.counts
    return this.books.lessons.find(book => book.lessonId === lessonId)
  }

  see(first: number): void {
    this.shown = first
  }

  goToLevel(level: number): void {
    this.shelf = 'lessons'
    // findIndex gives -1 for a level without books; the list then goes to its beginning.
    this.from = Math.max(
      0,
      this.books.lessons.findIndex(book => levelOf(book) === level),
    )
  }

  goToSpecial(): void {
    this.shelf = 'special'
    this.from = 0
  }

  async open(book: PictureBookItem, stack: PageStack): Promise<void> {
    // A locked book must stop here, before its lesson is remembered and before anything is opened.
    if (!isOpen(book)) {
      showToast('完成课程开启！')
      return
    }
    // A book without a lesson leaves the remembered one as it was.
    readingState.lastLesson = book.lessonId ?? readingState.lastLesson
    await this.own(openPictureBook(stack, book.id))
    const [lessons, special] = await Promise.all([
      this.ask(fetchNewPictureBooks()),
      this.ask(fetchSpecialPictureBooks()),
    ])
    // Both lists are replaced together or not at all: if one request brings nothing, the old books
    // stay in sight.
    if (lessons?.result && special?.result)
      this.books = { lessons: lessons.result.pictureBookPage.content, special: special.result.content }
  }
}
