import { makeAutoObservable, observableRef } from 'mobx'
import { ApiError } from '@/core/net/ApiError'
import { formApi } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { notices, runWithLoadingOverlay } from '@/core/notices'
import { type LessonWord, loadLessonWords } from '@/core/script/lessonWords'
import { launchBeatWordsGame } from '../game/launchBeatWordsGame'
import { requestRound } from '../game/roundApi'
import { findWordsInSentence, type SentencePart } from './findWordsInSentence'

/** A line in a bubble, whose words can be tapped. */
export interface SaidLine {
  text: string
  /** The speaker's place, as a share of the stage's width. */
  speaker: number
}

/** The words that a child picks from the bubbles while a lesson pauses, to learn them in the rhythm game. */
export class PickedWords {
  readonly picked: LessonWord[] = []
  /** Whether the list of the picked words is open. */
  listed = false
  /** Whether the picked words also go into the child's own word pack. */
  keeps = true
  private lessonWords: readonly LessonWord[] = []
  private saidLines: readonly SaidLine[] = []
  private done = () => {}

  constructor(private readonly courseId = 0) {
    makeAutoObservable<this, 'courseId' | 'lessonWords' | 'saidLines' | 'done'>(
      this,
      { courseId: false, lessonWords: observableRef, saidLines: observableRef, done: false },
      { autoBind: true },
    )
  }

  async load(level: string, name: string): Promise<void> {
    this.know(await loadLessonWords(level, name))
  }

  know(words: readonly LessonWord[]): void {
    this.lessonWords = words
  }

  /** Sets the lines that can be tapped while the lesson pauses; none once it goes on. */
  offer(lines: readonly SaidLine[]): void {
    this.saidLines = lines
  }

  get lines() {
    return this.saidLines.map(({ text, ...line }) => ({ ...line, parts: this.partsOf(text) }))
  }

  partsOf(sentence: string): SentencePart[] {
    return findWordsInSentence(sentence, this.lessonWords)
  }

  isPicked({ word }: LessonWord): boolean {
    return this.picked.some(other => other.word === word)
  }

  toggle(word: LessonWord): void {
    const at = this.picked.findIndex(other => other.word === word.word)
    if (at < 0) this.picked.push(word)
    else this.picked.splice(at, 1)
  }

  forget(): void {
    this.picked.splice(0)
  }

  toggleKeeping(): void {
    this.keeps = !this.keeps
  }

  /** Opens the list of the picked words. Done when the child has learnt them or closed the list. */
  list(): Promise<void> {
    this.listed = true
    return new Promise(resolve => {
      this.done = resolve
    })
  }

  async startSelectionLearning(): Promise<void> {
    if (this.keeps && !(await runWithLoadingOverlay(this.saveSelfChosenWords()))) return
    // The child may have closed the list meanwhile, or tapped again.
    if (!this.listed) return
    this.listed = false
    // Words that were learnt in the middle of a lesson don't come again at its end.
    if (await launchBeatWordsGame(this.game)) this.forget()
    this.done()
  }

  /** Closes the list. The words are in the child's own pack then, and the server hears that they aren't learnt now. */
  close(): void {
    this.listed = false
    if (this.picked.length) {
      if (this.keeps) void this.saveSelfChosenWords()
      void mayFail(requestRound(this.game, { roundNumber: 1, continueLearning: false }))
    }
    this.done()
  }

  private get game() {
    return { sessionType: 'selection_learning', courseId: this.courseId, wordIds: this.wordIds } as const
  }

  private get wordIds(): string[] {
    const ids = this.picked.map(({ word_id }) => word_id).filter(id => id !== undefined)
    return [...new Set(ids)]
  }

  private async saveSelfChosenWords(): Promise<boolean> {
    const body = { wordIdList: this.wordIds }
    let problem: string | undefined
    try {
      const { result, msg } = await formApi.postQuiet('/v1/userWordPack/addSelfChoiceWords', body, { json: true })
      if (result === 'success') return true
      problem = msg
    } catch (error) {
      if (!(error instanceof ApiError)) throw error
      problem = error.reason
    }
    notices.toast(`自选单词保存错误！ ${problem ?? ''}`)
    return false
  }
}
