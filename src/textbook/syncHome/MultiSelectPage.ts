import { array, number, object } from 'valibot'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { ScreenState } from '@/core/screens/ScreenState'
import { unitContent } from '@/lesson'
import { debugLog } from '@/platform/log'
import { showToast } from '@/ui/toasts/toasts'
import { moduleLabels } from '../moduleLabels'
import { ContentChoice } from '../unitContent/ContentChoice'
import { fetchContents } from './fetchContents'
import { readLearnLists, type Slot, secondsFor, slotModules, slots } from './studySet'

/** The result with which the page closes. */
export const pickedContents = object({ allChoose: array(unitContent), costTime: number() })

/** The page on which the child chooses the texts, words or dialogues of a unit for its study set. */
export class MultiSelectPage extends ScreenState {
  choice = new ContentChoice([])
  private readonly slot: Slot
  private readonly unitId: number
  readonly title: string

  constructor({ type, unitId = 0, unitFullTitle = '' }: { type?: number; unitId?: number; unitFullTitle?: string }) {
    super()
    this.slot = slots.find(slot => slot === type) ?? 1
    this.unitId = unitId
    this.title = unitFullTitle
  }

  /** Loads the unit's contents. At first all of them are chosen, later those in the study set. */
  override async load(): Promise<void> {
    const contents = await this.need(fetchContents(this.slot, this.unitId))
    const before = readLearnLists()[this.slot]?.list.map(content => JSON.stringify(content))
    const chosen = [...contents.keys()].filter(index => !before || before.includes(JSON.stringify(contents[index])))
    this.choice = new ContentChoice(contents, chosen)
  }

  get module(): string | undefined {
    return moduleLabels[slotModules[this.slot]]
  }

  get isAboutTexts(): boolean {
    return this.slot === 1
  }

  get seconds(): number {
    return secondsFor(this.slot, this.choice.chosen)
  }

  confirm(): void {
    const { chosen: allChoose } = this.choice
    debugLog(`comp_btn_确定 ${JSON.stringify(allChoose)}`)
    if (allChoose.length) popCurrentPage({ allChoose, costTime: this.seconds })
    else showToast('请先选择内容')
  }
}
