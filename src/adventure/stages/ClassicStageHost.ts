import { makeAutoObservable, observableRef } from 'mobx'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import type { StageConfig } from '@/core/resources/lessonDetail'
import { debugLog } from '@/platform/log'
import { showToast } from '@/ui/toasts/toasts'
import { RoleAnimator, type StageSignal } from '../cards/RoleAnimator'
import type { LessonSoFar } from './LessonSoFar'
import { type StageContent, stageContentOf } from './stageContent'

/** What a page has to know of its lesson's record: its kind, and what it shows. */
export type StagePage = Pick<StageConfig, 'type' | 'res' | 'lessonId'>

/** What a page is told: to come, to let the child act, to rest, to leave. */
export type InteractionCommand = 'init' | 'play' | 'pause' | 'end'

const nameOf = ({ type, res, lessonId }: StagePage) => `${type} ${res} ${lessonId}`

export interface ClassicContentItem {
  page: StagePage
  content: StageContent
}

/**
 * What a lesson shows beside Jim, one page at a time. Whoever leads through the lesson says `init`, `play` and `end`, and
 * hears from `status` what has become of it: "playing" (the cards are there), "TRUE" and "FALSE", "ending" (it has left, or
 * is done), "FINAL" (on to the next page).
 */
export class ClassicStageHost {
  readonly status = new StageStatusNotifier()
  shown?: ClassicContentItem = undefined
  command: InteractionCommand = 'init'
  /** Counts the commands, so that the same one can be given twice in a row. */
  commandsGiven = 0
  /** Counts the pages shown: one that comes again is built anew. */
  initsShown = 0
  private wanted?: StagePage = undefined
  private readonly sought = new Map<string, Promise<StageContent | undefined>>()
  private readonly animator = new RoleAnimator(this.status, () => this.wanted)

  constructor(readonly lesson: LessonSoFar) {
    makeAutoObservable<this, 'wanted' | 'sought' | 'animator'>(
      this,
      { status: false, lesson: false, shown: observableRef, wanted: false, sought: false, animator: false },
      { autoBind: true },
    )
  }

  /** Loads what a page will show while Jim still speaks of something else. */
  seek(page: StagePage): void {
    const name = nameOf(page)
    if (!this.sought.has(name)) this.sought.set(name, stageContentOf(page))
  }

  /** Shows a page. The one before stays until all of this one is found. */
  async init(page: StagePage): Promise<void> {
    this.wanted = page
    this.give('init')
    const name = nameOf(page)
    const content = (await this.sought.get(name)) ?? (await stageContentOf(page))
    this.sought.delete(name)
    if (this.wanted !== page) return
    this.show(content && { page, content })
    if (content) return
    showToast('大冒险数据获取失败')
    this.report(page, 'FINAL')
  }

  /** Gives the child its turn. */
  play(): void {
    this.give('play')
  }

  pause(): void {
    this.give('pause')
  }

  /** Lets the page leave; it reports "ending" when it has left. */
  end(): void {
    // A page that has reported its end already is asked again.
    if (this.status.status === 'ending') this.status.status = 'playing'
    this.give('end')
  }

  clear(): void {
    this.wanted = this.shown = undefined
  }

  /** Takes a signal from the page itself. One that has left, or is no longer wanted, isn't heard any more. */
  report(page: StagePage, event: StageSignal): void {
    const isLast = event === 'FINAL' || (event === 'END' && this.command === 'end')
    this.animator.onAnimationEvent(event, page)
    if (isLast && this.wanted === page) this.wanted = undefined
  }

  private show(shown: ClassicContentItem | undefined): void {
    this.shown = shown
    this.initsShown++
  }

  private give(command: InteractionCommand): void {
    debugLog(`debugLess-content>>>${this.wanted?.type}>>>${command}>>>`)
    this.command = command
    this.commandsGiven++
  }
}
