/*
 * Loads a stored picture book, reads its pages aloud line by line, and publishes which word is
 * heard so that a view can light it up. `load` has to fill `pages` before `start` begins the first
 * reading. Page readings and tapped things share one player, and a running number tells a waiting
 * call that something newer has taken its place. A page heard to its end is reported as progress,
 * and the time spent is logged at release.
 */
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { outbox } from '@/core/net/Outbox'
import { openStoredBook, preparePictureBook, type StoredBook } from '@/core/resources/pictureBooks'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { logStudyTime } from '@/core/study/studyApi'
import { AudioPlayer } from '@/media/sound/AudioPlayer'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { clock } from '@/platform/clock'
import { files } from '@/platform/files'
import { watchForeground } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { leafTurnMs } from '@/ui/book/LeafBook'
import { type BookPage, type NamedThing, pagesOf, wordAt } from './bookPages'

/** So often the eye is told which word it hears. */
const lightMs = 40

/** A picture book that reads itself, page by page. */
export class BookReader extends ScreenState {
  pages: BookPage[] = []
  /** From 0. */
  open = 0
  /**
   * Both numbers count from 0: the line within the open page, and the word within that line.
   * Undefined while no word is lit.
   */
  heard: { line: number; word: number } | undefined
  tapped: NamedThing | undefined
  private farthest = 0
  /**
   * The number of the latest sound asked for. A call that finds another number here after an await
   * has been cut off.
   */
  private said = 0
  private readonly bookId: number
  private readonly voice = this.holding(new AudioPlayer())
  private readonly openedAt = clock.now()

  constructor({ pictureBookId }: { pictureBookId: number }) {
    super()
    this.bookId = pictureBookId
  }

  override async load(): Promise<void> {
    const book = await this.own(this.find())
    const pages = book ? pagesOf(book) : []
    // A missing book and a book without pages end the same way, so `pages` is never empty after a
    // load that succeeded.
    if (!pages.length) throw new NothingCame()
    this.pages = await this.own(Promise.all(pages.map(page => this.withPicture(page))))
  }

  private async find(): Promise<StoredBook | undefined> {
    const stored = await openStoredBook(this.bookId)
    // Only a book that isn't stored yet is prepared, and then it is opened a second time.
    // Undefined where preparing fails.
    return stored ?? ((await preparePictureBook(this.bookId)) ? openStoredBook(this.bookId) : undefined)
  }

  /** The pictures are shown from where they lie, and given back with the book. */
  private async withPicture(page: BookPage): Promise<BookPage> {
    const file = page.picture && (await files.find(page.picture))
    if (!file) return { ...page, picture: undefined }
    const picture = URL.createObjectURL(file)
    // An object URL keeps its file in memory until it is revoked, so each picture registers its
    // own release.
    this.atRelease('players', () => URL.revokeObjectURL(picture))
    return { ...page, picture }
  }

  override start(): void {
    SoundEffectPlayer.instance.pauseMusic()
    this.atRelease('services', () => SoundEffectPlayer.instance.resume())
    this.atRelease('services', () => this.noteTime())
    this.atRelease('log', () => debugLog('-----------------book page disposed-----------------'))
    // Whoever comes back hears the open page from its first line, not from where the voice
    // stopped.
    this.listening(watchForeground(inFront => (inFront ? void this.readPage() : this.hush())))
    void this.readPage()
  }

  private noteTime(): void {
    const seconds = Math.round((clock.now() - this.openedAt) / 1000)
    void logStudyTime({ lessonId: this.bookId, pictureBookId: this.bookId, seconds }).catch(() => {})
    trackAnalyticsEvent('Bookpage_Cancel', { userID: AppState.instance.userId, bookID: this.bookId })
  }

  get isLast(): boolean {
    return this.open === this.pages.length - 1
  }

  turn(step: 1 | -1): void {
    // Before the first page and behind the last one there is no entry, so the step does nothing
    // and `open` stays a valid index.
    if (!this.pages[this.open + step]) return
    this.hush()
    this.open += step
    const { open } = this
    // The voice waits for the leaf to settle. If the child has turned on to another page by then,
    // this timer does nothing.
    this.after(leafTurnMs, () => open === this.open && void this.readPage())
  }

  private hush(): void {
    // Stopping the player isn't enough: a sound that is still loading would start afterwards if
    // its number were still the latest.
    this.said++
    this.voice.stop()
    this.heard = undefined
    this.tapped = undefined
  }

  async readPage(): Promise<void> {
    const { open } = this
    const page = this.pages[open]
    this.hush()
    if (!page) return
    for (const [line, { sound, times }] of page.lines.entries())
      if (sound && !(await this.say(sound, second => this.light(line, wordAt(times, second))))) return
    this.heard = undefined
    this.noteHeard(open + 1)
  }

  private light(line: number, word: number | undefined): void {
    // This runs about 25 times a second. A new object is set only when the word changes, so
    // observers don't draw again for nothing.
    if (this.heard?.line === line && this.heard.word === word) return
    this.heard = word === undefined ? undefined : { line, word }
  }

  /** False where something else was to be heard before its end. A sound that can't be had has nothing to say. */
  private async say(sound: string, follow?: (second: number) => void): Promise<boolean> {
    const { voice } = this
    const said = ++this.said
    voice.speed = AppState.instance.globalSpeed
    const found = await this.own(voice.load(sound).catch(() => false))
    // A sound that couldn't be loaded gives true while its call is still the latest, so the page
    // goes on to its next line. A call that was overtaken gives false and ends its page.
    if (!found || said !== this.said) return said === this.said
    const stop = follow && this.every(lightMs, () => follow(voice.position))
    await this.own(voice.play())
    stop?.()
    return said === this.said
  }

  async tap(thing: NamedThing): Promise<void> {
    this.hush()
    this.tapped = thing
    if (thing.sound) await this.say(thing.sound)
    this.after(tappedMs, () => {
      if (this.tapped === thing) this.tapped = undefined
    })
  }

  private noteHeard(pages: number): void {
    // Only a new farthest page is told: with 8 pages, hearing the second gives 25, and hearing the
    // first again sends nothing.
    if (pages <= this.farthest) return
    this.farthest = pages
    const progress = Math.round((100 * pages) / this.pages.length)
    void outbox.keep({ path: '/v1/pictureBook/updateProgress', body: { stuPicBookId: this.bookId, progress } })
  }
}

/** The name stays a moment after it was heard. */
const tappedMs = 900
