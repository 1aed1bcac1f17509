import { freshOrNothing } from '@/core/net/ApiClient'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { outbox } from '@/core/net/Outbox'
import { hostsToAsk } from '@/core/resources/resourceHosts'
import type { PageStack } from '@/core/routes/PageStack'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { refreshStudyNewStatus } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { showToast } from '@/ui/toasts/toasts'
import { isOpen, readingState } from '../readingState'
import { indexOfLesson, levelOf } from './libraryRules'
import { type Category, fetchShelves, type Shelved } from './shelves'

/** The category for each argument of the page; without an argument, the stories to listen to. */
const categories = new Map<string | undefined, Category>([
  ['library', 'library'],
  ['openlibrary', 'library'],
  ['music', 'music'],
  ['sound_fm', 'sound_fm'],
])

/** In a list shorter than this, all shelves are in sight. */
const manyItems = 15

const report = (event: string) => trackAnalyticsEvent(event, { userID: AppState.instance.userId })

/** The page with the picture books, songs or stories, in the order of the beginners' lessons. */
export class LibraryPage extends ScreenState {
  readonly category: Category
  shelves: Record<'lessons' | 'special', Shelved[]> = { lessons: [], special: [] }
  shelf: 'lessons' | 'special' = 'lessons'
  /** The index of the item to which the list scrolls. */
  from = 0
  /** Counts the times that the list was scrolled to an item, so that it also scrolls to the same one again. */
  ways = 0
  /** The index of the first item in sight. */
  firstShown = 0
  /** The index of the special book that jumps under the running star; -1 for none. */
  hopping = -1

  constructor({ param }: { param?: string } = {}) {
    super()
    this.category = categories.get(param) ?? 'story_fm'
  }

  override async load(): Promise<void> {
    const [shelves] = await Promise.all([this.own(fetchShelves[this.category]()), this.own(refreshStudyNewStatus())])
    if (!shelves) throw new NothingCame()
    this.shelves = shelves
    this.from = Math.max(0, indexOfLesson(shelves.lessons, readingState.lastLesson ?? this.lesson))
    this.firstShown = this.from
  }

  override start(): void {
    report('Bookpage_view')
    // Finds the fastest host before the first book is opened.
    const [book] = this.shelves.lessons
    if (book && this.category === 'library') void hostsToAsk(book.cover)
    this.atRelease('log', () => report('Bookpage_Return'))
  }

  private get lesson(): number {
    return studyState.counts.lessonId ?? 1
  }

  get items(): Shelved[] {
    return this.shelves[this.shelf]
  }

  /** The level whose bead is lit. */
  get level(): number | undefined {
    const item = this.shelves.lessons[this.firstShown]
    return this.shelf === 'lessons' && item ? levelOf(item) : undefined
  }

  /** The item of the child's next lesson. */
  get current(): Shelved | undefined {
    return this.shelves.lessons[indexOfLesson(this.shelves.lessons, this.lesson)]
  }

  /** Notes the first item in sight. Where all shelves are in sight, the lit bead doesn't change. */
  onGridScroll(first: number): void {
    if (this.shelves.lessons.length >= manyItems) this.firstShown = first
  }

  goToLevel(level: number): void {
    this.shelf = 'lessons'
    this.from = Math.max(
      0,
      this.shelves.lessons.findIndex(item => levelOf(item) === level),
    )
    this.firstShown = this.from
    this.ways += 1
  }

  goToSpecial(): void {
    report('SpecialPictureBook_Click')
    this.shelf = 'special'
    this.from = 0
    this.ways += 1
  }

  passBy(book: number): void {
    this.hopping = book
  }

  async open(item: Shelved, stack: PageStack): Promise<void> {
    if (!isOpen(item)) {
      showToast('完成课程开启！')
      return
    }
    if (this.category === 'library') readingState.lastLesson = item.lessonId ?? readingState.lastLesson
    if (this.shelf === 'special') report('SpecialPictureBook_Read')
    await this.own(item.open(stack))
    // The server first gets the progress of what the child has just read or heard.
    await this.own(outbox.sendAgain())
    this.shelves = (await this.ask(fetchShelves[this.category](freshOrNothing))) ?? this.shelves
  }
}
