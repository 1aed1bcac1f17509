import { safeParse } from 'valibot'
import { goToRoute, pushRouteByName, replaceRoute } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { areaChoice, savePackSettings } from '@/core/user/areaChoice'
import { isReadyToPlay } from '@/core/user/isReadyToPlay'
import { debugLog } from '@/platform/log'
import { showToast } from '@/ui/toasts/toasts'
import { fetchUnitInfo, fetchUnitModules, type UnitInfo, updateCurrentUnit } from '../bookApi'
import { explainStep } from '../bookChoice/RoadChoice'
import { sayFailed } from '../sayFailed'
import { startUnitModule } from '../startUnitModule'
import { fetchContents } from './fetchContents'
import { pickedContents } from './MultiSelectPage'
import {
  type LearnListSlot,
  type LearnLists,
  nextSlot,
  readLearnLists,
  readStoredUnit,
  type Slot,
  saveLearnLists,
  secondsFor,
  slotModules,
  slots,
} from './studySet'

/**
 * The page with the evening's list: modules of a unit that the child learns after class, and that are ticked off one by
 * one.
 */
export class TextbookSyncHome extends ScreenState {
  info!: UnitInfo
  learnLists: LearnLists = {}
  /** The modules that the unit offers for the list. */
  availableSlots: Slot[] = []
  chooserOpen = false
  private starting = false

  constructor(private args: { unitId?: number; unitFullTitle?: string }) {
    super()
  }

  /** Shows another unit on the open page. */
  takeArgument(args: { unitId?: number }): void {
    this.args = args
    this.busyWith(this.load()).catch(error => {
      // The old unit's list is kept, with its ticks.
      this.store()
      sayFailed(error)
    })
  }

  override async load(): Promise<void> {
    const { args } = this
    const storedUnit = readStoredUnit()
    // An open page must get another unit now or not at all.
    const options = { offline: this.info ? 'giveUp' : 'wait' } as const
    const request = fetchUnitInfo(args.unitId ?? storedUnit.unitId, options)
    const reply = await this.own(request)
    // A child without a textbook chooses one first; the last step leads here again.
    if (reply?.ok && !reply.result) replaceRoute('/choose_publisher')
    const info = await this.need(request)
    const [modules] = await Promise.all([
      this.need(fetchUnitModules(info.bookUnitId, options)),
      this.own(updateCurrentUnit(info.bookUnitId)),
    ])
    const offered = slots.filter(slot => modules.includes(slotModules[slot]))
    const isNew = storedUnit.unitId !== info.bookUnitId
    const set = isNew ? await this.loadLearnLists(info.bookUnitId, offered) : readLearnLists()
    // The child may have chosen another unit meanwhile, which this page has to show.
    if (this.info && args !== this.args) return
    this.info = info
    this.availableSlots = offered
    this.learnLists = set
    this.starting = false
    if (isNew) this.store()
    areaChoice.bookInfo = info
    savePackSettings()
  }

  override start(): void {
    explainStep(4)
  }

  get title(): string {
    return this.info.title
  }

  get canAdd(): boolean {
    return this.availableSlots.some(slot => !this.learnLists[slot])
  }

  /**
   * Makes the list for a unit. It has the same modules as the list before, with everything that the new unit has for
   * them; the first list has all modules. Where the server doesn't answer, the old list stays.
   */
  private async loadLearnLists(unitId: number, offered: readonly Slot[]): Promise<LearnLists> {
    const before = readLearnLists()
    const isFirst = !Object.keys(before).length
    const set: LearnLists = {}
    const fill = async (slot: Slot) => {
      const list = await this.need(fetchContents(slot, unitId, { offline: this.info ? 'giveUp' : 'wait' }))
      if (list.length) set[slot] = { done: 0, list, costTime: secondsFor(slot, list) }
    }
    await Promise.all(offered.filter(slot => isFirst || before[slot]).map(fill))
    return set
  }

  private store(): void {
    saveLearnLists(this.learnLists, { unitId: this.info.bookUnitId, unitFullTitle: this.title })
  }

  private put(slot: Slot, item: LearnListSlot | undefined): void {
    const lists = { ...this.learnLists }
    if (item) lists[slot] = item
    else delete lists[slot]
    this.learnLists = lists
    this.store()
  }

  openChooser(): void {
    debugLog(`checkModules ${JSON.stringify(this.learnLists)} checkModules`)
    this.chooserOpen = true
  }

  closeChooser(): void {
    this.chooserOpen = false
  }

  override back(): boolean {
    if (this.chooserOpen) this.chooserOpen = false
    else this.leave()
    return true
  }

  /** Goes to the unit's home page, from wherever this page was opened. */
  leave(): void {
    goToRoute('/learns_stage', this.info)
  }

  async pickModuleContent(slot: Slot): Promise<void> {
    const asked = { type: slot, unitId: this.info.bookUnitId, unitFullTitle: this.title }
    const picking = pushRouteByName('/multi_select', asked)
    this.chooserOpen = false
    const picked = safeParse(pickedContents, await this.own(picking))
    if (picked.success) this.put(slot, { done: 0, list: picked.output.allChoose, costTime: picked.output.costTime })
  }

  /** Opens the choice for an item of the list; not where the child has begun the item. */
  change(slot: Slot): void {
    if (!this.learnLists[slot]?.done) void this.pickModuleContent(slot)
  }

  removeLearnListSlot(slot: Slot): void {
    this.put(slot, undefined)
  }

  /** Opens the items one after the other. An item is ticked off once it was learnt to its end. */
  async startLearning(): Promise<void> {
    if (this.starting) return
    const slot = nextSlot(this.learnLists)
    const item = slot && this.learnLists[slot]
    if (!item) {
      showToast(Object.keys(this.learnLists).length ? '课后选项已学习完成！' : '请先选择内容')
      return
    }
    this.starting = true
    const { bookUnitId: unitId } = this.info
    try {
      // An item counts as begun from here on, and can't be changed any more.
      if (!(await this.own(isReadyToPlay()))) return
      this.put(slot, { ...item, done: 1 })
      const done = await startUnitModule({ module: slotModules[slot], unitId, contents: item.list })
      if (done && this.learnLists[slot]) this.put(slot, { ...item, done: 2 })
    } finally {
      this.starting = false
    }
  }

  openUnits(): void {
    void pushRouteByName('/choose_units', this.info.fullShortname)
  }

  openPublishers(): void {
    void pushRouteByName('/choose_publisher')
  }
}
