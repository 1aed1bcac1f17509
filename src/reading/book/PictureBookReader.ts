import { trackAnalyticsEvent } from '@/core/net/analytics'
import { ensureMicrophonePermission } from '@/core/permissions'
import { openStoredBook, preparePictureBook, type StoredBook } from '@/core/resources/pictureBooks'
import { legacyPage, withQuery } from '@/core/routes/legacyRouter'
import type { PageStack } from '@/core/routes/PageStack'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { logStudyTime } from '@/core/study/studyApi'
import { OneVoice } from '@/media/sound/OneVoice'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { openMicrophone, stopSpeechEvaluation } from '@/media/speech'
import { wait } from '@/platform/clock'
import { keepScreenAwake } from '@/platform/display'
import { files } from '@/platform/files'
import { timeInFront, watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { sharePictureBookScore } from '@/social'
import { leafTurnMs } from '@/ui/book/LeafBook'
import { showToast } from '@/ui/toasts/toasts'
import { PickedWords } from '@/words'
import { findBook, findNextBook, recordIdOf } from '../nextBook'
import { queryFor } from '../openPictureBook'
import { BookRecord } from './BookRecord'
import { BookVoice } from './BookVoice'
import { type BookPage, type NamedThing, pagesOf, titleOf, wordAt, wordsIn } from './bookPages'
import { OwnVoice } from './OwnVoice'
import { readTiledMap } from './tiledMap'

/** How long the name of a tapped thing is shown after it was heard, in milliseconds. */
const tappedMs = 900

/**
 * A picture book, which is read aloud page by page. With the microphone on, the child reads each page as well, and can
 * hear its own reading in the end.
 */
export class PictureBookReader extends ScreenState {
  title = ''
  pages: BookPage[] = []
  /** The open page, from 0. Behind the last page comes one with the result of the child's reading. */
  open = 0
  heardWord: { line: number; word: number } | undefined
  tapped: NamedThing | undefined
  /** Whether the child reads each page, too. */
  reads = false
  /** Whether the child's own recordings are played. */
  replays = false
  child!: OwnVoice
  /** The words that the child has picked to learn. */
  readonly words = new PickedWords()
  /** True while the child learns the picked words in a game over the book. */
  private learns = false
  private farthest = 0
  /** The number of searches for the next book. */
  private searches = 0
  private callOff = () => {}
  private readonly bookId: number
  private readonly record: BookRecord
  private readonly voice = this.holding(new BookVoice())
  private readonly verdict = new OneVoice()
  private readonly openedAt = timeInFront()

  constructor({ pictureBookId, stuBookId }: { pictureBookId: number; stuBookId?: number }) {
    super()
    this.bookId = pictureBookId
    this.record = new BookRecord(pictureBookId, stuBookId)
  }

  override async load(): Promise<void> {
    const book = await this.own(this.find())
    const map = readTiledMap(book?.content)
    const pages = book && map ? pagesOf(map, book.paths) : []
    if (!map || !pages.length) throw new NothingCame()
    this.title = titleOf(map)
    this.words.know(wordsIn(map))
    this.pages = await this.own(Promise.all(pages.map(page => this.withPicture(page))))
    const texts = pages.map(page => page.lines.map(line => line.text).join(' '))
    this.child = new OwnVoice(this.bookId, texts, this.signal, this.record)
  }

  private async find(): Promise<StoredBook | undefined> {
    const stored = await openStoredBook(this.bookId)
    if (stored || !(await preparePictureBook(this.bookId))) return stored
    return openStoredBook(this.bookId)
  }

  /** Loads the page's picture. Its address is released when the book closes. */
  private async withPicture(page: BookPage): Promise<BookPage> {
    const file = page.picture && (await files.find(page.picture))
    if (!file) return { ...page, picture: undefined }
    const picture = URL.createObjectURL(file)
    this.atRelease('players', () => URL.revokeObjectURL(picture))
    return { ...page, picture }
  }

  override start(): void {
    this.atRelease('switches', SoundEffectPlayer.instance.coverMusic())
    this.atRelease('switches', keepScreenAwake())
    this.atRelease('services', () => this.noteTime())
    this.atRelease('services', () => this.words.close())
    // Runs also where the child closes the book right after its last page.
    this.atRelease('services', () => this.child.finish())
    this.atRelease('log', () => debugLog('-----------------book page disposed-----------------'))
    this.listening(watchForeground(this.comeOrGo))
    void this.child.remember()
    void this.readPage()
  }

  private comeOrGo(inFront: boolean): void {
    // The child's own recordings go on by themselves from where they were.
    if (this.learns || this.replays) return
    if (inFront) void this.readPage()
    else this.interrupt()
  }

  /** Shares the book with friends, who may read it as well. */
  async share(): Promise<void> {
    const book = await this.ask(findBook(this.bookId))
    if (!book) return
    const cover = `/${book.coverImageUri}`
    await sharePictureBookScore({ cover, score: this.child.score, stuBookID: recordIdOf(book) })
  }

  private noteTime(): void {
    const seconds = Math.round((timeInFront() - this.openedAt) / 1000)
    logStudyTime({ lessonId: this.bookId, pictureBookId: this.bookId, seconds })
    trackAnalyticsEvent('Bookpage_Cancel', { userID: AppState.instance.userId, bookID: this.bookId })
  }

  get atEnd(): boolean {
    return this.open === this.pages.length
  }

  /** The result with which the book closes: the score, or -1 where the book wasn't read to its end. */
  get result(): number {
    return this.reads && this.child.isWhole ? this.child.score : -1
  }

  turn(step: 1 | -1): void {
    if (this.open + step < 0 || this.open + step > this.pages.length) return
    this.interrupt()
    this.goTo(this.open + step)
    if (this.atEnd) {
      this.child.finish()
      // The book may have been read aloud on another tablet just now.
      void this.child.remember()
    }
    this.readAfterTurn()
  }

  private readAfterTurn(): void {
    this.callOff = this.after(leafTurnMs, () => void this.readPage())
  }

  private goTo(page: number): void {
    this.open = page
  }

  /** Stops the voices, also those that are to follow: another tap of the child comes first. */
  private interrupt(): void {
    this.callOff()
    this.voice.stop()
    stopSpeechEvaluation()
    this.heardWord = undefined
    this.tapped = undefined
    this.replays = false
  }

  /** Reads the page aloud. Afterwards it is the child's turn, where the microphone is on. */
  async readPage(): Promise<void> {
    const { open } = this
    const page = this.pages[open]
    this.interrupt()
    if (!page) return
    for (const [line, { sound, times }] of page.lines.entries()) {
      if (!sound) continue
      const follow = (second: number) => this.light(line, wordAt(times, second))
      const isHeard = await this.own(this.voice.say(sound, follow))
      if (!isHeard) return
    }
    this.light(0, undefined)
    this.noteHeard(open + 1)
    if (this.reads && !this.child.readings.get(open)?.words.length) await this.hearChild()
  }

  private light(line: number, word: number | undefined): void {
    if (this.heardWord?.line === line && this.heardWord.word === word) return
    this.heardWord = word === undefined ? undefined : { line, word }
  }

  private noteHeard(pages: number): void {
    if (pages <= this.farthest) return
    this.farthest = pages
    const progress = Math.round((100 * pages) / this.pages.length)
    void this.record.noteProgress(progress)
  }

  async tap(thing: NamedThing): Promise<void> {
    this.interrupt()
    this.tapped = thing
    // A second tap plays the name again, and the name is shown until that has ended.
    if (thing.sound && !(await this.own(this.voice.say(thing.sound)))) return
    this.callOff = this.after(tappedMs, this.forgetTapped)
  }

  private forgetTapped(): void {
    this.tapped = undefined
  }

  /** Called for a tap on the drum: the picked words are learnt in the rhythm game. */
  async learnWords(): Promise<void> {
    this.interrupt()
    this.learns = true
    await this.own(this.words.list())
    this.learns = false
    this.words.forget()
  }

  override back(): boolean {
    const { listed } = this.words
    if (listed) this.words.close()
    // The server is told now, so that the book's shelf shows it as read as soon as the page closes.
    else this.child.finish()
    return listed
  }

  /**
   * Lets the child read each page from now on. False where the microphone isn't allowed: the parent sees why it is
   * needed, and where to allow it.
   */
  private async takeTurns(): Promise<boolean> {
    if (this.reads) return true
    this.reads = true
    this.reads = await this.own(ensureMicrophonePermission())
    if (this.reads) this.listening(openMicrophone())
    return this.reads
  }

  /** Called for a tap on the microphone: from now on the child reads every page. */
  async hearChild(): Promise<void> {
    this.interrupt()
    if (!(await this.takeTurns())) return
    // The microphone would hear the sound of the last verdict.
    this.verdict.stop()
    const { passed, reason } = await this.own(this.child.hear(this.open))
    // Without the microphone, the book mustn't wait for the child on every page.
    if (reason === 'refused') this.reads = false
    if (!reason) void this.verdict.say(passed ? 'music/right.mp3' : 'music/deng.mp3')
  }

  /** Opens the first page again, for the child to read. */
  readAgain(): void {
    this.interrupt()
    this.child.forgetWords()
    void this.takeTurns()
    this.goTo(0)
    this.readAfterTurn()
  }

  /** Plays the child's own recordings, page after page. */
  async replay(): Promise<void> {
    this.interrupt()
    this.replays = true
    let isHeard = false
    // All recordings are fetched at once: on a slow line the next ones come while the first is heard.
    const voices = this.pages.map((_, page) => this.child.find(page))
    for (const [page, coming] of voices.entries()) {
      const voice = await this.own(coming)
      if (!this.replays) return
      if (!voice) continue
      isHeard = true
      this.goTo(page)
      await this.own(wait(leafTurnMs))
      if (!this.replays || !(await this.own(this.voice.say(voice, undefined, 1)))) return
    }
    this.replays = false
    this.goTo(this.pages.length)
    // The recording was made on another tablet, and can't be loaded now.
    if (!isHeard) showToast('下载失败,请重新下载！')
  }

  async goToNextBook(stack: PageStack): Promise<void> {
    const search = ++this.searches
    const next = await this.own(findNextBook(this.bookId))
    // The child may have opened another page of this book meanwhile.
    if (search !== this.searches || !this.atEnd) return
    if (!next) showToast('完成课程开启！')
    else if (await this.own(preparePictureBook(next.id)))
      stack.replaceTop(legacyPage(stack, withQuery('/storyPage', { path: 'book', query: queryFor(next) })))
    else showToast('下载失败,请重新下载！')
  }
}
