import { appEventsOfType } from '@/core/events/appEvents'
import { freshOrNothing, type RequestOptions } from '@/core/net/ApiClient'
import { api } from '@/core/net/api'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { studyState } from '@/core/study/studyState'
import { watchReturn } from '@/platform/foreground'
import { debugLog } from '@/platform/log'
import { guideStep, passGuideStep } from '@/ui/guides/guideSteps'
import { Refusal } from '@/ui/motion/Refusal'
import { showToast } from '@/ui/toasts/toasts'
import { isLocked, lockReason } from '../course/cardRules'
import { startReviewOrTest } from '../course/startReviewOrTest'
import { type BoardItem, fetchLevelCourseList } from './boardApi'
import { courseOf, lastBoardLevel, sheetsOf } from './boardRules'

/** The names of the board's parts that Moq explains, one after the other. */
const guided = ['item0', 'item0_of_three', 'frame_427320225']

interface Board {
  sheets: BoardItem[][]
  /** The number of the sheet in sight. */
  pageIndex: number
}

const currentSheet = (sheets: readonly BoardItem[][]) =>
  Math.max(
    0,
    sheets.findIndex(items => items.some(({ isStudying }) => isStudying === 'Y')),
  )

/** The courses of a level, pinned on a board sheet by sheet. */
export class LevelBooksPage extends ScreenState {
  /** The level in sight, 1 to 17: beginners' levels have no board. */
  shownLevel = studyState.planIsAdvanced ? studyState.planLevel : 1
  /** The next level, while its cards are being drawn; then it becomes `level`. */
  nextLevel = this.shownLevel
  private readonly boards = new Map<number, Board>()
  chooserOpen = false
  /** The level that the child has just chosen, until its courses are there. */
  highlightedLevel?: number
  step = guideStep('levelSelectGuideStep')
  readonly refusal = new Refusal(this)
  /** The level where the child learns. */
  currentLevel = this.shownLevel

  override async load(): Promise<void> {
    this.take(this.shownLevel, await this.need(fetchLevelCourseList(this.shownLevel)))
  }

  boardOf(level: number): Board {
    return this.boards.get(level) ?? { sheets: [], pageIndex: 0 }
  }

  get sheets(): BoardItem[][] {
    return this.boardOf(this.shownLevel).sheets
  }

  get pageIndex(): number {
    return this.boardOf(this.shownLevel).pageIndex
  }

  override start(): void {
    this.listening(watchReturn(() => this.reload()))
    this.keepUpToDate(() => this.reload())
    this.listening(
      appEventsOfType('guide').listen(({ value }) => {
        if (guided.some(name => name === value)) this.passGuide()
      }),
    )
  }

  private passGuide(): void {
    this.step = passGuideStep('levelSelectGuideStep')
  }

  override back(): boolean {
    const { chooserOpen } = this
    this.chooserOpen = false
    return chooserOpen
  }

  /** Keeps the courses of a level. Without a `sheet`, the sheet with the child's current course opens. */
  private take(level: number, items: readonly BoardItem[], sheet?: number): void {
    debugLog(`checkBooksInfo ${JSON.stringify(items)} checkBooksInfo`)
    const sheets = sheetsOf(items)
    this.boards.set(level, {
      sheets,
      pageIndex: Math.max(0, Math.min(sheet ?? currentSheet(sheets), sheets.length - 1)),
    })
    if (items.some(({ isStudying }) => isStudying === 'Y')) this.currentLevel = level
  }

  turnTo(pageIndex: number): void {
    if (this.sheets[pageIndex]) this.boards.set(this.shownLevel, { sheets: this.sheets, pageIndex })
  }

  /** Loads another level; the old one stays in sight until the new one is there. */
  async loadBooks(level: number): Promise<void> {
    debugLog('loadBooks')
    const items = (await this.ask(fetchLevelCourseList(level, { offline: 'giveUp' })))?.result
    if (!items) return
    this.take(level, items)
    this.nextLevel = level
    debugLog('loadBooks done')
  }

  levelIsThere(level: number): void {
    debugLog('load book done')
    this.shownLevel = level
  }

  async backToCurrent(): Promise<void> {
    debugLog('flipPagetoCurrent')
    if (this.shownLevel === this.currentLevel) this.turnTo(currentSheet(this.sheets))
    else await this.loadBooks(this.currentLevel)
  }

  openChooser(): void {
    this.chooserOpen = true
    // This button is the one that Moq has just explained.
    if (this.step === 1) this.passGuide()
  }

  closeChooser(): void {
    this.chooserOpen = false
  }

  /** Loads the chosen level a moment later, so that the child sees which one it has tapped. */
  chooseLevel(level: number): void {
    if (this.highlightedLevel) return
    this.highlightedLevel = level
    this.after(500, () => {
      this.chooserOpen = false
      this.highlightedLevel = undefined
      void this.loadBooks(level)
    })
  }

  async onCardTap(item: BoardItem): Promise<void> {
    const course = courseOf(item)
    if (isLocked(course)) {
      this.refusal.markInvalid(item.courseId, lockReason(course))
      showToast('该课程尚未解锁。请先完成之前的学习任务。')
      return
    }
    let isLearnt: boolean
    if (item.type === 'course') {
      isLearnt = (await this.own(pushRouteByName('/learn_choose', item))) === true
    } else if (item.type === 'review') {
      isLearnt = (await this.own(startReviewOrTest(course))) === true
    } else if (item.type === 'quiz') {
      const isLast = this.pageIndex === this.sheets.length - 1
      isLearnt = (await this.own(startReviewOrTest(course))) === true
      // The last test of a level leads on to the next one.
      if (isLearnt && isLast && this.shownLevel < lastBoardLevel) return this.loadBooks(this.shownLevel + 1)
    } else {
      return
    }
    await this.reload({ ...freshOrNothing, loading: isLearnt && !api.isLost })
  }

  /** Loads the courses of the level again; the sheet in sight stays. */
  private async reload(options: RequestOptions = freshOrNothing): Promise<void> {
    const { shownLevel } = this
    const items = (await this.ask(fetchLevelCourseList(shownLevel, options)))?.result
    if (items) this.take(shownLevel, items, this.boardOf(shownLevel).pageIndex)
  }
}
