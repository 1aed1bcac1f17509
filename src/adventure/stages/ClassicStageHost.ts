import { makeAutoObservable, observableRef } from 'mobx'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import type { StageConfig } from '@/core/resources/lessonDetail'
import { debugLog } from '@/platform/log'
import { showToast } from '@/ui/toasts/toasts'
import { RoleAnimator, type StageSignal } from '../cards/RoleAnimator'
import type { LessonSoFar } from './LessonSoFar'
import { type StageContent, stageContentOf } from './stageContent'

/** The fields of a page that decide what it shows. */
export type StagePage = Pick<StageConfig, 'type' | 'res' | 'lessonId'>

/** The commands for a page: come in, take the child's answer, pause, leave. */
export type InteractionCommand = 'init' | 'play' | 'pause' | 'end'

const nameOf = ({ type, res, lessonId }: StagePage) => `${type} ${res} ${lessonId}`

export interface ClassicContentItem {
  page: StagePage
  content: StageContent
}

/**
 * Shows the pages beside Jim, one at a time. The call gives the commands `init`, `play` and `end`, and `status` reports
 * what happens: "playing" (the cards are there), "TRUE" and "FALSE", "ending" (the page has left, or is done), "FINAL"
 * (the next page may come).
 */
export class ClassicStageHost {
  readonly status = new StageStatusNotifier()
  shownItem?: ClassicContentItem
  command: InteractionCommand = 'init'
  /** The number of commands so far, so that the same command can be given twice in a row. */
  commandsGiven = 0
  /** The number of pages shown so far, so that a page that is shown again is built anew. */
  initsShown = 0
  private wantedPage?: StagePage
  private readonly contents = new Map<string, Promise<StageContent | undefined>>()
  private readonly animator = new RoleAnimator(this.status, () => this.wantedPage)

  constructor(readonly lesson: LessonSoFar) {
    makeAutoObservable<this, 'wantedPage' | 'contents' | 'animator'>(
      this,
      { status: false, lesson: false, shownItem: observableRef, wantedPage: false, contents: false, animator: false },
      { autoBind: true },
    )
  }

  /** Loads the content of a page in advance, while Jim still speaks of another one. */
  seek(page: StagePage): void {
    const name = nameOf(page)
    if (!this.contents.has(name)) this.contents.set(name, stageContentOf(page))
  }

  /** Shows a page. The one before stays until the new one's content is loaded. */
  async init(page: StagePage): Promise<void> {
    this.wantedPage = page
    this.give('init')
    const name = nameOf(page)
    const content = (await this.contents.get(name)) ?? (await stageContentOf(page))
    this.contents.delete(name)
    if (this.wantedPage !== page) return
    this.show(content && { page, content })
    if (content) return
    showToast('大冒险数据获取失败')
    this.onStageSignal(page, 'FINAL')
  }

  /** Lets the child answer. */
  play(): void {
    this.give('play')
  }

  pause(): void {
    this.give('pause')
  }

  /** Lets the page leave; it reports "ending" when it has left. */
  end(): void {
    // A page that has already reported its end has to report it again.
    if (this.status.status === 'ending') this.status.status = 'playing'
    this.give('end')
  }

  clear(): void {
    this.wantedPage = undefined
    this.shownItem = undefined
  }

  /** Called with the signals of a page. Those of a page that has left are ignored. */
  onStageSignal(page: StagePage, event: StageSignal): void {
    const isLast = event === 'FINAL' || (event === 'END' && this.command === 'end')
    this.animator.onAnimationEvent(event, page)
    if (isLast && this.wantedPage === page) this.wantedPage = undefined
  }

  private show(shown: ClassicContentItem | undefined): void {
    this.shownItem = shown
    this.initsShown++
  }

  private give(command: InteractionCommand): void {
    debugLog(`debugLess-content>>>${this.wantedPage?.type}>>>${command}>>>`)
    this.command = command
    this.commandsGiven++
  }
}
