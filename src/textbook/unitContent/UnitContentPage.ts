/*
 * Loads a book's units with the kind of contents that the module needs, and gives the child's
 * choice back to the page below. Each change of unit makes a new `ContentChoice`, so indexes from
 * one unit are never applied to another.
 */
import type { CourseProgressType } from '@/core/enumerations'
import { popCurrentPage } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { showToast } from '@/ui/toasts/toasts'
import { fetchUnitList, type UnitWithContents } from '../bookApi'
import { isAboutWords, minutesFor } from '../learnStageHome/unitRules'
import { ContentChoice } from './ContentChoice'

/** The page on which the child chooses the contents for a module, from any unit of the book. It closes with the choice. */
export class UnitContentPage extends ScreenState {
  units: UnitWithContents[] = []
  current = -1
  choice = new ContentChoice([])

  constructor(private readonly args: PageArguments['/book_moudles']) {
    super()
  }

  override async load(): Promise<void> {
    const { fullShortname, unitId } = this.args
    const units = await this.need(fetchUnitList(fullShortname, this.kindOfContents))
    if (!units.length) throw new NothingCame()
    this.units = units
    // Comes after `units` is set, because `chooseUnit` reads it. If the unit isn't in the list,
    // the index is -1: no unit is current and the choice is empty until the child taps one.
    this.chooseUnit(units.findIndex(unit => unit.unitId === unitId))
  }

  get module(): CourseProgressType {
    return this.args.type
  }

  get isAboutWords(): boolean {
    return isAboutWords(this.module)
  }

  private get kindOfContents(): 'WORD' | 'DIALOG' | 'ASSESS' {
    if (this.isAboutWords) return 'WORD'
    return this.module === 'SCENARIO_DIALOGUE' ? 'DIALOG' : 'ASSESS'
  }

  get minutes(): number {
    // An empty choice gives 0 without asking `minutesFor`.
    return this.choice.count ? minutesFor(this.module, this.choice.chosen) : 0
  }

  chooseUnit(index: number): void {
    this.current = index
    this.choice = new ContentChoice(this.units[index]?.scripts ?? [])
  }

  confirmSelection(): void {
    const { choice } = this
    if (!choice.count) {
      showToast('请先选择内容')
      return
    }
    // Words keep the order of the book.
    const scripts = this.isAboutWords ? choice.inOrder : choice.chosen
    const unit = this.units[this.current]
    // `bookUnitId` goes before `unitId`, and 0 stands for a unit that has neither or isn't there.
    popCurrentPage({ scripts, unitId: unit?.bookUnitId ?? unit?.unitId ?? 0 })
  }
}
