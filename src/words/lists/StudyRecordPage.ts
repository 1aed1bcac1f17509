import { formApi } from '@/core/net/api'
import { PagedScreen } from '@/core/screens/PagedScreen'
import { daysUntilDue } from './listRules'
import { fetchSrsRecordList, type RecordPage, type WordRecord } from './listsApi'

/** The page that shows for each word of a pack how well the child knows it, and when it is asked again. */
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
