import { Adventure, partState } from '@/adventure'
import { mayFail } from '@/core/net/mayFail'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { AppState } from '@/core/startup/AppState'
import { type CourseItem, lessonIdOf } from '@/core/study/courseItem'
import { asPlayed, courseNow } from '@/core/study/studyApi'
import type { UnitLesson } from '@/core/study/unitLessons'
import { within } from '@/platform/clock'
import { Refusal } from '@/ui/motion/Refusal'
import { afterFirstLesson, withLesson } from '../firstLesson/afterFirstLesson'
import type { ReadingBookItem } from '../services/homeApi'
import { type AudioStoryItem, fetchReadingPages } from '../services/homeApi'
import { hearSongOfLesson, readBookOfLesson } from '../services/lessonReading'
import { lockReason } from './cardRules'
import { type CourseAbout, loadAbout, timeoutMs } from './courseAbout'
import { reportCourseSeen } from './reportCourseSeen'

/** An adventure on the jetty: its four parts, its picture book, and the song that every third one brings. */
export class AdventureMap extends ScreenState {
  item: CourseItem
  about?: CourseAbout
  book?: ReadingBookItem
  song?: AudioStoryItem
  readonly adventure: Adventure
  readonly refusal = new Refusal(this)
  /** Whether the child has played here: then the cards on the jetty are out of date. */
  private hasPlayed = false

  constructor(item: CourseItem) {
    super()
    this.item = item
    this.adventure = new Adventure(this, lessonOf(this.item))
  }

  /** Waits for the texts, the book, the song and the progress, but not for long on a slow line. */
  override async load(): Promise<void> {
    await within(timeoutMs, Promise.all([this.learnAbout(), this.findReading(), this.refresh()]))
  }

  override start(): void {
    reportCourseSeen(this.item)
    // The adventure's book is read as a beginner's, whatever the child has done before.
    AppState.instance.currentCourse = this.item
    void this.adventure.loadAhead()
  }

  private async learnAbout(): Promise<void> {
    this.about = await this.own(loadAbout(this.item))
  }

  /** Finds the book and the song. Without them the adventure can be played all the same. */
  private async findReading(): Promise<void> {
    const played = lessonIdOf(this.item)
    const pages = (await this.own(mayFail(fetchReadingPages(this.item.levelId))))?.result
    this.book = pages?.bookPage?.pictureBookPage.content.find(({ lessonId }) => lessonId === played)
    // A song belongs to three lessons, and is known by the first of them; the last one brings it.
    this.song = pages?.audioPage?.audioPage.content.find(({ lessonId }) => lessonId === played - 2)
  }

  private async refresh(): Promise<void> {
    this.item = await this.own(courseNow(this.item))
  }

  private get playedItem(): CourseItem {
    return asPlayed(this.item, this.adventure.detail)
  }

  get reached(): number {
    return this.playedItem.studiedStage
  }

  starOf(index: number): number {
    return this.playedItem.stageStar[index] ?? 0
  }

  async openPart(index: number): Promise<void> {
    if (partState(this.reached, index + 1) === 'locked') return this.refusal.markInvalid(index, lockReason(this.item))
    const before = this.reached
    if (!(await this.adventure.play(index))) return
    this.hasPlayed = true
    await this.refresh()
    if (before < withLesson && this.reached >= withLesson) await this.own(afterFirstLesson(this.playedItem))
    if (before < this.item.sumStage && this.reached >= this.item.sumStage) this.closePage(true)
  }

  async readPictureBook(): Promise<void> {
    if (this.book) await this.own(readBookOfLesson(this.book))
  }

  async openSong(): Promise<void> {
    if (this.song) await this.own(hearSongOfLesson(this.song, lessonIdOf(this.item)))
  }

  leave(): void {
    popCurrentPage(this.hasPlayed)
  }

  override back(): boolean {
    this.leave()
    return true
  }
}

function lessonOf(item: CourseItem): UnitLesson {
  const { courseNo, levelId, title, cover, studiedStage, sumStage } = item
  return {
    lessonId: lessonIdOf(item),
    unitLessonId: courseNo,
    levelId,
    title,
    cover,
    sumStage,
    stage: studiedStage,
  }
}
