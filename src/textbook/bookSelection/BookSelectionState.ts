/*
 * Narrows all textbooks down to the one that the child picks. The books are loaded once, and the
 * lists of publishers and series are derived from them by the current half-year and publisher. A
 * change of either drops the chosen book, so goOn can't pass on a book that is no longer listed.
 */
import { safeParse } from 'valibot'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { areaChoice } from '@/core/user/areaChoice'
import { UserAccount } from '@/core/user/UserAccount'
import { clock } from '@/platform/clock'
import { showToast } from '@/ui/toasts/toasts'
import { type Book, book, fetchAllBooks } from '../bookApi'
import { booksOf, coverOf, gradeNames, type HalfYear, halfYearFor, publishersOf, volumeNames } from '../bookRules'

/** The page on which the child finds its textbook: by grade, half-year, publisher and series. */
export class BookSelectionState extends ScreenState {
  all: Book[] = []
  halfYear: HalfYear
  /**
   * Stays set when the half-year changes. If it has no books there, booksOfPublisher is empty
   * until another publisher is tapped.
   */
  publisher?: string
  chosen?: Book

  constructor() {
    super()
    // The saved book counts only if it has the shape of a book. Otherwise the half-year is worked
    // out from the birthday, and without one it is grade 1.
    const { success, output } = safeParse(book, areaChoice.bookInfo)
    const { birthday } = UserAccount.instance.student
    this.halfYear = halfYearFor(birthday ?? undefined, new Date(clock.now()), success ? output : undefined)
  }

  override async load(): Promise<void> {
    this.all = await this.need(fetchAllBooks())
  }

  private get books(): Book[] {
    return booksOf(this.all, this.halfYear)
  }

  get publishers(): string[] {
    return publishersOf(this.books)
  }

  get booksOfPublisher(): Book[] {
    return this.books.filter(({ publisher }) => publisher === this.publisher)
  }

  /** The picture of the chosen book, which a child knows before it can read. */
  get cover(): string | undefined {
    // Grades and volumes count from 1 but the names from 0, so grade 3, volume 2 reads the names
    // at 2 and 1. The cover depends on the half-year alone and is there before a book is chosen.
    const { grade, volume } = this.halfYear
    return coverOf({ grade: gradeNames[grade - 1] ?? '', volume: volumeNames[volume - 1] ?? '' })
  }

  /**
   * Takes only the part that changes: { volume: 2 } on grade 3, volume 1 gives grade 3, volume 2.
   */
  chooseHalfYear(change: Partial<HalfYear>): void {
    this.halfYear = { ...this.halfYear, ...change }
    this.chosen = undefined
  }

  choosePublisher(publisher: string): void {
    this.publisher = publisher
    this.chosen = undefined
  }

  choose(book: Book): void {
    this.chosen = book
  }

  async goOn(): Promise<void> {
    if (this.chosen) await pushRouteByName('/units_stage', this.chosen)
    else showToast('请先选择书籍')
  }
}
