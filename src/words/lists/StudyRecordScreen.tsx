import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { AccuracyRing } from '@/ui/results/AccuracyRing'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { WordRecord } from './listsApi'
import { StudyRecordPage } from './StudyRecordPage'

const StudyRecordScreen = ({ state }: { state: StudyRecordPage }) => {
  const { items, hasMore, loadMore } = state
  const { accuracyRate, totalWordNum } = state.latest.countInfo
  return (
    <LayoutScreen
      layout="RecordStage"
      fit="fitHeight"
      texts={{ '83%': `${accuracyRate}%`, '30': totalWordNum }}
      nodes={{
        frame_1171279274: () => <AccuracyRing percent={accuracyRate} />,
        frame_1171279270: () => (
          <DrawnList
            part="compRecordItem"
            items={items}
            row={record => <RecordRow record={record} days={state.daysUntil(record)} />}
            gap={16}
            empty="学过的单词会出现在这里"
            loadMore={hasMore ? loadMore : undefined}
          />
        ),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}

function RecordRow({ record, days }: { record: WordRecord; days: number | undefined }) {
  return (
    <LayoutScreen
      layout="compRecordItem"
      texts={{
        apple: record.word,
        '10': record.totalStudyCount,
        '7': record.totalCorrectCount,
        '3': record.totalErrorCount,
        '1天后': `${days}天后`,
      }}
      shown={{ '1天后': days !== undefined, today: days === undefined }}
    />
  )
}

export default screen(StudyRecordPage, StudyRecordScreen)
