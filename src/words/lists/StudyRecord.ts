import { formApi } from '@/core/net/api'
import { ScreenState } from '@/core/screens/ScreenState'
import { daysUntilDue } from './listRules'
import { fetchSrsRecordList, type RecordPage, type WordRecord } from './listsApi'

/** How well the words of a pack are known, and when each comes back. */
export class StudyRecord extends ScreenState {
  latest!: RecordPage
  records: WordRecord[] = []
  private pages = 0

  constructor(private readonly packId: number) {
    super()
  }

  override async load(): Promise<void> {
    this.take(await this.need(fetchSrsRecordList(this.packId, 1)))
  }

  get hasMore(): boolean {
    return this.pages < this.latest.totalPage
  }

  async loadMore(): Promise<void> {
    const reply = await this.ask(fetchSrsRecordList(this.packId, this.pages + 1))
    if (reply?.result) this.take(reply.result)
  }

  daysUntil({ dueDate }: WordRecord): number | undefined {
    return daysUntilDue(dueDate, formApi.serverTime)
  }

  private take(page: RecordPage): void {
    this.latest = page
    this.records.push(...page.worlist)
    this.pages++
  }
}
