/*
 * Holds the state of a page for one unit: it loads the level that contains the given lesson, keeps
 * the unit with that lesson, and turns each lesson into a words entry and a lesson entry. Opening
 * an entry passes the gate, plays it, and then fetches the level again so that new medals show.
 */
import { Adventure } from '@/adventure'
import type { RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { mayFail } from '@/core/net/mayFail'
import { playLesson } from '@/core/routes/openClassicScreens'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import type { UnitLesson, UnitLessonList } from '@/core/study/unitLessons'
import { requestLessonProgress } from '@/core/study/unitLessons'
import { isGuestUser } from '@/core/user/UserAccount'
import { cardNews } from '@/pages'
import { stateOf } from '../island/islandRules'
import { LessonGate } from './LessonGate'
import { type MedalType, medalFor } from './shelfRules'

/** An entry of the unit: the words to look at before a lesson, or the lesson itself. */
export interface Entry {
  kind: 'words' | 'lesson'
  lesson: UnitLesson
  /** The medal of the entry, once it is done. */
  medal: MedalType | undefined
}

const lessonsInLevel = 30

/** The lessons of one unit, each with its words before it. */
export class ClassicLessonHome extends ScreenState {
  lessons: UnitLesson[] = []
  private readonly gate = this.holding(new LessonGate())
  /**
   * True only while an entry is being played, so that a second tap starts nothing.
   */
  private isOpening = false

  constructor(private readonly args: { lessonId: number }) {
    super()
  }

  override async load(): Promise<void> {
    this.lessons = this.find(await this.need(this.fetchLevel()))
    // Also reached when the level came but none of its units has the lesson, since find then gives
    // an empty list.
    if (!this.lessons.length) throw new NothingCame()
  }

  override start(): void {
    void mayFail(cardNews.ask())
  }

  private fetchLevel(options?: RequestOptions) {
    // Levels count from 1 and hold 30 lessons each: lesson 30 gives ceil(30 / 30) = 1, lesson 31
    // gives level 2.
    return requestLessonProgress(Math.ceil(this.args.lessonId / lessonsInLevel), options)
  }

  private find(units: UnitLessonList[]): UnitLesson[] {
    const { lessonId } = this.args
    const lists = units.map(({ lessonList }) => lessonList ?? [])
    return lists.find(lessons => lessons.some(lesson => lesson.lessonId === lessonId)) ?? []
  }

  get entries(): Entry[] {
    // The words turn gold as soon as the lesson has any stage behind it, while the lesson's own
    // medal waits until all of it is done.
    return this.lessons.flatMap((lesson): Entry[] => [
      { kind: 'words', lesson, medal: lesson.stuLesson?.stage ? 'gold' : undefined },
      { kind: 'lesson', lesson, medal: medalFor(lesson) },
    ])
  }

  /** The next entry, where the child may begin it now. */
  get next(): Entry | undefined {
    // Only the first entry without a medal counts. If its lesson is still closed there is no next
    // entry, even if a later one were open.
    const next = this.entries.find(entry => !entry.medal)
    return next && this.isOpen(next.lesson) ? next : undefined
  }

  isOpen(lesson: UnitLesson): boolean {
    return stateOf(lesson, api.serverTime, isGuestUser()) === 'open'
  }

  async open({ kind, lesson }: Entry): Promise<void> {
    // The flag is checked before the gate, so a tap during play doesn't make the gate speak.
    if (this.isOpening || !this.gate.admits(lesson)) return
    this.isOpening = true
    try {
      await this.ask<unknown>(kind === 'words' ? new Adventure(this, lesson).play(0) : playLesson(lesson))
    } finally {
      this.isOpening = false
    }
    // The flag is already down here, so the child can open another entry during this quiet
    // refresh. Without a reply the old lessons stay.
    const units = (await this.ask(this.fetchLevel({ loading: false, offline: 'giveUp' })))?.result
    if (units) this.lessons = this.find(units)
    void mayFail(cardNews.ask())
  }
}
