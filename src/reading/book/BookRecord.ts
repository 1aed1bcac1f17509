import { inBackground } from '@/core/net/ApiClient'
import { mayFail } from '@/core/net/mayFail'
import { outbox } from '@/core/net/Outbox'
import { findBook } from '../nextBook'
import type { PictureBookItem } from '../readingApi'

/**
 * The child's own record of a book. The server keeps it under a number of its own, which the shelf may not know yet: some
 * servers begin the record only when the book is opened.
 */
export class BookRecord {
  private book: Promise<PictureBookItem | undefined> | undefined

  constructor(
    private readonly bookId: number,
    /** The record's number, where whoever opened the book knew it. */
    private readonly knownId?: number,
  ) {}

  private find(): Promise<PictureBookItem | undefined> {
    this.book ??= this.load()
    return this.book
  }

  private async load(): Promise<PictureBookItem | undefined> {
    const book = await mayFail(findBook(this.bookId, { ...inBackground, cache: 'whenFailed' }))
    // It is asked for again once there is something to note.
    if (!book) this.book = undefined
    return book
  }

  /** The score of an earlier reading. */
  async score(): Promise<number> {
    const book = await this.find()
    return book?.stuPictureBook?.score ?? 0
  }

  noteProgress(progress: number): Promise<void> {
    return this.tell('updateProgress', { progress })
  }

  noteScore(score: number): Promise<void> {
    return this.tell('updateScore', { score })
  }

  /** A book without a record goes by its own number. */
  private async findId(): Promise<number> {
    const book = await this.find()
    return book?.stuPictureBook?.id ?? this.bookId
  }

  private async tell(change: string, news: object): Promise<void> {
    const stuPicBookId = this.knownId ?? (await this.findId())
    await outbox.keep({ method: 'PUT', path: `/v1/pictureBook/${change}`, body: { stuPicBookId, ...news } })
  }
}
