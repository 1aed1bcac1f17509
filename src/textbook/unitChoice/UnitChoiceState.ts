/*
 * Holds the units of one book and the index of the chosen one. The constructor checks the page's
 * arguments, `load` fetches the units with a first choice, and `goOn` passes the chosen unit
 * itself to the next page.
 */
import { parse } from 'valibot'
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import type { PageArguments } from '@/core/routes/mainRoutes'
import { NothingCame, ScreenState } from '@/core/screens/ScreenState'
import { showToast } from '@/ui/toasts/toasts'
import { type Book, book, fetchUnitTitles } from '../bookApi'

type Unit = Awaited<ReturnType<typeof fetchUnitTitles>>['units'][number]

/** The page on which the child chooses its class's unit. */
export class UnitChoiceState extends ScreenState {
  readonly book: Book
  units: Unit[] = []
  chosen?: number
  /** The scroll position at which the list begins. */
  from?: number
  private readonly title?: string | null

  constructor(args: PageArguments['/units_stage']) {
    super()
    // Throws where the arguments don't fit the schema, so no state exists without a readable book.
    this.book = parse(book, args)
    this.title = args.title
  }

  override async load(): Promise<void> {
    const { units, chosen } = await this.own(fetchUnitTitles(this.book.fullShortname, this.title))
    // Thrown before a field is set, so an empty answer never replaces the units.
    if (!units.length) throw new NothingCame()
    this.units = units
    this.chosen = chosen
    this.from = chosen
  }

  choose(index: number): void {
    this.chosen = index
  }

  goOn(): void {
    // Without a choice the index is -1, which finds no unit, and the toast is shown.
    const unit = this.units[this.chosen ?? -1]
    if (unit) goToRoute('/learns_stage', unit)
    else showToast('请先选择单元')
  }

  findAnotherBook(): void {
    void pushRouteByName('/book_stage')
  }
}
