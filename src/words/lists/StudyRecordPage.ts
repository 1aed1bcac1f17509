import { formApi } from '@/core/net/api'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { daysUntilDue } from './listRules'
import { fetchSrsRecordList, type RecordPage, type WordRecord } from './listsApi'

/** How well the words of a pack are known, and when each comes back. */
export class StudyRecordPage extends PagedScreen<WordRecord, RecordPage> {
  constructor(private readonly packId: number) {
    super()
  }

  daysUntil({ dueDate }: WordRecord): number | undefined {
    return daysUntilDue(dueDate, formApi.serverTime)
  }

  protected fetch(page: number) {
    return fetchSrsRecordList(this.packId, page + 1)
  }

  protected pageIn({ worlist: content, totalPage: totalPages }: RecordPage) {
    return { content, totalPages }
  }
}
