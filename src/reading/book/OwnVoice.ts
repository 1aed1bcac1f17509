import { makeAutoObservable, observable, runInAction } from 'mobx'
import { AppState } from '@/core/startup/AppState'
import { countPlay } from '@/core/study/countPlay'
import {
  fetchRecording,
  findRecording,
  forgetRecording,
  type HeardWord,
  piecesIn,
  type Reading,
  readingsToSend,
  recordingsNamed,
  saveRecordingCopy,
  startSpeechEvaluation,
  uploadEvaluatedRecording,
  uploadNameOf,
} from '@/media/speech'
import { appSettings } from '@/platform/settings'
import { Listening, patience } from '@/ui/microphone/Listening'
import { readAloud } from '../library/libraryRules'
import { fetchBookRecordings } from '../readingApi'
import { BookRecord } from './BookRecord'
import { bookScore } from './readingScore'

/** A page that the child has read aloud. */
interface PageReading {
  /** The score, from 0 to 100. */
  score: number
  /** The words of the latest reading, with their scores; empty for readings of an earlier day. */
  words: readonly HeardWord[]
  /** The address of the recording on the server, where it was made on another device. */
  address?: string
}

/** The recordings and scores of a book that the child reads aloud, on all its devices. */
export class OwnVoice {
  /** The readings, by page. */
  readings = observable.map<number, PageReading>({}, { deep: false })
  listening: Listening | undefined = undefined
  /** How many words of the page the child has read so far. */
  heardWords = 0
  /** The score of earlier readings, which the server may remember without their recordings. */
  private earlierScore = 0
  private changed = false

  constructor(
    private readonly bookId: number,
    /** The text of each page. */
    private readonly texts: readonly string[],
    /** Aborts when the book closes. */
    private readonly signal: AbortSignal,
    private readonly record = new BookRecord(bookId),
  ) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  private keyOf(page: number): string {
    return `${AppState.instance.userId}_${this.bookId}_200_${this.texts[page]}`
  }

  /** The name of a page's recording. It contains the score, which changes when the page is read again on another tablet. */
  private nameOf(page: number): string {
    return `book-${this.bookId}-${page}-${this.readings.get(page)?.score}`
  }

  /** Loads the scores of earlier readings, also from other devices. */
  async remember(): Promise<void> {
    const [reply, unsent = {}, kept, earlierScore] = await Promise.all([
      fetchBookRecordings(this.bookId),
      readingsToSend(),
      this.scoresOnDevice(),
      this.record.score(),
    ])
    const readingsByKey = new Map<string, Omit<PageReading, 'words'>>()
    for (const { key, score, mp3Url } of reply?.result ?? []) readingsByKey.set(key, { score, address: mp3Url })
    for (const [key, { score }] of Object.entries(unsent)) readingsByKey.set(key, { score: score ?? 0 })
    runInAction(() => {
      this.earlierScore = earlierScore
      for (const page of this.texts.keys()) {
        const found = readingsByKey.get(uploadNameOf(this.keyOf(page))) ?? kept.get(page)
        const known = this.readings.get(page)
        // A reading that was made meanwhile is newer than the server's.
        if (found && (!known || known.address)) this.readings.set(page, { ...found, words: [] })
      }
    })
  }

  /** The readings whose recordings are on the device, by page. */
  private async scoresOnDevice(): Promise<Map<number, { score: number }>> {
    const scores = new Map<number, { score: number }>()
    for (const name of await recordingsNamed(`book-${this.bookId}-`)) {
      const [, , page, score] = name.split('-')
      scores.set(Number(page), { score: Number(score) })
    }
    return scores
  }

  /** Removes the marks of the words when the book is read again. The old scores count until then. */
  forgetWords(): void {
    for (const [page, reading] of this.readings) this.readings.set(page, { ...reading, words: [] })
  }

  /** The number of pages with a text: some have only a picture. */
  private get pagesToRead(): number {
    return this.texts.filter(text => piecesIn(text).length).length
  }

  get isWhole(): boolean {
    return this.readings.size === this.pagesToRead
  }

  get score(): number {
    const score = bookScore([...this.readings.values()], this.pagesToRead)
    return this.isWhole ? score : Math.max(score, this.earlierScore)
  }

  /** Records the child while it reads a page. A reading without a score isn't kept. */
  async hear(page: number): Promise<Reading> {
    const listening = new Listening()
    this.listening = listening
    this.heardWords = 0
    const reading = await startSpeechEvaluation((this.texts[page] ?? '').toLowerCase(), {
      ...patience,
      signal: this.signal,
      isBeginner: AppState.instance.isBeginner,
      onWords: words => this.count(words.length),
      onOpen: listening.open,
      onIntensity: listening.hear,
      onVoiceActivity: listening.begin,
    })
    runInAction(() => {
      if (this.listening === listening) this.listening = undefined
    })
    if (!reading.reason) await this.keep(page, reading)
    return reading
  }

  private count(words: number): void {
    this.heardWords = Math.max(this.heardWords, words)
  }

  private async keep(page: number, { voicePath, score, words }: Reading): Promise<void> {
    const reading = { score: Math.trunc(score * 10), words }
    const before = this.nameOf(page)
    this.changed = true
    this.readings.set(page, reading)
    if (!voicePath) return
    // The old recording is removed, as it isn't heard any more, and children read their books many times.
    if (before !== this.nameOf(page)) void forgetRecording(before)
    await saveRecordingCopy(voicePath, this.nameOf(page))
    void uploadEvaluatedRecording({ voicePath, key: this.keyOf(page), lessonId: this.bookId, score: reading.score })
  }

  /** Gives the path of a page's recording; undefined where there is none, or it can't be loaded now. */
  async find(page: number): Promise<string | undefined> {
    const there = await findRecording(this.nameOf(page))
    const address = this.readings.get(page)?.address
    if (there || !address) return there
    return (await fetchRecording(address, this.nameOf(page))) ? findRecording(this.nameOf(page)) : undefined
  }

  /** Tells the server that the whole book was read aloud, and again after each new reading. */
  finish(): void {
    if (!this.changed || !this.isWhole) return
    this.changed = false
    appSettings.set('update_book_score', true)
    countPlay(this.bookId)
    void this.record.noteProgress(readAloud)
    void this.record.noteScore(this.score)
  }
}
